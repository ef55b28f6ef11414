/*
 * Lets the user walk down the tree of departments and pick one to filter the plans by. The trail
 * of opened departments is the state: its last entry is the current department, whose children are
 * loaded and listed. Opening a child lengthens the trail, and tapping a crumb shortens it. The
 * caller learns of the new trail when the button is pressed; closing the sheet drops it.
 */
import { useRef, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { Icon } from '@/components/Icon'
import { Sheet, SheetBar } from '@/components/Modal/Sheet'
import { Notice } from '@/components/Notice'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { getAllDepartSubset } from '@/services/plan/plans'
import { useDispatch } from '@/store'
import type { Department } from './department'

type DepartmentPopupProps = {
  /**
   * Read once, when the popup mounts. `DepartmentMenu` mounts it anew at each opening, so it
   * starts from the trail in use.
   */
  initialTrail: Department[]
  onClose: () => void
  /**
   * Gets the whole trail, not just the chosen department, so that the next opening can show the
   * way to it.
   */
  onSubmit: (trail: Department[]) => void
}

/** The user opens one department after the other. Only the button "筛选" changes the list of plans. */
export function DepartmentPopup({ initialTrail, onClose, onSubmit }: DepartmentPopupProps) {
  const dispatch = useDispatch()
  // Used to scroll to the end when the crumbs change their width, so the current department stays
  // in view on a long trail.
  const crumbs = useRef<ScrollView>(null)
  const [trail, setTrail] = useState(initialTrail)
  const current = trail.at(-1)
  // The current department's value is the key, so another department brings another list. The
  // function tests `current` itself and not its value, because the whole hospital has the value 0.
  const { record: children, ...loading } = useRecord(
    current?.value,
    async () => (current ? dispatch(getAllDepartSubset(current.value)) : []),
    '查询科室出错',
  )

  /** The server may list a department among its own children. It isn't added to the trail twice. */
  function open(child: Department) {
    // With the trail 0, 3, 31, opening 40 finds no place (-1) and gives 0, 3, 31, 40. Opening 3
    // finds place 1 and cuts the trail to 0, 3. Values thus stay unique, which the crumbs need for
    // their keys.
    const place = trail.findIndex(({ value }) => value === child.value)
    setTrail(place < 0 ? [...trail, child] : trail.slice(0, place + 1))
  }

  return (
    <Sheet label="请选择科室" onClose={onClose}>
      <SheetBar title="请选择科室" onClose={onClose} />
      <ScrollView
        ref={crumbs}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.trail}
        contentContainerStyle={styles.crumbs}
        onContentSizeChange={() => crumbs.current?.scrollToEnd()}
      >
        {trail.map((department, index) => {
          // Comparing the objects is enough, since `current` is taken from this same array.
          const isLast = department === current
          return (
            <Touch
              key={department.value}
              aria-current={isLast}
              style={styles.crumb}
              onPress={() => setTrail(trail.slice(0, index + 1))}
            >
              {isLast && <Icon name="check" size={16} color={theme.primaryColor} />}
              <Text style={[styles.text, isLast && styles.current]}>{department.label}</Text>
            </Touch>
          )
        })}
        {!!children?.length && <Text style={styles.next}>请选择</Text>}
      </ScrollView>
      <ScrollView style={styles.list}>
        {children ? (
          children.map((child) => (
            <Touch key={child.value} style={styles.row} onPress={() => open(child)}>
              <Text numberOfLines={1} style={styles.text}>
                {child.label}
              </Text>
              <Icon name="forward" size={14} color={theme.grey} />
            </Touch>
          ))
        ) : (
          <Notice {...loading} isSmall />
        )}
      </ScrollView>
      <View style={styles.foot}>
        <Button
          type="primary"
          label={`筛选（${current?.label}）`}
          onPress={() => onSubmit(trail)}
        />
      </View>
    </Sheet>
  )
}

/**
 * The list of children has a fixed height, so the sheet keeps its size while departments load or
 * when there are few of them.
 */
const styles = StyleSheet.create({
  trail: { flexGrow: 0 },
  crumbs: { alignItems: 'center', gap: 20, paddingHorizontal: 20 },
  crumb: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { ...theme.text.normal, flexShrink: 1, color: theme.black },
  current: { color: theme.primaryColor, fontWeight: 'bold' },
  next: { ...theme.text.normal, color: theme.grey },
  list: { height: 334 },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 20,
  },
  foot: { padding: 13, paddingHorizontal: 20 },
})
