#include "ui/blocks/dialogs/counting_dialog.h"

#include "api/feedback.h"
#include "device/jni_handler.h"
#include "device/sound_eventer.h"
#include "engine/core/log.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"
#include "text/names/general.h"
#include "ui/blocks/buttons/count_stepper.h"

namespace game {

void CountingDialog::bindCountBar() {
  label_selectCount = node->child<Label>("Bar_Count/Label_Count");
  touch(label_selectCount->node.get()).click.add(this, [this](Node*) { askForCount(); });
  bindCountButton("Add", [this](Node* button) { onEvent_but_addCount(button); });
  bindCountButton("Reduce", [this](Node* button) { onEvent_but_reduceCount(button); });
  bindCountButton("max", [this](Node* button) { onEvent_but_maxCount(button); });
  for (const char* button : {"Add", "Reduce"}) node->child("Bar_Count")->child(button)->add<HoldToRepeat>();
}

void CountingDialog::bindCountButton(const std::string& name, std::function<void(Node*)> tap) {
  Node* button = node->child("Bar_Count/" + name);
  touch(button).click.add(this, std::move(tap));
  SoundEventer::add_But_ClickSound(button);
}

void CountingDialog::choose(int count) {
  selectCount = count;
  refreshInfo();
}

void CountingDialog::onEvent_but_addCount(Node*) {
  if (selectCount < maxselecttCount) choose(selectCount + 1);
}

void CountingDialog::onEvent_but_reduceCount(Node*) {
  if (maxselecttCount > 0) choose(std::max(selectCount - 1, leastByButton_));
}

void CountingDialog::askForCount() {
  constexpr int digits = 10;
  JniHandler::getInstance()->editField("", digits, [dialog = Ptr(this)](const std::string& text) {
    if (dialog && !text.empty()) dialog->takeTyped(text);
  });
}

void CountingDialog::takeTyped(const std::string& text) {
  try {
    const int typed = parseInt(text);
    if (maxselecttCount > 0) choose(std::clamp(typed, leastTyped_, maxselecttCount));
  } catch (const Failure& failure) {
    UIHelp::showToast(textOf(GeneralText::invalidInput));
    Log::write(Log::normal, failure.what());
  }
}

}  // namespace game
