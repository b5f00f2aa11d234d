// Packaged pictures, sounds, texts by the game's own path, without ending: the asked kind chooses the file.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/core/core.h"

namespace game {

// Missing or of another kind: none.
Ref<Record> loadResource(const std::type_info& kind, const std::string& path);
template <class T>
Ref<T> load(const std::string& path) {
  return loadResource(typeid(T), path).template as<T>();
}
// The exact name; throws if it is missing.
std::string loadBytes(const std::string& path);

// Each kind says once which endings are its own and how it is made of bytes.
using MakeResource = std::function<Ref<Record>(const std::string& bytes, const std::string& path)>;
void resourceKind(const std::type_info& kind, std::vector<std::string> endings, MakeResource make);

void releaseUnusedResources();  // drops what nobody else holds

// A scene or a restaurant has gone. Caches that keep pictures for their next use say how to drop those that nobody
// shows any more; what is free then goes back to the system.
void releaseWhatItLeaves();
bool releasedWithPlaces(std::function<void()> release);

}  // namespace game
