/*
 * Lays out the page of an application: a card with title and status, a card with the details, the
 * steps given as children, and something at the bottom that depends on the status. Only W gets a
 * bottom part, which is the buttons if nothing is missing and a notice otherwise. The props for
 * the buttons are passed on as they came, and the page also builds its sharing data from them.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { BottomNotice } from '@/components/BottomNotice'
import { Card } from '@/components/Card'
import { GradientBackground } from '@/components/GradientBackground'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { InfoRow } from '@/components/InfoRow'
import type { NoticeProps } from '@/components/Notice'
import { theme } from '@/components/theme'
import { useSharedPage } from '@/hooks/useSharedPage'
import type { ApplicationStatus } from '@/services/schedule/applications'
import { ApplicationStatusTag } from './ApplicationStatusTag'
import { FlowActions, type FlowActionsProps } from './FlowActions'
import { sharedPage } from './flow'

/**
 * The title is taken out and declared again because the page shows it itself. It therefore isn't
 * part of `actions` and must be given to the buttons separately.
 */
type FlowDetailProps = Omit<FlowActionsProps, 'title'> & {
  title: string
  subtitle: string
  status: ApplicationStatus
  detailList: Record<string, string | number | undefined>
  /** Without this, the user can't decide yet. It is shown in place of the buttons. */
  missing?: NoticeProps
  /** The steps of the application. */
  children: ReactNode
}

/** An application with its status and its steps, and buttons to decide on it, withdraw it or share it. */
export function FlowDetail({
  title,
  subtitle,
  status,
  detailList,
  missing,
  children,
  ...actions
}: FlowDetailProps) {
  // Uses the same function as the share button, so both ways of sharing give the same link. This
  // happens whatever the status is.
  useSharedPage(sharedPage(actions.type, actions.id, title, actions.reason))
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <GradientBackground style={styles.top} />
        <Card style={styles.card}>
          <View style={styles.head}>
            <Text style={styles.title}>{title}</Text>
            <ApplicationStatusTag status={status} />
          </View>
          <Text style={styles.subtitle}>{subtitle}</Text>
        </Card>
        <Card style={styles.card}>
          <HomeSectionTitle label="申请详情" style={styles.heading} />
          {Object.entries(detailList).map(([label, value]) => (
            <InfoRow key={label} labelWidth={80} label={label} value={value} />
          ))}
        </Card>
        {children}
      </ScrollView>
      {status === 'W' && !missing && <FlowActions title={title} {...actions} />}
      {status === 'W' && missing && <BottomNotice {...missing} />}
    </>
  )
}

/**
 * The absolute position takes the gradient out of the layout, so the cards start at the top of the
 * page and are drawn over it.
 */
const styles = StyleSheet.create({
  page: { gap: 12, padding: 20 },
  top: { position: 'absolute', top: 0, left: 0, right: 0, height: 90 },
  card: { gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { ...theme.text.large, flexShrink: 1, color: theme.black, fontWeight: 'bold' },
  subtitle: { ...theme.text.normal, color: theme.slate },
  heading: { marginLeft: -8 },
})
