// What stories and dates share for showing their lines: the speaker's name, her voice, the list of earlier lines, and
// the background.
#pragma once
#include "engine/draw/picture.h"
#include "engine/sound/audio.h"
#include "engine/text/label.h"
#include "engine/touch/scroll_view.h"

namespace game {

inline const std::string kPlayerSpeaks = "玩家";  // stands for the player's name

// Shows the speaker's name on its plate. The plate is hidden if there is no speaker.
void showSpeaker(Sprite& plate, Label& name, const std::string& speaker, const std::string& ending);

// A girl's line can have several recordings: "0_1", "0_1b", "0_1c". Returns any of them except the one that was
// returned last; null if there is no such file.
Ref<AudioClip> nextTake(const std::string& pathWithoutEnding);

// Plays a girl's line. Each voice has a source of its own, so that the next line doesn't interrupt it. Returns null if
// there is no such file.
Ref<AudioClip> playVoice(Node* owner, const std::string& pathWithoutEnding, float volume);

// Fills the view with the earlier lines and returns its rows. A line consists of the speaker, "&" and the text;
// `ending` is added to each speaker's name.
std::vector<Node*> writeReplay(ScrollView& view, Node* rowTemplate, const List<std::string>& lines,
                               const std::string& ending);

// On a tall screen, cuts off the sides of the background. Otherwise it would be stretched upwards.
void cropToShape(Picture& place);

}  // namespace game
