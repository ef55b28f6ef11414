import { BridgeWebView } from '@/components/BridgeWebView'
import { config } from '@/config'
import type { PlusScreens, ScreenProps } from '@/routes/routes'

/** Without the slash after the domain, the path "@other.host" would open another website. */
const policyAddress = (path: string) => `${config.domain}/${path.replace(/^[/\\]+/, '')}`

/** The insurance policy of a visit, which is a page of the platform's website. */
export const InsuranceDetail = ({ route }: ScreenProps<PlusScreens, 'InsuranceDetail'>) => (
  <BridgeWebView source={{ uri: policyAddress(route.params.url) }} style={{ flex: 1 }} />
)
