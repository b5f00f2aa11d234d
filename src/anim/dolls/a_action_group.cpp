/*
 * Reads the paper dolls' binary file into tables that refer to each other, and hands out the
 * schemes that dress a doll. Records look up indexes in tables read before their own, so the order
 * modules, frames, actions, schemes, groups can't change. Damage is reported by throwing, which
 * allPeople() turns into an empty cast. Once the tables are read, the group picks one texture for
 * all parts, which the scene's atlas may then replace.
 */
#include "anim/dolls/a_action_group.h"

#include "anim/atlas/texture_packer.h"
#include "anim/dolls/property.h"
#include "anim/sources.h"
#include "engine/core/log.h"
#include "engine/scene/clock.h"
#include "engine/values/numbers.h"
#include "resources/ct_global.h"

namespace game {

static const std::string kCastFile = "models0.tim", kCastImage = "models0_0";

// Reads a count of records. Each record has at least one byte, so a count above the bytes left means that the file is
// damaged. It is refused before any memory is allocated for it.
static int countOf(JavaReader& in) {
  const int count = in.readInt();
  if (count < 0 || count > in.available()) fail("a count of " + std::to_string(count) + " in a short file");
  return count;
}

template <class T, class Read>
static Array<Ref<T>> readRecords(JavaReader& in, Read read) {
  Array<Ref<T>> records(countOf(in));
  for (int i = 0; i < records.size(); ++i) {
    records[i] = make<T>();
    read(*records[i], i);
  }
  return records;
}

// ---- records

void AModule::read(int number, JavaReader& in, const AActionGroup& data) {
  id = number;
  for (int* value : {&x, &y, &width, &height, &refX, &refY})
    *value = toInt(float(in.readInt()) * CTGlobal::AVATAR_RES_SCALE);
  imgIndex = in.readInt();
  boneParentNodeID = in.readInt();
  halfW = float(width) * 0.5f;
  halfH = float(height) * 0.5f;
  // Only a slot is followed by variants. They get their type before they are read, so a variant
  // returns here and the nesting stops after one level. A variant also takes the id of its slot,
  // not its own place in `scheme`.
  if (type != MODULE_BASE) return;
  scheme = readRecords<AModule>(in, [&](AModule& variant, int) {
    variant.type = MODULE_EXTEND;
    variant.read(id, in, data);
  });
}

void AFrame::read(int number, JavaReader& in, const AActionGroup& datas) {
  id = number;
  in.readUTF(false);
  for (float* value : {&rotateAngle, &transparency, &frameScaleX, &frameScaleY}) *value = in.readFloat();
  // The file stores all values of one placed slot together, so every list grows by one entry in
  // each round, and an index means the same slot in all of them.
  for (int left = countOf(in); left > 0; --left) {
    const Ref<AModule> slot = datas.modules[in.readInt()];
    modules.raw().push_back(slot);
    for (auto* list : {&locx, &locy}) list->raw().push_back(in.readFloat());
    paintMode.raw().push_back(in.readInt());
    for (auto* list : {&moduleFreeRotate, &moduleTransparency, &moduleScaleX, &moduleScaleY})
      list->raw().push_back(in.readFloat());
    if (slot->id == AActionGroup::kMarkSlot) moduleTransparency.raw().back() = 1;
  }
  constexpr size_t kCollisionArea = 5 * sizeof(int);  // in bytes; skipped, because dolls don't collide
  // An area is 20 bytes, so three of them skip 60. The stream must end up behind them, since the
  // next record starts there.
  in.source().take(size_t(countOf(in)) * kCollisionArea);
}

void AAction::read(int number, JavaReader& in, const AActionGroup& data) {
  id = number;
  in.readUTF(false);
  frames = Array<Ref<AFrame>>(in.readShort());
  lastTime = Array<int>(frames.size());
  for (int i = 0; i < frames.size(); ++i) {
    frames[i] = data.frames[in.readShort()];
    lastTime[i] = in.readShort();
  }
}

void AScheme::read(JavaReader& in, int size) {
  name = in.readUTF(false);
  schemes = Array<int>(size);
  for (int& variant : schemes) {
    variant = in.readInt();
    // The file has an index even for an empty slot, and the flag after it decides: 3 followed by
    // false becomes -1.
    if (!in.readBoolean()) variant = kEmpty;
  }
}

void ASchemeGroup::read(const AActionGroup& data, JavaReader& in) {
  name = in.readUTF(false);
  schemes = Array<Ref<AScheme>>(countOf(in));
  for (Ref<AScheme>& scheme : schemes) scheme = data.schemes[in.readInt()];
}

// ---- the group

Ref<AActionGroup> AActionGroup::allPeople() {
  static auto& cast = *new Ref<AActionGroup>;
  if (cast) return cast;
  // Assigned before decoding, because the reader works on `cast` itself. A failure may leave it
  // partly filled, so a new, empty group takes its place; as that isn't null, the file isn't tried
  // again.
  cast = make<AActionGroup>();
  const bool whole =
      AnimationSources::decode(kCastFile, AnimationSources::read(kCastFile), [](JavaReader& din) { cast->read1(din); });
  return whole ? cast : cast = make<AActionGroup>();
}

void AActionGroup::read(JavaReader& in) {
  readTables(in);
  for (int i = 0; i < tex.size(); ++i) tex[i] = AnimationSources::picture(imgPath[i]);
  aTexture = tex[0];
}

void AActionGroup::read1(JavaReader& in) {
  const int64_t began = Clock::now();
  readTables(in);
  aTexture = AnimationSources::picture(kCastImage, CTGlobal::renhetuflag);
  for (int i = 0; i < tex.size(); ++i) {
    imgPath[i] = kCastImage;
    tex[i] = aTexture;
  }
  if (CTGlobal::renhetuflag) packImage();
  Log::write(Log::normal, "textime=====" + std::to_string(Clock::now() - began));
}

void AActionGroup::readTables(JavaReader& in) {
  in.readUTF(false);  // its name; like the properties, only the editor uses it
  // The records are dropped, but they must be read to bring the stream to the image names.
  readRecords<Property>(in, [&](Property& property, int) { property.read(in); });
  imgPath = Array<std::string>(countOf(in));
  // read() takes the first image as `aTexture`, so there must be one.
  if (imgPath.empty()) fail("no image");
  for (std::string& name : imgPath) name = in.readUTF(false);
  tex = Array<Ref<Texture>>(imgPath.size());

  const auto numbered = [&](auto& record, int number) { record.read(number, in, *this); };
  modules = readRecords<AModule>(in, numbered);
  frames = readRecords<AFrame>(in, numbered);
  actions = readRecords<AAction>(in, numbered);
  schemes = readRecords<AScheme>(in, [&](AScheme& scheme, int) { scheme.read(in, modules.size()); });
  groups = readRecords<ASchemeGroup>(in, [&](ASchemeGroup& group, int) { group.read(*this, in); });
  checkSchemes();
}

// Checks the variants' indexes when the file is read. Otherwise the damage would only show when a doll is drawn, and in
// every frame.
void AActionGroup::checkSchemes() const {
  // A slot with three variants accepts -1 to 2, one without variants only -1. `APaintNode` relies
  // on this and doesn't check the index again.
  for (const Ref<AScheme>& scheme : schemes)
    for (int slot = 0; slot < modules.size(); ++slot) {
      const int variant = scheme->schemes[slot], variants = modules[slot]->scheme.size();
      if (variant < AScheme::kEmpty || variant >= variants) badIndex(variant, variants);
    }
}

void AActionGroup::packImage() {
  TexturePacker* atlas = TexturePacker::ofScene();
  // Without an atlas, `texrect` stays empty, and the parts are cut from the image itself.
  if (!atlas) return;
  const auto whole = make<Module>();
  whole->backwidth = whole->width = aTexture->width();
  whole->backheight = whole->height = aTexture->height();
  // The image is handed over before `aTexture` changes to the atlas; from then on, a module's
  // place needs the offset in `texrect`.
  texrect = atlas->getmodtex(*whole, "renrentu", *aTexture);  // ren ren tu: everybody's picture
  aTexture = atlas->dTexture;
}

Array<int> AActionGroup::getScheme(int group, int id) const {
  // An empty result leaves a doll's clothes as they are, since `APlayer` loops over its size.
  if (group < 0 || group >= groups.size() || id < 0 || id >= groups[group]->schemes.size()) return {};
  return groups[group]->schemes[id]->schemes;
}

Array<int> AActionGroup::getScheme(int id) const {
  return id >= 0 && id < schemes.size() ? schemes[id]->schemes : Array<int>();
}

}  // namespace game
