import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { Card } from '@/components/Card'
import { Icon } from '@/components/Icon'
import { IconLine } from '@/components/IconLine'
import { Image } from '@/components/Image'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { ExpertRow } from '@/services/meet/types'
import type { Session } from './sessions'

/** Pressing the session's name hides or shows its experts. */
export function SessionCard({ session, meetId }: { session: Session; meetId: string }) {
  const { name, location, time, experts } = session
  const [isOpen, setOpen] = useState(true)
  return (
    <Card style={styles.card}>
      <Touch aria-expanded={isOpen} style={styles.head} onPress={() => setOpen(!isOpen)}>
        <View style={styles.texts}>
          <Text style={styles.name}>{name}</Text>
          <IconLine icon="location" text={location && `地点：${location}`} />
          <IconLine icon="clock" text={time && `时间：${time}`} />
        </View>
        <Icon name={isOpen ? 'up' : 'down'} size={16} color={theme.grey} />
      </Touch>
      {isOpen && experts.map((expert) => <Expert key={expert.id} {...expert} meetId={meetId} />)}
    </Card>
  )
}

function Expert({ meetId, ...expert }: ExpertRow & { meetId: string }) {
  const { id, expertName = '', headPortait, workUnit } = expert
  const { navigate } = useNavigation()
  const params = { expertId: id, meetId }
  return (
    <View style={styles.expert}>
      {headPortait ? (
        <Image source={headPortait} style={styles.avatar} />
      ) : (
        <Text style={[styles.avatar, styles.initial]}>{[...expertName][0]}</Text>
      )}
      <View style={styles.texts}>
        <Text style={styles.expertName}>{expertName}</Text>
        <Text numberOfLines={1} style={styles.unit}>
          {workUnit}
        </Text>
      </View>
      <Button
        size="mini"
        label="查看"
        aria-label={`查看${expertName}`}
        onPress={() => navigate('Meet', { screen: 'ExpertIntroduce', params })}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 14, paddingVertical: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  name: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
  expert: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 12,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: theme.line,
  },
  avatar: { width: 40, height: 40, borderRadius: 20, overflow: 'hidden' },
  initial: {
    backgroundColor: theme.fieldBorder,
    color: theme.slate,
    fontSize: 16,
    lineHeight: 40,
    textAlign: 'center',
  },
  expertName: { ...theme.text.normal, color: theme.black, fontWeight: 'bold' },
  unit: { ...theme.text.small, color: theme.slate },
})
