import type { ReactNode } from 'react'
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { Photo } from '@/components/Photo'
import { QrCode } from '@/components/QrCode'
import { theme } from '@/components/theme'
import { useSelector } from '@/store'

type CodeCardProps = {
  /** Missing if nobody scans this code to start the paper, or if it failed to load. */
  code?: string
  name?: string
  cover?: 'loading' | 'done'
  /** Above the code. */
  head?: ReactNode
  /** Below the code: what the user or the other person has to do. */
  children: ReactNode
}

/** If there is no code, this text is drawn as one, with a warning sign over it. The scanner rejects it. */
const NO_CODE = 'NULL'

/** The QR code that a candidate or an examiner shows to the other before an exam. */
export function CodeCard({ code, name, cover, head, children }: CodeCardProps) {
  const { headimgurl, userName } = useSelector(({ auth }) => auth.userInfo)
  return (
    <View style={styles.card}>
      <Photo src={headimgurl} icon="user" style={styles.photo} />
      <Text style={styles.user}>{userName || '--'}</Text>
      {head}
      <View style={[styles.frame, !code && styles.warning]}>
        <QrCode text={code ?? NO_CODE} size={200} />
        {(!code || cover) && (
          <View style={styles.cover}>
            {!code ? (
              <Icon name="alert" size={72} color={theme.warnColor} />
            ) : cover === 'done' ? (
              <Icon name="check" size={72} color={theme.primaryColor} />
            ) : (
              <ActivityIndicator size="large" color={theme.primaryColor} />
            )}
          </View>
        )}
      </View>
      <Text style={styles.name}>{name}</Text>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: 12,
    margin: 20,
    padding: 20,
    borderRadius: 12,
    backgroundColor: theme.white,
  },
  photo: { width: 64, height: 64, borderRadius: 32 },
  user: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
  frame: { padding: 12, borderWidth: 2, borderColor: theme.primaryColor, borderRadius: 12 },
  warning: { borderColor: theme.warnColor },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: 'rgba(255, 255, 255, 0.85)',
  },
  name: { ...theme.text.large, color: theme.black, textAlign: 'center' },
})
