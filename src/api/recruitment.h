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

// ---- draws wait in a queue for their show. If he is somewhere else by now, he is only told what he has got
void addRecuritDates(const List<Ref<Record>>& items, bool isCrystalRoll);
void showRecuritAnimation(bool tryShow);
RecuritAnimation* showRecuritAnimation(const Ref<RecuritAnimation_Data>& data);
void clearRecuritDates();
List<Ref<Record>> ListRandom(const List<Ref<Record>>& myList);  // shuffles it in place

// ---- so does each new girl's entrance, and for the end of a lesson
void showStaffRecruitStaffAnimation(const Ref<StaffRecruitStaffAnimationData>& data);
void showStaffRecruitStaffAnimation(const Ref<StaffBean>& staff, callbackInt callInt, bool isByPiece,
                                    const Ref<Record>& bean);
void showRemainStaffAniBufs();

}  // namespace UIHelp

namespace Recruitment {

void showCrystalPool();  // the screen, turned to that page

Node* resultScreen();  // of `StaffRecruitShowInteface`; none while it is closed
void clearLimaflag();  // of `StaffRecruitShowInteface`: the next entrance doesn't come from a draw

}  // namespace Recruitment

}  // namespace game
