const { withMainApplication } = require('expo/config-plugins');

const CREATE = 'super.onCreate()\n';
const INTERCEPTOR = `    com.facebook.react.modules.network.NetworkingModule.setCustomClientBuilder { client ->
      client.addInterceptor(okhttp3.Interceptor { chain ->
        val request = chain.request()
        val body = request.body
        if (request.method != "POST" || body == null) return@Interceptor chain.proceed(request)
        val oneShot = object : okhttp3.RequestBody() {
          override fun contentType() = body.contentType()
          override fun contentLength() = body.contentLength()
          override fun writeTo(sink: okio.BufferedSink) = body.writeTo(sink)
          override fun isOneShot() = true
        }
        chain.proceed(request.newBuilder().post(oneShot).build())
      })
    }
`;

/**
 * OkHttp silently resends a POST when a reused connection drops, which can place an order twice.
 * It never resends a one-shot body. This covers XMLHttpRequest; Expo's `fetch` has its own client.
 */
module.exports = (config) =>
  withMainApplication(config, (application) => {
    const { contents } = application.modResults;
    if (contents.includes(INTERCEPTOR)) return application;
    if (!contents.includes(CREATE)) throw new Error('MainApplication has no onCreate to extend.');
    application.modResults.contents = contents.replace(CREATE, CREATE + INTERCEPTOR);
    return application;
  });
