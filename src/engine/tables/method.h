// Methods as the tables know them: how to call one whose name comes from a script or a template.
#pragma once
#include <functional>

#include "engine/tables/class.h"

namespace game {

struct Patch;  // engine/tables/patch.h
using Code = void (*)();

// A call in terms of memory. `values` tells where each argument lies, the object itself first if there is one;
// the result is made at `result`. A reference counts as the value it names; as a result it is an address.
using AnyCall = std::function<void(void** values, void* result)>;

// Methods whose arguments travel in the same registers share one function to call them and one to take their place.
struct CallShape {
  void (*call)(Code code, void** slots, void* result);
  Code thunk;
};

struct Method {
  const char* name;
  Code code;               // none if it was declared and never written
  const CallShape* shape;  // none if an argument is of a kind that can't be handed over
  Patch** patch;           // none if it can't be replaced
  const Type* result;
  Span<const Type*> arguments;
  bool isStatic;
  bool isPublic;
  const AnyCall* body = nullptr;  // in place of code and shape, if addMethod() made it

  bool callable() const { return body || (code && shape); }
  // `values` starts with the object, unless the method is static.
  void call(void** values, void* result) const;
};

// For what a great many classes do alike: gives one of them a method with the name and arguments of `like`, which
// scripts call and replace as if its header declared it.
const Method& addMethod(const Class& owner, const Method& like, AnyCall body);
// The class's own, declared and added.
std::vector<const Method*> methodsOf(const Class& owner);

// What std::function fields and lists of handlers take.
struct Signature {
  const Type* result;
  Span<const Type*> arguments;
  // Stores the call in a std::function, or adds it to a list of handlers, where it ends with its owner.
  void (*bind)(void* at, const Thing* owner, AnyCall call);
  void (*call)(void* at, void** values, void* result);
};

}  // namespace game
