#include "ui/blocks/cells/reward_item_count.h"

#include "api/pop_ups.h"
#include "api/staff.h"
#include "device/sound_eventer.h"
#include "engine/scene/clock.h"
#include "engine/touch/touch.h"
#include "model/beans/records.h"
#include "model/beans/tasks/activity.h"
#include "player/user_bean.h"
#include "resources/res_manager.h"
#include "ui/blocks/cells/holdings.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_untils.h"
#include "ui/core/user_info.h"

namespace game {

static constexpr int kAnythingRow = 12;  // row of `Type_IconDef`, and frame of the picture

// ---- set-up

static Node* badgeOf(const Ptr<Sprite>& frame) { return frame->node->child("count"); }

void RewardItem_Count::onCreate() {
  label_Count = node->child<Label>("Label_Count");
  bgs = List<Ptr<Sprite>>();
  for (int quality = 0; quality < kQualities; ++quality) {
    bgs.add(qualityFrame(node.get(), quality)->get<Sprite>());
    badgeOf(bgs.last())->setActive(false);
  }
  obj_Selected = node->child("Selected");
  obj_SeleFlag = obj_Selected->child("Flag");
  obj_Selected->setActive(false);
  paintNode = PrefabLoader::addUIDovPlayer(node.get(), true);
  touch(paintNode->node.get()).press.add(this, &RewardItem_Count::onEvent_Icon);
  for (Node* tapped : {paintNode->node.get(), node.get()})
    touch(tapped).click.add(this, &RewardItem_Count::onEvent_Selected);
  SoundEventer::add_But_ClickSound(node.get());
}

void RewardItem_Count::onShow() {
  if (paintNode && paintNode->agdata) paintNode->paintforce();
}

// ---- contents of the cell

void RewardItem_Count::initItem(const Ref<GridItem_Data>& data) {
  temp = data.as<RewardItem_Count_Data>();
  updateCount = temp->updateCount;
  isShowCountAndRemain = temp->isShowCountAndRemain;
  setReward(temp->bean, temp->callIntObj);
  id = temp->id;
  giftlianjiflag = temp->giftlianjiflag;
}

void RewardItem_Count::setReward(const Ref<RewardBean>& item, callbackIntObj onTap) {
  if (bean && bean->type == TYPE_ANYTHING)  // the question mark has replaced the handler for presses
    touch(paintNode->node.get()).press.set(this, &RewardItem_Count::onEvent_Icon);
  bean = item;
  callIntObj = std::move(onTap);
  setQuality(bean);
  updateCountLabel(bean->finalSum);
  showIcon();
}

void RewardItem_Count::showIcon() {
  paintNode->setShowRectLimit(90);
  paintNode->node->setPosition({0, 0});
  if (bean->type == TYPE_ANYTHING) {
    UIUntils::initPlayerNode(paintNode, "Icon_Type", 1, kAnythingRow);
    PlayerPushShowHandler::addClickShow(kAnythingRow, paintNode->node.get(), nullptr);
  } else {
    UIUntils::initPlayerNode(paintNode, bean->type, bean->id, /*isUseImgs=*/false, /*staffwaketest=*/false);
    centreIcon();
  }
  paintNode->setDepth(8);
}

// Some pictures stand on their anchor instead of being centred on it.
void RewardItem_Count::centreIcon() {
  const Ref<DovCollisionArea> area = paintNode->curFrame ? paintNode->curFrame->getRectangle() : nullptr;
  if (!area) return;
  const bool isHalved = ResManager::halftexflag && paintNode->agdata->ag->drawsFromAtlas(paintNode.get());
  const float height = area->height * (isHalved ? 2 : 1);
  paintNode->node->setPosition({0, paintNode->node->scale().x * (height / 2 + area->y)});
}

void RewardItem_Count::setQuality(const Ref<RewardBean>& item) {
  const int quality = item->getItemQuality();
  for (int i = 0; i < bgs.size(); ++i) bgs[i]->node->setActive(i == quality);
  if (quality >= 0 && quality < bgs.size()) {
    showBg = bgs[quality];
    sprite_Count = badgeOf(showBg)->get<Sprite>();
    const bool counts = !temp || temp->isShowCount;
    sprite_Count->node->setActive(counts);
    label_Count->node->setActive(counts);
  }
  setQualityFont();
}

void RewardItem_Count::setQualityFont() {
  static constexpr int greyStyle = 41, size = 30;
  if (isGray) return UIUntils::setLabelEffect(label_Count.get(), greyStyle, size);
  const int quality = bean->getItemQuality();
  if (quality >= 0 && quality < kQualities) UIUntils::setLabelEffect(label_Count.get(), kStyleOfQuality[quality], size);
}

// The badge grows to the left.
void RewardItem_Count::updateCountLabel(int64_t count) {
  constexpr int margins = 20, y = -39;
  if (isShowCountAndRemain) {
    const int64_t owned = getSum(bean->type, bean->id);
    const int64_t needed = bean->getSum();
    label_Count->setEffect(LabelEffect::none);
    label_Count->setText((owned < needed ? "[ff0000]" : "[388a3e]") + UIUntils::toShortCount(owned) + "/[5C6C88]" +
                         UIUntils::toShortCount(needed));
  } else {
    label_Count->setText(UIUntils::toShortCount(count));
  }
  fitAmountBadge(sprite_Count.get(), *label_Count, margins, y);
}

void RewardItem_Count::setShowCount(bool flag) {
  for (const Ptr<Sprite>& frame : bgs) badgeOf(frame)->setActive(flag);
  label_Count->node->setActive(flag);
}

void RewardItem_Count::setGray(bool flag) {
  isGray = flag;
  const Colour tone = flag ? UIUntils::kGrey : Colour();
  paintNode->setColor(tone);
  for (const Ptr<Sprite>& sprite : {showBg, sprite_Count})
    if (sprite) sprite->setColour(tone);
  if (flag) return UIUntils::setLabelEffect(label_Count.get(), 40, 24);
  setQualityFont();
}

// ---- selecting the cell

void RewardItem_Count::setOpenSelectMode() {
  obj_Selected->setActive(true);
  setSelected(false);
}

void RewardItem_Count::setSelected(bool flag) {
  isSelected = flag;
  obj_SeleFlag->setActive(flag);
}

// ---- what the player owns

std::optional<int64_t> heldCurrency(int type) {
  const Ref<UserBean> user = UserBean::own();
  switch (type) {
    case Statics::TYPE_COINS: return user->getCoins();
    case Statics::TYPE_CRYSTALS: return user->getCrystals();
    case Statics::TYPE_FRIENDSHIP: return user->getFriendshipValue();
    case Statics::TYPE_POPULARITY: return user->getGp();
    default: return std::nullopt;
  }
}

int64_t RewardItem_Count::getSum(int type, int itemId) const {
  if (const auto held = heldCurrency(type)) return *held;
  const Ref<UserBean> user = UserBean::own();
  if (type != Statics::TYPE_GIFT) return user->getItemSum(type, itemId);
  const Ref<GiftBean> presents = user->gameData->getGift(bean->id);
  return presents ? presents->sum : 0;
}

bool RewardItem_Count::isEngroy() const { return getSum(bean->type, bean->id) >= bean->getSum(); }

int64_t RewardItem_Count::shownAmount() {
  if (!updateCount) return bean->finalSum;
  if (bean->type == Statics::TYPE_SCORE) return temp->pomActive->score;
  const int64_t owned = getSum(bean->type, bean->id);
  // Update the amount of presents, too: onFrame() removes the cell when none are left.
  if (bean->type == Statics::TYPE_GIFT) bean->setSum(int(owned));
  return owned;
}

void RewardItem_Count::onFrame() {
  GridItem::onFrame();
  if (!bean) return;
  const Ptr<Node> cell = node;
  GridAdapter* presents = GiftList::uiGrid();
  if (presents && bean->finalSum < 1) presents->removeItem(this);
  if (!cell) return;  // the list has destroyed this cell
  updateCountLabel(shownAmount());
  if (pressflag1 && isBubbleDue_) awaitBubble();
  givegift();
}

// ---- touching the cell

void RewardItem_Count::onEvent_Selected(Node*) {
  if (callIntObj) callIntObj(id, bean);
}

void RewardItem_Count::onEvent_Icon(Node* pressed, bool state) {
  if (!bean || bean->type == Statics::TYPE_ART || bean->type == TYPE_ANYTHING || !pressflag) return;
  isHeld_ = state;
  heldFor_ = sinceRepeat_ = 0;
  isBubbleDue_ = state && pressflag1;
  if (!isBubbleDue_) return explainWhilePressed(bean, pressed, state);
  untilBubble_ = 0.5f;
  offsetAtPress_ = listOffset();
}

float RewardItem_Count::listOffset() const {
  const ScrollView* view = node->nearest<ScrollView>();
  return view ? view->node->position().x : 0;
}

void RewardItem_Count::awaitBubble() {
  constexpr float scrolling = 20;
  untilBubble_ -= Clock::frameTime();
  const bool hasScrolled = std::abs(listOffset() - offsetAtPress_) > scrolling;
  isBubbleDue_ = !hasScrolled && untilBubble_ >= 0;
  if (!hasScrolled && !isBubbleDue_) UIHelp::showPlayerPushShow(bean, paintNode->node.get(), false);
}

// Gives one present after the other while the cell is held down. This works only on days on which the player isn't
// asked about each present.
void RewardItem_Count::givegift() {
  constexpr float begins = 1, every = 0.2f;  // seconds until the first present, and between two
  if (!giftlianjiflag || !isHeld_ || !GiftList::isUI()) return;
  if (!UIUntils::isSilent(UIUntils::giftTipDay)) return;
  heldFor_ += Clock::frameTime();
  if (heldFor_ <= begins) return;
  sinceRepeat_ += Clock::frameTime();
  if (sinceRepeat_ <= every) return;
  sinceRepeat_ = 0;
  if (callIntObj) callIntObj(id, bean);
}

}  // namespace game
