/*
 * Turns the text of a recipe into one or more Recipe values, line by line. Each line is cut into
 * words, and a Reader decides by the first word and by its own state whether they are settings, a
 * voice, a part, a take or notes. The order of lines therefore matters: settings come before the
 * first voice, a voice before the parts that name it. Notes collect in the last recipe, and a
 * failure anywhere comes out as an exception with the line's number.
 */
#include "recipe.h"

#include <algorithm>
#include <map>
#include <sstream>
#include <stdexcept>

namespace game::sound {

namespace {

using Words = std::vector<std::string>;

// Without a '#', find returns npos and substr keeps the whole line. A '#' cuts even inside a word,
// so it can't stand for a sharp.
Words split(const std::string& line) {
  std::istringstream in(line.substr(0, line.find('#')));
  Words words;
  for (std::string word; in >> word;) words.push_back(word);
  return words;
}

double number(const std::string& text) {
  size_t used = 0;
  double value = std::stod(text, &used);
  // std::stod stops quietly at the first character that doesn't fit, so "1.5x" would pass as 1.5
  // without this check.
  if (used != text.size()) throw std::runtime_error("not a number: " + text);
  return value;
}

// Returns the pitch of a note: "c4", "f+5" (f sharp), "b-3" (b flat).
double pitchOf(const std::string& name) {
  static const std::map<char, int> steps = {{'c', 0}, {'d', 2}, {'e', 4}, {'f', 5}, {'g', 7}, {'a', 9}, {'b', 11}};
  auto step = steps.find(name.empty() ? ' ' : name[0]);
  if (step == steps.end() || name.size() < 2) throw std::runtime_error("not a note: " + name);
  int shift = name[1] == '+' ? 1 : name[1] == '-' ? -1 : 0;
  // Counts in semitones: "c4" gives 12 + 0 + 0 + 48 = 60, "b-3" gives 12 + 11 - 1 + 36 = 58. A
  // minus after the letter is always a flat, so "c-1" is c flat in octave 1.
  return 12 + step->second + shift + 12 * number(name.substr(shift == 0 ? 1 : 2));
}

constexpr double kAccent = 1.4;

class Reader {
 public:
  std::vector<Recipe> recipes{1};

  // The keywords work in any state. Other lines are notes once a part or take has begun, until the
  // next voice. Before the first voice they set the recipe, after it the latest voice.
  void line(const Words& words) {
    if (words.empty()) return;
    const std::string& first = words[0];
    if (first == "voice") return beginVoice(words);
    if (first == "part") return beginPart(words);
    if (first == "take") return take(words);
    if (inPart_) return notes(words);
    if (recipe().voices.empty()) return setting(words);
    voiceSetting(words);
  }

 private:
  bool inPart_ = false;
  // An index rather than a pointer, so it stays valid when the list of voices grows or a take
  // copies the recipe.
  int voice_ = 0;
  double volume_ = 1, side_ = 0;
  // Both in beats. length_ carries over to notes that give no length.
  double time_ = 0, length_ = 1;
  double strength_ = 1;  // volume of the notes that follow

  Recipe& recipe() { return recipes.back(); }

  static double value(const Words& words, size_t index) {
    if (index >= words.size()) throw std::runtime_error("a number is missing after " + words[0]);
    return number(words[index]);
  }

  void setting(const Words& words) {
    const std::string& key = words[0];
    if (key == "loop")
      recipe().loop = true;
    else if (key == "tempo")
      recipe().tempo = value(words, 1);
    else if (key == "volume")
      recipe().volume = value(words, 1);
    else if (key == "room")
      recipe().room = value(words, 1);
    else
      throw std::runtime_error("unknown setting: " + key);
  }

  void beginVoice(const Words& words) {
    if (words.size() != 2) throw std::runtime_error("a voice needs one name");
    inPart_ = false;
    recipe().voices.push_back({});
    recipe().voices.back().name = words[1];
  }

  void voiceSetting(const Words& words) {
    // Lists the fields in the order of their numbers: "glide 5 0.1" sets glideSteps to 5 and
    // glideTime to 0.1.
    static const std::map<std::string, std::vector<double Voice::*>> settings = {
        {"attack", {&Voice::attack}},
        {"decay", {&Voice::decay}},
        {"sustain", {&Voice::sustain}},
        {"release", {&Voice::release}},
        {"noise", {&Voice::noise}},
        {"spread", {&Voice::spread}},
        {"glide", {&Voice::glideSteps, &Voice::glideTime}},
        {"tremble", {&Voice::trembleRate, &Voice::trembleSteps}},
    };
    Voice& voice = recipe().voices.back();
    if (words[0] == "partials") return partials(voice, words);
    const auto found = settings.find(words[0]);
    if (found == settings.end()) throw std::runtime_error("unknown setting of a voice: " + words[0]);
    for (size_t i = 0; i < found->second.size(); i++) voice.*found->second[i] = value(words, i + 1);
  }

  static void partials(Voice& voice, const Words& words) {
    voice.partials.clear();
    for (size_t i = 1; i < words.size(); i++) {
      size_t colon = words[i].find(':');
      if (colon == std::string::npos) throw std::runtime_error("a partial is ratio:level, not " + words[i]);
      voice.partials.push_back({number(words[i].substr(0, colon)), number(words[i].substr(colon + 1))});
    }
  }

  void beginPart(const Words& words) {
    auto named = [&](const Voice& voice) { return words.size() > 1 && voice.name == words[1]; };
    // If voices share a name, the first one is found.
    auto found = std::find_if(recipe().voices.begin(), recipe().voices.end(), named);
    if (found == recipe().voices.end()) throw std::runtime_error("a part needs the name of a voice");
    inPart_ = true;
    voice_ = int(found - recipe().voices.begin());
    volume_ = words.size() > 2 ? number(words[2]) : 1;
    side_ = words.size() > 3 ? number(words[3]) : 0;
    // Each part starts again at beat 0, so the parts of a recipe sound together.
    time_ = 0;
    length_ = strength_ = 1;
  }

  // Begins another file, in which the last voice plays another tune.
  void take(const Words& words) {
    if (recipe().voices.empty() || words.size() < 4)
      throw std::runtime_error("a take needs a voice before it, a name, a tempo and notes");
    // The copy keeps voices and settings, and recipe() means the copy from here on. A recipe
    // without notes is reused instead, so the first take adds no empty one. Notes before the first
    // take stay behind as a recipe of their own.
    if (!recipe().notes.empty()) recipes.push_back(recipe());
    recipe().take = words[1];
    recipe().tempo = number(words[2]);
    recipe().notes.clear();
    recipe().beats = 0;
    beginPart({"part", recipe().voices.back().name});
    notes({words.begin() + 3, words.end()});
  }

  // Reads "c5", "c5:2" (two beats), "c4,e4,g4:3" (a chord), "-:1" (silence), "c5!" (an accent), "<0.7>" (softer from
  // here on) and "|" (only for the eye).
  void notes(const Words& words) {
    for (const std::string& word : words) {
      if (word == "|") continue;
      if (word.front() == '<') {
        strength_ = number(word.substr(1, word.size() - 2));
        continue;
      }
      size_t colon = word.find(':');
      // The length stays for later words: after "c4,e4,g4:3", a plain "d4" starts at beat 3 and
      // lasts 3 beats, too.
      if (colon != std::string::npos) length_ = number(word.substr(colon + 1));
      std::istringstream chord(word.substr(0, colon));
      for (std::string name; std::getline(chord, name, ',');) {
        // The accent belongs to one note of a chord and stands before the colon: "c5!:2".
        const double accent = name.back() == '!' ? kAccent : 1;
        if (accent != 1) name.pop_back();
        if (name != "-")
          recipe().notes.push_back({voice_, pitchOf(name), time_, length_, volume_ * strength_ * accent, side_});
      }
      time_ += length_;
      // Takes the maximum because parts overlap: parts of 8 and 4 beats make 8. Silence counts,
      // too, even at the end.
      recipe().beats = std::max(recipe().beats, time_);
    }
  }
};

}  // namespace

std::vector<Recipe> readRecipe(const std::string& text) {
  Reader reader;
  std::istringstream in(text);
  int number = 1;
  for (std::string line; std::getline(in, line); number++) {
    try {
      reader.line(split(line));
    } catch (const std::exception& problem) {
      throw std::runtime_error("line " + std::to_string(number) + ": " + problem.what());
    }
  }
  // Checking the last recipe is enough, since a take adds another only when the one before has
  // notes.
  if (reader.recipes.back().notes.empty()) throw std::runtime_error("there are no notes");
  return reader.recipes;
}

}  // namespace game::sound
