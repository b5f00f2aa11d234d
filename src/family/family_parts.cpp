#include "family/family_parts.h"

#include "defs/rows/family.h"
#include "engine/values/texts.h"
#include "family/family_requests.h"
#include "requests/writing.h"
#include "text/ct_tools.h"
#include "text/lan.h"
#include "ui/core/name_prompt.h"
#include "ui/core/ui_feedback.h"

namespace game {

void payFromFamily(int funds, const RewardList& materials) {
  const Ref<TavrFamilyData> family = TavrFamilyData::getInstance();
  family->subFamilyCoins(funds);
  for (const auto& used : materials) family->subFamilyStorageItem(used->type, used->id, used->getItemSum());
}

void askYesOrNo(const std::string& question, std::function<void()> yes) {
  UIHelp::showTip(question, Lan::but_yes, Lan::but_no, ifConfirmed(yes));
}

void askForIntro(std::function<void(const std::string&)> typed) {
  askToWrite("family", ownFamily().family->intro, FamilyRules::longestTyped, std::move(typed));
}

void askForFamilyName(std::function<void(const std::string&)> typed) {
  const auto complaint = [](const std::string& name) {
    return CTTools::getCharUnicodeLength(name) > FamilyRules::widestName ? kNameTooWide : "";
  };
  UIHelp::askForName("", FamilyRules::longestTyped, complaint, [typed](const std::string& name) {
    if (!trimmed(name).empty()) typed(name);
  });
}

void reviseFamilyIntro(const std::string& intro) {
  if (CTTools::getCharUnicodeLength(intro) > FamilyRules::widestIntro)
    return UIHelp::showToast("家族说明不能超过100个字符哦~");
  if (!intro.empty()) FamilyNetSender::send_Family_ReviseIntro(ownFamily().family->id, intro, {});
}

std::string headCount(int members, int residentLevel) {
  return std::to_string(members) + "/" + std::to_string(FamilyRules::mostMembers(residentLevel));
}

// ---- rows

void FamilyPostItem::showPost(Label* post, int roleType) {
  post->setText(PomFamilyMember::getRoleType(roleType));
  obj_Founder = post->node->child("Founder");
  obj_Admin = post->node->child("Admin");
  obj_Member = post->node->child("Member");
  obj_Founder->setActive(roleType == PomFamilyMember::FAMILY_ROLE_PATRIARCH);
  obj_Admin->setActive(roleType == PomFamilyMember::FAMILY_ROLE_ADMIN);
  obj_Member->setActive(!obj_Founder->active() && !obj_Admin->active());
}

}  // namespace game
