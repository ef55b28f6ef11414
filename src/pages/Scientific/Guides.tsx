/*
 * Lists guidelines page by page as covers in three columns, and opens one when it is pressed. The
 * list holds only ids and titles as far as a card needs them, so a press first loads the details.
 * These decide between opening a file directly and going to the detail page.
 */
import { StyleSheet } from 'react-native'
import { CoverCard } from '@/components/CoverCard'
import { PagedList } from '@/components/PagedList'
import { PageHead } from '@/components/PageHead'
import { config } from '@/config'
import { useNavigation } from '@/hooks/useNavigation'
import { isDocument, useOpenFile } from '@/hooks/useOpenFile'
import { usePagedList } from '@/hooks/usePagedList'
import { useSubmit } from '@/hooks/useSubmit'
import { articleContent, getScienceDetail, getScienceList } from '@/services/science'
import { useDispatch } from '@/store'
import { HEAD } from './Recommended'

/** The guidelines of the user's hospital. */
export function Guides() {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const openFile = useOpenFile()
  const list = usePagedList(
    {},
    (query) => {
      // Spread after `query`, so these fixed values win over fields of the same name in the paging
      // query.
      const guides = { articleType: 'hlky', onlyTitle: 1, dataType: 1, queryType: '' } as const
      return dispatch(getScienceList({ ...query, ...guides }))
    },
    { pageSize: 25 },
  )

  const { submit: open } = useSubmit(async (id: string, title: string) => {
    // Only the first file counts. If an article has several, the others play no part in the choice
    // below.
    const [file] = articleContent(await dispatch(getScienceDetail(id))).files
    // An article without a file, or whose first file isn't a document, goes to the detail page
    // instead.
    if (file?.url && isDocument(file.url)) await openFile(file.url, title)
    else navigate('DynamicDetail', { id })
  }, '文件加载失败')

  return (
    <PagedList
      list={list}
      numColumns={3}
      columnWrapperStyle={styles.row}
      ListHeaderComponent={<PageHead {...HEAD} />}
      ListHeaderComponentStyle={styles.head}
      renderRow={({ id, title }) => (
        <CoverCard coverUrl={config.guideCoverUrl} title={title} onPress={() => open(id, title)} />
      )}
    />
  )
}

const styles = StyleSheet.create({
  head: { marginBottom: 15 },
  row: { paddingHorizontal: 15 },
})
