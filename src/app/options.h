// The options of the command line. The table in options.cpp explains them.
#pragma once
#include <cstdint>
#include <optional>
#include <string>

namespace game {

struct Options {
  bool headless = false;           // no window; pictures are drawn only when they are asked for
  bool fast = false;               // the game clock runs as fast as the machine allows
  std::optional<uint64_t> seed;    // for all random numbers
  int64_t now = 0;                 // where the game clock starts, epoch ms; 0 = the present
  int width = 1600, height = 900;  // of the window, in pixels
  std::string data;                // folder of the player's files
  std::string lessons;             // "on" or "off"; empty: as the settings say
  std::string player;              // name of a prepared player, who is logged in at once
  std::string show;                // the only template to show
  std::string shot;                // file for a picture of the last frame
  double seconds = 0;              // of game time until the end; 0 = until it is closed
  std::string script;              // file of the script that plays the game
  std::string server;              // address of the server to join instead of the game's own
  std::string clock;               // file of a clock that it shares with that server
  bool help = false;
};

std::string helpOnOptions();                   // and on the settings
Options readOptions(int count, char** words);  // throws with a sentence for the user

}  // namespace game
