/*
 * Lays out the fields with which a nurse applies for certification or later changes her data. Each
 * `name` is a key of `ApplyFormValues`, through which the values reach the form that surrounds
 * this component. When `isCertified` is set, the identity card, name, number, station, certificate
 * and invitation code are locked, each in the way its component supports. The other fields stay
 * editable.
 */
import { StyleSheet, View } from 'react-native'
import { Cascader } from '@/components/Form/Cascader'
import { loadDivisions } from '@/components/Form/divisions'
import { FieldBlock } from '@/components/Form/FieldBlock'
import { FormField } from '@/components/Form/FormField'
import type { FormFieldProps } from '@/components/Form/field'
import { Input } from '@/components/Form/Input'
import { SingleLink } from '@/components/Form/SingleLink'
import { TextArea } from '@/components/Form/TextArea'
import { UploadContainer } from '@/components/Form/upload/UploadContainer'
import { useNavigation } from '@/hooks/useNavigation'
import type { SearchChoice } from '@/routes/routes'
import type { StoredFile } from '@/services/plus/types'
import { PhotoGrid } from '../PhotoGrid'
import { SkillSelect } from '../SkillSelect'
import { IDCard } from './IDCard'
import { PictureField } from './PictureField'

/** The fields of the certification. A certified nurse can no longer change some of them. */
export function Fields({ isCertified }: { isCertified: boolean }) {
  const { navigate } = useNavigation()

  // Opens the search page, which hands the choice back through a callback rather than through the
  // form. The field passes in its own `input`, so the callback writes to the right field.
  function chooseStation({ onChange }: FormFieldProps['input']) {
    navigate('SingleSearch', {
      title: '认证站点',
      api: '/role/getRoleHospUsers',
      fieldNames: {
        label: 'userName',
        id: 'hospitalId',
        _search: { roleId: 113, roleType: '2' },
      },
      // Only the label and value are kept, without `isStored`. By this the submit step recognises
      // a newly chosen station and looks up its branch, even if the nurse has picked the same
      // station again.
      onSelect: ({ label, value }: SearchChoice) => onChange({ label, value }),
    })
  }

  // On submit, `findMistakes` checks the values against its own list. So a new required field has
  // to be added there too, and a newly locked one to `LOCKED` if it is required; otherwise a
  // certified nurse whose record lacks it couldn't save.
  return (
    <>
      <View style={styles.photo}>
        <FormField
          name="headimgurl"
          component={PictureField}
          notice="上传个人近期2寸彩色照，大小不能大于5M"
          icon="user"
        />
      </View>
      <IDCard readOnly={isCertified} />
      <FormField
        name="userName"
        component={Input}
        label="姓名"
        required
        placeholder="请输入姓名"
        editable={!isCertified}
      />
      <FormField
        name="idCardNum"
        component={Input}
        label="身份证"
        required
        placeholder="请输入身份证号"
        editable={!isCertified}
      />
      <FormField name="professionSkills" component={SkillSelect} label="专业技能" required />
      <FormField
        name="hospital"
        component={SingleLink}
        label="认证站点"
        required
        placeholder="请选择认证站点"
        disabled={isCertified}
        onPress={chooseStation}
      />
      <FormField
        name="workYear"
        component={Input}
        label="从业年限"
        required
        keyboardType="numeric"
        suffixText="年"
        placeholder="请输入从业年限"
      />
      <FormField
        name="registrationPlace"
        component={Cascader}
        label="资格证注册地"
        required
        options={loadDivisions}
        placeholder="请选择资格证注册地"
        pickerTitle="选择资格证注册地"
      />
      <FormField
        name="certificate"
        component={isCertified ? Certificates : UploadContainer}
        label="护士电子执业证书"
        required
        accept="image/*"
        tipInfo="上传在本专业领域的执业证书.jpg 大小不大于10M"
      />
      <FormField
        name="referralCode"
        component={Input}
        label="邀请码"
        placeholder="请输入邀请码"
        editable={!isCertified}
      />
      <FormField name="marks" component={TextArea} label="备注" placeholder="请输入备注" />
    </>
  )
}

/**
 * Takes the place of the uploader for a certified nurse: it shows the stored photos without a way
 * to add any. The fallback gives the grid an empty list when the field has no value.
 */
const Certificates = ({ input, ...props }: FormFieldProps<StoredFile[]>) => (
  <FieldBlock {...props}>
    <PhotoGrid photos={input.value || []} />
  </FieldBlock>
)

const styles = StyleSheet.create({ photo: { width: 140, marginTop: 20, marginHorizontal: 'auto' } })
