#include "net/http_get.h"

#include <curl/curl.h>

#include <chrono>
#include <memory>

#include "engine/scene/scene.h"

namespace game {

std::function<std::optional<std::string>(const std::string& address)> pageInside;

static size_t appendPage(char* bytes, size_t size, size_t count, void* page) {
  auto& text = static_cast<Page*>(page)->text;
  if (text.size() + size * count > 1 << 20) return 0;  // no page of ours is that long
  text.append(bytes, size * count);
  return size * count;
}

static std::optional<Page> fetch(const std::string& address) {
  const std::unique_ptr<CURL, void (*)(CURL*)> curl(curl_easy_init(), curl_easy_cleanup);
  Page page;
  curl_easy_setopt(curl.get(), CURLOPT_URL, address.c_str());
  curl_easy_setopt(curl.get(), CURLOPT_PROTOCOLS_STR, "http,https");
  curl_easy_setopt(curl.get(), CURLOPT_FAILONERROR, 1L);
  curl_easy_setopt(curl.get(), CURLOPT_NOSIGNAL, 1L);
  curl_easy_setopt(curl.get(), CURLOPT_TIMEOUT, 12L);
  curl_easy_setopt(curl.get(), CURLOPT_WRITEFUNCTION, appendPage);
  curl_easy_setopt(curl.get(), CURLOPT_WRITEDATA, &page);
  const auto start = std::chrono::steady_clock::now();
  if (curl_easy_perform(curl.get()) != CURLE_OK) return std::nullopt;
  const auto time = std::chrono::steady_clock::now() - start;
  page.time = int(std::chrono::duration_cast<std::chrono::milliseconds>(time).count());
  return page;
}

void httpGet(const std::string& address, std::function<void(std::optional<Page>)> done) {
  if (pageInside) {
    if (auto text = pageInside(address)) return post([done, text] { done(Page{*text}); });
  }
  // `done` may hold records, which no other thread may copy or drop: it stays in its box until it is back here.
  const auto box = std::make_shared<decltype(done)>(std::move(done));
  work([address, box] { post([box, page = fetch(address)] { std::exchange(*box, nullptr)(page); }); });
}

}  // namespace game
