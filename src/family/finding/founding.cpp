#include "family/finding/founding.h"

#include "defs/numbers/pellix_static.h"
#include "defs/rows/family.h"
#include "defs/rules/names.h"
#include "engine/values/texts.h"
#include "family/family_parts.h"
#include "family/family_requests.h"
#include "text/ct_tools.h"
#include "text/lan.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/core/scene_switches.h"

namespace game {

FamilyCreateDialog* UIHelp::showFamilyCreateDialog() {
  return open<FamilyCreateDialog>("TavrFamily/FamilyCreateDialog");
}

void FamilyCreateDialog::onCreate() {
  setShowAnim(true);
  addCancelButton(node.get(), -121, -280, [this](Node* button) { closeDialog(button); });
  but_Price = PellixButtonCurrency::addButton(node.get(), BUTTON_TYPE::NORMAL, BUTTON_CURRENCY::CRYSTALS, Lan::create,
                                              121, -280, [this](Node* button) { onEvent_Create(button); });
  but_Price->setPrice(PellixStatic::FAMILY_CREATEPRICE);
}

static std::string complaintAbout(const std::string& name, const std::string& intro) {
  if (trimmed(name).empty()) return "请填写家族的名字~";
  if (trimmed(intro).empty()) return "请填写家族的说明吧~";
  if (CTTools::getCharUnicodeLength(name) > FamilyRules::widestName) return kNameTooWide;
  if (CTTools::getCharUnicodeLength(intro) > FamilyRules::widestIntro) return "说明不能超过50个汉字100个字母哦~";
  return faultOfName(name);
}

void FamilyCreateDialog::onEvent_Create(Node*) {
  const std::string complaint = complaintAbout(input_Name->text(), input_Desc->text());
  if (!complaint.empty()) return UIHelp::showToast(complaint);
  const auto moveIn = [](int code) {
    if (code == Callback::SUCCESS) UIUntils::enterFamily();
  };
  FamilyNetSender::send_Family_Create(input_Name->text(), input_Desc->text(), moveIn);
}

}  // namespace game
