#include "activity/trees/friends_wishes.h"

#include "activity/trees/tree_requests.h"
#include "common/logger.h"
#include "defs/date.h"
#include "defs/rows/shops.h"
#include "defs/rules/trees.h"
#include "model/player/blocks/various.h"
#include "player/bean_instance.h"
#include "player/user_bean.h"
#include "protocol/trees.h"
#include "text/ctu_tools.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/cells/player_head.h"
#include "ui/blocks/lists/entries.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

WishTreeInterfaceFriend* UIHelp::showWishTreeInterfaceFriend() {
  return open<WishTreeInterfaceFriend>("WishTree/WishTreeInterfaceFriend");
}

WishTreeHelpDialog* UIHelp::showWishTreeHelpDialog(const Ref<PomWishTreeItem>& bean, int index) {
  auto* dialog = open<WishTreeHelpDialog>("WishTree/WishTreeHelpDialog");
  if (dialog) dialog->setdata(bean, index);
  return dialog;
}

WishTreeRecordInterface* UIHelp::showWishTreeRecordInterface(const Ref<X11517Response>& wishTreeLog) {
  auto* dialog = open<WishTreeRecordInterface>("WishTree/WishTreeRecordInterface");
  if (dialog) dialog->setdata(wishTreeLog);
  return dialog;
}

// ---- the host's tree

static UserBean& treesHost() { return *BeanInstance::getInstance()->visitBean; }

static void afterHelpingTheHost(int code) {
  Logger::Log(code == Callback::SUCCESS ? "成功2" : "shibai");
  // Also after a refusal, because then the host's tree has changed.
  if (auto* screen = WishTreeInterfaceFriend::getInstance()) screen->refreshUI();
}

void WishTreeInterfaceFriend::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(585, 259);
  showWishTreeIcon(tree);
  zhenbut = PellixButton::addButton(wishbut.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, "祈福", 0, 0,
                                    [this](Node*) { onEvent_Bless(); });
}

void WishTreeInterfaceFriend::refreshUI() {
  auto& wishes = treesHost().gameData->baseBlock->wishTree->treeItems;
  wishes = rowsWith(wishes, [](auto& wish) { return wish.nowWish < wish.needWish; });
  ButtonState& bless = ButtonState::of(zhenbut);
  if (wishes.empty())
    bless.lack("", "没有愿望");
  else if (ownTrees().canwish(treesHost().getUserId()))
    bless.ready();
  else
    bless.lack("", "今天已祈福");
  const auto entries = entriesHolding(wishes, &WishTreeFriendItem_Data::bean);
  fill(*grid, entries, gridItem.get());
}

void WishTreeInterfaceFriend::onEvent_Bless() {
  if (ButtonState::of(zhenbut).refuses()) return;
  NetSender::sendWishTreeFriendWish(treesHost().getUserId(), afterHelpingTheHost);
}

void WishTreeFriendItem::initItem(const Ref<GridItem_Data>& data) {
  const PomWishTreeItem& wish = *data.as<WishTreeFriendItem_Data>()->bean;
  showWish(wish);
  zuanlabel->setText(std::to_string(WishTreeDef::datas[wish.resId]->Price));
  const int host = treesHost().getUserId();
  songbut->setActive(UserBean::own()->friends.isMyFolloww(host) && UserBean::own()->friends.isMyFans(host));
}

void WishTreeFriendItem::onEvent_Help() {
  const auto entry = gridData.as<WishTreeFriendItem_Data>();
  UIHelp::showWishTreeHelpDialog(entry->bean, entry->index);
}

// ---- fulfilling a wish

void WishTreeHelpDialog::setdata(const Ref<PomWishTreeItem>& wish, int place) {
  bean = wish;
  index = place;
  askedFor = wish->resId;
  const std::string question =
      filled("[777777]是否消耗[388a3e]@钻石x{0}[777777]立即帮助好友完成愿望？", WishTreeDef::datas[wish->resId]->Price);
  label->setText(UIEmojiWrapper::ReplaceEmoji(question), /*emojiEnable=*/true, /*currencyEnable=*/true);
  reward->setReward(wishedItem(wish->resId), {});
  shuilabel->setText(std::to_string(Trees::dewForFinishing(wish->needWish)));
}

void WishTreeHelpDialog::onStart() { CTUTools::tofan(node.get()); }

void WishTreeHelpDialog::onFrame() {
  DialogBehaviour::onFrame();
  chongzhizuanlabel->setText(std::to_string(UserBean::own()->gameData->getBoughtCrystals()));
}

void WishTreeHelpDialog::onEvent_Help() {
  closeDialog(songbut.get());
  NetSender::sendWishTreeFriendFinishWish(treesHost().getUserId(), bean->itemIndex, afterHelpingTheHost, askedFor);
}

// ---- the record

void WishTreeRecordInterface::setdata(const Ref<X11517Response>& response) {
  GridAdapter::Entries entries;
  for (const Ref<PomWishTreeLog>& log : response->wishTreeLog) {
    const auto entry = make<WishTreeRecordItem_Data>();
    entry->bean = log;
    entry->userinfo = firstRow(response->userInfoList, [&](auto& one) { return one.userId == log->activeUserId; });
    if (entry->userinfo) entries.add(entry);
  }
  if (!entries.empty()) UserBean::own()->friends.setWishList(response->userInfoList);
  fill(*grid, entries, gridItem.get());
  grid->resetPosition();
}

std::string WishTreeRecordItem::withoutColours(std::string name) {
  return UIUntils::withoutColours(std::move(name), {6, 8, 2});
}

void WishTreeRecordItem::initItem(const Ref<GridItem_Data>& data) {
  const WishTreeRecordItem_Data& entry = *data.as<WishTreeRecordItem_Data>();
  const PomWishTreeLog& log = *entry.bean;
  PlayerHead::in(*touicon).show(log.activeUserId, 0, Avatar::SIZE_MEDIUM);
  timelabel->setText(Date(log.createTime, true).toString2());
  const std::string what =
      log.type == PomWishTreeLog::TYPE_WISH ? std::to_string(log.sum) : WishTreeDef::datas[log.resId]->Name;
  xxlabel->setText(
      filled(textOf(WishText::friendActions, log.type - 1), withoutColours(entry.userinfo->nick_name), what));
}

void WishTreeRecordItem::onEvent_Head() {
  showPlayerCard(gridData.as<WishTreeRecordItem_Data>()->bean->activeUserId, visitOfWellWisher);
}

}  // namespace game
