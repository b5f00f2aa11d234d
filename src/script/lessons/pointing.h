// What is drawn of a lock's hand and tip. Their nodes stay where scripts and traces know them; the pictures in them
// move to where they cover nothing that is being read.
#pragma once

namespace game {

class ScriptManager;

void fitPaper(const ScriptManager& layer);    // to the tip that it shows
void placePaper(const ScriptManager& layer);  // beside hole and hand; also hangs the hand

}  // namespace game
