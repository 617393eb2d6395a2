package expo.modules.launchericon

import android.content.ComponentName
import android.content.pm.PackageManager
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val MAIN_ACTIVITY = ".MainActivity"

/** The app's own icon. Its activity is never switched off, since notifications and links open it whatever the icon. */
private const val APP_ALIAS = ".AppLauncher"

private class UnknownLauncherEntryException(entry: String) :
  CodedException("The app has no launcher entry named $entry")

/** Shows one of the launcher entries that plugins/withLauncherEntries.ts declares, and hides the others. */
class LauncherIconModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("IconSwitcher")

    AsyncFunction("changeIcon") { entry: String ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      val packageManager = context.packageManager
      val everyActivity = PackageManager.GET_ACTIVITIES or PackageManager.MATCH_DISABLED_COMPONENTS
      val aliases = packageManager.getPackageInfo(context.packageName, everyActivity).activities.orEmpty()
        .filter { it.targetActivity?.endsWith(MAIN_ACTIVITY) == true }

      val aliasName = if (entry == MAIN_ACTIVITY) APP_ALIAS else entry
      val chosen = aliases.find { it.name.endsWith(aliasName) } ?: throw UnknownLauncherEntryException(entry)

      // The new entry is shown first, so that there is one at every moment.
      for (alias in listOf(chosen) + (aliases - chosen)) {
        packageManager.setComponentEnabledSetting(
          ComponentName(context, alias.name),
          if (alias == chosen) PackageManager.COMPONENT_ENABLED_STATE_ENABLED else PackageManager.COMPONENT_ENABLED_STATE_DISABLED,
          PackageManager.DONT_KILL_APP
        )
      }
    }
  }
}
