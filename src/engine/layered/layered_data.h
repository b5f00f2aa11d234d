// The files of a layered character: a drawing cut into parts, which parameters move, bend and fade. All are JSON. In
// them x goes right, y down and turns go clockwise, as in the drawing. The readers throw at whatever is wrong.
#pragma once
#include <map>
#include <optional>
#include <string_view>
#include <vector>

#include "engine/core/core.h"
#include "engine/scene/values.h"

namespace game {

// What a parameter does: rows of [value, numbers ...] by rising value, with straight lines between them.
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
  int parent = -1;  // stands before it
  Vec2 at;
  bool mirrored = false;
  std::vector<ParamKeys> moves;  // turn, dx, dy, which add up; width, height, which multiply
};

struct LayeredPart {
  std::string id;
  int joint = -1;
  int sheet = 0;
  float opacity = 1;
  std::vector<Vec2> points;      // round its joint
  std::vector<Vec2> places;      // on its sheet, as fractions from the bottom left
  std::vector<int> quads;        // four points each; a part without any only marks an area
  std::vector<ParamKeys> bends;  // dx, dy for every point, which add up
  std::vector<ParamKeys> fades;  // opacities, which multiply
};

// {"canvas": [w, h], "params": {name: [least, most, first]},
//  "joints": [{"id", "parent", "at": [x, y], "mirrored", "moves": {param: rows}}],
//  "parts": [{"id", "joint", "sheet", "opacity", "mesh": [x, y, u, v ...], "quads", "bends", "fades"}]}, back to front
struct LayeredData : Record {
  static constexpr int kSheets = 10;
  static Ref<LayeredData> read(std::string_view text);

  int findParam(std::string_view name) const;  // -1: none
  int findPart(std::string_view id) const;

  Vec2 canvas;
  std::vector<LayeredParam> params;  // by name
  std::vector<LayeredJoint> joints;
  std::vector<LayeredPart> parts;
};

// Rows of [time, value], eased from one to the next. A row without a value means the character's own at rest.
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
  float fadeIn = 0, fadeOut = 0;  // seconds; set by whoever plays it
  std::vector<LayeredCurve> curves, parts;
};

// {"add": {param: value}, "times": ..., "set": ...}
struct LayeredExpression : Record {
  static Ref<LayeredExpression> read(std::string_view text);

  std::map<std::string, float> add, times, set;
};

// A weight on a spring follows the parameter `from`; how far it lags, times `scale`, is added to `to`.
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

// [[id, id ...] ...]: of each list of parts one is shown
struct LayeredPose : Record {
  static Ref<LayeredPose> read(std::string_view text);

  std::vector<std::vector<std::string>> groups;
};

struct LayeredEntry {
  std::string name, file, sound, id;
  float val = 0;
};

// Names all the other files, from its own folder. The keys are those of the fields.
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
