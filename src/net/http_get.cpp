#include "net/http_get.h"

#include <chrono>
#include <memory>

#include "engine/scene/scene.h"
#include "engine/scene/workers.h"

namespace game {

static std::optional<Page> timedPage(const std::string& address) {
  const auto start = std::chrono::steady_clock::now();
  const HttpReply reply = fetch({.address = address, .timeout = 12'000, .timeToConnect = 3000, .longest = 1 << 20});
  if (!reply.error.empty()) return std::nullopt;
  const auto time = std::chrono::steady_clock::now() - start;
  return Page{reply.bytes, int(std::chrono::duration_cast<std::chrono::milliseconds>(time).count())};
}

void httpGet(const std::string& address, std::function<void(std::optional<Page>)> done) {
  if (findLocalPage) {
    if (auto text = findLocalPage(address)) return post([done, text] { done(Page{*text}); });
  }
  // `done` may hold records, which only the main thread may copy or release. So the other thread only gets a pointer to
  // it.
  const auto box = std::make_shared<decltype(done)>(std::move(done));
  work([address, box] {
    post([box, page = timedPage(address)] {
      const auto answer = std::exchange(*box, nullptr);
      answer(page);
    });
  });
}

}  // namespace game
