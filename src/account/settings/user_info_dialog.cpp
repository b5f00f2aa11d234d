#include "account/settings/user_info_dialog.h"

#include <regex>

#include "api/friends.h"
#include "api/settings.h"
#include "defs/rows/sensitive_words.h"
#include "defs/rules/friends.h"
#include "defs/rules/names.h"
#include "defs/rules/service.h"
#include "engine/text/input.h"
#include "engine/values/texts.h"
#include "model/beans/extra_info.h"
#include "model/beans/people/user.h"
#include "requests/net_sender.h"
#include "text/ct_tools.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "text/names/general.h"
#include "ui/core/name_prompt.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

SettingUserInfoDialog* UIHelp::showSettingUserInfoDialog() {
  return open<SettingUserInfoDialog>("Set/SettingUserInfoDialog");
}

void Settings::editProfile(callbackInt whenClosed) {
  if (auto* dialog = UIHelp::showSettingUserInfoDialog()) dialog->setCloseCallback(std::move(whenClosed));
}

bool Settings::isPublish(const std::string& confString, ProfileDetail detail) {
  return SettingUserInfoDialog::isPublish(confString, int(detail));
}

bool SettingUserInfoDialog::isPublish(const std::string& confString, int index) {
  return isPublished(confString, ProfileDetail(index));
}

static TextInput& inputOf(const Ptr<Label>& label) { return *label->node->get<TextInput>(); }

void SettingUserInfoDialog::onCreate() {
  constexpr int storeWithoutContacts = 255;
  setShowAnim(true);
  PellixButtonClose::addButton(node.get(), 297, 260, [this](Node* clicked) { onEvent_but_Close(clicked); });
  but_Revise = PellixButton::addButton(node.get(), BUTTON_SIZE::SMALL104, BUTTON_COLOR::YELLOR, "更改", 145, 186,
                                       [this](Node* clicked) { onEvent_but_Revise(clicked); });
  for (const Ptr<UIPushButton>& choice : {switch_Man, switch_Woman})
    choice->onSelectedChange.add(this, [this](Node* clicked, bool flag) { onSwitch_Change(clicked, flag); });
  if (UserBean::own()->getUserData()->source != storeWithoutContacts) return;
  for (const char* row : {"Phone", "QQ", "Mail"}) node->child(row)->setActive(false);
}

void SettingUserInfoDialog::refreshInfo() {
  const UserData& own = *UserBean::own()->getUserData();
  refreshNick();
  inputOf(label_Age).setText(own.age > 0 ? std::to_string(own.age) : "");
  inputOf(label_Phone).setText(own.phone_no);
  inputOf(label_QQ).setText(own.qq);
  inputOf(label_Mail).setText(own.email);
  switch_Woman->setSelectedState(own.gender == UserData::FEMALE);
  switch_Man->setSelectedState(own.gender != UserData::FEMALE);
  constexpr const char* kDefaultVisible = "11000";  // the default: phone, QQ and mail are hidden
  const std::string visible = own.profile_visible.empty() ? kDefaultVisible : own.profile_visible;
  int place = 0;
  for (const Ptr<Toggle>& toggle : toggles()) toggle->setValue(isPublish(visible, place++));
}

void SettingUserInfoDialog::refreshNick() { label_Name->setText(UserBean::own()->getNickName()); }

void SettingUserInfoDialog::onSwitch_Change(Node* clicked, bool flag) {
  (clicked == switch_Man->node.get() ? switch_Woman : switch_Man)->setSelectedState(!flag);
}

// ---- a new name

void SettingUserInfoDialog::onEvent_but_Revise(Node*) {
  const auto rename = [dialog = Ptr(this)](const std::string& name, int agreedPrice) {
    const std::string wanted = trimmed(name);
    if (!dialog || wanted.empty() || wanted == UserBean::own()->getNickName()) return;
    const auto renamed = [dialog](int result) {
      if (dialog && result == Callback::SUCCESS) dialog->refreshNick();
    };
    NetSender::sendSetNickName(name, UserBean::own()->getUserData()->gender, renamed, agreedPrice);
  };
  UIHelp::sellNewName(textOf(SettingText::renameWithCard), textOf(SettingText::renameForCrystals),
                      PellixStatic::reviseNick_crystal, rename);
}

// ---- saving

std::string SettingUserInfoDialog::getVisibleStr() const {
  std::string visible;
  for (const Ptr<Toggle>& toggle : toggles()) visible += toggle->value() ? '1' : '0';
  return visible;
}

// What is wrong with a mail address, in words for the player; empty if nothing is.
static std::string complaintAboutMail(const std::string& address) {
  static const std::regex form(R"(\s*([A-Za-z0-9_-]+(\.\w+)*@(\w+\.)+\w{2,5})\s*)");
  if (SensitiveWords::containIllegalWord(address)) return "邮箱包含敏感字，请重新输入。";
  return length16(address) < 2 || std::regex_match(address, form) ? "" : textOf(SettingText::oddAddress);
}

void SettingUserInfoDialog::onEvent_but_Close(Node*) {
  const std::string typedAge = trimmed(inputOf(label_Age).text());
  const std::optional<int> age = typedAge.empty() ? 0 : wholeNumberIn(typedAge);
  const std::string mail = inputOf(label_Mail).text();
  std::string complaint = age && *age >= 0 ? complaintAboutMail(mail) : "年龄请填写数字哦~";
  for (const Ptr<Label>& line : {label_Phone, label_QQ})
    if (complaint.empty()) complaint = faultOfText(inputOf(line).text());
  if (!complaint.empty()) return UIHelp::showToast(complaint);
  NetSender::sendSetProfile(switch_Man->isSelected ? UserData::MALE : UserData::FEMALE, *age,
                            inputOf(label_Phone).text(), inputOf(label_QQ).text(), mail, getVisibleStr(),
                            [dialog = Ptr(this)](int result) {
                              if (result != Callback::SUCCESS) return;
                              if (dialog) UIHelp::removeNotification(dialog.get());
                              UIHelp::showToast(textOf(GeneralText::updated));
                            });
}

}  // namespace game
