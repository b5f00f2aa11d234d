// Reads the JSON files of a layered character.
#include <algorithm>
#include <nlohmann/json.hpp>

#include "engine/layered/layered_data.h"

namespace game {

namespace layered {

using Json = nlohmann::json;

// Numbers that belong together: in a row of moves after the parameter's value, and in the mesh for
// each point (x, y, u, v).
constexpr size_t kNumbersOfAMove = 5, kNumbersOfAPoint = 4;

// An absent key gives a shared null. Loops over null and over its items() run zero times, so
// callers need no check of their own for optional lists.
static const Json& optional(const Json& object, const char* key) {
  static const Json nothing;
  if (!object.is_object()) fail(std::string("no object round \"") + key + "\"");
  const auto found = object.find(key);
  return found == object.end() ? nothing : *found;
}

static float number(const Json& json) {
  const double value = json.get<double>();
  // Negated so that NaN would fail as well. Below a million a float still holds every whole number
  // exactly, which index() relies on.
  if (!(std::abs(value) < 1e6)) fail("a number is out of range");
  return float(value);
}

// An explicit null counts as absent, but a value of the wrong type throws.
static float number(const Json& object, const char* key, float otherwise) {
  const Json& json = optional(object, key);
  return json.is_null() ? otherwise : number(json);
}

static std::string text(const Json& object, const char* key) {
  const Json& json = optional(object, key);
  return json.is_null() ? "" : json.get<std::string>();
}

// The range is checked before the cast, so -0.5 is refused and doesn't become 0. Other fractions
// are cut off: 2.9 gives 2.
static int index(const Json& json, size_t count, const char* what) {
  const float value = number(json);
  if (value < 0 || value >= float(count)) fail(std::string("there is no such ") + what);
  return int(value);
}

// Applies the reader to every item in order. Null gives an empty result.
template <class Read>
static auto each(const Json& list, Read read) {
  std::vector<decltype(read(list))> result;
  for (const Json& item : list) result.push_back(read(item));
  return result;
}

static std::vector<float> numbers(const Json& list) {
  return each(list, [](const Json& item) { return number(item); });
}

static std::vector<std::string> texts(const Json& list) {
  return each(list, [](const Json& item) { return item.get<std::string>(); });
}

static Vec2 point(const Json& pair) { return {number(pair.at(0)), number(pair.at(1))}; }

// The first number of each row. Throws if they don't rise.
static std::vector<float> rising(const Json& rows) {
  const auto firsts = each(rows, [](const Json& row) { return number(row.at(0)); });
  // spanAt needs at least one key. Equal neighbours pass and make a jump: with keys 0, 5, 5, 10
  // the second row is approached below 5, and the third applies from 5 on.
  if (firsts.empty() || !std::ranges::is_sorted(firsts)) fail("keys are missing or out of order");
  return firsts;
}

// The width is the count of numbers that must follow the parameter's value in each row. Names
// become indices here, so data.params has to be complete and sorted before.
static std::vector<ParamKeys> keysOf(const LayeredData& data, const Json& byParam, size_t width) {
  std::vector<ParamKeys> all;
  for (const auto& [name, rows] : byParam.items()) {
    ParamKeys keys{data.findParam(name), rising(rows), each(rows, numbers)};
    if (keys.param < 0) fail("there is no parameter " + name);
    for (std::vector<float>& row : keys.rows) {
      if (row.size() != width + 1) fail("a key of " + name + " has too many or too few numbers");
      // The parameter's value is already in keys.values. Without it, the numbers of a row start at
      // index 0, as Puppet expects.
      row.erase(row.begin());
    }
    all.push_back(std::move(keys));
  }
  return all;
}

// Searches only the joints read so far, so a parent always has a smaller index than its child and
// no cycle can arise. An empty name means no joint.
static int jointNamed(const LayeredData& data, const std::string& id) {
  if (id.empty()) return -1;
  const auto found = std::ranges::find(data.joints, id, &LayeredJoint::id);
  if (found == data.joints.end()) fail("there is no joint " + id + " before this place");
  return int(found - data.joints.begin());
}

static LayeredJoint readJoint(const LayeredData& data, const Json& json) {
  // A missing "mirrored" is null, which doesn't equal true, so the joint isn't mirrored.
  return {text(json, "id"), jointNamed(data, text(json, "parent")), point(json.at("at")),
          optional(json, "mirrored") == true, keysOf(data, optional(json, "moves"), kNumbersOfAMove)};
}

static LayeredPart readPart(const LayeredData& data, const Json& json) {
  LayeredPart part;
  part.id = text(json, "id");
  part.joint = jointNamed(data, text(json, "joint"));
  // Asks first, because operator[] on a constant object requires that the key exists. The limit is
  // kSheets and not the number of textures, which this file of the character doesn't know.
  if (json.contains("sheet")) part.sheet = index(json["sheet"], LayeredData::kSheets, "sheet");
  part.opacity = number(json, "opacity", 1);
  const std::vector<float> mesh = numbers(json.at("mesh"));
  // An empty mesh is refused, so every part has at least one point, which Puppet::boxOf needs. 8
  // numbers make 2 points.
  if (mesh.empty() || mesh.size() % kNumbersOfAPoint) fail("the mesh of " + part.id + " is incomplete");
  for (size_t i = 0; i < mesh.size(); i += kNumbersOfAPoint) {
    part.points.push_back({mesh[i], mesh[i + 1]});
    // Turns v round, from counting down from the top to counting up from the bottom: 0.25 becomes
    // 0.75.
    part.places.push_back({mesh[i + 2], 1 - mesh[i + 3]});
  }
  // The points must be complete by now, because each index is checked against their number.
  part.quads = each(optional(json, "quads"), [&](const Json& i) { return index(i, part.points.size(), "point"); });
  if (part.quads.size() % 4) fail("a quad of " + part.id + " is incomplete");
  // Every key moves all points, two numbers for each: with 3 points a row has 1 + 6 = 7 numbers.
  part.bends = keysOf(data, optional(json, "bends"), 2 * part.points.size());
  part.fades = keysOf(data, optional(json, "fades"), 1);
  return part;
}

// Targets remain names, because no LayeredData is at hand here to check them against.
static std::vector<LayeredCurve> curvesOf(const Json& byTarget) {
  // A row with only a time gives no value, and LayeredCurve::at puts the value at rest in its
  // place.
  const auto value = [](const Json& row) { return row.size() > 1 ? std::optional(number(row[1])) : std::nullopt; };
  std::vector<LayeredCurve> curves;
  for (const auto& [target, rows] : byTarget.items()) curves.push_back({target, rising(rows), each(rows, value)});
  return curves;
}

static std::map<std::string, float> valuesOf(const Json& byParam) {
  std::map<std::string, float> values;
  for (const auto& [name, value] : byParam.items()) values[name] = number(value);
  return values;
}

// One reader serves every kind of list in the settings. Fields that an entry lacks become empty or
// 0.
static std::vector<LayeredEntry> entries(const Json& list) {
  return each(list, [](const Json& e) {
    return LayeredEntry{text(e, "name"), text(e, "file"), text(e, "sound"), text(e, "id"), number(e, "val", 0)};
  });
}

}  // namespace layered

Ref<LayeredData> LayeredData::read(std::string_view text) {
  using namespace layered;
  const auto json = layered::Json::parse(text);
  const auto data = make<LayeredData>();
  data->canvas = point(json.at("canvas"));
  // Puppet::update divides by the longer side, so a size of zero must not get through.
  if (data->canvas.x < 1 || data->canvas.y < 1) fail("the canvas has no size");
  for (const auto& [name, range] : optional(json, "params").items()) {
    const LayeredParam param{name, number(range.at(0)), number(range.at(1)), number(range.at(2))};
    // This also proves that least isn't above most, which std::clamp in Puppet::setParam requires.
    if (param.first < param.least || param.first > param.most) fail(name + " begins outside its range");
    data->params.push_back(param);
  }
  // Must happen before joints and parts are read: findParam searches by halves, and the indices
  // that keysOf stores would point to other parameters after a later sort.
  std::ranges::sort(data->params, {}, &LayeredParam::name);
  // Joints are added one at a time, so that each can name only earlier ones as its parent. Parts
  // come last because they may name any joint.
  for (const auto& joint : optional(json, "joints")) data->joints.push_back(readJoint(*data, joint));
  for (const auto& part : json.at("parts")) data->parts.push_back(readPart(*data, part));
  return data;
}

Ref<LayeredMotion> LayeredMotion::read(std::string_view text) {
  const auto json = layered::Json::parse(text);
  const auto motion = make<LayeredMotion>();
  motion->time = layered::number(json.at("time"));
  if (motion->time <= 0) fail("a motion must take time");
  motion->curves = layered::curvesOf(layered::optional(json, "curves"));
  motion->parts = layered::curvesOf(layered::optional(json, "parts"));
  return motion;
}

Ref<LayeredExpression> LayeredExpression::read(std::string_view text) {
  const auto json = layered::Json::parse(text);
  const auto expression = make<LayeredExpression>();
  expression->add = layered::valuesOf(layered::optional(json, "add"));
  expression->times = layered::valuesOf(layered::optional(json, "times"));
  expression->set = layered::valuesOf(layered::optional(json, "set"));
  return expression;
}

Ref<LayeredPhysics> LayeredPhysics::read(std::string_view text) {
  const auto physics = make<LayeredPhysics>();
  for (const auto& json : layered::Json::parse(text)) {
    // The three amounts are required and throw if absent, whereas a missing "from" or "to" gives
    // an empty name.
    const auto amount = [&](const char* key) { return layered::number(json.at(key)); };
    physics->springs.push_back(
        {layered::text(json, "from"), layered::text(json, "to"), amount("stiff"), amount("damp"), amount("scale")});
    if (amount("stiff") < 0 || amount("damp") < 0) fail("a spring would never come to rest");
  }
  return physics;
}

Ref<LayeredPose> LayeredPose::read(std::string_view text) {
  const auto pose = make<LayeredPose>();
  pose->groups = layered::each(layered::Json::parse(text), layered::texts);
  return pose;
}

Ref<LayeredSettings> LayeredSettings::read(std::string_view text) {
  const auto json = layered::Json::parse(text);
  const auto entries = [&](const char* key) { return layered::entries(layered::optional(json, key)); };
  const auto settings = make<LayeredSettings>();
  settings->model = layered::text(json, "model");
  settings->physics = layered::text(json, "physics");
  settings->pose = layered::text(json, "pose");
  settings->textures = layered::texts(layered::optional(json, "textures"));
  // Keeps the number of textures within the sheet numbers that readPart accepts.
  if (settings->textures.size() > LayeredData::kSheets) fail("too many sheets");
  for (const auto& [group, list] : layered::optional(json, "motions").items())
    settings->motions[group] = layered::entries(list);
  settings->expressions = entries("expressions");
  settings->hit_areas = entries("hit_areas");
  settings->init_param = entries("init_param");
  settings->init_parts_visible = entries("init_parts_visible");
  return settings;
}

}  // namespace game
