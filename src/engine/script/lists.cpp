// The game's lists, as scripts see them. They count from 1, like Lua's tables.
#include "engine/core/list.h"
#include "engine/script/bridge.h"

namespace game::bridge {

namespace {

// Lets scripts use C++ lists through indexing, #, pairs() and named methods. Most functions wrap
// the value at stack index 1 in a ListHandle, which works through the function table of the list's
// type and so needs no knowledge of the element type. at() checks a place and turns it into an
// address; changes of length pass through beginResizing(). Because resizing can move the elements,
// addresses are asked for again after it.
struct ListHandle {
  // Only a reference, so a ListHandle must not outlive the box. pushAt() captures a copy of the
  // handle for later use.
  const ScriptHandle& handle;
  const Type& type;
  void* list;
  explicit ListHandle(const ScriptHandle& handle) : handle(handle), type(*handle.member), list(handle.object_()) {}
  explicit ListHandle(lua_State* lua) : ListHandle(*handleAt(lua, 1)) {}
  int count() const { return type.handling->count(list); }
  void beginResizing() const {
    if (!type.handling->resize) fail(std::string("the length of a ") + type.name + " is fixed");
    handle.objectForWriting();
    renewed(type, list);
  }
  void resize(int count) const {
    beginResizing();
    type.handling->resize(list, count);
  }
  void pushAt(lua_State* lua, int64_t place) const {
    // The place is checked at each lookup, too: if a script keeps the part at place 5 and the list
    // shrinks to 3, the next lookup ends in badIndex().
    if (!staysInPlace(*type.element)) return push(lua, *type.element, at(place));
    // Looked up again at each access: elements move when their list grows.
    pushPart(lua, *type.element, [whole = handle, place] { return ListHandle(whole).at(place); }, &handle, false);
  }
  void* at(int64_t place) const {
    if (place < 1 || place > count()) badIndex(long(place), count());
    // With elements of 16 bytes, place 3 is at offset 32.
    return static_cast<char*>(type.handling->items(list)) + size_t(place - 1) * type.element->size;
  }
  void removeAt(int64_t place) const {
    beginResizing();
    // The first at(place) only checks the range: for place 9 of 3, the loop wouldn't run and the
    // last element would be dropped. Removing place 2 of a, b, c copies c over b, then cuts the
    // length to 2.
    for (at(place); place < count(); ++place) type.element->handling->assign(at(place), at(place + 1));
    type.handling->resize(list, count() - 1);
  }
  // Compares as == does in Lua, including __eq. `value` must be a positive index, because each
  // element is pushed before the comparison. 0 means not found.
  int placeOf(lua_State* lua, int value) const {
    for (int place = 1; place <= count(); ++place) {
      pushAt(lua, place);
      const bool same = lua_compare(lua, -1, value, LUA_OPEQ);
      lua_pop(lua, 1);
      if (same) return place;
    }
    return 0;
  }
};

int listInsert(lua_State* lua) {  // list:insert(place, value)
  const ListHandle list(lua);
  const int64_t place = luaL_checkinteger(lua, 2);
  if (place < 1 || place > list.count() + 1) badIndex(long(place), list.count());
  list.resize(list.count() + 1);
  // Goes from the end, so that nothing is overwritten before it is copied: for place 2 of a, b, c,
  // c moves to 4, then b to 3.
  for (int64_t last = list.count(); last > place; --last)
    list.type.element->handling->assign(list.at(last), list.at(last - 1));
  read(lua, 3, *list.type.element, list.at(place));
  return 0;
}
int listAdd(lua_State* lua) {
  const ListHandle list(lua);
  list.resize(list.count() + 1);
  read(lua, 2, *list.type.element, list.at(list.count()));
  return 0;
}
int listRemove(lua_State* lua) {
  const ListHandle list(lua);
  const int place = list.placeOf(lua, 2);
  if (place) list.removeAt(place);
  lua_pushboolean(lua, place > 0);
  return 1;
}
int listRemoveAt(lua_State* lua) {
  ListHandle(lua).removeAt(luaL_checkinteger(lua, 2));
  return 0;
}
int listIndexOf(lua_State* lua) {  // nil if it isn't there
  const int place = ListHandle(lua).placeOf(lua, 2);
  if (place)
    lua_pushinteger(lua, place);
  else
    lua_pushnil(lua);
  return 1;
}
int listClear(lua_State* lua) {
  ListHandle(lua).resize(0);
  return 0;
}
int listSize(lua_State* lua) {
  lua_pushinteger(lua, ListHandle(lua).count());
  return 1;
}
int listGet(lua_State* lua) {
  // Other keys are taken as method names, even 2.0, which is no integer to Lua and fails.
  if (!lua_isinteger(lua, 2)) {
    pushNamedFunction(lua, "list");
    return 1;
  }
  const ListHandle list(lua);
  const int64_t place = lua_tointeger(lua, 2);
  if (place < 1 || place > list.count())
    lua_pushnil(lua);  // nil ends ipairs
  else
    list.pushAt(lua, place);
  return 1;
}
int listSet(lua_State* lua) {
  const ListHandle list(lua);
  const int64_t place = luaL_checkinteger(lua, 2);
  list.handle.objectForWriting();
  // Allows list[#list + 1] = value to append; places further out fail in at().
  if (place == list.count() + 1) list.resize(int(place));
  read(lua, 3, *list.type.element, renewed(*list.type.element, list.at(place)));
  return 0;
}
int listNext(lua_State* lua) {
  const ListHandle list(lua);
  const int64_t place = luaL_checkinteger(lua, 2) + 1;
  // Returning nothing ends the loop. The length is read at each step, so changes during the loop
  // count.
  if (place > list.count()) return 0;
  lua_pushinteger(lua, place);
  list.pushAt(lua, place);
  return 2;
}
int listPairs(lua_State* lua) {  // unlike ipairs, it doesn't stop at a null element
  lua_pushcfunction(lua, safely<listNext>);
  lua_pushvalue(lua, 1);
  lua_pushinteger(lua, 0);
  return 3;
}

constexpr luaL_Reg listFunctions[] = {
    {"__index", safely<listGet>},     {"__newindex", safely<listSet>}, {"__len", safely<listSize>},
    {"__pairs", listPairs},           {"size", safely<listSize>},      {"add", safely<listAdd>},
    {"insert", safely<listInsert>},   {"remove", safely<listRemove>},  {"removeAt", safely<listRemoveAt>},
    {"indexOf", safely<listIndexOf>}, {"clear", safely<listClear>},    {nullptr, nullptr}};

}  // namespace

// Needs the metatable "list" from openClasses(); listGet() then finds the named functions in it.
void addListFunctions(lua_State* lua) {
  luaL_getmetatable(lua, "list");
  luaL_setfuncs(lua, listFunctions, 0);
  lua_pop(lua, 1);
}

}  // namespace game::bridge
