import { PlatformPage } from '@/components/PlatformPage'
import { DarkPage } from './components/DarkPage'
import { AnalysisEmpty } from './components/Empty'

/** The platform has no request for these figures. */
export const Train = () => (
  <PlatformPage path="/Analysis/Train">
    <DarkPage>
      <AnalysisEmpty text="暂无培训数据" />
    </DarkPage>
  </PlatformPage>
)
