// What stories and dates share in showing their lines: who speaks, her voice, the lines so far, and the place.
#pragma once
#include "engine/draw/picture.h"
#include "engine/sound/audio.h"
#include "engine/text/label.h"
#include "engine/touch/scroll_view.h"

namespace game {

inline const std::string kPlayerSpeaks = "玩家";  // in place of his name

// Nobody in particular has no plate.
void showSpeaker(Sprite& plate, Label& name, const std::string& speaker, const std::string& ending);

// A girl has several takes of what she says: "0_1", "0_1b", "0_1c". Gives any but the last. None if there is no such
// file.
Ref<AudioClip> nextTake(const std::string& pathWithoutEnding);

// Each voice has a source of its own, so the next line doesn't cut it short. None if there is no such file.
Ref<AudioClip> playVoice(Node* owner, const std::string& pathWithoutEnding, float volume);

// Fills the view anew and gives its rows. A line is speaker "&" words; `ending` follows each speaker's name.
std::vector<Node*> writeReplay(ScrollView& view, Node* rowTemplate, const List<std::string>& lines,
                               const std::string& ending);

// On a tall screen the place behind the speakers loses its sides; else its towers would be drawn out.
void cropToShape(Picture& place);

}  // namespace game
