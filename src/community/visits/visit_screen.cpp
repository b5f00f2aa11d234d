#include "community/visits/visit_screen.h"

#include "api/activity.h"
#include "api/chat.h"
#include "api/dispatch.h"
#include "api/friends.h"
#include "api/mail.h"
#include "api/market.h"
#include "api/tasks.h"
#include "community/visits/visit_loading.h"
#include "community/visits/visit_requests.h"
#include "defs/numbers/statics.h"
#include "defs/numbers/unlock_levels.h"
#include "defs/rows/global.h"
#include "defs/rows/sensitive_words.h"
#include "defs/rows/shops.h"
#include "defs/server_time.h"
#include "device/jni_handler.h"
#include "engine/draw/window.h"
#include "engine/values/texts.h"
#include "model/beans/messages/mail.h"
#include "model/beans/people/user_block_status.h"
#include "model/beans/tasks/activity.h"
#include "model/player/blocks/tasks.h"
#include "model/player/blocks/work.h"
#include "model/rules/visit_rules.h"
#include "requests/writing.h"
#include "restaurant/scene/map_layer.h"
#include "text/ctu_tools.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "text/names/general.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_pellix_drive.h"
#include "ui/core/ui_untils.h"

namespace game {

using Visits::host;

static constexpr const char* kBulletsShown = "show_danmu";  // key of a preference

VisitUIInteface* UIHelp::addFriendUI() {
  if (!VisitUIInteface::instance) return PrefabLoader::add<VisitUIInteface>(getUIRoot(), "Visit/GameUI_Friend");
  VisitUIInteface::instance->init();
  return VisitUIInteface::getInstance();
}

Ptr<VisitUIInteface> Visits::renewScreen() { return UIHelp::addFriendUI(); }

void Visits::refreshFollowState() {
  if (VisitUIInteface::instance) VisitUIInteface::instance->refreshFollowState();
}

bool Visits::handleBackKey() {
  VisitUIInteface* screen = VisitUIInteface::getInstance();
  if (screen) screen->onEvent_but_BackHome(nullptr);
  return screen;
}

// ---- opening and closing

void VisitUIInteface::onCreate() {
  instance = this;
  iconInter = Chat::buttonOn(leftFaction->child("IconInter"));
  fitScreen();
}

void VisitUIInteface::fitScreen() {
  using enum AdaptiveType;
  oldPosition_Left = leftFaction->position();
  oldPosition_Right = object_Right->position();
  oldPosition_Loft = transLoft->position();
  const std::pair<const char*, AdaptiveType> corners[] = {
      {"HeadIcon", TYPE_TL},           {"TopPk", TYPE_TL},
      {"ThemeBar", TYPE_TR},           {"TopBar", TYPE_TR},
      {"HongBao", TYPE_DOWN},          {"Bot_Barrage", TYPE_DOWN},
      {"Bot_Faction/friend", TYPE_BL}, {"Bot_Faction/Rank", TYPE_BL},
      {"Bot_Faction/Visit", TYPE_BR},  {"Bot_Faction/goHome", TYPE_BR}};
  for (const auto& [path, corner] : corners) AdaptiveUI::adjustAdapter(node->child(path), corner);
  fitSides(/*notchIsLeft=*/true, /*notchIsRight=*/true);
  if (!AdaptiveScreen::isFringeScreen) return;
  UIPellixDrive::ScreenOrientChange.add(this, &VisitUIInteface::onScreen_OriChange);
  onScreen_OriChange(Window::orientation());
}

void VisitUIInteface::fitSides(bool notchIsLeft, bool notchIsRight) {
  AdaptiveUI::adjustAdapter(leftFaction.get(), AdaptiveType::TYPE_TL, nullptr, notchIsLeft);
  AdaptiveUI::adjustAdapter(object_Right.get(), AdaptiveType::TYPE_TR, nullptr, notchIsRight);
  AdaptiveUI::adjustAdapter(transLoft.get(), AdaptiveType::TYPE_BR, nullptr, notchIsRight);
}

void VisitUIInteface::onScreen_OriChange(int orientation) {
  leftFaction->setPosition(oldPosition_Left);
  object_Right->setPosition(oldPosition_Right);
  transLoft->setPosition(oldPosition_Loft);
  const bool notchIsLeft = orientation == Window::landscapeLeft;
  if (notchIsLeft || orientation == Window::landscapeRight) fitSides(notchIsLeft, !notchIsLeft);
}

void VisitUIInteface::onStart() {
  init();
  refreshRate();
  Chat::hideTicker(iconInter);
  CTUTools::tofan(node.get());
}

void VisitUIInteface::onDestroy() {
  UIPellixDrive::ScreenOrientChange.remove(this, &VisitUIInteface::onScreen_OriChange);
}

void VisitUIInteface::destoryGameUI() {
  if (instance) destroy(instance->node.get());
}

// ---- a new host

void VisitUIInteface::init() {
  if (!host()) return;
  unreachableUser_ = 0;
  isThemeShop = PlayerFriends::isThemeAccount(host()->getUserId());
  isDevelopShop = PlayerFriends::isDeveloperAccount(host()->getUserId());
  fetchBullets();
  refreshBulletPrivate();
  visitHead->init();
  showWhatTheHostOffers();
  refreshFollowState();
  refreshHeadInfo();
  if (writtenFor != host()->getUserId()) write("");
}

void VisitUIInteface::fetchBullets() {
  const Ref<UserBean> owner = host();
  const Ref<UserBlockStatusBean> bars = owner->gameData->getBlockInfo();
  if (bars && bars->isMessageBlocked()) return;
  NetSender::sendGetMessage(owner->getUserId(), true, {}, [owner](const Ref<UserMessageBean>& board) {
    if (!board || !instance || owner != host()) return;
    owner->mail.addMessageList(board);
    Chat::startBullets(board->messageList, false);
    bullet_Show = Preferences::get(kBulletsShown, 1) != 0;
    instance->refreshBulletLabel(bullet_Show);
  });
}

// Moves the visible buttons of a column together.
static void closeGaps(const Node& column) {
  constexpr float step = 114;
  float y = 0;
  for (Node* button : column.children()) {
    if (!button->active()) continue;
    button->setPosition({button->position().x, y, 0});
    y -= step;
  }
}

// Shows only the buttons that this host has a use for. The guide's stall is for players who can't use the market yet.
void VisitUIInteface::showWhatTheHostOffers() {
  const UserBean& player = *UserBean::own();
  const bool isPlayer = !isThemeShop && !isDevelopShop;
  for (const Ptr<Node>& part : {object_Right, leftFaction, visitTopBar, but_pk}) part->setActive(!isThemeShop);
  themeBar->node->setActive(isThemeShop);
  right_Flower->setActive(isPlayer);
  right_Order->setActive(isPlayer);
  right_Gift->setActive(false);
  but_market->setActive((player.getRestaurantLevel() >= PellixStatic::LOCK_LV_MARKET) == isPlayer);
  label_Next->setText(textOf(isThemeShop ? LabelText::nextTheme : LabelText::visitNext));
  hongbaoui->node->setActive(isPlayer && VisitRules::arePacketsSwapped(*player.gameData, ServerTime::now()));
  if (hongbaoui->node->active()) hongbaoui->refresh();
  closeGaps(*leftFaction);
}

// ---- every fifth frame

void VisitUIInteface::onFrame() {
  constexpr int framesApart = 5;
  if (!host()) return;
  const bool isDue = runDealy == 0;
  runDealy = (runDealy + 1) % framesApart;
  if (!isDue) return;
  refreshHeadInfo();
  refreshFollowState();
  refreshRate();
  refreshAllowances();
  refreshButtons();
}

void VisitUIInteface::refreshHeadInfo() {
  if (!host()) return;
  visitHead->refreshHeadInfo();
  PlayerHead& nextHead = PlayerHead::in(*nextNode);
  if (const int next = getNextUserID(); !nextHead.isShowing(next)) nextHead.showPlayer(next, 0, Avatar::SIZE_MEDIUM);
}

void VisitUIInteface::refreshFollowState() {
  if (!host()) return;
  visitHead->refreshFollowState();
  if (isThemeShop || isDevelopShop) return;
  const UserBean& player = *UserBean::own();
  object_Right->setActive(player.friends.isMyFolloww2(host()) && !player.friends.isBlockUser(host()->getUserId()));
}

// Returns why the player can't rate this restaurant; empty if possible.
static std::string whyNotRate() {
  if (UserBean::own()->rated(host()->getUserId())) return "今天已经评价过这家店啦";
  return UserBean::own()->getRateRemain() < 1 ? "今天的评价次数用完啦" : "";
}

static std::string whyNoDuel() {
  if (UserBean::own()->pked(host()->getUserId())) return textOf(VisitText::foughtAlready);
  return UserBean::own()->getPKRemain() <= 0 ? textOf(VisitText::noDuelsLeft) : "";
}

void VisitUIInteface::refreshRate() {
  if (!host()) return;
  const auto show = [](const Ptr<Node>& button, const std::string& whyNot) {
    ButtonState::of(button).readyIf(whyNot.empty(), whyNot);
  };
  show(but_za, whyNotRate());
  show(but_cai, whyNotRate());
  show(but_pk, whyNoDuel());
}

void VisitUIInteface::refreshAllowances() {
  const int heatHelpsADay = GlobalDef::getValue("HEAT_HELPS_VALUE");
  const UserBean& player = *UserBean::own();
  GameData& data = *player.gameData;
  const auto show = [](const Ptr<Label>& label, int left, int all) {
    label->setText(filled("{0}/{1}", left, all));
    label->setEnabled(left > 0);
    label->node->parent()->child("Done")->setActive(left <= 0);
  };
  show(label_Adjust, heatHelpsADay - data.adjustHelpTimes->getTimes(), heatHelpsADay);
  show(label_ZaRemainCount, player.getRateRemain(), data.getVipDef()->ThumbsUp);
  show(label_PkRemainCount, player.getPKRemain(), Statics::MAX_DAILY_PK_TIME);
  show(label_BorrowCount, std::min(player.help.getBorrowTimeRemain(), data.getBorrowLimit()), data.getBorrowLimit());
  show(label_WorkCount, data.workBlock->getTimess(), data.workBlock->getWrokTimes());
  label_ZaCount->setText(std::to_string(host()->getLikeSum()));
}

void VisitUIInteface::refreshButtons() {
  const UserBean& player = *UserBean::own();
  const bool isUpstairs = MapLayer::shown() && MapLayer::shown()->twocengflag;
  upFloor->setActive(isUpstairs);
  downFloor->setActive(!isUpstairs);
  but_obj_Lock->setActive(player.getRestaurantLevel() < PellixStatic::LOCK_LV_DOWORK);
  tip_Task->setCount(Tasks::getTipCount());
  tip_Activity->setCount(countWith(player.getMissions()->actives, [](auto& one) { return one.isHaveReward(); }));
  nextNode->node->setActive(!NetSender::isVisitRandom);
  obj_Rand->setActive(NetSender::isVisitRandom);
  if (NetSender::isVisitRandom) label_Next->setText(textOf(LabelText::visitAnyone));
}

// ---- bullet comments

void VisitUIInteface::refreshBulletLabel(bool bullet_Show) {
  obj_bulletShow->setActive(!bullet_Show);
  Chat::showBullets(bullet_Show);
}

void VisitUIInteface::refreshBulletPrivate() {
  obj_IconPrivate->setActive(bullet_Private);
  obj_IconPublic->setActive(!bullet_Private);
}

void VisitUIInteface::onEvent_bullet_show(Node*) {
  bullet_Show = !bullet_Show;
  Preferences::set(kBulletsShown, int(bullet_Show));
  UIHelp::showToast(textOf(bullet_Show ? VisitorText::bulletsShown : VisitorText::bulletsHidden));
  refreshBulletLabel(bullet_Show);
}

void VisitUIInteface::onEvent_bullet_private(Node*) {
  bullet_Private = !bullet_Private;
  UIHelp::showToast(textOf(bullet_Private ? VisitorText::bulletsPrivate : VisitorText::bulletsPublic));
  refreshBulletPrivate();
}

void VisitUIInteface::onEvent_input_click(Node*) {
  constexpr int longest = 100;
  const auto typed = [screen = Ptr(this), hostId = host()->getUserId()](const std::string& text) {
    const bool isStillThere = screen && host()->getUserId() == hostId;
    if (isStillThere) screen->write(SensitiveWords::replaceIllegalWord2Level(text));
  };
  JniHandler::getInstance()->editField(inputlabel->text(), longest, typed);
}

void VisitUIInteface::write(const std::string& comment) {
  writtenFor = host()->getUserId();
  inputlabel->setText(comment);
  hint->setEnabled(comment.empty());
}

void VisitUIInteface::onEvent_bullet_send(Node*) {
  UserBean& player = *UserBean::own();
  if (bullet_Private && player.friends.isBlockUser(host()->getUserId()))
    return UIHelp::showToast("该玩家在您的黑名单列表中，不能私密消息。");
  const std::string text = SensitiveWords::replaceIllegalWord2Level(trimmed(inputlabel->text()));
  if (!hasWrittenOrExplain(text)) return;
  const auto giveBack = [screen = Ptr(this), text, hostId = host()->getUserId()] {
    if (screen && screen->writtenFor == hostId && screen->inputlabel->text().empty()) screen->write(text);
  };
  NetSender::leaveBulletComment(text, player.getDanMuStyle(), player.getDanMuColor(), bullet_Private, giveBack);
  write("");
}

void VisitUIInteface::onEvent_bullet_set(Node*) { UIHelp::showBulletSetDialog(); }
void VisitUIInteface::onEvent_bullet_showLevelWord(Node*) {
  UIHelp::showLevelWord(host()->mail.getMessageList(), false);
}

// ---- buttons for the host

void VisitUIInteface::rate(bool like) {
  if (ButtonState::of(but_za).refuses()) return;
  NetSender::sendRateUser(host()->getUserId(), like, [](int) {
    if (instance) instance->refreshRate();
  });
}

void VisitUIInteface::onEvent_but_Pk(Node*) {
  if (!ButtonState::of(but_pk).refuses()) UIHelp::showPkDialog();
}

void VisitUIInteface::onEvent_right_Work(Node*) {
  if (UserBean::own()->getRestaurantLevel() >= PellixStatic::LOCK_LV_DOWORK) return MapLayer::shown()->movescreentowm();
  UIHelp::showToast(filled("等级达到{0}级解锁打工功能", PellixStatic::LOCK_LV_DOWORK));
}

void VisitUIInteface::onEvent_right_Order(Node*) { NetSender::sendTakeOut_CheckVisitOrder(host()->getUserId()); }
void VisitUIInteface::onEvent_right_Gift(Node*) { UIHelp::showGiveGift(host()->getUserId()); }
void VisitUIInteface::onEvent_right_Flower(Node*) { UIHelp::showGiveFlower(host()->getMyUserInfo()); }
void VisitUIInteface::onEvent_right_Borrow(Node*) { UIHelp::showBorrowStaff(host()->girls.staffList); }

void VisitUIInteface::onEvent_but_Market(Node*) {
  UIHelp::showFriendMarketInteface(host()->getUserId(), host()->getNickName(), nullptr, {});
}

// ---- buttons that lead elsewhere

void VisitUIInteface::onEvent_but_loft(Node*) {
  MapLayer& map = *MapLayer::shown();
  map.settwoceng(!map.twocengflag, true);
  refreshButtons();
}

void VisitUIInteface::onEvent_but_Active(Node*) { UIHelp::showActivity({}); }
void VisitUIInteface::onEvent_but_Task(Node*) { UIHelp::showTask({}); }
void VisitUIInteface::onEvent_but_Friend(Node*) { UIHelp::showFriend(); }
void VisitUIInteface::onEvent_but_Rank(Node*) { UIHelp::showRanking(); }

int VisitUIInteface::getNextUserID() const {
  using namespace NetSender;
  const int now = unreachableUser_ ? unreachableUser_ : host()->getUserId();
  switch (currVisitType) {
    case VISIT_FOLLOW: return user->friends.getNextFollowUserId(now);
    case VISIT_FANS: return user->friends.getNextFansUserId(now);
    case VISIT_DAILY_VISIT: return user->friends.getNextVisitUserId(now);
    case VISIT_RANDOM: return user->friends.getNextRecommandUserId(now);
    case VISIT_RANK: return user->friends.getNextTotalRankUserId(now, Activities::lastRankType());
    case VISIT_NEARBY: return user->friends.getNextNearbyUserId(now);
    case VISIT_SEARCH: return user->friends.getNextSearchUserId(now);
    case VISIT_BLACKLIST: return user->friends.getNextBlackListUserId(now);
    case VISIT_INVITE: return user->friends.getNextInviteUserId(now);
    case VISIT_THEME: return user->friends.getNextThemeListUserId(now);
    case VISIT_MATCH: return user->friends.getNextMatchUserId(now);
    case VISIT_FAMILYMEMBER: return user->friends.getNextFamilyMember(now);
    case VISIT_MONTHCARD: return user->friends.getNextMonthCardMember(now);
    case VISIT_WISHTREE: return user->friends.getNextWishMember(now);
    case VISIT_FISHBOX: return user->friends.getNextFishMember(now);
    default: return now;
  }
}

// If the next player can't be visited, because the account is gone, the next tap goes on to the one after.
void VisitUIInteface::onEvent_but_NextUser(Node*) {
  using namespace NetSender;
  if (VisitLoading::instance) return;
  if (isVisitRandom) return sendVisit(0, VISIT_FOLLOW, 0, {}, true);
  const auto passOver = [next = getNextUserID()](int code) {
    if (code == Callback::FAILED && instance) instance->unreachableUser_ = next;
  };
  sendVisit(getNextUserID(), currVisitType, 0, passOver, false);
}

// Clears `instance`, so that the screen isn't destroyed before the doors have closed over it.
void VisitUIInteface::onEvent_but_BackHome(Node*) {
  if (VisitLoading::instance) return;
  instance = nullptr;
  if (NetSender::isFromFamily)
    UIUntils::enterFamily();
  else
    NetSender::comeBack();
}

}  // namespace game
