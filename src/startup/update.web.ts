import type { VersionInfo } from '@/services/auth'
import type { Dispatch } from '@/services/request'

/** A browser loads the newest version by itself. */
export const offerUpdate = async (_dispatch: Dispatch, _versions: VersionInfo) => {}
