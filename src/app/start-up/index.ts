import { LogBox } from 'react-native'
import { CrashReporter } from './crash-reporter'
import { installExceptionsHandler } from './exceptions-handler'
import { launchApplication } from './launch-application'

/** What happens when the script is loaded, before anything is drawn. */
LogBox.ignoreAllLogs()
installExceptionsHandler()
CrashReporter.start()
launchApplication()
