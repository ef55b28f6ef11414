/*
 * Renders an application as a pressable list card with its status beside the title and one line
 * per entry of `rows`. The lines keep the order in which the caller wrote them.
 */
import { InfoRow } from '@/components/InfoRow'
import { ListCard } from '@/components/ListCard'
import type { ApplicationStatus } from '@/services/schedule/applications'
import { ApplicationStatusTag } from './ApplicationStatusTag'

type ApplicationCardProps = {
  title: string
  rows: Record<string, string | undefined>
  applicationTime?: string
  status: ApplicationStatus
  onPress: () => void
}

/**
 * The time is added after the spread, so it comes last. An undefined value still gets its line.
 */
export const ApplicationCard = ({
  title,
  rows,
  applicationTime,
  status,
  onPress,
}: ApplicationCardProps) => (
  <ListCard title={title} aside={<ApplicationStatusTag status={status} />} onPress={onPress}>
    {Object.entries({ ...rows, 申请时间: applicationTime }).map(([label, value]) => (
      <InfoRow key={label} isSmall labelWidth={66} label={label} value={value} />
    ))}
  </ListCard>
)
