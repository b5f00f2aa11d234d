/*
 * Turns picture files into textures, and makes and shows half-size versions of them. Most getters
 * look for a loose copy first, then let getwww() search the other folders, and pass the bytes to
 * textureOf(), which returns a texture object even when there are no bytes. testhalf() has to run
 * early, because sizedName() and ScaleTextureFile() depend on the flag that it sets.
 * ScaleTextureFile() writes the "_s" files whose names sizedName() produces for ".png" pictures.
 */
#include <algorithm>

#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/host/resources.h"
#include "engine/host/settings.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "resources/res_manager.h"
#include "wire/resource_files.h"

namespace game {

static constexpr int kLittleMemory = 2499;  // MB; with this much or less, half-size pictures are used

// Only the large pictures of these folders are worth a half-size copy.
static constexpr std::string_view kHalvedFolders[] = {"layer2d/clothes", "layer2d/model", "Expro",     "spriteH",
                                                      "room/",           "bg/",           "roledraw/", "luares/"};

// ---- loading

static std::string withEnding(const std::string& filename, const std::string& ending) {
  // "a" becomes "a.png" and "a.png" stays as it is. The comparison is case-sensitive, so "a.PNG"
  // becomes "a.PNG.png".
  return filename.ends_with(ending) ? filename : filename + ending;
}

// Only bytes that are present but can't be decoded are logged. The texture is named after the last
// part of the path: "room/bed_s.png" gives "bed_s".
static Ref<Texture> textureOf(const std::string& filename, std::string_view bytes, bool readable) {
  auto texture = make<Texture>(Pixels(), readable);
  if (!texture->load(bytes) && !bytes.empty()) Log::write(Log::error, filename + ": no picture");
  texture->name = replaced(replaced(filename.substr(filename.rfind('/') + 1), ".png", ""), ".jpg", "");
  return texture;
}

// Null means that there is no loose copy, which tells the caller to go on searching.
Ref<Texture> ResManager::loosePicture(const std::string& filename) {
  findFolders();
  const auto bytes = ResourceFiles::bytesIn(despath, filename);
  return bytes ? textureOf(filename, *bytes, true) : nullptr;
}

Ref<Texture> ResManager::picture(const std::string& filename, Loading how) {
  const std::string ending = how.ending;
  const std::string file = withEnding(filename, ending);
  if (auto loose = loosePicture(file)) return loose;
  std::string bytes = getwww(wwwsrcpath, file);
  // "bed_s.png" is retried as "bed.png". The texture is still named "bed_s", since textureOf()
  // gets the name that was asked for.
  if (bytes.empty() && how.fullSizeWillDo) bytes = getwww(wwwsrcpath, replaced(file, "_s" + ending, ending));
  return textureOf(file, bytes, how.readable);
}

Ref<Texture> ResManager::getTex(const std::string& filename) {
  findFolders();
  // The built-in picture is looked up by the name as given; the ending is added only for the
  // search in the folders. Loose copies aren't considered here.
  if (auto builtIn = load<Texture>("ani/" + filename)) return builtIn;
  const std::string file = withEnding(filename, ".png");
  return textureOf(file, getwww(wwwsrcpath, file), false);
}

Ref<Texture> ResManager::getTex11(const std::string& filename) { return picture(filename, {.fullSizeWillDo = true}); }
Ref<Texture> ResManager::getTexJPG(const std::string& filename) {
  return picture(filename, {.ending = ".jpg", .fullSizeWillDo = true});
}
Ref<Texture> ResManager::getTex11111(const std::string& filename) { return picture(filename, {.readable = true}); }
Ref<Texture> ResManager::getTex11ios(const std::string& filename) { return picture(filename, {}); }

Ref<Texture> ResManager::getTex12(const std::string& filename) {
  if (auto loose = loosePicture(withEnding(filename, ".png"))) return loose;
  // Loaded as readable because ScaleTexture() samples its pixels. Odd sides are rounded down: 101
  // gives 50.
  const Ref<Texture> whole = getTex11111(filename);
  return ScaleTexture(whole, whole->width() / 2, whole->height() / 2);
}

Ref<Texture> ResManager::getTex22(const std::string& filename) {
  if (auto loose = loosePicture(filename + ".png")) return loose;
  const Ref<Texture> texture = textureOf(filename, getwww(wwwsrcpath, filename), false);
  Log::write(Log::normal, texture->name);
  return texture;
}

// ---- work on pixels

Ref<Texture> ResManager::ScaleTexture(const Ref<Texture>& source, int targetWidth, int targetHeight) {
  // The added half rounds to the nearest step: 0.5 gives 127.5 + 0.5 = 128.
  const auto channel = [](float value) { return uint8_t(toInt(value * 255 + 0.5f)); };
  // Each side is at least 1, so the divisions below never divide by zero.
  Pixels scaled(std::max(targetWidth, 1), std::max(targetHeight, 1));
  for (int y = 0; y < scaled.height; ++y)
    for (int x = 0; x < scaled.width; ++x) {
      // Positions run from 0 to just below 1. For a target width of 4 they are 0, 0.25, 0.5 and
      // 0.75.
      const Colour c = source->sample(float(x) / float(scaled.width), float(y) / float(scaled.height));
      scaled.at(x, y) = {channel(c.r), channel(c.g), channel(c.b), channel(c.a)};
    }
  auto texture = make<Texture>(std::move(scaled), true);
  texture->name = source->name;
  return texture;
}

// Tries the pixels at x - 1, x + 1, y - 1 and y + 1 in this order, and tests the bounds before it
// reads. The result points into `pixels`.
static const Pixel* visibleNeighbour(const Pixels& pixels, int x, int y) {
  for (const auto& [nx, ny] : {std::pair{x - 1, y}, {x + 1, y}, {x, y - 1}, {x, y + 1}})
    if (nx >= 0 && ny >= 0 && nx < pixels.width && ny < pixels.height && pixels.at(nx, ny).a) return &pixels.at(nx, ny);
  return nullptr;
}

// Filtering blends neighbouring pixels, so the hidden colour of transparent ones can show as a
// fringe round a figure. Alpha stays 0, so a filled pixel never serves as a source itself: the
// colour spreads by one pixel only.
void ResManager::FixTransparency(const Ref<Texture>& texture) {
  Pixels pixels = texture->block(0, 0, texture->width(), texture->height());
  for (int y = 0; y < pixels.height; ++y)
    for (int x = 0; x < pixels.width; ++x)
      if (const Pixel* from = pixels.at(x, y).a ? nullptr : visibleNeighbour(pixels, x, y))
        pixels.at(x, y) = {from->r, from->g, from->b, 0};
  texture->setBlock(0, 0, pixels);
  texture->upload();
}

// ---- half size

int ResManager::systemMemory() { return numberSetting("system_memory", 8192); }

std::string ResManager::sizedName(const std::string& png) {
  return halftexflag ? replaced(png, ".png", "_s.png") : png;
}

void ResManager::testhalf() {
  findFolders();
  // The limit itself counts as little memory: 2499 MB sets all three flags, 2500 MB none.
  halftexflag = halftexuiflag = halftexhuodongflag = systemMemory() <= kLittleMemory;
  Log::write(Log::normal, "data folder: " + despath);
}

static bool isHalved(const std::string& path) {
  return (path.ends_with(".png") || path.ends_with(".jpg")) &&
         std::ranges::any_of(kHalvedFolders, [&](std::string_view folder) { return path.find(folder) != path.npos; });
}

// Halves a side and rounds down to an even number: 104 gives 52, 103 and 102 give 50, and anything
// below 4 gives 0.
static int evenHalf(int side) { return side / 4 * 2; }

void ResManager::ScaleTextureFile(const std::string& dstPath, const Array<byte>& datas) {
  const std::string home = ResourceFiles::getPersistentPath();
  // Only files below the data folder get a half-size copy, and only while the flag is set.
  if (!halftexflag || !dstPath.starts_with(home)) return;
  const std::string name = dstPath.substr(home.size());
  if (!isHalved(name) || !insidePath(home, name)) return;
  const auto whole = make<Texture>(1, 1);
  // Data that can't be decoded is skipped without a log entry, and no copy is written.
  if (!whole->load({reinterpret_cast<const char*>(datas.raw().data()), datas.raw().size()})) return;
  const int width = evenHalf(whole->width()), height = evenHalf(whole->height());
  if (width == 0 || height == 0) return;  // too small; the full size is used instead

  const Ref<Texture> half = ScaleTexture(whole, width, height);
  const std::string ending = name.find(".jpg") != name.npos ? ".jpg" : ".png";
  const std::string target = home + replaced(name, ending, "_s" + ending);
  if (!Files::write(target, ending == ".jpg" ? half->jpeg() : half->png()))
    Log::write(Log::error, "could not write " + target);
}

void ResManager::MakePixelPerfectHalf(Picture* texture) {
  texture->pixelPerfect();
  // Doubles the size that pixelPerfect() has just set, so the order matters: 50 x 40 becomes 100 x
  // 80.
  texture->setSize(texture->width() * 2, texture->height() * 2);
}

}  // namespace game
