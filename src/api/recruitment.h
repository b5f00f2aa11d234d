// Drawing new girls.
#pragma once
#include "api/callback.h"

namespace game {

class Node;
class RecuritAnimation;
class StaffRecruitInteface;
class StaffRecruitShowInteface;
struct RecuritAnimation_Data;
struct StaffBean;
struct StaffRecruitStaffAnimationData;

namespace UIHelp {

// ---- the screen
StaffRecruitInteface* showStaffRecruit();
void showRollProcentDialog(int type);
StaffRecruitShowInteface* showStaffRecruitShow(const List<Ref<Record>>& listBean);

// ---- the shows of draws wait in a queue. If the player has left by then, there is only a message with the result.
void addRecuritDates(const List<Ref<Record>>& items, bool isCrystalRoll);
void showRecuritAnimation(bool tryShow);
RecuritAnimation* showRecuritAnimation(const Ref<RecuritAnimation_Data>& data);
void clearRecuritDates();
List<Ref<Record>> ListRandom(const List<Ref<Record>>& myList);  // shuffles it in place

// ---- the entrances of new girls wait in a queue, too, also until a lesson has ended
void showStaffRecruitStaffAnimation(const Ref<StaffRecruitStaffAnimationData>& data);
void showStaffRecruitStaffAnimation(const Ref<StaffBean>& staff, callbackInt callInt, bool isByPiece,
                                    const Ref<Record>& bean);
void showRemainStaffAniBufs();

}  // namespace UIHelp

namespace Recruitment {

void showCrystalPool();  // opens the screen at the page for crystals

Node* resultScreen();          // the node of the screen with the results of a draw; null while it is closed
void expectGirlWithoutDraw();  // called when the next girl to enter doesn't come from a draw

}  // namespace Recruitment

}  // namespace game
