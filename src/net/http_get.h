// One short page over http or https.
#pragma once
#include "engine/web/http.h"

namespace game {

struct Page {
  std::string text;
  int time = 0;  // ms until it was there
};
// `done` runs in a later frame; none when the page didn't come.
void httpGet(const std::string& address, std::function<void(std::optional<Page>)> done);

}  // namespace game
