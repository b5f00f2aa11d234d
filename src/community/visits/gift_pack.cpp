#include "community/visits/gift_pack.h"

#include "api/friends.h"
#include "api/story.h"
#include "community/visits/gift_picker.h"
#include "community/visits/visit_requests.h"
#include "defs/numbers/statics.h"
#include "defs/rows/sensitive_words.h"
#include "defs/rules/names.h"
#include "engine/values/texts.h"
#include "model/rules/visit_rules.h"
#include "player/user_info_bean.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "ui/blocks/dialogs/close_after_success.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

GiveGiftInterface* UIHelp::showGiveGift(int friendID) {
  auto* dialog = open<GiveGiftInterface>("Visit/GiveGift");
  if (dialog) dialog->setFriendId(friendID);
  return dialog;
}

void Visits::addFreeGift(GiveGiftInterface* dialog, const Ref<Mail>& mail) { dialog->addFreeGift(mail); }

// ---- opening and closing

void GiveGiftInterface::onCreate() {
  instance = this;
  setShowAnim(true);
  input->limit = VisitRules::kLongestGreeting;
  addCloseButton(400, 336);
  but_GiveIn = PellixButtonCurrency::addButton(node->child("BottomWord"), BUTTON_TYPE::NORMAL,
                                               BUTTON_CURRENCY::CRYSTALS, textOf(FlowerText::give), 282, -15,
                                               [this](Node* button) { onEvent_but_GiveIn(button); });
  but_GiveIn->node->name = "Give";
}

void GiveGiftInterface::setFriendId(int friendId) {
  this->friendId = friendId;
  beans.clear();
  NetSender::sendGetUserInfos(friendId, [dialog = Ptr(this)](const UserInfoList& found) {
    if (!dialog || found.empty()) return;
    dialog->info = UserBean::own()->friends.takeProfile(found.first());
    dialog->gender = found.first()->gender;
  });
}

void GiveGiftInterface::onStart() {
  initList();
  Story::loadlua("tut_FriendGift.lua");
}

void GiveGiftInterface::uiUpdate() {
  if (UserBean::own()) label_BoughtCrystal->setText(std::to_string(UserBean::own()->gameData->getBoughtCrystals()));
}

void GiveGiftInterface::closeDialog(Node* obj) {
  DialogBehaviour::closeDialog(obj);
  instance = nullptr;
}

// ---- the gifts in the pack

static bool isFull(const List<Ref<RewardBean>>& pack) { return pack.size() >= Statics::MAX_SEND_FRIEND_GIFT_SUM; }

int GiveGiftInterface::getTotalPrice() const { return VisitRules::priceOfPack(beans); }

void GiveGiftInterface::initList() {
  grid->clear();
  for (const Ref<RewardBean>& gift : beans) addRow(gift);
  if (!isFull(beans)) addRow(nullptr);
  grid->repositionNow();
  refreshBottom();
  uiUpdate();
}

void GiveGiftInterface::addRow(const Ref<RewardBean>& gift) {
  Node* row = addChild(grid->node.get(), item.get());
  row->setActive(true);
  row->get<GiveGiftItem>()->setBean(gift);
}

void GiveGiftInterface::addItem(const Ref<RewardBean>& obj) {
  if (isFull(beans)) return UIHelp::showToast(textOf(GiftText::isFull));
  beans.add(obj);
  UIHelp::showToast(filled(textOf(GiftText::wasAdded), beans.size()));
  if (auto* picker = GiveGiftPickDialog::getInstance(); picker && isFull(beans)) UIHelp::removeNotification(picker);
  initList();
}

void GiveGiftInterface::removeItem(const Ref<RewardBean>& obj) {
  beans.remove(obj);
  initList();
}

void GiveGiftInterface::onEvent_but_GiveIn(Node*) {
  if (beans.empty()) return UIHelp::showToast(textOf(GiftText::chooseFirst));
  if (const std::string fault = faultOfText(input->text()); !fault.empty()) return UIHelp::showToast(fault);
  if (UserBean::own()->gameData->getBoughtCrystals() < getTotalPrice()) return Tip::showBuyCurrency();
  const callbackInt sent = closeAfterSuccess(this, [done = callInt] { callBack(done, Callback::SUCCESS); });
  NetSender::sendSendGiftToFriend(beans, friendId, SensitiveWords::replaceIllegalWord(input->text()), {0}, false, mail,
                                  sent);
}

// ---- one place in the pack

void GiveGiftItem::setBean(const Ref<RewardBean>& def) {
  this->def = def;
  but_Add->setActive(!def);
  but_Reduce->setActive(bool(def));
  label_Title->setText(def ? def->getItemName() : Lan::add);
  Label_Count->setText("x" + std::to_string(def ? def->finalSum : 0));
  if (!def) return;
  paintNode->setShowRectLimit(130);
  UIUntils::initPlayerNode(paintNode, def->type, def->id)->setDepth(8);
}

void GiveGiftItem::onEvent_but_Add(Node*) {
  UIHelp::showGiveGiftPickDialog()->setCallBack([](const Ref<Record>& gift) {
    if (auto* pack = GiveGiftInterface::getInstance()) pack->addItem(gift.as<RewardBean>());
  });
}

void GiveGiftItem::onEvent_but_Reduce(Node*) {
  if (auto* pack = GiveGiftInterface::getInstance(); pack && def) pack->removeItem(def);
}

}  // namespace game
