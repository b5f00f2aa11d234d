#include "family/hall/member_card.h"

#include <chrono>

#include "api/friends.h"
#include "api/visits.h"
#include "defs/server_time.h"
#include "family/family_requests.h"
#include "family/hall/hall.h"
#include "family/hall/posts.h"
#include "model/beans/people/user.h"
#include "text/lan.h"
#include "text/names/family.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

void UIHelp::showFamilyPlayerInfo(const Ref<PomFamilyMember>& member) {
  if (auto* dialog = open<FamilyPlayerInfo>("TavrFamily/FamilyPlayerInfo")) dialog->setPomFamilyMember(member);
}

void FamilyPlayerInfoDay::setDay(int day, int monthDays, bool isCheck, int weekIndex) {
  constexpr int saturday = 5;
  static const std::string colours[2][2] = {{"[10456d]", "[ff4444]"}, {"[BCBCBC]", "[996666]"}};
  const bool isNextMonth = day > monthDays;
  label_Day->setText(colours[isNextMonth][weekIndex >= saturday] + std::to_string(isNextMonth ? day - monthDays : day));
  sprite_Check->node->setActive(isCheck);
}

// ---- opening and updating

void FamilyPlayerInfo::onCreate() {
  setShowAnim(true);
  addCloseButton(470, 325);
  date = Date(ServerTime::now(), true);
  const auto add = [this](BUTTON_COLOR colour, MemberText word, int x, auto tapped) {
    return PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, colour, textOf(word), x, -281,
                                   std::bind_front(tapped, this));
  };
  add(BUTTON_COLOR::NEW, MemberText::visit, -310, &FamilyPlayerInfo::onEvent_Visit);
  but_Kick = add(BUTTON_COLOR::RED, MemberText::expel, 376, &FamilyPlayerInfo::onEvent_Kick);
  if (TavrFamilyData::getInstance()->isFounder())
    but_Position = add(BUTTON_COLOR::YELLOR, MemberText::promote, 188, &FamilyPlayerInfo::onEvent_Position);
  for (const auto& button : {but_Position, but_Kick})
    if (button) button->node->setScale(0.76f);  // smaller, so that they don't overlap
}

void FamilyPlayerInfo::onFrame() {
  DialogBehaviour::onFrame();
  if (member) refreshInfo();
}

// ---- what it shows

void FamilyPlayerInfo::setPomFamilyMember(const Ref<PomFamilyMember>& shown) {
  member = shown;
  PlayerHead::in(*headIcon).showPlayer(member->userId, member->userAvatarFrame, Avatar::SIZE_BIG);
  NetSender::sendGetDetailedUserInfo(member->userId, [shown](const Ref<Record>& info) {
    if (info) shown->setUserInfo(info.as<DetailedUserInfo>());
  });
  addCalendar();
  refreshInfo();
}

void FamilyPlayerInfo::addCalendar() {
  using namespace std::chrono;
  constexpr int week = 7, cells = 6 * week;
  const int monthDays = Date::getLastDay(date.getYear(), date.getMonth());
  const int first = int(weekday(sys_days(year(date.getYear()) / date.getMonth() / 1)).iso_encoding()) - 1;
  for (int cell = first; cell < cells; ++cell) {
    const size_t index = size_t(cell - first);
    Node* made = addChild(obj_Days.get(), obj_ItemDay.get());
    made->setActive(true);
    made->setPosition({float(82 * (cell % week) - 240), float(120 - 64 * (cell / week))});
    const bool lookedIn = index < member->checkin.size() && member->checkin[index] == '1';
    made->get<FamilyPlayerInfoDay>()->setDay(int(index) + 1, monthDays, lookedIn, cell % week);
  }
}

void FamilyPlayerInfo::refreshInfo() {
  const Ref<DetailedUserInfo> info = member->getUserInfo();
  label_Name->setText(member->nickname);
  label_Lv->setText(UIUntils::levelText(member->level));
  showPost();
  obj_Sex_Girl->setActive(info->gender == UserData::FEMALE);
  obj_Sex_Boy->setActive(info->gender != UserData::FEMALE);
  label_Month->setText(filled(" ({0}年{1}月)", date.getYear(), date.getMonth()));
  label_Month->node->setPosition(
      {label_Active->node->position().x + float(label_Active->width()), label_Month->node->position().y});
  label_JoinTime->setText("加入时间 " + Date(member->createTime, true).toYMD());
  label_todayVisit->setText(std::to_string(info->visitorSum));
  label_follow->setText(std::to_string(info->followSum));
  label_Fans->setText(std::to_string(info->fansSum));
}

void FamilyPlayerInfo::showPost() {
  const int post = member->roleType;
  if (post >= PomFamilyMember::FAMILY_ROLE_PATRIARCH && post <= PomFamilyMember::FAMILY_ROLE_NORMAL) {
    obj_roleType_Founder->setActive(member->leads());
    obj_roleType_Admin->setActive(post == PomFamilyMember::FAMILY_ROLE_ADMIN);
    obj_roleType_Member->setActive(!member->isOfficer());
  }
  if (but_Position) showPromoteOrDemote(but_Position.get(), post != PomFamilyMember::FAMILY_ROLE_ADMIN);
  const auto me = TavrFamilyData::getInstance()->getMineMemberInfo();
  const bool mayExpel = me && me->isOfficer() && me->may(PomFamilyMember::FAMILY_AUTH_MEMBER);
  but_Kick->node->setActive(mayExpel && !member->leads() && member->userId != me->userId);
}

// ---- taps

static void askToConfirm(const std::string& question, std::function<void()> confirmed) {
  UIHelp::showTip_NoTitle(question, Lan::but_confirm, Lan::but_contle, ifConfirmed(confirmed));
}

static callbackInt thenReturnToHall(Ptr<FamilyPlayerInfo> card) {
  return [card](int) {
    if (card) card->closeDialog(nullptr);
    FamilyHoleInteface::refreshMembers();
  };
}

void FamilyPlayerInfo::onEvent_Visit(Node*) {
  NetSender::sendVisit(member->userId, NetSender::VISIT_FAMILYMEMBER, 0, {}, false);
}

void FamilyPlayerInfo::onEvent_CheckInfo(Node*) { UIHelp::showFriendUserInfoDialog(member->getUserInfo()); }

void FamilyPlayerInfo::onEvent_Kick(Node*) {
  if (member->leads()) return;
  askToConfirm("确定要将该玩家踢出家族吗？", [userId = member->userId, done = thenReturnToHall(this)] {
    FamilyNetSender::send_Family_Kickout(ownFamily().family->id, userId, done);
  });
}

void FamilyPlayerInfo::onEvent_Position(Node*) {
  const bool demotes = member->roleType == PomFamilyMember::FAMILY_ROLE_ADMIN;
  if (!demotes && !mayNameDeputyOrExplain(TavrFamilyData::getInstance()->getAdminCount())) return;
  const int post = demotes ? PomFamilyMember::FAMILY_ROLE_NORMAL : PomFamilyMember::FAMILY_ROLE_ADMIN;
  askToConfirm(demotes ? "确定要将该玩家降为普通成员吗？" : "确定要将该玩家提升为副族长吗？",
               [change = newPostFor(member, post), done = thenReturnToHall(this)] { changePosts({change}, done); });
}

}  // namespace game
