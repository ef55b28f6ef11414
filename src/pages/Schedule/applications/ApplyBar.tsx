import { SubmitBar } from '@/components/SubmitBar'

/** Leads from a list to the form for a new application. */
export const ApplyBar = ({ onPress }: { onPress: () => void }) => (
  <SubmitBar label="申请" submit={onPress} />
)
