export type CarrierListeners = {
  /** Receives a token of the mobile carrier that proves the user's phone number to the server. */
  onToken: (token: string) => void
  onRefusal: (msg?: string) => void
}
