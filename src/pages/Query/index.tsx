/*
 * Lists journals in a paged grid of three columns, below a head that links to a search for
 * conference papers. Both the journals and the search lead out of the app, so each passes along a
 * text for the case that this is refused.
 */
import { StyleSheet, View } from 'react-native'
import { JournalCard } from '@/components/CoverCard'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { LinkItem } from '@/components/LinkItem'
import { openOutside } from '@/components/openOutside'
import { PagedList } from '@/components/PagedList'
import { PageHead } from '@/components/PageHead'
import { config } from '@/config'
import { usePagedList } from '@/hooks/usePagedList'
import { getPeriodicalList } from '@/services/contribute'
import { useDispatch } from '@/store'

/** Journals to which nurses can submit papers. */
export default function Query() {
  const dispatch = useDispatch()
  // The question is empty because the list has no filter. A full page of 30 fills ten rows of
  // three, so no row is left incomplete between pages.
  const list = usePagedList({}, (query) => dispatch(getPeriodicalList(query)), { pageSize: 30 })

  return (
    <PagedList
      list={list}
      numColumns={3}
      columnWrapperStyle={styles.row}
      ListHeaderComponent={Head}
      renderRow={(journal) => <JournalCard {...journal} refusal={NO_JOURNALS} />}
    />
  )
}

/**
 * Declared outside `Query` so that it stays the same component on each render; one created inside
 * would be mounted anew every time.
 */
const Head = () => (
  <>
    <PageHead title="全国护理期刊杂志" text="官方投稿平台" icon="book" />
    <View style={styles.sections}>
      <HomeSectionTitle label="投稿查询" />
      <LinkItem
        icon="file"
        title="学术会议投稿查询"
        isArrow={false}
        onPress={() => openOutside(`${config.journalQueryUrl}/search`, NO_QUERIES)}
      />
      <HomeSectionTitle label="投稿精选" style={styles.second} />
    </View>
  </>
)

/**
 * These constants may stand below their uses, because they are read only when the components
 * render, after the module has run.
 */
const NO_QUERIES = 'Pelura小程序暂无法进行查询，请前往PeluraH5或PeluraApp查询'
const NO_JOURNALS = 'Pelura小程序暂无法浏览期刊，请前往PeluraH5或PeluraApp打开浏览'

const styles = StyleSheet.create({
  row: { paddingHorizontal: 15 },
  sections: { gap: 10, marginTop: 20, marginHorizontal: 20, marginBottom: 5 },
  second: { marginTop: 10 },
})
