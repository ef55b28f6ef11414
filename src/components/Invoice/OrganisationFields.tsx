import { FormField } from '../Form/FormField'
import { Input } from '../Form/Input'

/** The person or organisation that the invoice is for. */
export const TitleField = () => (
  <FormField
    name="invoiceTitle"
    component={Input}
    label="发票抬头"
    required
    placeholder="请输入发票抬头"
  />
)

/** The other data of an organisation that an invoice contains. */
export const OrganisationFields = () => (
  <>
    <FormField
      name="taxNo"
      component={Input}
      label="税号"
      required
      placeholder="单位税号"
      autoCapitalize="characters"
    />
    <FormField name="address" component={Input} label="单位地址" placeholder="单位注册地址" />
    <FormField
      name="cell"
      component={Input}
      label="单位电话"
      placeholder="单位注册电话"
      inputMode="tel"
    />
    <FormField name="bank" component={Input} label="开户银行" placeholder="单位开户银行" />
    <FormField
      name="cardNo"
      component={Input}
      label="银行账户"
      placeholder="单位银行账户"
      inputMode="numeric"
    />
  </>
)
