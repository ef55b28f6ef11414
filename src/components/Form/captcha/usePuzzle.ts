import { useEffect, useState } from 'react'
import { useLatestRequest } from '@/hooks/useLatestRequest'
import { useStableCallback } from '@/hooks/useStableCallback'
import { type Captcha, getCaptcha } from '@/services/common'
import { useDispatch } from '@/store'

/** The size of the picture that the server creates. */
export const WIDTH = 280
export const HEIGHT = 140

/** Loads a captcha. `puzzle` is undefined while it is loading and after a failure. */
export function usePuzzle() {
  const dispatch = useDispatch()
  const { begin } = useLatestRequest()
  const [state, setState] = useState<{ puzzle?: Captcha; hasFailed?: boolean }>({})

  const load = useStableCallback(async () => {
    const isLatest = begin()
    setState({})
    const answer = await dispatch(getCaptcha({ canvasWidth: WIDTH, canvasHeight: HEIGHT })).then(
      (puzzle) => ({ puzzle }),
      () => ({ hasFailed: true }),
    )
    if (isLatest()) setState(answer)
  })
  useEffect(() => void load(), [load])

  return { ...state, load }
}
