// A short page, fetched over http or https.
#pragma once
#include "engine/web/http.h"

namespace game {

struct Page {
  std::string text;
  int time = 0;  // ms that it took
};
// `done` is called in a later frame. It gets none if the page couldn't be fetched.
void httpGet(const std::string& address, std::function<void(std::optional<Page>)> done);

}  // namespace game
