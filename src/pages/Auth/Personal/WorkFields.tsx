/*
 * Renders the work section of a profile form and picks its shape from `record.hospital`. With a
 * hospital, workplace, department and position are plain text from the record, and no form field
 * is mounted for `workUnit`, `department` or `jobTitle`. Without one, those three names become
 * editable fields of the surrounding form. Profession, title, nation and province are editable in
 * both cases. The workplace text falls back from `hospitalName` to `workUnit` when the former is
 * empty.
 */
import { StyleSheet, View } from 'react-native'
import { FormField } from '@/components/Form/FormField'
import { Input } from '@/components/Form/Input'
import {
  nationOptions,
  personalJobOptions,
  positiontitleOptions,
  professionOptions,
  provinceOptions,
} from '@/components/Form/optionTables'
import { SinglePicker } from '@/components/Form/SinglePicker'
import { ReadOnlyText } from '@/components/Form/schema/ReadOnlyText'
import type { UserInfo } from '@/services/auth'

/** A hospital maintains the workplace, department and position of its members: they can't change them here. */
export const WorkFields = ({ record }: { record: UserInfo }) => (
  <>
    {record.hospital ? (
      <>
        <ReadOnlyText label="单位" text={record.hospitalName || record.workUnit} />
        <View style={styles.row}>
          <ReadOnlyText label="科室" text={record.department} style={styles.half} />
          <ReadOnlyText label="职务" text={record.jobTitle} style={styles.half} />
        </View>
      </>
    ) : (
      <>
        <FormField name="workUnit" component={Input} label="单位" placeholder="请输入单位名称" />
        <View style={styles.row}>
          <FormField
            name="department"
            component={Input}
            label="科室"
            placeholder="请输入科室名称"
            style={styles.half}
          />
          <FormField
            name="jobTitle"
            component={SinglePicker}
            label="职务"
            placeholder="请选择职务"
            dict={personalJobOptions}
            style={styles.half}
          />
        </View>
      </>
    )}
    <View style={styles.row}>
      <FormField
        name="profession"
        component={SinglePicker}
        label="职业"
        placeholder="请选择职业"
        dict={professionOptions}
        style={styles.half}
      />
      <FormField
        name="positionTitle"
        component={SinglePicker}
        label="职称"
        placeholder="请选择职称"
        dict={positiontitleOptions}
        style={styles.half}
      />
    </View>
    <FormField
      name="nation"
      component={SinglePicker}
      label="民族"
      placeholder="请选择民族"
      dict={nationOptions}
    />
    <FormField
      name="province"
      component={SinglePicker}
      label="省份"
      placeholder="请选择省份"
      dict={provinceOptions}
    />
  </>
)

/**
 * Two halves split a row evenly: in a row 312 wide, the gap takes 12 and each half gets 150.
 * `minWidth: 0` lets a half shrink below the width of its content where the platform would
 * otherwise enforce that width, as browsers do for flex items.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1, minWidth: 0 },
})
