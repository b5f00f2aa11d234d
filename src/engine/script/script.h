// Lua scripts. They see every class of the game by its name, with its fields and methods:
//   local user = UserBean.instance; user.level = 3; user:refresh(); for i, dish in ipairs(user.dishes) do ... end
//   local gift = RewardBean(Statics.TYPE_COINS, 0, 50)
//   function Order:add(n) return Order.original.add(self, 2 * n) end   -- replaces the method; Order.add = nil ends it
// Of several methods with one name, a function replaces the first that gives it enough arguments, and every one that
// gives it the same; with `...` or without a parameter all. `original` is then the one that was called, and what the
// function didn't take is handed on. A method of a base class is replaced for the objects of that class only.
// Lists and arrays of every sort count from 1, maps have map[key], #map and pairs(map). Structs of floats alone
// (vectors, colours, rectangles) are tables, and copies; any other struct or array is the game's own, so
// PMap.dataArray(9, 30).zhi = 10 blocks that cell. Main thread only.
#pragma once
#include <memory>
#include <string>
#include <variant>
#include <vector>

#include "engine/core/core.h"

struct lua_State;

namespace game {

struct Class;
class ScriptFunction;
namespace bridge {
struct Core;
struct Held;
}  // namespace bridge

// What the game hands to a script and gets back.
class ScriptValue {
 public:
  ScriptValue(std::nullptr_t = nullptr) {}
  ScriptValue(bool truth) : data(truth) {}
  ScriptValue(int number) : data(int64_t(number)) {}
  ScriptValue(int64_t number) : data(number) {}
  ScriptValue(double number) : data(number) {}
  ScriptValue(const char* text) : data(std::string(text)) {}
  ScriptValue(std::string text) : data(std::move(text)) {}
  ScriptValue(const AnyRef& record) : data(record) {}
  ScriptValue(const AnyPtr& thing) : data(thing) {}
  ScriptValue(const Thing* thing) : data(AnyPtr(thing)) {}

  bool isNone() const { return data.index() == 0; }
  bool isText() const { return std::holds_alternative<std::string>(data); }
  bool isNumber() const { return std::holds_alternative<int64_t>(data) || std::holds_alternative<double>(data); }
  bool truth() const;  // as in Lua: only nil and false are false
  double number() const;
  const std::string& text() const;
  template <class T>
  Ref<T> record() const {
    auto* held = std::get_if<AnyRef>(&data);
    return held ? Ref<T>(dynamic_cast<T*>(held->o)) : Ref<T>();
  }
  template <class T>
  Ptr<T> thing() const {
    auto* held = std::get_if<AnyPtr>(&data);
    return held ? Ptr<T>(dynamic_cast<T*>(held->thing())) : Ptr<T>();
  }
  Ref<ScriptFunction> function() const;  // none if it isn't one

  std::variant<std::nullptr_t, bool, int64_t, double, std::string, AnyRef, AnyPtr> data;
};
using ScriptValues = std::vector<ScriptValue>;

struct ScriptResult {
  bool ok = true;
  std::string error;  // with place and trace
  ScriptValues values;
  ScriptValue value() const { return values.empty() ? ScriptValue() : values[0]; }
};

// Runs piece by piece: each step goes on to the next coroutine.yield, whose arguments it hands out.
class ScriptThread : public Record {
 public:
  explicit ScriptThread(std::shared_ptr<bridge::Held> function);
  ScriptResult step(const ScriptValues& arguments = {});
  bool ended() const { return ended_; }

 private:
  std::shared_ptr<bridge::Held> thread_;
  lua_State* state_ = nullptr;
  bool ended_ = false;
};

// A function of a script, held by the game. It fails once its state is disposed.
class ScriptFunction : public Record {
 public:
  explicit ScriptFunction(std::shared_ptr<bridge::Held> held) : held_(std::move(held)) {}
  ScriptResult operator()(const ScriptValues& arguments = {}) const;
  Ref<ScriptThread> begin() const;
  void push(lua_State* lua) const;

 private:
  std::shared_ptr<bridge::Held> held_;
};

class ScriptState : public Record {
 public:
  ScriptState();
  ~ScriptState();

  // Runs a text. Errors come back with place and trace, also those inside a coroutine that the script resumes itself.
  ScriptResult run(const std::string& text, const std::string& chunk = "chunk");
  ScriptResult call(const std::string& global, const ScriptValues& arguments = {});
  // The text as a function that hasn't run yet, for begin().
  ScriptResult load(const std::string& text, const std::string& chunk = "chunk");

  std::string place() const;  // "chunk:12: ", of the script's call that the game is in; else empty

  void set(const std::string& global, const ScriptValue& value);
  using Native = std::function<ScriptValues(const ScriptValues&)>;
  void define(const std::string& global, Native function);

  // Takes back all replaced methods at once. The state closes when none of its calls is under way any more.
  void dispose();
  bool disposed() const;

  // The state of that name for the whole run. A new one takes the place of the old one, which is disposed.
  static Ref<ScriptState> renew(const std::string& name);

 private:
  std::shared_ptr<bridge::Core> core_;
};

// The values in `X10110Request(7, 2)` fill these fields, then the class's own in their order, if C++ has no constructor
// that takes them. For what a great many classes do alike.
using FirstFields = std::function<std::vector<std::string>(const Class& type)>;
bool setFirstFields(FirstFields rule);

// Stands before every script that comes from a file: the packaged copy may run, a downloaded one only if its checksum
// is known. Whoever knows the checksums sets the rule; until then nothing is trusted.
bool trusted(const std::string& path, const std::string& bytes);
void setTrust(std::function<bool(const std::string& path, const std::string& bytes)> rule);

}  // namespace game
