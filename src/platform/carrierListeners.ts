export type CarrierListeners = {
  /** The token proves the user's phone number to the server. */
  onToken: (token: string) => void
  onRefusal: (msg?: string) => void
}
