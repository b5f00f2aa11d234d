// Lua scripts. They can use every class of the game by its name, with its fields and methods:
//   local user = UserBean.instance; user.level = 3; user:refresh(); for i, dish in ipairs(user.dishes) do ... end
//   local gift = RewardBean(Statics.TYPE_COINS, 0, 50)
//   function Order:add(n) return Order.original.add(self, 2 * n) end   -- replaces the method; Order.add = nil ends it
// If several methods share a name, a function replaces the first that has enough arguments for it, and every other that
// begins with the same ones. With `...` or without parameters it replaces all. `original` then is the method that was
// called, and arguments that the function didn't take are passed on to it. A method of a base class is replaced only
// for objects of the class that the script names.
// Lists and arrays count from 1; maps have map[key], #map and pairs(map). Structs that have only floats (vectors,
// colours, rectangles) are copied into tables. Any other struct or array is reached where it is, so
// PMap.dataArray(9, 30).zhi = 10 blocks that cell. If a struct's constructor has arguments, its fields are constant,
// because they belong together: with another width, `Pixels` would be read beyond their end. Main thread only.
//
// Servers can send scripts. Whatever one sets or calls may spoil the running game, but no memory. So scripts can't
// reach private members of the engine, nor fields that only point to a value. They can't change private members of
// plain structs. A wrong index is a failure everywhere (tools/patch). What a script destroys, replaces or shortens is
// freed only when no script is running. Scripts can't see the metatables of the game's values, nor have finalizers.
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
struct HeldFunction;
}  // namespace bridge

// A value that the game passes to a script or gets from it.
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
    return held ? Ref<T>(dynamic_cast<T*>(held->record)) : Ref<T>();
  }
  template <class T>
  Ptr<T> thing() const {
    auto* held = std::get_if<AnyPtr>(&data);
    return held ? Ptr<T>(dynamic_cast<T*>(held->thing())) : Ptr<T>();
  }
  Ref<ScriptFunction> function() const;  // null if it isn't a function

  std::variant<std::nullptr_t, bool, int64_t, double, std::string, AnyRef, AnyPtr> data;
};
using ScriptValues = std::vector<ScriptValue>;

struct ScriptResult {
  bool ok = true;
  std::string error;  // with place and stack trace
  ScriptValues values;
  ScriptValue value() const { return values.empty() ? ScriptValue() : values[0]; }
};

// A script that runs step by step. Each step runs to the next coroutine.yield, and returns what was passed to that.
class ScriptThread : public Record {
 public:
  explicit ScriptThread(std::shared_ptr<bridge::HeldFunction> function);
  ScriptResult step(const ScriptValues& arguments = {});
  bool ended() const { return ended_; }

 private:
  std::shared_ptr<bridge::HeldFunction> thread_;
  lua_State* state_ = nullptr;
  bool ended_ = false;
};

// A script's function that the game holds. It fails once its script state is disposed.
class ScriptFunction : public Record {
 public:
  explicit ScriptFunction(std::shared_ptr<bridge::HeldFunction> held) : held_(std::move(held)) {}
  ScriptResult operator()(const ScriptValues& arguments = {}) const;
  Ref<ScriptThread> begin() const;
  void push(lua_State* lua) const;

 private:
  std::shared_ptr<bridge::HeldFunction> held_;
};

class ScriptState : public Record {
 public:
  ScriptState();
  ~ScriptState();

  // Runs a text. Errors are returned with place and stack trace, also those of coroutines that the script resumes
  // itself.
  ScriptResult run(const std::string& text, const std::string& chunk = "chunk");
  ScriptResult call(const std::string& global, const ScriptValues& arguments = {});
  // Returns the text as a function that hasn't run yet, for begin().
  ScriptResult load(const std::string& text, const std::string& chunk = "chunk");

  std::string place() const;  // where the script is that has called the game, e.g. "chunk:12: "; empty if none has

  void set(const std::string& global, const ScriptValue& value);
  using Native = std::function<ScriptValues(const ScriptValues&)>;
  void define(const std::string& global, Native function);

  // Restores all methods that the script has replaced. The Lua state closes when none of its calls is running any more.
  void dispose();
  bool disposed() const;

  // Makes a new state and disposes the one that had this name. It is kept until the next one, or until the game ends.
  static Ref<ScriptState> renew(const std::string& name);

 private:
  std::shared_ptr<bridge::Core> core_;
};

// Tells which fields the values in `X10110Request(7, 2)` fill first, if C++ has no constructor for them. After these
// they fill the class's own fields in their order. One rule serves a great many classes that are alike.
using FirstFields = std::function<std::vector<std::string>(const Class& type)>;
bool setFirstFields(FirstFields rule);

// Ask this before running a script from a file. The packaged copy may run, a downloaded one only if its checksum is
// known. setTrust() sets this rule; until then nothing is trusted.
bool trusted(const std::string& path, const std::string& bytes);
void setTrust(std::function<bool(const std::string& path, const std::string& bytes)> rule);

}  // namespace game
