import { config } from '@/config'
import { TextLink } from './TextLink'

/** Links to the agreements that every account has accepted. Used inside a sentence. */
export const Agreements = () => (
  <>
    <TextLink text="《用户协议》" address={config.userAgreementUrl} />和
    <TextLink text="《隐私条款》" address={config.privacyPolicyUrl} />
  </>
)
