// Functions that send a GET request, or a POST request with a form. Only patches use them, not the game itself. They
// block until the reply has come, and throw if there is none, if its status is an error or if the certificate is
// invalid.
#pragma once
#include <vector>

#include "engine/web/http.h"

namespace game::HttpSender {

struct Parameter {
  std::string key, value;  // sent as they are: the caller escapes them
};

inline const std::string DefaultUserAgent = "Mozilla/4.0 (compatible; desktop)";

// `timeout` in ms, 0 for the usual one; `cookies` as "a=1; b=2"; `requestEncoding` as "UTF-8".
HttpReply CreateGetHttpResponse(const std::string& url, int timeout, const std::string& userAgent,
                                const std::string& cookies);  // for scripts
HttpReply CreatePostHttpResponse(const std::string& url, const std::vector<Parameter>& parameters, int timeout,
                                 const std::string& userAgent, const std::string& requestEncoding,
                                 const std::string& cookies);  // for scripts

}  // namespace game::HttpSender
