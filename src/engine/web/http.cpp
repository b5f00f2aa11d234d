#include "engine/web/http.h"

#include <curl/curl.h>

#include <algorithm>
#include <memory>
#include <mutex>
#include <set>

namespace game {

std::function<std::optional<std::string>(const std::string& address)> findLocalPage;

namespace {
struct Exchange {
  size_t longest;
  const std::atomic<bool>* cancelled;
  std::string bytes;

  static size_t receive(char* bytes, size_t, size_t count, Exchange* self) {
    if (self->bytes.size() + count > self->longest) return 0;
    self->bytes.append(bytes, count);
    return count;
  }
  static int isCancelled(Exchange* self, curl_off_t, curl_off_t, curl_off_t, curl_off_t) {
    return self->cancelled && *self->cancelled;
  }
};

struct NoProxy {
  std::mutex lock;
  std::set<std::string> addresses;
};
NoProxy& noProxy() {
  static auto* all = new NoProxy;
  return *all;
}
bool mayUseProxy(const std::string& address) {
  const std::lock_guard guard(noProxy().lock);
  return std::ranges::none_of(noProxy().addresses, [&](const auto& one) { return address.starts_with(one); });
}

void describe(CURL* curl, const HttpCall& call) {
  constexpr long mostRedirections = 5;
  curl_easy_setopt(curl, CURLOPT_URL, call.address.c_str());
  curl_easy_setopt(curl, CURLOPT_PROTOCOLS_STR, "http,https");
  curl_easy_setopt(curl, CURLOPT_FOLLOWLOCATION, 1L);
  curl_easy_setopt(curl, CURLOPT_MAXREDIRS, mostRedirections);
  curl_easy_setopt(curl, CURLOPT_FAILONERROR, 1L);
  curl_easy_setopt(curl, CURLOPT_NOSIGNAL, 1L);
  curl_easy_setopt(curl, CURLOPT_TIMEOUT_MS, long(call.timeout));
  curl_easy_setopt(curl, CURLOPT_CONNECTTIMEOUT_MS, long(call.timeToConnect));
  if (!mayUseProxy(call.address)) curl_easy_setopt(curl, CURLOPT_PROXY, "");
  if (call.oldProtocol) curl_easy_setopt(curl, CURLOPT_HTTP_VERSION, long(CURL_HTTP_VERSION_1_0));
  if (!call.userAgent.empty()) curl_easy_setopt(curl, CURLOPT_USERAGENT, call.userAgent.c_str());
  if (!call.cookies.empty()) curl_easy_setopt(curl, CURLOPT_COOKIE, call.cookies.c_str());
  if (!call.form) return;
  curl_easy_setopt(curl, CURLOPT_POSTFIELDSIZE, long(call.form->size()));
  curl_easy_setopt(curl, CURLOPT_POSTFIELDS, call.form->data());
}
}  // namespace

void callWithoutProxy(const std::string& address) {
  const std::lock_guard guard(noProxy().lock);
  noProxy().addresses.insert(address);
}

HttpReply fetch(const HttpCall& call, const std::atomic<bool>* cancelled) {
  const std::unique_ptr<CURL, void (*)(CURL*)> curl(curl_easy_init(), curl_easy_cleanup);
  Exchange exchange{call.longest, cancelled};
  describe(curl.get(), call);
  curl_easy_setopt(curl.get(), CURLOPT_WRITEFUNCTION, Exchange::receive);
  curl_easy_setopt(curl.get(), CURLOPT_WRITEDATA, &exchange);
  curl_easy_setopt(curl.get(), CURLOPT_XFERINFOFUNCTION, Exchange::isCancelled);
  curl_easy_setopt(curl.get(), CURLOPT_XFERINFODATA, &exchange);
  curl_easy_setopt(curl.get(), CURLOPT_NOPROGRESS, 0L);
  const CURLcode result = curl_easy_perform(curl.get());
  long status = 0;
  curl_easy_getinfo(curl.get(), CURLINFO_RESPONSE_CODE, &status);
  if (result != CURLE_OK) return {.status = int(status), .error = curl_easy_strerror(result)};
  return {.status = int(status), .bytes = std::move(exchange.bytes)};
}

}  // namespace game
