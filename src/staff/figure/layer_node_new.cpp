#include "staff/figure/layer_node_new.h"

#include "api/staff_room.h"
#include "defs/rows/staff.h"
#include "engine/core/log.h"
#include "engine/host/resources.h"
#include "engine/touch/input.h"
#include "engine/touch/touch.h"
#include "player/user_bean.h"
#include "resources/res_manager.h"
#include "staff/figure/layer_manager.h"

namespace game {

static constexpr float kSizeInRoom = 50, kSizeOnStage = 56;
static constexpr float kFeetBelowNode = 256;  // for a girl in her room
// In MB. With less memory, characters that leave are destroyed instead of hidden.
static constexpr int kLowMemory = 2000;

Ref<StaffAwakeningBean> LayerNodeNew::shownAwakening(const Ref<StaffBean>& girl) {
  const bool showsIt = girl->bean->isWakeUp() && !girl->isSpecialAvatar();
  return showsIt ? StaffAwakening::getStaffAwakeBean(girl->getId()) : nullptr;
}

std::string LayerNodeNew::modelPath(const Ref<StaffBean>& girl) {
  const auto awakened = shownAwakening(girl);
  return "layer2d/" + (awakened ? awakened->layer2djsonfilename : girl->getDef()->layer2djsonfilename);
}

void LayerNodeNew::placeInRoom(Node* character, const Ref<StaffBean>& girl) {
  standAt(character, *girl->getDef(), kPlaceInRoom - Vec2{0, kFeetBelowNode}, kSizeInRoom);
}

void LayerNodeNew::standAt(Node* character, const StaffDefBean& girl, Vec2 feet, float size) {
  character->setPosition(feet + Vec2{0, (kFeetBelowNode + float(girl.ypianyi)) * size / kSizeInRoom});
  character->setScale(float(girl.Shape) / 100 * size);
}

float LayerNodeNew::sizeOnStage(int personId) { return float(StaffDef::datas[personId]->Shape) / 100 * kSizeOnStage; }

// ---- characters

LayerModelProxy* LayerNodeNew::addren(const std::string& path, const Ref<StaffBean>& girl) {
  LayerModelProxy* character = addEmpty();
  placeInRoom(character->node.get(), girl);
  models.add(character->node);
  character->loadfromasset(path, girl);
  return character;
}

LayerModelProxy* LayerNodeNew::addren(const std::string& path, int personId, Vec3 pos, bool interactive) {
  Log::write(Log::normal, path);
  const auto player = UserBean::own();
  return enter(personId, pos, interactive, [&](LayerModelProxy& character) {
    character.loadfromasset(path, player ? player->girls.getStaff(personId) : nullptr);
  });
}

LayerModelProxy* LayerNodeNew::addren(const std::string& path, int personId, Vec3 pos, bool interactive, int clothid,
                                      int faceid, int headid, bool showsClothes, bool showsFace, bool showsHead) {
  Log::write(Log::normal, path);
  return enter(personId, pos, interactive, [&](LayerModelProxy& character) {
    character.loadfromasset(path, clothid, faceid, headid, showsClothes, showsFace, showsHead);
  });
}

LayerModelProxy* LayerNodeNew::enter(int personId, Vec3 pos, bool interactive,
                                     const std::function<void(LayerModelProxy&)>& load) {
  for (const Ptr<Node>& known : models) {
    if (known->get<LayerModelProxy>()->renid != personId) continue;
    known->setPosition(pos);
    known->setActive(true);
    return known->get<LayerModelProxy>();
  }
  const float size = sizeOnStage(personId);
  LayerModelProxy* character = addEmpty();
  character->node->setPosition(pos);
  character->node->setScale(size);
  character->renid = personId;
  load(*character);
  character->sethudong(interactive);
  models.add(character->node);
  return character;
}

void LayerNodeNew::delren(Node* obj, bool releasesPictures) {
  if (ResManager::systemMemory() > kLowMemory) return obj->setActive(false);
  std::erase_if(models.raw(), [&](const Ptr<Node>& known) { return known.get() == obj; });
  remove(obj);
  if (releasesPictures) releaseUnusedResources();
}

void LayerNodeNew::delallren(bool clearflag) {
  for (const Ptr<Node>& character : models)
    if (character) remove(character.get());
  models.clear();
  if (clearflag) releaseUnusedResources();
}

void LayerNodeNew::remove(Node* character) {
  auto* proxy = character->get<LayerModelProxy>();
  proxy->ClearTex();
  LayerManager::RemoveModel(proxy);
  destroy(character);
}

// ---- sheets

void LayerNodeNew::changecloth(int modelId, int imgid, const std::string& name) {
  LayerManager::at(modelId)->changecloth(imgid, name);
}

Ref<Texture> LayerNodeNew::getTex(int modelId, int slot) const {
  return LayerManager::at(modelId)->model->getTex1(slot);
}

std::string LayerNodeNew::getTexFileName(int modelId, int slot) const {
  return LayerManager::at(modelId)->model->getTexFileName(slot);
}

std::string LayerNodeNew::getJsonTexFileName(int modelId, int slot) const {
  return LayerManager::at(modelId)->model->getJsonTexFileName(slot);
}

// ---- nodes

Node* LayerNodeNew::addotherroot() {
  Node* root = ResManager::getGameObject("allpre", "otherroot");
  root->setActive(false);
  return root;
}

void LayerNodeNew::init() {
  Node* character = addEmpty()->node.get();
  character->setPosition({-500, 0});
  character->setScale(75);
}

Node* LayerNodeNew::Create() {
  Node* character = addChild(nullptr, "Character");
  character->add<LayerModelProxy>();
  return character;
}

LayerModelProxy* LayerNodeNew::addEmpty() {
  Node* character = Create();
  character->setParent(node.get());
  LayerManager::AddModel(character->get<LayerModelProxy>());
  return character->get<LayerModelProxy>();
}

// ---- touches

void LayerNodeNew::onFrame() {
  if (models.empty()) return;
  if (Input::down()) touched_ = StaffRoom::letsTouchThrough();
  if (!touched_) return;
  const Vec2 at = Input::pointer();
  if (Input::down())
    LayerManager::TouchesBegan(at);
  else if (!Input::up() && at != Vec2{lastX, lastY})
    LayerManager::TouchesMoved(at);
  lastX = at.x;
  lastY = at.y;
  if (Input::held() && !Input::up()) return;
  touched_ = false;  // reached in the same frame as `down()` if the tap was very short
  lastX = lastY = -1;
  LayerManager::TouchesEnded(at);
}

}  // namespace game
