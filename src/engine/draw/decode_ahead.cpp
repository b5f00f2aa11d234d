#include "engine/draw/decode_ahead.h"

#include <algorithm>
#include <bit>
#include <map>
#include <memory>
#include <mutex>

#include "engine/scene/scene.h"

namespace game::DecodeAhead {

static bool isOpaque(const Pixels& pixels) {
  uint32_t common = ~0u;
  for (const Pixel& pixel : pixels.data) common &= std::bit_cast<uint32_t>(pixel);
  return common >> 24 == 255;
}

// The smallest box round everything that isn't transparent, with one transparent pixel all round, else the edges of
// turned pictures become jagged.
static Rect seenPart(const Pixels& pixels) {
  int left = pixels.width, bottom = pixels.height, right = 0, top = 0;
  for (int y = 0; y < pixels.height; ++y) {
    const Pixels::Stretch seen = pixels.seenIn(y);
    if (seen.isEmpty()) continue;
    left = std::min(left, seen.begin), right = std::max(right, seen.end);
    bottom = std::min(bottom, y), top = y + 1;
  }
  left = std::max(0, std::min(left, right) - 1), bottom = std::max(0, std::min(bottom, top) - 1);
  right = std::min(pixels.width, right + 1), top = std::min(pixels.height, top + 1);
  return {float(left), float(bottom), float(right - left), float(top - bottom)};
}

Sendable sendable(Pixels pixels) {
  const bool opaque = isOpaque(pixels);
  if (!opaque) multiplyByAlpha(pixels);
  const Rect seen = seenPart(pixels);
  if (seen == Rect{0, 0, float(pixels.width), float(pixels.height)}) return {std::move(pixels), opaque, seen};
  return {pixels.part(int(seen.x), int(seen.y), int(seen.width), int(seen.height)), opaque, seen};
}

namespace {

// Each step is done once, by whoever comes first; who comes meanwhile waits for it.
struct Awaited {
  explicit Awaited(std::string bytes) : bytes(std::move(bytes)) {}

  void decode() {
    std::call_once(decoded, [this] { result.pixels = decodePicture(bytes); });
  }
  void prepare() {
    std::call_once(prepared, [this] {
      decode();
      result = sendable(std::move(result.pixels));
    });
  }

  const std::string bytes;
  std::once_flag decoded, prepared;
  Sendable result;
};

struct Entry {
  std::shared_ptr<Awaited> picture;
  bool isLoaded = false;
};

}  // namespace

// The keys are the pictures' own bytes.
static std::map<std::string_view, Entry>& underWay() {
  static auto* entries = new std::map<std::string_view, Entry>;
  return *entries;
}

static Entry& entryOf(std::string_view bytes) {
  const auto known = underWay().find(bytes);
  if (known != underWay().end()) return known->second;
  const auto picture = std::make_shared<Awaited>(std::string(bytes));
  return underWay()[picture->bytes] = {picture};
}

static void onAnotherThread(const std::shared_ptr<Awaited>& picture, void (Awaited::*step)()) {
  work([waiting = std::weak_ptr(picture), step] {
    if (const auto wanted = waiting.lock()) (*wanted.*step)();
  });
}

void begin(std::string_view bytes) { onAnotherThread(entryOf(bytes).picture, &Awaited::decode); }

void expect(std::string_view bytes) {
  Entry& entry = entryOf(bytes);
  if (!std::exchange(entry.isLoaded, true)) onAnotherThread(entry.picture, &Awaited::prepare);
}

bool has(std::string_view bytes) { return underWay().contains(bytes); }

static std::shared_ptr<Awaited> pictureOf(std::string_view bytes) {
  const auto entry = underWay().find(bytes);
  if (entry == underWay().end()) return std::make_shared<Awaited>(std::string(bytes));
  const std::shared_ptr<Awaited> picture = entry->second.picture;
  underWay().erase(entry);
  return picture;
}

Pixels take(std::string_view bytes) {
  if (const auto known = underWay().find(bytes); known != underWay().end() && known->second.isLoaded)
    return decodePicture(bytes);  // that one is for another texture, and a thread may be at it
  const auto picture = pictureOf(bytes);
  picture->decode();
  return std::move(picture->result.pixels);
}

Sendable takeSendable(std::string_view bytes) {
  const auto picture = pictureOf(bytes);
  picture->prepare();
  return std::move(picture->result);
}

void forget() {
  std::erase_if(underWay(), [](const auto& entry) { return !entry.second.isLoaded; });
}

void forget(std::string_view bytes) { underWay().erase(bytes); }

}  // namespace game::DecodeAhead
