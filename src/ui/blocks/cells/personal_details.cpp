/*
 * Fills a player's card and adapts it to whether that player is the own one. setUserInfo() has to
 * come before the buttons are used, because isOwn() and the handlers read `bean`. uiUpdate() can
 * then run repeatedly. For the own player it takes name, counts and picture from UserBean instead
 * of the record, so that changes to them show up.
 */
#include "ui/blocks/cells/personal_details.h"

#include "api/friends.h"
#include "api/settings.h"
#include "common/installation.h"
#include "defs/rules/friends.h"
#include "device/sound_eventer.h"
#include "model/beans/people/user.h"
#include "player/user_bean.h"
#include "player/user_info_bean.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "text/names/community.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

void PersonalDetails::onCreate() {
  for (const Ptr<Node>& button : {userHeadTex->node, reviseObj, checkInfo})
    SoundEventer::add_But_ClickSound(button.get());
}

// ---- showing

bool PersonalDetails::isOwn() const { return bean->userId == UserBean::own()->getUserId(); }

void PersonalDetails::setUserInfo(const Ref<UserInfo>& shown) {
  bean = shown;
  showCounts(bean->visitorSum, bean->followSum, bean->fansSum);
  // The own picture is known here. For other players the caller passes it to setAvaterData().
  if (isOwn()) refreshSelfIcon();
  reviseObj->setActive(isOwn());
  checkInfo->setActive(!isOwn());
  label_Nick->node->setPosition({-6, 0});
}

void PersonalDetails::setAvaterData(const Ref<Avatar>& picture, int rectId) {
  userHeadTex->setImgNode(picture->getImage(), rectId);
  avater = picture;
}

void PersonalDetails::refreshSelfIcon() {
  UserBean& own = *UserBean::own();
  // The inner getAvatar() says which of the own pictures is in use, the outer one fetches it.
  setAvaterData(own.getAvatar(own.getAvatar()), own.getUserData()->avatar_frame);
}

void PersonalDetails::uiUpdate() {
  // Everything below reads the record, so without one only a waiting text is shown.
  if (!bean) return label_Nick->setText("等待中...");
  const UserBean& own = *UserBean::own();
  if (isOwn()) {
    // The own gender is shown even if it is hidden from others.
    showPerson(own.getNickName(), own.getGender(), true);
    showCounts(own.getUserData()->visitor_count, own.gameData->followCount, own.getUserData()->fans_count);
  } else {
    showPerson(bean->nick_name, bean->gender, Settings::isPublish(bean->visible, ProfileDetail::gender));
  }
  // Blocking is offered only for other players who aren't blocked yet.
  obj_TakeBlock->setActive(!isOwn() && !own.friends.isBlockUser(bean->userId));
  obj_TakeJuBao->setActive(!isOwn());
  showLevels();
  // Sets the picture again, because the id of its frame may have changed since. Before the first
  // setAvaterData() there is nothing to refresh.
  if (avater) {
    if (isOwn())
      refreshSelfIcon();
    else
      setAvaterData(avater, bean->avatar_frame);
  }
}

void PersonalDetails::showCounts(int visitors, int follows, int fans) {
  label_todayVisit->setText(std::to_string(visitors));
  label_follow->setText(std::to_string(follows));
  label_Fans->setText(std::to_string(fans));
}

void PersonalDetails::showPerson(const std::string& name, int gender, bool showsGender) {
  label_Nick->setText(UIUntils::removeUiSymbolsEffect(name, false));
  // Both signs are off if the gender is hidden. Any value except MALE counts as a girl.
  sex_Boy->setActive(showsGender && gender == UserData::MALE);
  sex_Girl->setActive(showsGender && gender != UserData::MALE);
}

void PersonalDetails::showLevels() {
  constexpr int spelledOutStyle = 24, spelledOutSize = 24;
  const bool isSpelledOut = PellixStatic::isSarftVerstion;
  if (isSpelledOut) UIUntils::setLabelEffect(label_Lv.get(), spelledOutStyle, spelledOutSize);
  label_Lv->setText(UIUntils::levelText(bean->getRestaurantLevel()));
  label_Vip->setText(isSpelledOut ? UIUntils::vipText(GameData::getVipLevel(bean->vipExp)) : "");
}

// ---- acting

void PersonalDetails::onEvent_ClickHead(Node*) {
  if (const callbackInt call = callInt) call(Callback::SUCCESS);
}

void PersonalDetails::onEvent_ReviseName(Node*) { UIHelp::showSettingUserInfoDialog(); }
void PersonalDetails::onEvent_CheckInfo(Node*) { UIHelp::showFriendUserInfoDialog(bean); }
void PersonalDetails::onEvent_TakeJuBao(Node*) { Friends::askToReport(bean->userId); }

void PersonalDetails::onEvent_TakeBlock(Node*) {
  // Keeps its own reference to the player, since the card may show another one by the time the
  // question is answered.
  const auto block = [player = bean] { NetSender::sendAddToBlockList(player, {}, {}); };
  UIHelp::showTip_NoTitle(textOf(VisitText::reallyBlock), Lan::but_confirm, Lan::but_contle, ifConfirmed(block));
}

}  // namespace game
