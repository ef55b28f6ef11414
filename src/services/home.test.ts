import { getMuneList, home } from './home'
import { carryOut } from './testing'

test('a menu without entries may come as nothing', async () => {
  const { after } = await carryOut(getMuneList(), { reply: undefined }, home)
  expect(after?.menuList).toEqual([])
})
