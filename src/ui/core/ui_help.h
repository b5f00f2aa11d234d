// Shows all screens, dialogs and pop-ups. This header has the stack of open dialogs. The functions that open the
// dialogs of a feature are in api/.
#pragma once
#include "engine/template/template.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

namespace UIHelp {

// ---- depths of panels: dialogs begin at `minDepth`, the busy sign is at `maxDepth`, loading screens are above it
inline constexpr int minDepth = 2'000'000;
inline constexpr int maxDepth = 2'099'999;

// ---- templates that are used in more than one place
inline constexpr const char* prefab_Publicity = "Publicity/Publicity";
inline constexpr const char* prefab_Staff = "Staff/Staff";
inline constexpr const char* prefab_StaffTrain = "StaffTrain/StaffTrain";
inline constexpr const char* prefab_TakeOut = "TakeOut/TakeOut";
inline constexpr const char* prefab_Friend = "Friend/Friend";

inline bool isRollShare = false;  // whether a recruitment is being shared

// ---- opening
// Shows a copy of the template `obj` on top and returns its node. With `addBlockShadow` it gets a dimmed background
// that takes the taps beside it. A dialog that is only hidden when it closes is shown again instead.
// Opens nothing and returns null if a late reply asks for it and the player has moved on (request_origin.h).
Node* addPanel(Node* obj, bool addBlockShadow, float alpha = 0.3f, bool isForceUIRoot = false, float scaleDialog = 1);

// The same, by the name of the template and the class of the dialog.
template <class T>
T* open(const std::string& templateName, bool addBlockShadow = true, float alpha = 0.3f) {
  Node* opened = addPanel(neededTemplate(templateName), addBlockShadow, alpha);
  return opened ? opened->get<T>() : nullptr;
}

Node* addBindBlockShadow(Node* parent, float alpha);
void addNotification(DialogBehaviour* dialog, float scaleDialog);
Node* showPanel(DialogBehaviour* dialog, float scale);

// ---- closing
void removeNotification(DialogBehaviour* obj);
// `isImClose`: without animation; `isExceptCallback`: also call the dialog's callback.
void removeNotification(DialogBehaviour* obj, bool isImClose, bool isExceptCallback);
void removeNotificationNoAnim(DialogBehaviour* obj, bool isExceptCallback);
void removeAllNotification(bool isImClear);  // closes all dialogs on the stack
// Ends all dialogs before their scene is destroyed, so that they can send pending changes.
void endAllNotification();
void removeSceneAllNotification();  // the same, and destroys them at once
// Call it before `stage` is hidden: moves the dialogs that are open on it to the main view.
void leaveStage(const Node* stage);
// Handles the back key. Returns false if the scene has to handle it.
bool dismissTopDialog();

// ---- the dialog's node, or the block shadow that contains it
void hidePanel(Node* obj);
void destoryPanel(Node* obj);
bool isPanelShow(const Node* obj);
bool isBeBlockShadow(const Node* obj);
Node* getParentBlockShadow(const Node* obj);

// ---- which dialogs are open
List<Ptr<DialogBehaviour>>& getNotifyArray();  // the last one is on top
DialogBehaviour* getNofityContainsType(const Class& wanted);
DialogBehaviour* getNofityTopDialog(const Class& wanted);
bool isNofityAnimFinish(const Class& wanted, bool isTopDepth);  // for scripts
bool isShowFullDialog();
// For scripts. Whether only the main screen is shown, with its usual icons.
bool isJustShowDefaultUI();
bool isJustShowDefaultUI2();  // the same, with or without the icons
template <class T>
T* find() {
  return dynamic_cast<T*>(getNofityContainsType(classOf<T>()));
}

// ---- parents of dialogs
Node* getUIRoot();
void setUIRoot();
Node* getTopRoot();  // kept when the scene changes; for toasts and loading screens

void dialogChange(bool isVisible);  // updates the scene after a dialog has opened or closed

}  // namespace UIHelp

}  // namespace game
