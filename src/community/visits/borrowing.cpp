/*
 * Lets the player ask the host of the current visit for the loan of a girl. initList sorts the
 * girls, pairs them with whoever has borrowed or requested them, and fills the grid. A tapped cell
 * goes to setShowItem, and the head, button and countdown follow that cell. The button leads to
 * the cell's borrowStaff, which checks the limits, sends the request as a mail and, on success,
 * notes it in the client's own data. Whether a loan or request still runs is worked out from its
 * start time and the server's clock.
 */
#include "community/visits/borrowing.h"

#include "api/mail.h"
#include "api/story.h"
#include "community/visits/visit_requests.h"
#include "defs/numbers/statics.h"
#include "defs/rows/staff.h"
#include "defs/server_time.h"
#include "engine/values/texts.h"
#include "model/beans/people/friends.h"
#include "model/beans/people/user.h"
#include "player/mail_bean.h"
#include "protocol/mail.h"
#include "staff/cards/card_parts.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "text/names/general.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/lists/entries.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

static void showLoanMessage(VisitText text) { UIHelp::showToast(textOf(text)); }

BorrowStaffInterface* UIHelp::showBorrowStaff(const List<Ref<StaffBean>>& data) {
  auto* dialog = open<BorrowStaffInterface>("Visit/BorrowStaff");
  if (dialog) dialog->initList(data);
  return dialog;
}

// ---- the list of the host's girls

void BorrowStaffInterface::onCreate() {
  instance = this;
  setShowAnim(true);
  behavourMaxLoop = 4;
  addCloseButton(622, 370);
  but_Borrow = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_borrow, 500, -326,
                                       [this](Node* button) { onEvent_Borrow(button); });
  but_Borrow->node->name = "Borrow";
}

// Compares by rarity first, then quality, star and level, each deciding only if those before it
// are equal. The id is negated so that the lower one wins a full tie: -7 > -12 puts girl 7 before
// girl 12.
void BorrowStaffInterface::starOrderDesc(List<Ref<StaffBean>>& staffList) {
  const auto worth = [](const Ref<StaffBean>& girl) {
    return std::tuple(girl->def->Rare, girl->getQuality(), girl->getStar(), girl->getLevel(), -girl->getId());
  };
  exchangeSort(staffList, [&](auto& a, auto& b) { return worth(a) > worth(b); });
}

// Finds out who has borrowed the girl or asked for her. If it was the player, this also counts as the player's last
// request to this friend.
static Ref<StaffListItem> describeGirl(const Ref<StaffBean>& girl, UserBean& host) {
  const UserBean& player = *UserBean::own();
  auto item = make<StaffListItem>();
  item->bean = girl;
  const auto lentTo = [&](int userId, int64_t time) {
    item->setAskedBy(userId, time);
    int64_t& lastAsked = host.gameData->lastRequestBorrowStaffTime;
    // Keeps the latest time over all girls, whatever order they are described in, since the wait
    // for this friend is counted from it.
    if (userId == player.getUserId()) lastAsked = std::max(lastAsked, time);
  };
  // The player's own copy of the girl is looked at first. What follows may overwrite the entry,
  // and there a request by mail goes before the loan noted in the host's data.
  if (const auto likeness = player.girls.getBorrowedStaff(girl->getUid()))
    lentTo(player.getUserId(), likeness->bean->borrowTime);
  if (const Ref<Mail> request = host.hosting.getBorrowMail(girl->getUid()))
    item->setAskedBy(request->from_user_id, request->time);
  else if (girl->bean->borrowUserId > 0)
    lentTo(girl->bean->borrowUserId, girl->bean->borrowTime);
  return item;
}

void BorrowStaffInterface::initList(const List<Ref<StaffBean>>& data) {
  // Sorts a copy, so that the caller's list keeps its order.
  List<Ref<StaffBean>> girls = data.copy();
  starOrderDesc(girls);
  const auto entries = entriesFor<BorrowStaffItem_Data>(girls, [this](auto& entry, auto& girl) {
    entry.staffItemBean = describeGirl(girl, *Visits::host());
    entry.staffItemBean->id = entry.id;
    entry.callObj = [this](GridItem* row) { setShowItem(dynamic_cast<BorrowStaffItem*>(row)); };
  });
  refill(*grid, entries, gridItem, GRID_TYPE_READLOAD);
  rect->setActive(!data.empty());
  node->child("Texture")->setActive(!data.empty());
  // Chooses the first girl, which needs the grid to be filled already. With an empty list there is
  // no first cell, and staffItem isn't set here.
  if (!data.empty()) setShowItem(dynamic_cast<BorrowStaffItem*>(grid->getTransList().first().get()));
  Story::loadlua("tut_Borrow.lua");
}

// ---- the chosen girl

void BorrowStaffInterface::setShowItem(BorrowStaffItem* staffItem) {
  this->staffItem = staffItem;
  StaffBean& girl = *staffItem->bean;
  // The cell's position is relative to the grid, so the grid's own is added: a cell at (100, -50)
  // in a grid at (-200, 80) puts the frame at (-100, 30).
  rect->setPosition(staffItem->node->position() + grid->node->position());
  staffCard->setShowType(STAFFSHOW::None);
  staffCard->setStaffBean(staffItem->bean, 1);
  staffCard->node->child("Love")->setActive(false);
  label_cook->setText(std::to_string(girl.getCook(true)));
  label_charm->setText(std::to_string(girl.getCharm(true)));
  label_speed->setText(std::to_string(girl.getSpeed(true)));
}

// An entry keeps its requestingUserId after the loan or request has run out, so the id alone isn't
// enough: one of the two must still be running.
Ref<StaffListItem> BorrowStaffInterface::chosenGirlIfTaken() const {
  if (!staffItem || staffItem->staffItemBean->requestingUserId < 0) return nullptr;
  return staffItem->isStaffBorrowding() || staffItem->isStaffRequestingBorrow() ? staffItem->staffItemBean : nullptr;
}

// Checks the limits from the widest to the narrowest: the wait for this friend, which holds for
// all of her girls and even with none chosen, then the girl's loan, then a pending request for
// her. The first that applies gives the time, even if a later one would last longer.
int64_t BorrowStaffInterface::timeToWait() const {
  const auto untilADayAfter = [](int64_t time) {
    return time + Statics::BORROW_STAFF_REFRESH_TIME - ServerTime::now();
  };
  const UserBean& host = *Visits::host();
  if (!host.hosting.couldBorrow()) return untilADayAfter(host.gameData->lastRequestBorrowStaffTime);
  if (!staffItem) return 0;
  if (staffItem->isStaffBorrowding()) return staffItem->lentFor();
  const Ref<Mail> request = staffItem->isStaffRequestingBorrow();
  return request ? untilADayAfter(request->time) : 0;
}

void BorrowStaffInterface::uiUpdate() {
  if (!Visits::host()) return;
  const Ref<StaffListItem> taken = chosenGirlIfTaken();
  headIcon->node->setActive(bool(taken));
  // uiUpdate runs repeatedly, so the head is filled only when it has to show another player.
  if (taken && !PlayerHead::in(*headIcon).isShowing(taken->requestingUserId))
    PlayerHead::in(*headIcon).showPlayer(taken->requestingUserId);
  const int64_t wait = timeToWait();
  but_Borrow->setText(Lan::but_requestBorrow);
  // Counts anything below 1 as no wait, including a negative rest from a time that has already
  // passed.
  if (wait < 1) return ButtonState::of(but_Borrow).ready();
  // staffItem can be used without a check here: if the friend could be asked and no girl were
  // chosen, timeToWait would have returned 0 and the function would have ended above.
  const bool waitsForGirl = Visits::host()->hosting.couldBorrow() && staffItem->isStaffBorrowding();
  // The whole must be the period that the wait was computed from, or the bar would start at the
  // wrong place. With a quarter of it left, the bar stands at 0.75.
  const int64_t whole = waitsForGirl ? Statics::BORROW_SAME_STAFF_REFRESH_TIME : Statics::BORROW_STAFF_REFRESH_TIME;
  ButtonState::of(but_Borrow).run(1 - float(wait) / float(whole), UIUntils::timeText(wait));
}

void BorrowStaffInterface::onEvent_ClickHead(Node*) {
  // Goes to the player who has borrowed or requested the girl; does nothing if she is free.
  if (const auto taken = chosenGirlIfTaken())
    NetSender::sendVisit(taken->requestingUserId, NetSender::VISIT_FOLLOW, 0, {}, false);
}

void BorrowStaffInterface::onEvent_Borrow(Node*) {
  if (staffItem)
    staffItem->borrowStaff();
  else
    showLoanMessage(VisitText::chooseAGirl);
}

// ---- a girl's cell

void BorrowStaffItem::initItem(const Ref<GridItem_Data>& data) {
  temp = data.as<BorrowStaffItem_Data>();
  setBean(temp->staffItemBean, temp->callObj);
}

// The player and the host are stored when the cell is filled; refreshInfo, couldBorrow and
// borrowStaff work with these.
void BorrowStaffItem::setBean(const Ref<StaffListItem>& staffItemBean, std::function<void(GridItem* row)> callObj) {
  this->staffItemBean = staffItemBean;
  this->callObj = std::move(callObj);
  bean = staffItemBean->bean;
  user = UserBean::own();
  visit = Visits::host();
  label_Lv->setText(UIUntils::levelText(bean->getLevel()));
  paintNode->setShowRectLimit(150);
  UIUntils::initPlayerNode(paintNode, "Icon_Staff", bean->bean->isWakeUp() && !bean->isSpecialAvatar(), bean->getId());
  paintNode->setDepth(3);
  showOnly(bg_colorBar, bean->getQualityIndex());
  setRare(bean->def->Rare);
}

// Rarity counts from 1 and the list from 0, so rarity 3 shows the node at index 2.
void BorrowStaffItem::setRare(int Rare) { showOnly(rareLists, Rare - 1); }

void BorrowStaffItem::onFrame() {
  if (bean && delay == 0) refreshInfo();
  // Spreads out the refresh, which searches the host's mails. With maxLoop 30, delay runs from 0
  // to 31 and then returns to 0, so the flag is updated every 32 frames.
  delay = delay > maxLoop ? 0 : delay + 1;
}

void BorrowStaffItem::refreshInfo() {
  const Ref<Mail> request = isStaffRequestingBorrow();
  obj_Flag->setActive(request || isStaffBorrowding());
  // A pending request decides whose flag it is; the borrower counts only without one. If there is
  // neither, the result doesn't matter, since obj_Flag is hidden.
  const bool isOwnRequest = (request ? request->from_user_id : bean->bean->borrowUserId) == user->getUserId();
  obj_Flag_SpriteSelf->setActive(isOwnRequest);
  obj_Flag_SpriteOther->setActive(!isOwnRequest);
  label_Flag->setText(textOf(request ? LabelText::requested : LabelText::lentOut));
}

// Zero or less means that the loan is over. With a period of 100, a loan from 1000 has 70 left at
// 1030 and -20 at 1120.
int64_t BorrowStaffItem::lentFor() const {
  return bean->bean->borrowTime + Statics::BORROW_SAME_STAFF_REFRESH_TIME - ServerTime::now();
}

// Mails older than the refresh time may still be in the list, so the age is checked as well. The
// type is tested first, because other mails needn't carry a girl.
Ref<Mail> BorrowStaffItem::isStaffRequestingBorrow() const {
  const auto found = firstRow(visit->mail.borrowAndRequestMails, [&](const MailBean& shown) {
    const Mail& mail = *shown.mail;
    return mail.type == Mail::TYPE_SYSTEM_BORROW_STAFF && mail.attachment->staff &&
           mail.attachment->staff->uid == bean->getUid() &&
           ServerTime::now() < mail.time + Statics::BORROW_STAFF_REFRESH_TIME;
  });
  return found ? found->mail : nullptr;
}

// Two separate conditions: the host can be asked at all, and this girl is available.
bool BorrowStaffItem::couldBorrow() const {
  return visit->hosting.couldBorrow() && visit->hosting.staffCouldBeBorrow(bean->getUid());
}

// ---- asking for a girl

Ref<Mail> BorrowStaffItem::newRequest() const {
  auto mail = make<Mail>();
  mail->type = Mail::TYPE_SYSTEM_BORROW_STAFF;
  mail->from_user_id = user->getUserId();
  mail->from_nick = user->getNickName();
  mail->to_user_id = visit->getUserId();
  mail->to_nick = visit->getNickName();
  mail->title = textOf(VisitText::loanTitle);
  // Uses from_nick, which therefore has to be set before.
  mail->content = filled(textOf(VisitText::loanRequest), mail->from_nick, bean->getName());
  // isStaffRequestingBorrow recognises the request by the uid of this attachment.
  mail->attachment->staff = bean->getUserStaff();
  return mail;
}

// Repeats on the client what the server has accepted. The host's time starts the wait for this
// friend, the mail stands for the pending request, the player's count and help action record the
// use, and the girl's entry names the player. Call it only after success, or the player would wait
// for a request that was never made.
static void noteRequest(const Ref<Mail>& request, UserBean& host, StaffListItem& girl) {
  UserBean& player = *UserBean::own();
  const int64_t now = ServerTime::now();
  host.gameData->lastRequestBorrowStaffTime = now;
  host.mail.addMail(request);
  ++player.getUserStatus()->borrow_staff_available_sum;
  player.help.addAction(
      make<HandleAction>(HandleAction::HANDLE_BORROW, player.getUserId(), host.getUserId(), girl.bean->getUid()));
  girl.setAskedBy(player.getUserId(), now);
}

// Looks the dialog up at the time of the call, because the server's reply may come after it has
// been closed; then nothing happens.
static void setBorrowButtonEnabled(bool enabled) {
  if (const auto* dialog = BorrowStaffInterface::getInstance()) dialog->but_Borrow->boxCollider->setEnabled(enabled);
}

void BorrowStaffItem::borrowStaff() {
  if (user->help.getBorrowTimeRemain() < 1) return showLoanMessage(VisitText::noLoansLeft);
  if (!visit->hosting.staffCouldBeBorrow(bean->getUid())) return showLoanMessage(VisitText::notThisGirl);
  // couldBorrow tests the girl again, but she has just passed that test, so a refusal here comes
  // from the friend's own limit and the message fits.
  if (!couldBorrow()) return showLoanMessage(VisitText::askedFriendAlready);
  // Stays disabled until the reply, so that a second tap can't send the same request twice. The
  // reply enables it again whatever its code is.
  setBorrowButtonEnabled(false);
  const Ref<Mail> request = newRequest();
  // The callback holds the request, host and girl itself instead of the cell, which may show
  // another girl or be gone by then.
  NetSender::sendSendMail(request, visit->hosting.isBlocked, [request, host = visit, girl = staffItemBean](int code) {
    setBorrowButtonEnabled(true);
    if (code == Callback::SUCCESS) {
      showLoanMessage(VisitText::requestSent);
      noteRequest(request, *host, *girl);
    } else if (code == SendMailResponse::ERROR_OTHER_REQUESTING_OR_WORKING) {
      // Someone else was faster. Setting the loan's start to now makes lentFor positive, so the
      // girl appears as lent out and the button counts down.
      girl->bean->bean->borrowTime = ServerTime::now();
    }
  });
}

}  // namespace game
