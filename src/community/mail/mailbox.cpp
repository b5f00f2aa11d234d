#include "community/mail/mailbox.h"

#include "api/staff_work.h"
#include "common/logger.h"
#include "community/mail/mail_item.h"
#include "community/mail/mail_requests.h"
#include "defs/server_time.h"
#include "model/beans/lists.h"
#include "model/beans/tasks/jobs.h"
#include "restaurant/actors/jia_ju.h"
#include "restaurant/scene/map_layer.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "text/names/general.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/buttons/tab_lists.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/lists/entries.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- which mail is shown where

static bool isListed(const Mail& mail) {
  const bool isKnown = mail.type >= Mail::TYPE_SYSTEM_NOTIFY && mail.type <= Mail::TYPE_REWARD_OVERFLOW;
  return mail.isVisible() && isKnown && mail.type != Mail::TYPE_USER_REQUEST_JOIN_FAMILY;
}

static MailList drawerOfTab(int tab) {
  return tab == MailInteface::USE_TYPE_USER ? UserBean::own()->mail.borrowAndRequestMails
                                            : UserBean::own()->mail.systemMails;
}

// Whether the mail is shown on this tab. Needed because the tabs for system mails and for storage share a list.
static bool belongsOn(int tab, const Mail& mail) {
  return (mail.type == Mail::TYPE_REWARD_OVERFLOW) == (tab == MailInteface::USE_TYPE_STORAGE);
}

static MailList mailsOnTab(int tab) {
  return rowsWith(MailInteface::filterMail(drawerOfTab(tab)), [=](auto& shown) { return belongsOn(tab, *shown.mail); });
}

static MailList newestFirstOnTab(int tab) {
  MailList listed = mailsOnTab(tab);
  MailInteface::orderMailbyTime(listed);
  return listed;
}

static int countUnreadIn(const MailList& listed) {
  return countWith(listed, [](auto& shown) { return shown.mail->status == Mail::STATUS_UNREAD; });
}

int Mails::countUnread(const MailList& list) { return countUnreadIn(MailInteface::filterMail(list)); }

MailList MailInteface::filterMail(const MailList& list) {
  MailList listed;
  for (int i = list.size() - 1; i >= 0; --i) {
    MailBean& shown = *list[i];
    if (isListed(*shown.mail)) listed.add(list[i]);
    if (!shown.mail->isVisible() && shown.avatar) {
      shown.avatar->clear();
      shown.avatar = nullptr;
    }
  }
  return listed;
}

void MailInteface::orderMailbyTime(MailList& list) {
  // Mails can have the same time. Their ids keep such mails in the same order after every start.
  const auto placeOf = [](MailBean& shown) { return std::tie(shown.mail->time, shown.mail->uuid); };
  exchangeSort(list, [=](auto& one, auto& other) { return placeOf(*one) > placeOf(*other); });
}

// ---- opening

MailInteface* UIHelp::showMail() { return open<MailInteface>("Mail"); }

void Mails::showOnTab(int index) {
  MailInteface* mailbox = UIHelp::showMail();
  if (mailbox) start(mailbox, mailbox->setShowTabIndex(index));
}

void MailInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(572, 406);
  TopTab = TopTabItem::getTopTabPrefab(topTable.get());
  for (const char* name : {"GameTip", "SysTip", "UserTip", "StorageTip"})
    panelList.add(node->child("Container")->child(name));

  const auto addForAll = [this](int tab, MailText caption, void (MailInteface::*onClick)(Node*)) {
    panelList[tab]->setActive(true);
    PellixButton::addButton(panelList[tab].get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, textOf(caption), 429, 314,
                            [this, onClick](Node* button) {
                              if (!ButtonState::of(button).refuses()) (this->*onClick)(button);
                            })
        ->node->name = "All";
    panelList[tab]->setActive(false);
  };
  addForAll(USE_TYPE_SYS, MailText::claimAll, &MailInteface::onEvent_but_AllRevice);
  addForAll(USE_TYPE_USER, MailText::agreeToAll, &MailInteface::onEvent_but_AllAgree);
  addForAll(USE_TYPE_STORAGE, MailText::claimAll, &MailInteface::onEvent_but_All_OVERFLOW_Revice);

  const auto followMails = [this] {
    if (!showsExactly(gridOfTab(tabIndex), newestFirstOnTab(tabIndex), &MailItemBean::bean)) fillShownTab();
  };
  for (const int tab : {USE_TYPE_SYS, USE_TYPE_USER, USE_TYPE_STORAGE})
    gridOfTab(tab).refillOnChange(followMails, drawerOfTab(tab));
}

void MailInteface::onStart() { addTabs(); }

void MailInteface::onFrame() {
  DialogBehaviour::onFrame();
  updateLimitLabel();
}

// ---- tabs

static int firstTabWithNews() {
  using Box = MailInteface;
  for (const int tab : {Box::USE_TYPE_SYS, Box::USE_TYPE_USER, Box::USE_TYPE_STORAGE})
    if (countUnreadIn(mailsOnTab(tab)) > 0) return tab;
  return Box::NOTICE_TAB;
}

void MailInteface::addTabs() {
  constexpr int tabWidth = 206;
  const TabList tabs = pictureTabs(Lan::mailTab, iconGroup.get(), {.offsetX = -7, .scale = 0.9f, .width = tabWidth});
  topTable->clear();
  topTable->setGridItems(tabs, TopTab.get(), [this](int itemId) { onToggle_TopEvent(itemId); }, firstTabWithNews());
}

void MailInteface::switchTab(int id) {
  for (int tab = 0; tab < panelList.size(); ++tab) panelList[tab]->setActive(tab == id);
  for (const Ptr<IconBaseItem>& tab : topTable->GetChildList()) tab->setItemChange(tab->gridData->itemId == id);
  tabIndex = topTable->nowindex = id;
  if (id == NOTICE_TAB && !noticeBean) NetSender::sendGetNotice(NetSender::newestNotice, {});
  fillShownTab();
}

Routine MailInteface::setShowTabIndex(int index) {
  do co_await frameDrawn();
  while (topTable->GetChildList().empty());  // wait until the tabs are built, because that selects one of them
  switchTab(index);
}

Routine MailInteface::refresh_TipPoint() {
  co_await frames(1);
  topTable->GetChildList()[NOTICE_TAB]->node->get<TopTabItem>()->showTip(Mails::isNoticeUnread());
  for (int tab = USE_TYPE_SYS; tab < topTable->GetChildList().size(); ++tab)
    topTable->GetChildList()[tab]->node->get<TopTabItem>()->showTip(countUnreadIn(mailsOnTab(tab)));
}

// Whether it is a reply about a loan or about work, which nobody needs after reading it.
static bool isReadOnceReply(const Mail& mail) {
  return (mail.type >= Mail::TYPE_SYSTEM_BORROW_REPLY_ACCEPTED &&
          mail.type <= Mail::TYPE_SYSTEM_REQUEST_REPLY_REFUSED) ||
         mail.type == Mail::TYPE_SYSTEM_USE_STAFF_REPLY;
}

// Returns the mails that "claim all" deletes, and those that it claims.
static std::pair<List<Ref<Mail>>, List<Ref<Mail>>> mailsForClaimAll(int tab) {
  List<Ref<Mail>> toDelete, toClaim;
  for (const Ref<MailBean>& shown : mailsOnTab(tab)) {  // without the deleted mails, which stay in the player's list
    const Ref<Mail> mail = shown->mail;
    const bool isParcel = mail->statusAfterClaim() == Mail::STATUS_DELETED;
    if (isParcel && mail->status != Mail::STATUS_REWARD_OBTAINED)
      toClaim.add(mail);
    else if (isParcel || isReadOnceReply(*mail))
      toDelete.add(mail);
  }
  return {toDelete, toClaim};
}

// Whether a friend asks for a girl or for work.
static bool isRequest(const Mail& mail) {
  return mail.type == Mail::TYPE_SYSTEM_BORROW_STAFF || mail.type == Mail::TYPE_SYSTEM_REQUEST_WORK;
}

static std::string whyNothingForAll(int tab, const MailList& listed) {
  if (listed.empty()) return "这里没有邮件";
  if (tab == MailInteface::USE_TYPE_USER)
    return anyWith(listed, [](auto& shown) { return isRequest(*shown.mail); }) ? "" : "没有等待同意的请求";
  const auto [toDelete, toClaim] = mailsForClaimAll(tab);
  return toDelete.empty() && toClaim.empty() ? "能一起领取的都领完了" : "";
}

void MailInteface::updateLimitLabel() {
  LimitLabel->node->setActive(tabIndex != NOTICE_TAB);
  if (tabIndex == NOTICE_TAB) return;
  const MailList listed = mailsOnTab(tabIndex);
  ButtonState& forAll = ButtonState::of(panelList[tabIndex]->child("All"));
  const std::string whyNot = whyNothingForAll(tabIndex, listed);
  forAll.readyIf(whyNot.empty(), whyNot);
  LimitLabel->setText(tabIndex == USE_TYPE_STORAGE
                          ? textOf(MailText::capacity) + filled("{0}/{1}", listed.size(), PellixStatic::MAIL_MAX_LENGTH)
                          : filled("邮件数量：{0}", listed.size()));
}

// ---- lists

static int newInFront(const MailList& mails, const GridAdapter::Entries& before) {
  if (before.empty()) return 0;
  const std::string first = before.first().as<MailItemBean>()->bean->mail->uuid;
  for (int place = 0; place < mails.size(); ++place)
    if (mails[place]->mail->uuid == first) return place;
  return 0;
}

GridAdapter& MailInteface::gridOfTab(int tab) const {
  if (tab == USE_TYPE_SYS) return *systemGrid;
  return tab == USE_TYPE_USER ? *userGrid : *storageGrid;
}

// If the tab is open already, its list keeps its place, so that the player's next tap doesn't hit another mail.
void MailInteface::fill(int tab) {
  GridAdapter& grid = gridOfTab(tab);
  const MailList mails = newestFirstOnTab(tab);
  const bool isRead = filledTab_ == tab;
  filledTab_ = tab;
  const int further = newInFront(mails, grid.getDataList());
  grid.clear(isRead);
  const auto rows = entriesFor<MailItemBean>(mails, [&](auto& row, const auto& shown) {
    row.bean = shown;
    row.use_type = tab;
  });
  grid.setListData(rows, itemMail.get(), GRID_TYPE_READLOAD, true);
  if (isRead) grid.scrollOn(further);
  NetSender::sendReadMail(mails);
}

void MailInteface::fillShownTab() {
  if (tabIndex == USE_TYPE_SYS) initSysMailList();
  if (tabIndex == USE_TYPE_USER) initMailUserList();
  if (tabIndex == USE_TYPE_STORAGE) initStorageList();
  start(this, refresh_TipPoint());
}

void MailInteface::markTabs() {
  if (instance) start(instance.get(), instance->refresh_TipPoint());
}

void MailInteface::refulshMail() {
  if (instance) instance->fillShownTab();
}

void MailInteface::removeMailItem(GridItem* item) {
  if (!instance) return;
  const Ptr<GridItem> row = item;
  const std::string uuid = item->gridData.as<MailItemBean>()->bean->mail->uuid;
  for (const Ptr<GridAdapter>& grid : {instance->systemGrid, instance->userGrid, instance->storageGrid})
    grid->removeItem(row.get());
  UserBean::own()->mail.removeMail(uuid);
}

// ---- buttons for all mails

callbackInt MailInteface::thenShowAgain(int tab) {
  return [mailbox = Ptr(this), tab](int) {
    if (mailbox) mailbox->switchTab(tab);
  };
}

void MailInteface::onEvent_but_AllRevice(Node*) {
  orderMailbyTime(UserBean::own()->mail.systemMails);
  claimAll(USE_TYPE_SYS);
}

void MailInteface::claimAll(int tab) {
  const auto [toDelete, toClaim] = mailsForClaimAll(tab);
  List<int> deleted;
  for (int i = 0; i < toDelete.size(); ++i) deleted.add(Mail::STATUS_DELETED);
  NetSender::sendBatchUpdateMailStatus(toDelete, deleted, [toClaim, showAgain = thenShowAgain(tab)](int code) {
    showAgain(code);
    NetSender::sendBatchGetMailReward(toClaim, showAgain);
  });
}

bool isWorkDone(const PomWork& work) {
  return work.isAgree() && ServerTime::now() - work.agree_time > PellixStatic::WORK_ING_TIME;
}

static List<Ref<PomWork>> takingsInTheWayOf(const MailList& requests) {
  List<Ref<PomWork>> works;
  for (const Ref<MailBean>& shown : requests) {
    const Mail& mail = *shown->mail;
    if (mail.type != Mail::TYPE_SYSTEM_REQUEST_WORK) continue;
    Logger::Log("furniture_y " + std::to_string(mail.counterRow()));
    if (mail.isExpiredRequest(ServerTime::now())) continue;
    const Ref<PomWork> work = UserBean::own()->help.getPomWorkbyPlaceY(mail.counterRow());
    if (work && isWorkDone(*work) && !works.contains(work)) works.add(work);
  }
  return works;
}

void MailInteface::onEvent_but_AllAgree(Node*) {
  const MailList shownMails = newestFirstOnTab(USE_TYPE_USER);
  if (const auto works = takingsInTheWayOf(shownMails); !works.empty()) return offerToCollect(works);
  List<Ref<Mail>> requests;
  List<int> answers;
  for (const Ref<MailBean>& shown : shownMails) {
    if (!isRequest(*shown->mail)) continue;
    const bool isLoan = shown->mail->type == Mail::TYPE_SYSTEM_BORROW_STAFF;
    requests.add(shown->mail);
    answers.add(isLoan ? Mail::STATUS_BORROW_ACCEPTED : Mail::STATUS_REQUEST_ACCEPTED);
  }
  NetSender::sendBatchUpdateMailStatus(requests, answers, thenShowAgain(USE_TYPE_USER));
}

static void collectTakingsOf(const Ref<PomWork>& work) {
  NetSender::send_doWork_FinishPlace(work->furniture_y, [work](int) {
    const MapLayer* map = MapLayer::own();
    if (JiaJu* counter = map ? map->getWaiMai(work->furniture_uid, work->furniture_y) : nullptr)
      counter->work.nextdagongbean();
  });
}

void MailInteface::offerToCollect(const List<Ref<PomWork>>& works) {
  const auto& words = rowOf(DialogText::takingsAreWaiting);
  const auto collectAll = [works] {
    for (const Ref<PomWork>& work : works) collectTakingsOf(work);
  };
  UIHelp::showTip_NoTitle(words[0], words[1], words[2], ifConfirmed(collectAll));
}

}  // namespace game
