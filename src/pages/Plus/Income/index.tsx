import { useState } from 'react'
import { WhiteSearchBar } from '@/components/Search/WhiteSearchBar'
import { AccountCard } from './AccountCard'
import { RecordTabs } from './RecordTabs'

/** What she has earned, and the way to her money. */
export const WithdrawalRecord = () => <RecordTabs head={<AccountCard />} />

/** The same records, to be searched. */
export function BillDetail() {
  const [search, setSearch] = useState({ keyword: '', refreshToken: 0 })
  return (
    <>
      <WhiteSearchBar
        onSubmitEditing={({ nativeEvent: { text = '' } }) =>
          setSearch(({ refreshToken }) => ({
            keyword: text.trim(),
            refreshToken: refreshToken + 1,
          }))
        }
      />
      <RecordTabs {...search} />
    </>
  )
}
