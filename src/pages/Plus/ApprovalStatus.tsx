/*
 * Tells a nurse how the application for certification stands, choosing the card's content by the
 * status from useCertification. 'W' shows a turning ring, 'N' and 'S' share a refusal with its
 * reason and a button that opens the form to modify it, and 'M' shows a single line about the
 * hospital. Any other status leaves the card empty. The ring has its own component, so its
 * animation starts and stops with the 'W' branch.
 */
import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { GradientBackground } from '@/components/GradientBackground'
import { Icon } from '@/components/Icon'
import { Picture } from '@/components/Icon/Picture'
import { endless } from '@/components/nativeDriver'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import type { PlusScreens, ScreenProps } from '@/routes/routes'
import { isLinkForUser, useCertification } from './certification'

/** Whether a nurse's application is under review or was refused. */
export function ApprovalStatus({ navigation }: ScreenProps<PlusScreens, 'ApprovalStatus'>) {
  // The default keeps a missing status a string, so that no branch matches and includes gets the
  // type that it expects.
  const { status = '', reason } = useCertification()
  // After a reload, the address would show this user why an earlier one was refused.
  useEffect(() => {
    // replaceParams drops the old params altogether, whereas a merge as in setParams would keep
    // them.
    if (!isLinkForUser()) navigation.replaceParams(undefined)
  }, [navigation])
  return (
    <>
      <GradientBackground style={styles.band} />
      <Card style={styles.card}>
        {status === 'W' && (
          <>
            <Waiting />
            <Text style={styles.title}>审核中</Text>
            <Text style={styles.text}>您已成功提交认证，请耐心等待系统审核</Text>
          </>
        )}
        {['N', 'S'].includes(status) && (
          <>
            <Picture name="failure" />
            <Text style={styles.title}>审核失败</Text>
            <Text style={styles.text}>{reason || '失败原因：从业证书信息不全'}</Text>
            <TextButton
              type="primary"
              text="修改重新认证"
              style={theme.text.normal}
              onPress={() => navigation.navigate('ApplyForm', { modify: true })}
            />
          </>
        )}
        {status === 'M' && <Text style={styles.text}>您所属的医院，未开通此服务</Text>}
      </Card>
    </>
  )
}

/**
 * The icon stays still while the ring around it turns. One side of the ring is paler, as a ring of
 * one colour would seem at rest.
 */
function Waiting() {
  // Created once through the initializer. A new value at each render would begin at 0 again and
  // restart the effect.
  const [turn] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const movement = Animated.loop(
      Animated.timing(turn, { toValue: 1, duration: 3000, easing: Easing.linear, ...endless }),
    )
    movement.start()
    // The loop has no end of its own, so it must be stopped on unmount.
    return () => movement.stop()
  }, [turn])
  // Turns anticlockwise: after 750 of the 3000 ms, turn is 0.25 and the angle -90deg. As -360deg
  // looks the same as 0deg, the jump back at the end of a round can't be seen.
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '-360deg'] })
  return (
    <View style={styles.waiting}>
      <Animated.View style={[styles.ring, { transform: [{ rotate }] }]} />
      <Icon name="file" size={44} color={theme.primaryColor} />
    </View>
  )
}

const styles = StyleSheet.create({
  band: { height: 120 },
  card: {
    minHeight: 280,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    margin: 20,
    marginTop: -80,
  },
  title: { ...theme.text.title, color: theme.black, fontWeight: 'bold' },
  text: { ...theme.text.normal, color: theme.slate, textAlign: 'center' },
  waiting: { width: 110, height: 110, alignItems: 'center', justifyContent: 'center' },
  ring: {
    ...StyleSheet.absoluteFill,
    borderWidth: 4,
    borderColor: theme.primaryColor,
    borderTopColor: '#CCF5F5',
    borderRadius: 55,
  },
})
