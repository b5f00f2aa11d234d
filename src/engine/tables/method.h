// How scripts and templates call a method by its name.
#pragma once
#include <functional>

#include "engine/tables/class.h"

namespace game {

struct Patch;  // engine/tables/patch.h
using Code = void (*)();

// A call by addresses. `values` has the address of each argument, after that of the object if there is one; the result
// is constructed at `result`. For a reference `values` has the address of what it refers to; a result that is a
// reference is stored as an address.
using AnyCall = std::function<void(void** values, void* result)>;

// Shared by all methods whose arguments travel in the same registers: `call` calls such a method, `thunk` runs in place
// of one that is replaced.
struct CallShape {
  void (*call)(Code code, void** slots, void* result);
  Code thunk;
};

struct Method {
  const char* name;
  Code code;               // null if it was declared but never defined
  const CallShape* shape;  // null if an argument has a type that can't be passed
  Patch** patch;           // null if it can't be replaced
  const Type* result;
  Span<const Type*> arguments;
  bool isStatic;
  bool isPublic;
  bool isConstant;                // doesn't change its object
  const AnyCall* body = nullptr;  // set in place of `code` and `shape` if addMethod() made it

  bool callable() const { return body || (code && shape); }
  // `values` starts with the object, unless the method is static.
  void call(void** values, void* result) const;
};

// Adds a method to a class as if its header declared it, with the name and arguments of `like`, so that scripts can
// call and replace it. For methods that a great many classes would have to repeat.
const Method& addMethod(const Class& owner, const Method& like, AnyCall body);
// The class's own methods, from its header and from addMethod(), without those of its bases.
std::vector<const Method*> methodsOf(const Class& owner);

// The result and arguments of a std::function or of an event's handlers.
struct Signature {
  const Type* result;
  Span<const Type*> arguments;
  // Stores `call` in the std::function at `at`. If a list of handlers lies there, adds it until `owner` is destroyed.
  void (*bind)(void* at, const Thing* owner, AnyCall call);
  void (*call)(void* at, void** values, void* result);
};

}  // namespace game
