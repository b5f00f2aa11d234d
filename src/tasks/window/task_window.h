// The task window: on the left an icon for each kind of task, each commission and each guest, on the right the page of
// the chosen one. It keeps no tasks of its own. The kinds are `PellixStatic::TYPE_MAIN` and the following.
#pragma once
#include "tasks/window/task_icons.h"
#include "tasks/window/task_pages.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/core/ui_help.h"

namespace game {

namespace UIHelp {
inline int64_t clickTaskTime = 0;  // when the window was last opened
}

class TaskInteface : public DialogBehaviour {
 public:
  static TaskInteface* getInstance() { return instance.get(); }
  static int getTipCount();  // number in the red dot of the button that opens the window

  // ---- the icons
  void updataTaskIcon();
  void removeTaskIcon(int taskType, int taskId);  // also chooses the icon before it
  void refreshTaskIconTip();

  // ---- choosing
  void try_ShowFirstTask(int itemId);  // itemId: index of the icon
  void try_ShowCustomerTask(int customerId);
  Routine updataTaskItem(int taskType, int taskId);  // takes effect at the end of the frame

  void setTitle(const std::string& title, const std::string& desc);
  bool couldGetReward() const { return false; }  // for scripts

  void onCreate() override;
  void uiUpdate() override;
  void closeDialog(Node* obj) override;

  static inline Ptr<TaskInteface> instance;
  static inline int showTaskIndex = 0;  // index of the last icon, with which the window opens again
  static inline bool haveNewMainThread = false, haveNewDailyThread = false;  // true until the player has seen the page
  int selectTaskType = -1, selectTaskID = -1;

  Ptr<Label> label_TaskTitle;
  Ptr<Node> obj_HWL, obj_HWR;  // ornaments ("huawen") beside the title
  Ptr<IconGroup> iconGroup;
  Ptr<GridAdapter> grid, grid_MainTask, grid_RoleTask, grid_DailyTask;
  Ptr<Node> taskIconItem, item_Main, item_Other;  // templates of rows
  Ptr<Node> obj_MainTask, obj_RoleTask, obj_DailyTask, obj_lockBg;
  Ptr<MainTaskRewards> mailTask_Rewards, roleTask_Rewards;
  Ptr<TaskFeeders> taskFeeder;
  Ptr<TaskCustomer> taskCustomer;

 private:
  void bindPages(const Node* content);
  void bindWaysToALevel();
  int placeOfIcon(int taskType, int taskId) const;  // -1 if there is none
  void showPage();
  void showMainLine();
  void showCommission(const Ref<PomTaskStaff>& commission);
  void showDailies();

  int shownTipCount_ = 0;  // getTipCount() when the red dots were last refreshed
};

}  // namespace game
