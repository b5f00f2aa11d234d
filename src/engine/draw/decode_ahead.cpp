#include "engine/draw/decode_ahead.h"

#include <future>
#include <map>

namespace game::DecodeAhead {

// A thread reads its entry's key; the future goes first, and waits for it.
static std::map<std::string, std::future<Pixels>, std::less<>>& underWay() {
  static std::map<std::string, std::future<Pixels>, std::less<>> byBytes;
  return byBytes;
}

void begin(std::string bytes) {
  const auto [entry, isNew] = underWay().try_emplace(std::move(bytes));
  if (isNew) entry->second = std::async(std::launch::async, decodePicture, std::string_view(entry->first));
}

bool has(std::string_view bytes) { return underWay().contains(bytes); }

Pixels take(std::string_view bytes) {
  const auto entry = underWay().find(bytes);
  if (entry == underWay().end()) return decodePicture(bytes);
  return underWay().extract(entry).mapped().get();
}

void forget() { underWay().clear(); }

}  // namespace game::DecodeAhead
