#include "community/friends/lists/follow_panel.h"

#include "api/progress.h"
#include "api/visits.h"
#include "community/friends/friend_requests.h"
#include "community/friends/lists/friend_screen.h"
#include "defs/numbers/statics.h"
#include "defs/rows/sensitive_words.h"
#include "defs/rules/friends.h"
#include "device/jni_handler.h"
#include "device/sound_eventer.h"
#include "model/player/blocks/various.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

static Array<std::string> followGroupNames() { return UserBean::own()->gameData->baseBlock->fanGroupName; }

void Friend_PanelFollow::onCreate() {
  PlayerListPage::onCreate();
  popupList->initPopup(Lan::friendPopup);
  popupList->onPopupEvent.set(this, &Friend_PanelFollow::onEvent_PopupEvent);
  popupListg->initPopup(followGroupNames());
  popupListg->onPopupEvent.set(this, &Friend_PanelFollow::onEvent_PopupEventg);
  SoundEventer::add_But_ClickSound(reviseObj.get());
  pinGuide();
}

void Friend_PanelFollow::fitBarToScreen() {
  for (const char* part : {"Top/Search", "Top/SearchButton", "Sprite"})
    AdaptiveUI::adjustAdapter(node->child(part), AdaptiveType::TYPE_LEFT);
  for (const char* part : {"Top/popupList", "Top/popupListg", "Top/reviseName", "Top/Edit", "Label"})
    AdaptiveUI::adjustAdapter(node->child(part), AdaptiveType::TYPE_RIGHT, nullptr, true);
}

void Friend_PanelFollow::pinGuide() {
  officFriend = PrefabLoader::add<FriendItem>(node->child("Sprite"), "Friend/FriendItem", -7, 193);
  officFriend->initWidget();
  officFriend->setUserInfoBean(UserBean::own()->friends.developer, FriendList::follows);
  officFriend->setCallInt(
      [](int) { NetSender::sendVisit(Statics::DEVELOPER_USER_ID, FriendList::follows, 0, {}, false); });
}

// ---- the list

static std::string inSmallLetters(std::string text) {
  for (char& letter : text)
    if (letter >= 'A' && letter <= 'Z') letter += 'a' - 'A';
  return text;
}

ProfileList Friend_PanelFollow::filtergrid(const ProfileList& dataBean, int groupindex) {
  return rowsWith(dataBean,
                  [=](auto& player) { return groupindex == 0 || player.getUserInfo()->fanGroup == groupindex; });
}

ProfileList Friend_PanelFollow::players() const {
  const std::string wanted = inSmallLetters(searchInput->text());
  const auto isWanted = [&](UserInfoBean& player) {
    return inSmallLetters(player.getUserInfo()->nick_name).find(wanted) != std::string::npos;
  };
  const ProfileList ordered = FriendInterface::orderGrid(UserBean::own()->friends.follow, orderIndex);
  return rowsWith(filtergrid(withoutBlocked(ordered), groupindex), isWanted);
}

void Friend_PanelFollow::initData(bool isKeepPosition) {
  fill(players(), isKeepPosition);
  setEditing(false);
}

void Friend_PanelFollow::uiUpdate() {
  reviseObj->setActive(!popupListg->isPopup);
  refreshnum();
  const Ref<UserInfoBean> guide = UserBean::own()->friends.developer;  // null until the server has sent the profile
  if (officFriend->userInfoBean != guide) officFriend->setUserInfoBean(guide, FriendList::follows);
}

void Friend_PanelFollow::refreshnum() {
  const UserBean& own = *UserBean::own();
  label_FollowSum->setText(textOf(FriendText::followCount) +
                           filled("{0}/{1}", own.friends.follow.size(), own.gameData->getFollowLimit()));
}

void Friend_PanelFollow::onEvent_but_Search(Node*) {
  if (searchInput->text().empty()) UIHelp::showToast("没有输入昵称，显示所有关注的店长");
  initData(false);
}

void Friend_PanelFollow::onEvent_PopupEvent(int index) {
  orderIndex = index;
  initData(false);
}

void Friend_PanelFollow::onEvent_PopupEventg(int index) {
  groupindex = index;
  initData(false);
}

// ---- editing

void Friend_PanelFollow::setEditing(bool editing) {
  isEditor = editing;
  label_Editor->setText(textOf(editing ? FriendText::endEditing : FriendText::edit));
}

void Friend_PanelFollow::deleteRow(const Ref<UserInfoBean>& player) {
  const std::string name = UIUntils::removeUiSymbolsEffect(Label::plain(player->getUserInfo()->nick_name), false);
  UIHelp::showTip_NoTitle("是否不再关注" + name + "？", Lan::but_yes, Lan::but_no,
                          ifConfirmed([player] { NetSender::sendCancelFollow(player, {}); }));
}

void Friend_PanelFollow::onEvent_buttonReviseName(Node*) {
  const std::string present = followGroupNames()[groupindex];
  const auto rename = [page = Ptr(this), group = groupindex, present](const std::string& typed) {
    const std::string name = UIUntils::withoutColours(SensitiveWords::replaceIllegalWord2Level(typed));
    NetSender::sendFriendGroupName(group, name.empty() ? present : name, [page](int code) {
      if (code == Callback::SUCCESS && page) page->popupListg->refreshname(followGroupNames());
    });
  };
  JniHandler::getInstance()->showInput("", present, kLongestGroupName, rename);
}

void Friend_PanelFollow::onEvent_but_Random(Node*) {
  NetSender::reportAction(Monitor::randomVisits);
  NetSender::sendVisit(0, FriendList::follows, 0, {}, true);
}

}  // namespace game
