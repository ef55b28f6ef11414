import type { Dispatch } from '@/services/request'
import type { VersionInfo } from '@/services/versions'

/** A browser loads the newest version by itself. */
export const offerUpdate = async (_dispatch: Dispatch, _versions: VersionInfo) => {}
