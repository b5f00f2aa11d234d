/*
 * Sends help and jump requests to a screen. The HelpJumper calls ignore their numbers and open one
 * help screen, while MonitorJumper chooses by id.
 */
#include "api/help.h"

#include "api/recruitment.h"
#include "tasks/window/task_window.h"
#include "unbuilt/unwritten.h"

namespace game {

HelpInteface* UIHelp::showHelpInteface() { return showUnwritten("Help/Help", "帮助", "icon_question"); }
void HelpJumper::showHelper(int, int) { UIHelp::showHelpInteface(); }
void HelpJumper::jumpTo(int) { UIHelp::showHelpInteface(); }

void MonitorJumper::jump_ToID(int id, const Ref<Record>&) {
  // toPackages matches no branch and does nothing; any other unlisted id reaches the 前往 (go to)
  // screen.
  if (id == toCrystalDraw)
    Recruitment::showCrystalPool();
  else if (id == toCoinDraw)
    UIHelp::showStaffRecruit();
  else if (id != toPackages)
    showUnwritten("Jump", "前往", "icon_question");
}
void MonitorJumper::jumpByMonitor(int id, bool, const Ref<StaffBean>&) {
  // Removed before the jump, so the task window is gone when the next screen opens; with no window
  // up, the jump still goes ahead.
  if (auto* tasks = TaskInteface::getInstance()) UIHelp::removeNotification(tasks);
  jump_ToID(id);
}

}  // namespace game
