#include "requests/writing.h"

#include <map>

#include "requests/after_player.h"
#include "ui/blocks/resources/platform_tools.h"

namespace game {

static std::map<std::pair<std::string, std::string>, std::string> written;
static const AfterPlayer forgetWritten([] { written.clear(); });

void askToWrite(const std::string& about, const std::string& present, int longest,
                std::function<void(const std::string& text)> send) {
  const std::pair begun(about, present);
  const auto keep = [begun](const std::string& text) { written[begun] = text; };
  const auto keepAndSend = [keep, send](const std::string& text) {
    keep(text);
    send(text);
  };
  PlatformTools::showInput("", written.contains(begun) ? written[begun] : present, longest, keepAndSend, keep);
}

}  // namespace game
