import { CountdownBand } from '@/components/CountdownBand'
import { useTimeLeft } from '@/hooks/useTimeLeft'
import { startOf, type Webcast } from '@/services/live/webcasts'

type CountDownProps = {
  webcast: Webcast
  /** Called once, up to 30 seconds after the start. The random delay spreads the requests of all viewers. */
  onTimeout: () => void
}

export function CountDown({ webcast, onTimeout }: CountDownProps) {
  const left = useTimeLeft(startOf(webcast), onTimeout, 30)
  return left > 0 && <CountdownBand label="距离直播开始还有" left={left} />
}
