import { useState } from 'react'
import { WhiteSearchBar } from '@/components/Search/WhiteSearchBar'
import { AccountCard } from './AccountCard'
import { RecordTabs } from './RecordTabs'

/** The main page about the nurse's income. */
export const WithdrawalRecord = () => <RecordTabs head={<AccountCard />} />

/** The same records as `WithdrawalRecord`, with a search. */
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
