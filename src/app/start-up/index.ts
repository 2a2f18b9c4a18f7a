import { LogBox } from 'react-native'
import { CrashReporter } from './crash-reporter'
import { installExceptionsHandler } from './exceptions-handler'
import { startUp } from './start-up'

/** What happens when the script is loaded, before anything is drawn. */
LogBox.ignoreAllLogs()
installExceptionsHandler()
CrashReporter.start()
startUp()
