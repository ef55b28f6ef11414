import { BridgeWebView } from '@/components/BridgeWebView'
import { config } from '@/config'
import type { PlusScreens, ScreenProps } from '@/routes/routes'

/** Behind the domain alone, "@other.host" would be the page of a stranger. */
const policyAddress = (path: string) => `${config.domain}/${path.replace(/^[/\\]+/, '')}`

/** How a visit is insured, as the platform's site tells it. */
export const InsuranceDetail = ({ route }: ScreenProps<PlusScreens, 'InsuranceDetail'>) => (
  <BridgeWebView source={{ uri: policyAddress(route.params.url) }} style={{ flex: 1 }} />
)
