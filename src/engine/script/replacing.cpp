// Replaces methods of the game by functions of a script.
#include "engine/script/bridge.h"
#include "engine/tables/patch.h"
#include "engine/tables/table.h"

namespace game::bridge {

Answer* Answer::innermost = nullptr;

namespace {

struct Replacement {
  Held function;
  int wanted = 0;  // number of its parameters, with `self`
  int taken = 0;   // how many values it takes; all with `...`

  Replacement(lua_State* lua, int index) : function(lua, index) {
    lua_Debug about;
    lua_pushvalue(lua, index);
    lua_getinfo(lua, ">u", &about);
    wanted = about.nparams;
    taken = about.isvararg ? Memory::kMost : wanted;
  }
};

// Whether two methods take the same type at this place. The object is at place 0.
bool sameValue(const Form& one, const Form& other, int place) {
  const int object = !one.method->isStatic;
  if (one.method->isStatic != other.method->isStatic) return false;
  return place < object || isSame(*one.method->arguments[place - object], *other.method->arguments[place - object]);
}

bool sameValues(const Form& one, const Form& other, int count) {
  if (std::min(one.size(), other.size()) < count) return false;
  for (int i = 0; i < count; ++i)
    if (!sameValue(one, other, i)) return false;
  return true;
}

// The methods that can be replaced. If a derived class declares one again, only that one counts: it calls the one of
// its base itself.
std::vector<const Form*> ownForms(const Overloads& overloads) {
  std::vector<const Form*> own;
  for (const Form& form : overloads.all) {
    const auto hides = [&](auto* nearer) {
      return nearer->owner != form.owner && nearer->size() == form.size() && sameValues(*nearer, form, form.size());
    };
    if (form.method->patch && form.method->shape && std::none_of(own.begin(), own.end(), hides)) own.push_back(&form);
  }
  return own;
}

// The first method that has enough values for the function, and all others that begin with the same ones. So a function
// showReward(list) replaces every method that begins with a list, whatever else that takes.
std::vector<const Form*> formsFor(const Overloads& overloads, int wanted) {
  std::vector<const Form*> forms = ownForms(overloads);
  if (forms.empty()) return forms;
  const Form* first = forms[0];
  for (const Form* form : forms)
    if (first->size() < wanted && form->size() > first->size()) first = form;
  wanted = std::min(wanted, first->size());
  std::erase_if(forms, [&](auto* form) { return !sameValues(*first, *form, wanted); });
  return forms;
}

// A method that is declared in a base class is replaced only for objects of `type`. Null: for all objects.
const Class* narrowed(const Class& type, const Form& form) {
  return form.owner == &type || form.method->isStatic ? nullptr : &type;
}

// Whether the original method makes this call while the script's function runs. Methods of one name often call each
// other, and the function shall run only once.
bool isPartOf(const Answer* answer, const Replacement& by, const Form& form, void** values) {
  if (!answer || answer->by != &by || !answer->original || answer->original == form.method) return false;
  return form.method->isStatic || answer->form.method->isStatic || answer->values[0] == values[0];
}

void respond(const Replacement& by, const Form& form, void** values, void* made) {
  const Method& method = *form.method;
  if (isPartOf(Answer::innermost, by, form, values)) return callOriginal(method, values, made);
  Answer answer{&by, form, values, by.taken, made};
  struct Innermost {
    Answer* before;
    ~Innermost() { Answer::innermost = before; }
  } innermost{std::exchange(Answer::innermost, &answer)};
  callHeld(by.function, method.isStatic ? nullptr : form.owner, *method.result, method.arguments, values, made);
  answer.sealed.reset();  // the result belongs to the caller now
}

}  // namespace

void replaceMethods(lua_State* lua, const Class& type, const Overloads& overloads, int function) {
  const auto by = std::make_shared<Replacement>(lua, function);
  const std::vector<const Form*> forms = formsFor(overloads, by->wanted);
  for (const Form* form : forms) {
    const Class* only = narrowed(type, *form);
    if (only && !only->isA(classOf<Record>()) && !only->isA(classOf<Thing>()))
      fail(overloads.name + " is written in " + form->owner->name + ": replace it there");
    replace(
        *form->method, &coreOf(lua), [by, form](void** values, void* made) { respond(*by, *form, values, made); },
        only);
  }
  if (forms.empty())
    fail(overloads.name +
         " can't be replaced: it belongs to the engine or to a further base, or the program was built without the "
         "patch pass");
}

void restoreMethods(lua_State* lua, const Class& type, const Overloads& overloads) {
  for (const Form& form : overloads.all) restore(*form.method, &coreOf(lua), narrowed(type, form));
}

}  // namespace game::bridge
