#include "engine/draw/texture.h"

#include <algorithm>
#include <cmath>

#include "engine/core/log.h"
#include "engine/draw/decode_ahead.h"
#include "engine/draw/drawing.h"
#include "engine/draw/texture_memory.h"

namespace game {

Texture::Texture(int width, int height) : readable_(true) { take(Pixels(std::max(width, 1), std::max(height, 1))); }

Texture::Texture(Pixels pixels, bool readable, Pages::Group group) : readable_(readable), group_(group) {
  take(std::move(pixels));
}

Ref<Texture> Texture::onCard(int width, int height) {
  auto texture = make<Texture>(Pixels());
  texture->width_ = width;
  texture->height_ = height;
  texture->onCard_ = true;
  texture->widenTo(1);
  return texture;
}

Texture::~Texture() {
  forgetFile();
  dropPlace();
}

static Ref<Texture> plain(Pixel colour) { return make<Texture>(Pixels(4, 4, colour), true, Pages::interface); }

Ref<Texture> Texture::white() {
  static const Ref<Texture> texture = plain({255, 255, 255, 255});
  return texture;
}

Ref<Texture> Texture::black() {
  static const Ref<Texture> texture = plain({0, 0, 0, 255});
  return texture;
}

Ref<Texture> Texture::fromFile(const std::string& path, std::string_view bytes, bool readable) {
  auto texture = make<Texture>(Pixels(), readable);
  texture->name = path;
  if (!texture->load(bytes)) Log::write(Log::error, path + (bytes.empty() ? ": missing" : ": no picture"));
  return texture;
}

bool Texture::load(std::string_view bytes) {
  if (const auto [width, height] = sizeOfPicture(bytes); width > 0 && !readable_) {
    take({});
    encoded_ = bytes;
    if (DecodeAhead::has(bytes)) DecodeAhead::startPreparing(bytes);
    width_ = width;
    height_ = height;
    return true;
  }
  Pixels pixels = DecodeAhead::takeDecoded(bytes);
  const bool good = !pixels.empty();
  take(good ? std::move(pixels) : Pixels(8, 8));
  return good;
}

void Texture::prepareForDrawing() {
  if (!encoded_.empty() && !region_.sheet && Drawing::isOn()) DecodeAhead::startPreparing(encoded_, shrunk_);
}

void Texture::shrink(int times) {
  if (!encoded_.empty()) shrunk_ = times;
}

void Texture::take(Pixels pixels) {
  forgetFile();
  dropPlace();
  onCard_ = false;
  width_ = pixels.width;
  height_ = pixels.height;
  pixels_ = std::move(pixels);
  changed_ = {};
}

void Texture::setFilter(Filter filter) {
  if (filter == filter_) return;
  filter_ = filter;
  restyle();
}

void Texture::setWrap(Wrap wrap) {
  if (wrap == wrap_) return;
  wrap_ = wrap;
  restyle();
}

void Texture::restyle() {
  if (!sheet_) return;
  sheet_->setStyle(filter_ == linear, wrap_ == repeat);
  hasChanged();
}

// ---- pixels

const Pixels& Texture::kept() const {
  if (!readable_) fail("the pixels of " + (name.empty() ? "this texture" : name) + " aren't kept");
  return pixels_;
}

Pixels Texture::block(int x, int y, int width, int height) const {
  if (width < 0 || height < 0 || width > width_ || height > height_) badIndex(std::max(width, height), width_);
  if (!onCard_) return kept().part(x, y, width, height);
  const int there = std::min(width, sheet_->width - x);
  return there > 0 ? sheet_->read(x, y, there, height).part(0, 0, width, height) : Pixels(width, height);
}

void Texture::setBlock(int x, int y, const Pixels& block) {
  if (onCard_) {
    Pixels sent = block;
    multiplyByAlpha(sent);
    widenTo(x + block.width);
    sheet_->send(std::move(sent), x, y);
    return hasChanged();
  }
  kept();
  const int left = std::max(0, -x);
  const int right = std::min(block.width, width_ - x);
  const int bottom = std::max(0, -y);
  const int top = std::min(block.height, height_ - y);
  if (left >= right || bottom >= top) return;
  for (int row = bottom; row < top; ++row)
    std::copy_n(&block.at(left, row), right - left, &pixels_.at(x + left, y + row));
  changed_.add(x + left, y + bottom, right - left, top - bottom);
}

void Texture::upload() {
  kept();
  const auto [left, bottom, right, top] = std::exchange(changed_, {});
  if (!sheet_ || left == right) return;  // not on a sheet yet: the first drawing sends all pixels
  Pixels sent = pixels_.part(left, bottom, right - left, top - bottom);
  multiplyByAlpha(sent);
  sheet_->send(std::move(sent), left, bottom);
  hasChanged();
}

void Texture::dropUnsent() {
  if (sheet_) sheet_->dropUnsent();
}

Colour Texture::sample(float u, float v) const {
  const Pixels& from = kept();
  const float x = std::clamp(u, 0.0f, 1.0f) * float(width_) - 0.5f;
  const float y = std::clamp(v, 0.0f, 1.0f) * float(height_) - 0.5f;
  const int left = int(std::floor(x)), bottom = int(std::floor(y));
  Colour sum{0, 0, 0, 0};
  for (int corner = 0; corner < 4; ++corner) {
    const int px = left + (corner & 1);
    const int py = bottom + (corner >> 1);
    const Pixel& p = from.at(std::clamp(px, 0, width_ - 1), std::clamp(py, 0, height_ - 1));
    const float seen = (1 - std::abs(x - float(px))) * (1 - std::abs(y - float(py))) * p.a / 255;
    sum = {sum.r + p.r * seen, sum.g + p.g * seen, sum.b + p.b * seen, sum.a + seen};
  }
  if (sum.a == 0) return sum;
  const float whole = sum.a * 255;  // weighted by alpha: if transparent pixels counted, edges would turn dark
  return {sum.r / whole, sum.g / whole, sum.b / whole, sum.a};
}

// ---- place on a sheet

const Region& Texture::region() {
  lastDrawn_ = TextureMemory::picturesDrawn;
  if (!region_.sheet) {
    findPlace();
    if (!encoded_.empty()) TextureMemory::add(this);  // only now, because findPlace() may run out of memory
  }
  return region_;
}

void Texture::forgetFile() {
  if (encoded_.empty()) return;
  if (region_.sheet)
    TextureMemory::remove(this);
  else
    DecodeAhead::forget(encoded_, shrunk_);
  encoded_.clear();
  shrunk_ = 1;
}

size_t Texture::bytesOnCard() const {
  const auto [width, height] =
      page_.sheet ? std::pair(page_.width, page_.height) : std::pair(sheet_->width, sheet_->height);
  return size_t(width) * size_t(height) * sizeof(Pixel);
}

void Texture::evict() {
  TextureMemory::remove(this);
  dropPlace();
}

void Texture::dropPlace() {
  if (page_.sheet) Pages::remove(page_);
  page_ = {};
  sheet_.reset();
  region_ = {};
}

void Texture::useCardTexture(unsigned id) {
  forgetFile();
  dropPlace();
  pixels_ = {};
  readable_ = false;
  onCard_ = true;
  sheet_ = std::make_unique<Sheet>(width_, height_);
  sheet_->adopt(id);
  region_.sheet = sheet_.get();
}

Pixels Texture::pixelsToSend() { return readable_ ? pixels_ : std::exchange(pixels_, {}); }

// The region of a picture of which only `part` lies on the sheet, at x and y. `whole` is the picture's size.
static Region regionOn(Sheet& sheet, int x, int y, const Rect& part, Vec2 whole) {
  const float width = float(sheet.width), height = float(sheet.height);
  return {&sheet,
          (float(x) - part.x) / width,
          (float(y) - part.y) / height,
          whole.x / width,
          whole.y / height,
          part.x / whole.x,
          part.y / whole.y,
          part.right() / whole.x,
          part.top() / whole.y};
}

void Texture::widenTo(int column) {
  constexpr int kFirst = 1024;
  if (sheet_ && column <= sheet_->width) return;
  int width = sheet_ ? sheet_->width : kFirst;
  while (width < column) width *= 2;
  width = std::min(width, width_);
  auto wider = std::make_unique<Sheet>(width, height_);
  wider->setStyle(filter_ == linear, wrap_ == repeat);
  if (sheet_) wider->takeOver(std::move(sheet_));
  sheet_ = std::move(wider);
  region_ = regionOn(*sheet_, 0, 0, {0, 0, float(width), float(height_)}, {float(width_), float(height_)});
}

void Texture::findPlace() {
  auto [pixels, opaque, seen] =
      encoded_.empty() ? DecodeAhead::sendable(pixelsToSend()) : DecodeAhead::takeSendable(encoded_, shrunk_);
  const Vec2 size = Vec2{float(width_), float(height_)} * (1 / float(shrunk_));
  const Rect whole{0, 0, size.x, size.y};
  if (pixels.empty()) {
    Log::write(Log::error, name + ": damaged");
    pixels = Pixels(width_, height_);
    seen = whole;
  }
  const bool isCut = group_ == Pages::interface || (!readable_ && wrap_ == clamp && filter_ == linear);
  if (!isCut && seen != whole) {
    pixels = pixels.part(-int(seen.x), -int(seen.y), width_, height_);
    seen = whole;
  }
  if (isCut && Pages::takes(pixels, group_)) {
    page_ = Pages::add(pixels, group_);
    region_ = regionOn(*page_.sheet, page_.x, page_.y, seen, size);
    return;
  }
  sheet_ = std::make_unique<Sheet>(pixels.width, pixels.height);
  sheet_->opaque = opaque && !readable_;
  sheet_->setStyle(filter_ == linear, wrap_ == repeat);
  sheet_->send(std::move(pixels), 0, 0);
  region_.sheet = sheet_.get();
  if (seen != whole) region_ = regionOn(*sheet_, 0, 0, seen, size);
}

List<Ref<MovingFrame>> loadGif(std::string_view bytes, int* plays) {
  List<Ref<MovingFrame>> frames;
  for (auto& [pixels, milliseconds] : decodeGif(bytes, plays)) {
    auto frame = make<MovingFrame>();
    frame->texture = make<Texture>(std::move(pixels));
    if (milliseconds > 0) frame->delay = float(milliseconds) / 1000;
    frames.add(frame);
  }
  return frames;
}

}  // namespace game
