/*
 * Opens the dialog, fills it with the friend's head and name, and creates its two buttons in code.
 * Both button handlers end in answer(), with TIP_CONFIRM or TIP_CANCEL, and this is where the
 * dialog hands over the result and goes away.
 */
#include "community/visits/work_question.h"

#include "api/visits.h"
#include "model/beans/people/user_info.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

void UIHelp::showDoWorkDialog(const Ref<UserInfo>& userInfo) {
  if (auto* dialog = open<DoWorkDialog>("Tip/Dialog_DoWork")) dialog->setBean(userInfo);
}

void DoWorkDialog::onCreate() {
  setShowAnim(true);
  confirmObject = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 130,
                                          -122, [this](Node* button) { onEvent_buttonConfrim(button); });
  centleObject = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::PAPER, Lan::but_contle, -130, -122,
                                         [this](Node* button) { onEvent_buttonCenter(button); });
  confirmObject->node->name = "Confirm";
  centleObject->node->name = "Cancel";
}

void DoWorkDialog::onStart() { UIUntils::setLabelEffect(node->child<Label>("Title/Label"), 1); }

void DoWorkDialog::setBean(const Ref<UserInfo>& bean) {
  // The bean must not be null, as its fields are read straight away.
  this->bean = bean;
  PlayerHead::in(*imgNode).show(bean->userId, bean->last_modify_avatar_time, Avatar::SIZE_MEDIUM);
  textLabel->setText(filled(textOf(VisitText::mayFriendsGirlWork), bean->nick_name));
}

void DoWorkDialog::answer(int button) {
  // The callback may be unset, and then a press just closes the dialog. It runs first, so the
  // dialog still exists while the callback works.
  if (callback) callback(button);
  UIHelp::removeNotification(this);
}

}  // namespace game
