#include "dispatch/explore/area_screen.h"

#include "defs/numbers/unlock_levels.h"
#include "device/sound_eventer.h"
#include "dispatch/errands.h"
#include "engine/draw/window.h"
#include "text/names/general.h"
#include "text/names/trade.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/texture_manager.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

void UIHelp::showPublicity() {
  if (UserBean::own()->getRestaurantLevel() < PellixStatic::LOCK_LV_EXPULISH)
    return showToast(filled(textOf(DialogText::exploringOpensAt), PellixStatic::LOCK_LV_EXPULISH));
  if (auto* screen = open<PublicityInteface>(prefab_Publicity)) screen->initData();
}

// ---- the map

// Scales a node with the map. The map is enlarged until it covers the screen, which cuts off its edges, so nodes near
// the edges are moved inwards. `reach` is the distance from the node's position to the end of its text or picture.
static void growInSight(Node* node, Vec2 reach) {
  AdaptiveUI::adjustAdapter(node, AdaptiveType::TYPE_GameObject_KEEPRATIO);
  const Vec2 last = Window::units() * 0.5f - reach * node->scale().x;
  node->setPosition({std::clamp(node->position().x, -last.x, last.x), std::clamp(node->position().y, -last.y, last.y)});
}

void PublicityInteface::onCreate() {
  constexpr int park = 2;  // its pond is broader than its name
  instance = this;
  setFullState(true);
  setClickOutZoneClose(false);
  auto* map = node->child<Picture>("BG/Texture");
  map->setTexture(TextureManager::loadImageJpg(bgPath));
  AdaptiveUI::adjustAdapter(map->node.get(), AdaptiveType::TYPE_BG_KEEPRATIO);
  for (int id = 0; id < Explore::datas.size(); ++id) {
    Node* area = node->child("Zone/ZoneItem" + std::to_string(id));
    growInSight(area, {id == park ? 166.f : 130.f, 120});
    SoundEventer::add_But_ClickSound(area->child("BG"));
    areaList.add(area->get<PublicityItem>());
  }
  Node* close = node->child("close");
  SoundEventer::add_But_ClickClose(close);
  AdaptiveUI::adjustAdapter(close, AdaptiveType::TYPE_TL);
  touch(close).click.set(this, [this](Node*) { UIHelp::removeNotification(this); });
  growInSight(node->child("Zone/zz1"), {200, 54});
  growInSight(node->child("Zone/zz2"), {70, 100});
}

void PublicityInteface::onDestroy() { TextureManager::releaseTexture(bgPath); }

void PublicityInteface::initData() {
  for (int id = 0; id < Explore::datas.size(); ++id) {
    const Ref<ExploreBean> area = Explore::datas[id];
    areaList[id]->setExploreBean(id, UserBean::own()->getExploreSequence(area->Id), area);
  }
}

void PublicityInteface::refreshIfOpen() {
  if (instance) instance->initData();
}

// ---- one area

void PublicityItem::onCreate() {
  obj_Lock = node->child("Lock");
  label_Lock = obj_Lock->child<Label>("Label");
  label_LockTitle = obj_Lock->child<Label>("Label_Title");
  obj_Normal = node->child("Normal");
  label_Title = obj_Normal->child<Label>("Label_Title");
  label_Lv = obj_Normal->child<Label>("Label_Lv");
  label_Time = obj_Normal->child<Label>("Di/Label_Time");
  label_State = obj_Normal->child<Label>("Di/Label_State");
  obj_FinishFlag = label_State->node->child("Sprite");
  obj_NormalBG = node->child<Picture>("BG/Texture");
  obj_LightBG = node->child<Picture>("BG/Texture1");
  showPressed(false);
  touch(node->child("BG")).press.add(this, [this](Node*, bool down) { showPressed(down); });
  touch(node->child("BG")).click.set(this, &PublicityItem::onEvent_Click);
}

void PublicityItem::showPressed(bool isPressed) {
  obj_NormalBG->node->setActive(!isPressed);
  obj_LightBG->node->setActive(isPressed);
}

void PublicityItem::setExploreBean(int area, const Ref<ExploreSequence>& run, const Ref<ExploreBean>& row) {
  id = area;
  esBean = run;
  def = row;
  refresh();
}

void PublicityItem::refresh() {
  if (!def) return;
  const bool showsLock = !esBean && isLocked();
  const bool isRunning = esBean && !isFinished();
  for (const Ptr<Picture>& picture : {obj_NormalBG, obj_LightBG})
    picture->setColour(showsLock ? UIUntils::kGrey : Colour{1, 1, 1, 1});
  obj_Lock->setActive(showsLock);
  obj_Normal->setActive(!showsLock);
  if (showsLock) {
    label_LockTitle->setText(def->Name);
    label_Lock->setText(filled(textOf(AreaText::opensAt), Explore::datas[def->UnlockSpace]->Name, def->unlockLevel));
  }
  label_Title->setText(def->Name);
  label_Lv->setText(UIUntils::levelText(shownLevelOf(id)));
  label_Time->node->setActive(isRunning);
  if (isRunning) label_Time->setText(UIUntils::timeText(Errands::timeUntil(esBean->getFinishTime())));
  label_State->node->setActive(!isRunning);
  label_State->setText(isFinished() ? Lan::but_Finish : textOf(AreaText::isIdle));
  obj_FinishFlag->setActive(isFinished());
}

// Refreshes the map even if collecting was refused, because the run may not exist any more.
void PublicityItem::onEvent_Click(Node*) {
  if (isFinished())
    return NetSender::sendGetExploreReward(esBean, def, [](int) { PublicityInteface::refreshIfOpen(); }, {});
  if (isLocked()) return UIHelp::showToast(textOf(AreaText::isLocked));
  UIHelp::showPublicityReadyDialog(esBean, def);
}

}  // namespace game
