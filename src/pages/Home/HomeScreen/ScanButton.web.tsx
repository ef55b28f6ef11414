/** The web build has no scanner: users scan with WeChat itself. */
export const ScanButton = (_props: Record<string, unknown>) => null
