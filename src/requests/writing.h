// Texts that are typed in an input box and sent when the player confirms them. If a text was left half-written, or the
// server has refused it, it is there again when the player opens the box the next time.
#pragma once
#include <functional>
#include <string>

namespace game {

// `about` identifies the text: what it is, and for whom. `present` is the text at the beginning. When `present` has
// changed, an old text isn't offered any more.
void askToWrite(const std::string& about, const std::string& present, int longest,
                std::function<void(const std::string& text)> send);
// Forgets a text that the server has accepted. This is for texts that always begin empty, since their `present` never
// changes. If the player has written something else meanwhile, that is kept.
void textWasAccepted(const std::string& about, const std::string& text);

// For a button that sends the text of the field beside it. Returns whether there is a text; if not, tells the player.
bool hasWrittenOrExplain(const std::string& text);

}  // namespace game
