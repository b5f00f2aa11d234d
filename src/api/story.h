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

// Access to `ScriptManager` for the layers of code below it. Its flags are in teaching.h.
namespace Story {

// ---- each scene that can tell stories has one script layer, which is destroyed with the scene
Ptr<ScriptManager> addLayer(Node* scene);
void clear(const Ptr<ScriptManager>& layer);        // ends whatever runs, without its last steps
void removeLayer(const Ptr<ScriptManager>& layer);  // for scripts; the same, and also removes the layer
Vec3 middleOfStage();                               // the position of a girl who speaks alone
Node* otherroot();                                  // the overlay of the current layer, visible or not

bool isTutorialRunning();  // whether the first tutorial runs, for a new player
bool isLessonRunning();    // whether a short lesson runs that introduces a feature
bool isFamilyLessonDue();  // whether the lesson about the family still has to be shown, or runs
bool isStoryRunning();     // whether a story runs that is neither tutorial nor lesson
bool handleBackKey();      // leaves the story that runs; false if there is none or it can't be left
// Whether a girl or a guest asks a question, which is above everything else until it is answered.
bool isQuestionAsked();
Node* dialogRoot();  // the parent for dialogs while a story runs, else null
// The parent for questions that come up during a lesson and aren't a part of it, else null.
Node* questionRoot();

void jiaxieyi(int step, bool isNow);  // jia xieyi: feigned protocol; does what the server's reply to this step would do
// Called when a family has been founded. Notes whether the lesson about the family is due.
void getteachstatefm();
std::string replacestaffname(const std::string& name);

// ---- starting a script by the name of its file
void loadluajq(const std::string& name);  // jq, juqing: plot
// Starts the script as soon as the player is in the restaurant and no dialog is open.
void loadAtHome(const std::string& script);
void loadluasjjq(const std::string& name, const Ref<RewardBean>& reward, const Ref<StaffStoryLockBean>& story);
void loadlua(const std::string& name);  // starts a hint about a new feature
void loadwenda(Ptr<People> asker);      // starts a question that `asker` asks. wenda: question and answer

void responsecome(const Ref<Response>& reply);  // called for each reply, because a script may be waiting for it

}  // namespace Story

// Functions that open a dialog store it here. Lessons look here for the buttons to point at.
namespace TutoriaInteface {

inline Ptr<Node> object_Call, object_StaffSetting, object_Menu, object_ShopCar, object_TaskDialog,
    object_addPowerDialog, object_Shop, object_Store, object_giftDialog, object_tipDialog;

}  // namespace TutoriaInteface

}  // namespace game
