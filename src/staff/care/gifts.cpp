/*
 * Lets the player choose a present from a list and shows hearts over the girl who got one. A tap
 * on a cell goes through selectedGift(), which puts the question, and give(), which sends the
 * request; the id of the present then goes back to whoever opened the list through `callInt`.
 * `instance` points to the open list and is what the static helpers rely on. The effect is
 * independent of the list: it is created as a dialog or under a node, setStaffBean() must follow
 * at once to fill it and start its motion, and the end of that motion closes it.
 */
#include "staff/care/gifts.h"

#include "api/story.h"
#include "defs/numbers/statics.h"
#include "defs/rows/shops.h"
#include "engine/values/texts.h"
#include "model/beans/records.h"
#include "model/girls/staff_bean.h"
#include "player/user_bean.h"
#include "restaurant/actors/jia_ju.h"
#include "restaurant/actors/mao.h"
#include "restaurant/actors/people.h"
#include "restaurant/effects/icons.h"
#include "restaurant/scene/map_layer.h"
#include "staff/care/care_requests.h"
#include "text/names/general.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/user_info.h"

namespace game {

// ---- the list of presents

GiftListInteface* UIHelp::showGiftList(const Ref<StaffBean>& staffBean, callbackInt callInt, bool isUI) {
  // If the dialog can't be opened, `callInt` is dropped and not called, not even with -1.
  auto* dialog = open<GiftListInteface>("GiftList");
  if (!dialog) return nullptr;
  TutoriaInteface::object_giftDialog = dialog->node;
  dialog->setStaffBean(staffBean, isUI);
  dialog->setCallback(std::move(callInt));
  return dialog;
}

// Null while no list is open: `instance` is set in onCreate() and cleared in closeDialog().
GridAdapter* GiftList::uiGrid() {
  return GiftListInteface::instance ? GiftListInteface::instance->uiGrid.get() : nullptr;
}
bool GiftList::isUI() { return GiftListInteface::instance && GiftListInteface::instance->isUI; }

void StaffScreen::closeGiftList() {
  if (GiftListInteface* dialog = GiftListInteface::getInstance()) dialog->closeDialog(nullptr);
}

void GiftListInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(392, 237);
  uiGrid = node->child<GridAdapter>("ScrollView/UIGrid");
  obj_item = PrefabLoader::getPrefab("Tip/RewardItem_Count");
}

void GiftListInteface::setStaffBean(const Ref<StaffBean>& girl, bool onAScreen) {
  staffBean = girl;
  isUI = onAScreen;
}

void GiftListInteface::onStart() {
  GridAdapter::Entries cells;
  // The index in the table is also the id of the gift, so the cells come in the order of the ids.
  // Gifts without a record get no cell.
  for (int id = 0; id < GiftDef::datas.size(); ++id) {
    const Ref<GiftBean> owned = UserBean::own()->gameData->getGift(id);
    if (!owned) continue;
    const auto cell = make<RewardItem_Count_Data>();
    cell->bean = make<RewardBean>(Statics::TYPE_GIFT, id, owned->sum);
    cell->updateCount = cell->giftlianjiflag = true;
    cell->callIntObj = [this](int, const Ref<Record>& present) { selectedGift(present.as<RewardBean>()); };
    cells.add(cell);
  }
  refill(*uiGrid, cells, obj_item);
  uiGrid->sayWhenEmpty("外出宣传和外卖订单会带回礼物");
}

void GiftListInteface::selectedGift(const Ref<RewardBean>& bean) {
  const auto& words = rowOf(DialogText::reallyGive);
  // The answer may come when the list is already gone, so the list is held by a Ptr and checked.
  // Of the present only the id is kept.
  const auto giveIt = [list = Ptr(this), id = bean->id] {
    if (list) list->give(id);
  };
  UIHelp::askUnlessSilent(UIUntils::giftTipDay, UIUntils::setgiftTipDay, replaced(words[0], "{0}", bean->getItemName()),
                          words[1], words[2], giveIt);
}

void GiftListInteface::give(int giftId) {
  // The reply can arrive after the list was closed. Then either the Ptr or the emptied `callInt`
  // stops the report. `given` is a copy, so the callback may close the list, which empties
  // `callInt`, while it is still running.
  NetSender::sendSendGife2(staffBean, giftId, extraEffect, isUI, [dialog = Ptr(this), giftId](int) {
    if (const callbackInt given = dialog ? dialog->callInt : callbackInt()) given(giftId);
  });
}

// `callInt` is taken out before it is called, because it may close the list itself.
void GiftListInteface::closeDialog(Node*) {
  // Since `callInt` is empty from here on, a second call of this method doesn't report -1 again.
  const callbackInt closed = std::exchange(callInt, {});
  // If a newer list has taken over `instance` in onCreate(), closing this older one must not
  // unregister it.
  if (instance == this) instance = nullptr;
  UIHelp::removeNotification(this);
  if (closed) closed(-1);
}

// ---- the effect of a present

static constexpr const char* kGiftEffect = "Effect/effect_Gift";

static Effect_Gift* giftEffectUnder(Node* parent, Vec3 place, int depth) {
  auto* effect = PrefabLoader::add<Effect_Gift>(parent, kGiftEffect);
  effect->node->setPosition(place);
  PlatformTools::orderPanelDeath(effect->node.get(), depth);
  return effect;
}

// Returns null if the girl can't be seen.
static Effect_Gift* giftEffectOnMap(int64_t uid) {
  // Heights above the figure's own origin. The effect is a child of the figure's node and so moves
  // along with it.
  constexpr float kOverACat = 80, kOverAGirl = 140;
  constexpr int kDelighted = 3, kTicks = 50;
  const MapLayer* map = MapLayer::own();
  if (!map) return nullptr;
  // The cat is looked for first. The girl with the same uid gets the effect and the emotion only
  // if no such cat is active in the scene.
  const Mao* cat = map->getFuWuYuanMao(uid);
  if (cat && cat->node->activeInScene()) return giftEffectUnder(cat->node.get(), {0, kOverACat}, EffectIcons::overAll);
  People* girl = map->getFuWuYuan(uid);
  if (!girl || !girl->node->activeInScene()) return nullptr;
  girl->setEmo(kTicks, kDelighted);
  // A busy girl of this kind can be invisible herself while her furniture stands for her; an
  // effect on her own node would then be in the wrong place. The last condition also guards the
  // pointer that is followed below.
  const bool inFurniture = girl->bigkind == People::PPK_ERLOU && girl->isBusy() && !girl->visible && girl->jiarenjiaju;
  return giftEffectUnder((inFurniture ? girl->jiarenjiaju->node : girl->node).get(), {0, kOverAGirl},
                         EffectIcons::overAll);
}

// Returns null if the dialog didn't open or the girl can't be seen on the map, so callers must
// check the result.
Effect_Gift* UIHelp::showGiftEffect(const Ref<StaffBean>& bean, int add, bool isUI) {
  Effect_Gift* effect = isUI ? open<Effect_Gift>(kGiftEffect, false) : giftEffectOnMap(bean->getUid());
  if (effect) effect->setStaffBean(bean, add, isUI);
  return effect;
}

// Does nothing if the player has left the page, because nobody would see the effect.
void GiftEffect::playUnder(Node* parent, const Ref<StaffBean>& bean, int add) {
  if (!parent->activeInScene()) return;
  // One above the panel that contains `parent`, so that the page doesn't cover the effect.
  giftEffectUnder(parent, {}, Ptr(Panel::of(parent))->depth() + 1)->setStaffBean(bean, add, false);
}

// setStaffBean() uses these parts right after the effect is created, so they have to be found here
// and not in a later step.
void Effect_Gift::onCreate() {
  label = node->child<Label>("effect/Label");
  heartShow = node->child<HeartShow>("star/Hearts");
  tween0Alpha = node->child<AlphaTween>("effect");
  tween0Position = node->child<PositionTween>("effect");
  tween1Alpha = node->child<AlphaTween>("star");
  tween1Position = node->child<PositionTween>("star");
}

void Effect_Gift::setStaffBean(const Ref<StaffBean>& bean, int add, bool asDialog) {
  isUI = asDialog;
  heartShow->setShowValue(bean);
  label->setText("x" + std::to_string(add));
  for (Tween* motion : node->all<Tween>()) motion->play();
  // The movement of the hearts decides how long the effect lives. A tween that takes longer is cut
  // off with it.
  tween1Position->finished.set(this, [this] { closeDialog(nullptr); });
}

// Under a girl's node the effect was added directly and not opened through UIHelp, so it has to
// destroy its node itself.
void Effect_Gift::closeDialog(Node*) {
  if (isUI)
    UIHelp::removeNotification(this);
  else
    destroy(node.get());
}

}  // namespace game
