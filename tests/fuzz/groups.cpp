// An animation group. The file doesn't say which of the eight forms it has, so it is read in each.
#include "anim/groups/action_group.h"
#include "anim/sources.h"
#include "tests/fuzz/fuzzing.h"

namespace game {

static void lookThrough(ActionGroup& group) {
  for (const Ref<Frame>& frame : group.frames) frame->getRectangle();
  for (const Ref<NAction>& action : group.actions) action->getFrameByTime(7);
  for (const Ref<Module>& module : group.modules)
    if (module->type == 0 && !group.getTex(nullptr, *module)) __builtin_trap();
}

void decode(std::string_view bytes) {
  AnimationSources::read = [bytes](const std::string& path) {
    return path == "sprite/group" ? std::optional<std::string>(bytes) : std::nullopt;
  };
  for (int form = 0; form < 8; ++form) {
    const auto group = make<ActionGroup>("group", form & 1, form & 2, form & 4);
    // A group that was accepted is drawn in every frame of the game, where it must not fail any more.
    if (!guarded("group", [&] { lookThrough(*group); })) __builtin_trap();
  }
}

std::map<std::string, std::string> samples() {
  auto files = filesIn("sprite", ".bin");
  files.merge(filesIn("spriteH", ".bin"));
  return files;
}

}  // namespace game
