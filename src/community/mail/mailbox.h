// The mailbox, "Mail": the operators' notices on the first tab, and three lists of mails.
#pragma once
#include "engine/scene/routine.h"
#include "engine/text/label.h"
#include "player/mail_bean.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

struct NoticeBean;
struct PomWork;

class MailInteface : public DialogBehaviour {
 public:
  // Indices of the tabs.
  static constexpr int NOTICE_TAB = 0, USE_TYPE_SYS = 1, USE_TYPE_USER = 2, USE_TYPE_STORAGE = 3;
  static inline Ptr<MailInteface> instance;
  static MailInteface* getMailInstance() { return instance.get(); }

  // ---- tabs
  void switchTab(int id);
  void onToggle_TopEvent(int itemId) { switchTab(itemId); }
  Routine setShowTabIndex(int index);
  Routine refresh_TipPoint();
  void updateLimitLabel();

  // ---- lists. A mail counts as read when it is listed.
  void initSysMailList() { fill(USE_TYPE_SYS); }
  void initMailUserList() { fill(USE_TYPE_USER); }
  void initStorageList() { fill(USE_TYPE_STORAGE); }
  // Marks the tabs that have unread mails. This and the next two functions do nothing if the mailbox isn't open.
  static void markTabs();
  static void refulshMail();
  static void removeMailItem(GridItem* item);                              // removes its mail, too
  static List<Ref<MailBean>> filterMail(const List<Ref<MailBean>>& list);  // returns the visible ones, the last first
  static void orderMailbyTime(List<Ref<MailBean>>& list);                  // newest first

  // ---- buttons for all mails. "revice" means receive.
  void onEvent_but_AllRevice(Node*);
  void onEvent_but_All_OVERFLOW_Revice(Node*) { claimAll(USE_TYPE_STORAGE); }
  void onEvent_but_AllAgree(Node*);
  // Offers to collect takings that keep the counters from new work.
  static void offerToCollect(const List<Ref<PomWork>>& works);

  // ---- notices: mailbox_notices.cpp
  void setNoticeBeanIds(const List<int>& ids);
  void setNoticeBean(const Ref<NoticeBean>& bean);
  void getNotice(int noticeId);
  int getNoticeIndex(int id) const;  // this and the next two return -1 if there is none
  int getPrevNoticeId() const;
  int getNextNoticeId() const;
  void setTip_Game(const std::string& title, const std::string& time, const std::string& content);
  void onEvent_but_lastPage(Node*) { getNotice(getPrevNoticeId()); }
  void onEvent_but_nextPage(Node*) { getNotice(getNextNoticeId()); }

  void onCreate() override;
  void onStart() override;
  void onFrame() override;

  int tabIndex = NOTICE_TAB;
  Ptr<IconTable> topTable;
  Ptr<IconGroup> iconGroup;
  Ptr<Node> TopTab, itemMail;  // templates of a tab and of a row
  List<Ptr<Node>> panelList;
  Ptr<GridAdapter> systemGrid, userGrid, storageGrid;
  Ptr<Label> LimitLabel;

  Ptr<Label> label_tip_Title, label_tip_Time, label_tip_Content;
  Ptr<Node> hw1, hw2;             // "huawen": the ornaments beside the title
  Ref<NoticeBean> noticeBean;     // the notice that is shown
  List<Ref<NoticeBean>> notices;  // in the server's order; until a notice is shown, it has only its id

 private:
  void addTabs();
  GridAdapter& gridOfTab(int tab) const;
  void fill(int tab);
  void fillShownTab();
  void claimAll(int tab);
  callbackInt thenShowAgain(int tab);
  void drawNotice();

  int filledTab_ = -1;
};

bool isWorkDone(const PomWork& work);  // whether the shift is over, so that its takings can be collected

}  // namespace game
