import { Button, type ButtonProps } from '@/components/Button'
import type { ScanSide } from '@/routes/routes'
import { useScanCode } from '../useScanCode'

type ScanButtonProps = Pick<ButtonProps, 'label' | 'size' | 'style'> & {
  /** Who scans. */
  side: ScanSide
}

export function ScanButton({ side, ...props }: ScanButtonProps) {
  const { scan, isBusy } = useScanCode(side)
  return <Button type="primary" loading={isBusy} disabled={isBusy} onPress={scan} {...props} />
}
