// A script is written as plain calls, one to a line. Before it runs, a stop is put behind each.
#pragma once
#include <span>
#include <string>
#include <vector>

namespace game {

struct SteppedScript {
  std::string text;
  std::vector<int> sourceLines;  // for each of its lines, the written one that it belongs to; both from 1
};

using CallNames = std::span<const std::string_view>;  // their beginnings: "removeCG" is also "removeCG2"

// Calls `withoutStop` are done when they return. Fails if there is no line of dialogue.
SteppedScript stepped(const std::string& source, CallNames withoutStop);

}  // namespace game
