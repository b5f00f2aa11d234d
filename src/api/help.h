// Help pages, and jumps to where a thing is done.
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

void showHelper(int iconIndex, int tabIndex);
void jumpTo(int id);  // a row of `HelpJump`

}  // namespace HelpJumper

namespace MonitorJumper {

inline constexpr int toCrystalDraw = 20, toCoinDraw = 21;
inline constexpr int toPackages = 65;  // turns the open warehouse to them
inline constexpr int toThemes = 178;   // among the friends
inline constexpr int toStages = 330;

inline Ref<StaffBean> staffBean;  // during a jump: she whose room it opens

// From a task: its window closes, and on a visit he is offered the way home instead.
void jumpByMonitor(int id, bool fromMissionOrActivity, const Ref<StaffBean>& girl = {});
void jump_ToID(int id, const Ref<Record>& subject = {});  // `subject`: the activity that asks for a rating
void jump_ToID(int id, const Ref<StaffBean>& staffBean, const Ref<Record>& subject);

// ---- what several of them open. -1 stands for the first page or list, twice for the screen as it opens
ShopInteface* jump_Shop(int tabIndex, int itemType);
StoreInteface* jump_Store(int tabIndex, int itemType);
FriendInterface* jump_Friend(int tabIndex);
void showstage();  // of fights; first the lesson, if he hasn't had it

}  // namespace MonitorJumper

}  // namespace game
