// Packaged pictures, sounds and texts, by their path without file extension: the wanted kind decides which file is
// read.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/core/core.h"

namespace game {

// Null if it is missing or of another kind.
Ref<Record> loadResource(const std::type_info& kind, const std::string& path);
template <class T>
Ref<T> load(const std::string& path) {
  return loadResource(typeid(T), path).template as<T>();
}
// Reads a file by its exact name; throws if it is missing.
std::string loadBytes(const std::string& path);

// Registers a kind of resource: its file extensions, and how to make one from the bytes of a file.
using MakeResource = std::function<Ref<Record>(const std::string& bytes, const std::string& path)>;
void resourceKind(const std::type_info& kind, std::vector<std::string> endings, MakeResource make);

void releaseUnusedResources();  // frees what nobody else holds

// Call this when the player has left a scene or a restaurant. Caches that keep pictures for later register a call with
// onPlaceLeft(), which drops those that nobody shows any more. Free memory then goes back to the system.
void freeAfterLeavingPlace();
bool onPlaceLeft(std::function<void()> release);

}  // namespace game
