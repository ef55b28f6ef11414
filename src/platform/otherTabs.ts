// An app has one window.

export const tellOtherTabs = (_userId?: string) => {}
export const onOtherTabLogin = (_listener: (userId: string) => void) => () => {}
