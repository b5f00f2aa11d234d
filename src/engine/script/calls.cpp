// Chooses between methods of one name, and calls in both directions: from scripts to the game and back.
#include <map>

#include "engine/script/bridge.h"
#include "engine/tables/patch.h"

namespace game::bridge {

namespace {

// Methods that differ only in int and long have a second name for scripts, e.g. getStaff_int and getStaff_long.
std::string suffixOf(const Method& method) {
  std::string suffix;
  for (const Type* type : method.arguments) {
    if (type->kind == Kind::reference) type = type->element;
    suffix += '_';
    switch (type->kind) {
      case Kind::boolean: suffix += "bool"; break;
      case Kind::int16: suffix += "short"; break;
      case Kind::int32:
      case Kind::num: suffix += "int"; break;
      case Kind::int64:
      case Kind::numl: suffix += "long"; break;
      case Kind::numf: suffix += "float"; break;
      case Kind::text: suffix += "string"; break;
      default: suffix += type->of ? type->of->name : type->name;
    }
  }
  return suffix;
}

// ---- choosing between methods of one name

// Whether the first argument is what the method is called on: an object, or for a static method perhaps the class.
bool isCalledOn(lua_State* lua, const Overload& overload) {
  const ScriptHandle* handle = handleAt(lua, 1);
  if (!handle || !handle->of) return false;
  const bool isOne =
      handle->sort == ScriptHandle::object || (overload.method->isStatic && handle->sort == ScriptHandle::type);
  return isOne && handle->of->isA(*overload.owner);
}

bool fitsAll(lua_State* lua, const Method& method, int first, Fit fit) {
  if (lua_gettop(lua) != method.arguments.size() + first - 1) return false;
  for (int i = 0; i < method.arguments.size(); ++i)
    if (!fits(lua, i + first, *method.arguments[i], fit)) return false;
  return true;
}

const Overload* fitting(lua_State* lua, const OverloadSet& overloads, bool throughObject) {
  const bool isAlone = overloads.all.size() == 1;
  for (const Fit fit : {Fit::best, Fit::whole, Fit::any}) {
    if (isAlone && fit != Fit::any) continue;
    for (const Overload& overload : overloads.all) {
      const bool hasObject = throughObject || !overload.method->isStatic;
      if (hasObject && !isCalledOn(lua, overload)) continue;
      if (fitsAll(lua, *overload.method, hasObject ? 2 : 1, fit)) return &overload;
    }
  }
  return nullptr;
}

std::string wanted(const Method& method) {
  std::string text = "(";
  for (const Type* type : method.arguments) text += (text.size() > 1 ? ", " : "") + std::string(type->name);
  return text + ")";
}

[[noreturn]] void failNoOverload(lua_State* lua, const OverloadSet& overloads) {
  const Overload& likely = overloads.all[0];
  const bool hasObject = !likely.method->isStatic;
  if (hasObject && handleAt(lua, 1) && !isCalledOn(lua, likely))
    fail(overloads.name + " needs a " + likely.owner->name + " before the colon, got " + described(lua, 1));
  std::string text = overloads.name + " takes ";
  for (const Overload& overload : overloads.all)
    text += (&overload == &likely ? "" : " or ") + wanted(*overload.method);
  text += ", got (";
  const int first = hasObject ? 2 : 1;
  for (int i = first; i <= lua_gettop(lua); ++i) text += (i > first ? ", " : "") + described(lua, i);
  fail(text + ")" + (hasObject && !handleAt(lua, 1) ? "; was it called with a point instead of a colon?" : ""));
}

const Overload& choose(lua_State* lua, const OverloadSet& overloads) {
  if (const Overload* overload = fitting(lua, overloads, false)) return *overload;
  const Overload* overload = fitting(lua, overloads, true);
  if (!overload) failNoOverload(lua, overloads);
  lua_remove(lua, 1);  // a static method doesn't take the object
  return *overload;
}

// ---- from the script to the game

using Call = void (*)(const Method& method, void** values, void* result);
void callAsItIs(const Method& method, void** values, void* result) { method.call(values, result); }

struct Arguments {
  Memory memory;
  void* values[Memory::kMost];
};

// Whether scripts reach this result where it is.
bool isReached(const Type& result) {
  return leadsToStruct(result) || (result.kind == Kind::reference && isReachedInPlace(result));
}

void pushReached(lua_State* lua, const Type& result, void* at, Place place, const ScriptHandle* self) {
  if (!at) return lua_pushnil(lua);
  pushPart(lua, result.kind == Kind::reference ? *result.element : result, std::move(place), self, isConstant(result));
}

// Returns a place that calls the method again at each use: what it returned first may have moved or ended by then.
Place placeByCall(const Method& method, Call call, const std::shared_ptr<Arguments>& arguments,
                  const ScriptHandle& self) {
  for (int i = 0; i < method.arguments.size(); ++i)
    if (method.arguments[i]->kind == Kind::pointer || !arguments->memory.has(arguments->values[i + !method.isStatic]))
      fail(std::string("scripts can't keep what ") + method.name + " returns: it may belong to an argument");
  return [&method, call, arguments, self] {
    if (!method.isStatic) arguments->values[0] = self.object_();
    void* found = nullptr;
    call(method, arguments->values, &found);
    if (!found) fail(std::string("what ") + method.name + " returned is gone");
    return found;
  };
}

// Calls a method with a sealed result (see isSealed). The result is made in the memory of the caller if one waits for
// it, else in memory that belongs to the script.
int invokeSealed(lua_State* lua, const Method& method, Call call, void** values, ReplacedCall* passedOnCall) {
  const Type& result = *method.result;
  if (passedOnCall && !passedOnCall->sealed) {
    call(method, values, passedOnCall->resultAt);
    pushPart(lua, result, placeDuringCall(result.name, passedOnCall->resultAt, passedOnCall->sealed), nullptr, false);
    return 1;
  }
  if (!result.handling) fail(std::string("scripts can't keep a ") + result.name);  // not even its size is known
  auto room = std::make_unique<std::max_align_t[]>(result.size / sizeof(std::max_align_t) + 1);
  call(method, values, room.get());
  const std::shared_ptr<std::max_align_t[]> resultAt(room.release(), [&result](std::max_align_t* at) {
    result.handling->destroy(at);
    delete[] at;
  });
  pushPart(lua, result, [resultAt] { return resultAt.get(); }, nullptr, false);
  return 1;
}

// Whether the method may store a result for its caller in this argument. Scripts don't get to see it.
bool isCallersVariable(const Type& type) {
  return type.kind == Kind::reference && !isConstant(type) && type.element->kind != Kind::object &&
         !staysInPlace(*type.element) && !isSealed(*type.element);
}

// Whether the script passes on a text of the caller unchanged. Then the method gets the caller's own text, because it
// may keep or return its address.
bool isCallersText(lua_State* lua, int index, const Type& type, void* callers) {
  const Type& target = type.kind == Kind::reference ? *type.element : type;
  if (target.kind != Kind::text && target.kind != Kind::view && target.kind != Kind::chars) return false;
  push(lua, target, callers);
  const bool isUnchanged = lua_rawequal(lua, index, -1);
  lua_pop(lua, 1);
  return isUnchanged;
}

void* handedOnArgument(lua_State* lua, int index, const Type& type, void* callers, Memory& memory) {
  if (isCallersVariable(type)) {
    read(lua, index, *type.element, callers);
    return callers;
  }
  return isCallersText(lua, index, type, callers) ? callers : argument(lua, index, type, memory);
}

std::string_view textWithoutOwner(const Type& type, const void* at) {
  if (type.kind == Kind::view) return *static_cast<const std::string_view*>(at);
  const char* text = type.kind == Kind::chars ? *static_cast<const char* const*>(at) : nullptr;
  return text ? text : std::string_view();
}

// `passedOnCall` is the replaced call, if the script's function passes that on to the original method. Arguments that
// it leaves out at the end are taken from there.
int invoke(lua_State* lua, const Method& method, Call call, ReplacedCall* passedOnCall = nullptr) {
  const Type& result = *method.result;
  Arguments once;
  const auto lasting = isReached(result) && !passedOnCall ? std::make_shared<Arguments>() : nullptr;
  auto& [memory, values] = lasting ? *lasting : once;
  const ScriptHandle* self = method.isStatic ? nullptr : handleAt(lua, 1);
  const int given = lua_gettop(lua);
  int count = 0;
  if (self) values[count++] = method.isConstant ? self->object_() : self->objectForWriting();
  for (const Type* type : method.arguments) {
    void* callers = passedOnCall ? passedOnCall->values[count] : nullptr;
    if (count >= given)
      values[count] = callers;
    else
      values[count] =
          callers ? handedOnArgument(lua, count + 1, *type, callers, memory) : argument(lua, count + 1, *type, memory);
    ++count;
  }
  if (result.kind == Kind::nothing) {
    call(method, values, nullptr);
    return 0;
  }
  if (isSealed(result)) return invokeSealed(lua, method, call, values, passedOnCall);
  void* resultAt = memory.room(result);
  call(method, values, resultAt);
  if (result.kind != Kind::reference && !isReached(result)) {
    if (result.handling) memory.owns(result, resultAt);
    if (passedOnCall) passedOnCall->text = textWithoutOwner(result, resultAt);
    push(lua, result, resultAt);
    return 1;
  }
  void* at = *static_cast<void**>(resultAt);
  if (passedOnCall) passedOnCall->returnedAddress = at;
  if (!isReached(result))
    push(lua, *result.element, at);
  else if (passedOnCall)
    pushReached(lua, result, at, placeDuringCall(result.name, at, passedOnCall->underWay), self);
  else
    pushReached(lua, result, at, placeByCall(method, call, lasting, self ? *self : ScriptHandle()), self);
  return 1;
}

// Whether a script's function that calls the original method passes on the replaced call. It may leave out the
// arguments that it didn't take itself.
bool passesOnCall(lua_State* lua, const ReplacedCall& replaced) {
  const Method& method = *replaced.overload.method;
  const int given = lua_gettop(lua), object = !method.isStatic;
  if (given > replaced.overload.size() || (given < replaced.overload.size() && given < replaced.parameterCount))
    return false;
  if (object && !isCalledOn(lua, replaced.overload)) return false;
  for (int i = object; i < given; ++i) {
    const Type& type = *method.arguments[i - object];
    if (!isCallersText(lua, i + 1, type, replaced.values[i]) && !fits(lua, i + 1, type, Fit::any)) return false;
  }
  return true;
}

bool has(const OverloadSet& overloads, const Method* method) {
  return std::any_of(overloads.all.begin(), overloads.all.end(),
                     [&](auto& overload) { return overload.method == method; });
}

}  // namespace

void* Memory::make(const Type& type) {
  if (!type.handling || !type.handling->create) fail(std::string("scripts can't make a ") + type.name);
  void* at = room(type);
  type.handling->create(at);
  owns(type, at);
  return at;
}

void* Memory::room(const Type& type) {
  used_ = (used_ + 15) / 16 * 16;
  if (used_ + type.size > sizeof bytes_ || count_ == kMost) fail("too many or too large arguments");
  void* at = bytes_ + used_;
  used_ += type.size;
  return at;
}

const OverloadSet* overloadsOf(const Class& type, const std::string& name) {
  static std::map<std::pair<const Class*, std::string>, OverloadSet> all;
  const auto known = all.find({&type, name});
  if (known != all.end()) return &known->second;
  OverloadSet found{type.name + ("." + name), {}};
  for (const Class* one = &type; one; one = one->base) {
    for (const Method* method : methodsOf(*one))
      if (name == method->name || (name.starts_with(method->name) && name == method->name + suffixOf(*method)))
        found.all.push_back({method, one});
    if (name == constructor) break;  // constructors aren't inherited
  }
  if (found.all.empty()) return nullptr;
  auto& kept = all[{&type, name}];
  kept = found;
  return &kept;
}

void* argument(lua_State* lua, int index, const Type& type, Memory& memory) {
  if (type.kind != Kind::reference) {
    if (isSealed(type) && handleAt(lua, index) && fits(lua, index, type, Fit::any))
      return handleAt(lua, index)->object_();
    void* at = memory.make(type);
    read(lua, index, type, at);
    return at;
  }
  const Type& target = *type.element;
  const ScriptHandle* handle = handleAt(lua, index);
  if (handle && handle->sort == ScriptHandle::type && isClass(target)) return const_cast<Class*>(handle->of);
  // The method wants the Ref or Ptr itself.
  const bool isHandle = target.kind == Kind::record || target.kind == Kind::thing;
  if (!isHandle && handle && handle->sort == ScriptHandle::object && target.of && handle->of->isA(*target.of))
    return isConstant(type) ? handle->object_() : handle->objectForWriting();
  if (handle && handle->place && isOf(*handle, target))
    return isConstant(type) ? handle->object_() : handle->objectForWriting();
  if (target.kind == Kind::object) fail(std::string("expected ") + target.name + ", got " + described(lua, index));
  return argument(lua, index, target, memory);
}

int callMethod(lua_State* lua, const OverloadSet& overloads) {
  return invoke(lua, *choose(lua, overloads).method, callAsItIs);
}

int callOriginalOf(lua_State* lua, const OverloadSet& overloads) {
  ReplacedCall* replaced = ReplacedCall::innermost;
  if (!replaced || !has(overloads, replaced->overload.method))
    return invoke(lua, *choose(lua, overloads).method, callOriginal);
  const bool isSame = passesOnCall(lua, *replaced);
  const Method& method = isSame ? *replaced->overload.method : *choose(lua, overloads).method;
  struct Running {
    ReplacedCall& replaced;
    const Method* before;
    ~Running() { replaced.original = before; }
  } running{*replaced, std::exchange(replaced->original, &method)};
  return invoke(lua, method, callOriginal, isSame ? replaced : nullptr);
}

bool construct(lua_State* lua, const Class& type) {
  const OverloadSet* constructors = overloadsOf(type, constructor);
  const Overload* overload = constructors ? fitting(lua, *constructors, false) : nullptr;
  const bool canBeFilled = type.makeRecord || (type.makeStruct && type.makeStruct->create);
  if (constructors && !overload && !canBeFilled) failNoOverload(lua, *constructors);
  if (overload) invoke(lua, *overload->method, callAsItIs);
  return overload;
}

// ---- from the game to the script

// Pushes an argument for a script's function. What the caller passes by reference isn't copied: the script may use it
// where it is until the call ends.
static void pushArgument(lua_State* lua, const Type& type, void* at, std::shared_ptr<void>& underWay) {
  if (leadsToStruct(type)) {
    at = *static_cast<void**>(at);
    return pushReached(lua, type, at, placeDuringCall(type.name, at, underWay), nullptr);
  }
  const bool isReference = type.kind == Kind::reference;
  const Type& target = isReference ? *type.element : type;
  if (!isSealed(target) && !(isReference && staysInPlace(target))) return push(lua, type, at);
  pushPart(lua, target, placeDuringCall(target.name, at, underWay), nullptr, isReference && isConstant(type));
}

// Stores a result of type const char* or std::string_view. Nobody owns such a text, and callers expect it to stay valid
// like a literal. So the last 256 are kept.
static void storeText(lua_State* lua, const Type& result, void* resultAt) {
  static std::string recent[256];
  static uint8_t next = 0;
  const ReplacedCall* replaced = ReplacedCall::innermost;
  std::string_view text;
  if (!lua_isnil(lua, -1)) {
    read(lua, -1, result, resultAt);
    text = textWithoutOwner(result, resultAt);
    const bool isOriginals = replaced && replaced->resultAt == resultAt && replaced->text == text;
    if (isOriginals) {
      text = replaced->text;
    } else {
      std::string& kept = recent[next++];
      kept = text;
      text = kept;
    }
  }
  if (result.kind == Kind::view)
    *static_cast<std::string_view*>(resultAt) = text;
  else
    *static_cast<const char**>(resultAt) = text.data();
}

static void storeSealed(lua_State* lua, const Type& result, const void* resultAt) {
  const ScriptHandle* handle = handleAt(lua, -1);
  if (!handle || handle->object_() != resultAt)
    fail(std::string("scripts can't make a ") + result.name + ": give back what the original gives");
}

// The address for a result by reference. If the function returns what the original method gave it, this is the
// original's address.
static void* addressOfResult(lua_State* lua, const Type& target, const void* resultAt) {
  const ReplacedCall* replaced = ReplacedCall::innermost;
  const bool canCompare = !staysInPlace(target) && !isSealed(target);
  if (!replaced || replaced->resultAt != resultAt || !replaced->returnedAddress || !canCompare)
    return lastingReference(lua, -1, target);
  push(lua, target, replaced->returnedAddress);
  const bool isSame = lua_compare(lua, -1, -2, LUA_OPEQ);
  lua_pop(lua, 1);
  return isSame ? replaced->returnedAddress : lastingReference(lua, -1, target);
}

void callHeld(const HeldFunction& function, const Overload* method, const Type& result,
              const Span<const Type*>& arguments, void** values, void* resultAt) {
  lua_State* lua = function.core->state();
  if (!lua) fail("the script of this function has ended");
  struct Top {
    std::shared_ptr<Core> core;  // the function may hold the last reference to it
    lua_State* lua;
    int top;
    ~Top() {
      lua_settop(lua, top);
      core->closeIfIdle();
    }
  } top{function.core, lua, lua_gettop(lua)};
  luaL_checkstack(lua, arguments.size() + 8, nullptr);
  function.push(lua);
  int count = 0;
  std::shared_ptr<void> underWay;
  if (method) {
    const Place place = placeDuringCall(method->owner->name, values[0], underWay);
    pushObject(lua, method->owner, values[count++], place, method->method->isConstant);
  }
  for (const Type* type : arguments) pushArgument(lua, *type, values[count++], underWay);
  protectedCall(lua, count, result.kind == Kind::nothing ? 0 : 1);
  if (result.kind == Kind::nothing) return;
  if (result.kind == Kind::reference) {
    *static_cast<void**>(resultAt) = addressOfResult(lua, *result.element, resultAt);
    return;
  }
  if (isSealed(result)) return storeSealed(lua, result, resultAt);
  if (result.kind == Kind::chars || result.kind == Kind::view) return storeText(lua, result, resultAt);
  if (!result.handling || !result.handling->create) fail(std::string("scripts can't make a ") + result.name);
  result.handling->create(resultAt);
  try {
    read(lua, -1, result, resultAt);
  } catch (const std::exception&) {
    result.handling->destroy(resultAt);
    throw;
  }
}

}  // namespace game::bridge
