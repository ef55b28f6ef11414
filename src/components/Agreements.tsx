import { config } from '@/config'
import { TextLink } from './TextLink'

/** What everybody with an account has agreed to. Stands in a text. */
export const Agreements = () => (
  <>
    <TextLink text="《用户协议》" address={config.userAgreementUrl} />和
    <TextLink text="《隐私条款》" address={config.privacyPolicyUrl} />
  </>
)
