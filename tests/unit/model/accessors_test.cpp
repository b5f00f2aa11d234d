// Nearly every record has setters and getters that are named after a field. Most of them are only for scripts, so these
// tests call them as a script does. They find them in the tables of classes, so new ones needn't be listed here.
#include <gtest/gtest.h>

#include "anim/particles/particle_2d.h"
#include "engine/script/script.h"
#include "engine/tables/method.h"
#include "tests/unit/own_player.h"

namespace game {
namespace {

struct Place {
  std::string holder;  // the record that has the field: empty for the object itself, else "bean." and the like
  std::string name;
  const Type* type;
};

// Makes "getUserId", "user_id" and "userID" comparable: without "_", in lower case.
std::string plainName(std::string_view name) {
  std::string plain;
  for (char c : name)
    if (c != '_') plain += char(std::tolower(c));
  return plain;
}

bool isNamedAfter(const std::string& accessor, const Place& field) {
  const std::string known = plainName(field.name);
  for (const std::string start : {"set", "get", "is", ""}) {
    if (!accessor.starts_with(start)) continue;
    const std::string name = accessor.substr(start.size());
    if (name == known || "is" + name == known) return true;
    // A field and a method can't share a name, so the getter of "isShow" is called "isShowed", that of "isOnline"
    // "isOnlined", and that of "isNew" "isNeww".
    if (name == known + "ed" || name == known + "d" || name == known + known.back()) return true;
  }
  return false;
}

bool isAlike(const Type& one, const Type& other) {
  return isWhole(one.kind) ? isWhole(other.kind) : one.kind == other.kind && one.of == other.of;
}

// Returns a value of this type as a script writes it. Another number gives another value. Empty if there is none.
std::string sample(const Type& type, int number) {
  const std::string digits = std::to_string(number);
  switch (type.kind) {
    case Kind::boolean: return number % 2 ? "true" : "false";
    case Kind::text: return "'" + digits + "'";
    case Kind::plain: return "{" + digits + "}";
    case Kind::list:
    case Kind::array: return "{" + sample(*type.element, number) + "}";
    case Kind::record:
      if (type.of == &classOf<Texture>()) return "Texture(8, 8)";
      return type.of && type.of->makeRecord ? type.of->name + std::string("()") : "";
    case Kind::function: return "";
    default: return digits;
  }
}

class Accessors : public Sample::WithOwnPlayer {
 protected:
  void SetUp() override {
    WithOwnPlayer::SetUp();
    run(R"(function same(one, other)  -- two lists are the same if their elements are
             local hasParts = type(one) == 'table' or type(one) == 'userdata' and pcall(function() return #one end)
             if not hasParts or not other then return one == other end
             for key, value in pairs(one) do if not same(value, other[key]) then return false end end
             return #one == #other
           end
           function after(setter, value)
             local one = new()
             one[setter](one, value)
             return one
           end)");
  }

  bool run(const std::string& text) {
    const ScriptResult result = script->run(text);
    EXPECT_TRUE(result.ok) << text << "\n" << result.error;
    return result.value().truth();
  }

  static std::vector<Place> fieldsOf(const Class& type, const std::string& holder = "") {
    std::vector<Place> found;
    for (const Class* one = &type; one->base; one = one->base)
      for (auto* fields : {&one->fields, &one->hidden})
        for (const Field& field : *fields) found.push_back({holder, field.name, field.type});
    return found;
  }

  // Lets scripts create objects of this class with new(). Returns their fields and those of the records that they hold,
  // as accessors may read and write both.
  std::vector<Place> prepare(const Class& type) {
    std::vector<Place> all = fieldsOf(type);
    std::string fillUp;
    for (const Place& field : fieldsOf(type)) {
      if (field.type->kind != Kind::record || sample(*field.type, 0).empty()) continue;
      fillUp += "one." + field.name + " = one." + field.name + " or " + sample(*field.type, 0) + " ";
      std::ranges::copy(fieldsOf(*field.type->of, field.name + "."), std::back_inserter(all));
    }
    script->define("make", [&](const ScriptValues&) -> ScriptValues {
      if (type.makeRecord) return {AnyRef(type.makeRecord())};
      return {things.emplace_back(type.makeThing()).get()};
    });
    run("function new() local one = make() " + fillUp + "return one end");
    return all;
  }

  // Writes a value into the field, and compares it with the result of an expression.
  bool agree(const Place& field, const std::string& expression) {
    const auto agreeOn = [&](int number) {
      const std::string path = "one." + field.holder + field.name;
      return run("local one = new() " + path + " = " + sample(*field.type, number) + " local value = " + path +
                 " return same(value, " + expression + ")");
    };
    return agreeOn(6) && agreeOn(7);  // with a single value, a wrong field could match by chance
  }

  Ref<ScriptState> script = make<ScriptState>();
  std::vector<std::unique_ptr<Thing>> things;
};

TEST_F(Accessors, SetAndReturnTheFieldThatTheyAreNamedAfter) {
  int tried = 0;
  for (const Class* type : allClasses()) {
    // Wrong accessors of other classes are seen on the screen at once.
    if (!type->makeRecord && type != &classOf<Particle2D>()) continue;
    if (!UserBean::own()) logIn();  // trying the previous class may have removed the player
    const std::vector<Place> fields = prepare(*type);
    for (const Method& method : type->methods) {
      const std::string name = method.name;
      if (plainName(name) == "tostring") EXPECT_TRUE(run("return #new():" + name + "() > 0")) << type->name;
      const bool isSetter = name.starts_with("set") && method.arguments.size() == 1;
      const bool isGetter = !method.arguments.size() && method.result->kind != Kind::nothing;
      if (method.isStatic || !method.isPublic || !method.callable() || !(isSetter || isGetter)) continue;
      const Type& passed = isSetter ? *method.arguments[0] : *method.result;
      const Type& value = passed.kind == Kind::reference ? *passed.element : passed;
      const auto own = std::ranges::find_if(fields, [&](auto& field) { return isNamedAfter(plainName(name), field); });
      if (own == fields.end() || !isAlike(value, *own->type) || sample(value, 0).empty()) continue;
      ++tried;
      if (isSetter) {
        EXPECT_TRUE(agree(*own, "after('" + name + "', value)." + own->holder + own->name))
            << type->name << "." << name;
      } else if (!agree(*own, "one:" + name + "()")) {
        // A getter that returns no other field either computes its result.
        for (const Place& other : fields)
          if (other.holder == own->holder && isAlike(value, *other.type))
            EXPECT_FALSE(agree(other, "one:" + name + "()")) << type->name << "." << name << " returns " << other.name;
      }
    }
  }
  EXPECT_GT(tried, 1500);
}

// A field that is added later is easily forgotten in these functions.
TEST_F(Accessors, CopyEveryFieldOfARecord) {
  std::map<std::string, std::string> leftOut;
  for (const Class* type : allClasses())
    for (const Method& method : type->methods) {
      const std::string name = method.name;
      if (!type->makeRecord || (plainName(name) != "copyfrom" && plainName(name) != "loadfrom")) continue;
      prepare(*type);
      for (const Place& field : fieldsOf(*type))
        if (!agree(field, "after('" + name + "', one)." + field.name)) leftOut[type->name] += field.name + " ";
    }
  const std::map<std::string, std::string> meant = {{"PomFamilyMissionNotice", "createTime "},
                                                    {"TakeoutOrderBean", "start_time staff "}};
  EXPECT_EQ(leftOut, meant);
}

}  // namespace
}  // namespace game
