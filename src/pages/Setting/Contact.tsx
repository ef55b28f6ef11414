import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import type { IconName } from '@/components/Icon/icons'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { config } from '@/config'
import { openLink } from '@/routes/links'

const { contactEmail, contactHotline, contactSupport, contactQq } = config

export const Contact = () => (
  <ScrollView contentContainerStyle={styles.page}>
    <ContactCard icon="mail" title="邮箱" info={contactEmail} address={`mailto:${contactEmail}`} />
    <ContactCard
      icon="phone"
      title="护士站电话"
      info={contactHotline}
      address={`tel:${contactHotline.replaceAll('-', '')}`}
    />
    <ContactCard
      icon="phone"
      title="技术支持"
      info={contactSupport}
      subtitle="（仅限于APP操作咨询）工作日: 9:00-18:00"
      address={`tel:${contactSupport}`}
    />
    <ContactCard icon="chats" title="QQ" info={contactQq} />
  </ScrollView>
)

type ContactCardProps = {
  icon: IconName
  title: string
  info: string
  subtitle?: string
  /** What a press opens. */
  address?: string
}

const ContactCard = ({ icon, title, info, subtitle, address }: ContactCardProps) => (
  <Touch
    role={address ? 'link' : undefined}
    disabled={!address}
    style={styles.card}
    onPress={() => address && openLink(address)}
  >
    <Icon name={icon} size={28} color={theme.primaryColor} />
    <View style={styles.texts}>
      <View style={styles.line}>
        <Text style={styles.title}>{title}</Text>
        <Text selectable style={styles.info}>
          {info}
        </Text>
      </View>
      {subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
    </View>
  </Touch>
)

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 6, paddingVertical: 24, backgroundColor: theme.white },
  card: {
    minHeight: 90,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginHorizontal: 20,
    padding: 16,
    borderRadius: 8,
    backgroundColor: '#F4F8FB',
  },
  texts: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { ...theme.text.normal, flexShrink: 0, color: theme.slate },
  info: { ...theme.text.large, flexShrink: 1, minWidth: 0, color: theme.black },
  subtitle: { ...theme.text.small, color: theme.slate },
})
