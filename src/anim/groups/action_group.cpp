/*
 * Loads an animation group from one of two folders and supplies the textures its modules are drawn
 * from. load() picks the folder and records the choice in suituflag, which later decides how
 * images are fetched, cached and released. Images from "spriteH/" come from a table shared by the
 * groups and are fetched while reading; those from "sprite/" wait until getTex() needs them, or
 * are drawn from the scene's atlas.
 */
#include "anim/groups/action_group.h"

#include <map>

#include "anim/atlas/texture_packer.h"
#include "anim/paint_node.h"
#include "anim/sources.h"

namespace game {

// ---- reading

ActionGroup::ActionGroup(const std::string& path, bool enableFreeRotate, bool longImageArray, bool smooth)
    : path(path), form{enableFreeRotate, smooth, longImageArray} {
  load();
}

void ActionGroup::reload() { load(); }

void ActionGroup::load() {
  // The old state is put back if reading fails halfway. read() assigns new arrays and doesn't
  // write into the old ones, so this snapshot stays intact.
  const auto before = std::tuple(suituflag, imgPath, imgSource, modules, frames, actions);
  constexpr size_t leastLength = 10;  // a shorter file stands for none
  auto bytes = AnimationSources::read("spriteH/" + path);
  suituflag = !bytes || bytes->size() < leastLength;
  if (suituflag) bytes = AnimationSources::read("sprite/" + path);

  const bool whole = guarded([&] { return "animation " + path; },
                             [&] {
                               if (!bytes) fail("no such file");
                               JavaReader din;
                               din.setBinaryReader(ByteSource::over(*bytes));
                               read(din);
                             });
  if (!whole) std::tie(suituflag, imgPath, imgSource, modules, frames, actions) = before;
}

// Reads a count and then that many entries, passing each its index as its number.
template <class T, class... Arguments>
static Array<Ref<T>> readTable(JavaReader& din, Arguments&&... arguments) {
  Array<Ref<T>> table(din.readShort());
  for (int i = 0; i < table.size(); ++i) {
    table[i] = make<T>();
    table[i]->read(i, din, arguments...);
  }
  return table;
}

void ActionGroup::read(JavaReader& din) {
  const int images = form.longImageArray ? din.readInt() : din.readByte();
  // A name takes at least one byte, so a larger count means damage. The check comes before the
  // arrays are made, so a bad count can't ask for huge ones.
  if (images > din.available()) fail(std::to_string(images) + " images in a short file");
  imgPath = Array<std::string>(images);
  for (std::string& name : imgPath) name = din.readUTF(false);
  imgSource = Array<Ref<Texture>>(images);

  // The order matters: frames refer to modules by index, and actions refer to frames.
  modules = readTable<Module>(din, form.longImageArray);
  // getTex() uses this index without a check of its own.
  for (const Ref<Module>& module : modules)
    if (module->type == 0 && (module->imgIndex < 0 || module->imgIndex >= images)) badIndex(module->imgIndex, images);
  frames = readTable<Frame>(din, modules, form);
  actions = readTable<NAction>(din, frames);

  if (suituflag) return;
  for (int i = 0; i < images; ++i) imgSource[i] = getTextureFromBuffer("spriteH/" + imgPath[i]);
}

// The frames of a group refer to the same module objects, so a hidden module is missing from each
// frame that uses it until this call.
void ActionGroup::resetModulesVisible() {
  for (const Ref<Module>& module : modules) module->visible = true;
}

// ---- pictures

bool ActionGroup::drawsFromAtlas(const PaintNode* gob) const {
  return suituflag && gob && !gob->useinuiflag && TexturePacker::ofScene();
}

// Gives null if the atlas can't supply the module or the image can't be loaded.
Ref<Texture> ActionGroup::getTex(PaintNode* gob, Module& module) {
  if (drawsFromAtlas(gob)) {
    const Ref<TexturePacker> atlas(TexturePacker::ofScene());
    return atlas->getmodtex(gob, module, imgPath[module.imgIndex]) ? atlas->dTexture : nullptr;
  }
  // A reference into the array, so a loaded image is kept for the next call. If loading gives
  // null, the next call tries again.
  Ref<Texture>& image = imgSource[module.imgIndex];
  if (!image) {
    const std::string& name = imgPath[module.imgIndex];
    image = suituflag ? AnimationSources::picture("sprite/" + name) : getTextureFromBuffer("spriteH/" + name);
  }
  return image;
}

// Drops the images from the shared table as well. Another group that holds one keeps it through
// its own reference, but a later request by key loads it anew.
void ActionGroup::removetex() {
  if (!suituflag)
    for (const std::string& name : imgPath) delTextureFromBuffer("spriteH/" + name);
  forgetImages();
}

void ActionGroup::forgetImages() {
  for (Ref<Texture>& image : imgSource) image = nullptr;
}

// ---- shared images

static std::map<std::string, Ref<Texture>>& shared() {
  static auto* images = new std::map<std::string, Ref<Texture>>;  // textures in static variables outlive main()
  return *images;
}

Ref<Texture> ActionGroup::getTextureFromBuffer(const std::string& key) {
  // The lookup adds an empty entry for a new key. If loading fails, the entry stays null and the
  // next request tries again.
  Ref<Texture>& image = shared()[key];
  if (!image) image = AnimationSources::smallPicture(key);
  return image;
}

void ActionGroup::delTextureFromBuffer(const std::string& key) { shared().erase(key); }
void ActionGroup::cleartexlist() { shared().clear(); }

}  // namespace game
