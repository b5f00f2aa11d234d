// Creates objects for scripts: Order(), RewardBean(1, 2, 30), Date(0, true).
#include "engine/script/bridge.h"

namespace game {

// Until setFirstFields() is called, the rule names no fields, so values go straight into the
// class's own fields in their order.
static FirstFields& firstFields() {
  static FirstFields rule = [](const Class&) { return std::vector<std::string>(); };
  return rule;
}

bool setFirstFields(FirstFields rule) {
  firstFields() = std::move(rule);
  return true;
}

namespace bridge {

// Memory for a struct that belongs to the script.
struct OwnStruct {
  const Class& type;
  void* at = operator new(type.size);
  // Set once an object exists in the memory. Until then the destructor frees the memory without
  // calling destroy().
  bool whole = false;

  explicit OwnStruct(const Class& type) : type(type) {}
  ~OwnStruct() {
    if (whole) type.makeStruct->destroy(at);
    operator delete(at);
  }
};

// For classes without a fitting constructor: the values fill the fields in order.
static void fillFields(lua_State* lua, const Class& type, void* object, int first) {
  std::vector<const Field*> fields;
  for (const std::string& name : firstFields()(type)) fields.push_back(type.field(name));
  for (const Field& field : type.fields) fields.push_back(&field);
  // With `first` = 2 and three values, the top is 4, so 4 - 2 + 1 = 3 are given. A nil among them
  // counts, but leaves its field as it was made.
  const int given = lua_gettop(lua) - first + 1;
  if (given > int(fields.size()))
    fail(std::string(type.name) + " takes up to " + std::to_string(fields.size()) + " values");
  for (int i = 0; i < given; ++i)
    if (!lua_isnil(lua, first + i)) readField(lua, first + i, type, *fields[size_t(i)], object);
}

static void makeRecord(lua_State* lua, const Class& type) {
  const bool isPlain = lua_gettop(lua) == 0 && type.makeRecord;
  if (!isPlain && construct(lua, type)) return;
  if (!type.makeRecord) fail(std::string("scripts can't make a ") + type.name);
  // Holds the record while the fields are filled, which can throw.
  const AnyRef record(type.makeRecord());
  fillFields(lua, type, record.record, 1);
  pushRecord(lua, record.record);
}

static void makeStruct(lua_State* lua, const Class& type) {
  const auto made = std::make_shared<OwnStruct>(type);
  pushObject(lua, &type, made->at);
  // This pointer shares the ownership of `made` but points at the struct itself, so the memory
  // lasts as long as a handle that has this copy.
  handleAt(lua, -1)->copy = std::shared_ptr<void>(made, made->at);
  lua_insert(lua, 1);  // the new object comes first: a constructor is called like a method
  // The object itself is at index 1, so a top of 1 means that the script passed no values.
  const bool isPlain = lua_gettop(lua) == 1 && type.makeStruct->create;
  if (isPlain || !construct(lua, type)) {
    if (!type.makeStruct->create) fail(std::string("scripts can't make a ") + type.name);
    type.makeStruct->create(made->at);
    // Set before the fields are filled: if a value doesn't fit, the struct that create() made is
    // still destroyed.
    made->whole = true;
    fillFields(lua, type, made->at, 2);
  }
  made->whole = true;
  lua_settop(lua, 1);
  // A struct of floats is handed out as a table. It lands on top of the handle and so becomes the
  // result.
  if (isValue(type)) pushFields(lua, &type, made->at);
}

void makeObject(lua_State* lua, const Class& type) {
  if (type.makeStruct) return makeStruct(lua, type);
  const bool isRecord = type.info && type.isA(classOf<Record>());
  if (!isRecord) fail(std::string("scripts can't make a ") + type.name);
  makeRecord(lua, type);
}

}  // namespace bridge

}  // namespace game
