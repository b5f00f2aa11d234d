// Places the pictures of a lock's hand and tip. Their nodes stay where scripts and traces expect them. The pictures in
// them move to where they cover nothing that the player has to read.
#pragma once

namespace game {

class ScriptManager;

void fitPaper(const ScriptManager& layer);    // fits the paper to the tip that it shows
void placePaper(const ScriptManager& layer);  // puts it beside hole and hand; also places the hand

}  // namespace game
