import type { UserInfo } from '@/services/auth'
import { type Answers, formAnswers } from '@/services/formRecord'

export type Membership = {
  /** The account of the hospital. */
  hospital?: string
  /** "Y" accepted, "W" waiting, "N" refused. */
  verifyStatus?: string
  verifyReason?: string
  /** The answers in the application form. */
  answers: Answers
}

/** A nurse can belong to one hospital, and be in training at another one: her refresher hospital. */
export const membershipOf = (user: UserInfo, isRefresher: boolean): Membership =>
  isRefresher
    ? {
        hospital: user.refresherHospital,
        verifyStatus: user.refresherVerifyStatus,
        verifyReason: user.refresherVerifyReason,
        answers: formAnswers({ formData: user.refresherHospitalFormData }),
      }
    : {
        hospital: user.hospital,
        verifyStatus: user.verifyStatus,
        verifyReason: user.verifyReason,
        answers: formAnswers({ formData: user.hospitalFormData }),
      }
