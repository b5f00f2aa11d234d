// Classes and their members, as scripts see them.
#include "engine/core/log.h"
#include "engine/script/bridge.h"
#include "engine/tables/table.h"

namespace game::bridge {

namespace {

// Shows C++ classes to Lua as userdata that hold a ScriptHandle, with the functions below in their
// metatables. openClasses() comes first: it creates the named metatables and hooks the globals, so
// that an unknown global leads through getGlobal() to pushClass(). Reads of an object or a class
// go through findMember(), which fills one cache table per class, shared by both as upvalue 1 of
// their __index functions. Assigning to a class sets a static field or replaces a method;
// assigning to an object writes a field.
template <int (*call)(lua_State*, const OverloadSet&)>
int callOverloads(lua_State* lua) {
  return call(lua, *static_cast<const OverloadSet*>(lua_touserdata(lua, lua_upvalueindex(1))));
}

// The set travels as a light userdata in upvalue 1, where callOverloads() picks it up. Lua neither
// copies nor frees it, so it must outlive the closure.
template <int (*call)(lua_State*, const OverloadSet&)>
void pushMethods(lua_State* lua, const OverloadSet* overloads) {
  lua_pushlightuserdata(lua, const_cast<OverloadSet*>(overloads));
  lua_pushcclosure(lua, safely<callOverloads<call>>, 1);
}

// ---- members by name. A table for each class caches them: a field as its address, a method as a function

void pushMembers(lua_State* lua, const Class& type) {
  if (lua_rawgetp(lua, LUA_REGISTRYINDEX, &type) == LUA_TTABLE) return;
  lua_pop(lua, 1);
  lua_newtable(lua);
  // lua_rawsetp() pops its value, so a second reference is needed to leave the table on the stack
  // for the caller.
  lua_pushvalue(lua, -1);
  lua_rawsetp(lua, LUA_REGISTRYINDEX, &type);
}

// Tells the two kinds of cached member apart: nullptr means that the value is a method or nil.
const Field* fieldAt(lua_State* lua, int index) {
  return lua_islightuserdata(lua, index) ? static_cast<const Field*>(lua_touserdata(lua, index)) : nullptr;
}

// Pushes the member; nil if there is none.
void findMember(lua_State* lua, const Class& type, int key) {
  // Upvalue 1 is that of the running C function, so this works only inside the `get` closures from
  // setMemberFunctions(). `key` must be a positive index, because it is used again after more
  // values are pushed.
  lua_pushvalue(lua, key);
  if (lua_rawget(lua, lua_upvalueindex(1)) != LUA_TNIL) return;
  lua_pop(lua, 1);
  // Only real strings are converted: lua_tostring() would change a number on the stack into a
  // string in place.
  const std::string name = lua_type(lua, key) == LUA_TSTRING ? lua_tostring(lua, key) : "";
  // A field hides a method of the same name. Constructors are left out, and a nil result isn't
  // cached, so an unknown name is searched for again each time.
  if (const Field* field = type.anyField(name))
    lua_pushlightuserdata(lua, const_cast<Field*>(field));
  else if (const OverloadSet* overloads = name == constructor ? nullptr : overloadsOf(type, name))
    pushMethods<callMethod>(lua, overloads);
  else
    return lua_pushnil(lua);
  // The stack goes from member to member, key, member; lua_rawset() pops the last two and leaves
  // the member as the result.
  lua_pushvalue(lua, key);
  lua_pushvalue(lua, -2);
  lua_rawset(lua, lua_upvalueindex(1));
}

// lua_isstring() also accepts numbers, so key 7 reads "has no 7", while a table as the key reads
// "has no table".
[[noreturn]] void noMember(lua_State* lua, const Class& type, int key) {
  fail(std::string(type.name) + " has no " +
       (lua_isstring(lua, key) ? lua_tostring(lua, key) : luaL_typename(lua, key)));
}

// Values that don't stay in place are pushed at once. For the others, the lambda works out the
// address whenever it is called, from its own copy of the owner's handle. It refers to the field
// itself, which must therefore outlive it.
void pushField(lua_State* lua, const Field& field, const ScriptHandle& owner) {
  if (!staysInPlace(*field.type)) return push(lua, *field.type, field.in(owner.object_()));
  const Place place = [&field, owner] { return field.isStatic() ? field.address : field.in(owner.object_()); };
  pushPart(lua, *field.type, place, field.isStatic() ? nullptr : &owner, field.constant);
}

// A method needs no branch: findMember() has left its function on top, and that is what is
// returned.
int getOfObject(lua_State* lua) {
  const ScriptHandle& handle = *handleAt(lua, 1);
  findMember(lua, *handle.of, 2);
  if (const Field* field = fieldAt(lua, -1))
    pushField(lua, *field, handle);
  else if (lua_isnil(lua, -1))
    noMember(lua, *handle.of, 2);
  return 1;
}

int setOfObject(lua_State* lua) {
  const ScriptHandle& handle = *handleAt(lua, 1);
  // Looks for fields only, without the cache, so assigning to a method through an object ends in
  // noMember(). Methods are replaced through the class, in setOfClass().
  const Field* field = handle.of->anyField(luaL_checkstring(lua, 2));
  if (!field) noMember(lua, *handle.of, 2);
  readField(lua, 3, *handle.of, *field, handle.objectForWriting());
  return 0;
}

int callObject(lua_State* lua) {  // e.g. grid(x, y)
  const Class& type = *handleAt(lua, 1)->of;
  const OverloadSet* overloads = overloadsOf(type, "operator()");
  if (!overloads) fail(std::string("a ") + type.name + " can't be called");
  // Lua puts the called object at index 1, before the arguments, just as order:add(n) does, so the
  // stack already suits callMethod().
  return callMethod(lua, *overloads);
}

int endOfBox(lua_State* lua) {
  ScriptHandle& handle = *handleAt(lua, 1);
  // Destructors can call functions that a script has replaced, and no script may run while Lua frees memory.
  if (handle.copy || handle.place) make<Former<ScriptHandle>>()->value = std::move(handle);
  // Lua owns the memory of the box and frees it itself, so only the destructor is run, which a
  // moved-from handle needs too.
  handle.~ScriptHandle();
  return 0;
}

int textOfBox(lua_State* lua) {
  const ScriptHandle& handle = *handleAt(lua, 1);
  std::string text = described(lua, 1);
  const Field* name = handle.sort == ScriptHandle::object ? handle.of->field("name") : nullptr;
  // A handle with a place but no living thing must not be read, so a destroyed object gets only
  // the text from described(). Otherwise a name such as door is added as "door" in quotes.
  if (name && name->type->kind == Kind::text && (!handle.thing.place || handle.thing))
    text += " \"" + *static_cast<std::string*>(name->in(handle.object_())) + "\"";
  lua_pushstring(lua, text.c_str());
  return 1;
}

// Returns the object's address without checking that the thing still exists.
void* addressOf(const ScriptHandle& handle) { return handle.place ? handle.place() : handle.address; }

// Compares the generations, too, because a new thing can have the place of a destroyed one.
bool sameThing(const AnyPtr& one, const AnyPtr& other) {
  return one.place == other.place && one.generation == other.generation;
}

// Lua calls this when two different userdata are compared, so that two boxes of one object count
// as equal. The address alone wouldn't do: an object and its first field can share it, so the
// sort, class and member must match as well.
int sameBoxes(lua_State* lua) {
  const ScriptHandle *one = handleAt(lua, 1), *other = handleAt(lua, 2);
  lua_pushboolean(lua, one && other && one->sort == other->sort && one->of == other->of &&
                           one->member == other->member && sameThing(one->thing, other->thing) &&
                           addressOf(*one) == addressOf(*other));
  return 1;
}

void setFunctions(lua_State* lua, const luaL_Reg* functions) {  // adds them to the table on top of the stack
  // The list must end with an entry whose name is null. lua_setfield() pops the function, so the
  // table is on top again for the next one.
  for (; functions->name; ++functions) {
    lua_pushcfunction(lua, functions->func);
    lua_setfield(lua, -2, functions->name);
  }
}

// ---- the classes themselves

int giveUpvalue(lua_State* lua) {
  // Ignores its arguments, so the call works with a dot as well as with a colon.
  lua_pushvalue(lua, lua_upvalueindex(1));
  return 1;
}

// Members come first, then "original", named values, nested classes and getInstance, so a real
// member hides any of these. A method matches no branch and is returned as findMember() left it.
int getOfClass(lua_State* lua) {
  const Class& type = *handleAt(lua, 1)->of;
  findMember(lua, type, 2);
  const Field* field = fieldAt(lua, -1);
  if (field && field->isStatic()) {
    pushField(lua, *field, *handleAt(lua, 1));
  } else if (lua_isnil(lua, -1)) {
    const std::string name = luaL_checkstring(lua, 2);
    if (name == "original") {
      ScriptHandle* handle = pushHandle(lua);
      handle->sort = ScriptHandle::originals;
      handle->of = &type;
      luaL_setmetatable(lua, "originals");
    } else if (const NamedValue* value = type.value(name)) {
      lua_pushinteger(lua, value->value);
    } else if (const Class* inner = findClass(type.name + ("::" + name))) {
      // Nested classes are registered under their qualified names: Order.Line is looked up as
      // "Order::Line".
      pushClass(lua, *inner);
    } else if (!type.info && name == "getInstance") {  // a namespace is its own instance
      lua_pushvalue(lua, 1);
      lua_pushcclosure(lua, giveUpvalue, 1);
    } else {
      noMember(lua, type, 2);
    }
  } else if (field) {
    fail(std::string(type.name) + "." + field->name + " belongs to objects, not to the class");
  }
  return 1;
}

int getOfOriginals(lua_State* lua) {
  const Class& type = *handleAt(lua, 1)->of;
  const OverloadSet* overloads = overloadsOf(type, luaL_checkstring(lua, 2));
  if (!overloads) noMember(lua, type, 2);
  // Makes a new closure at each access. It must stay out of the cache of findMember(), where the
  // same name stands for a closure with callMethod.
  pushMethods<callOriginalOf>(lua, overloads);
  return 1;
}

// function Order:add(n) ... end replaces the method, Order.add = nil gives it back.
int setOfClass(lua_State* lua) {
  // Lua treats function Order:add(n) as an assignment to Order.add, which is how it arrives here.
  // The cached method can stay as it is, because it holds the overload set and not the script's
  // function.
  const Class& type = *handleAt(lua, 1)->of;
  const std::string name = luaL_checkstring(lua, 2);
  const Field* field = type.anyField(name);
  if (field && field->isStatic()) {
    readField(lua, 3, type, *field, nullptr);
    return 0;
  }
  // A field that isn't static gets here too, and fails unless there is a method of the same name.
  const OverloadSet* overloads = overloadsOf(type, name);
  if (!overloads) noMember(lua, type, 2);
  if (lua_isnil(lua, 3)) {
    restoreMethods(lua, type, *overloads);
  } else {
    luaL_checktype(lua, 3, LUA_TFUNCTION);
    // The whole overload set is passed on, not a single signature.
    replaceMethods(lua, type, *overloads, 3);
  }
  return 0;
}

int makeOfClass(lua_State* lua) {
  const Class& type = *handleAt(lua, 1)->of;
  // Without the class at index 1, the arguments start there: in Order(5, 2), 5 moves from index 2
  // to 1. `type` refers to the class description, not to the box, so it stays valid.
  lua_remove(lua, 1);
  makeObject(lua, type);
  return 1;
}

// ---- functions and lists of handlers

int callSignature(lua_State* lua) {
  const ScriptHandle& handle = *handleAt(lua, 1);
  const Signature* signature = handle.member->signature;
  if (!signature) fail(std::string("scripts can't call a ") + handle.member->name);
  Memory memory;
  void* values[Memory::kMost];
  // Index 1 is the called value itself, so argument 0 is at index 2. Missing arguments are left to
  // argument().
  for (int i = 0; i < signature->arguments.size(); ++i)
    values[i] = argument(lua, i + 2, *signature->arguments[i], memory);
  const Type& result = *signature->result;
  // A result of size 0 stands for none: the call then gets nullptr, and the script gets no value.
  void* resultAt = result.size ? memory.room(result) : nullptr;
  signature->call(handle.object_(), values, resultAt);
  if (!resultAt) return 0;
  // Only after the call is there a finished value at resultAt, so it must not be handed over
  // earlier, in case the call throws.
  if (result.handling) memory.owns(result, resultAt);
  push(lua, result, resultAt);
  return 1;
}

// Returns the handlers that add() or clear() is called for. A script can pass anything, e.g. button.click.add(7, f).
const ScriptHandle& handlersAt(lua_State* lua) {
  const ScriptHandle* handle = handleAt(lua, 1);
  if (!handle || handle->sort != ScriptHandle::handlers) fail("these are no handlers");
  return *handle;
}

int handlersGet(lua_State* lua) {
  pushNamedFunction(lua, "handlers");
  return 1;
}

// button.click:add(function(node) ... end). With add(owner, function) it ends with the owner.
int handlersAdd(lua_State* lua) {
  const ScriptHandle& handle = handlersAt(lua);
  const ScriptHandle* owner = handleAt(lua, 2);
  // A function has no handle, so `owner` is null for add(f) and the function is at index 2; in
  // add(owner, f) it is at index 3.
  const int function = owner ? 3 : 2;
  luaL_checktype(lua, function, LUA_TFUNCTION);
  const Signature* signature = handle.member->signature;
  // Copies of the lambda share one HeldFunction, which goes away with the last of them.
  signature->bind(handle.object_(), owner ? owner->thing.thing() : nullptr,
                  [held = std::make_shared<HeldFunction>(lua, function), signature](auto values, auto resultAt) {
                    callHeld(*held, nullptr, *signature->result, signature->arguments, values, resultAt);
                  });
  return 0;
}

int handlersClear(lua_State* lua) {
  const ScriptHandle& handle = handlersAt(lua);
  Memory memory;
  // Clears by assigning a newly made value of the same type, which therefore needs no clear
  // function of its own.
  handle.member->handling->assign(handle.object_(), memory.make(*handle.member));
  return 0;
}

int printToLog(lua_State* lua) {
  std::string line;
  for (int i = 1; i <= lua_gettop(lua); ++i) {
    // luaL_tolstring() uses __tostring, so objects appear as textOfBox() describes them. It also
    // pushes the text: without the pop, lua_gettop() would grow with each pass and the loop would
    // never end. print("a", 2) gives one line with a tab between a and 2.
    line += (i > 1 ? "\t" : "") + std::string(luaL_tolstring(lua, i, nullptr));
    lua_pop(lua, 1);
  }
  Log::write(Log::normal, line);
  return 0;
}

// Called for unknown globals: finds classes, and functions that are declared directly in the game's namespace.
int getGlobal(lua_State* lua) {
  const char* name = lua_type(lua, 2) == LUA_TSTRING ? lua_tostring(lua, 2) : "";
  if (const Class* found = findClass(name)) {
    pushClass(lua, *found);
  } else if (const OverloadSet* overloads = overloadsOf(*findClass("game"), name)) {
    // A class wins over a function of the same name. The namespace "game" must itself be
    // registered as a Class, because the result of findClass() is used directly.
    pushMethods<callMethod>(lua, overloads);
  } else {
    lua_pushnil(lua);
    return 1;
  }
  // Stored in the globals table at index 1, so that Lua finds the name itself next time. Unknown
  // names return earlier and aren't stored, so they can still be found later.
  lua_pushvalue(lua, 2);
  lua_pushvalue(lua, -2);
  lua_rawset(lua, 1);
  return 1;
}

int isAlive(lua_State* lua) {  // alive(widget): false once it is destroyed
  const ScriptHandle* handle = handleAt(lua, 1);
  // A handle that tracks no thing counts as alive; a value without a handle doesn't.
  lua_pushboolean(lua, handle && (!handle->thing.place || handle->thing));
  return 1;
}

constexpr luaL_Reg objectFunctions[] = {
    {"__gc", endOfBox}, {"__tostring", safely<textOfBox>}, {"__eq", safely<sameBoxes>}, {nullptr, nullptr}};
// There is no __eq here. addListFunctions() and addMapFunctions() add to the metatables made from
// this list, while "sealed" keeps just these.
constexpr luaL_Reg listBoxFunctions[] = {{"__gc", endOfBox}, {"__tostring", safely<textOfBox>}, {nullptr, nullptr}};
constexpr luaL_Reg functionFunctions[] = {{"__gc", endOfBox}, {"__call", safely<callSignature>}, {nullptr, nullptr}};
// add and clear are in the metatable itself, where handlersGet() finds them by name.
constexpr luaL_Reg handlersFunctions[] = {
    {"__gc", endOfBox},           {"__call", safely<callSignature>}, {"__index", safely<handlersGet>},
    {"add", safely<handlersAdd>}, {"clear", safely<handlersClear>},  {nullptr, nullptr}};
// Without __newindex, Lua raises an error when a script assigns to an original.
constexpr luaL_Reg originalsFunctions[] = {{"__gc", endOfBox}, {"__index", safely<getOfOriginals>}, {nullptr, nullptr}};
constexpr luaL_Reg globalFunctions[] = {{"print", safely<printToLog>}, {"alive", isAlive}, {nullptr, nullptr}};

// Hides the metatable on top of the stack from getmetatable(). Its functions trust Lua to call them for the right
// objects: with another one, a script could read and write any memory.
void hideMetatable(lua_State* lua) {
  lua_pushboolean(lua, false);
  lua_setfield(lua, -2, "__metatable");
}

// Expects the new metatable on top of the stack. Only `get` receives the member cache as an
// upvalue, so `set` must not call findMember().
void setMemberFunctions(lua_State* lua, const Class& type, lua_CFunction get, lua_CFunction set) {
  hideMetatable(lua);
  pushMembers(lua, type);
  lua_pushcclosure(lua, get, 1);
  lua_setfield(lua, -2, "__index");
  lua_pushcfunction(lua, set);
  lua_setfield(lua, -2, "__newindex");
  setFunctions(lua, objectFunctions);
}

}  // namespace

void pushMetatable(lua_State* lua, const Class& type) {
  // The key is the address of a member of `type`. pushMembers() and pushClass() use other members.
  if (lua_rawgetp(lua, LUA_REGISTRYINDEX, &type.base) == LUA_TTABLE) return;
  lua_pop(lua, 1);
  lua_newtable(lua);
  setMemberFunctions(lua, type, safely<getOfObject>, safely<setOfObject>);
  lua_pushcfunction(lua, safely<callObject>);
  lua_setfield(lua, -2, "__call");
  lua_pushvalue(lua, -1);
  lua_rawsetp(lua, LUA_REGISTRYINDEX, &type.base);
}

// Keeps one userdata per class in the registry, so a class is the same Lua value wherever it is
// reached from. Its metatable is its own, because calling a class makes an object, while calling
// an object runs operator().
void pushClass(lua_State* lua, const Class& type) {
  if (lua_rawgetp(lua, LUA_REGISTRYINDEX, &type.info) == LUA_TUSERDATA) return;
  lua_pop(lua, 1);
  ScriptHandle* handle = pushHandle(lua);
  handle->sort = ScriptHandle::type;
  handle->of = &type;
  lua_newtable(lua);
  setMemberFunctions(lua, type, safely<getOfClass>, safely<setOfClass>);
  lua_pushcfunction(lua, safely<makeOfClass>);
  lua_setfield(lua, -2, "__call");
  lua_setmetatable(lua, -2);
  lua_pushvalue(lua, -1);
  lua_rawsetp(lua, LUA_REGISTRYINDEX, &type.info);
}

// Expects the key at index 2 and leaves the function on top. Names with "__" are refused, since a
// script could otherwise take a function such as __gc and call it with values it isn't made for.
void pushNamedFunction(lua_State* lua, const char* metatable) {
  const std::string name = luaL_checkstring(lua, 2);
  luaL_getmetatable(lua, metatable);
  if (name.starts_with("__") || lua_getfield(lua, -1, name.c_str()) == LUA_TNIL)
    fail(std::string("a value of the sort \"") + metatable + "\" has no " + name);
}

static void newMetatable(lua_State* lua, const char* name, const luaL_Reg* functions) {
  luaL_newmetatable(lua, name);
  setFunctions(lua, functions);
  hideMetatable(lua);
  lua_pop(lua, 1);
}

void openClasses(lua_State* lua) {
  lua_newtable(lua);  // all objects that the script holds, by address; weak, so that it doesn't keep them
  lua_newtable(lua);
  lua_pushstring(lua, "v");
  lua_setfield(lua, -2, "__mode");
  lua_setmetatable(lua, -2);
  lua_setfield(lua, LUA_REGISTRYINDEX, "objects");

  // The metatable must exist before addListFunctions() runs, which fetches it by name; the same
  // goes for maps.
  newMetatable(lua, "list", listBoxFunctions);
  addListFunctions(lua);
  newMetatable(lua, "map", listBoxFunctions);
  addMapFunctions(lua);
  newMetatable(lua, "sealed", listBoxFunctions);
  newMetatable(lua, "function", functionFunctions);
  newMetatable(lua, "handlers", handlersFunctions);
  newMetatable(lua, "originals", originalsFunctions);

  lua_pushglobaltable(lua);
  // This replaces Lua's own print, so opening the base library afterwards would bring the old one
  // back.
  setFunctions(lua, globalFunctions);
  lua_newtable(lua);
  hideMetatable(lua);
  // Lua calls __index only for names that the globals table lacks, so a script's own globals come
  // before classes.
  lua_pushcfunction(lua, safely<getGlobal>);
  lua_setfield(lua, -2, "__index");
  lua_setmetatable(lua, -2);
  lua_pop(lua, 1);
}

}  // namespace game::bridge
