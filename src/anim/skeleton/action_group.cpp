#include "anim/skeleton/action_group.h"

#include "anim/sources.h"

namespace game {

// ---- reading

static std::string figureText(const std::string& file) {
  auto text = AnimationSources::read(file);
  if (!text) fail("no such file");
  return *std::move(text);
}

SkelLoaderBean::SkelLoaderBean(const std::string& attachname, const std::string& folder)
    : name(attachname), attachmentLoader(make<FigureAtlas>()) {
  const std::string file = folder + attachname + ".atlas";
  if (guarded(file, [&] { attachmentLoader = FigureAtlas::read(figureText(file)); }))
    img = AnimationSources::smallPicture(folder + attachname);
}

SActionGroup::SActionGroup(const std::string& attachname, const std::string& modelname)
    : SActionGroup(getLoadBeanFromBuffer(attachname), "Expro/" + modelname + ".json") {}

SActionGroup::SActionGroup(Ref<SkelLoaderBean> picture, const std::string& file) : loaderbean(picture) {
  const auto collect = [this](const Ref<Attachment>& attachment) {
    if (attachment->name.starts_with("Menu")) cailist.add(attachment);
    if (attachment->name.starts_with("A_Arms")) daolist.add(attachment);
    if (attachment->name.starts_with("A_Expression")) bqlist.add(attachment);
  };
  guarded(file, [&] { skeletonDataAsset = ReadSkeletonData(figureText(file), picture->attachmentLoader, 1, collect); });
  skeletonDataAsset->name = file;
}

Ref<Attachment> SActionGroup::getdaobyname(const std::string& name) const {
  for (const Ref<Attachment>& weapon : daolist)
    if (weapon->name.find(name) != std::string::npos) return weapon;
  return nullptr;
}

// ---- what is kept

static auto& beanBuffers = *new std::map<std::string, Ref<SkelLoaderBean>>;  // textures outlive main()
static auto& agBuffers = *new std::map<std::string, Ref<SActionGroup>>;      // by "picture,model"

Ref<SActionGroup> SActionGroup::getAGFromBuffer(const std::string& attachname, const std::string& modelname) {
  Ref<SActionGroup>& group = agBuffers[attachname + "," + modelname];
  if (!group) group = make<SActionGroup>(attachname, modelname);
  return group;
}

void SActionGroup::delAGFromBuffer(const std::string& attachname, const std::string& modelname) {
  if (agBuffers.erase(attachname + "," + modelname)) delLoadBeanFromBuffer(attachname);
}

void SActionGroup::delAGFromBuffer(const std::string& attachname) {
  if (std::erase_if(agBuffers, [&](const auto& entry) { return entry.first.starts_with(attachname); }))
    delLoadBeanFromBuffer(attachname);
}

Ref<SkelLoaderBean> SActionGroup::getLoadBeanFromBuffer(const std::string& attachname) {
  Ref<SkelLoaderBean>& bean = beanBuffers[attachname];
  if (!bean) bean = make<SkelLoaderBean>(attachname);
  return bean;
}

void SActionGroup::delLoadBeanFromBuffer(const std::string& attachname) { beanBuffers.erase(attachname); }

}  // namespace game
