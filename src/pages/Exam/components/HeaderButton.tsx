import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'

type HeaderButtonProps = { text: string; onPress: () => void }

/** Ends a paper or its review, at the right end of the header. */
export const HeaderButton = (props: HeaderButtonProps) => (
  <TextButton type="primary" style={theme.text.normal} {...props} />
)
