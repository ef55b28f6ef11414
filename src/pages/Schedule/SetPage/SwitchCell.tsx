import { Switch } from 'react-native'
import { Cell } from '@/components/Cell'
import { theme } from '@/components/theme'

type SwitchCellProps = {
  title: string
  /** "Y" is on. */
  value?: string
  isBusy: boolean
  onChange: (value: 'Y' | 'N') => void
}

export function SwitchCell({ title, value, isBusy, onChange }: SwitchCellProps) {
  const isOn = value === 'Y'
  const flip = () => onChange(isOn ? 'N' : 'Y')
  return (
    <Cell noArrow role="none" disabled={isBusy} title={title} onPress={flip}>
      <Switch
        aria-label={title}
        value={isOn}
        disabled={isBusy}
        onValueChange={flip}
        trackColor={{ false: '#979797', true: theme.primaryColor }}
        thumbColor={theme.white}
        {...BROWSER}
      />
    </Cell>
  )
}

/** In the web build, only this property colours the thumb of a switch that is on. */
const BROWSER = { activeThumbColor: theme.white }
