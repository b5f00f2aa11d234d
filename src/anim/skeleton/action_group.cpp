#include "anim/skeleton/action_group.h"

#include "engine/host/resources.h"

namespace game {

namespace skeleton_buffer {

using Names = std::pair<std::string, std::string>;  // picture, model
static std::map<std::string, Ref<SkelLoaderBean>> pictures;
static std::map<Names, Ref<SActionGroup>> groups;

static Ref<SActionGroup> read(const std::string& attachname, const std::string& modelname) {
  auto group = make<SActionGroup>();
  group->loaderbean = SActionGroup::getLoadBeanFromBuffer(attachname);
  const auto collect = [&](const Ref<Attachment>& attachment) {
    if (attachment->name.starts_with("Menu")) group->cailist.add(attachment);
    if (attachment->name.starts_with("A_Arms")) group->daolist.add(attachment);
    if (attachment->name.starts_with("A_Expression")) group->bqlist.add(attachment);
  };
  const std::string file = "Expro/" + modelname + ".json";
  group->skeletonData = make<SkeletonData>();  // a damaged model is one without parts: its people walk on unseen
  guarded(file, [&] { group->skeletonData = ReadSkeletonData(loadBytes(file), group->loaderbean->atlas, 1, collect); });
  return group;
}

}  // namespace skeleton_buffer

using namespace skeleton_buffer;

Ref<SActionGroup> SActionGroup::getAGFromBuffer(const std::string& attachname, const std::string& modelname) {
  const auto known = groups.find({attachname, modelname});
  if (known != groups.end()) return known->second;
  return groups[{attachname, modelname}] = read(attachname, modelname);
}

void SActionGroup::delAGFromBuffer(const std::string& attachname, const std::string& modelname) {
  if (groups.erase({attachname, modelname})) delLoadBeanFromBuffer(attachname);
}

void SActionGroup::delAGFromBuffer(const std::string& attachname) {
  const auto gone = std::erase_if(groups, [&](const auto& entry) { return entry.first.first.starts_with(attachname); });
  if (gone) delLoadBeanFromBuffer(attachname);
}

Ref<SkelLoaderBean> SActionGroup::getLoadBeanFromBuffer(const std::string& attachname) {
  const auto known = pictures.find(attachname);
  if (known != pictures.end()) return known->second;
  auto bean = make<SkelLoaderBean>();
  bean->name = attachname;
  const std::string file = "Expro/" + attachname + ".atlas";
  bean->atlas = make<FigureAtlas>();
  guarded(file, [&] { bean->atlas = FigureAtlas::read(loadBytes(file)); });
  bean->img = load<Texture>("Expro/" + attachname);
  return pictures[attachname] = bean;
}

void SActionGroup::delLoadBeanFromBuffer(const std::string& attachname) { pictures.erase(attachname); }

Ref<Attachment> SActionGroup::getdaobyname(const std::string& name) const {
  for (const Ref<Attachment>& weapon : daolist)
    if (weapon->name.find(name) != std::string::npos) return weapon;
  return nullptr;
}

}  // namespace game
