/*
 * Draws the nurse's profile card over a gradient band, with a button next to each editable fact
 * that opens the form for that one field. The profile and the summary figures come from the store,
 * while useRecord triggers the request for the summary. The skills and the work settings are first
 * read out of the profile by readNurseInfo, and the free times are then turned into one line of
 * text by formatFreeTime.
 */
import dayjs from 'dayjs'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { DashedLine } from '@/components/DashedLine'
import { GradientBackground } from '@/components/GradientBackground'
import { InfoRow } from '@/components/InfoRow'
import { Photo } from '@/components/Photo'
import { Tag } from '@/components/Tag'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import type { PlusScreens } from '@/routes/routes'
import { readNurseInfo } from '@/services/plus/certification'
import { getNurseOrder } from '@/services/plus/counts'
import { useDispatch, useSelector } from '@/store'
import { Stars } from '../Stars'
import { formatFreeTime } from './formatFreeTime'

/** The nurse's profile, which patients see. */
export function MyInfoCard() {
  const dispatch = useDispatch()
  const { info, summary } = useSelector(({ plus }) => plus)
  // Only a missing orderCount becomes '--'; a count of 0 is shown as 0. The score has no default,
  // because the rating line treats undefined and 0 differently: undefined gives '--' without
  // stars, and 0 gives stars without a number.
  const { orderCount = '--', score } = summary
  const { skills, workConfig } = readNurseInfo(info)
  const endDate = dayjs(info.endDate?.trim() || undefined)
  // The returned value is ignored, since the figures are read from plus.summary. The income card
  // of the home page uses the same key and the same request.
  useRecord('summary', () => dispatch(getNurseOrder()))

  return (
    <View>
      <GradientBackground style={styles.band} />
      <Card style={styles.card}>
        <View style={styles.person}>
          <Photo src={info.headimgurl} icon="user" style={styles.photo} />
          <View style={styles.texts}>
            <Text numberOfLines={1} style={styles.name}>
              {info.userName}
            </Text>
            {info.endDate && endDate.isValid() && (
              <Text style={styles.text}>{endDate.format('YYYY年MM月DD日')}截止</Text>
            )}
            <Text style={styles.text}>已接：{orderCount}单</Text>
            <View style={styles.line}>
              <Text style={styles.text}>评分：{score === undefined ? '--' : score || ''}</Text>
              {score !== undefined && <Stars score={score} />}
            </View>
          </View>
        </View>
        <DashedLine />
        <Fact label="擅长领域" fieldName="professionSkills">
          <View style={styles.skills}>
            {skills.length ? (
              skills.map((skill) => <Tag key={skill} text={skill} />)
            ) : (
              <Tag text="暂无" />
            )}
          </View>
        </Fact>
        <Fact label="常驻地址" fieldName="address" value={workConfig.address || '暂无地址信息'} />
        <Fact label="空闲时间" fieldName="workTimeList" value={formatFreeTime(workConfig)} />
      </Card>
    </View>
  )
}

/**
 * A fact shows either a plain value or children, such as the skill tags. The type of fieldName is
 * borrowed from the EditForm route, so a field that the form doesn't accept fails to compile.
 */
type FactProps = {
  label: string
  fieldName: PlusScreens['EditForm']['fieldName']
  value?: string
  children?: ReactNode
}

/**
 * The label is used three times: as the row's title, as the name handed to the edit form, and in
 * the accessible label, which tells the otherwise identical 修改 buttons apart.
 */
function Fact({ label, fieldName, value, children }: FactProps) {
  const { navigate } = useNavigation()
  return (
    <View style={styles.line}>
      <View style={styles.fact}>
        <InfoRow isSmall label={label} value={value}>
          {children}
        </InfoRow>
      </View>
      <TextButton
        type="primary"
        text="修改"
        aria-label={`修改${label}`}
        onPress={() => navigate('Plus', { screen: 'EditForm', params: { fieldName, name: label } })}
      />
    </View>
  )
}

/**
 * The card is pulled up over the band: 162 high minus a margin of 142 leaves 20 of the band
 * visible above it. A change to one number needs a change to the other. The minWidth of 0 lets
 * long texts shrink instead of pushing their neighbours out of the row.
 */
const styles = StyleSheet.create({
  band: { height: 162 },
  card: { gap: 12, marginHorizontal: 20, marginTop: -142, marginBottom: 4, paddingHorizontal: 12 },
  person: { flexDirection: 'row', gap: 12 },
  photo: { width: 80, height: 106, borderRadius: 8 },
  texts: { flex: 1, minWidth: 0, gap: 6 },
  name: { ...theme.text.title, color: theme.black, fontWeight: 'bold' },
  text: { ...theme.text.small, color: theme.slate },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  fact: { flex: 1, minWidth: 0 },
  skills: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
})
