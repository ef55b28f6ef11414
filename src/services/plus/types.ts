/** In yuan. */
type Amount = number | string

export type StoredFile = { url: string; name?: string }

// The nurse ------------------------------------------------------------------------------------

export type NurseInfo = {
  id?: string
  /**
   * "X" has not applied, "W" under review, "N" rejected, "Y" certified, "S" expired, "M" not offered by the
   * hospital.
   */
  nurseVerifyStatus?: string
  nurseVerifyReason?: string
  headimgurl?: string
  userName?: string
  idCardNum?: string
  /** The side with the emblem. `idCardImageBack` is the side with the portrait. */
  idCardImageFront?: string
  idCardImageBack?: string
  /** Names of service columns, joined with ",". */
  professionSkills?: string
  /** Addresses of pictures, joined with ",". */
  certificate?: string
  hospital?: string
  hospitalName?: string
  branch?: number | string
  workYear?: string
  registrationPlace?: string
  referralCode?: string
  marks?: string
  endDate?: string
  /** A `WorkConfig` as JSON text. */
  workConfig?: string
  /** A `BankCard` as JSON text. */
  bankCardJson?: string
}

/** `workTimeList` has time ranges such as ["08:00", "11:30"] for "Monday" and the other days. */
export type WorkConfig = {
  address?: string
  workTimeList?: { [weekday: string]: [start: string, end: string][] }[]
}

export type BankCard = {
  name: string
  idCard: string
  bankCard: string
  bankName: string
  bankCode: string
  phone: string
}

export type ServiceColumn = { columnName: string; iconUrl: string }

export type NurseRating = {
  id: string
  patientName?: string
  serviceScore?: number | string
  specialScore?: number | string
  contentScore?: number | string
  serviceDesc?: string
}

// Care orders ----------------------------------------------------------------------------------

/** In this order: offered, accepted, in progress, completed, refused by the nurse, cancelled by others. */
export type ServiceStatus = 'WAIT' | 'CONFIRM' | 'ARRIVE' | 'COMPLETE' | 'REJECT' | 'CANCEL'

export type PlusStatusCounts = Partial<Record<ServiceStatus | 'evaluate' | 'notification', number>>

/** A visit at a patient's home. `readCareOrder` parses the fields that contain JSON text. */
export type CareOrder = {
  id?: string
  orderDocNo?: string
  serviceName?: string
  serviceStatus?: ServiceStatus
  /** "Y" once the patient has passed the assessment on arrival. */
  pmhVerifyStatus?: string
  wishServiceTime?: string
  wishServiceTimeEnd?: string
  address?: string
  latitude?: number
  longitude?: number
  /** What the nurse must read before she accepts. */
  serviceInfo?: string
  serviceNotice?: string
  patientName?: string
  /** Contains "*" while it is masked. */
  patientPhone?: string
  introduce?: string
  introduceFile?: string
  /** The forms of the reservation, the assessment and the nursing record, each with its answers. */
  collectFormId?: string
  collectInfo?: string
  assessmentFromId?: string
  pmhAssessmentReport?: string
  nursingRecordFromId?: string
  nurseRecord?: string
  beforeNurseRecord?: string
  inNurseRecord?: string
  afterNurseRecord?: string
  /** The products that the customer has ordered with the visit. */
  productIds?: string
  /** The patient's medical history. */
  pmhImageUrl?: string
  pmhAttachUrl?: string
  pmhRemark?: string
  orderDate?: string
  orderEarnings?: Amount
  activityEarnings?: Amount
  insuranceUrl?: string
  /** The user id of the customer. */
  createBy?: string
  /** The nurse's rating of the visit; empty until she has given one. */
  rating?: string
  /** "Y": there were earlier visits to `serverAddressId`. */
  multipleAddress?: string
  serverAddressId?: string
  /** Addresses of pictures, joined with ",". */
  serviceResult?: string
}

export type ServiceRating = {
  patientAttitude: number
  familyCooperation: number
  livingEnvironment: number
  operateItem: string
  illnessIntro: string
  trafficMode: string
  trafficTime: string
}

export type StageRecord = { imageUrl?: StoredFile[]; remark?: string; datetime?: string }

export type CareOrderChange = {
  id: string
  serviceStatus: ServiceStatus
  /** On arrival: the nurse's position. If she is too far away, she sends `isArrive` "N" and the reason. */
  nurseLocation?: string
  latitude?: number
  longitude?: number
  isArrive?: 'Y' | 'N'
  forcedArrival?: string
  /** On completion: addresses of pictures, joined with ",". */
  serviceResult?: string
}

/** An earlier visit to the same address. */
export type PatientRecord = {
  id: string
  serviceTitle?: string
  wishServiceTime?: string
  wishServiceTimeEnd?: string
  attendHospitalName?: string
  serverNurseUserName?: string
  /** "B": a second nurse came along. */
  serviceType?: string
  nursingRecordFromId?: string
}

export type Product = { id?: string; productId?: string; productName: string; quantity?: number }

/** The other fields are the answers of the form for additional fees. */
export type ExtraFeeOrder = {
  relatedOrderDocNo: string
  userId: string
  voucherImg?: StoredFile[]
  [answer: string]: unknown
}

export type AudioRoomAccess = {
  sdkAppId?: number | string
  userId?: string
  userSig?: string
  privateMapKey?: string
  businessInfo?: string
  expireAt?: number | string
}

// Money ----------------------------------------------------------------------------------------

export type Earnings = { totalEarnings?: Amount }

export type IncomeRecord = {
  /** The id of the care order. */
  id: string
  serviceName?: string
  title?: string
  orderDocNo?: string
  completeDate?: string
  wishServiceTime?: string
  orderEarnings?: Amount
  activityEarnings?: Amount
}

/** If this is only an amount, the reason is in `rewardReason` or `deductionRefuseReason`. */
type Adjustment = Amount | { amount?: Amount; reason?: string }

/** A withdrawal of order income. */
export type SettlementRecord = {
  id: string
  fillDate?: string
  /** The review: "UNCONFIRMED", "CONFIRMED" or "REJECTED". */
  monitorStatus?: string
  /** The payment after the review: "WAIT", "PENDING", "PAID" or "REJECTED". */
  financeStatus?: string
  refuseReason?: string
  finalPaidAmount?: Amount
  estimatedIncome?: Amount
  estimatedTax?: Amount
  serviceIncome?: Amount
  otherReward?: Adjustment
  rewardReason?: string
  otherDeduction?: Adjustment
  deductionRefuseReason?: string
  acntToNo?: string
  bankName?: string
  serialNumber?: string
  updateDate?: string
  arrivalTime?: string
  transferDate?: string
}

export type ActivityRewardRecord = {
  id?: string
  docNo?: string
  activityName?: string
  money?: Amount
  fillDate?: string
  /** The state of the withdrawal; empty if the reward hasn't been withdrawn. */
  withdrawalProcess?: string
  verifyReason?: string
}

export type PromotionSummary = {
  referralUserCount?: number
  referralOrderCount?: number
  totalOrderAmount?: Amount
  commission?: Amount
}

export type PromotionUser = { id?: string; userName?: string; fillDate?: string }

export type PromotionOrder = PromotionUser & {
  serviceName?: string
  docNo?: string
  orderEarnings?: Amount
  serviceStatus?: ServiceStatus
}

/** The deposit for the service pack, and the address that the pack is sent to. */
export type DepositStatus = {
  /** 2 once it is paid. */
  payStatus?: number | string
  payDate?: string
  amount?: Amount
  joinName?: string
  cellPhone?: string
  remarks?: string
}
