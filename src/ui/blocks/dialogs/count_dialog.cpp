#include "ui/blocks/dialogs/count_dialog.h"

#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/cells/reward_cells.h"

namespace game {

void CountDialog::addParts() {
  const auto cancel = [this](Node* button) { onEvent_but_Centle(button); };
  setShowAnim(true);
  label_Name = node->child<Label>("Food/tittle/Label_Title");
  paintNode = node->child<UIDovPlayer>("Food/player");
  stepper = node->child<CountStepper>("Bar_Count");
  stepper->changed.add(this, [this](int count) {
    selectCount = count;
    refreshInfo();
  });
  stepper->addTapped = [this](Node* button) { onEvent_but_addCount(button); };
  stepper->reduceTapped = [this](Node* button) { onEvent_but_reduceCount(button); };
  stepper->maxTapped = [this](Node* button) { onEvent_but_maxCount(button); };
  PellixButtonClose::addButton(node.get(), 256, 223, cancel);
  addCancelButton(node.get(), -122, -180, cancel)->node->name = "Cancel";
}

void CountDialog::addParts(const std::string& confirmText, BUTTON_COLOR colour) {
  addParts();
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, colour, confirmText, 122, -180, [this](Node* button) {
    onEvent_but_Confrim(button);
  })->node->name = "Confirm";
}

void CountDialog::show(int type, int id, const std::string& name, int most, int chosen) {
  constexpr int pictureSize = 100, pictureDepth = 100;
  label_Name->setText(name);
  showItemIcon(paintNode, *make<RewardBean>(type, id, 0), pictureSize, pictureDepth);
  selectCount = chosen;
  maxselecttCount = most;
  showCount();
}

void CountDialog::showCount() {
  stepper->setRange(1, maxselecttCount);
  stepper->setValue(selectCount);
  refreshInfo();
}

void CountDialog::onFrame() {
  DialogBehaviour::onFrame();
  if (stepper->value() != selectCount || stepper->most != maxselecttCount) showCount();
}

}  // namespace game
