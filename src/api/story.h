// Stories, the tutorial and the lessons.
#pragma once
#include "engine/core/core.h"

namespace game {

class Node;
class People;
class ScriptManager;
struct Response;
struct RewardBean;
struct StaffStoryLockBean;
struct Vec3;

namespace UIHelp {

void showStaffStoryReview();

}  // namespace UIHelp

// What `ScriptManager` does, for the floors below it; its flags are in teaching.h.
namespace Story {

// ---- a scene that can tell stories has one script layer, which goes with it
Ptr<ScriptManager> addLayer(Node* scene);
void clear(const Ptr<ScriptManager>& layer);        // whatever runs ends, without its last steps
void removeLayer(const Ptr<ScriptManager>& layer);  // for scripts; likewise, and the layer goes
Vec3 middleOfStage();                               // where a girl stands who speaks alone
Node* otherroot();                                  // its overlay, shown or not

bool isTutorialRunning();  // the first one, which leads a new player
bool isLessonRunning();    // one of the short ones that open a feature
bool isFamilyLessonDue();  // the one that shows the family is still to come, or runs
bool isTold();             // a story runs, and it is neither of these
bool takeBackKey();        // if it is told, and shows a way out
bool isQuestionAsked();    // a girl's or a guest's, which lies over all else until he has answered
Node* dialogRoot();        // where dialogs go while it is told; else none
Node* questionRoot();      // where a pupil is asked what his lesson doesn't lead through; else none

void jiaxieyi(int step, bool isNow);  // "feigned protocol": does what the server would answer to this step
void getteachstatefm();               // a family has been founded: is its lesson due?
std::string replacestaffname(const std::string& name);

// ---- starting one, by the name of its file
void loadluajq(const std::string& name);     // jq, juqing: "plot"
void loadAtHome(const std::string& script);  // once he is there, and nothing is open
void loadluasjjq(const std::string& name, const Ref<RewardBean>& reward, const Ref<StaffStoryLockBean>& story);
void loadlua(const std::string& name);  // a hint on a new feature
void loadwenda(Ptr<People> asker);      // wenda: "question and answer"

void responsecome(const Ref<Response>& reply);  // a script may be waiting for it

}  // namespace Story

// Openers leave their newest dialog here, where a lesson finds the buttons that it points at.
namespace TutoriaInteface {

inline Ptr<Node> object_Call, object_StaffSetting, object_Menu, object_ShopCar, object_TaskDialog,
    object_addPowerDialog, object_Shop, object_Store, object_giftDialog, object_tipDialog;

}  // namespace TutoriaInteface

}  // namespace game
