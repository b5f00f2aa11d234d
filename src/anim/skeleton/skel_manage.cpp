/*
 * Loads the built-in models into pools and hands out their entries, and offers helpers to dress
 * and animate a bare view. init() fills the pools; before it, both getters return null. The
 * helpers don't use the pools and work on a view from anywhere. SkelPanel separately keeps a
 * figure in step with the drawing order of its panel.
 */
#include "anim/skeleton/skel_manage.h"

namespace game {

namespace {
struct ModelPool {
  static constexpr size_t kSize = 20;
  std::vector<Ref<SActionGroup>> holders;
  size_t next = 0;
};
auto& modelPools = *new std::map<std::string, ModelPool>;

ModelPool* poolOf(SkelManage::SkelType kind) {
  // find() rather than [], which would add an empty pool and make the getters read from it.
  const auto found = modelPools.find(SkelManage::skelStrs[kind]);
  return found == modelPools.end() ? nullptr : &found->second;
}
}  // namespace

// Reads each model once and shares it among the entries of its pool, because a model never changes.
void SkelManage::init() {
  const std::string folder = dirName + "Json/";
  for (const std::string& name : skelStrs) {
    const auto model = make<SActionGroup>(make<SkelLoaderBean>(name, folder), folder + name + ".json");
    // Calling init() again empties the pool and restarts its turn. Groups handed out earlier live
    // on with their holders.
    ModelPool& pool = modelPools[name] = {};
    while (pool.holders.size() < ModelPool::kSize) pool.holders.push_back(make<SActionGroup>(*model));
  }
}

Ref<SActionGroup> SkelManage::getSkelData(SkelType type) {
  ModelPool* pool = poolOf(type);
  // Goes round the pool: calls 1 to 20 get the entries 0 to 19, and call 21 gets entry 0 again.
  return pool ? pool->holders[pool->next++ % ModelPool::kSize] : nullptr;
}

Ref<SActionGroup> SkelManage::getSkeletionData(SkelType type) {
  const ModelPool* pool = poolOf(type);
  // Doesn't advance `next`, so it leaves the turn of getSkelData() alone.
  return pool ? pool->holders.front() : nullptr;
}

// ---- on any figure

void SkelManage::setSkin(SkelView* view, const std::string& skinname) {
  Skeleton& skeleton = *view->skeleton();
  skeleton.SetSkin(skinname, true);
  for (int slot = 0; slot < int(skeleton.slots.size()); ++slot)  // also shows the parts that all skins have in common
    skeleton.setAttachment(slot, skeleton.find(slot, skeleton.data->slots[size_t(slot)].attachment));
}

void SkelManage::setAni(SkelView* view, const std::string& aniName, bool isloop) {
  // A null view is ignored here, while the version with a track needs a real one.
  if (view) setAni(view, 0, aniName, isloop);
}

void SkelManage::setAni(SkelView* view, int index, const std::string& aniName, bool isloop) {
  view->state()->set(index, aniName, isloop);
}

void SkelManage::addAni(SkelView* view, const std::string& aniName, bool isloop, float delay) {
  // Track 0 is also the one that setAni() uses when no track is given.
  view->state()->add(0, aniName, isloop, delay);
}

void SkelPanel::onFrame() {
  const Panel* panel = node->get<Panel>();
  // Copied in each frame, since the panel's place can change. Nothing is done while the figure has
  // no look.
  if (animation && panel && animation->look()) animation->look()->renderQueue = panel->renderQueue();
}

}  // namespace game
