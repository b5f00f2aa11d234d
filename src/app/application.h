// Opens the game, lets it run and closes it.
#pragma once
#include "app/options.h"
#include "devtools/played/play_script.h"

namespace game {

void openGame(const Options& options);                                       // folders, clock, window
void logInAtStart(const std::string& account, const std::string& password);  // without a question or a tap
bool isServerElsewhere(const Options& options);                              // or shall the game bring its own?
int playGame(const Options& options, PlayScript::MoreWords more);  // until it ends; gives the program's exit status

}  // namespace game
