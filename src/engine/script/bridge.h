// Between Lua and the tables of classes. Only the files of this folder need it.
#pragma once
#include <lua.hpp>
#include <memory>

#include "engine/script/script.h"
#include "engine/tables/method.h"

namespace game::bridge {

inline constexpr const char* constructor = "new";  // what the tables call one

// What everything that comes from a state keeps of it.
struct Core {
  lua_State* main = nullptr;     // none once it is closed
  lua_State* running = nullptr;  // the coroutine that called the game last
  int depth = 0;                 // calls under way
  bool disposed = false;
  std::string lostError;  // of a coroutine that the script resumed itself
  std::weak_ptr<Core> self;

  lua_State* state() const;  // where a call arrives: the coroutine's own state
  void closeIfIdle();
};
Core& coreOf(lua_State* lua);

// Every function given to Lua goes through this: what the game throws becomes an error of the script.
template <int (*Body)(lua_State*)>
int safely(lua_State* lua) {
  Core& core = coreOf(lua);
  struct Running {
    Core& core;
    lua_State* before;
    ~Running() { core.running = before; }
  } running{core, std::exchange(core.running, lua)};
  std::string text;
  try {
    return Body(lua);
  } catch (const std::exception& failure) {  // never `...`: that would swallow Lua's own errors
    text = failure.what();
  }
  luaL_where(lua, 1);
  lua_pushlstring(lua, text.data(), text.size());
  lua_concat(lua, 2);
  return lua_error(lua);
}

// A function of the script that the game holds.
struct Held {
  std::shared_ptr<Core> core;
  int reference = 0;
  Held(lua_State* lua, int index);
  ~Held();
  Held(const Held&) = delete;
  void push(lua_State* lua) const { lua_rawgeti(lua, LUA_REGISTRYINDEX, reference); }
};

// Where something lies right now. Fails if it is gone.
using Place = std::function<void*()>;

// An object, a member of one, or a whole class, as a script holds it.
struct Box {
  enum Sort { object, handlers, type, originals, value } sort = object;  // value: a list, map, function or routine
  const Class* of = nullptr;
  const Type* member = nullptr;  // of all but objects and classes
  void* address = nullptr;
  AnyRef record;               // keeps the object
  AnyPtr thing;                // tells whether it is still there, or the one it is a part of
  std::shared_ptr<void> copy;  // what belongs to the script alone
  Place place;                 // of a part of something else, in place of the address
  bool constant = false;
  void* object_() const;
  void* toChange() const;
};
Box* pushBox(lua_State* lua);           // a new one, still without its metatable
Box* boxAt(lua_State* lua, int index);  // none for any other value

// ---- values
inline bool isConstant(const Type& reference) { return std::string_view(reference.name).starts_with("const "); }
void push(lua_State* lua, const Type& type, void* at);  // structs and rows of elements as copies
void pushRecord(lua_State* lua, Record* record);
void pushThing(lua_State* lua, Thing* thing);
void pushObject(lua_State* lua, const Class* of, void* address);
// Whether a copy would lose what a script writes into it. Such a field or element is pushed as a part: it stays where
// it is, and `whole`, if there is one, must stay too.
bool staysInPlace(const Type& type);
bool staysBehind(const Type& reference);  // likewise, for what a method returns by reference
void pushPart(lua_State* lua, const Type& type, Place place, const Box* whole, bool constant);
// Of no use to a script, or not to be copied: it can only hand on what a call of the game gives it.
bool isSealed(const Type& type);
bool isOf(const Box& box, const Type& type);  // a list, map, function or sealed value of just this type
Place lent(const Type& type, void* at, const std::shared_ptr<void>& underWay);  // fails when that call has ended
void read(lua_State* lua, int index, const Type& type, void* at);               // into a value that is there already
// For results by reference: the object itself, or a value that stays for the next 256 such results.
void* lasting(lua_State* lua, int index, const Type& type);
// How well a value must fit: as C++ would take it, with a small number as an int; any whole number for one; at all.
enum class Fit { best, whole, any };
bool fits(lua_State* lua, int index, const Type& type, Fit fit);
bool isSame(const Type& one, const Type& other);  // a reference counts as what it names
bool isValue(const Class& type);                  // a vector, colour or rectangle
void pushFields(lua_State* lua, const Class* type, void* at);
void pushValue(lua_State* lua, const ScriptValue& value);
ScriptValue valueAt(lua_State* lua, int index);
std::string described(lua_State* lua, int index);

// ---- classes and calls
void pushClass(lua_State* lua, const Class& type);
void pushMetatable(lua_State* lua, const Class& type);  // of its objects
void openClasses(lua_State* lua);
void addListFunctions(lua_State* lua);  // to the metatable "list"
void addMapFunctions(lua_State* lua);   // to the metatable "map"
void readMap(lua_State* lua, int index, const Type& type, void* at);
void makeObject(lua_State* lua, const Class& type);  // of the arguments on the stack

// One of the methods that share a name.
struct Form {
  const Method* method;
  const Class* owner;
  int size() const { return method->arguments.size() + !method->isStatic; }  // the object counts, too
};
// All of them, the class's own first: C++ hides those of the bases, the game's rules don't.
struct Overloads {
  std::string name;
  std::vector<Form> all;
};
const Overloads* overloadsOf(const Class& type, const std::string& name);

// These take what lies on the stack, and leave the result there.
int callMethod(lua_State* lua, const Overloads& overloads);
int callOriginalOf(lua_State* lua, const Overloads& overloads);
bool construct(lua_State* lua, const Class& type);  // false if no constructor fits, but the fields can be filled

void replaceMethods(lua_State* lua, const Class& type, const Overloads& overloads, int function);
void restoreMethods(lua_State* lua, const Class& type, const Overloads& overloads);

// A call of a replaced method, while the script's function answers it.
struct Answer {
  const void* by;
  const Form& form;
  void** values;
  int taken;  // so many of the values reach the function
  void* made;
  const Method* original = nullptr;        // the one that the function has called and that runs now
  std::shared_ptr<void> sealed = nullptr;  // the original has made a sealed result, where the caller wants it
  void* named = nullptr;                   // what the original has named by reference
  std::string_view text;                   // or given without an owner

  ~Answer() {
    if (sealed) form.method->result->handling->destroy(made);
  }

  static Answer* innermost;
};

// Arguments and a result, unmade again whatever happens.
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

// Calls a function of the script with values of the game, and makes its result. `self` is the class of the first one.
void callHeld(const Held& function, const Class* self, const Type& result, const Span<const Type*>& arguments,
              void** values, void* made);

// The function and its arguments lie on the stack; the results stay there. Throws with place and trace.
void protectedCall(lua_State* lua, int arguments, int results);

}  // namespace game::bridge
