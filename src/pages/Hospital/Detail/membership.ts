import type { UserInfo } from '@/services/auth'
import { type Answers, formAnswers } from '@/services/formRecord'

export type Membership = {
  /** The account of the hospital; empty without one. */
  hospital?: string
  /** "Y" accepted, "W" waiting, "N" refused and why. */
  verifyStatus?: string
  verifyReason?: string
  /** What she answered when she applied. */
  answers: Answers
}

/** A nurse belongs to one hospital, and apart from that may learn at another one. */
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
