/*
 * Checks the conversion between the server's record and the form values, the list of missing
 * fields and the choice of a branch.
 */
import { config } from '@/config'
import { branchOf, findMistakes, recordOf, valuesOf } from './applyFormValues'

const info = {
  id: '7',
  userName: '王芳',
  professionSkills: '伤口护理,导管护理',
  certificate: '/a.png,/b.png',
  hospital: '3',
  hospitalName: '市一院',
}

// The station's name is left out because the form sends back only its id. Empty lists become empty
// strings.
test('the form sends a stored record back unchanged', () => {
  const { hospitalName: _, ...sent } = info
  expect(recordOf(valuesOf(info))).toMatchObject(sent)
  expect(recordOf(valuesOf({}))).toMatchObject({ professionSkills: '', certificate: '' })
})

// The record has no photos of the card, no number and no years of work. For a certified nurse, the
// locked fields aren't reported even when they are empty.
test('the form asks for each missing field, in the order of the fields', () => {
  const missing = Object.keys(findMistakes({ ...valuesOf(info), certificate: [] }))
  expect(missing).toEqual([
    ...['headimgurl', 'idCardImageFront', 'idCardImageBack', 'idCardNum'],
    ...['workYear', 'registrationPlace', 'certificate'],
  ])
  expect(Object.keys(findMistakes(valuesOf({}), true))).toEqual([
    ...['headimgurl', 'professionSkills', 'workYear', 'registrationPlace'],
  ])
})

// The configured station gets its branch even if the list is empty; others get the first branch or
// "".
test.each([
  [`${config.certStation}（东院）`, [], config.certStationBranch],
  ['市一院', [{ label: '内科', value: '101' }], '101'],
  ['市一院', [], ''],
])('a nurse of %s with the branches %j belongs to branch "%s"', (label, branches, branch) => {
  expect(branchOf({ label, value: '3' }, branches)).toBe(branch)
})
