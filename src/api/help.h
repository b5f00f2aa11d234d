// Help pages, and jumps to the screen where a task can be done.
#pragma once
#include "engine/core/core.h"

namespace game {

class FriendInterface;
class HelpInteface;
class ShopInteface;
class StoreInteface;
struct StaffBean;

namespace UIHelp {

HelpInteface* showHelpInteface();

}  // namespace UIHelp

namespace HelpJumper {

// Position of a page in the help: its group and its tab there, as the table `HelpGroup` lists them.
struct Page {
  int group, tab;
};
inline constexpr Page cooking{0, 1}, stonesForAttributes{0, 4}, timeAccelerators{1, 3}, wishTree{1, 5}, contract{4, 9};

void showHelper(int iconIndex, int tabIndex);
inline void showHelper(Page page) { showHelper(page.group, page.tab); }
void jumpTo(int id);  // `id` is a row of the table `HelpJump`

}  // namespace HelpJumper

namespace MonitorJumper {

inline constexpr int toCrystalDraw = 20, toCoinDraw = 21;
inline constexpr int toPackages = 65;  // shows the packages in the open warehouse
inline constexpr int toThemes = 178;   // shows the themes among the friends
inline constexpr int toStages = 330;

inline Ref<StaffBean> staffBean;  // during a jump: the girl whose room it opens

// Jumps from a task. The task's window closes. During a visit the player is asked about going home instead.
void jumpByMonitor(int id, bool fromMissionOrActivity, const Ref<StaffBean>& girl = {});
void jump_ToID(int id, const Ref<Record>& subject = {});  // `subject` is the activity that asks for a rating
void jump_ToID(int id, const Ref<StaffBean>& staffBean, const Ref<Record>& subject);

// ---- screens that several jumps open. -1 is the first tab or list; if both are -1, none is chosen
ShopInteface* jump_Shop(int tabIndex, int itemType);
StoreInteface* jump_Store(int tabIndex, int itemType);
FriendInterface* jump_Friend(int tabIndex);
void showstage();  // the stages of fights; first the lesson on them, if the player hasn't had it

}  // namespace MonitorJumper

}  // namespace game
