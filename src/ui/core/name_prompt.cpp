#include "ui/core/name_prompt.h"

#include "api/feedback.h"
#include "defs/rules/names.h"
#include "defs/rules/service.h"
#include "device/jni_handler.h"
#include "engine/values/texts.h"
#include "player/user_bean.h"
#include "text/ct_tools.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "ui/core/ui_feedback.h"

namespace game {

void UIHelp::askForName(const std::string& present, int longest,
                        std::function<std::string(const std::string& name)> complaint,
                        std::function<void(const std::string& name)> take) {
  JniHandler::getInstance()->showInput("", present, longest, [=](const std::string& name) {
    std::string fault = complaint(name);
    if (fault.empty()) fault = faultOfName(name);
    if (fault.empty()) return take(name);
    showToast(fault);
    askForName(name, longest, complaint, take);
  });
}

static std::string complaintAboutWidth(const std::string& name) {
  return CTTools::getCharUnicodeLength(name) > kWidestName ? textOf(SettingText::nameTooLong) : "";
}

void UIHelp::sellNewName(const std::string& questionForCard, const std::string& questionForCrystals, int price,
                         std::function<void(const std::string& name, int agreedPrice)> take) {
  constexpr int longestTyped = 100;
  const bool hasCard = UserBean::own()->getItemSum(Statics::TYPE_CONSUMABLE, kRenameCard) > 0;
  if (!hasCard && UserBean::own()->getCrystals() < price) return showCrystalLassTip();
  const auto typed = [=](const std::string& name) { take(name, hasCard ? 0 : price); };
  showTip_NoTitle(hasCard ? questionForCard : replaced(questionForCrystals, "#", std::to_string(price)), Lan::but_yes,
                  Lan::but_no, ifConfirmed([=] { askForName("", longestTyped, complaintAboutWidth, typed); }));
}

}  // namespace game
