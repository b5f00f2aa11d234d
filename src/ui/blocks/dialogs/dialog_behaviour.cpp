#include "ui/blocks/dialogs/dialog_behaviour.h"

#include "device/sound_eventer.h"
#include "engine/scene/clock.h"
#include "engine/scene/scene.h"
#include "engine/touch/taps.h"
#include "engine/touch/touch.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/buttons/top_title.h"
#include "ui/core/refresh_pace.h"
#include "ui/core/ui_help.h"

namespace game {

void DialogBehaviour::closeDialog(Node*) {
  if (isFullDialog) releaseUnused();
  UIHelp::removeNotification(this);
}

void DialogBehaviour::addCloseButton(int x, int y) {
  closeButton_ = PellixButtonClose::addButton(node.get(), x, y, [this](Node* button) { closeDialog(button); })->node;
}

void DialogBehaviour::clickNullZone(Node* obj) {
  if (isclickClose) closeDialog(obj);
}

// Returns what leads out of the dialog: `wayOut`, a close button with a handler of its own, or a node "close" of the
// template.
static Node* ownWayOut(const DialogBehaviour& dialog) {
  if (dialog.wayOut) return dialog.wayOut.get();
  for (const PellixButtonClose* button : dialog.node->all<PellixButtonClose>()) return button->node.get();
  const Ptr<Node> drawn = dialog.node->find("close");
  return drawn && drawn->activeInScene() ? drawn.get() : nullptr;
}

bool DialogBehaviour::handleBackKey() {
  const bool isModal = blockObject || isFullDialog;
  if (closeButton_ && closeButton_->activeInScene()) {
    closeDialog(closeButton_.get());
    return true;
  }
  if (isModal && isclickClose) {
    clickNullZone(blockObject.get());
    return true;
  }
  if (TitleBar::handleBackKey(*node)) return true;
  Node* button = ownWayOut(*this);
  if (button) touch(button).click(button);
  // A dialog without a way out takes the key, too: it waits for an answer, or closes by itself.
  return button || isModal;
}

void DialogBehaviour::excateCloseCallback() {
  if (closeCallBack) closeCallBack(Callback::SUCCESS);
}

void DialogBehaviour::setBlockShadow(Node* container) {
  blockObject = container;
  const Ptr<Node> ground = container ? container->find("BlockShadow") : nullptr;
  if (!ground) return;
  touch(ground.get()).click.set(this, [this](Node* clicked) {
    if (stage == Stage::open) clickNullZone(clicked);
  });
  SoundEventer::add_But_ClickClose(ground.get());
}

void DialogBehaviour::onFrame() {
  if (!isAniReadyFinish) return;
  if (isRefreshDue(behavourDelay, behavourMaxLoop)) uiUpdate();
}

void DialogBehaviour::onPause(bool paused) {
  if (paused && stage != Stage::closed) saveChanges();
}

void DialogBehaviour::setStage(Stage next) {
  auto* touches = (blockObject ? blockObject : node)->ensure<TouchStop>();
  if (next == Stage::open) {
    openedAt = Clock::now();
    Taps::countAsNew(touches->node.get(), Taps::toSeeWindow);
  }
  stage = next;
  touches->isLeaving = next != Stage::open;
}

}  // namespace game
