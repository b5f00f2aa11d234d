// Reads GIFs. They come from other players, so a damaged file must do no harm.
#include <array>

#include "engine/core/failure.h"
#include "engine/draw/sent_pictures.h"

namespace game {

namespace gif {

// Unpacks the colour numbers of a picture; fewer than `count` if the bits end early.
static std::vector<uint8_t> unpacked(std::string_view bits, int depth, size_t count) {
  if (depth < 1 || depth > 8) fail("no such depth");
  // A code stands for a run of colours that was written to `out` before.
  struct Run {
    size_t start = 0, length = 0;
  };
  constexpr int widest = 12;
  std::vector<Run> runs(1 << widest);
  const int clear = 1 << depth, end = clear + 1;
  int width = depth + 1, next = end + 1;
  Run last;
  std::vector<uint8_t> out;
  for (size_t bit = 0; out.size() < count && bit + size_t(width) <= bits.size() * 8;) {
    int code = 0;
    for (int i = 0; i < width; ++i, ++bit) code |= (bits[bit / 8] >> bit % 8 & 1) << i;
    if (code == end) break;
    if (code == clear) {
      width = depth + 1;
      next = end + 1;
      last = {};
      continue;
    }
    if (last.length > 0 && next < 1 << widest) {
      runs[size_t(next)] = {last.start, last.length + 1};
      ++next;
    }
    if (code >= next) fail("a code that nothing has defined");
    if (next >= 1 << width && width < widest) ++width;
    const Run run = code < clear ? Run{} : runs[size_t(code)];
    last.start = out.size();
    if (code < clear) out.push_back(uint8_t(code));
    for (size_t i = 0; i < run.length; ++i) out.push_back(uint8_t(out[run.start + i]));
    last.length = out.size() - last.start;
  }
  out.resize(std::min(out.size(), count));
  return out;
}

// The rows of a picture in the order in which they are stored, from the top.
static std::vector<int> rowsOf(int height, bool interlaced) {
  using Passes = std::vector<std::pair<int, int>>;
  std::vector<int> rows;
  for (const auto& [first, step] : interlaced ? Passes{{0, 8}, {4, 8}, {2, 4}, {1, 2}} : Passes{{0, 1}})
    for (int row = first; row < height; row += step) rows.push_back(row);
  return rows;
}

class Reader {
 public:
  explicit Reader(std::string_view bytes) : rest_(bytes) {}

  void read(std::vector<std::pair<Pixels, int>>& pictures) {
    if (!take(6).starts_with("GIF")) return;
    const int width = number(), height = number(), flags = byte();
    const int64_t size = int64_t(width) * height;
    if (size == 0 || size > kMostSentPixels) return;
    take(2);
    readPalette(flags, palette_);
    canvas_ = Pixels(width, height);
    for (int kind = byte(); kind == '!' || kind == ','; kind = byte()) {
      if (kind == '!') {
        readExtension();
      } else {
        if (size * (int64_t(pictures.size()) + 1) > kMostSentPixels) return;
        pictures.push_back(readPicture());
      }
    }
  }

  int plays = 0;

 private:
  using Palette = std::array<Pixel, 256>;
  enum Afterwards { cleared = 2, takenBack = 3 };  // what to do with a picture before the next one; else it stays
  struct Control {
    int afterwards = 0, delay = 0, transparent = -1;
  };

  std::string_view take(size_t count) {
    if (count > rest_.size()) fail("the file ends early");
    const std::string_view taken = rest_.substr(0, count);
    rest_.remove_prefix(count);
    return taken;
  }
  uint8_t byte() { return uint8_t(take(1)[0]); }
  int number() {
    const int low = byte();
    return low | byte() << 8;
  }
  std::string blocks() {
    std::string joined;
    while (const size_t length = byte()) joined += take(length);
    return joined;
  }

  void readPalette(int flags, Palette& palette) {
    constexpr int hasPalette = 0x80, depthBits = 7;
    if (!(flags & hasPalette)) return;
    const size_t colours = size_t(2) << (flags & depthBits);
    for (size_t i = 0; i < colours; ++i) palette[i] = {byte(), byte(), byte(), 255};
  }

  void readExtension() {
    constexpr int control = 0xF9, application = 0xFF;
    constexpr size_t nameLength = 11;
    const int kind = byte();
    const std::string body = blocks();
    if (kind == application && body.size() == nameLength + 3 && body[nameLength] == 1)
      plays = Reader(std::string_view(body).substr(nameLength + 1)).number();
    if (kind != control) return;
    Reader fields(body);
    const int flags = fields.byte();
    const int hundredths = fields.number();
    const int transparent = fields.byte();
    control_ = {flags >> 2 & 7, hundredths * 10, flags & 1 ? transparent : -1};
  }

  std::pair<Pixels, int> readPicture() {
    const Control control = std::exchange(control_, {});
    const int left = number();
    const int top = number();
    const int width = number();
    const int height = number();
    const int flags = byte();
    if (left + width > canvas_.width || top + height > canvas_.height) fail("a picture lies outside");
    Palette palette = palette_;
    readPalette(flags, palette);
    const int depth = byte();
    const auto colours = unpacked(blocks(), depth, size_t(width) * size_t(height));

    Pixels shown = canvas_;
    size_t at = 0;
    for (int row : rowsOf(height, flags & 0x40))
      for (int x = left; x < left + width; ++x, ++at) {
        const int y = canvas_.height - 1 - top - row;
        if (at < colours.size() && colours[at] != control.transparent) shown.at(x, y) = palette[colours[at]];
        if (control.afterwards != takenBack)
          canvas_.at(x, y) = control.afterwards == cleared ? Pixel() : shown.at(x, y);
      }
    return {std::move(shown), control.delay};
  }

  std::string_view rest_;
  Palette palette_;
  Control control_;  // of the next picture
  Pixels canvas_;    // what the next picture is drawn over
};

}  // namespace gif

std::vector<std::pair<Pixels, int>> decodeGif(std::string_view bytes, int* plays) {
  std::vector<std::pair<Pixels, int>> pictures;
  gif::Reader reader(bytes);
  try {
    reader.read(pictures);
  } catch (const Failure&) {  // the pictures before the damage are good
  }
  if (plays) *plays = reader.plays;
  return pictures;
}

}  // namespace game
