// Puts every screen, dialog and pop-up on the screen. This header has the stack of dialogs; the openers of the
// features' dialogs are in api/.
#pragma once
#include "engine/template/template.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

namespace UIHelp {

// ---- depths of panels: dialogs, from the lowest upwards; the busy sign; loading screens lie above that
inline constexpr int minDepth = 2'000'000;
inline constexpr int maxDepth = 2'099'999;

// ---- templates that more than their opener asks for
inline constexpr const char* prefab_Publicity = "Publicity/Publicity";
inline constexpr const char* prefab_Staff = "Staff/Staff";
inline constexpr const char* prefab_StaffTrain = "StaffTrain/StaffTrain";
inline constexpr const char* prefab_TakeOut = "TakeOut/TakeOut";
inline constexpr const char* prefab_Friend = "Friend/Friend";

inline bool isRollShare = false;  // what is being shared is a recruitment

// ---- opening
// Puts a copy of a template on top. With a block shadow it stands on a dimmed ground that takes the taps beside it.
// A dialog that only hides when it closes comes back instead of a new one. Gives the dialog's node.
Node* addPanel(Node* obj, bool addBlockShadow, float alpha = 0.3f, bool isForceUIRoot = false, float scaleDialog = 1);

// The same by template and class.
template <class T>
T* open(const std::string& templateName, bool addBlockShadow = true, float alpha = 0.3f) {
  return addPanel(neededTemplate(templateName), addBlockShadow, alpha)->template get<T>();
}

Node* addBindBlockShadow(Node* parent, float alpha);
void addNotification(DialogBehaviour* dialog, float scaleDialog);
Node* showPanel(DialogBehaviour* dialog, float scale);

// ---- closing
void removeNotification(DialogBehaviour* obj);
void removeNotification(DialogBehaviour* obj, bool isImClose, bool isExceptCallback);  // at once; with its callback
void removeNotificationNoAnim(DialogBehaviour* obj, bool isExceptCallback);
void removeAllNotification(bool isImClear);  // all that stand on the stack
void endAllNotification();                   // the scene is going, and with it what is open: it sends what it holds
void removeSceneAllNotification();           // the same, and all is gone at once
void leaveStage(const Node* stage);          // it will be hidden: what is open on it comes to the main view
bool dismissTopDialog();                     // the back key; false if it is for the scene behind

// ---- the dialog's node, or the ground it stands on
void hidePanel(Node* obj);
void destoryPanel(Node* obj);
bool isPanelShow(const Node* obj);
bool isBeBlockShadow(const Node* obj);
Node* getParentBlockShadow(const Node* obj);

// ---- what is open
List<Ptr<DialogBehaviour>>& getNotifyArray();  // the last one is on top
DialogBehaviour* getNofityContainsType(const Class& wanted);
DialogBehaviour* getNofityTopDialog(const Class& wanted);
bool isNofityAnimFinish(const Class& wanted, bool isTopDepth);  // for scripts
bool isShowFullDialog();
bool isJustShowDefaultUI();   // for scripts; the main screen alone, its usual icons out
bool isJustShowDefaultUI2();  // the same, whatever its icons
template <class T>
T* find() {
  return dynamic_cast<T*>(getNofityContainsType(classOf<T>()));
}

// ---- where dialogs live
Node* getUIRoot();
void setUIRoot();
Node* getTopRoot();  // survives scene changes: toasts, loading screens

void dialogChange(bool isVisible);  // tells the scene that a dialog came or went

}  // namespace UIHelp

}  // namespace game
