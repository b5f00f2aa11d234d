#include "engine/host/resources.h"

#include <malloc.h>

#include <map>
#include <typeindex>

#include "engine/core/log.h"
#include "engine/host/files.h"

namespace game {

namespace {
struct ResourceKind {
  std::vector<std::string> endings;
  MakeResource make;
};
struct ResourceState {
  std::map<std::type_index, ResourceKind> kinds;
  std::map<std::pair<std::type_index, std::string>, Ref<Record>> kept;
  std::vector<std::function<void()>> caches;
};
ResourceState& resources() {
  static auto* state = new ResourceState;
  return *state;
}
}  // namespace

void resourceKind(const std::type_info& kind, std::vector<std::string> endings, MakeResource make) {
  endings.insert(endings.begin(), "");  // tries the exact name first
  resources().kinds[kind] = {std::move(endings), std::move(make)};
}

Ref<Record> loadResource(const std::type_info& kind, const std::string& path) {
  auto& state = resources();
  const auto known = state.kinds.find(kind);
  if (known == state.kinds.end()) return {};
  auto& kept = state.kept[{kind, path}];
  if (kept) return kept;
  for (const std::string& ending : known->second.endings) {
    const auto bytes = Files::read(Files::packaged + path + ending);
    if (!bytes) continue;
    guarded("resource " + path + ending, [&] { kept = known->second.make(*bytes, path); });
    return kept;
  }
  return {};
}

std::string loadBytes(const std::string& path) {
  auto bytes = Files::read(Files::packaged + path);
  if (!bytes) fail("no packaged file " + path);
  return *std::move(bytes);
}

void releaseUnusedResources() {
  std::erase_if(resources().kept, [](const auto& entry) { return !entry.second || entry.second->holders() == 1; });
}

bool onPlaceLeft(std::function<void()> release) {
  resources().caches.push_back(std::move(release));
  return true;
}

void freeAfterLeavingPlace() {
  for (const auto& release : resources().caches) release();
  releaseUnusedResources();
  malloc_trim(0);  // gives free memory back to the system, for which it is too scattered otherwise
}

}  // namespace game
