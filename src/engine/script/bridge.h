// Shared by the files of this folder: the connection between Lua and the tables of classes (engine/tables).
#pragma once
#include <memory>
#if _GLIBCXX_RELEASE > 12  // Debian 13 has built Lua for C++ with the names of C++, and Debian 12 with those of C
#include <lauxlib.h>
#include <lualib.h>
#else
#include <lua.hpp>
#endif

#include "engine/script/script.h"
#include "engine/tables/method.h"

namespace game::bridge {

inline constexpr const char* constructor = "new";  // how the tables name a constructor

// The Lua state behind a ScriptState. Functions and threads that the game holds share it, so it may outlive the
// ScriptState.
struct Core {
  lua_State* main = nullptr;     // null once it is closed
  lua_State* running = nullptr;  // the coroutine that called the game last
  int depth = 0;                 // calls into the script that are running
  bool disposed = false;
  std::string lostError;  // the error of a coroutine that the script resumed itself
  std::weak_ptr<Core> self;

  lua_State* state() const;  // the running coroutine, else `main`
  void closeIfIdle();
};
Core& coreOf(lua_State* lua);

// Exists while a call of the game into a script runs.
class CallOfScript {
 public:
  explicit CallOfScript(Core& core) : core_(core), renewedBefore_(std::exchange(renewed, {})) { ++core.depth; }
  ~CallOfScript() {
    --core_.depth;
    renewed = std::move(renewedBefore_);
  }
  CallOfScript(const CallOfScript&) = delete;

  static inline std::unordered_set<const void*> renewed;  // the values that have got new memory in this call

 private:
  Core& core_;
  std::unordered_set<const void*> renewedBefore_;
};

// Wraps every function that is given to Lua: an exception of the game becomes an error of the script.
template <int (*Body)(lua_State*)>
int safely(lua_State* lua) {
  Core& core = coreOf(lua);
  struct Running {
    Core& core;
    lua_State* before;
    InUse objects;
    ~Running() { core.running = before; }
  } running{core, std::exchange(core.running, lua), {}};
  std::string text;
  try {
    return Body(lua);
  } catch (const std::exception& failure) {  // never `catch (...)`: it would catch Lua's own errors, too
    text = failure.what();
  }
  luaL_where(lua, 1);
  lua_pushlstring(lua, text.data(), text.size());
  lua_concat(lua, 2);
  return lua_error(lua);
}

// A script's function or coroutine that the game holds.
struct HeldFunction {
  std::shared_ptr<Core> core;
  int reference = 0;
  HeldFunction(lua_State* lua, int index);
  ~HeldFunction();
  HeldFunction(const HeldFunction&) = delete;
  void push(lua_State* lua) const { lua_rawgeti(lua, LUA_REGISTRYINDEX, reference); }
};

// Finds where something is at the moment. Throws if it is gone.
using Place = std::function<void*()>;

// What a script holds of the game: an object, a part of one, a separate value, or a class.
struct ScriptHandle {
  enum Sort { object, handlers, type, originals, value } sort = object;  // value: a list, map, function or routine
  const Class* of = nullptr;
  const Type* member = nullptr;  // type of the value; null for objects and classes
  void* address = nullptr;
  AnyRef record;               // keeps the object alive
  AnyPtr thing;                // tells whether the object still exists, or the one that this is a part of
  std::shared_ptr<void> copy;  // owns a value that belongs only to the script
  Place place;                 // of a part of something else; used instead of `address`
  bool constant = false;
  void* object_() const;
  void* objectForWriting() const;
};
ScriptHandle* pushHandle(lua_State* lua);           // a new one, which has no metatable yet
ScriptHandle* handleAt(lua_State* lua, int index);  // null for any other value

// ---- values
inline bool isConstant(const Type& reference) { return std::string_view(reference.name).starts_with("const "); }
inline bool isClass(const Type& type) { return std::string_view(type.name) == "Class"; }
void push(lua_State* lua, const Type& type, void* at);  // structs and vectors as copies
void pushRecord(lua_State* lua, Record* record);
void pushThing(lua_State* lua, Thing* thing);
// The last two are for plain structs.
void pushObject(lua_State* lua, const Class* of, void* address, Place place = nullptr, bool constant = false);
// Whether scripts must reach a value where it is, because what they write into a copy would be lost. pushPart() pushes
// such a field or element. It can be used as long as `whole` exists, the object that it is a part of.
bool staysInPlace(const Type& type);
bool isReachedInPlace(const Type& reference);  // the same for a result that a method returns by reference
void pushPart(lua_State* lua, const Type& type, Place place, const ScriptHandle* whole, bool constant);
// Whether scripts can't read or copy values of this type. They can only pass on one that a call of the game gives them.
bool isSealed(const Type& type);
bool leadsToStruct(const Type& pointer);  // whether it is a pointer to a plain struct
// Returns a place that scripts can use until the call `underWay` has ended, which is created if it is null.
Place placeDuringCall(const char* name, void* at, std::shared_ptr<void>& underWay);
void read(lua_State* lua, int index, const Type& type, void* at);  // writes into the existing value at `at`
// Must come before each change of a value that belongs to the game. A function that has called the script may be using
// the value, e.g. walking the list. So the first change in a call gives the value new memory.
void* renewed(const Type& type, void* at);
void readField(lua_State* lua, int index, const Class& type, const Field& field, void* object);
// For results by reference: the object itself, or a copy that stays valid for the next 256 such results.
void* lastingReference(lua_State* lua, int index, const Type& type);
// How strictly an argument must fit a parameter. best: as C++ would choose, with a small number as an int; whole: any
// whole number for any integer type; any: all that can be converted.
enum class Fit { best, whole, any };
bool fits(lua_State* lua, int index, const Type& type, Fit fit);
bool isSame(const Type& one, const Type& other);  // a reference counts as what it refers to
// Whether the handle is a list, map, function or sealed value of this type.
bool isOf(const ScriptHandle& handle, const Type& type);
bool isValue(const Class& type);  // a vector, colour or rectangle
void pushFields(lua_State* lua, const Class* type, void* at);
void pushValue(lua_State* lua, const ScriptValue& value);
ScriptValue valueAt(lua_State* lua, int index);
std::string described(lua_State* lua, int index);

// ---- classes and calls
void pushClass(lua_State* lua, const Class& type);
void pushMetatable(lua_State* lua, const Class& type);  // the metatable of the class's objects
void openClasses(lua_State* lua);
// Pushes the function whose name is at index 2, such as list.add. Those with "__" are for Lua alone.
void pushNamedFunction(lua_State* lua, const char* metatable);
void addListFunctions(lua_State* lua);  // adds them to the metatable "list"
void addMapFunctions(lua_State* lua);   // adds them to the metatable "map"
void readMap(lua_State* lua, int index, const Type& type, void* at);
void makeObject(lua_State* lua, const Class& type);  // from the arguments on the stack

// One of several methods with the same name, and the class that declares it.
struct Overload {
  const Method* method;
  const Class* owner;
  int size() const { return method->arguments.size() + !method->isStatic; }  // number of arguments, with the object
};
// All methods of one name, the class's own first. In C++ they would hide those of the base classes; here they don't.
struct OverloadSet {
  std::string name;
  std::vector<Overload> all;
};
const OverloadSet* overloadsOf(const Class& type, const std::string& name);

// These take their arguments from the Lua stack, and leave the result there.
int callMethod(lua_State* lua, const OverloadSet& overloads);
int callOriginalOf(lua_State* lua, const OverloadSet& overloads);
// False if no constructor fits, but the fields can be filled instead.
bool construct(lua_State* lua, const Class& type);

void replaceMethods(lua_State* lua, const Class& type, const OverloadSet& overloads, int function);
void restoreMethods(lua_State* lua, const Class& type, const OverloadSet& overloads);

// A call of a replaced method, while the script's function runs in its place.
struct ReplacedCall {
  const void* by;
  const Overload& overload;
  void** values;
  int parameterCount;  // how many of the values the function takes
  void* resultAt;
  const Method* original = nullptr;          // the original method, while the function calls it
  std::shared_ptr<void> sealed = nullptr;    // set if the original method has made a sealed result in `resultAt`
  void* returnedAddress = nullptr;           // the address that the original method has returned by reference
  std::shared_ptr<void> underWay = nullptr;  // exists as long as the call if the script uses such an address
  std::string_view text;                     // the text that it has returned as const char* or string_view

  ~ReplacedCall() {
    if (sealed) overload.method->result->handling->destroy(resultAt);
  }

  static ReplacedCall* innermost;
};

// Memory for the arguments and the result of a call. They are destroyed at its end, even if something throws.
class Memory {
 public:
  static constexpr int kMost = 34;
  Memory() = default;
  Memory(const Memory&) = delete;
  ~Memory() {
    while (count_--)
      if (made_[count_].type->handling->destroy) made_[count_].type->handling->destroy(made_[count_].at);
  }
  void* room(const Type& type);
  void* make(const Type& type);
  bool has(const void* at) const { return at >= bytes_ && at < std::end(bytes_); }
  void owns(const Type& type, void* at) { made_[count_++] = {&type, at}; }

 private:
  struct {
    const Type* type;
    void* at;
  } made_[kMost];
  int count_ = 0;
  size_t used_ = 0;
  alignas(16) char bytes_[2048];
};
void* argument(lua_State* lua, int index, const Type& type, Memory& memory);

// Calls a script's function with values of the game, and constructs the result in `resultAt`. If it replaces `method`,
// the first value is the object of that.
void callHeld(const HeldFunction& function, const Overload* method, const Type& result,
              const Span<const Type*>& arguments, void** values, void* resultAt);

// Calls the function that is on the stack below its arguments, and leaves the results there. Throws with place and
// stack trace.
void protectedCall(lua_State* lua, int arguments, int results);

}  // namespace game::bridge
