// An app has one window.

export const tellOtherTabs = (_userId?: string) => {}
export const onOtherTabLoginChange = (_listener: (userId: string) => void) => () => {}
