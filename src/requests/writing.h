// Texts that are sent once he confirms them, and have no field to stay in. What he has written stands there again when
// he comes back to it: he may have left it half-written, or it was refused.
#pragma once
#include <functional>
#include <string>

namespace game {

// `about`: what it is, and for whom. `present`: with what he begins; once that has changed, he begins anew.
void askToWrite(const std::string& about, const std::string& present, int longest,
                std::function<void(const std::string& text)> send);
// For what begins empty each time, so that `present` doesn't tell. He may have gone on writing since.
void textWasAccepted(const std::string& about, const std::string& text);

// For a button that sends what stands in the field beside it: if that is nothing, he is told so.
bool hasWritten(const std::string& text);

}  // namespace game
