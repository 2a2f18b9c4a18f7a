import { Image, StyleSheet, View } from 'react-native'
import type { LevelTask } from '@/api/rest/records'
import { useAddMedia } from '@/components/add-media/use-add-media'
import { Text } from '@/components/text/text'
import { PressableInScrollView } from '@/components/touch/pressable-in-scroll-view'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { useStream } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { AccountRoutes, AppRoutes } from '@/navigation/routes'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import {
  brandFontFamilyMedium,
  brandFontFamilySemibold,
  colors,
  palette,
  scaleSize,
  smallCapitalsStyle,
} from '@/resources/theme'

/** The tasks that the user can press. The values are the server's ids. */
enum LevelTaskId {
  FirstLevelVideo = 'lvl1-video1-v1',
  FirstLevelLike = 'lvl1-like1-v1',
  FirstLevelInterests = 'lvl1-interest1-v1',
  SecondLevelAbout = 'lvl2-about1-v1',
  SecondLevelSwipes = 'lvl2-swipe20-v1',
  SecondLevelVisitProfile = 'lvl2-visit1-v1',
}

const openSwipes = () => Navigator.navigate(AppRoutes.SwipesTab)

/** Empty rows, shown while the tasks are being fetched. Each level has three tasks. */
const ComingTasks = () => (
  <View aria-busy style={styles.list}>
    <View style={styles.row} />
    <View style={styles.row} />
    <View style={styles.row} />
  </View>
)

/** The tasks of the user's current level. The user can press those in `LevelTaskId`. */
export const LevelTasks = ({ currentTasks }: { currentTasks: LevelTask[] }) => {
  const { handleAddMedia } = useAddMedia()
  const areOnTheWay = useStream(context.tasks.selectors.areOnTheWay$)

  const ways: Record<string, (() => void) | undefined> = {
    [LevelTaskId.FirstLevelVideo]: () => handleAddMedia(AccountRoutes.Account),
    [LevelTaskId.FirstLevelLike]: openSwipes,
    [LevelTaskId.FirstLevelInterests]: () => Navigator.navigate(AccountRoutes.EditTags),
    [LevelTaskId.SecondLevelAbout]: () => Navigator.navigate(AccountRoutes.EditAbout),
    [LevelTaskId.SecondLevelSwipes]: openSwipes,
    [LevelTaskId.SecondLevelVisitProfile]: openSwipes,
  } satisfies Record<LevelTaskId, () => void>

  if (areOnTheWay) return <ComingTasks />
  if (currentTasks.length === 0) return null
  return (
    <View style={styles.list}>
      {currentTasks.map((task) => (
        <TaskRow key={task.taskId} task={task} open={ways[task.taskId]} />
      ))}
    </View>
  )
}

const TaskRow = ({ task: { taskId, status, config }, open }: { task: LevelTask; open?: () => void }) => {
  const { experience, credits } = config.benefits
  const isDone = status === 'done'
  const press = () => {
    Annals.trackEvent(AnnalsEvents.TaskPressed, { taskId })
    open?.()
  }

  return (
    <PressableInScrollView
      role={open && 'button'}
      aria-label={`${config.text}, ${isDone ? strings.done : `${experience} ${strings.xp}, ${credits} ${strings.coins}`}`}
      disabled={!open}
      onPress={press}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.circle}>
        <Image source={images.checkIcon} style={[styles.check, isDone && styles.doneCheck]} />
      </View>
      <Text style={styles.text}>{config.text}</Text>
      {isDone ? (
        <View style={[styles.label, styles.doneLabel]}>
          <Text style={styles.done}>{strings.done}</Text>
        </View>
      ) : (
        <View style={styles.label}>
          <Text style={styles.reward}>{experience}</Text>
          <Image source={images.xpIcon} style={styles.icon} />
          <Text style={styles.reward}>{`${credits} `}</Text>
          <Image source={images.tovraCoin} style={styles.icon} />
        </View>
      )}
    </PressableInScrollView>
  )
}

const styles = StyleSheet.create({
  list: { gap: 8, marginHorizontal: 20 },
  row: {
    alignItems: 'center',
    backgroundColor: palette.black2,
    borderRadius: 20,
    flexDirection: 'row',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 14,
    paddingVertical: 8,
  },
  pressed: { backgroundColor: palette.white2 },
  circle: {
    alignItems: 'center',
    backgroundColor: palette.meteorite9,
    borderRadius: 14,
    height: 28,
    justifyContent: 'center',
    width: 28,
  },
  check: { height: 18, tintColor: palette.electricViolet, width: 18 },
  doneCheck: { tintColor: palette.teal },
  text: { color: colors.onColor, flex: 1, fontFamily: brandFontFamilyMedium, fontSize: 16, lineHeight: 20 },
  label: {
    alignItems: 'center',
    backgroundColor: palette.black2,
    borderRadius: 10,
    flexDirection: 'row',
    minHeight: 26,
    paddingHorizontal: 8,
  },
  doneLabel: { backgroundColor: palette.white },
  done: { ...smallCapitalsStyle(scaleSize(16)), color: palette.electricViolet, fontFamily: brandFontFamilySemibold },
  reward: { color: colors.onColor, fontFamily: brandFontFamilySemibold, fontSize: 14 },
  icon: { height: 16, width: 16 },
})
