// What the program knows about its own classes while it runs. A build step reads the headers and writes a table for
// each folder. Messages, templates, scripts and patches all depend on these tables.
#pragma once
#include <cstddef>
#include <string>
#include <string_view>
#include <typeinfo>
#include <unordered_set>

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
  handlers,     // Handlers<...> (`signature`): the callbacks of an event
  plain,        // a plain struct by value: vector, colour, rectangle (`of`, its fields)
  pointer,      // of*; `of` may be a record, a thing or anything else
  object,       // the `of` itself, a record or thing: only behind a reference
  type,         // const Class*
  reference,    // element&, only of parameters and results
  chars,        // const char*
  view,         // std::string_view
  other         // a type whose values can't be read or written by name, at best copied
};

// Functions for a value in memory of which only the Type is known. All Refs share one set of them, and so do all Ptrs.
struct Handling {
  bool travelsAsPointer;  // calls take and return it by address
  void (*create)(void* at);
  void (*destroy)(void* at);
  void (*assign)(void* to, const void* from);
  // Gives the value new memory, unless it is in `renewed`, and adds it there. The old memory is freed with the unused
  // records. Null if the type needs no memory.
  void (*renew)(void* at, std::unordered_set<const void*>& renewed);
  // For lists and arrays. The elements are contiguous, element->size bytes each; new ones are 0, empty or null.
  bool (*isNull)(const void* list);
  int (*count)(const void* list);
  void* (*items)(const void* list);
  void (*resize)(void* list, int count);  // a null list becomes an empty one first. Null for types of a fixed length
  // For maps, which have `count`, too. Keys and values are passed by address.
  void* (*find)(void* map, const void* key, bool make);  // `make` adds a missing key; without it the result is null
  void (*erase)(void* map, const void* key);
  // The entry after `key`, or the first if `key` is null; null at the end.
  std::pair<const void*, void*> (*after)(void* map, const void* key);
};

struct Signature;  // of functions: engine/tables/method.h

struct Type {
  Kind kind = Kind::nothing;
  uint32_t size = 0;                   // bytes in memory
  const char* name = "";               // as written in C++, without the namespace
  const Type* element = nullptr;       // of lists, arrays, maps and references
  const Class* of = nullptr;           // null if the class has no table
  const Handling* handling = nullptr;  // null if nothing is known of the type, or it can't be copied
  const Signature* signature = nullptr;
  const Type* key = nullptr;  // of maps
};

// Whole numbers of any width: bool, byte, int16, int32, int64, num, numl, enumerations.
bool isWhole(Kind kind);
int64_t wholeIn(const Type& type, const void* at);
void setWhole(const Type& type, void* at, int64_t value);

struct StructMaker {
  void (*create)(void* at);  // null if the constructor needs arguments
  void (*destroy)(void* at);
};

struct Field {
  const char* name;
  const Type* type;
  size_t offset;  // inside the object
  void* address;  // of a static member; null for all others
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

// A class, a plain struct, an enumeration, or a namespace. A namespace counts as a class of static members, joined from
// all headers that open it. What is declared in the game's namespace itself belongs to a class named "game".
struct Class {
  const char* name;            // as in C++, without the game's namespace: "Widget", "Label::Effect"
  const Class* base;           // null if it has none
  const std::type_info* info;  // null for namespaces
  size_t size;
  Record* (*makeRecord)();  // null if the constructor needs arguments
  Thing* (*makeThing)();
  const StructMaker* makeStruct;  // of plain classes
  Span<Field> fields;             // public ones, in the order they are declared; those of base classes not included
  Span<Field> hidden;       // private and protected ones, and those of further bases: not for messages or templates
  Span<Field> statics;      // static members and constants, enumerators too if they are reached through the class
  Span<NamedValue> values;  // of an enumeration
  Span<Method> methods;

  bool isA(const Class& other) const;                    // this one or derived from it
  const Field* field(std::string_view wanted) const;     // public, own first, then those of the base classes
  const Field* anyField(std::string_view wanted) const;  // static and hidden ones too
  // The first of this name, own first, then those of the base classes.
  const Method* method(std::string_view wanted) const;
  const NamedValue* value(std::string_view wanted) const;  // an enumerator by name
  const char* nameOf(int64_t value) const;                 // null if no enumerator has this value
};

// Finds a class by name, as templates and scripts write it ("Label.Effect" works, too). Null if there is none.
const Class* findClass(std::string_view name);
// The class of an object, by its real type. A class without a table counts as its nearest base that has one.
const Class& classOf(const std::type_info& type);
template <class T>
const Class& classOf() {
  return classOf(typeid(T));
}
inline const Class& classOf(const Record& record) { return classOf(typeid(record)); }
inline const Class& classOf(const Thing& thing) { return classOf(typeid(thing)); }

// Every class, for tools and checks.
std::vector<const Class*> allClasses();

// For the generated tables: each adds its classes before main().
bool addClasses(Span<const Class*> classes);

}  // namespace game
