#include "warehouse/fireworks.h"

#include "api/feedback.h"
#include "api/shop.h"
#include "api/staff_room.h"
#include "api/story.h"
#include "api/warehouse.h"
#include "defs/rules/names.h"
#include "requests/net_sender.h"
#include "text/lan.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"

namespace game {

static Node* parentForFireworks() {
  if (Node* story = Story::dialogRoot()) return story;
  if (Node* room = StaffRoom::dialogRoot()) return room;
  return UIHelp::getTopRoot();
}

void UIHelp::showFireWorksCreate(callbackInt callIn) {
  if (auto* dialog = open<FireWorksCreateDialog>("Store/FireWorksCreateDialog", true, 0.5f))
    dialog->setCallInt(std::move(callIn));
}

void UIHelp::showFireWorks() {
  PrefabLoader::addCopy(parentForFireworks(), "Unit/FireWorksDialog");
  showFireWorkShodowDialog();
}

void UIHelp::showFireWorkShodowDialog() {
  if (!FireWorkShodowDialog::instance) PrefabLoader::addCopy(parentForFireworks(), "Store/FireWorksShodow");
  FireWorkShodowDialog::instance->doNewFire();
}

// ---- lighting them

void FireWorksCreateDialog::onCreate() {
  setShowAnim(true);
  addCloseButton(264, 205);
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::dianran, 0, -150,
                          [this](Node* button) { onEvent_ClickItem(button); });
  input_Word = node->child<TextInput>("Count/PwdInput");
}

// Closes the dialog and all screens below it, such as the warehouse, so that the fireworks can be seen. If the player
// has opened another screen above the dialog, only the dialog closes.
static void closeScreensBelow(DialogBehaviour* dialog) {
  const bool isOnTop = UIHelp::getNotifyArray().last() == dialog;
  if (isOnTop)
    UIHelp::removeAllNotification(false);
  else
    UIHelp::removeNotification(dialog);
}

void FireWorksCreateDialog::onEvent_ClickItem(Node*) {
  if (const std::string fault = faultOfName(input_Word->text()); !fault.empty()) return UIHelp::showToast(fault);
  NetSender::send_UseFireWorks(input_Word->text(), [self = Ptr(this), opener = callInt](int) {
    if (self && self->stage == Stage::open) closeScreensBelow(self.get());
    callBack(opener, Callback::SUCCESS);
  });
}

// ---- the show

void FireWorksDialog::onCreate() {
  for (Particles* effect : node->all<Particles>()) particles.add(effect);
}

void FireWorksDialog::onFrame() {
  for (const Ptr<Particles>& effect : particles)
    if (effect->alive()) return;
  End();
}

void FireWorksDialog::End() {
  setEnabled(false);
  destroy(node.get(), 0.5);
}

void FireWorkShodowDialog::onCreate() {
  instance = this;
  uiTex = node->child<Picture>("Texture");
  tweenColor = node->child<ColourTween>("Texture");
}

void FireWorkShodowDialog::doNewFire() {
  tweenColor->finished.clear();
  tweenColor->from = uiTex->colour();
  tweenColor->to = {1, 1, 1, 0.3f};
  tweenColor->delay = 0.3f;
  tweenColor->duration = 3;
  tweenColor->reset();
  tweenColor->finished.add(this, [this] { destroy(node.get()); });
  tweenColor->play();
}

}  // namespace game
