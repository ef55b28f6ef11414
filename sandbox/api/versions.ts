/*
 * Answers the update check for both platforms with the version number from `package.json`, so
 * raising it there changes both.
 */
import type { getVersion } from '@/services/versions'
import { version } from '../../package.json'
import { openRoutes, type Reply } from '../routes'

export const versions = openRoutes({
  'POST /hotupdate/list': (): Reply<typeof getVersion> => ({
    packages: {
      ios: { appVersion: version, url: '{site}/download.html' },
      android: { appVersion: version, url: '{site}/download.html' },
    },
  }),
})
