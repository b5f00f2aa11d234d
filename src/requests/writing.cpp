#include "requests/writing.h"

#include <map>

#include "api/feedback.h"
#include "engine/values/texts.h"
#include "requests/at_logout.h"
#include "ui/blocks/resources/platform_tools.h"

namespace game {

struct Writing {
  std::string present, text;
};
static std::map<std::string, Writing> written;  // texts that haven't been accepted yet, by what they are about
static const AtLogout forgetWritten([] { written.clear(); });

void askToWrite(const std::string& about, const std::string& present, int longest,
                std::function<void(const std::string& text)> send) {
  const auto keep = [=](const std::string& text) { written[about] = {present, text}; };
  const auto keepAndSend = [keep, send](const std::string& text) {
    keep(text);
    send(text);
  };
  const bool goesOn = written.contains(about) && written[about].present == present;
  PlatformTools::showInput("", goesOn ? written[about].text : present, longest, keepAndSend, keep);
}

void textWasAccepted(const std::string& about, const std::string& text) {
  if (const auto kept = written.find(about); kept != written.end() && kept->second.text == text) written.erase(kept);
}

bool hasWrittenOrExplain(const std::string& text) {
  const bool isBlank = trimmed(text).empty();
  if (isBlank) UIHelp::showToast("先写点什么吧~");
  return !isBlank;
}

}  // namespace game
