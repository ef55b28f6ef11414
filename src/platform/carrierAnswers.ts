/** What becomes of a visit to the carrier's page. */
export type CarrierAnswers = {
  /** The token proves her number to the server. */
  onToken: (token: string) => void
  onRefusal: (msg?: string) => void
}
