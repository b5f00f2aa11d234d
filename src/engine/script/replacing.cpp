// Replaces methods of the game by functions of a script.
#include "engine/script/bridge.h"
#include "engine/tables/patch.h"
#include "engine/tables/table.h"

namespace game::bridge {

ReplacedCall* ReplacedCall::innermost = nullptr;

namespace {

struct Replacement {
  HeldFunction function;
  int wanted = 0;          // number of its parameters, with `self`
  int parameterCount = 0;  // how many values it takes; all with `...`

  Replacement(lua_State* lua, int index) : function(lua, index) {
    lua_Debug about;
    lua_pushvalue(lua, index);
    lua_getinfo(lua, ">u", &about);
    wanted = about.nparams;
    parameterCount = about.isvararg ? Memory::kMost : wanted;
  }
};

// Whether two methods take the same type at this place. The object is at place 0.
bool sameValue(const Overload& one, const Overload& other, int place) {
  const int object = !one.method->isStatic;
  if (one.method->isStatic != other.method->isStatic) return false;
  return place < object || isSame(*one.method->arguments[place - object], *other.method->arguments[place - object]);
}

bool sameValues(const Overload& one, const Overload& other, int count) {
  if (std::min(one.size(), other.size()) < count) return false;
  for (int i = 0; i < count; ++i)
    if (!sameValue(one, other, i)) return false;
  return true;
}

// The methods that can be replaced. If a derived class declares one again, only that one counts: it calls the one of
// its base itself.
std::vector<const Overload*> ownOverloads(const OverloadSet& overloads) {
  std::vector<const Overload*> own;
  for (const Overload& overload : overloads.all) {
    const auto hides = [&](auto* nearer) {
      return nearer->owner != overload.owner && nearer->size() == overload.size() &&
             sameValues(*nearer, overload, overload.size());
    };
    if (overload.method->patch && overload.method->shape && std::none_of(own.begin(), own.end(), hides))
      own.push_back(&overload);
  }
  return own;
}

// The first method that has enough values for the function, and all others that begin with the same ones. So a function
// showReward(list) replaces every method that begins with a list, whatever else that takes.
std::vector<const Overload*> overloadsToReplace(const OverloadSet& overloads, int wanted) {
  std::vector<const Overload*> candidates = ownOverloads(overloads);
  if (candidates.empty()) return candidates;
  const Overload* first = candidates[0];
  for (const Overload* overload : candidates)
    if (first->size() < wanted && overload->size() > first->size()) first = overload;
  wanted = std::min(wanted, first->size());
  std::erase_if(candidates, [&](auto* overload) { return !sameValues(*first, *overload, wanted); });
  return candidates;
}

// A method that is declared in a base class is replaced only for objects of `type`. Null: for all objects.
const Class* narrowed(const Class& type, const Overload& overload) {
  return overload.owner == &type || overload.method->isStatic ? nullptr : &type;
}

// Whether the original method makes this call while the script's function runs. Methods of one name often call each
// other, and the function shall run only once.
bool isPartOf(const ReplacedCall* replaced, const Replacement& by, const Overload& overload, void** values) {
  if (!replaced || replaced->by != &by || !replaced->original || replaced->original == overload.method) return false;
  return overload.method->isStatic || replaced->overload.method->isStatic || replaced->values[0] == values[0];
}

void respond(const Replacement& by, const Overload& overload, void** values, void* resultAt) {
  const Method& method = *overload.method;
  if (isPartOf(ReplacedCall::innermost, by, overload, values)) return callOriginal(method, values, resultAt);
  ReplacedCall replaced{&by, overload, values, by.parameterCount, resultAt};
  struct Innermost {
    ReplacedCall* before;
    ~Innermost() { ReplacedCall::innermost = before; }
  } innermost{std::exchange(ReplacedCall::innermost, &replaced)};
  callHeld(by.function, method.isStatic ? nullptr : &overload, *method.result, method.arguments, values, resultAt);
  replaced.sealed.reset();  // the result belongs to the caller now
}

}  // namespace

void replaceMethods(lua_State* lua, const Class& type, const OverloadSet& overloads, int function) {
  const auto by = std::make_shared<Replacement>(lua, function);
  const std::vector<const Overload*> candidates = overloadsToReplace(overloads, by->wanted);
  for (const Overload* overload : candidates) {
    const Class* only = narrowed(type, *overload);
    if (only && !only->isA(classOf<Record>()) && !only->isA(classOf<Thing>()))
      fail(overloads.name + " is written in " + overload->owner->name + ": replace it there");
    replace(
        *overload->method, &coreOf(lua),
        [by, overload](void** values, void* resultAt) { respond(*by, *overload, values, resultAt); }, only);
  }
  if (candidates.empty())
    fail(overloads.name +
         " can't be replaced: it belongs to the engine or to a further base, or the program was built without the "
         "patch pass");
}

void restoreMethods(lua_State* lua, const Class& type, const OverloadSet& overloads) {
  for (const Overload& overload : overloads.all) restore(*overload.method, &coreOf(lua), narrowed(type, overload));
}

}  // namespace game::bridge
