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
  enumeration,  // `of` lists its names
  record,       // Ref<of>
  thing,        // Ptr<of>
  list,         // List<element>
  array,        // Array<element>
  function,     // std::function
  plain,        // a plain struct by value: vector, colour, rectangle (`of`, its fields)
  other         // nothing that tables can read or write
};

struct Type {
  Kind kind = Kind::nothing;
  const Type* element = nullptr;   // of lists and arrays
  const Class* (*of)() = nullptr;  // of records, things, enumerations and plain structs
  const char* name = "";           // as written in C++
  uint16_t size = 0;               // bytes in memory
};

struct Field {
  const char* name;
  const Type* type;
  size_t offset;  // inside the object
  void* address;  // of a static member instead
  bool isStatic() const { return address != nullptr; }
  void* in(void* object) const { return address ? address : static_cast<char*>(object) + offset; }
};

struct Method;  // engine/tables/method.h

struct Class {
  const char* name;            // without the namespace
  const Class* (*base)();      // null for none
  const std::type_info* info;  // null for namespaces
  Record* (*makeRecord)();     // null if it can't be made without arguments
  Thing* (*makeThing)();
  Span<Field> fields;  // public ones, in the order they are declared; base classes not included
  Span<Method> methods;

  const Class* baseClass() const { return base ? base() : nullptr; }
  bool isA(const Class& other) const;                 // this one or derived from it
  const Field* field(std::string_view wanted) const;  // own first, then those of the base classes
};

// By name, as templates and scripts spell it; none if there is no such class.
const Class* findClass(std::string_view name);
// Of an object, by its real type. Classes without a table give their nearest known base.
const Class& classOf(const std::type_info& type);
template <class T>
const Class& classOf() {
  return classOf(typeid(T));
}
inline const Class& classOf(const Record& record) { return classOf(typeid(record)); }
inline const Class& classOf(const Thing& thing) { return classOf(typeid(thing)); }

// The generated file of each folder hands its tables over before main().
void addClasses(Span<Class> classes);

}  // namespace game
