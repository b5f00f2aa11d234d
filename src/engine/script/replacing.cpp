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
std::vector<const Overload*> ownForms(const OverloadSet& overloads) {
  std::vector<const Overload*> own;
  for (const Overload& form : overloads.all) {
    const auto hides = [&](auto* nearer) {
      return nearer->owner != form.owner && nearer->size() == form.size() && sameValues(*nearer, form, form.size());
    };
    if (form.method->patch && form.method->shape && std::none_of(own.begin(), own.end(), hides)) own.push_back(&form);
  }
  return own;
}

// The first method that has enough values for the function, and all others that begin with the same ones. So a function
// showReward(list) replaces every method that begins with a list, whatever else that takes.
std::vector<const Overload*> formsFor(const OverloadSet& overloads, int wanted) {
  std::vector<const Overload*> forms = ownForms(overloads);
  if (forms.empty()) return forms;
  const Overload* first = forms[0];
  for (const Overload* form : forms)
    if (first->size() < wanted && form->size() > first->size()) first = form;
  wanted = std::min(wanted, first->size());
  std::erase_if(forms, [&](auto* form) { return !sameValues(*first, *form, wanted); });
  return forms;
}

// A method that is declared in a base class is replaced only for objects of `type`. Null: for all objects.
const Class* narrowed(const Class& type, const Overload& form) {
  return form.owner == &type || form.method->isStatic ? nullptr : &type;
}

// Whether the original method makes this call while the script's function runs. Methods of one name often call each
// other, and the function shall run only once.
bool isPartOf(const ReplacedCall* answer, const Replacement& by, const Overload& form, void** values) {
  if (!answer || answer->by != &by || !answer->original || answer->original == form.method) return false;
  return form.method->isStatic || answer->form.method->isStatic || answer->values[0] == values[0];
}

void respond(const Replacement& by, const Overload& form, void** values, void* resultAt) {
  const Method& method = *form.method;
  if (isPartOf(ReplacedCall::innermost, by, form, values)) return callOriginal(method, values, resultAt);
  ReplacedCall answer{&by, form, values, by.parameterCount, resultAt};
  struct Innermost {
    ReplacedCall* before;
    ~Innermost() { ReplacedCall::innermost = before; }
  } innermost{std::exchange(ReplacedCall::innermost, &answer)};
  callHeld(by.function, method.isStatic ? nullptr : form.owner, *method.result, method.arguments, values, resultAt);
  answer.sealed.reset();  // the result belongs to the caller now
}

}  // namespace

void replaceMethods(lua_State* lua, const Class& type, const OverloadSet& overloads, int function) {
  const auto by = std::make_shared<Replacement>(lua, function);
  const std::vector<const Overload*> forms = formsFor(overloads, by->wanted);
  for (const Overload* form : forms) {
    const Class* only = narrowed(type, *form);
    if (only && !only->isA(classOf<Record>()) && !only->isA(classOf<Thing>()))
      fail(overloads.name + " is written in " + form->owner->name + ": replace it there");
    replace(
        *form->method, &coreOf(lua),
        [by, form](void** values, void* resultAt) { respond(*by, *form, values, resultAt); }, only);
  }
  if (forms.empty())
    fail(overloads.name +
         " can't be replaced: it belongs to the engine or to a further base, or the program was built without the "
         "patch pass");
}

void restoreMethods(lua_State* lua, const Class& type, const OverloadSet& overloads) {
  for (const Overload& form : overloads.all) restore(*form.method, &coreOf(lua), narrowed(type, form));
}

}  // namespace game::bridge
