import type { SharedPage } from './weChat'

/** What WeChat's browser offers to web pages. The apps don't run in it. */
export const weiXinShare = async (_page: Partial<SharedPage>) => false
export const setMiniProgramTitle = async (_title: string) => {}
export const openInMiniProgram = async (_url: string) => {}
export const weiXinScan = async (): Promise<string | undefined> => undefined
export const payInBrowser = async (_payment: { timeStamp: string }, _signal?: AbortSignal) => false
