#include "family/village/family_map.h"

#include "anim/sources.h"
#include "api/family.h"
#include "api/feedback.h"
#include "api/story.h"
#include "common/durations.h"
#include "defs/rules/formulas.h"
#include "defs/server_time.h"
#include "engine/motion/tween.h"
#include "engine/text/zoomed_by_hand.h"
#include "engine/touch/collider.h"
#include "engine/touch/touch.h"
#include "family/property/builders.h"
#include "family/village/family_scene.h"
#include "player/family_data.h"
#include "requests/net_sender.h"
#include "text/lan.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

namespace {
struct Plot {
  int depth;
  int titleY, titleX;
  void (*open)();
  bool grows = true;
};
}  // namespace

// Index: slot. A building's type, which is also its index in `Lan::familyBuilds`, is the slot plus 1.
static const Plot kPlots[Family_Map::slots] = {
    {203, 90, 0, [] { UIHelp::showFamilyHole(); }},
    {205, 140, 0, [] { UIHelp::showFamilyContribute(); }},
    {202, 120, 0, [] { UIHelp::showFamilyShop(); }},
    {201, 100, 0, [] { UIHelp::showFamilyStore(); }},
    {203, 150, 0, [] { UIHelp::showFamilyWorkSpaceInteface(); }},
    {203, 60, 0, [] { UIHelp::showFamilyHope(); }},
    {204, 120, 0, [] { UIHelp::showFamilyBuild(); }, false},
    {202, 70, 45, [] { UIHelp::showFamilyTaskBarInteface(); }, false},
    {210, 0, 0, [] { UIHelp::showToast("传送门尚未开启"); }, false},
    {204, 120, 0, [] { UIHelp::showFamilyHouse(); }},
};

// ---- a title

void Family_MapTitle::setInfo(int type, int lv, const std::string& name, int y, int offx) {
  constexpr int narrowest = 200, margin = 20, lockDistance = 30;
  buildType = type;
  const bool isUnbuilt = lv != kNoLevel && lv < 1;
  if (isUnbuilt)
    label_Title->setText(name + (type == ownFamily().building->upgradeType ? "(建造中)" : "(未建造)"));
  else
    label_Title->setText(lv == kNoLevel ? name : UIUntils::levelText(lv) + " " + name);
  obj_Lock->setActive(isUnbuilt);
  obj_Lock->setPosition({float(-label_Title->width() / 2 - lockDistance), 0});
  sprite_Bg->setWidth(std::max(label_Title->width() + margin, narrowest));
  node->setPosition(obj_Link->get<Collider>()->centre + Vec3(float(offx), float(y)));
}

// ---- opening and updating

void Family_Map::onCreate() {
  node->ensure<ZoomedByHand>();
  node->ensure<Collider>()->size = {float(SCREEN_WIDTH), float(SCREEN_HEIGHT)};
  touch(node.get()).press.add(this, &Family_Map::press);
  touch(node.get()).drag.add(this, &Family_Map::drag);
  addLayers();
  addBuildings();
  addEffects();
  if (Story::isFamilyLessonDue()) prepareTutorial();
  resetBuildPlayer();
  ugradTypeFFFF = -1;
  // The picture is so large that its screen would open late.
  AnimationSources::decodeSmallPictureAhead("spriteH/Fm_IconBuild");
}

void Family_Map::onFrame() {
  stepEffects();
  zoomByKeys();
  followFingers();
  correctScaleRect();
  rePaintScale();
}

void Family_Map::onDestroy() {
  for (const auto& pictures : {mapPlayer, mapBuild})
    for (const auto& picture : pictures)
      if (picture && picture->player) picture->player->ag->removetex();
  skel_RainBow.clear();
  SActionGroup::delAGFromBuffer("Map", "Map");
}

void Family_Map::addLayers() {
  constexpr float beltWidth = 2048, beltSeconds = 120;
  constexpr std::pair<int, int> layers[] = {{0, 0}, {1, 1}, {1, 50}, {2, 100}, {3, 500}};  // action and depth
  for (const auto& [action, depth] : layers) {
    UIDovPlayer* layer = PrefabLoader::addUIDovPlayer(node.get(), false);
    layer->node->name = "map" + std::to_string(mapPlayer.size());
    UIUntils::initPlayerNode(layer, "Fm_Map", action, 0);
    layer->setDepth(depth);
    mapPlayer.add(layer);
  }
  for (const auto& [belt, from] : {std::pair{1, 0.0f}, {2, -beltWidth}}) {
    Node* clouds = mapPlayer[belt]->node.get();
    clouds->setPosition({from, 0});
    tween<PositionTween>(clouds, beltSeconds, Vec3(from + beltWidth, 0))->repeat = Repeat::loop;
  }
}

void Family_Map::addBuildings() {
  buildTitle->setActive(false);
  for (int slot = 0; slot < slots; ++slot) {
    UIDovPlayer* building = PrefabLoader::addUIDovPlayer(node.get(), true);
    building->node->name = "map" + std::to_string(slot);
    building->setDepth(kPlots[slot].depth);
    TouchEvents& fingers = touch(building->node.get());
    fingers.press.add(this, &Family_Map::pressBuilding);
    fingers.drag.add(this, &Family_Map::drag);
    fingers.click.add(this, [=, this](Node*) { tapBuilding(slot); });
    mapBuild.add(building);
  }
}

// Prepares the tutorial, in which the player builds the wish pool: lowers its level and lends the funds and materials
// for it. On the server the pool is already built.
void Family_Map::prepareTutorial() {
  ownFamily().building->wishLevel = 0;
  for (const int funds : {200, 198}) NetSender::addReward(make<RewardBean>(Statics::TYPE_FAMILY_Funds, 0, funds));
  for (const auto& [id, count] : {std::pair{58, 18}, {57, 90}})
    TavrFamilyData::getInstance()->addFamilyItemToStore(Statics::TYPE_FAMILY_ITEM, id, count);
}

// ---- the buildings

void FamilyScene::resetBuildPlayer0() { Family_Map::resetBuildPlayer0(); }

void Family_Map::resetBuildPlayer0() {
  if (const Family_Inteface* village = Family_Inteface::getInstance()) village->map->resetBuildPlayer();
}

void Family_Map::resetBuildPlayer() {
  constexpr int noType = -999;
  for (int slot = 0; slot < slots; ++slot) {
    const Plot& plot = kPlots[slot];
    const int type = slot + 1;
    const int level = plot.grows ? ownFamily().levelOf(type) : Family_MapTitle::kNoLevel;
    UIDovPlayer* building = mapBuild[slot].get();
    building->node->setActive(true);
    if (!building->isInit) building->setText("Fm_MapBuilding");
    const int plainFrame = slot == portal ? 0 : 1;
    building->setActionFrame(slot, plot.grows ? level : plainFrame);
    if (slot == mapTitle.size()) mapTitle.add(addChild(node.get(), buildTitle.get())->get<Family_MapTitle>());
    mapTitle[slot]->node->setActive(slot != portal);
    mapTitle[slot]->setBuildLink(building->node.get());
    mapTitle[slot]->setInfo(plot.grows ? type : noType, level, Lan::familyBuilds[type], plot.titleY, plot.titleX);
  }
  const int inWork = ugradTypeFFFF != -1 ? ugradTypeFFFF : ownFamily().building->upgradeType;
  buildSkel->node->setActive(inWork != -1);
  if (inWork != -1) showConstruction(inWork);
  fitTouchAreas();
}

// Shows the builders at work. One more frame of the building's picture gives their position and size.
void Family_Map::showConstruction(int buildType) {
  constexpr int siteFrame = 13, hallWork = 9, poolWork = 10, otherWork = 11;
  constexpr Vec2 halfSite{188, 121};
  const int slot = buildType - 1;
  UIDovPlayer* building = mapBuild[slot].get();
  building->setActionFrame(slot, siteFrame);
  building->node->setActive(false);
  const Frame& site = *building->curFrame;

  Node* work = buildSkel->node.get();
  work->setPosition({site.locx[0] + halfSite.x, -halfSite.y - site.locy[0]});
  work->setScale({site.moduleScaleX[0], site.moduleScaleY[0], 1});
  buildSkel->setdepth(building->depth());
  int action = otherWork;
  if (slot == hall) action = hallWork;
  if (slot == wishPool) action = poolWork;
  buildSkel->playAction(action, true);
  work->ensure<Collider>()->size = building->node->get<Collider>()->size;
  touch(work).click.set(this, [=, this](Node*) { tapBuilding(slot); });
}

// Makes the touch areas of the two largest buildings smaller, because they would cover their neighbours. In the
// tutorial some areas are fixed, because it points at them.
void Family_Map::fitTouchAreas() {
  constexpr std::pair<Slot, Rect> lessonsAreas[] = {{bank, {299, -254, 255, 238}},  // middle and size
                                                    {store, {-43, 260, 273, 209}},
                                                    {builders, {677, -122, 257, 256}},
                                                    {houses, {-13, -108, 228, 195}}};
  const auto areaOf = [this](Slot slot) { return mapBuild[slot]->node->get<Collider>(); };
  for (const Slot slot : {hall, houses}) areaOf(slot)->size = areaOf(slot)->size * (2 / 3.0f);
  if (!Story::isFamilyLessonDue()) return;
  scale = 1;
  for (const auto& [slot, area] : lessonsAreas) {
    areaOf(slot)->centre = {area.x, area.y};
    areaOf(slot)->size = {area.width, area.height};
  }
}

// ---- taps

void Family_Map::pressBuilding(Node* building, bool down) {
  constexpr Colour grey{0.69f, 0.69f, 0.69f, 1};
  press(building, down);
  // The building's node has no colour of its own, only its pictures have.
  for (const Ptr<Picture>& picture : building->get<UIDovPlayer>()->texlist) {
    picture->setColour(down ? grey : Colour());
    ColourTween* glow = tween<ColourTween>(picture->node.get(), 1, Colour());
    glow->repeat = Repeat::pingPong;
    glow->setEnabled(down);
  }
}

void Family_Map::tapBuilding(int slot) {
  const bool isUnbuilt = slot != hall && slot != bank && kPlots[slot].grows && ownFamily().levelOf(slot + 1) < 1;
  if (isUnbuilt)
    showBuildTip(slot + 1);
  else
    kPlots[slot].open();
}

void Family_Map::showBuildTip(int buildType) {
  if (!TavrFamilyData::getInstance()->isHadPermission(PomFamilyMember::FAMILY_AUTH_BUILDING))
    return UIHelp::showToast("尚未建造");
  if (buildType == ownFamily().building->upgradeType) return offerToFinish();
  const std::string question = "尚未建造，是否到" + Lan::familyBuilds[builders + 1] + "建造？";
  UIHelp::showTip_NoTitle(question, Lan::but_yes, Lan::but_no, ifConfirmed([] { UIHelp::showFamilyBuild(); }));
}

void Family_Map::offerToFinish() {
  if (Story::isFamilyLessonDue()) ownFamily().building->upgradeOverTime = ServerTime::now() + 8 * kHour;
  tipAddSPeed = offerToFinishBuilding();
}

}  // namespace game
