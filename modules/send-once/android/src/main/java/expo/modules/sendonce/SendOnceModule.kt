package expo.modules.sendonce

import com.facebook.react.modules.network.CustomClientBuilder
import com.facebook.react.modules.network.NetworkingModule
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import okhttp3.ConnectionPool
import okhttp3.RequestBody
import okio.BufferedSink

/** With these, a second one may be a second payment. */
private val SENT_ONCE = listOf("POST", "PATCH")

private val connections = ConnectionPool()

private class OneShotBody(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
  override fun isOneShot() = true
}

/**
 * When the line breaks before the answer, the phone's HTTP client sends the same once more and tells nobody: what had arrived
 * is at the school twice. Without that, the app hears of the broken line and looks at the school.
 */
class SendOnceModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("SendOnce")

    OnCreate {
      NetworkingModule.setCustomClientBuilder(CustomClientBuilder { client ->
        client.connectionPool(connections).addInterceptor { chain ->
          val request = chain.request()
          val body = request.body?.takeIf { request.method in SENT_ONCE }
          // Many servers close a connection after 5 idle seconds. The client would still send into it, and this fails at once.
          if (body != null) connections.evictAll()
          chain.proceed(body?.let { request.newBuilder().method(request.method, OneShotBody(it)).build() } ?: request)
        }
      })
    }
  }
}
