// What the program knows about its own classes. A build step reads the headers and writes one table a folder; the
// wire, the templates, the scripts and the patches all live on them.
#pragma once
#include <cstddef>
#include <string>
#include <string_view>
#include <typeinfo>

#include "engine/core/core.h"

namespace game {

struct Class;

template <class T>
struct Span {
  const T* items = nullptr;
  int count = 0;
  const T* begin() const { return items; }
  const T* end() const { return items + count; }
  const T& operator[](int i) const { return items[i]; }
  int size() const { return count; }
};

enum class Kind : uint8_t {
  nothing,
  boolean,  // bool
  byte,     // uint8_t
  int16,
  int32,
  int64,
  float32,
  float64,
  text,  // std::string
  num,
  numf,
  numl,
  enumeration,  // `of` lists its names, `size` is its width
  record,       // Ref<of>
  thing,        // Ptr<of>
  list,         // List<element>
  array,        // Array<element>
  vector,       // std::vector<element>
  fixed,        // std::array<element, n> and element[n]
  map,          // std::map<key, element>
  function,     // std::function (`signature`)
  handlers,     // Handlers<...> (`signature`): lists of those who want to hear of an event
  plain,        // a plain struct by value: vector, colour, rectangle (`of`, its fields)
  pointer,      // of*; `of` may be a record, a thing or anything else
  object,       // the `of` itself, a record or thing: only behind a reference
  reference,    // element&, only of parameters and results
  chars,        // const char*
  view,         // std::string_view
  other         // nothing that tables can read or write, at best copy
};

// What can be done with a value in memory when only its Type is known. All Refs are alike, and so are all Ptrs.
struct Handling {
  bool travelsAsPointer;  // into calls and out of them
  void (*create)(void* at);
  void (*destroy)(void* at);
  void (*assign)(void* to, const void* from);
  // Lists and arrays. The elements lie side by side, element->size bytes each; new ones are 0, empty or none.
  bool (*isNull)(const void* list);
  int (*count)(const void* list);
  void* (*items)(const void* list);
  void (*resize)(void* list, int count);  // makes it if there was none; none if its length is fixed
  // Maps, which have a count, too. Keys and values are told by where they lie.
  void* (*find)(void* map, const void* key, bool make);  // null if it isn't there
  void (*erase)(void* map, const void* key);
  std::pair<const void*, void*> (*after)(void* map, const void* key);  // the next entry, or the first; null at the end
};

struct Signature;  // of functions: engine/tables/method.h

struct Type {
  Kind kind = Kind::nothing;
  uint32_t size = 0;                   // bytes in memory
  const char* name = "";               // as written in C++, without the namespace
  const Type* element = nullptr;       // of lists, arrays, maps and references
  const Class* of = nullptr;           // none if the class has no table
  const Handling* handling = nullptr;  // none for what can't be copied or isn't known
  const Signature* signature = nullptr;
  const Type* key = nullptr;  // of maps
};

// Whole numbers of any width: bool, byte, int16, int32, int64, num, numl, enumerations.
bool isWhole(Kind kind);
int64_t wholeIn(const Type& type, const void* at);
void setWhole(const Type& type, void* at, int64_t value);

struct StructMaker {
  void (*create)(void* at);  // none if it can't be made without arguments
  void (*destroy)(void* at);
};

struct Field {
  const char* name;
  const Type* type;
  size_t offset;  // inside the object
  void* address;  // of a static member instead
  bool constant;  // may be read only
  bool isStatic() const { return address != nullptr; }
  void* in(void* object) const { return address ? address : static_cast<char*>(object) + offset; }
  const void* in(const void* object) const { return in(const_cast<void*>(object)); }
};

struct NamedValue {
  const char* name;
  int64_t value;
};

struct Method;  // engine/tables/method.h

// A class, a plain struct, an enumeration, or a namespace: that counts as one class of static members, joined from
// all headers that open it. What stands in the game's namespace itself belongs to a class named "game".
struct Class {
  const char* name;            // as in C++, without the game's namespace: "Widget", "Label::Effect"
  const Class* base;           // none for the first of its kind
  const std::type_info* info;  // none for namespaces
  size_t size;
  Record* (*makeRecord)();  // none if it can't be made without arguments
  Thing* (*makeThing)();
  const StructMaker* makeStruct;  // of plain classes
  Span<Field> fields;             // public ones, in the order they are declared; those of base classes not included
  Span<Field> hidden;       // private and protected ones, and those of further bases: never on the wire or in templates
  Span<Field> statics;      // static members and constants, enumerators too if they are reached through the class
  Span<NamedValue> values;  // of an enumeration
  Span<Method> methods;

  bool isA(const Class& other) const;                      // this one or derived from it
  const Field* field(std::string_view wanted) const;       // public, own first, then those of the base classes
  const Field* anyField(std::string_view wanted) const;    // static and hidden ones too
  const Method* method(std::string_view wanted) const;     // the first of this name, likewise
  const NamedValue* value(std::string_view wanted) const;  // an enumerator by name
  const char* nameOf(int64_t value) const;                 // none if no enumerator has this value
};

// By name, as templates and scripts spell it ("Label.Effect" is good too); none if there is no such class.
const Class* findClass(std::string_view name);
// Of an object, by its real type. Classes without a table give their nearest known base.
const Class& classOf(const std::type_info& type);
template <class T>
const Class& classOf() {
  return classOf(typeid(T));
}
inline const Class& classOf(const Record& record) { return classOf(typeid(record)); }
inline const Class& classOf(const Thing& thing) { return classOf(typeid(thing)); }

// Every class, for tools and checks.
std::vector<const Class*> allClasses();

// The generated file of each folder hands its tables over before main().
bool addClasses(Span<const Class*> classes);

}  // namespace game
