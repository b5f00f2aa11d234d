// Converts values between the game and scripts.
#include <cstring>
#include <optional>

#include "engine/scene/routine.h"
#include "engine/script/bridge.h"
#include "engine/tables/made_value.h"
#include "engine/tables/table.h"

namespace game::bridge {

namespace {

const Class& recordClass() {
  static const Class& found = classOf<Record>();
  return found;
}
const Class& thingClass() {
  static const Class& found = classOf<Thing>();
  return found;
}
// A class without a table is null here and never matches.
bool isA(const Class* type, const Class* wanted) { return type && wanted && type->isA(*wanted); }
bool isNamed(const Type& type, std::string_view name) { return type.of && name == type.of->name; }

[[noreturn]] void misfit(lua_State* lua, int index, const Type& type) {
  fail(std::string("expected ") + type.name + ", got " + described(lua, index));
}

void pushText(lua_State* lua, std::string_view text) { lua_pushlstring(lua, text.data(), text.size()); }

std::string textAt(lua_State* lua, int index, const Type& type) {
  // Numbers pass as well, as in Lua: 5 becomes "5".
  if (!lua_isstring(lua, index)) misfit(lua, index, type);
  size_t length = 0;
  lua_pushvalue(lua, index);  // a copy, because lua_tolstring changes a number into a text in place
  const char* text = lua_tolstring(lua, -1, &length);
  std::string copy(text, length);
  lua_pop(lua, 1);
  return copy;
}

// For texts that may be missing: that is nil, and not the same as an empty text.
using MaybeText = std::optional<std::string>;
bool isMaybeText(const Type& type) { return type.handling == &handling<MaybeText>; }

// ---- plain structs. They become tables if scripts can set all their fields, else objects

bool isTable(const Class* type) {
  for (; type; type = type->base) {
    if (type->hidden.size()) return false;
    for (const Field& field : type->fields)
      if (field.constant || field.type->kind == Kind::other || field.type->kind == Kind::handlers) return false;
  }
  return true;
}

// Vectors, colours and rectangles are copied: a script that has read one expects it to stay the same.
bool holdsFloats(const Type& type) {
  return type.kind == Kind::float32 || (type.kind == Kind::plain && type.of && isValue(*type.of));
}

// Reads the values by position first and then those by name, so a name wins: with the fields x and
// y, {1, 2, x = 5} gives x = 5 and y = 2. Fields that the table doesn't mention keep their values.
void readFields(lua_State* lua, int index, const Type& type, void* at) {
  int place = 0;
  for (const Field& field : type.of->fields) {  // {1, 2} and {x = 1, y = 2} are the same vector
    lua_rawgeti(lua, index, ++place);
    if (!lua_isnil(lua, -1)) readField(lua, -1, *type.of, field, at);
    lua_pop(lua, 1);
  }
  lua_pushnil(lua);
  while (lua_next(lua, index)) {
    // The type is checked before lua_tostring, which would turn a number into a text in place and
    // so confuse lua_next. Numbers as keys were dealt with by position above.
    if (lua_type(lua, -2) == LUA_TSTRING) {
      const Field* field = type.of->field(lua_tostring(lua, -2));
      if (!field) fail(std::string(type.name) + " has no " + lua_tostring(lua, -2));
      readField(lua, -1, *type.of, *field, at);
    }
    lua_pop(lua, 1);
  }
}

// ---- lists

// All lists have the same layout in memory, so this type can stand for any of them.
void setNull(void* list) { *static_cast<List<int>*>(list) = nullptr; }

// The list must have its final size already. Lua counts from 1 and memory from 0: with elements of
// 4 bytes, the table's element 4 goes to offset 3 * 4 = 12.
void readElements(lua_State* lua, int index, const Type& type, void* list) {
  for (int i = 0; i < type.handling->count(list); ++i) {
    lua_rawgeti(lua, index, i + 1);
    read(lua, -1, *type.element, static_cast<char*>(type.handling->items(list)) + size_t(i) * type.element->size);
    lua_pop(lua, 1);
  }
}

void readTable(lua_State* lua, int index, const Type& type, void* at) {
  const MadeValue fresh(type);  // a new list: others may refer to the old one
  type.handling->resize(fresh.at(), int(lua_rawlen(lua, index)));
  readElements(lua, index, type, fresh.at());
  // Assigned only after all elements were read, so one that doesn't fit leaves the old list as it
  // was.
  type.handling->assign(at, fresh.at());
}

void readFixed(lua_State* lua, int index, const Type& type, void* at) {
  // The size can't change, so a table of another length is refused before the first element is
  // written.
  const int count = type.handling->count(at);
  if (int(lua_rawlen(lua, index)) != count)
    fail(std::string(type.name) + " has " + std::to_string(count) + " elements");
  readElements(lua, index, type, at);
}

// Serves every container, also maps that aren't given as a table. Only lists and arrays can be
// null; for the others nil is a misfit. A handle must be of the same type, because assign() gets
// just an untyped address.
void readList(lua_State* lua, int index, const Type& type, void* at) {
  if (lua_isnil(lua, index) && (type.kind == Kind::list || type.kind == Kind::array)) return setNull(at);
  if (lua_istable(lua, index)) return (type.kind == Kind::fixed ? readFixed : readTable)(lua, index, type, at);
  const ScriptHandle* handle = handleAt(lua, index);
  if (!handle || !isOf(*handle, type)) misfit(lua, index, type);
  type.handling->assign(at, handle->object_());
}

// ---- functions

// A routine written in Lua. It yields the seconds to wait; if it yields nothing, it waits for one frame.
Routine scriptRoutine(Ref<ScriptThread> thread) {
  // Each turn runs the script to its next yield. `thread` is a parameter by value, so the
  // coroutine's frame keeps it while the routine waits.
  while (true) {
    const ScriptResult step = thread->step();
    if (!step.ok) fail(step.error);
    // Checked before the value: a number that the function returns at its end causes no further
    // wait.
    if (thread->ended()) co_return;
    if (step.value().isNumber())
      co_await seconds(step.value().number());
    else
      co_await frames(1);
  }
}

// Takes a Lua function, which starts as a new thread, or a routine that the script got from the
// game. That one is moved out of the script's value, so it can be handed over only once. Nil
// leaves the target as it is.
void readRoutine(lua_State* lua, int index, const Type& type, void* at) {
  auto& routine = *static_cast<Routine*>(at);
  const ScriptHandle* handle = handleAt(lua, index);
  if (lua_isfunction(lua, index))
    routine = scriptRoutine(valueAt(lua, index).function()->begin());
  else if (handle && handle->sort == ScriptHandle::value && handle->member->kind == Kind::plain)
    routine = std::move(*static_cast<Routine*>(handle->address));
  else if (!lua_isnil(lua, index))
    misfit(lua, index, type);
}

// A function that came from the game is assigned back as it is. A Lua function is wrapped by the
// signature's bind(), which knows the C++ type of the target and passes arguments and result on as
// plain addresses.
void readFunction(lua_State* lua, int index, const Type& type, void* at) {
  const ScriptHandle* handle = handleAt(lua, index);
  if (lua_isnil(lua, index)) {
    *static_cast<std::function<void()>*>(at) = nullptr;
  } else if (handle && isOf(*handle, type)) {
    type.handling->assign(at, handle->object_());
  } else if (lua_isfunction(lua, index) && type.signature) {
    type.signature->bind(
        at, nullptr,
        [held = std::make_shared<HeldFunction>(lua, index), signature = type.signature](auto values, auto resultAt) {
          callHeld(*held, nullptr, *signature->result, signature->arguments, values, resultAt);
        });
  } else {
    misfit(lua, index, type);
  }
}

// `copy` keeps the value alive and `address` points into it, so both must be set together.
void makeOwn(ScriptHandle& handle, const Type& type) {
  const auto made = std::make_shared<MadeValue>(type);
  handle.address = made->at();
  handle.copy = made;
}

// For values of the sort `value` or `handlers`.
const char* metatableOf(const Type& type) {
  if (type.kind == Kind::handlers) return "handlers";
  if (type.kind == Kind::function || isNamed(type, "Routine")) return "function";
  // Asked before `element`, because a map has both a key and an element type.
  if (type.key) return "map";
  return type.element ? "list" : "sealed";
}

// Pushes a list, map, function or routine that belongs to the script. A copied list refers to the same elements.
void pushOwned(lua_State* lua, const Type& type, void* from) {
  ScriptHandle* handle = pushHandle(lua);
  handle->sort = ScriptHandle::value;
  handle->member = &type;
  luaL_setmetatable(lua, metatableOf(type));
  makeOwn(*handle, type);
  if (isNamed(type, "Routine"))
    *static_cast<Routine*>(handle->address) = std::move(*static_cast<Routine*>(from));
  else
    type.handling->assign(handle->address, from);
}

// Creates only the handle with its class and metatable. The caller must still set `address` or
// `place`, before a script can use it.
ScriptHandle* pushStruct(lua_State* lua, const Class* of) {
  if (!of) fail("scripts can't read an object of a class without a table");
  ScriptHandle* handle = pushHandle(lua);
  handle->of = of;
  pushMetatable(lua, *of);
  lua_setmetatable(lua, -2);
  return handle;
}

// Pushes a copy of a struct; it belongs to the script.
void pushCopy(lua_State* lua, const Type& type, void* from) {
  // A copy is first created empty and then assigned, so both functions are needed.
  if (!type.handling->assign || !type.handling->create) fail(std::string("scripts can't keep a ") + type.name);
  ScriptHandle* handle = pushStruct(lua, type.of);
  makeOwn(*handle, type);
  type.handling->assign(handle->address, from);
}

// Makes an ordinary Lua table: later changes in it don't reach the game's vector, and those of the
// vector don't reach the table.
void pushVector(lua_State* lua, const Type& type, void* at) {
  const int count = type.handling->count(at);
  lua_createtable(lua, count, 0);
  for (int i = 0; i < count; ++i) {
    push(lua, *type.element, static_cast<char*>(type.handling->items(at)) + size_t(i) * type.element->size);
    lua_rawseti(lua, -2, i + 1);
  }
}

// Whether elements can be nil. Lua tables can't end in nil, so such a vector isn't copied into one. Plain pointers are
// never null in a vector. In a table a script holds each object itself, and gets an error if it uses a destroyed one.
bool mayBeNil(const Type& type) {
  switch (type.kind) {
    case Kind::record:
    case Kind::thing:
    case Kind::list:
    case Kind::array:
    case Kind::function:
    case Kind::chars:
    case Kind::other: return true;
    default: return false;
  }
}

// Nil gives null, which a caller that needs an object must refuse itself. An object of a derived
// class fits as well.
void* pointerAt(lua_State* lua, int index, const Type& type) {
  if (lua_isnil(lua, index)) return nullptr;
  const ScriptHandle* handle = handleAt(lua, index);
  // Without a class table there is nothing to compare by inheritance, so the handle must be of
  // exactly this type.
  if (handle && !type.of && isOf(*handle, type)) return handle->object_();
  if (!handle || handle->sort != ScriptHandle::object || !isA(handle->of, type.of)) misfit(lua, index, type);
  return handle->object_();
}

// Whether the type can hold the number. A byte takes -1 for 255, because the game's rules write it so.
bool holds(const Type& type, lua_Integer number) {
  if (type.size >= 8) return true;
  // For one byte `half` is 128, so -128 to 255 fit. For a signed type of two bytes it is 32768, so
  // -32768 to 32767 fit; for uint16_t the upper end is 65535.
  const lua_Integer half = lua_Integer(1) << (8 * type.size - 1);
  const bool isUnsigned =
      type.size == 1 || type.handling == &handling<uint16_t> || type.handling == &handling<uint32_t>;
  return number >= -half && number < (isUnsigned ? 2 * half : half);
}

bool isWholeAt(lua_State* lua, int index, const Type& type, Fit fit) {
  // Only Fit::any takes a float with a whole value, such as 3.0.
  if (lua_type(lua, index) != LUA_TNUMBER || (fit != Fit::any && !lua_isinteger(lua, index))) return false;
  int whole = 0;
  const lua_Integer number = lua_tointegerx(lua, index, &whole);
  if (!whole || !holds(type, number)) return false;
  // For the best fit, a type of 8 bytes takes only numbers that a 32-bit one can't hold. So 5
  // leads to the overload with the smaller type, and 5000000000 to the one with the larger.
  return fit != Fit::best || type.size < 8 || number != int32_t(number);
}

// Whether an empty text of this type means nil.
bool mayBeNone(const Type& type) { return std::string_view(type.name) == "TextOrNone"; }

}  // namespace

bool isValue(const Class& type) {
  // A struct without fields must be excluded here, because all_of is true for an empty range.
  // Hidden fields would be lost in a table.
  if (type.base || type.hidden.size() || !type.fields.size()) return false;
  return std::all_of(type.fields.begin(), type.fields.end(), [](auto& field) { return holdsFloats(*field.type); });
}

// Puts the class's own fields and those of its bases into one flat table.
void pushFields(lua_State* lua, const Class* type, void* at) {
  lua_newtable(lua);
  for (; type; type = type->base)
    for (const Field& field : type->fields) {
      push(lua, *field.type, field.in(at));
      lua_setfield(lua, -2, field.name);
    }
}

// Two Type objects can describe the same C++ type, so the contents are compared. References count
// as what they refer to, at any depth.
bool isSame(const Type& one, const Type& other) {
  if (one.kind == Kind::reference) return isSame(*one.element, other);
  if (other.kind == Kind::reference) return isSame(one, *other.element);
  if (one.kind != other.kind || one.size != other.size || one.of != other.of) return false;
  // Without a class table `of` is null on both sides and tells nothing, so the names must decide.
  const bool isUnknownClass =
      !one.of && (one.kind == Kind::pointer || one.kind == Kind::plain || one.kind == Kind::object);
  if ((isUnknownClass || one.kind == Kind::other) && std::strcmp(one.name, other.name) != 0) return false;
  if (one.signature || other.signature)  // each type of functions has its own `bind`
    return one.signature && other.signature && one.signature->bind == other.signature->bind;
  if (one.key && !isSame(*one.key, *other.key)) return false;
  return !one.element || isSame(*one.element, *other.element);
}

// The first comparison is the quick way. Handles of objects have no `member` and so never match;
// they are compared by class elsewhere.
bool isOf(const ScriptHandle& handle, const Type& type) {
  return handle.member && (handle.member == &type || isSame(*handle.member, type));
}

std::string described(lua_State* lua, int index) {
  if (const ScriptHandle* handle = handleAt(lua, index)) return handle->of ? handle->of->name : handle->member->name;
  return luaL_typename(lua, index);
}

// Pushes exactly one value. Numbers, texts and structs of floats are copied, records and things
// get their one shared handle, and containers become tables or copies that belong to the script.
// What should stay in place must go through pushPart() instead.
void push(lua_State* lua, const Type& type, void* at) {
  luaL_checkstack(lua, 8, nullptr);
  switch (type.kind) {
    case Kind::nothing: return lua_pushnil(lua);
    case Kind::boolean: return lua_pushboolean(lua, *static_cast<bool*>(at));
    case Kind::byte:
    case Kind::int16:
    case Kind::int32:
    case Kind::int64:
    case Kind::num:
    case Kind::numl:
    case Kind::enumeration: return lua_pushinteger(lua, wholeIn(type, at));
    case Kind::float32:
    case Kind::numf: return lua_pushnumber(lua, double(*static_cast<float*>(at)));
    case Kind::float64: return lua_pushnumber(lua, *static_cast<double*>(at));
    case Kind::text: {
      const auto& text = *static_cast<std::string*>(at);
      // An empty text is nil only for the type that uses it in this way; elsewhere it stays "".
      return text.empty() && mayBeNone(type) ? lua_pushnil(lua) : pushText(lua, text);
    }
    case Kind::view: return pushText(lua, *static_cast<std::string_view*>(at));
    case Kind::chars: lua_pushstring(lua, *static_cast<const char**>(at)); return;  // nil for a null pointer
    case Kind::record: return pushRecord(lua, static_cast<AnyRef*>(at)->record);
    case Kind::thing: return pushThing(lua, static_cast<AnyPtr*>(at)->thing());
    case Kind::pointer:
      // A plain struct has no reference count or generation, so a script couldn't notice that it
      // is gone.
      if (leadsToStruct(type)) fail(std::string("scripts can't keep a ") + type.name);
      return pushObject(lua, type.of, *static_cast<void**>(at));
    // Here the object itself lies at `at`, while for a pointer its address is stored there.
    case Kind::object: return pushObject(lua, type.of, at);
    case Kind::type: {
      const Class* found = *static_cast<const Class**>(at);
      return found ? pushClass(lua, *found) : lua_pushnil(lua);
    }
    case Kind::reference: return push(lua, *type.element, at);
    case Kind::list:
    case Kind::array: return type.handling->isNull(at) ? lua_pushnil(lua) : pushOwned(lua, type, at);
    case Kind::vector:
    case Kind::fixed: return mayBeNil(*type.element) ? pushOwned(lua, type, at) : pushVector(lua, type, at);
    case Kind::map: return pushOwned(lua, type, at);
    // The cast only serves to ask whether the function is empty, whatever its real signature is.
    case Kind::function: return *static_cast<std::function<void()>*>(at) ? pushOwned(lua, type, at) : lua_pushnil(lua);
    case Kind::handlers: fail("handlers can only be reached through their object");
    case Kind::plain:
      if (isNamed(type, "Routine")) return pushOwned(lua, type, at);
      return isTable(type.of) ? pushFields(lua, type.of, at) : pushCopy(lua, type, at);
    case Kind::other: {
      if (!isMaybeText(type)) fail(std::string("scripts can't read a ") + type.name);
      const auto& text = *static_cast<MaybeText*>(at);
      return text ? pushText(lua, *text) : lua_pushnil(lua);
    }
  }
}

// For values that a script changes inside their owner: a copy would swallow the change. Lists and
// arrays aren't among them, as even a copy refers to the same elements.
bool staysInPlace(const Type& type) {
  if (type.kind == Kind::plain) return !holdsFloats(type) && !isNamed(type, "Routine");
  return type.kind == Kind::vector || type.kind == Kind::fixed || type.kind == Kind::map || type.kind == Kind::handlers;
}

bool isReachedInPlace(const Type& reference) {
  return staysInPlace(*reference.element) || isSealed(*reference.element);
}

// For values that scripts can neither convert nor copy. A vector is sealed if its elements are,
// since reading it would have to hand those out.
bool isSealed(const Type& type) {
  if (type.kind == Kind::other) return !isMaybeText(type);
  if (type.kind == Kind::object) return !type.of;
  if (type.kind == Kind::vector || type.kind == Kind::fixed)
    return leadsToStruct(*type.element) || isSealed(*type.element);
  if (type.kind != Kind::plain || isNamed(type, "Routine")) return false;
  // Without create() or assign() no copy could be made.
  return !type.of || !type.of->makeStruct || (type.handling && (!type.handling->create || !type.handling->assign));
}

bool leadsToStruct(const Type& pointer) {
  // Pointers to records and things don't count, because their handles can hold or check the
  // object. A pointer to an unknown class does.
  return pointer.kind == Kind::pointer && !isA(pointer.of, &recordClass()) && !isA(pointer.of, &thingClass());
}

Place placeDuringCall(const char* name, void* at, std::shared_ptr<void>& underWay) {
  // The bool's value doesn't matter, only how long it lives. Everything lent during one call
  // shares it; when the owner of `underWay` releases it, the weak pointers expire and each later
  // access fails.
  if (!underWay) underWay = std::make_shared<bool>();
  return [name, at, call = std::weak_ptr(underWay)] {
    if (call.expired()) fail(std::string("this ") + name + " was only lent for a call");
    return at;
  };
}

// Pushes a value that remains part of a larger one. No address is stored: `place` finds it anew at
// each access, so it may move or vanish in between.
void pushPart(lua_State* lua, const Type& type, Place place, const ScriptHandle* whole, bool constant) {
  luaL_checkstack(lua, 8, nullptr);
  ScriptHandle* handle = nullptr;
  if (type.of && (type.kind == Kind::plain || type.kind == Kind::pointer)) {
    handle = pushStruct(lua, type.of);
  } else {
    handle = pushHandle(lua);
    handle->sort = type.kind == Kind::handlers ? ScriptHandle::handlers : ScriptHandle::value;
    handle->member = &type;
    luaL_setmetatable(lua, metatableOf(type));
  }
  handle->place = std::move(place);
  // Parts of something constant are constant too, at any depth.
  handle->constant = constant || (whole && whole->constant);
  if (whole) handle->thing = whole->thing;
}

void readField(lua_State* lua, int index, const Class& type, const Field& field, void* object) {
  // Checked before renewed() touches the old value.
  if (field.constant) fail(std::string(type.name) + "." + field.name + " is constant");
  read(lua, index, *field.type, renewed(*field.type, field.in(object)));
}

// Lets the type's handling deal with the old value before it is overwritten. Types without `renew`
// keep theirs, and the address stays the same.
void* renewed(const Type& type, void* at) {
  if (type.handling && type.handling->renew) type.handling->renew(at, CallOfScript::renewed);
  return at;
}

// Converts a Lua value into the one at `at`, which must be constructed already, because it is
// assigned to. A value that doesn't fit fails with both types named.
void read(lua_State* lua, int index, const Type& type, void* at) {
  // Reading nested values pushes onto the stack, which would shift a relative index.
  index = lua_absindex(lua, index);
  luaL_checkstack(lua, 8, nullptr);
  switch (type.kind) {
    case Kind::nothing: return;
    case Kind::boolean:
      // Strict, unlike a condition in Lua: nil and numbers aren't taken for a bool.
      if (!lua_isboolean(lua, index)) misfit(lua, index, type);
      *static_cast<bool*>(at) = lua_toboolean(lua, index);
      return;
    case Kind::enumeration:
      // Texts are looked up as names of values. Numbers fall through to the range check below.
      if (lua_type(lua, index) == LUA_TSTRING) {
        const NamedValue* value = type.of ? type.of->value(lua_tostring(lua, index)) : nullptr;
        if (!value) misfit(lua, index, type);
        return setWhole(type, at, value->value);
      }
      [[fallthrough]];
    case Kind::byte:
    case Kind::int16:
    case Kind::int32:
    case Kind::int64:
    case Kind::num:
    case Kind::numl: {
      int whole = 0;
      // Takes 3, 3.0 and "3", but not 3.5 or nil, for which `whole` stays 0.
      const lua_Integer number = lua_tointegerx(lua, index, &whole);
      if (!whole || !holds(type, number)) misfit(lua, index, type);
      return setWhole(type, at, number);
    }
    case Kind::float32:
    case Kind::numf:
      if (!lua_isnumber(lua, index)) misfit(lua, index, type);
      *static_cast<float*>(at) = float(lua_tonumber(lua, index));
      return;
    case Kind::float64:
      if (!lua_isnumber(lua, index)) misfit(lua, index, type);
      *static_cast<double*>(at) = lua_tonumber(lua, index);
      return;
    case Kind::text:
      *static_cast<std::string*>(at) = lua_isnil(lua, index) && mayBeNone(type) ? "" : textAt(lua, index, type);
      return;
    case Kind::view:  // valid only as long as the script's own text, so only for arguments
      if (lua_type(lua, index) != LUA_TSTRING) misfit(lua, index, type);
      *static_cast<std::string_view*>(at) = {lua_tostring(lua, index), lua_rawlen(lua, index)};
      return;
    case Kind::chars:
      // The pointer leads into the script's own text. A number is refused, because it would have
      // to be converted on the stack first.
      if (lua_type(lua, index) != LUA_TSTRING) misfit(lua, index, type);
      *static_cast<const char**>(at) = lua_tostring(lua, index);
      return;
    case Kind::record: {
      void* record = pointerAt(lua, index, type);
      *static_cast<AnyRef*>(at) = AnyRef(static_cast<Record*>(record));
      return;
    }
    case Kind::thing: *static_cast<AnyPtr*>(at) = AnyPtr(static_cast<Thing*>(pointerAt(lua, index, type))); return;
    case Kind::pointer: *static_cast<void**>(at) = pointerAt(lua, index, type); return;
    case Kind::type: {
      // Lets only nil and handles of classes through, so a handle here has the class in `of`.
      if (!fits(lua, index, type, Fit::any)) misfit(lua, index, type);
      const ScriptHandle* handle = handleAt(lua, index);  // null for nil
      *static_cast<const Class**>(at) = handle ? handle->of : nullptr;
      return;
    }
    case Kind::list:
    case Kind::array:
    case Kind::vector:
    case Kind::fixed: return readList(lua, index, type, at);
    case Kind::map:
      // A table makes a new map. A handle of a map goes through readList(), which compares the
      // type and assigns.
      if (lua_istable(lua, index)) return readMap(lua, index, type, at);
      return readList(lua, index, type, at);
    case Kind::function: return readFunction(lua, index, type, at);
    case Kind::plain: {
      if (isNamed(type, "Routine")) return readRoutine(lua, index, type, at);
      if (lua_istable(lua, index) && type.of && type.of->makeStruct) return readFields(lua, index, type, at);
      const void* from = pointerAt(lua, index, type);
      // Nil ends here as well, because pointerAt() returns null for it and a struct can't be null.
      if (!from || !type.handling || !type.handling->assign) misfit(lua, index, type);
      return type.handling->assign(at, from);
    }
    case Kind::other:
      if (isMaybeText(type)) {
        *static_cast<MaybeText*>(at) = lua_isnil(lua, index) ? MaybeText() : textAt(lua, index, type);
        return;
      }
      [[fallthrough]];
    case Kind::object:
    case Kind::reference:
    case Kind::handlers: fail(std::string("scripts can't write a ") + type.name);
  }
}

// Finds an address for an argument that the game takes by reference and may use after the call. If
// the script passes an object or a part that is in its place, that is the one; other values are
// converted and kept for a while.
void* lastingReference(lua_State* lua, int index, const Type& type) {
  const ScriptHandle* handle = handleAt(lua, index);
  if (handle && handle->sort == ScriptHandle::object && isA(handle->of, type.of)) return handle->object_();
  if (handle && handle->place && isOf(*handle, type)) return handle->object_();
  if (!type.handling || !type.handling->create) misfit(lua, index, type);
  static auto& recent = *new std::array<std::optional<MadeValue>, 256>;
  // Wraps from 255 to 0, so a converted value lives until 256 further ones have been made. The
  // buffer is shared by all script states.
  static uint8_t next = 0;
  const MadeValue& kept = recent[next++].emplace(type);
  read(lua, index, type, kept.at());
  return kept.at();
}

// Tells whether an argument suits a parameter, without converting it. Containers and enumerations
// are judged only from the outside, so read() can still refuse an element or a name.
bool fits(lua_State* lua, int index, const Type& type, Fit fit) {
  const int given = lua_type(lua, index);
  const ScriptHandle* handle = handleAt(lua, index);
  if (handle && isOf(*handle, type)) return true;
  switch (type.kind) {
    case Kind::boolean: return given == LUA_TBOOLEAN;
    case Kind::byte:
    case Kind::int16:
    case Kind::int32:
    case Kind::int64:
    case Kind::num:
    case Kind::numl: return isWholeAt(lua, index, type, fit);
    case Kind::enumeration: return given == LUA_TNUMBER || given == LUA_TSTRING;
    case Kind::float32:
    case Kind::float64:
    // A whole number suits a float only with Fit::any. So 2 prefers an overload that takes
    // integers, and 2.5 one that takes floats.
    case Kind::numf: return given == LUA_TNUMBER && (!lua_isinteger(lua, index) || fit == Fit::any);
    case Kind::text:
    case Kind::view:
    case Kind::chars:
      return given == LUA_TSTRING || (given == LUA_TNUMBER && fit == Fit::any && type.kind == Kind::text) ||
             (given == LUA_TNIL && type.kind == Kind::text && mayBeNone(type));
    case Kind::record:
    case Kind::thing:
    case Kind::pointer:
      return given == LUA_TNIL || (handle && handle->sort == ScriptHandle::object && isA(handle->of, type.of));
    case Kind::object: return handle && isA(handle->of, type.of);
    case Kind::type: return given == LUA_TNIL || (handle && handle->sort == ScriptHandle::type);
    case Kind::reference: return fits(lua, index, *type.element, fit);
    case Kind::list:
    case Kind::array:
      return given == LUA_TNIL || given == LUA_TTABLE || (handle && handle->sort == ScriptHandle::value);
    case Kind::vector:
    case Kind::map:
    case Kind::fixed: return given == LUA_TTABLE || (handle && handle->sort == ScriptHandle::value);
    case Kind::function:
      return given == LUA_TNIL || given == LUA_TFUNCTION || (handle && handle->sort == ScriptHandle::value);
    case Kind::plain:
      if (isNamed(type, "Routine")) return given == LUA_TFUNCTION || (handle && handle->sort == ScriptHandle::value);
      if (handle && handle->sort == ScriptHandle::type) return isClass(type);
      return given == LUA_TTABLE || (handle && handle->sort == ScriptHandle::object && isA(handle->of, type.of));
    case Kind::other: return isMaybeText(type) && (given == LUA_TNIL || given == LUA_TSTRING);
    default: return false;
  }
}

// ---- objects

ScriptHandle* pushHandle(lua_State* lua) { return new (lua_newuserdatauv(lua, sizeof(ScriptHandle), 0)) ScriptHandle; }

// Takes any full userdata for a ScriptHandle, so scripts must not get hold of another kind.
// ScriptState::define() keeps its own one in an upvalue.
ScriptHandle* handleAt(lua_State* lua, int index) {
  return lua_type(lua, index) == LUA_TUSERDATA ? static_cast<ScriptHandle*>(lua_touserdata(lua, index)) : nullptr;
}

void* ScriptHandle::object_() const {
  // A part is looked up each time, and `place` throws if it no longer exists.
  if (place) return place();
  // A generation that is set although the pointer is no longer valid means a destroyed object;
  // without one, the handle isn't for a thing.
  if (thing.place && !thing) fail(std::string("this ") + of->name + " is gone");
  return address;
}

void* ScriptHandle::objectForWriting() const {
  if (constant) fail(std::string("this ") + (of ? of->name : member->name) + " is constant");
  return object_();
}

// Pushes the value that the script already has for an object. So each object has only one value, and scripts can
// compare objects and use them as keys.
static bool pushKnown(lua_State* lua, const void* address, const Class* type) {
  lua_getfield(lua, LUA_REGISTRYINDEX, "objects");
  lua_rawgetp(lua, -1, address);
  const ScriptHandle* known = handleAt(lua, -1);
  // Memory can be used again for another object, so the address alone isn't enough: the class must
  // match, and a thing must still be alive.
  if (known && known->of == type && (!known->thing.place || known->thing)) {
    lua_remove(lua, -2);
    return true;
  }
  lua_pop(lua, 1);
  return false;  // the table "objects" stays on the stack
}

// Expects the table "objects" on top of the stack, as pushKnown() leaves it after a failure, and
// removes it.
static ScriptHandle* pushNew(lua_State* lua, const Class* type, void* address) {
  ScriptHandle* handle = pushHandle(lua);
  handle->of = type;
  handle->address = address;
  lua_pushvalue(lua, -1);
  // The handle and its copy lie above the table, so that is at -3.
  lua_rawsetp(lua, -3, address);
  lua_remove(lua, -2);
  return handle;
}

void pushRecord(lua_State* lua, Record* record) {
  if (!record) return lua_pushnil(lua);
  const Class* type = &classOf(*record);
  if (pushKnown(lua, record, type)) return;
  // The handle owns a reference, so the record lives at least as long as the script's value for
  // it.
  pushNew(lua, type, record)->record = AnyRef(record);
  pushMetatable(lua, *type);
  lua_setmetatable(lua, -2);
}

void pushThing(lua_State* lua, Thing* thing) {
  if (!thing) return lua_pushnil(lua);
  const Class* type = &classOf(*thing);
  if (pushKnown(lua, thing, type)) return;
  AnyPtr held(thing);
  if (!held.place) held.place = 1;  // destroyed, but not freed yet: as no thing has generation 0, each use fails
  pushNew(lua, type, thing)->thing = held;
  pushMetatable(lua, *type);
  lua_setmetatable(lua, -2);
}

// Records and things go to their own functions, which know the handle that already exists; `place`
// and `constant` don't apply to them. Other structs get a new handle with each push.
void pushObject(lua_State* lua, const Class* of, void* address, Place place, bool constant) {
  if (!address) return lua_pushnil(lua);
  if (of && of->isA(recordClass())) return pushRecord(lua, static_cast<Record*>(address));
  if (of && of->isA(thingClass())) return pushThing(lua, static_cast<Thing*>(address));
  ScriptHandle* handle = pushStruct(lua, of);
  handle->address = address;
  handle->place = std::move(place);
  handle->constant = constant;
}

// ---- values that the game passes itself

void pushValue(lua_State* lua, const ScriptValue& value) {
  struct {
    lua_State* lua;
    void operator()(std::nullptr_t) const { lua_pushnil(lua); }
    void operator()(bool truth) const { lua_pushboolean(lua, truth); }
    void operator()(int64_t number) const { lua_pushinteger(lua, number); }
    void operator()(double number) const { lua_pushnumber(lua, number); }
    void operator()(const std::string& text) const { pushText(lua, text); }
    void operator()(const AnyRef& record) const {
      // A function that came from a script goes back as the Lua function itself, so the script can
      // call it directly.
      auto* function = dynamic_cast<ScriptFunction*>(record.record);
      if (function)
        function->push(lua);
      else
        pushRecord(lua, record.record);
    }
    void operator()(const AnyPtr& thing) const { pushThing(lua, thing.thing()); }
  } pusher{lua};
  std::visit(pusher, value.data);
}

// The counterpart of pushValue(). Tables, coroutines, and handles of lists, maps or plain structs
// have no form in a ScriptValue and become none, just like nil.
ScriptValue valueAt(lua_State* lua, int index) {
  switch (lua_type(lua, index)) {
    case LUA_TBOOLEAN: return bool(lua_toboolean(lua, index));
    case LUA_TNUMBER:
      // Whole numbers stay whole, so large ones aren't rounded by a double.
      return lua_isinteger(lua, index) ? ScriptValue(int64_t(lua_tointeger(lua, index))) : lua_tonumber(lua, index);
    // The length is passed along, because a Lua text may contain zero bytes.
    case LUA_TSTRING: return std::string(lua_tostring(lua, index), lua_rawlen(lua, index));
    case LUA_TFUNCTION: return make<ScriptFunction>(std::make_shared<HeldFunction>(lua, index));
    case LUA_TUSERDATA: {
      const ScriptHandle& handle = *handleAt(lua, index);
      if (handle.sort != ScriptHandle::object) return nullptr;
      if (handle.of->isA(recordClass())) return AnyRef(handle.record);
      if (handle.of->isA(thingClass())) return AnyPtr(handle.thing);
      return nullptr;
    }
    default: return nullptr;
  }
}

}  // namespace game::bridge
