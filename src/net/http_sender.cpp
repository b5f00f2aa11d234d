#include "net/http_sender.h"

#include <strings.h>

#include "common/codecs.h"
#include "common/logger.h"

namespace game::HttpSender {

static HttpCall callTo(const std::string& url, int timeout, const std::string& userAgent, const std::string& cookies) {
  if (url.empty()) fail("url is empty");
  HttpCall call{.address = url, .userAgent = userAgent, .cookies = cookies};
  if (timeout > 0) call.timeout = timeout;
  return call;
}

static HttpReply goodAnswerTo(const HttpCall& call) {
  HttpReply reply = fetch(call);
  if (!reply.error.empty()) fail(reply.error + " (status " + std::to_string(reply.status) + ")");
  return reply;
}

HttpReply CreateGetHttpResponse(const std::string& url, int timeout, const std::string& userAgent,
                                const std::string& cookies) {
  const HttpCall call = callTo(url, timeout, userAgent, cookies);
  Logger::Log("url=======================" + url);
  return goodAnswerTo(call);
}

HttpReply CreatePostHttpResponse(const std::string& url, const std::vector<Parameter>& parameters, int timeout,
                                 const std::string& userAgent, const std::string& requestEncoding,
                                 const std::string& cookies) {
  HttpCall call = callTo(url, timeout, userAgent.empty() ? DefaultUserAgent : userAgent, cookies);
  if (requestEncoding.empty()) fail("requestEncoding is empty");
  call.oldProtocol = strncasecmp(url.c_str(), "https", 5) == 0;
  std::string form;
  for (const auto& [key, value] : parameters) form += (form.empty() ? "" : "&") + key + "=" + value;
  call.form = encodedAs(form, requestEncoding);
  return goodAnswerTo(call);
}

}  // namespace game::HttpSender
