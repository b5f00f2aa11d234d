// One short page over http or https.
#pragma once
#include <functional>
#include <optional>
#include <string>

namespace game {

struct Page {
  std::string text;
  int time = 0;  // ms until it was there
};
// `done` runs in a later frame; none when the page didn't come.
void httpGet(const std::string& address, std::function<void(std::optional<Page>)> done);

// Pages of a server that lives in this process; none for those elsewhere.
extern std::function<std::optional<std::string>(const std::string& address)> pageInside;

}  // namespace game
