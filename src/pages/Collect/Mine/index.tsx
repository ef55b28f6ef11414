import { useDarkStatusBar } from '@/components/Header/statusBar'
import { useActionSheet } from '@/components/Modal/ActionSheet'
import { PagedList } from '@/components/PagedList'
import { useHeaderSearch } from '@/components/Search/useHeaderSearch'
import { CoupeTabs } from '@/components/Tabs'
import { toast } from '@/components/Toast/toasts'
import { usePagedList } from '@/hooks/usePagedList'
import { useSubmit } from '@/hooks/useSubmit'
import { useTab } from '@/hooks/useTab'
import { collectArtical } from '@/services/science'
import { getHealthScienceCollect } from '@/services/user'
import { useDispatch } from '@/store'
import { FavouriteCard } from './FavouriteCard'

export function Mine() {
  const dispatch = useDispatch()
  const { showActionSheet } = useActionSheet()
  const [articleType, setArticleType] = useTab(KINDS, '')
  const param = useHeaderSearch()
  useDarkStatusBar()

  const list = usePagedList(
    { param, articleType },
    (query) => dispatch(getHealthScienceCollect({ ...query, dataType: 3 })),
    { pageSize: 15 },
  )
  const { submit: remove } = useSubmit(async (id: string) => {
    await dispatch(collectArtical(id, 'N'))
    toast.show('已取消')
    list.refresh()
  }, '取消失败')

  const offer = (id: string) =>
    showActionSheet({
      actions: [{ name: '取消收藏', icon: 'star' }],
      cancelText: '再想想',
      onSelect: () => remove(id),
    })

  return (
    <>
      <CoupeTabs tabs={KINDS} currentTab={articleType} changeTab={setArticleType} />
      <PagedList
        list={list}
        renderRow={(article) => (
          <FavouriteCard
            article={article}
            kind={KINDS.find(({ value }) => value && value === article.articalType)?.label}
            keyword={param}
            onMore={() => offer(article.id)}
          />
        )}
      />
    </>
  )
}

const KINDS = [
  { label: '全部', value: '' },
  { label: '实时动态', value: 'ssrd' },
  { label: '健康科普', value: 'jkkp' },
]
