// Reads the text of a model.
#include <cmath>
#include <nlohmann/json.hpp>

#include "engine/figure/skeleton_data.h"

namespace game {

namespace figures {

// The members of a JSON object, in the order of the text: actions, dishes and faces are known by their index. When the
// library's own ordered_map grows it copies everything below it; this one moves it.
template <class Name, class Value, class... Rest>
struct Members : nlohmann::ordered_map<Name, Value, Rest...> {
  using Members::ordered_map::ordered_map;

  // Gives back the value of a known name, or adds an empty one at the end. Growing first means
  // that emplace() finds room and the vector doesn't reallocate by copying.
  Value& operator[](const Name& name) {
    if (this->size() == this->capacity()) grow();
    return this->emplace(name, Value()).first->second;
  }

  void grow() {
    Members larger;
    // The 2 lets an empty object grow as well: sizes 0, 2 and 6 lead to room for 2, 6 and 14.
    larger.reserve(2 * this->size() + 2);
    for (auto& [name, value] : *this) larger.emplace_back(name, std::move(value));
    this->swap(larger);
  }
};
using Json = nlohmann::basic_json<Members>;

// Reads one model into data_. Bones, slots, skins and actions refer to one another by name and are
// stored by index, so a thing must have been read before it is named. The first error leaves by
// exception, and the half-filled model isn't returned.
class Reader {
 public:
  Reader(const Ref<FigureAtlas>& atlas, float scale) : atlas_(atlas), scale_(scale) {}

  Ref<SkeletonData> read(const Json& model);
  const std::vector<Ref<Attachment>>& attachments() const { return attachments_; }

 private:
  // Runs one step of the reading. If it fails, the message names this step and all steps around it.
  template <class Step>
  static void in(const std::string& place, Step step) {
    // Steps nest, so a message reads like "skin red, body.hat, a number is out of range". Errors
    // of the JSON library get their place in the same way.
    try {
      step();
    } catch (const std::exception& fault) {
      fail(place + ", " + fault.what());
    }
  }
  static float number(const Json& row, size_t index, float otherwise = 0);
  static std::string text(const Json& row, size_t index) {
    return index < row.size() ? row[index].get<std::string>() : "";
  }
  int bone(const std::string& name) const;
  int slot(const std::string& name) const;

  void readBone(const Json& row);
  void readSlot(const Json& row);
  void readSkin(const std::string& name, const Json& slots);
  Ref<Attachment> readAttachment(const std::string& name, const Json& row);
  void readAction(const Json& json);
  void readBoneKeys(FigureAction& action, int bone, const Json& channels);
  void readSlotKeys(FigureAction& action, int slot, const Json& channels);
  void readEvent(FigureAction& action, const Json& row);
  template <class Value>
  static std::vector<float> times(const Json& keys, FigureAction& action, Value value);

  Ref<FigureAtlas> atlas_;
  float scale_;
  Ref<SkeletonData> data_ = make<SkeletonData>();
  std::vector<Ref<Attachment>> attachments_;
};

float Reader::number(const Json& row, size_t index, float otherwise) {
  // Rows may stop early: fields missing at the end take their default.
  if (index >= row.size()) return otherwise;
  const float value = row[index].get<float>();
  // Written as a negation so that NaN fails too. The limit also lets readEvent() turn the number
  // into an int without overflow.
  if (!(std::abs(value) < 1e9f)) fail("a number is out of range");
  return value;
}

int Reader::bone(const std::string& name) const {
  const int found = data_->findBone(name);
  // fail() throws; the -1 only gives the expression its type. As bones are searched while they are
  // read, a parent must come before its children, which Skeleton::place() relies on.
  return found >= 0 ? found : (fail("there is no bone \"" + name + "\" before this place"), -1);
}

int Reader::slot(const std::string& name) const {
  const int found = data_->findSlot(name);
  return found >= 0 ? found : (fail("there is no slot \"" + name + "\""), -1);
}

Ref<SkeletonData> Reader::read(const Json& model) {
  if (model.value("figure", 0.) != 1) fail("this is no figure of version 1");
  const auto rows = [&](const char* name, void (Reader::*readRow)(const Json&)) {
    int count = 0;
    for (const Json& row : model.at(name))
      in(name + ("[" + std::to_string(count++) + "]"), [&] { (this->*readRow)(row); });
  };
  // This order matters: slots name bones, skins name slots, and actions name both.
  rows("bones", &Reader::readBone);
  rows("slots", &Reader::readSlot);
  for (const auto& [name, slots] : model.at("skins").items()) in("skin " + name, [&] { readSkin(name, slots); });
  rows("actions", &Reader::readAction);
  return data_;
}

void Reader::readBone(const Json& row) {
  // Only the place is a length and takes the scale. With scale 0.5 the row "arm", "body", 10, 4
  // lies at (5, 2), with turn 0 and size 1.
  BoneData made{text(row, 0),
                -1,
                {number(row, 2) * scale_, number(row, 3) * scale_},
                number(row, 4),
                {number(row, 5, 1), number(row, 6, 1)}};
  // A row longer than a name must give an existing parent. A bone without one is therefore a name
  // alone, and its place is the origin.
  if (row.size() > 1) made.parent = bone(text(row, 1));
  data_->bones.push_back(made);
}

// The attachment's name isn't checked, as no skin has been read yet. If no skin knows it, the slot
// starts empty.
void Reader::readSlot(const Json& row) { data_->slots.push_back({text(row, 0), bone(text(row, 1)), text(row, 2)}); }

void Reader::readSkin(const std::string& name, const Json& slots) {
  auto skin = make<Skin>(name);
  for (const auto& [slotName, shown] : slots.items()) {
    const int index = slot(slotName);
    for (const auto& [attachment, row] : shown.items())
      in(slotName + "." + attachment, [&] { skin->add(index, attachment, readAttachment(attachment, row)); });
  }
  data_->skins.add(skin);
}

Ref<Attachment> Reader::readAttachment(const std::string& name, const Json& row) {
  auto made = make<Attachment>();
  made->name = name;
  made->path = text(row, 0);
  made->place = Vec2{number(row, 1), number(row, 2)} * scale_;
  made->rotation = number(row, 3);
  // The region is measured in pixels, so its size must take the scale as well: a scale of 2 in the
  // text and 0.5 for the model leave 40 pixels at 40 units.
  made->scale = Vec2{number(row, 4, 1), number(row, 5, 1)} * scale_;
  // Without a region the attachment stays undrawable and Skeleton::draw() skips it, but it can
  // still be found and is passed to `collect`.
  if (const FigureRegion* region = atlas_->find(made->path)) {
    made->region = *region;
    made->drawable = true;
    made->UpdateOffset();
  }
  attachments_.push_back(made);
  return made;
}

void Reader::readAction(const Json& json) {
  FigureAction action;
  action.name = json.value("name", "");
  const auto targets = [&](const char* group, int (Reader::*find)(const std::string&) const, auto readKeys) {
    if (!json.contains(group)) return;
    for (const auto& [name, channels] : json[group].items())
      in(name, [&] { (this->*readKeys)(action, (this->*find)(name), channels); });
  };
  in(action.name, [&] {
    targets("bones", &Reader::bone, &Reader::readBoneKeys);
    targets("slots", &Reader::slot, &Reader::readSlotKeys);
    for (const Json& row : json.value("events", Json::array())) readEvent(action, row);
    // Keys and events have already raised the time to the last of them, and a "time" in the text
    // replaces that. Keys up to 1.5 give 1.5; with "time" 2 the last pose holds for another half
    // second.
    action.time = json.value("time", action.time);
    if (!(action.time >= 0 && std::isfinite(action.time))) fail("time must be 0 or more");
    // A looping action of almost no length would take advance() through over a thousand passes for
    // each second. At 0 it completes once in a call.
    if (action.time < .001f) action.time = 0;
  });
  data_->actions.push_back(std::move(action));
}

// Reads the times of some keys, which must rise, and calls `value` with each key.
template <class Value>
std::vector<float> Reader::times(const Json& keys, FigureAction& action, Value value) {
  std::vector<float> times;
  for (const Json& key : keys) {
    const float time = number(key, 0);
    // Equal times are refused too: FigureKeys::at() divides by the distance between two keys.
    if (time < 0 || (!times.empty() && time <= times.back())) fail("the times of the keys must rise");
    times.push_back(time);
    value(key);
  }
  // FigureKeys::at() takes the first or last value without asking whether there is one.
  if (times.empty()) fail("there are no keys");
  action.time = std::max(action.time, times.back());
  return times;
}

void Reader::readBoneKeys(FigureAction& action, int bone, const Json& channels) {
  for (const auto& [channel, keys] : channels.items()) {
    const bool size = channel == "size";
    if (!size && channel != "turn" && channel != "move") fail("a bone has turn, move and size, but no " + channel);
    const float unit = channel == "move" ? scale_ : 1;
    FigureKeys curve{bone};
    curve.times = times(keys, action, [&](const Json& key) {
      // `size` serves as the default: a missing factor is 1, a missing turn or move 0. The size
      // key 0.5, 2 thus means (2, 1) at 0.5 seconds.
      curve.values.push_back({number(key, 1, size) * unit, number(key, 2, size) * unit, 0, 0});
    });
    auto& moves = channel == "move" ? action.moves : action.turns;
    (size ? action.sizes : moves).push_back(std::move(curve));
  }
}

void Reader::readSlotKeys(FigureAction& action, int slot, const Json& channels) {
  for (const auto& [channel, keys] : channels.items()) {
    if (channel == "show") {
      FigureAction::Show show{slot};
      // A key without a name stores "", which hides the slot from then on. Names aren't checked
      // here, because what they stand for depends on the skin worn later.
      show.times = times(keys, action, [&](const Json& key) { show.names.push_back(text(key, 1)); });
      action.shows.push_back(std::move(show));
    } else if (channel == "colour") {
      FigureKeys curve{slot};
      curve.times = times(keys, action, [&](const Json& key) {
        const std::string hex = text(key, 1);
        // stoi() alone would take a sign or a space, and stop quietly at a wrong letter.
        // "ff8000ff" becomes 1, 0.502, 0, 1.
        if (hex.size() != 8 || hex.find_first_not_of("0123456789abcdefABCDEF") != hex.npos)
          fail("a colour has eight hex digits, not " + hex);
        const auto part = [&](size_t at) { return float(std::stoi(hex.substr(at, 2), nullptr, 16)) / 255; };
        curve.values.push_back({part(0), part(2), part(4), part(6)});
      });
      action.colours.push_back(std::move(curve));
    } else {
      fail("a slot has show and colour, but no " + channel);
    }
  }
}

void Reader::readEvent(FigureAction& action, const Json& row) {
  const float time = number(row, 0);
  // Unlike keys, events may share a time; they are then sent in the order of the text.
  if (time < 0 || (!action.events.empty() && time < action.events.back().time)) fail("events stand in order of time");
  action.events.push_back({time, text(row, 1), int(number(row, 2)), text(row, 3)});
  action.time = std::max(action.time, time);
}

// Refuses texts that are nested too deep: nested values are copied recursively, and the stack could overflow.
static void checkNesting(std::string_view text) {
  constexpr int deepest = 32;
  int depth = 0;
  bool inName = false;
  for (size_t i = 0; i < text.size(); ++i) {
    // Skips the character after a backslash, so that an escaped quote doesn't end the name.
    // Brackets inside quotes don't count.
    if (text[i] == '\\')
      ++i;
    else if (text[i] == '"')
      inName = !inName;
    else if (!inName)
      depth += (text[i] == '[' || text[i] == '{') - (text[i] == ']' || text[i] == '}');
    if (depth > deepest) fail("values are nested too deep");
  }
}

}  // namespace figures

Ref<SkeletonData> ReadSkeletonData(std::string_view text, const Ref<FigureAtlas>& atlas, float scale,
                                   const std::function<void(const Ref<Attachment>&)>& collect) {
  // Must come before parse(), which builds the nested values. Other errors in the text are left to
  // parse().
  figures::checkNesting(text);
  figures::Reader reader(atlas, scale);
  const auto data = reader.read(figures::Json::parse(text));
  if (collect)
    for (const auto& attachment : reader.attachments()) collect(attachment);
  return data;
}

}  // namespace game
