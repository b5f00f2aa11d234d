// What the command line says.
#pragma once
#include <cstdint>
#include <string>

namespace game {

struct Options {
  bool headless = false;  // no window; pictures are drawn only when somebody looks
  bool fast = false;      // the game clock runs as fast as the machine allows
  bool hasSeed = false;
  uint64_t seed = 0;               // of all chance
  int64_t now = 0;                 // where the game clock starts, epoch ms; 0 = the present
  int width = 1600, height = 900;  // of the window, in pixels
  std::string data;                // folder of the player's files
  std::string lessons;             // "on" or "off"; empty: as the settings say
  std::string player;              // a prepared one, who is logged in at once
  std::string show;                // one template alone
  std::string shot;                // file for a picture of the last frame
  double seconds = 0;              // of game time until the end; 0 = until it is closed
  std::string script;              // plays the game
  std::string server;              // host to join instead of the game's own server
  std::string clock;               // file of a clock that it shares with that server
  bool help = false;
};

extern const char* const kUsage;
Options readOptions(int count, char** words);  // throws with a sentence for the player

}  // namespace game
