/*
 * Reads the picture and the model of a figure and shares them through two maps, one of pictures by
 * atlas name and one of models by "picture,model". A miss in getAGFromBuffer() builds a group,
 * whose constructor fetches its picture from the other map, so models of one atlas share one
 * picture. Deleting takes entries out of the maps; groups that are still held keep their data.
 */
#include "anim/skeleton/action_group.h"

#include "anim/sources.h"

namespace game {

// ---- reading

static std::string figureText(const std::string& file) {
  auto text = AnimationSources::read(file);
  if (!text) fail("no such file");
  return *std::move(text);
}

SkelLoaderBean::SkelLoaderBean(const std::string& atlas, const std::string& folder)
    : name(atlas), attachmentLoader(make<FigureAtlas>()) {
  const std::string file = folder + atlas + ".atlas";
  // The small picture is loaded only after the atlas has been read. If that fails, the empty atlas
  // from the initialiser stays and `img` is null.
  if (guarded(file, [&] { attachmentLoader = FigureAtlas::read(figureText(file)); }))
    img = AnimationSources::smallPicture(folder + atlas);
}

SActionGroup::SActionGroup(const std::string& atlas, const std::string& model)
    : SActionGroup(getLoadBeanFromBuffer(atlas), "Expro/" + model + ".json") {}

SActionGroup::SActionGroup(Ref<SkelLoaderBean> picture, const std::string& file) : loaderbean(picture) {
  // Called for attachments while the model is being read, so each list keeps the order in which
  // they come. A name can match at most one of the three prefixes.
  const auto collect = [this](const Ref<Attachment>& attachment) {
    if (attachment->name.starts_with("Menu")) cailist.add(attachment);
    if (attachment->name.starts_with("A_Arms")) daolist.add(attachment);
    if (attachment->name.starts_with("A_Expression")) bqlist.add(attachment);
  };
  guarded(file, [&] { skeletonDataAsset = ReadSkeletonData(figureText(file), picture->attachmentLoader, 1, collect); });
  // Outside guarded(), so that the empty data left by a failed read also carries the name of its
  // file.
  skeletonDataAsset->name = file;
}

Ref<Attachment> SActionGroup::getdaobyname(const std::string& name) const {
  for (const Ref<Attachment>& weapon : daolist)
    if (weapon->name.find(name) != std::string::npos) return weapon;
  return nullptr;
}

// ---- the cache

// Never deleted: textures in static variables outlive main().
static auto& beanBuffers = *new std::map<std::string, Ref<SkelLoaderBean>>;
static auto& agBuffers = *new std::map<std::string, Ref<SActionGroup>>;  // by "picture,model"

Ref<SActionGroup> SActionGroup::getAGFromBuffer(const std::string& atlas, const std::string& model) {
  // A new key gives a null entry, filled on the next line. A group whose file could not be read is
  // cached too, so the file isn't tried again until the entry is deleted.
  Ref<SActionGroup>& group = agBuffers[atlas + "," + model];
  if (!group) group = make<SActionGroup>(atlas, model);
  return group;
}

void SActionGroup::delAGFromBuffer(const std::string& atlas, const std::string& model) {
  // Other groups of this atlas hold the picture themselves. The next one to be built reads it
  // again.
  if (agBuffers.erase(atlas + "," + model)) delLoadBeanFromBuffer(atlas);
}

void SActionGroup::delAGFromBuffer(const std::string& atlas) {
  // The keys begin with the picture's name: "Vezerid" removes both "Vezerid,model_A" and
  // "Vezerid,model_B".
  if (std::erase_if(agBuffers, [&](const auto& entry) { return entry.first.starts_with(atlas); }))
    delLoadBeanFromBuffer(atlas);
}

Ref<SkelLoaderBean> SActionGroup::getLoadBeanFromBuffer(const std::string& atlas) {
  Ref<SkelLoaderBean>& bean = beanBuffers[atlas];
  if (!bean) bean = make<SkelLoaderBean>(atlas);
  return bean;
}

void SActionGroup::delLoadBeanFromBuffer(const std::string& atlas) { beanBuffers.erase(atlas); }

}  // namespace game
