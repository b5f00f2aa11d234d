// Scripts of stories and dates are written as plain calls, one in each line. Before a script runs, a stop is inserted
// after each call.
#pragma once
#include <span>
#include <string>
#include <vector>

namespace game {

struct SteppedScript {
  std::string text;
  std::vector<int> sourceLines;  // for each line of `text`, its line in the original; both count from 1
};

using CallNames = std::span<const std::string_view>;  // beginnings of names: "removeCG" also stands for "removeCG2"

// Inserts the stops. The calls `withoutStop` get none, because they are done when they return. Fails if the script has
// no line of dialogue.
SteppedScript stepped(const std::string& source, CallNames withoutStop);

}  // namespace game
