/** In a browser, WeChat scans. */
export const ScanButton = (_props: Record<string, unknown>) => null
