// A recipe: the text from which one sound or one piece of music is made.
#pragma once

#include <string>
#include <vector>

namespace game::sound {

// One overtone: its frequency as a multiple of the note's, and how loud it is.
struct Partial {
  double ratio = 1;
  double level = 1;
};

// What a note sounds like. Times are in seconds, steps in semitones.
struct Voice {
  std::string name;
  std::vector<Partial> partials = {{1, 1}};
  double attack = 0.004;
  double decay = 0.4;     // time to fall to a third of the way to `sustain`
  double sustain = 0;     // level that is held until the note ends
  double release = 0.08;  // time to fall to a third after the end
  double glideSteps = 0;  // semitones between the note's first pitch and its own, to which it slides
  double glideTime = 0;
  double noise = 0;   // share of noise, coloured by the note's pitch
  double spread = 0;  // semitones by which two additional, quieter strings differ from the note, one on each side
  double trembleRate = 0;
  double trembleSteps = 0;
};

// A note of the score; `start` and `length` in beats.
struct Note {
  int voice = 0;
  double pitch = 69;  // 69 is the a of the tuning fork
  double start = 0;
  double length = 1;
  double volume = 1;
  double side = 0;  // -1 left, 1 right
};

struct Recipe {
  std::string take;    // name of this take, if the text has several
  double tempo = 120;  // beats a minute
  double volume = 0.8;
  double room = 0;    // share of reverberation
  bool loop = false;  // the end goes on sounding at the beginning
  double beats = 0;
  std::vector<Voice> voices;
  std::vector<Note> notes;
};

// Reads a recipe (content/sound/README.md shows how one is written), or all its takes.
// Throws std::runtime_error with the line of a mistake.
std::vector<Recipe> readRecipe(const std::string& text);

}  // namespace game::sound
