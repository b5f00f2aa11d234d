#include "engine/draw/pixels.h"

#include <SDL_image.h>
#include <png.h>

#include <algorithm>
#include <cstring>

#include "engine/draw/plain_png.h"

namespace game {

bool isSensibleSize(int64_t width, int64_t height, int64_t pictures) {
  constexpr int64_t longestSide = 16384, mostPixels = 8192 * 8192;
  return width <= longestSide && height <= longestSide && width * height * pictures <= mostPixels;
}

Pixels Pixels::part(int left, int bottom, int partWidth, int partHeight) const {
  Pixels result(partWidth, partHeight);
  const int first = std::max(0, -left), last = std::min(partWidth, width - left);
  for (int row = std::max(0, -bottom); row < std::min(partHeight, height - bottom) && first < last; ++row)
    std::copy_n(&at(left + first, bottom + row), last - first, &result.at(first, row));
  return result;
}

static Pixels decodePng(std::string_view bytes) {
  if (Pixels plain = decodePlainPng(bytes); !plain.empty()) return plain;
  png_image image{};
  image.version = PNG_IMAGE_VERSION;
  if (!png_image_begin_read_from_memory(&image, bytes.data(), bytes.size())) return {};
  if (!isSensibleSize(image.width, image.height)) {
    png_image_free(&image);
    return {};
  }
  image.format = PNG_FORMAT_RGBA;
  Pixels pixels(int(image.width), int(image.height));
  const int rowUpwards = -int(image.width) * 4;
  if (!png_image_finish_read(&image, nullptr, pixels.data.data(), rowUpwards, nullptr)) return {};
  return pixels;
}

static Pixels fromSurface(SDL_Surface* read) {
  SDL_Surface* surface = read ? SDL_ConvertSurfaceFormat(read, SDL_PIXELFORMAT_RGBA32, 0) : nullptr;
  if (!surface) return {};
  Pixels pixels(surface->w, surface->h);
  for (int y = 0; y < surface->h; ++y)
    std::memcpy(&pixels.at(0, surface->h - 1 - y), static_cast<char*>(surface->pixels) + y * surface->pitch,
                size_t(surface->w) * 4);
  SDL_FreeSurface(surface);
  return pixels;
}

// The library makes room for the picture before it tells its size, so we look for the frame's segment ourselves.
static bool isSensibleJpeg(std::string_view bytes) {
  const auto number = [&](size_t at) { return uint8_t(bytes[at]) << 8 | uint8_t(bytes[at + 1]); };
  for (size_t at = 2; at + 9 <= bytes.size();) {
    const int marker = number(at);
    if (marker == 0xFFFF) {  // padding
      ++at;
      continue;
    }
    if (marker < 0xFFC0 || (marker >= 0xFFD0 && marker <= 0xFFDA)) return false;  // none of these comes before it
    const bool isFrame = marker <= 0xFFCF && marker != 0xFFC4 && marker != 0xFFC8 && marker != 0xFFCC;
    if (isFrame) return isSensibleSize(number(at + 7), number(at + 5));
    at += size_t(2 + number(at + 2));
  }
  return false;
}

static Pixels decodeJpeg(std::string_view bytes) {
  const bool hasEnd = bytes.rfind("\xFF\xD9") != bytes.npos;  // the library would fill up a cut one with grey
  if (!hasEnd || !isSensibleJpeg(bytes)) return {};
  SDL_RWops* stream = SDL_RWFromConstMem(bytes.data(), int(bytes.size()));
  SDL_Surface* read = IMG_LoadJPG_RW(stream);
  SDL_RWclose(stream);
  Pixels pixels = fromSurface(read);
  SDL_FreeSurface(read);
  return pixels;
}

Pixels decodePicture(std::string_view bytes) {
  if (bytes.starts_with("\x89PNG")) return decodePng(bytes);
  if (bytes.starts_with("\xFF\xD8")) return decodeJpeg(bytes);
  return {};
}

std::string encodePng(const Pixels& pixels, bool withAlpha) {
  png_image image{};
  image.version = PNG_IMAGE_VERSION;
  image.width = png_uint_32(pixels.width);
  image.height = png_uint_32(pixels.height);
  image.format = PNG_FORMAT_RGBA;
  image.flags = PNG_IMAGE_FLAG_FAST;
  const void* source = pixels.data.data();
  std::vector<uint8_t> opaque;
  if (!withAlpha) {
    image.format = PNG_FORMAT_RGB;
    opaque.reserve(pixels.data.size() * 3);
    for (const Pixel& p : pixels.data) opaque.insert(opaque.end(), {p.r, p.g, p.b});
    source = opaque.data();
  }
  const int rowUpwards = -pixels.width * (withAlpha ? 4 : 3);
  std::string bytes(PNG_IMAGE_PNG_SIZE_MAX(image), '\0');
  png_alloc_size_t size = bytes.size();
  if (!png_image_write_to_memory(&image, bytes.data(), &size, 0, source, rowUpwards, nullptr)) return "";
  bytes.resize(size);
  return bytes;
}

std::string encodeJpeg(const Pixels& pixels, int quality) {
  SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormat(0, pixels.width, pixels.height, 32, SDL_PIXELFORMAT_RGBA32);
  if (!surface) return "";
  for (int y = 0; y < pixels.height; ++y)
    std::memcpy(static_cast<char*>(surface->pixels) + y * surface->pitch, &pixels.at(0, pixels.height - 1 - y),
                size_t(pixels.width) * 4);
  std::string bytes(pixels.data.size() * 4 + 4096, '\0');
  SDL_RWops* stream = SDL_RWFromMem(bytes.data(), int(bytes.size()));
  const bool written = IMG_SaveJPG_RW(surface, stream, 0, quality) == 0;
  bytes.resize(written ? size_t(SDL_RWtell(stream)) : 0);
  SDL_RWclose(stream);
  SDL_FreeSurface(surface);
  return bytes;
}

void multiplyByAlpha(Pixels& pixels) {
  for (Pixel& p : pixels.data) {
    if (p.a == 255) continue;
    p = {uint8_t((p.r * p.a + 127) / 255), uint8_t((p.g * p.a + 127) / 255), uint8_t((p.b * p.a + 127) / 255), p.a};
  }
}

Pixel multiplied(Colour c) {
  const float a = std::clamp(c.a, 0.0f, 1.0f);
  const auto part = [a](float v) { return uint8_t(std::clamp(v, 0.0f, 1.0f) * a * 255 + 0.5f); };
  return {part(c.r), part(c.g), part(c.b), uint8_t(a * 255 + 0.5f)};
}

}  // namespace game
