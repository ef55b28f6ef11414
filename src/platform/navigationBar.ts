/** Android's own bar at the bottom edge. iPhones and browsers have none. */
export const setNavigationBarHidden = (_isHidden: boolean) => {}
export const setNavigationBarButtons = (_color: 'light' | 'dark') => {}
