#include "ui/blocks/speech/step_rewrite.h"

#include <algorithm>

#include "engine/core/core.h"
#include "engine/values/texts.h"
#include "text/ctu_tools.h"

namespace game {

static constexpr std::string_view kCall = "mission:";

static constexpr const char* kClosingText =
    "\n\r\n"
    "\tfunction continue(mission)\r\n"
    "\tprint('next step')\r\n"
    "\tcoroutine.resume(co2,mission)\r\n"
    "\tend\r\n";

static bool needsStop(const std::string& line, CallNames withoutStop) {
  if (!line.starts_with(kCall)) return false;
  const std::string operation = line.substr(kCall.size());
  return std::ranges::none_of(withoutStop, [&](std::string_view name) { return operation.starts_with(name); });
}

// The name of an area is a key, not a text for the player, so it isn't converted.
static std::string convertedLine(const std::string& line) {
  const size_t area = line.find("getArea");
  if (area == line.npos || trimmed(line).starts_with("--")) return CTUTools::jiantofan(line);
  const size_t comma = line.find(',', area);
  return comma == line.npos ? line : line.substr(0, comma) + CTUTools::jiantofan(line.substr(comma));
}

SteppedScript stepped(const std::string& source, CallNames withoutStop) {
  const std::vector<std::string> lines = split(source, "\n");
  const auto lastSpoken = std::find_if(lines.rbegin(), lines.rend(),
                                       [](auto& line) { return trimmed(line).starts_with("mission:showDialog"); });
  if (lastSpoken == lines.rend()) fail("no line begins with mission:showDialog");

  SteppedScript script{"", {1}};
  int number = 0;
  const auto add = [&](const std::string& line) {
    script.text += "\n" + line;
    script.sourceLines.push_back(number);
  };
  for (const std::string& line : lines) {
    ++number;
    if (&line == &*lastSpoken) add("mission:stopauto()");  // the last line of dialogue always waits for a tap
    add(convertedLine(line));
    if (needsStop(trimmed(line), withoutStop)) add("coroutine.yield()");
  }
  script.text += kClosingText;
  return script;
}

}  // namespace game
