// Stories, the tutorial and the lessons.
#pragma once
#include "engine/core/core.h"

namespace game {

class Node;
class People;
struct Response;

namespace UIHelp {

void showStaffStoryReview();

}  // namespace UIHelp

namespace Story {

bool isTutorialRunning();  // the first one, which leads a new player
bool isLessonRunning();    // one of the short ones that open a feature
bool isFamilyLessonDue();  // the one that shows the family is still to come, or runs
bool isTold();             // a story runs, and it is neither of these
Node* dialogRoot();        // where dialogs go while it is told; else none

void jiaxieyi(int step, bool isNow);  // "feigned protocol": does what the server would answer to this step

// ---- starting one, by the name of its file
void loadluajq(const std::string& name);  // jq, juqing: "plot"
void loadlua(const std::string& name);    // a hint on a new feature
void loadwenda(Ptr<People> asker);        // wenda: "question and answer"

void responsecome(const Ref<Response>& reply);  // a script may be waiting for it

}  // namespace Story

// Openers leave their newest dialog here, where a lesson finds the buttons that it points at.
namespace TutoriaInteface {

inline Ptr<Node> object_Call, object_StaffSetting, object_Menu, object_ShopCar, object_TaskDialog,
    object_addPowerDialog, object_Shop, object_Store, object_giftDialog, object_tipDialog;

}  // namespace TutoriaInteface

}  // namespace game
