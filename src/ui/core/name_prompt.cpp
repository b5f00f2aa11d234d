#include "ui/core/name_prompt.h"

#include "api/feedback.h"
#include "defs/rules/names.h"
#include "device/jni_handler.h"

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

}  // namespace game
