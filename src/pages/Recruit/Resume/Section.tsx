/*
 * Frames one part of the resume with a line above, its heading and one button. What the button
 * does and what stands below the heading are up to the caller, so texts and lists of entries share
 * the same look.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { IconButton } from '@/components/IconButton'
import { theme } from '@/components/theme'
import type { ResumeSection } from '@/services/recruit'
import { sectionTitles } from '../sections'

type SectionProps = {
  type: ResumeSection
  /**
   * Also picks the verb of the button's label: 'plus' on `jobInfo` gives "添加工作经历", 'edit' on
   * `address` gives "修改居住地址".
   */
  icon: 'edit' | 'plus'
  onPress: () => void
  children: ReactNode
}

export const Section = ({ type, icon, onPress, children }: SectionProps) => (
  <View style={styles.section}>
    <View style={styles.head}>
      <Text role="heading" style={styles.title}>
        {sectionTitles[type]}
      </Text>
      <IconButton
        icon={icon}
        label={`${icon === 'edit' ? '修改' : '添加'}${sectionTitles[type]}`}
        size={20}
        color={theme.primaryColor}
        onPress={onPress}
      />
    </View>
    {children}
  </View>
)

const styles = StyleSheet.create({
  section: {
    gap: 8,
    marginHorizontal: 20,
    paddingVertical: 16,
    borderTopWidth: 1,
    borderTopColor: theme.line,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
})
