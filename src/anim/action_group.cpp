/*
 * Loads a sprite group from one of two folders and hands out the textures its modules are cut
 * from. load() tries "spriteH/" first and falls back to "sprite/"; suituflag keeps the outcome
 * until the next load and decides where pictures come from. While it is set, they come from the
 * scene's atlas or are loaded past the shared map. Otherwise they come from that map, whose
 * entries stay until they are deleted, released or cleared.
 */
#include "anim/groups/action_group.h"

#include <map>

#include "anim/atlas/texture_packer.h"
#include "anim/paint_node.h"
#include "anim/sources.h"
#include "engine/core/log.h"

namespace game {

// ---- reading

ActionGroup::ActionGroup(const std::string& path, bool enableFreeRotate, bool longImageArray, bool smooth,
                         Array<Ref<Format>>)
    : GroupFile(path, enableFreeRotate, longImageArray, smooth) {
  Log::write(Log::normal, "------------" + path);
  load();
}

void ActionGroup::reload() { load(); }

void ActionGroup::load() {
  // Kept so that a file that fails to decode leaves the group with its previous tables and
  // pictures.
  const auto before = std::tuple(suituflag, imgPath, imgSource, modules, frames, actions);
  constexpr size_t leastLength = 10;  // a shorter file stands for none
  auto bytes = AnimationSources::read("spriteH/" + path);
  // The null test must come first, because a missing file has no size. A file of 9 bytes counts as
  // missing, one of 10 is decoded. The flag has to be set before decoding, since read() looks at
  // it.
  suituflag = !bytes || bytes->size() < leastLength;
  if (suituflag) bytes = AnimationSources::read("sprite/" + path);
  const bool whole = AnimationSources::decode(path, bytes, [this](JavaReader& din) { read(din); });
  if (!whole) std::tie(suituflag, imgPath, imgSource, modules, frames, actions) = before;
}

void ActionGroup::read(JavaReader& in) {
  Log::write(Log::normal, "-------read");
  readTables<Module, Frame, NAction>(in);
  if (suituflag) return;
  // These pictures are fetched at once, while those from "sprite/" wait until getTex() asks for
  // them.
  for (int i = 0; i < imgPath.size(); ++i) imgSource[i] = getTextureFromBuffer("spriteH/" + imgPath[i], this);
}

// ---- pictures

bool ActionGroup::drawsFromAtlas(const PaintNode* paintNode) const {
  return suituflag && paintNode && !paintNode->useinuiflag && TexturePacker::ofScene();
}

Ref<Texture> ActionGroup::getTex(PaintNode* paintNode, Module& module) {
  if (drawsFromAtlas(paintNode)) {
    // Held for the length of the call. getmodtex() also writes the position into the module, so
    // texture and coordinates belong together. Null means that the picture couldn't be packed.
    const Ref<TexturePacker> atlas(TexturePacker::ofScene());
    return atlas->getmodtex(paintNode, module, imgPath[module.imgIndex]) ? atlas->dTexture : nullptr;
  }
  // A reference to the slot, so that a picture loaded below is found by the next call. After
  // forgetImages() it is loaded again.
  Ref<Texture>& image = imgSource[module.imgIndex];
  if (!image) {
    const std::string& name = imgPath[module.imgIndex];
    image = suituflag ? getTextureFromNoBuffer("sprite/" + name) : getTextureFromBuffer("spriteH/" + name, this);
  }
  return image;
}

Ref<Texture> ActionGroup::getTex1(PaintNode* paintNode, Module& module) {
  TexturePacker* atlas = TexturePacker::ofScene();
  // Nothing is loaded here, so this is null if getTex() hasn't filled the slot yet.
  if (!suituflag || !atlas) return imgSource[module.imgIndex];
  atlas->getmodtex1(paintNode, module, imgPath[module.imgIndex]);
  return atlas->dTexture;
}

void ActionGroup::removetex() {
  // Groups that still hold one of these pictures keep it, but the next request for its name loads
  // it anew.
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

Ref<Texture> ActionGroup::getTextureFromBuffer(const std::string& key, ActionGroup*) {
  // A new key gets an empty entry. If loading yields nothing, the entry stays null and the next
  // request tries again.
  Ref<Texture>& image = shared()[key];
  if (!image) image = AnimationSources::smallPicture(key);
  return image;
}

Ref<Texture> ActionGroup::getTextureFromNoBuffer(const std::string& key) { return AnimationSources::picture(key); }
void ActionGroup::delTextureFromBuffer(const std::string& key) { shared().erase(key); }

void ActionGroup::releaseUnused() {
  // A count of 1 is the map's own reference. Pictures still in some group's imgSource therefore
  // stay.
  std::erase_if(shared(), [](const auto& image) { return !image.second || image.second->holders() == 1; });
}

void ActionGroup::cleartexlist() { shared().clear(); }

}  // namespace game
