// The game's maps, as scripts see them: map[key], #map, pairs(map).
#include "engine/script/bridge.h"

namespace game::bridge {

namespace {

// Resolves a handle to its map for a single access. It only refers to the handle, so it must not
// outlive the value on the Lua stack.
struct MapHandle {
  const ScriptHandle& handle;
  const Type& type;
  void* map;
  explicit MapHandle(const ScriptHandle& handle) : handle(handle), type(*handle.member), map(handle.object_()) {}
  explicit MapHandle(lua_State* lua) : MapHandle(*handleAt(lua, 1)) {}

  // The key lies in `memory`, so the pointer is valid only as long as that is.
  void* keyAt(lua_State* lua, int index, Memory& memory) const {
    void* key = memory.make(*type.key);
    read(lua, index, *type.key, key);
    return key;
  }
  void pushValueOf(lua_State* lua, const void* key, void* value) const {
    const Type& element = *type.element;
    if (!staysInPlace(element)) return push(lua, element, value);
    // The entry is looked up again at each access: it may be gone by then.
    const auto held = std::make_shared<Memory>();
    // The key is copied, because the caller's Memory is gone when the script uses the entry later.
    // The lambda also holds a copy of the whole handle.
    void* name = held->make(*type.key);
    type.key->handling->assign(name, key);
    const Place place = [whole = handle, held, name] {
      const MapHandle now(whole);
      void* found = now.type.handling->find(now.map, name, false);
      if (!found) fail(std::string("this entry of a ") + now.type.name + " is gone");
      return found;
    };
    pushPart(lua, element, place, &handle, false);
  }
};

int mapGet(lua_State* lua) {
  const MapHandle map(lua);
  Memory memory;
  const void* key = map.keyAt(lua, 2, memory);
  void* value = map.type.handling->find(map.map, key, false);
  if (value)
    map.pushValueOf(lua, key, value);
  else
    lua_pushnil(lua);
  return 1;
}

int mapSet(lua_State* lua) {  // nil removes the entry
  const MapHandle map(lua);
  // Called for its check alone: a constant map fails here, before any entry is changed or erased.
  map.handle.objectForWriting();
  Memory memory;
  const void* key = map.keyAt(lua, 2, memory);
  if (lua_isnil(lua, 3)) {
    map.type.handling->erase(map.map, key);
    return 0;
  }
  void* value = memory.make(*map.type.element);  // made first, so that a value that doesn't fit leaves no entry behind
  read(lua, 3, *map.type.element, value);
  const Type& element = *map.type.element;
  // find() with true adds the entry if it is missing, while the lookups with false return null
  // then.
  element.handling->assign(renewed(element, map.type.handling->find(map.map, key, true)), value);
  return 0;
}

int mapSize(lua_State* lua) {
  const MapHandle map(lua);
  lua_pushinteger(lua, map.type.handling->count(map.map));
  return 1;
}

int mapNext(lua_State* lua) {
  const MapHandle map(lua);
  Memory memory;
  // The previous key is the whole state of the loop, and nil starts it. At the end there is no
  // key, so nothing is returned and the script's loop stops.
  const auto [key, value] = map.type.handling->after(map.map, lua_isnil(lua, 2) ? nullptr : map.keyAt(lua, 2, memory));
  if (!key) return 0;
  push(lua, *map.type.key, const_cast<void*>(key));
  map.pushValueOf(lua, key, value);
  return 2;
}

int mapPairs(lua_State* lua) {
  // Lua expects three values from __pairs. The third, the first key, is missing and thus nil,
  // which makes mapNext begin at the start.
  lua_pushcfunction(lua, safely<mapNext>);
  lua_pushvalue(lua, 1);
  return 2;
}

constexpr luaL_Reg mapFunctions[] = {{"__index", safely<mapGet>},
                                     {"__newindex", safely<mapSet>},
                                     {"__len", safely<mapSize>},
                                     {"__pairs", mapPairs},
                                     {nullptr, nullptr}};

}  // namespace

// Fills a new map and assigns it at the end, so a value that doesn't fit leaves the old map
// unchanged. The index must be absolute, because lua_next works with values on top of the stack.
void readMap(lua_State* lua, int index, const Type& type, void* at) {
  Memory memory;
  void* fresh = memory.make(type);
  lua_pushnil(lua);
  while (lua_next(lua, index)) {
    Memory entry;
    void* key = entry.make(*type.key);
    read(lua, -2, *type.key, key);
    // Two keys of the table can become one here: for a map with whole numbers as keys, 1 and "1"
    // are the same entry, and the one visited last stays.
    read(lua, -1, *type.element, type.handling->find(fresh, key, true));
    lua_pop(lua, 1);
  }
  type.handling->assign(at, fresh);
}

void addMapFunctions(lua_State* lua) {
  // The metatable "map" must have been registered before.
  luaL_getmetatable(lua, "map");
  luaL_setfuncs(lua, mapFunctions, 0);
  lua_pop(lua, 1);
}

}  // namespace game::bridge
