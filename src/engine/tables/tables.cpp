/*
 * Collects the class tables handed to addClasses and answers questions about them by name, by C++
 * type and by base class. Tables first wait in a queue; the first lookup after an addition moves
 * them into two indexes, and those without type information, the namespaces, are merged by name on
 * the way. Lookups of members then follow the `base` links from a class upwards. The indexes keep
 * pointers and views into the tables, so these must stay alive and in place.
 */
#include <cxxabi.h>

#include <algorithm>
#include <cstring>
#include <map>
#include <memory>
#include <typeindex>
#include <unordered_map>

#include "engine/tables/class.h"
#include "engine/tables/method.h"

namespace game {

namespace {

// One namespace, joined from all folders that open it.
struct JoinedSpace {
  Class made{};
  std::vector<Field> statics;
  std::vector<Method> methods;
};

struct AddedMethod {
  Method method;
  AnyCall body;
  Patch* patch = nullptr;
};

struct Registry {
  std::vector<Span<const Class*>> parts;
  bool indexed = false;
  std::unordered_map<std::string_view, const Class*> byName;
  std::unordered_map<std::type_index, const Class*> byType;
  std::map<std::string_view, std::unique_ptr<JoinedSpace>> spaces;
  std::multimap<const Class*, AddedMethod> added;
};
// Made at the first call and never destroyed, so static initialisers and code that runs at exit
// can use it.
Registry& registry() {
  static auto* made = new Registry;
  return *made;
}

template <class T>
void append(std::vector<T>& to, const Span<T>& from) {
  to.insert(to.end(), from.begin(), from.end());
}

void joinSpace(Registry& all, const Class& part) {
  auto& space = all.spaces[part.name];
  if (!space) space = std::make_unique<JoinedSpace>();
  append(space->statics, part.statics);
  append(space->methods, part.methods);
  space->made.name = part.name;
  // Appending can move the storage of the vectors, so both spans are set anew after each part.
  space->made.statics = {space->statics.data(), int(space->statics.size())};
  space->made.methods = {space->methods.data(), int(space->methods.size())};
  all.byName[part.name] = &space->made;
}

// The index is built at its first use: by then all folders have added their tables.
Registry& indexed() {
  Registry& all = registry();
  if (all.indexed) return all;
  // Taking the queue out leaves it empty, so a rebuild after a later addClasses handles just the
  // new tables and doesn't append a namespace's members twice.
  for (auto& part : std::exchange(all.parts, {}))
    for (const Class* one : part) {
      if (!one->info) {
        joinSpace(all, *one);
        continue;
      }
      all.byName[one->name] = one;
      all.byType[*one->info] = one;
    }
  all.indexed = true;
  return all;
}

// Reads the base from the type information of the Itanium C++ ABI, which has one description for a
// single plain base and another for several or virtual bases. Of several, just the first is
// returned; null if there is none.
const std::type_info* firstBase(const std::type_info& type) {
  if (auto* single = dynamic_cast<const abi::__si_class_type_info*>(&type)) return single->__base_type;
  if (auto* several = dynamic_cast<const abi::__vmi_class_type_info*>(&type))
    return several->__base_info[0].__base_type;
  return nullptr;
}

template <class T>
const T* named(const Span<T>& items, std::string_view wanted) {
  for (const T& item : items)
    if (wanted == item.name) return &item;
  return nullptr;
}

}  // namespace

bool isWhole(Kind kind) {
  switch (kind) {
    case Kind::boolean:
    case Kind::byte:
    case Kind::int16:
    case Kind::int32:
    case Kind::int64:
    case Kind::num:
    case Kind::numl:
    case Kind::enumeration: return true;
    default: return false;
  }
}

// One byte is read unsigned, so 0xFF gives 255; two and four bytes keep their sign, so 0xFFFF
// gives -1.
int64_t wholeIn(const Type& type, const void* at) {
  switch (type.size) {
    case 1: return *static_cast<const uint8_t*>(at);
    case 2: return *static_cast<const int16_t*>(at);
    case 4: return *static_cast<const int32_t*>(at);
    default: return *static_cast<const int64_t*>(at);
  }
}

void setWhole(const Type& type, void* at, int64_t value) {
  // Without this, 256 would store its low byte, 0, in a one-byte bool and so turn into false.
  if (type.kind == Kind::boolean) value = value != 0;
  std::memcpy(at, &value, type.size);  // little-endian: the low bytes come first
}

bool addClasses(Span<const Class*> classes) {
  registry().parts.push_back(classes);
  registry().indexed = false;
  return true;
}

// The stored copy of `like` points to the patch and body beside it. These pointers can be set only
// after insertion, when the entry has its final address; entries of a multimap don't move.
// Class::method doesn't find a method added here, but methodsOf lists it.
const Method& addMethod(const Class& owner, const Method& like, AnyCall body) {
  auto& all = registry().added;
  AddedMethod& added = all.emplace_hint(all.lower_bound(&owner), &owner, AddedMethod{like, std::move(body)})->second;
  added.method.patch = &added.patch;
  added.method.body = &added.body;
  return added.method;
}

std::vector<const Method*> methodsOf(const Class& owner) {
  std::vector<const Method*> all;
  for (const Method& method : owner.methods) all.push_back(&method);
  for (auto [added, end] = registry().added.equal_range(&owner); added != end; ++added)
    all.push_back(&added->second.method);
  return all;
}

// Dots stand for "::", so "a.B" finds "a::B". Null if no table has the name.
const Class* findClass(std::string_view name) {
  std::string spelled;
  for (char c : name) {
    if (c == '.')
      spelled += "::";
    else
      spelled += c;
  }
  const auto& all = indexed().byName;
  const auto found = all.find(spelled);
  return found == all.end() ? nullptr : found->second;
}

const Class& classOf(const std::type_info& type) {
  auto& all = indexed().byType;
  // A type without a table gets that of the nearest type along its chain of first bases.
  for (const std::type_info* known = &type; known; known = firstBase(*known)) {
    const auto found = all.find(*known);
    if (found == all.end()) continue;
    if (known != &type) all[type] = found->second;
    return *found->second;
  }
  fail(std::string("no table knows ") + type.name());
}

std::vector<const Class*> allClasses() {
  std::vector<const Class*> all;
  for (auto& [name, one] : indexed().byName) all.push_back(one);
  // A hash map has no fixed order, so the list is sorted by name.
  std::sort(all.begin(), all.end(), [](auto* a, auto* b) { return std::strcmp(a->name, b->name) < 0; });
  return all;
}

// A class counts as its own kind. Tables are compared by address, not by name.
bool Class::isA(const Class& other) const {
  for (const Class* one = this; one; one = one->base)
    if (one == &other) return true;
  return false;
}

const Field* Class::field(std::string_view wanted) const {
  for (const Class* one = this; one; one = one->base)
    if (const Field* found = named(one->fields, wanted)) return found;
  return nullptr;
}

// Unlike field(), this also finds hidden and static fields. All three sorts of a class come before
// those of its base.
const Field* Class::anyField(std::string_view wanted) const {
  for (const Class* one = this; one; one = one->base)
    for (const auto* fields : {&one->fields, &one->hidden, &one->statics})
      if (const Field* found = named(*fields, wanted)) return found;
  return nullptr;
}

// Of several methods with one name, the first in the nearest class wins.
const Method* Class::method(std::string_view wanted) const {
  for (const Class* one = this; one; one = one->base)
    if (const Method* found = named(one->methods, wanted)) return found;
  return nullptr;
}

const NamedValue* Class::value(std::string_view wanted) const { return named(values, wanted); }

// If several names share a value, the first declared one is returned.
const char* Class::nameOf(int64_t value) const {
  for (const NamedValue& one : values)
    if (one.value == value) return one.name;
  return nullptr;
}

}  // namespace game
