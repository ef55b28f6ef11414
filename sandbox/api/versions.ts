import type { getVersion } from '@/services/versions'
import { version } from '../../package.json'
import { openAnswers, type Reply } from '../answers'

export const versions = openAnswers({
  'POST /hotupdate/list': (): Reply<typeof getVersion> => ({
    packages: {
      ios: { appVersion: version, url: '{site}/download.html' },
      android: { appVersion: version, url: '{site}/download.html' },
    },
  }),
})
