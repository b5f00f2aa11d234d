// Nearly every record has setters and getters that are named after a field. The test finds them in the tables of
// classes, so new ones needn't be listed here.
#include <gtest/gtest.h>

#include "anim/particles/particle_2d.h"
#include "engine/tables/method.h"
#include "tests/unit/own_player.h"

namespace game {
namespace {

// Writes a test value into a variable of any type; different numbers give different values. Returns false for types
// without test values.
bool fill(const Type& type, void* at, int number) {
  switch (type.kind) {
    case Kind::boolean:
    case Kind::enumeration: setWhole(type, at, number % 2); return true;
    case Kind::float32:
    case Kind::numf: *static_cast<float*>(at) = float(number); return true;
    case Kind::float64: *static_cast<double*>(at) = number; return true;
    case Kind::text: *static_cast<std::string*>(at) = std::to_string(number); return true;
    case Kind::record: {
      if (!type.of || (!type.of->makeRecord && type.of != &classOf<Texture>())) return false;
      auto& held = *static_cast<AnyRef*>(at);
      held = type.of->makeRecord ? AnyRef(type.of->makeRecord()) : make<Texture>(8, 8);
      return true;
    }
    case Kind::list:
    case Kind::array: type.handling->resize(at, 1); [[fallthrough]];
    case Kind::fixed: return fill(*type.element, type.handling->items(at), number);
    case Kind::plain: return type.of && type.of->fields.size() && fill(*type.of->fields[0].type, at, number);
    default:
      if (isWhole(type.kind)) setWhole(type, at, number);
      return isWhole(type.kind);
  }
}

// Returns the value as text. Numbers of the same value give the same text, whatever their type.
std::string asText(const Type& type, const void* at) {
  std::string parts;
  switch (type.kind) {
    case Kind::reference: return asText(*type.element, *static_cast<void* const*>(at));
    case Kind::float32:
    case Kind::numf: return std::to_string(*static_cast<const float*>(at));
    case Kind::float64: return std::to_string(*static_cast<const double*>(at));
    case Kind::text: return *static_cast<const std::string*>(at);
    case Kind::record: return std::to_string(size_t(static_cast<const AnyRef*>(at)->record));
    case Kind::list:
    case Kind::array:
    case Kind::fixed:
      for (int i = 0; i < type.handling->count(at); ++i)
        parts += asText(*type.element, static_cast<char*>(type.handling->items(at)) + i * type.element->size) + " ";
      return parts;
    case Kind::plain:
      for (const Field& field : type.of->fields) parts += asText(*field.type, field.in(at)) + " ";
      return parts;
    default: return isWhole(type.kind) ? std::to_string(wholeIn(type, at)) : "";
  }
}

const Type& valueOf(const Type& type) { return type.kind == Kind::reference ? *type.element : type; }

bool isAlike(const Type& one, const Type& other) {
  if (isWhole(one.kind)) return isWhole(other.kind);
  return one.kind == other.kind && (one.kind != Kind::plain || one.of == other.of);
}

// Memory for an argument or a result of a call.
class Value {
 public:
  explicit Value(const Type& type) : type_(type), room_(type.size + 8) {}
  ~Value() {
    if (made_) type_.handling->destroy(at());
  }
  void* at() { return room_.data(); }
  void create() { type_.handling->create(at()), made_ = true; }
  void receive() { made_ = type_.handling != nullptr; }  // the call has written a result there
  std::string asText() { return game::asText(type_, at()); }

 private:
  const Type& type_;
  std::vector<char> room_;
  bool made_ = false;
};

// Makes "getUserId", "user_id" and "userID" comparable: without "_", in lower case.
std::string plainName(std::string_view name) {
  std::string plain;
  for (char c : name)
    if (c != '_') plain += char(std::tolower(c));
  return plain;
}

// A new object, together with the records that it holds, as accessors may read and write those.
class SampleObject {
 public:
  struct Part {
    const Field* field;
    void* owner;
    void* at;
    const Type& type() const { return *field->type; }
    std::string asText() const { return game::asText(type(), at); }
  };

  explicit SampleObject(const Class& type)
      : record_(type.makeRecord ? type.makeRecord() : nullptr), thing_(type.makeThing ? type.makeThing() : nullptr) {
    addParts(type, object());
    for (size_t i = 0, own = parts.size(); i < own; ++i) {
      if (parts[i].type().kind != Kind::record) continue;
      auto& held = *static_cast<AnyRef*>(parts[i].at);
      if (held || fill(parts[i].type(), &held, 0)) addParts(classOf(*held.record), held.record);
    }
  }

  // Finds the field that an accessor is named after; null if there is none.
  const Part* part(const std::string& name) const {
    for (const Part& part : parts) {
      const std::string known = plainName(part.field->name);
      if (name == known || "is" + name == known) return &part;
      // A field and a method can't share a name, so the getter of "isShow" is called "isShowed", that of "isOnline"
      // "isOnlined", and that of "isNew" "isNeww".
      if (name == known + "ed" || name == known + "d" || name == known + known.back()) return &part;
    }
    return nullptr;
  }

  void call(const Method& method, void* argument, Value& result) const {
    void* values[] = {object(), argument};
    method.call(values, result.at());
    result.receive();
  }

  void* object() const { return record_ ? static_cast<void*>(record_.record) : thing_.get(); }

  std::vector<const Part*> ownParts() const {
    std::vector<const Part*> own;
    for (const Part& part : parts)
      if (part.owner == object()) own.push_back(&part);
    return own;
  }

  std::vector<Part> parts;

 private:
  void addParts(const Class& type, void* object) {
    for (const Class* one = &type; one->base; one = one->base)
      for (auto* fields : {&one->fields, &one->hidden})
        for (const Field& field : *fields) parts.push_back({&field, object, field.in(object)});
  }

  AnyRef record_;
  std::unique_ptr<Thing> thing_;
};

constexpr int testValues[] = {6, 7};  // two test values, because with a single one a wrong field could match by chance

class Accessors : public Sample::WithOwnPlayer {
 protected:
  bool writes(const Method& set, const std::string& name) {
    for (const int number : testValues) {
      const SampleObject record(*type);
      Value value(valueOf(*set.arguments[0])), result(*set.result);
      value.create();
      if (!fill(valueOf(*set.arguments[0]), value.at(), number)) return true;
      record.call(set, value.at(), result);
      if (record.part(name)->asText() != value.asText()) return false;
    }
    return true;
  }

  bool gives(const Method& get, size_t part) {
    for (const int number : testValues) {
      const SampleObject record(*type);
      Value result(*get.result);
      if (!fill(record.parts[part].type(), record.parts[part].at, number)) return false;
      record.call(get, nullptr, result);
      if (record.parts[part].asText() != result.asText()) return false;
    }
    return true;
  }

  void checkSetter(const Method& set, const std::string& name) {
    const SampleObject record(*type);
    const SampleObject::Part* own = record.part(name);
    if (!own || !isAlike(valueOf(*set.arguments[0]), own->type())) return;
    ++tried;
    EXPECT_TRUE(writes(set, name)) << type->name << "." << set.name;
  }

  // A getter that returns no field of the record computes its result, and isn't checked.
  void checkGetter(const Method& get, const std::string& name) {
    const SampleObject record(*type);
    const SampleObject::Part* own = record.part(name);
    if (!own || !isAlike(valueOf(*get.result), own->type())) return;
    ++tried;
    if (gives(get, size_t(own - record.parts.data()))) return;
    for (size_t i = 0; i < record.parts.size(); ++i) {
      const SampleObject::Part& other = record.parts[i];
      if (other.owner == own->owner && isAlike(valueOf(*get.result), other.type()))
        EXPECT_FALSE(gives(get, i)) << type->name << "." << get.name << " returns " << other.field->name;
    }
  }

  void checkText(const Method& get) {
    Value result(*get.result);
    SampleObject(*type).call(get, nullptr, result);
    EXPECT_NE(result.asText(), "") << type->name;
  }

  void check(const Method& method) {
    const std::string name = plainName(method.name);
    const bool takes = method.arguments.size() == 1, gives = method.result->kind != Kind::nothing;
    if (takes && name.starts_with("set")) checkSetter(method, name.substr(3));
    if (method.arguments.size() || !gives) return;
    for (const std::string start : {"get", "is", ""})
      if (name.starts_with(start)) checkGetter(method, name.substr(start.size()));
    if (name == "tostring") checkText(method);
  }

  const Class* type = nullptr;
  int tried = 0;
};

TEST_F(Accessors, SetAndReturnTheFieldThatTheyAreNamedAfter) {
  for (const Class* each : allClasses()) {
    // Wrong accessors of other classes are seen on the screen at once.
    if (!each->makeRecord && each != &classOf<Particle2D>()) continue;
    if (!UserBean::own()) logIn();  // trying the previous class may have removed the player
    type = each;
    for (const Method& method : each->methods)
      if (!method.isStatic && method.isPublic && method.callable()) check(method);
  }
  EXPECT_GT(tried, 1500);
}

// A field that is added later is easily forgotten in these functions.
TEST_F(Accessors, CopyEveryFieldOfARecord) {
  std::map<std::string, std::string> leftOut;
  for (const Class* each : allClasses())
    for (const Method& method : each->methods) {
      const std::string name = plainName(method.name);
      if (!each->makeRecord || (name != "copyfrom" && name != "loadfrom")) continue;
      const SampleObject from(*each), to(*each);
      for (const SampleObject::Part* part : from.ownParts())
        EXPECT_TRUE(fill(part->type(), part->at, 7)) << part->field->name;
      AnyRef given(static_cast<Record*>(from.object()));
      Value result(*method.result);
      to.call(method, &given, result);
      for (const SampleObject::Part* part : to.ownParts())
        if (part->asText() != from.part(plainName(part->field->name))->asText())
          leftOut[each->name] += part->field->name + std::string(" ");
    }
  const std::map<std::string, std::string> meant = {{"PomFamilyMissionNotice", "createTime "},
                                                    {"TakeoutOrderBean", "start_time staff "}};
  EXPECT_EQ(leftOut, meant);
}

}  // namespace
}  // namespace game
