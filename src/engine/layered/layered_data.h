// The files of a layered character: a drawing cut into parts, which parameters move, bend and fade. All are JSON. As in
// the drawing, x goes right, y goes down, and turns are clockwise. Reading throws if anything is wrong.
#pragma once
#include <map>
#include <optional>
#include <string_view>
#include <vector>

#include "engine/core/core.h"
#include "engine/scene/values.h"

namespace game {

// What one parameter does: rows of [value, numbers ...], sorted by value and interpolated between them.
struct ParamKeys {
  int param = 0;
  std::vector<float> values;
  std::vector<std::vector<float>> rows;

  struct Between {
    const std::vector<float>&low, &high;
    float share;
    float operator[](size_t i) const { return low[i] + (high[i] - low[i]) * share; }
  };
  Between at(float value) const;
};

struct LayeredParam {
  std::string name;
  float least = 0, most = 0, first = 0;
};

struct LayeredJoint {
  std::string id;
  int parent = -1;  // index of an earlier joint; -1 = none
  Vec2 at;
  bool mirrored = false;
  std::vector<ParamKeys> moves;  // rows of turn, dx, dy, which are added up, and width, height, which are multiplied
};

struct LayeredPart {
  std::string id;
  int joint = -1;
  int sheet = 0;
  float opacity = 1;
  std::vector<Vec2> points;      // relative to its joint
  std::vector<Vec2> places;      // texture coordinates on its sheet, origin bottom left
  std::vector<int> quads;        // indices of points, four for each quad; a part without quads only marks an area
  std::vector<ParamKeys> bends;  // rows of dx, dy for every point; added up
  std::vector<ParamKeys> fades;  // rows of opacity; multiplied
};

// {"canvas": [w, h], "params": {name: [least, most, first]},
//  "joints": [{"id", "parent", "at": [x, y], "mirrored", "moves": {param: rows}}],
//  "parts": [{"id", "joint", "sheet", "opacity", "mesh": [x, y, u, v ...], "quads", "bends", "fades"}]}, back to front
struct LayeredData : Record {
  static constexpr int kSheets = 10;
  static Ref<LayeredData> read(std::string_view text);

  int findParam(std::string_view name) const;  // -1 if there is none
  int findPart(std::string_view id) const;

  Vec2 canvas;
  std::vector<LayeredParam> params;  // sorted by name
  std::vector<LayeredJoint> joints;
  std::vector<LayeredPart> parts;
};

// Rows of [time, value] with smooth transitions. A row without a value stands for the character's value at rest.
struct LayeredCurve {
  std::string target;
  std::vector<float> times;
  std::vector<std::optional<float>> values;

  float at(float time, float rest) const;
};

// {"time": seconds, "curves": {param: rows}, "parts": {id: rows of opacity}}
struct LayeredMotion : Record {
  static Ref<LayeredMotion> read(std::string_view text);

  float time = 0;
  float fadeIn = 0, fadeOut = 0;  // seconds; set by whoever plays the motion
  std::vector<LayeredCurve> curves, parts;
};

// {"add": {param: value}, "times": ..., "set": ...}
struct LayeredExpression : Record {
  static Ref<LayeredExpression> read(std::string_view text);

  std::map<std::string, float> add, times, set;
};

// A weight on a spring that follows the parameter `from`. Its distance from there, times `scale`, is added to `to`.
struct LayeredSpring {
  std::string from, to;
  float stiff = 0, damp = 0, scale = 0;
  float place = 0, speed = 0;
};

// [{"from", "to", "stiff", "damp", "scale"}]
struct LayeredPhysics : Record {
  static Ref<LayeredPhysics> read(std::string_view text);

  std::vector<LayeredSpring> springs;
};

// [[id, id ...] ...]: of each group of parts one is shown at a time
struct LayeredPose : Record {
  static Ref<LayeredPose> read(std::string_view text);

  std::vector<std::vector<std::string>> groups;
};

struct LayeredEntry {
  std::string name, file, sound, id;
  float val = 0;
};

// Names all other files of a character, relative to its own folder. Its JSON keys are the names of these fields.
struct LayeredSettings : Record {
  static Ref<LayeredSettings> read(std::string_view text);

  std::string model, physics, pose;
  std::vector<std::string> textures;
  std::map<std::string, std::vector<LayeredEntry>> motions;  // groups of "file", "sound"
  std::vector<LayeredEntry> expressions;                     // "name", "file"
  std::vector<LayeredEntry> hit_areas;                       // "name", "id" of a part
  std::vector<LayeredEntry> init_param, init_parts_visible;  // "id", "val"
};

}  // namespace game
