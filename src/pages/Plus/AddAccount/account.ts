import type { Mistakes } from '@/components/Form/Form'
import type { BankCard, NurseInfo } from '@/services/plus/types'
import { validators } from '@/utils/validators'
import { type Bank, bankList } from './bankList'

/** The values of the form for a nurse's bank account. */
export type Account = { bankCard?: string; bank?: Bank; phone?: string }

/** Older records contain only the name or only the code of the bank. */
export function accountOf({ bankCard, phone, bankName, bankCode }: Partial<BankCard>): Account {
  const known = bankList.find(({ label, value }) =>
    bankCode ? value === bankCode : label === bankName,
  )
  const bank = { label: bankName || known?.label || '', value: bankCode || known?.value || '' }
  return { bankCard, phone, bank: bank.label || bank.value ? bank : undefined }
}

export function findMistakes({ bankCard, bank, phone }: Account): Mistakes {
  return {
    bankCard: bankCard ? undefined : '请输入银行卡号',
    bank: bank?.value ? undefined : bank ? '请选择银行' : '请输入银行名称',
    phone: !phone ? '请输入手机号' : validators.mobile(phone) ? undefined : '请输入有效的手机号',
  }
}

/** The account holder is always the certified nurse herself. */
export const cardOf = ({ bankCard, bank, phone }: Account, nurse: NurseInfo): BankCard => ({
  name: nurse.userName ?? '',
  idCard: nurse.idCardNum ?? '',
  bankCard: bankCard ?? '',
  bankName: bank?.label ?? '',
  bankCode: bank?.value ?? '',
  phone: phone ?? '',
})
