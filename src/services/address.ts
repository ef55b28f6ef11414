/*
 * Turns a position into an address through the map service's geocoder and reshapes the answer into
 * a CurrentPosition. The coordinates come from the argument, not from the answer.
 */
import { config } from '@/config'
import { askMap } from '@/platform/location'
import type { Position } from '@/platform/position'
import type { CurrentPosition } from './location'

type Place = {
  /** 0: found. */
  status: number
  result: {
    address: string
    address_component: Record<
      'nation' | 'province' | 'city' | 'district' | 'street' | 'street_number',
      string
    >
    /**
     * May be absent; `businessAreas` is then an empty list.
     */
    pois?: { title: string }[]
  }
}

export async function findAddress({ latitude, longitude }: Position): Promise<CurrentPosition> {
  const query = `location=${latitude},${longitude}&key=${config.mapKey}&get_poi=1`
  const answer = await askMap(`${config.mapApi}/ws/geocoder/v1/?${query}`)
  const { status, result } = answer as Place
  // Has to come before `result` is read: without an address_component, the destructuring below
  // would throw a TypeError instead of an object with `msg`.
  if (status !== 0) throw { msg: '获取地址失败' }
  const { nation, province, city, district, street, street_number } = result.address_component
  return {
    text: province,
    latitude,
    longitude,
    country: nation,
    province,
    city,
    district,
    street,
    streetNumber: street_number,
    formattedAddress: result.address,
    businessAreas: result.pois ?? [],
  }
}
