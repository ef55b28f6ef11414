import { request } from './request'

export type StorePackage = {
  appVersion: string
  url: string
  msg?: string
  /** In spite of its name: the user may skip or postpone the update. */
  alwaysPopup?: boolean
}

export type HotUpdateOptions = {
  cancel?: boolean
  updateDialog?: boolean
  installMode?: string
  checkFrequency?: string
}

export type MaintenanceNotice = {
  version: number
  msg?: string
  /** Shown again even if the user has closed this notice before. */
  alwaysPopup?: boolean
  canClose?: boolean
}

export type VersionInfo = {
  packages?: {
    ios?: StorePackage
    android?: StorePackage
    codePush?: { ios?: HotUpdateOptions; android?: HotUpdateOptions }
  }
  maintenance?: MaintenanceNotice
}

export const getVersion = () => {
  const data = { classify: 'TELM' }
  const cfg = { auth: 'anon' } as const
  return request<VersionInfo | undefined>((api) => api.post('/hotupdate/list', { data, cfg }))
}
