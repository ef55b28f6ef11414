/*
 * A text button in the normal text size, for use in a screen's header.
 */
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'

type HeaderButtonProps = { text: string; onPress: () => void }

export const HeaderButton = (props: HeaderButtonProps) => (
  <TextButton type="primary" style={theme.text.normal} {...props} />
)
