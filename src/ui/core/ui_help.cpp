#include "ui/core/ui_help.h"

#include "api/main_screen.h"
#include "api/restaurant.h"
#include "api/shop.h"
#include "api/staff_room.h"
#include "api/story.h"
#include "engine/core/log.h"
#include "engine/draw/camera.h"
#include "engine/draw/window.h"
#include "engine/motion/tween.h"
#include "engine/scene/scene.h"
#include "engine/touch/touch.h"
#include "text/ctu_tools.h"
#include "ui/blocks/buttons/popup_list.h"
#include "ui/blocks/dialogs/dialog_pool.h"
#include "ui/blocks/dialogs/tip.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/core/layers.h"
#include "ui/core/request_origin.h"
#include "ui/core/ui_loading.h"
#include "ui/core/ui_pellix_drive.h"
#include "ui/core/window_ornament.h"

namespace game {

namespace UIHelp {

// Tag of the dimmed background of a dialog, and name of its picture.
static constexpr const char* kBlockShadow = "BlockShadow";
static constexpr float kOpening = 0.3f;

struct StackState {
  List<Ptr<DialogBehaviour>> dialogs;
  Ptr<Node> uiRoot;
  int depth = -1;  // depth of the dialog that was opened last; -1 before the first one
};
static StackState& stack() {
  static auto* state = new StackState;
  return *state;
}

List<Ptr<DialogBehaviour>>& getNotifyArray() { return stack().dialogs; }

static void clearDestoryDialog() {
  for (int i = stack().dialogs.size() - 1; i >= 0; --i)
    if (!stack().dialogs[i]) stack().dialogs.removeAt(i);
}

void dialogChange(bool isVisible) {
  const bool covered = isShowFullDialog();
  if (isVisible && covered) RestaurantScene::setMapShown(false);
  if (!isVisible && !covered) RestaurantScene::setMapShown(true);
  if (isVisible) RestaurantScene::forgetSelectedCar();
}

// Returns the block shadow that contains the dialog, or else the dialog itself.
static Node* outermost(Node* dialog) {
  Node* ground = getParentBlockShadow(dialog);
  return ground ? ground : dialog;
}

// Returns the fade of the dialog's block shadow; null if it has none.
static AlphaTween* dimmingBehind(const Node* dialog) {
  const Node* ground = getParentBlockShadow(dialog);
  return ground ? ground->child(kBlockShadow)->get<AlphaTween>() : nullptr;
}

// ---- roots

void setUIRoot() {
  Node* root = sceneRoot();
  for (Camera* camera : Camera::all())
    if (camera->node->name != "Camera_ServerNotice") {
      root = camera->root();
      break;
    }
  stack().uiRoot = addChild(root, "-UIROOT-");
}

Node* getUIRoot() {
  if (!stack().uiRoot) setUIRoot();
  return stack().uiRoot.get();
}

Node* getTopRoot() {
  Ptr<Node>& root = UIPellixDrive::topUIRoot;
  if (!root) {  // missing if a screen is shown without the driver
    root = addChild(nullptr, "UI Root");
    keep(root.get());
  }
  return root.get();
}

static Node* parentForDialog(const DialogBehaviour& dialog, bool isForceUIRoot) {
  if (isForceUIRoot) return getUIRoot();
  Node* parent = dynamic_cast<const Tip*>(&dialog) ? Story::questionRoot() : nullptr;
  if (!parent) parent = Story::isStoryRunning() ? Story::dialogRoot() : StaffRoom::dialogRoot();
  return parent ? parent : getUIRoot();
}

// ---- opening

// Whether only one copy of the dialog may exist. A class with a static `instance` would lose the first screen if there
// were a second one.
static bool isUnique(const DialogBehaviour& dialog) {
  return dialog.isHideTypeed() || dialog.isFullState() || classOf(dialog).anyField("instance");
}

static DialogBehaviour* openCopyOf(const Class& wanted) {
  DialogBehaviour* found = nullptr;
  for (const Ptr<DialogBehaviour>& dialog : stack().dialogs) {
    const bool isThere = dialog->isHideTypeed() || dialog->stage == DialogBehaviour::Stage::open;
    if (&classOf(*dialog) == &wanted && isThere && isUnique(*dialog)) found = dialog.get();
  }
  return found;
}

// Ends the closing animation of a dialog that opens again, e.g. because the player has closed it and quickly taps the
// same stove.
static void endClosing(const Class& wanted) {
  for (const Ptr<DialogBehaviour>& dialog : stack().dialogs.copy())
    if (dialog && dialog->stage == DialogBehaviour::Stage::closing && &classOf(*dialog) == &wanted)
      removeNotificationNoAnim(dialog.get(), true);
}

// Whether the dialog stays on top until the player has confirmed it. Only a tap inside the dialog can open something
// above it.
static bool waitsForConfirmation(const DialogBehaviour& dialog) {
  const Node* tapped = Touch::current();
  return isPopUp(dialog) && !(tapped && tapped->isUnder(outermost(dialog.node.get())));
}

// Closes what covers `wanted`, as if the player had closed one window after the other. Questions stay on top until they
// are answered.
static void closeWhatLiesOver(const DialogBehaviour* wanted) {
  const auto open = stack().dialogs.copy();
  for (int i = open.size() - 1; open[i].get() != wanted; --i) {
    const Ptr<DialogBehaviour> over = open[i];
    const bool isOpen = over && over->stage == DialogBehaviour::Stage::open && !over->isPassing;
    if (isOpen && !dynamic_cast<Tip*>(over.get()) && !waitsForConfirmation(*over))
      over->closeDialog(over->blockObject.get());
  }
}

Node* addPanel(Node* obj, bool addBlockShadow, float alpha, bool isForceUIRoot, float scaleDialog) {
  clearDestoryDialog();
  obj->setActive(true);
  const auto* original = obj->get<DialogBehaviour>();
  if (!original) fail(obj->name + " is no dialog: its root has no DialogBehaviour");
  if (ReplyScope::isStale() && !original->isPassing) {
    Log::write(Log::normal, obj->name + " doesn't open: the reply is late, and the player has moved on");
    return nullptr;
  }
  endClosing(classOf(*original));
  Node* parent = parentForDialog(*original, addBlockShadow && isForceUIRoot);
  if (const Ptr<DialogBehaviour> standing = openCopyOf(classOf(*original))) {
    outermost(standing->node.get())->setParent(parent);
    if (standing->stage == DialogBehaviour::Stage::open) {
      closeWhatLiesOver(standing.get());
      standing->setVisible(true);
    } else {
      addNotification(standing.get(), scaleDialog);
    }
    return standing->node.get();
  }
  Node* ground = addBlockShadow ? addBindBlockShadow(parent, alpha) : nullptr;
  if (ground) ground->name = obj->name;
  Node* made = addChild(ground ? ground : parent, obj);
  CTUTools::tofan(made);
  auto* dialog = made->get<DialogBehaviour>();
  if (ground) dialog->setBlockShadow(ground);
  addNotification(dialog, scaleDialog);
  return made;
}

Node* addBindBlockShadow(Node* parent, float alpha) {
  Node* ground = addChild(parent, templateNode(kBlockShadow));
  auto* fade = ground->child(kBlockShadow)->ensure<AlphaTween>();
  fade->from = 0.01f;
  fade->to = alpha;
  fade->duration = kOpening;
  fade->reset();
  fade->play();
  return ground;
}

bool isWindowOpen() {
  for (const Ptr<DialogBehaviour>& dialog : stack().dialogs)
    if (dialog && dialog->stage == DialogBehaviour::Stage::open && isBeBlockShadow(dialog->node.get())) return true;
  return false;
}

// Menus and handles have a transparent block shadow: they aren't windows.
static bool isWindow(const DialogBehaviour& dialog) {
  const AlphaTween* dimming = dimmingBehind(dialog.node.get());
  return dimming && dimming->to > 0.1f && !dialog.isFullState();
}

// Of several windows, only the topmost dims what is below and shows its close button. Only the lowest shows its
// ornament, which would otherwise cover another window's title.
static void updateWindowDimming() {
  std::vector<DialogBehaviour*> windows;
  for (const Ptr<DialogBehaviour>& dialog : stack().dialogs) {
    if (!dialog || dialog->stage != DialogBehaviour::Stage::open) continue;
    if (dialog->isFullState()) windows.clear();
    if (isWindow(*dialog)) windows.push_back(dialog.get());
  }
  for (DialogBehaviour* window : windows) {
    const bool isLowest = window == windows.front();
    const bool isHighest = window == windows.back();
    Node* node = window->node.get();
    AlphaTween* dimming = dimmingBehind(node);
    if (isHighest)
      dimming->play();
    else
      dimming->playBack();
    // Darkens the title below: two equally bright ones would look like a mistake.
    dimming->node->child("OverDialog")->setActive(!isLowest);
    for (Sprite* sprite : node->all<Sprite>(true))
      if (sprite->sprite() == "close") sprite->setEnabled(isHighest);
    for (WindowOrnament* ornament : node->all<WindowOrnament>(true))
      ornament->node->get<Widget>()->setEnabled(isLowest);
  }
}

static void notifyPassingDialogs(const DialogBehaviour& opened) {
  if (opened.isPassing) return;
  for (const Ptr<DialogBehaviour>& dialog : stack().dialogs.copy())
    if (dialog && dialog->isPassing && dialog->stage == DialogBehaviour::Stage::open) dialog->covered(opened);
}

static void putOnTop(DialogBehaviour* dialog) {
  auto& state = stack();
  // A passing banner may be the last dialog without being the topmost: a screen below it may have added lists since the
  // banner came.
  for (int i = state.dialogs.size() - 1; i >= 0; --i) {
    const int above = PlatformTools::getPanelMaxDeath(state.dialogs[i]->node.get()) + 1;
    state.depth = i == state.dialogs.size() - 1 ? above : std::max(state.depth, above);
    if (!state.dialogs[i]->isPassing) break;
  }
  int base = std::max(state.depth, minDepth);
  if (const Node* ground = getParentBlockShadow(dialog->node.get())) ground->get<Panel>()->setDepth(base++);
  PlatformTools::orderPanelDeath(dialog->node.get(), base);
  state.dialogs.remove(dialog);  // a hidden dialog is still in the list
  state.dialogs.add(dialog);
}

// Returns the pop-ups that the player hasn't confirmed yet, the lowest first. A window whose reply arrived late opens
// beneath them.
static std::vector<DialogBehaviour*> unconfirmedPopUps() {
  std::vector<DialogBehaviour*> found;
  const auto& dialogs = stack().dialogs;
  for (int i = dialogs.size() - 1; i >= 0; --i) {
    DialogBehaviour* dialog = dialogs[i].get();
    if (dialog->isPassing || dialog->stage != DialogBehaviour::Stage::open) continue;
    if (!waitsForConfirmation(*dialog)) break;
    found.insert(found.begin(), dialog);
  }
  return found;
}

void addNotification(DialogBehaviour* dialog, float scaleDialog) {
  clearDestoryDialog();
  Log::write(Log::normal, "=============" + dialog->node->name + " " + classOf(*dialog).name);
  notifyPassingDialogs(*dialog);
  const auto popUps = dialog->isPassing ? std::vector<DialogBehaviour*>() : unconfirmedPopUps();
  putOnTop(dialog);
  for (DialogBehaviour* popUp : popUps) putOnTop(popUp);
  dialog->setStage(DialogBehaviour::Stage::open);
  showPanel(dialog, scaleDialog);
  updateWindowDimming();
  dialogChange(true);
  dialog->setVisible(true);
}

Node* showPanel(DialogBehaviour* dialog, float scale) {
  Node* node = dialog->node.get();
  outermost(node)->setActive(true);
  node->setActive(true);
  if (AlphaTween* dimming = dimmingBehind(node)) dimming->play();  // hiding the dialog has faded out the dimming
  if (!dialog->getShowAnim()) {
    dialog->setAniReadyFlag(true);
    return node;
  }
  auto* grow = node->ensure<ScaleTween>();
  grow->curve.keys = {{0, 0}, {0.8f * scale, 1.05f * scale}, {scale, scale}};
  grow->from = {0.7f * scale, 0.7f * scale, 1};
  grow->to = {scale, scale, scale};
  auto* fade = node->ensure<AlphaTween>();
  fade->from = 0.01f;
  fade->to = 1;
  for (Tween* tween : {static_cast<Tween*>(grow), static_cast<Tween*>(fade)}) {
    tween->finished.clear();
    tween->delay = 0;
    tween->duration = kOpening;
    tween->reset();
    tween->play();
  }
  fade->finished.add(dialog, [dialog] { dialog->setAniReadyFlag(true); });
  return node;
}

// ---- closing

void removeNotification(DialogBehaviour* obj) {
  if (!obj || obj->stage != DialogBehaviour::Stage::open) return;
  if (Shops::isShopScreen(obj)) RestaurantScene::setMapShown(true);
  removeNotification(obj, /*isImClose=*/false, /*isExceptCallback=*/true);
  if (obj->isFullState() && !Story::isTutorialRunning()) MainScreen::showIcons();
}

void removeNotification(DialogBehaviour* obj, bool isImClose, bool isExceptCallback) {
  if (isImClose || !obj->getShowAnim()) return removeNotificationNoAnim(obj, isExceptCallback);
  if (obj->stage != DialogBehaviour::Stage::open) return;
  obj->setStage(DialogBehaviour::Stage::closing);
  updateWindowDimming();
  Node* node = obj->node.get();
  if (AlphaTween* dimming = dimmingBehind(node)) dimming->playBack();
  if (auto* fade = node->get<AlphaTween>()) {
    fade->finished.clear();  // its callback would report the dialog as ready
    fade->playBack();
  }
  auto* shrink = node->ensure<ScaleTween>();
  shrink->finished.set(obj, [obj, isExceptCallback] { removeNotificationNoAnim(obj, isExceptCallback); });
  shrink->playBack();
}

void removeNotificationNoAnim(DialogBehaviour* obj, bool isExceptCallback) {
  obj->setAniReadyFlag(false);
  clearDestoryDialog();
  auto& dialogs = stack().dialogs;
  const int index = dialogs.indexOf(obj);
  const bool isHiddenAlready = obj->stage == DialogBehaviour::Stage::closed && obj->isHideTypeed();
  if (index < 0 || isHiddenAlready) return;
  obj->setStage(DialogBehaviour::Stage::closed);
  updateWindowDimming();
  const Ptr<DialogBehaviour> below = index > 0 ? dialogs[index - 1] : nullptr;
  obj->saveChanges();
  obj->closeDilaogEvent();
  if (obj->isHideTypeed()) {
    obj->setVisible(false);
    for (PellixPopupList* list : obj->node->all<PellixPopupList>()) list->closePopup();
    hidePanel(obj->node.get());
  } else {
    dialogs.remove(obj);
    destoryPanel(obj->node.get());
  }
  if (isExceptCallback) obj->excateCloseCallback();
  if (below && !dynamic_cast<Tip*>(obj)) below->backForce();
  dialogChange(false);
}

// Dialogs that are only hidden when they close were laid out for the old shape of the window. They are destroyed here,
// so that they are created anew.
static const uint64_t whenReshaped = Window::sizeFollowed.add([] {
  for (const Ptr<DialogBehaviour>& dialog : stack().dialogs.copy()) {
    if (!dialog || !dialog->isHideTypeed() || dialog->stage != DialogBehaviour::Stage::closed) continue;
    stack().dialogs.remove(dialog);
    destoryPanel(dialog->node.get());
  }
});

void removeAllNotification(bool isImClear) {
  DialogPool::removeQuestions();  // news that the player hasn't confirmed will be shown again
  clearDestoryDialog();
  const auto open = stack().dialogs.copy();
  for (int i = open.size() - 1; i >= 0; --i)
    if (open[i]) removeNotification(open[i].get(), isImClear, false);
}

void endAllNotification() {
  for (const Ptr<DialogBehaviour>& dialog : stack().dialogs.copy()) {
    if (!dialog || dialog->stage == DialogBehaviour::Stage::closed) continue;
    dialog->setStage(DialogBehaviour::Stage::closed);
    guarded("a dialog's changes", [&] { dialog->saveChanges(); });
    guarded("a dialog's end", [&] { dialog->closeDilaogEvent(); });
  }
}

void removeSceneAllNotification() {
  endAllNotification();
  PlatformTools::clearChildImmediate(getUIRoot(), true);
  stack().dialogs.clear();
  DialogPool::removeQuestions();
}

void leaveStage(const Node* stage) {
  for (const Ptr<DialogBehaviour>& dialog : stack().dialogs) {
    if (!dialog) continue;
    Node* shown = outermost(dialog->node.get());
    if (shown->parent() == stage) shown->setParent(StaffRoom::dialogRoot() ? StaffRoom::dialogRoot() : getUIRoot());
  }
}

// Whether a girl's room or a story covers the dialog. A story can also cover the room.
static bool isBeneathStage(const DialogBehaviour& dialog) {
  const Node* place = outermost(dialog.node.get())->parent();
  const Node* room = StaffRoom::dialogRoot();
  if (place == getUIRoot()) return room || Story::isStoryRunning();
  return room && place == room && Story::isStoryRunning();
}

bool dismissTopDialog() {
  if (UILoading* sign = UILoading::getInstance()) {  // the busy sign takes the back key, too
    sign->cancel(nullptr);
    return true;
  }
  const auto& dialogs = stack().dialogs;
  for (int i = dialogs.size() - 1; i >= 0; --i) {
    const Ptr<DialogBehaviour> dialog = dialogs[i];
    if (!dialog || dialog->stage != DialogBehaviour::Stage::open || dialog->isPassing) continue;
    if (isBeneathStage(*dialog)) continue;
    return dialog->handleBackKey();
  }
  return false;
}

// ---- the dialog's node, or the block shadow that contains it

Node* getParentBlockShadow(const Node* obj) {
  Node* parent = obj ? obj->parent() : nullptr;
  return parent && parent->tag == kBlockShadow ? parent : nullptr;
}
bool isBeBlockShadow(const Node* obj) { return getParentBlockShadow(obj) != nullptr; }

bool isPanelShow(const Node* obj) {
  const Node* ground = getParentBlockShadow(obj);
  return obj && obj->active() && (!ground || ground->active());
}
void hidePanel(Node* obj) {
  if (isPanelShow(obj)) outermost(obj)->setActive(false);
}
void destoryPanel(Node* obj) { destroy(outermost(obj)); }

// ---- which dialogs are open

DialogBehaviour* getNofityContainsType(const Class& wanted) {
  clearDestoryDialog();
  for (const Ptr<DialogBehaviour>& dialog : stack().dialogs)
    if (&classOf(*dialog) == &wanted) return dialog.get();
  return nullptr;
}

DialogBehaviour* getNofityTopDialog(const Class& wanted) {
  clearDestoryDialog();
  if (stack().dialogs.empty()) return nullptr;
  DialogBehaviour* top = stack().dialogs.last().get();
  return &classOf(*top) == &wanted ? top : nullptr;
}

bool isNofityAnimFinish(const Class& wanted, bool isTopDepth) {
  const DialogBehaviour* dialog = isTopDepth ? getNofityTopDialog(wanted) : getNofityContainsType(wanted);
  const ScaleTween* grow = dialog ? dialog->node->get<ScaleTween>() : nullptr;
  return !grow || !dialog->getShowAnim() || Vec2(dialog->node->scale()) == Vec2(grow->to);
}

static bool isAnythingOpen(bool fullOnly) {
  for (const Ptr<DialogBehaviour>& dialog : stack().dialogs)
    if (dialog && !dialog->isPassing && dialog->node->activeInScene() && (!fullOnly || dialog->isFullState()))
      return true;
  return false;
}
bool isShowFullDialog() { return isAnythingOpen(true); }

bool isJustShowDefaultUI2() {
  if (isAnythingOpen(false) || MainScreen::isPartyTime() || Story::isQuestionAsked() || !MainScreen::exists())
    return false;
  MainScreen::showMenuDialog();
  return true;
}
bool isJustShowDefaultUI() { return isJustShowDefaultUI2() && MainScreen::areIconsShown(); }

}  // namespace UIHelp

}  // namespace game
