import { useEffect, useState } from 'react'
import { context } from '@/context'
import { getDateYearsAgo, toIsoDate } from '@/core/utilities/birthday'
import { useStream } from '@/hooks'

export const ADULT_AGE = 18
const OLDEST = 100

/** Returns the birthday in the date picker. At first, this is the stored birthday, or the day 18 years ago. */
export const useBirthday = () => {
  const stored = useStream(context.currentUser.selectors.birthday$) ?? ''
  const [limits] = useState(() => ({ min: getDateYearsAgo(OLDEST), max: toIsoDate(new Date()) }))
  const [picked, setPicked] = useState<{ day?: string }>()
  const { day } = picked ?? { day: stored || getDateYearsAgo(ADULT_AGE) }

  return { stored, limits, day, setDay: (chosen?: string) => setPicked({ day: chosen }) }
}

/** Returns whether the user wants to show their age or zodiac sign in the profile. The change isn't saved yet. */
export const useProfileVisibilitySetting = (part: 'age' | 'zodiac') => {
  const stored = useStream(context.currentUser.selectors.visibility$)?.[part] ?? true
  const [isShown, setIsShown] = useState(stored)
  useEffect(() => setIsShown(stored), [stored])

  return { isShown, isChanged: isShown !== stored, toggle: () => setIsShown((is) => !is) }
}
