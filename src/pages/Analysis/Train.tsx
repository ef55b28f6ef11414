import { PlatformPage } from '@/components/PlatformPage'
import { DarkPage } from './components/DarkPage'
import { AnalysisEmpty } from './components/Empty'

/** Always empty: the server has no request for training statistics. */
export const Train = () => (
  <PlatformPage path="/Analysis/Train">
    <DarkPage>
      <AnalysisEmpty text="暂无培训数据" />
    </DarkPage>
  </PlatformPage>
)
