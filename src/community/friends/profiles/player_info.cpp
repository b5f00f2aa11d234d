#include "community/friends/profiles/player_info.h"

#include "api/chat.h"
#include "api/family.h"
#include "api/market.h"
#include "api/settings.h"
#include "api/visits.h"
#include "community/friends/friend_requests.h"
#include "community/friends/lists/friend_dialogs.h"
#include "defs/rules/friends.h"
#include "device/jni_handler.h"
#include "device/sound_eventer.h"
#include "model/beans/people/user.h"
#include "requests/writing.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "text/names/community.h"
#include "text/names/general.h"
#include "text/promo_code.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- opening

PlayerInfo* UIHelp::showPlayerInfo(int visitId) {
  if (visitId == UserBean::own()->getUserId()) return nullptr;
  auto* card = open<game::PlayerInfo>("PlayerInfo");
  if (card) card->setUserInfo(visitId);
  return card;
}

PlayerInfo* UIHelp::showPlayerInfo(const Ref<UserInfoBean>& userInfo) {
  auto* card = open<game::PlayerInfo>("PlayerInfo");
  if (card) card->setUserInfo(userInfo);
  return card;
}

void Friends::setVisitType(PlayerInfo* card, int type) {
  if (card) card->setVisitType(type);
}

void PlayerInfo::onCreate() {
  setShowAnim(true);
  addCloseButton(466, 321);
  details = PrefabLoader::add<PersonalDetails>(node.get(), "PersonalDetails", -301, 23);
  details->addClickHead([this](int) { showMovingPicture(); });
  for (const Ptr<Node>& line : {gou0node, gou1node}) SoundEventer::add_But_ClickSound(line.get());
  int caption = 0;
  const auto add = [&](const char* name, BUTTON_COLOR colour, int x, void (PlayerInfo::*onClick)(Node*)) {
    const auto clickIfLoaded = [this, onClick](Node* clicked) {
      if (!record()) return UIHelp::showToast("他的名片还在路上，请稍候");
      (this->*onClick)(clicked);
    };
    auto* button = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, colour, textOf(SettingText::follow, caption++),
                                           x, -286, clickIfLoaded);
    button->node->name = name;
    button->node->setScale(0.9f);  // smaller, because four buttons stand side by side
    return button;
  };
  but_Follow = add("Follow", BUTTON_COLOR::YELLOR, -340, &PlayerInfo::onEvent_but_Follow);
  but_Flower = add("Flower", BUTTON_COLOR::YELLOR, -113, &PlayerInfo::onEvent_but_Flower);
  but_Shelf = add("Shelf", BUTTON_COLOR::NEW, 113, &PlayerInfo::onEvent_but_Shelf);
  but_Visit = add("Visit", BUTTON_COLOR::NEW, 340, &PlayerInfo::onEvent_but_Visit);
}

void PlayerInfo::onDestroy() {
  if (avatar) avatar->clear();
}

// ---- the player who is shown

Ref<UserInfo> PlayerInfo::record() const {
  if (detailsBean) return detailsBean;
  return userInfoBean ? userInfoBean->getUserInfo() : nullptr;
}

int PlayerInfo::getUserId() const { return record() ? record()->userId : -1; }
std::string PlayerInfo::getNickName() const { return record() ? record()->nick_name : "X的市场"; }

void PlayerInfo::fetchPicture(int64_t changeTime, int frame) {
  const Ref<Avatar> before = avatar;
  avatar = Avatar::getAvatar(visitId, Avatar::TYPE_USER, changeTime, 0, Avatar::SIZE_BIG, true);
  details->setAvaterData(avatar, frame);
  if (before) before->clear();
}

void PlayerInfo::setUserInfo(int userId) {
  visitId = userId;
  if (const auto known = UserBean::own()->friends.getUserInfoBean(userId))
    setUserInfo(known);
  else
    fetchPicture(0, 0);
  NetSender::sendGetDetailedUserInfo(userId, [card = Ptr(this)](const Ref<Record>& found) {
    if (!card) return;
    if (found) return card->setDetailedUserInfo(found.as<DetailedUserInfo>());
    if (card->record()) return;
    UIHelp::showToast("没有找到该用户信息");
    card->closeDialog(nullptr);
  });
}

void PlayerInfo::setDetailedUserInfo(const Ref<DetailedUserInfo>& detailedUserInfo) {
  detailsBean = detailedUserInfo;
  showRecord();
  fetchPicture(detailsBean->last_modify_avatar_time, detailsBean->avatar_frame);
}

void PlayerInfo::setUserInfo(const Ref<UserInfoBean>& userInfo) {
  userInfoBean = userInfo;
  showRecord();
  details->setAvaterData(userInfo->getAvatar(), record()->avatar_frame);
}

void PlayerInfo::showRecord() {
  const UserInfo& player = *record();
  visitId = player.userId;
  details->setUserInfo(record());
  const bool isSpoken = player.signType == UserInfo::SIGN_TYPE_VOICE;
  label_Content->setText(
      "[666666]" + (isSpoken ? textOf(ProfileText::tapToPlay) : UIUntils::removeUiSymbolsEffect(player.sign, true)));
  gou0label->setText(player.showIncodeOn ? PromoCodeGenV2::generateInviteCode(player.userId)
                                         : textOf(LabelText::hidden));
  const std::string& family = player.familyId < 1 ? textOf(LabelText::noFamily) : player.familyName;
  gou1label->setText(player.showFamilyOn ? family : textOf(LabelText::hidden));
  refreshButton();
}

void PlayerInfo::refreshButton() {
  const bool isFollowed = UserBean::own()->friends.isMyFolloww(getUserId());
  const Ref<UserBean> host = BeanInstance::getInstance()->visitBean;
  if (isFollowed)
    ButtonState::of(but_Follow).taken("已关注");
  else
    ButtonState::of(but_Follow).ready();
  if (isFollowed)
    ButtonState::of(but_Flower).ready();
  else
    ButtonState::of(but_Flower).lack("mini_heart", "先关注");
  const bool isThere = host && host->getUserId() == getUserId();
  if (isThere)
    ButtonState::of(but_Visit).over("正在拜访");
  else
    ButtonState::of(but_Visit).ready();
}

// ---- buttons

void PlayerInfo::onEvent_but_Follow(Node*) {
  if (UserBean::own()->friends.isMyFolloww(getUserId())) return UIHelp::showToast(textOf(VisitText::followedAlready));
  const auto followed = [card = Ptr(this), player = record()](int code) {
    if (code != Callback::SUCCESS) return;
    if (card) card->refreshButton();
    showFollowed(player);
  };
  NetSender::sendFollow(userInfoBean, followed, detailsBean);
}

void PlayerInfo::onEvent_but_Flower(Node*) {
  if (!UserBean::own()->friends.isMyFolloww(getUserId())) return UIHelp::showToast(textOf(FlowerText::followFirst));
  UIHelp::showGiveFlower(record());
}

void PlayerInfo::onEvent_but_Shelf(Node*) { UIHelp::showFriendMarketInteface(getUserId(), getNickName(), nullptr, {}); }

void PlayerInfo::onEvent_but_Visit(Node*) {
  if (getUserId() == UserBean::own()->getUserId()) return UIHelp::showToast(textOf(VisitText::ownRestaurant));
  NetSender::sendVisit(getUserId(), visitType, 0, {}, false);
}

void PlayerInfo::onEvent_InviteCode(Node*) {
  if (!record() || !record()->showIncodeOn) return;
  JniHandler::getInstance()->copyword(PromoCodeGenV2::generateInviteCode(getUserId()));
  UIHelp::showToast("邀请码已复制");
}

void PlayerInfo::onEvent_Family(Node*) {
  if (record() && record()->showFamilyOn && record()->familyId > 0) UIHelp::showFamilyCenter(record()->familyName);
}

void PlayerInfo::onEvent_VoiceSign(Node*) {
  if (record() && record()->signType == UserInfo::SIGN_TYPE_VOICE)
    NetSender::sendDownloadVoice(filled("voiceSign_{0}", getUserId()), {});
}

void PlayerInfo::showMovingPicture() {
  if (!avatar || !avatar->isJpgButHaveGif) return;
  avatar->isJpgButHaveGif = false;
  avatar->loadGif();
}

void Friends::askToReport(int userId) {
  const std::string about = "report " + std::to_string(userId);
  const auto send = [=](const std::string& reason) {
    NetSender::sendReportUser(userId, reason, [=](int) { textWasAccepted(about, reason); });
  };
  const auto askForReason = [=] { askToWrite(about, "", kLongestTypedLine, send); };
  UIHelp::showTip_NoTitle(textOf(SettingText::reallyReport), Lan::but_yes, Lan::but_no, ifConfirmed(askForReason));
}

// ---- public details

// Lists don't contain a player's contact data. If `userInfo` comes from a list, the detailed record is requested.
FriendUserInfoDialog* UIHelp::showFriendUserInfoDialog(const Ref<UserInfo>& userInfo) {
  auto* card = open<FriendUserInfoDialog>("Set/FriendUserInfoDialog");
  if (!card) return nullptr;
  card->setUserInfo(userInfo);
  if (userInfo.as<DetailedUserInfo>()) return card;
  NetSender::sendGetDetailedUserInfo(userInfo->userId, [shown = Ptr(card)](const Ref<Record>& found) {
    if (shown && found) shown->setUserInfo(found.as<UserInfo>());
  });
  return card;
}

void FriendUserInfoDialog::onCreate() {
  setShowAnim(true);
  addCloseButton(222, 190);
}

void FriendUserInfoDialog::setUserInfo(const Ref<UserInfo>& player) {
  using enum ProfileDetail;
  userInfo = player;
  label_Name->setText(UIUntils::removeUiSymbolsEffect(player->nick_name, false));
  const bool showsGender = Settings::isPublish(player->visible, gender);
  label_Sex->node->setActive(!showsGender);
  obj_Woman->setActive(showsGender && player->gender == UserData::FEMALE);
  obj_Man->setActive(showsGender && player->gender != UserData::FEMALE);
  if (Settings::isPublish(player->visible, age) && player->age > 0) label_Age->setText(std::to_string(player->age));
  if (Settings::isPublish(player->visible, phone)) label_Phone->setText(player->phoneNumber);
  if (Settings::isPublish(player->visible, qq)) label_QQ->setText(player->qq);
  if (Settings::isPublish(player->visible, email)) label_Mail->setText(player->email);
}

}  // namespace game
