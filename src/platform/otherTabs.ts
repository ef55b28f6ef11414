// An app has one window.

export const tellOtherTabs = (_userId?: string) => {}
export const onOtherTab = (_listener: (userId: string) => void) => () => {}
