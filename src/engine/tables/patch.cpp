#include "engine/tables/patch.h"

#include <map>
#include <memory>

#include "engine/tables/table.h"

namespace game {

// The replacements of one method. Its variable `Method::patch` points here. The code that the compiler pass adds reads
// only the first member.
struct Patch {
  Code thunk;
  const Method* method;
  struct Layer {
    const void* owner;
    const Class* only;              // null: for objects of all classes
    std::shared_ptr<AnyCall> call;  // shared, because a replacement may replace itself while it runs
  };
  std::vector<Layer> layers;

  std::shared_ptr<AnyCall> callFor(void** values) const;  // null if the original method shall run
};

}  // namespace game

// Read and written by the code that the compiler pass adds. On other threads patch_skip stays 1, so they always run the
// original methods.
extern "C" {
__thread uintptr_t patch_skip = 1;
game::Patch* patch_current = nullptr;
}

namespace game {

namespace {
bool allowOnThisThread() {
  patch_skip = 0;
  return true;
}
const bool isMainThreadAllowed = allowOnThisThread();
bool replacesHere() { return patch_skip != 1; }

std::map<Patch**, std::unique_ptr<Patch>>& patches() {
  static auto* all = new std::map<Patch**, std::unique_ptr<Patch>>;
  return *all;
}

template <class Chosen>
void drop(Patch** point, Chosen chosen) {
  const auto found = patches().find(point);
  if (found == patches().end()) return;
  std::erase_if(found->second->layers, chosen);
  if (found->second->layers.empty()) *point = nullptr;
}

auto madeBy(const void* owner, const Class* only) {
  return [owner, only](const Patch::Layer& layer) { return layer.owner == owner && layer.only == only; };
}

const Class& classOf(void* object, const Class& likely) {
  if (likely.isA(game::classOf<Record>())) return game::classOf(*static_cast<Record*>(object));
  return game::classOf(*static_cast<Thing*>(object));
}

bool goesAsPointer(const Type& type) {
  return type.kind == Kind::reference || (type.handling && type.handling->travelsAsPointer);
}

constexpr int kMostArguments = 32;
}  // namespace

std::shared_ptr<AnyCall> Patch::callFor(void** values) const {
  const Layer* nearest = nullptr;
  for (const Layer& layer : layers) {
    if (layer.only && !classOf(values[0], *layer.only).isA(*layer.only)) continue;
    if (!nearest || !nearest->only || (layer.only && layer.only->isA(*nearest->only))) nearest = &layer;
  }
  return nearest ? nearest->call : nullptr;
}

void Method::call(void** values, void* result) const {
  if (body) {  // made by addMethod(), so the compiler pass has added no check
    const auto replacement = *patch && replacesHere() ? (*patch)->callFor(values) : nullptr;
    return (replacement ? *replacement : *body)(values, result);
  }
  if (!callable()) fail(std::string(name) + (code ? " takes what can't be handed over" : " isn't written yet"));
  void* slots[kMostArguments + 2];
  int count = 0;
  if (!isStatic) slots[count++] = &values[0];
  for (const Type* type : arguments) {
    slots[count] = goesAsPointer(*type) ? &values[count] : values[count];
    ++count;
  }
  shape->call(code, slots, result);
}

void replaced(void** slots, void* result) {
  const Patch& patch = *patch_current;
  const Method& method = *patch.method;
  void* values[kMostArguments + 2];
  int count = 0;
  if (!method.isStatic) values[count++] = *static_cast<void**>(slots[0]);
  for (const Type* type : method.arguments) {
    values[count] = goesAsPointer(*type) ? *static_cast<void**>(slots[count]) : slots[count];
    ++count;
  }
  const auto call = patch.callFor(values);
  if (call)
    (*call)(values, result);
  else
    callOriginal(method, values, result);
}

bool replace(const Method& method, const void* owner, AnyCall call, const Class* only) {
  if (!method.patch || !method.shape || method.arguments.size() > kMostArguments) return false;
  auto& patch = patches()[method.patch];
  if (!patch) patch = std::make_unique<Patch>(method.shape->thunk, &method);
  std::erase_if(patch->layers, madeBy(owner, only));
  patch->layers.push_back({owner, only, std::make_shared<AnyCall>(std::move(call))});
  *method.patch = patch.get();
  return true;
}

void restore(const Method& method, const void* owner, const Class* only) { drop(method.patch, madeBy(owner, only)); }

void restoreAll(const void* owner) {
  for (auto& [point, patch] : patches()) drop(point, [&](auto& layer) { return layer.owner == owner; });
}

void callOriginal(const Method& method, void** values, void* result) {
  struct Skip {  // The method's entry resets patch_skip. The destructor does it if the call fails before it gets there.
    explicit Skip(uintptr_t patch) { patch_skip = patch; }
    ~Skip() { patch_skip = 0; }
  };
  if (method.body) return (*method.body)(values, result);
  const bool isReplaced = method.patch && *method.patch;
  if (!isReplaced) return method.call(values, result);
  Skip once(reinterpret_cast<uintptr_t>(*method.patch));
  method.call(values, result);
}

}  // namespace game
