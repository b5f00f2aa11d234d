#include "engine/draw/decode_ahead.h"

#include <algorithm>
#include <bit>
#include <map>
#include <memory>
#include <mutex>

#include "engine/draw/collage.h"
#include "engine/scene/workers.h"

namespace game::DecodeAhead {

static bool isOpaque(const Pixels& pixels) {
  uint32_t common = ~0u;
  for (const Pixel& pixel : pixels.data) common &= std::bit_cast<uint32_t>(pixel);
  return common >> 24 == 255;
}

// The smallest box around everything that isn't transparent, plus a border of one transparent pixel: without it the
// edges of turned pictures look jagged.
static Rect seenPart(const Pixels& pixels) {
  int left = pixels.width, bottom = pixels.height, right = 0, top = 0;
  for (int y = 0; y < pixels.height; ++y) {
    const Pixels::Stretch seen = pixels.seenIn(y);
    if (seen.isEmpty()) continue;
    left = std::min(left, seen.begin);
    right = std::max(right, seen.end);
    bottom = std::min(bottom, y);
    top = y + 1;
  }
  left = std::max(0, std::min(left, right) - 1);
  bottom = std::max(0, std::min(bottom, top) - 1);
  right = std::min(pixels.width, right + 1);
  top = std::min(pixels.height, top + 1);
  return {float(left), float(bottom), float(right - left), float(top - bottom)};
}

// The seen part of a picture, this many times smaller. It is widened to whole pixels of the smaller picture.
static Sendable smaller(const Pixels& pixels, const Rect& seen, int times) {
  const auto first = [=](float edge) { return int(edge) / times; };
  const auto end = [=](float edge) { return (int(edge) + times - 1) / times; };
  const int left = first(seen.x), bottom = first(seen.y);
  const int width = end(seen.right()) - left, height = end(seen.top()) - bottom;
  const Pixels part = pixels.part(left * times, bottom * times, width * times, height * times);
  return {resampled(part, width, height), false, {float(left), float(bottom), float(width), float(height)}};
}

Sendable sendable(Pixels pixels, int shrunk) {
  const bool opaque = isOpaque(pixels);
  if (!opaque) multiplyByAlpha(pixels);
  const Rect seen = seenPart(pixels);
  if (shrunk > 1) return smaller(pixels, seen, shrunk);
  if (seen == Rect{0, 0, float(pixels.width), float(pixels.height)}) return {std::move(pixels), opaque, seen};
  return {pixels.part(int(seen.x), int(seen.y), int(seen.width), int(seen.height)), opaque, seen};
}

namespace {

// A picture that any thread may decode. Each step runs once, on the first thread that needs it; other threads wait for
// it.
struct Awaited {
  Awaited(std::string_view bytes, int shrunk) : bytes(bytes), shrunk(shrunk) {}

  void decode() {
    std::call_once(decoded, [this] { result.pixels = decodePicture(bytes); });
  }
  void prepare() {
    std::call_once(prepared, [this] {
      decode();
      result = sendable(std::move(result.pixels), shrunk);
    });
  }

  const std::string bytes;
  const int shrunk;
  std::once_flag decoded, prepared;
  Sendable result;
};

struct Entry {
  std::shared_ptr<Awaited> picture;
  bool isLoaded = false;
};

}  // namespace

// The bytes of a picture's file, which its entry owns, and how many times the picture is shrunk.
using Key = std::pair<std::string_view, int>;
static std::map<Key, Entry>& allEntries() {
  static auto* entries = new std::map<Key, Entry>;
  return *entries;
}

static Entry& entryOf(const Key& key) {
  const auto known = allEntries().find(key);
  if (known != allEntries().end()) return known->second;
  const auto picture = std::make_shared<Awaited>(key.first, key.second);
  return allEntries()[{picture->bytes, key.second}] = {picture};
}

static void onAnotherThread(const std::shared_ptr<Awaited>& picture, void (Awaited::*step)()) {
  work([waiting = std::weak_ptr(picture), step] {
    if (const auto wanted = waiting.lock()) (*wanted.*step)();
  });
}

void startDecoding(std::string_view bytes) { onAnotherThread(entryOf({bytes, 1}).picture, &Awaited::decode); }

void startPreparing(std::string_view bytes, int shrunk) {
  Entry& entry = entryOf({bytes, shrunk});
  if (!entry.isLoaded) {
    entry.isLoaded = true;
    onAnotherThread(entry.picture, &Awaited::prepare);
  }
}

bool has(std::string_view bytes) { return allEntries().contains({bytes, 1}); }

static std::shared_ptr<Awaited> pictureOf(const Key& key) {
  const auto entry = allEntries().find(key);
  if (entry == allEntries().end()) return std::make_shared<Awaited>(key.first, key.second);
  const std::shared_ptr<Awaited> picture = entry->second.picture;
  allEntries().erase(entry);
  return picture;
}

Pixels takeDecoded(std::string_view bytes) {
  if (const auto known = allEntries().find({bytes, 1}); known != allEntries().end() && known->second.isLoaded)
    return decodePicture(bytes);  // the entry belongs to another texture, and a thread may be working on it
  const auto picture = pictureOf({bytes, 1});
  picture->decode();
  return std::move(picture->result.pixels);
}

Sendable takeSendable(std::string_view bytes, int shrunk) {
  const auto picture = pictureOf({bytes, shrunk});
  picture->prepare();
  return std::move(picture->result);
}

void forget() {
  std::erase_if(allEntries(), [](const auto& entry) { return !entry.second.isLoaded; });
}

void forget(std::string_view bytes, int shrunk) { allEntries().erase({bytes, shrunk}); }

}  // namespace game::DecodeAhead
