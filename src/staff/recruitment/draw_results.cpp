#include "staff/recruitment/draw_results.h"

#include "api/pop_ups.h"
#include "api/recruitment.h"
#include "common/logger.h"
#include "defs/rows/staff.h"
#include "device/jni_handler.h"
#include "device/project_setting.h"
#include "device/sound_eventer.h"
#include "engine/motion/sequence.h"
#include "model/beans/lists.h"
#include "model/girls/staff_bean.h"
#include "player/user_bean.h"
#include "requests/net_sender.h"
#include "text/lan.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

static constexpr int kCardGrounds = 6, kStarsOnCard = 5, kCardIconSize = 100, kCardIconDepth = 4;
static constexpr float kCardMove = 0.2f;  // seconds

// ---- the dialog with all cards

StaffRecruitShowInteface* UIHelp::showStaffRecruitShow(const List<Ref<Record>>& listBean) {
  const char* layout = listBean.size() > 1 ? "Staff/StaffRecruit10Show" : "Staff/StaffRecruit1Show";
  auto* results = open<StaffRecruitShowInteface>(layout, true, 0.5f);
  results->setStaffCardList(listBean);
  return results;
}

Node* Recruitment::resultScreen() {
  const auto* results = StaffRecruitShowInteface::getInstance();
  return results ? results->node.get() : nullptr;
}

void Recruitment::expectGirlWithoutDraw() { StaffRecruitShowInteface::limaflag = false; }

void StaffRecruitShowInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  setClickOutZoneClose(false);
  obj_present = node->child("CardList");
  recuritItem = PrefabLoader::getPrefab("Staff/StaffRecruitItem");
}

static bool isFurniture(const Record& entry) {
  const auto* item = dynamic_cast<const RewardBean*>(&entry);
  return item && GameData::getFurnitureDef(item->type, item->id);
}

void StaffRecruitShowInteface::onStart() {
  Label* title = node->child<Label>("Title/Title");
  UIUntils::setLabelEffect(title, 24, 30);
  // If there is nothing but furniture, it was drawn from the capsule machine, so the title names that.
  if (countWith(listBean, isFurniture) == listBean.size()) title->setText("扭蛋结果");
  panelDepth = node->get<Panel>()->depth();
  startShow();
}

void StaffRecruitShowInteface::startShow() {
  while (limaflag && cardLists.size() < listBean.size()) addCard(false);
  if (cardLists.size() < listBean.size()) return addCard(true);
  if (wayOut) return;
  if (poolEntry) DialogPool::removeDialog(poolEntry);
  explainSecondGirl();
  wayOut = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0,
                                   listBean.size() > 1 ? -275 : -175, [this](Node*) { confirm(); })
               ->node;
}

void StaffRecruitShowInteface::explainSecondGirl() {
  for (const Ref<Record>& entry : listBean) {
    const auto* girl = dynamic_cast<const StaffBean*>(entry.get());
    if (!girl || UserBean::own()->girls.getStaffListById(girl->getId(), false).size() < 2) continue;
    return node->child<Label>("Hint")->setText("又来一位" + girl->getName() + "：能一起上班，也能帮人升星");
  }
}

void StaffRecruitShowInteface::addCard(bool animated) {
  const int index = cardLists.size(), count = listBean.size();
  auto* card = addChild(obj_present.get(), recuritItem.get())->get<StaffRecruitCard>();
  card->node->setActive(true);
  cardLists.add(card);
  const auto set = animated ? &StaffRecruitCard::setStaffBean : &StaffRecruitCard::setStaffBean2;
  (card->*set)(listBean[index], panelDepth + index + 1, getItemPosition(index, count), count == 1);
}

Vec3 StaffRecruitShowInteface::getItemPosition(int index, int count) {
  constexpr int kInARow = 5, kColumn = 170, kRow = 190;
  if (count < 2) return {};
  return {float((index % kInARow - kInARow / 2) * kColumn), float(index / kInARow * -kRow)};
}

void StaffRecruitShowInteface::confirm() {
  if (stage != Stage::open) return;
  instance = nullptr;
  UIHelp::removeNotification(this);
  ProjectSetting::setFps(ProjectSetting::usualFps);
  UIHelp::showRecuritAnimation(false);
}

static bool isNewSsrGirl(const Record& entry) {
  const auto* girl = dynamic_cast<const StaffBean*>(&entry);
  return girl && girl->getDef()->Rare == StaffRareDef::STAFF_RARE_SSR;
}

void StaffRecruitShowInteface::onDestroy() {
  ProjectSetting::setFps(ProjectSetting::usualFps);
  if (anyWith(listBean, isNewSsrGirl)) JniHandler::getInstance()->rateTo5Star();
}

// ---- one card

Ref<StaffBean> girlIn(const Ref<Record>& entry) {
  if (dynamic_cast<StaffBean*>(entry.get())) return entry.as<StaffBean>();
  const int staffId = entry.as<RewardBean>()->getPieceStaffId();
  Logger::Log("物品的碎片id=====" + std::to_string(staffId));
  const bool isRare = staffId >= 0 && StaffDef::getRare(staffId) != StaffRareDef::STAFF_RARE_N;
  return isRare ? NetSender::recordOfNewGirl(staffId) : nullptr;
}

void StaffRecruitCard::onCreate() {
  panel = node->get<Panel>();
  texture = node->child("Texture");
  obj_light = node->child("Light");
  obj_Item = node->child("BG");
  label_Name = node->child<Label>("Name");
  label_Quality = node->child<Label>("Quality");
  label_Count = obj_Item->child<Label>("Count");
  starPresent = obj_Item->child("Star");
  for (int i = 0; i < kCardGrounds; ++i) bgs.add(obj_Item->child("W" + std::to_string(i)));
  for (int i = 0; i < kStarsOnCard; ++i) starList.add(starPresent->child("Star" + std::to_string(i)));
  paintNode = PrefabLoader::addUIDovPlayer(obj_Item.get(), true);
  touch(paintNode->node.get()).press.add(this, &StaffRecruitCard::pressIcon);
  touch(texture.get()).click.add(this, &StaffRecruitCard::tapBack);
}

void StaffRecruitCard::setStaffBean(const Ref<Record>& bean, int depth, Vec3 endPos, bool isOnlyRoll) {
  show(bean, depth, endPos, isOnlyRoll, true);
}

void StaffRecruitCard::setStaffBean2(const Ref<Record>& bean, int depth, Vec3 endPos, bool isOnlyRoll) {
  show(bean, depth, endPos, isOnlyRoll, false);
}

void StaffRecruitCard::show(const Ref<Record>& entry, int depth, Vec3 place, bool isAlone, bool animated) {
  bean = entry;
  endPos = place;
  isOnlyRoll = isAlone;
  panel->setDepth(depth);
  paintNode->setShowRectLimit(kCardIconSize);
  const bool isItem = !dynamic_cast<StaffBean*>(bean.get());
  if (const Ref<StaffBean> girl = girlIn(bean)) return showStaffAnimation(girl, isItem, animated);
  showRollItemAnimation(bean.as<RewardBean>(), animated);
}

void StaffRecruitCard::showStaffAnimation(const Ref<StaffBean>& staff, bool isByPiece, bool animated) {
  texture->setActive(false);
  hideOrnaments();
  if (isByPiece)
    initRollItem(bean.as<RewardBean>());
  else
    showGirl(*staff);
  if (!animated) return lieInPlace();
  if (staff->getDef()->Rare < StaffRareDef::STAFF_RARE_R) return land();
  obj_Item->setActive(false);
  const auto entranceIsOver = [card = Ptr<StaffRecruitCard>(this)](int) {
    if (card) card->land();
  };
  UIHelp::showStaffRecruitStaffAnimation(staff, entranceIsOver, isByPiece, bean);
}

void StaffRecruitCard::showRollItemAnimation(const Ref<RewardBean>& item, bool animated) {
  initRollItem(item);
  hideOrnaments();
  if (!animated) return lieInPlace();
  SoundEventer::play(SoundEventer::snd_roll_normal);
  land();
}

void StaffRecruitCard::hideOrnaments() {
  obj_light->setActive(false);
  label_Quality->node->setActive(false);
}

void StaffRecruitCard::lieInPlace() {
  obj_Item->setActive(true);
  node->setPosition(endPos);
}

// While the card still shows its back, `isPlaying` stays true. Otherwise a tap on the card would add the next card a
// second time.
void StaffRecruitCard::land() {
  lieInPlace();
  obj_Item->setScale(1.5f);
  Sequence::on(this).scale(obj_Item.get(), 1, kCardMove).call([this] {
    isPlaying = texture->active();
    Logger::Log("展示完毕");
    nextCard();
  });
}

void StaffRecruitCard::nextCard() {
  if (auto* results = StaffRecruitShowInteface::getInstance()) results->startShow();
}

// ---- the front of a card

void StaffRecruitCard::showGirl(const StaffBean& girl) {
  label_Name->setText(girl.getName());
  setStar(girl.getStar());
  setQuality(girl.getDef()->Rare);  // as on her shards; the quality of every new girl is the lowest
  UIUntils::initPlayerNode(paintNode, "Icon_Staff", 0, girl.getId());
  paintNode->setDepth(kCardIconDepth);
  sprite_Count->node->setActive(false);
  label_Count->node->setActive(false);
}

void StaffRecruitCard::initRollItem(const Ref<RewardBean>& item) {
  starPresent->setActive(false);
  setQuality(RewardBean::getItemQuality(item->type, item->id));
  UIUntils::initPlayerNode(paintNode, item->type, item->id);
  paintNode->setDepth(kCardIconDepth);
  label_Name->setText(item->getItemName());
  label_Count->node->setActive(true);
  updateCountLabel(item->finalSum);
}

void StaffRecruitCard::setStar(int star) {
  starPresent->setActive(true);
  for (int i = 0; i < starList.size(); ++i) starList[i]->setActive(i < star);
}

// A quality that has no background gets the nearest one.
void StaffRecruitCard::setQuality(int index) {
  const int shown = std::clamp(index, 0, kCardGrounds - 1);
  for (int i = 0; i < bgs.size(); ++i) bgs[i]->setActive(i == shown);
  sprite_Count = bgs[shown]->child<Sprite>("count");
  sprite_Count->node->setActive(true);
  if (shown == index) UIUntils::setLabelEffect(label_Count.get(), kStyleOfQuality[index], 24);
}

void StaffRecruitCard::updateCountLabel(int count) {
  constexpr int margins = 16, y = -55;
  label_Count->setText(UIUntils::toShortCount(count));
  fitAmountBadge(sprite_Count.get(), *label_Count, margins, y);
}

// ---- touching a card

void StaffRecruitCard::pressIcon(Node* icon, bool isDown) {
  const auto* item = dynamic_cast<RewardBean*>(bean.get());
  if (!item) return;
  if (isDown)
    UIHelp::showPlayerPushShow(make<RewardBean>(item->type, item->id, 0), icon, false);
  else
    PlayerPushShow::closeDialog();
}

void StaffRecruitCard::tapBack(Node*) {
  if (isPlaying) return;
  isPlaying = true;
  hideOrnaments();
  texture->setActive(false);
  Sequence::on(this).wait(kCardMove).move(node.get(), endPos, kCardMove).call([this] { nextCard(); });
}

}  // namespace game
