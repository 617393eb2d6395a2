package expo.modules.graphics

import android.app.ActivityManager
import android.content.Context
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val OPEN_GL_ES_3 = 0x30000

/** Tells what the phone can draw: the free map ends the app where it cannot. */
class GraphicsModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("Graphics")

    Function("hasOpenGl3") {
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      val activityManager = context.getSystemService(Context.ACTIVITY_SERVICE) as ActivityManager
      activityManager.deviceConfigurationInfo.reqGlEsVersion >= OPEN_GL_ES_3
    }
  }
}
