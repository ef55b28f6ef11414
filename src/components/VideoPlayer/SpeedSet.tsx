import { SidePanel } from './SidePanel'

const RATES = ['4.0', '3.0', '2.0', '1.5', '1.25', '1.0', '0.75', '0.5']

type SpeedSetProps = { visible: boolean; rate?: string; onRate: (rate: string) => void }

export function SpeedSet({ visible, rate = '1.0', onRate }: SpeedSetProps) {
  const choices = RATES.map((one) => ({
    key: one,
    label: `${one}X`,
    isChosen: one === rate,
    onPress: () => onRate(one),
  }))
  return <SidePanel title="倍速：" width={180} visible={visible} choices={choices} />
}
