// Classes and their members, as scripts see them.
#include <map>

#include "engine/core/log.h"
#include "engine/script/bridge.h"
#include "engine/tables/patch.h"

namespace game::bridge {

namespace {

// All methods of one name, the class's own first: C++ hides those of the bases, the game's rules don't.
struct Overloads {
  struct One {
    const Method* method;
    const Class* owner;
  };
  std::string name;
  std::vector<One> all;
};

// Overloads that differ only in int and long have a second name for scripts: getStaff_int, getStaff_long.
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

constexpr const char* constructor = "new";

const Overloads* overloadsOf(const Class& type, const std::string& name) {
  static std::map<std::pair<const Class*, std::string>, Overloads> all;
  const auto known = all.find({&type, name});
  if (known != all.end()) return &known->second;
  Overloads found{type.name + ("." + name), {}};
  for (const Class* one = &type; one; one = name == constructor ? nullptr : one->base)
    for (const Method* method : methodsOf(*one))
      if (name == method->name || (name.starts_with(method->name) && name == method->name + suffixOf(*method)))
        found.all.push_back({method, one});
  return found.all.empty() ? nullptr : &(all[{&type, name}] = found);
}

// ---- calls

// Arguments and a result, unmade again whatever happens.
class Memory {
 public:
  ~Memory() {
    while (count_--)
      if (made_[count_].type->handling->destroy) made_[count_].type->handling->destroy(made_[count_].at);
  }
  void* room(const Type& type) {
    used_ = (used_ + 15) / 16 * 16;
    if (used_ + type.size > sizeof bytes_ || count_ == kMost) fail("too many or too large arguments");
    void* at = bytes_ + used_;
    used_ += type.size;
    return at;
  }
  void* make(const Type& type) {
    if (!type.handling || !type.handling->create) fail(std::string("scripts can't make a ") + type.name);
    void* at = room(type);
    type.handling->create(at);
    owns(type, at);
    return at;
  }
  void owns(const Type& type, void* at) { made_[count_++] = {&type, at}; }

 private:
  static constexpr int kMost = 34;
  struct {
    const Type* type;
    void* at;
  } made_[kMost];
  int count_ = 0;
  size_t used_ = 0;
  alignas(16) char bytes_[2048];
};

void* argument(lua_State* lua, int index, const Type& type, Memory& memory) {
  if (type.kind != Kind::reference) {
    void* at = memory.make(type);
    read(lua, index, type, at);
    return at;
  }
  const Type& named = *type.element;
  const Box* box = boxAt(lua, index);
  if (box && box->sort == Box::type && std::string_view(named.of ? named.of->name : "") == "Class")
    return const_cast<Class*>(box->of);
  const bool isHandle = named.kind == Kind::record || named.kind == Kind::thing;  // the method wants it, not its object
  if (!isHandle && box && box->sort == Box::object && named.of && box->of->isA(*named.of))
    return isConstant(type) ? box->object_() : box->toChange();
  if (box && box->place && box->member && box->member->handling == named.handling && !isConstant(type))
    return box->toChange();
  if (named.kind == Kind::object) fail(std::string("expected ") + named.name + ", got " + described(lua, index));
  return argument(lua, index, named, memory);
}

// What a method has named by reference is taken to last as long as the method's object.
void pushNamed(lua_State* lua, const Type& reference, void* at, const Box* self) {
  if (!staysBehind(reference)) return push(lua, *reference.element, at);
  const Place place = [whole = self ? *self : Box(), at] {
    whole.object_();
    return at;
  };
  pushPart(lua, *reference.element, place, self, isConstant(reference));
}

int invoke(lua_State* lua, const Overloads::One& chosen, bool original) {
  const Method& method = *chosen.method;
  Memory memory;
  void* values[34];
  int count = 0;
  if (!method.isStatic) {
    const Box* self = boxAt(lua, 1);
    if (!self || self->sort != Box::object || !self->of->isA(*chosen.owner))
      fail(std::string(method.name) + " needs a " + chosen.owner->name + " before the colon, got " + described(lua, 1));
    values[count++] = self->object_();
  }
  for (const Type* type : method.arguments) {
    values[count] = argument(lua, count + 1, *type, memory);
    ++count;
  }
  const Type& result = *method.result;
  if (result.kind == Kind::nothing) {
    original ? callOriginal(method, values, nullptr) : method.call(values, nullptr);
    return 0;
  }
  void* made = memory.room(result);
  original ? callOriginal(method, values, made) : method.call(values, made);
  if (result.kind == Kind::reference) {
    pushNamed(lua, result, *static_cast<void**>(made), method.isStatic ? nullptr : boxAt(lua, 1));
  } else {
    if (result.handling) memory.owns(result, made);
    push(lua, result, made);
  }
  return 1;
}

bool fitsAll(lua_State* lua, const Overloads::One& one, bool exactly) {
  const Method& method = *one.method;
  const int first = method.isStatic ? 1 : 2;
  if (lua_gettop(lua) != method.arguments.size() + first - 1) return false;
  for (int i = 0; i < method.arguments.size(); ++i)
    if (!fits(lua, i + first, *method.arguments[i], exactly)) return false;
  return true;
}

std::string wanted(const Method& method) {
  std::string text = "(";
  for (const Type* type : method.arguments) text += (text.size() > 1 ? ", " : "") + std::string(type->name);
  return text + ")";
}

const Overloads::One& choose(lua_State* lua, const Overloads& overloads) {
  for (const bool exactly : {true, false})
    for (const auto& one : overloads.all)
      if (fitsAll(lua, one, exactly)) return one;
  std::string text = overloads.name + " takes ";
  for (const auto& one : overloads.all) text += (&one == &overloads.all[0] ? "" : " or ") + wanted(*one.method);
  text += ", got (";
  const int first = overloads.all[0].method->isStatic ? 1 : 2;
  for (int i = first; i <= lua_gettop(lua); ++i) text += (i > first ? ", " : "") + described(lua, i);
  fail(text + ")" + (first == 2 && !boxAt(lua, 1) ? "; was it called with a point instead of a colon?" : ""));
}

template <bool original>
int callOverloads(lua_State* lua) {
  const auto& overloads = *static_cast<const Overloads*>(lua_touserdata(lua, lua_upvalueindex(1)));
  return invoke(lua, choose(lua, overloads), original);
}

template <bool original>
void pushMethods(lua_State* lua, const Overloads* overloads) {
  lua_pushlightuserdata(lua, const_cast<Overloads*>(overloads));
  lua_pushcclosure(lua, safely<callOverloads<original>>, 1);
}

// ---- members by name: one table a class remembers them, a field as an address, a method as its function

void pushMembers(lua_State* lua, const Class& type) {
  if (lua_rawgetp(lua, LUA_REGISTRYINDEX, &type) == LUA_TTABLE) return;
  lua_pop(lua, 1);
  lua_newtable(lua);
  lua_pushvalue(lua, -1);
  lua_rawsetp(lua, LUA_REGISTRYINDEX, &type);
}

const Field* fieldAt(lua_State* lua, int index) {
  return lua_islightuserdata(lua, index) ? static_cast<const Field*>(lua_touserdata(lua, index)) : nullptr;
}

// Leaves the member on the stack; nil if there is none.
void findMember(lua_State* lua, const Class& type, int key) {
  lua_pushvalue(lua, key);
  if (lua_rawget(lua, lua_upvalueindex(1)) != LUA_TNIL) return;
  lua_pop(lua, 1);
  const std::string name = lua_type(lua, key) == LUA_TSTRING ? lua_tostring(lua, key) : "";
  if (const Field* field = type.anyField(name))
    lua_pushlightuserdata(lua, const_cast<Field*>(field));
  else if (const Overloads* overloads = overloadsOf(type, name))
    pushMethods<false>(lua, overloads);
  else
    return lua_pushnil(lua);
  lua_pushvalue(lua, key);
  lua_pushvalue(lua, -2);
  lua_rawset(lua, lua_upvalueindex(1));
}

[[noreturn]] void noMember(lua_State* lua, const Class& type, int key) {
  fail(std::string(type.name) + " has no " +
       (lua_isstring(lua, key) ? lua_tostring(lua, key) : luaL_typename(lua, key)));
}

void pushField(lua_State* lua, const Field& field, const Box& owner) {
  if (!staysInPlace(*field.type)) return push(lua, *field.type, field.in(owner.object_()));
  const Place place = [&field, owner] { return field.isStatic() ? field.address : field.in(owner.object_()); };
  pushPart(lua, *field.type, place, field.isStatic() ? nullptr : &owner, field.constant);
}

int getOfObject(lua_State* lua) {
  const Box& box = *boxAt(lua, 1);
  findMember(lua, *box.of, 2);
  if (const Field* field = fieldAt(lua, -1))
    pushField(lua, *field, box);
  else if (lua_isnil(lua, -1))
    noMember(lua, *box.of, 2);
  return 1;
}

void setField(lua_State* lua, const Class& type, const Field& field, void* object) {
  if (field.constant) fail(std::string(type.name) + "." + field.name + " is constant");
  read(lua, 3, *field.type, field.in(object));
}

int setOfObject(lua_State* lua) {
  const Box& box = *boxAt(lua, 1);
  const Field* field = box.of->anyField(luaL_checkstring(lua, 2));
  if (!field) noMember(lua, *box.of, 2);
  setField(lua, *box.of, *field, box.toChange());
  return 0;
}

int callObject(lua_State* lua) {  // grid(x, y)
  const Class& type = *boxAt(lua, 1)->of;
  const Overloads* overloads = overloadsOf(type, "operator()");
  if (!overloads) fail(std::string("a ") + type.name + " can't be called");
  return invoke(lua, choose(lua, *overloads), false);
}

int endOfBox(lua_State* lua) {
  boxAt(lua, 1)->~Box();
  return 0;
}

int textOfBox(lua_State* lua) {
  const Box& box = *boxAt(lua, 1);
  std::string text = described(lua, 1);
  const Field* name = box.sort == Box::object ? box.of->field("name") : nullptr;
  if (name && name->type->kind == Kind::text && (!box.thing.place || box.thing))
    text += " \"" + *static_cast<std::string*>(name->in(box.object_())) + "\"";
  lua_pushstring(lua, text.c_str());
  return 1;
}

void* whereabouts(const Box& box) { return box.place ? box.place() : box.address; }  // also of things that are gone

int sameBoxes(lua_State* lua) {
  const Box *one = boxAt(lua, 1), *other = boxAt(lua, 2);
  lua_pushboolean(lua, one && other && one->sort == other->sort && one->of == other->of &&
                           one->member == other->member && whereabouts(*one) == whereabouts(*other));
  return 1;
}

void setFunctions(lua_State* lua, const luaL_Reg* functions) {  // into the table on top
  for (; functions->name; ++functions) {
    lua_pushcfunction(lua, functions->func);
    lua_setfield(lua, -2, functions->name);
  }
}

// ---- the classes themselves

int getOfClass(lua_State* lua) {
  const Class& type = *boxAt(lua, 1)->of;
  findMember(lua, type, 2);
  const Field* field = fieldAt(lua, -1);
  if (field && field->isStatic()) {
    pushField(lua, *field, *boxAt(lua, 1));
  } else if (lua_isnil(lua, -1)) {
    const std::string name = luaL_checkstring(lua, 2);
    if (name == "original") {
      auto* box = new (lua_newuserdatauv(lua, sizeof(Box), 0)) Box;
      box->sort = Box::originals;
      box->of = &type;
      luaL_setmetatable(lua, "originals");
    } else if (const NamedValue* value = type.value(name)) {
      lua_pushinteger(lua, value->value);
    } else if (const Class* inner = findClass(type.name + ("::" + name))) {
      pushClass(lua, *inner);
    } else {
      noMember(lua, type, 2);
    }
  } else if (field) {
    fail(std::string(type.name) + "." + field->name + " belongs to objects, not to the class");
  }
  return 1;
}

int getOfOriginals(lua_State* lua) {
  const Class& type = *boxAt(lua, 1)->of;
  const Overloads* overloads = overloadsOf(type, luaL_checkstring(lua, 2));
  if (!overloads) noMember(lua, type, 2);
  pushMethods<true>(lua, overloads);
  return 1;
}

const Method& replaceable(const Class& type, const std::string& name) {
  const Overloads* overloads = overloadsOf(type, name);
  if (!overloads) fail(std::string(type.name) + " has no " + name);
  const auto& first = overloads->all[0];
  if (first.owner != &type) fail(name + " is written in " + first.owner->name + ": replace it there");
  return *first.method;
}

// function Order:add(n) ... end replaces the method, Order.add = nil gives it back.
int setOfClass(lua_State* lua) {
  const Class& type = *boxAt(lua, 1)->of;
  const std::string name = luaL_checkstring(lua, 2);
  const Field* field = type.anyField(name);
  if (field && field->isStatic()) {
    setField(lua, type, *field, nullptr);
    return 0;
  }
  const Method& method = replaceable(type, name);
  const void* state = &coreOf(lua);
  if (lua_isnil(lua, 3)) {
    restore(method, state);
    return 0;
  }
  luaL_checktype(lua, 3, LUA_TFUNCTION);
  const bool done =
      replace(method, state, [held = std::make_shared<Held>(lua, 3), &method, &type](auto values, auto made) {
        callHeld(*held, method.isStatic ? nullptr : &type, *method.result, method.arguments, values, made);
      });
  if (!done)
    fail(std::string(type.name) + "." + name +
         " can't be replaced: it belongs to the engine, or the program "
         "was built without the patch pass");
  return 0;
}

int makeOfClass(lua_State* lua) {  // Order(), RewardBean(1, 2, 30)
  const Class& type = *boxAt(lua, 1)->of;
  lua_remove(lua, 1);
  const bool plain = lua_gettop(lua) == 0 && type.makeRecord;
  if (const Overloads* overloads = plain ? nullptr : overloadsOf(type, constructor))
    return invoke(lua, choose(lua, *overloads), false);
  if (!type.makeRecord) fail(std::string("scripts can't make a ") + type.name);
  if (!plain) fail(std::string(type.name) + " is made without arguments");
  pushRecord(lua, Ref<Record>(type.makeRecord()).get());
  return 1;
}

// ---- functions and lists of handlers

int callSignature(lua_State* lua) {
  const Box& box = *boxAt(lua, 1);
  const Signature* signature = box.member->signature;
  if (!signature) fail(std::string("scripts can't call a ") + box.member->name);
  Memory memory;
  void* values[34];
  for (int i = 0; i < signature->arguments.size(); ++i)
    values[i] = argument(lua, i + 2, *signature->arguments[i], memory);
  const Type& result = *signature->result;
  void* made = result.size ? memory.room(result) : nullptr;
  signature->call(box.object_(), values, made);
  if (!made) return 0;
  memory.owns(result, made);
  push(lua, result, made);
  return 1;
}

int handlersAdd(lua_State* lua) {  // button.click:add(function(node) ... end), or add(owner, function): ends with it
  const Box& box = *boxAt(lua, 1);
  const Box* owner = boxAt(lua, 2);
  const int function = owner ? 3 : 2;
  luaL_checktype(lua, function, LUA_TFUNCTION);
  const Signature* signature = box.member->signature;
  signature->bind(box.object_(), owner ? owner->thing.thing() : nullptr,
                  [held = std::make_shared<Held>(lua, function), signature](auto values, auto made) {
                    callHeld(*held, nullptr, *signature->result, signature->arguments, values, made);
                  });
  return 0;
}

int handlersClear(lua_State* lua) {
  const Box& box = *boxAt(lua, 1);
  Memory memory;
  box.member->handling->assign(box.object_(), memory.make(*box.member));
  return 0;
}

int printToLog(lua_State* lua) {
  std::string line;
  for (int i = 1; i <= lua_gettop(lua); ++i) {
    line += (i > 1 ? "\t" : "") + std::string(luaL_tolstring(lua, i, nullptr));
    lua_pop(lua, 1);
  }
  Log::write(Log::normal, line);
  return 0;
}

// Unknown globals: classes, and the functions that stand in the game's namespace itself.
int getGlobal(lua_State* lua) {
  const char* name = lua_type(lua, 2) == LUA_TSTRING ? lua_tostring(lua, 2) : "";
  if (const Class* found = findClass(name)) {
    pushClass(lua, *found);
  } else if (const Overloads* overloads = overloadsOf(*findClass("game"), name)) {
    pushMethods<false>(lua, overloads);
  } else {
    lua_pushnil(lua);
    return 1;
  }
  lua_pushvalue(lua, 2);
  lua_pushvalue(lua, -2);
  lua_rawset(lua, 1);
  return 1;
}

int isAlive(lua_State* lua) {  // alive(widget): false once it is destroyed
  const Box* box = boxAt(lua, 1);
  lua_pushboolean(lua, box && (!box->thing.place || box->thing));
  return 1;
}

constexpr luaL_Reg objectFunctions[] = {
    {"__gc", endOfBox}, {"__tostring", safely<textOfBox>}, {"__eq", safely<sameBoxes>}, {nullptr, nullptr}};
constexpr luaL_Reg listBoxFunctions[] = {{"__gc", endOfBox}, {"__tostring", safely<textOfBox>}, {nullptr, nullptr}};
constexpr luaL_Reg functionFunctions[] = {{"__gc", endOfBox}, {"__call", safely<callSignature>}, {nullptr, nullptr}};
constexpr luaL_Reg handlersFunctions[] = {{"__gc", endOfBox},
                                          {"__call", safely<callSignature>},
                                          {"add", safely<handlersAdd>},
                                          {"clear", safely<handlersClear>},
                                          {nullptr, nullptr}};
constexpr luaL_Reg originalsFunctions[] = {{"__gc", endOfBox}, {"__index", safely<getOfOriginals>}, {nullptr, nullptr}};
constexpr luaL_Reg globalFunctions[] = {{"print", safely<printToLog>}, {"alive", isAlive}, {nullptr, nullptr}};

void setMemberFunctions(lua_State* lua, const Class& type, lua_CFunction get, lua_CFunction set) {
  pushMembers(lua, type);
  lua_pushcclosure(lua, get, 1);
  lua_setfield(lua, -2, "__index");
  lua_pushcfunction(lua, set);
  lua_setfield(lua, -2, "__newindex");
  setFunctions(lua, objectFunctions);
}

}  // namespace

void pushMetatable(lua_State* lua, const Class& type) {
  if (lua_rawgetp(lua, LUA_REGISTRYINDEX, &type.base) == LUA_TTABLE) return;  // any address inside the class will do
  lua_pop(lua, 1);
  lua_newtable(lua);
  setMemberFunctions(lua, type, safely<getOfObject>, safely<setOfObject>);
  lua_pushcfunction(lua, safely<callObject>);
  lua_setfield(lua, -2, "__call");
  lua_pushvalue(lua, -1);
  lua_rawsetp(lua, LUA_REGISTRYINDEX, &type.base);
}

void pushClass(lua_State* lua, const Class& type) {
  if (lua_rawgetp(lua, LUA_REGISTRYINDEX, &type.info) == LUA_TUSERDATA) return;
  lua_pop(lua, 1);
  auto* box = new (lua_newuserdatauv(lua, sizeof(Box), 0)) Box;
  box->sort = Box::type;
  box->of = &type;
  lua_newtable(lua);
  setMemberFunctions(lua, type, safely<getOfClass>, safely<setOfClass>);
  lua_pushcfunction(lua, safely<makeOfClass>);
  lua_setfield(lua, -2, "__call");
  lua_setmetatable(lua, -2);
  lua_pushvalue(lua, -1);
  lua_rawsetp(lua, LUA_REGISTRYINDEX, &type.info);
}

static void newMetatable(lua_State* lua, const char* name, const luaL_Reg* functions, bool indexesItself) {
  luaL_newmetatable(lua, name);
  setFunctions(lua, functions);
  if (indexesItself) {
    lua_pushvalue(lua, -1);
    lua_setfield(lua, -2, "__index");
  }
  lua_pop(lua, 1);
}

void openClasses(lua_State* lua) {
  lua_newtable(lua);  // the objects a script holds, by address, as long as it holds them
  lua_newtable(lua);
  lua_pushstring(lua, "v");
  lua_setfield(lua, -2, "__mode");
  lua_setmetatable(lua, -2);
  lua_setfield(lua, LUA_REGISTRYINDEX, "objects");

  newMetatable(lua, "list", listBoxFunctions, false);
  addListFunctions(lua);
  newMetatable(lua, "function", functionFunctions, false);
  newMetatable(lua, "handlers", handlersFunctions, true);
  newMetatable(lua, "originals", originalsFunctions, false);

  lua_pushglobaltable(lua);
  setFunctions(lua, globalFunctions);
  lua_newtable(lua);
  lua_pushcfunction(lua, safely<getGlobal>);
  lua_setfield(lua, -2, "__index");
  lua_setmetatable(lua, -2);
  lua_pop(lua, 1);
}

// What the caller lends by reference can be changed, but only while the call is under way.
static void pushArgument(lua_State* lua, const Type& type, void* at, std::shared_ptr<void>& underWay) {
  if (type.kind != Kind::reference || isConstant(type) || !staysInPlace(*type.element)) return push(lua, type, at);
  if (!underWay) underWay = std::make_shared<bool>();
  const Place place = [&type, at, call = std::weak_ptr(underWay)] {
    if (call.expired()) fail(std::string("this ") + type.element->name + " was only lent for a call");
    return at;
  };
  pushPart(lua, *type.element, place, nullptr, false);
}

void callHeld(const Held& function, const Class* self, const Type& result, const Span<const Type*>& arguments,
              void** values, void* made) {
  lua_State* lua = function.core->state();
  if (!lua) fail("the script of this function has ended");
  struct Top {
    std::shared_ptr<Core> core;  // the function may be the last that holds it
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
  if (self) pushObject(lua, self, values[count++]);
  std::shared_ptr<void> underWay;
  for (const Type* type : arguments) pushArgument(lua, *type, values[count++], underWay);
  protectedCall(lua, count, result.kind == Kind::nothing ? 0 : 1);
  if (result.kind == Kind::nothing) return;
  if (result.kind == Kind::reference) {
    *static_cast<void**>(made) = lasting(lua, -1, *result.element);
    return;
  }
  if (!result.handling || !result.handling->create) fail(std::string("scripts can't make a ") + result.name);
  result.handling->create(made);
  try {
    read(lua, -1, result, made);
  } catch (const std::exception&) {
    result.handling->destroy(made);
    throw;
  }
}

}  // namespace game::bridge
