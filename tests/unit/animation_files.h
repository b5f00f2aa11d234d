// Animation files that a test writes itself; while the fixture lives, no others can be read. Also collects what is
// logged.
#pragma once
#include <gtest/gtest.h>

#include <map>
#include <mutex>

#include "anim/sources.h"
#include "engine/core/log.h"
#include "engine/scene/scene.h"
#include "engine/template/template.h"

struct AnimationFiles : testing::Test {
  // Static, as the reader and the log listener are plain functions that can't reach a fixture
  // object.
  static inline std::map<std::string, std::string> files;
  static inline std::vector<std::string> logged;

  AnimationFiles() {
    using namespace game;
    static std::once_flag listens;
    // The listener stays for the whole run; one for each fixture would collect a message several
    // times.
    std::call_once(listens, [] { Log::listen(collect); });
    startTemplates();
    files.clear();
    logged.clear();
    AnimationSources::read = [](const std::string& path) {
      return files.contains(path) ? std::optional(files[path]) : std::nullopt;
    };
  }
  ~AnimationFiles() {
    for (game::Node* node : game::sceneRoot()->children()) game::destroyNow(node);
    game::AnimationSources::read = realFiles;
    game::ResManager::halftexflag = false;
  }

  static std::string picture(int width, int height, game::Pixel colour = {}) {
    return game::encodePng(game::Pixels(width, height, colour));
  }
  template <class T>
  static T* fromPrefab(const std::string& name) {
    // A copy, so that the shared template keeps its state.
    return game::copy(game::templateNode("Prefabs/" + name))->get<T>();
  }

 private:
  static void collect(const std::string& text, const std::string&, game::Log::Kind kind) {
    static std::mutex lock;  // other tests log from threads
    const std::lock_guard locked(lock);
    // Ordinary messages are left out, so tests can demand an empty list.
    if (kind != game::Log::normal) logged.push_back(text);
  }
  // Members are initialized before the constructor's body runs, so this still holds the real
  // reader, which the destructor puts back.
  const decltype(game::AnimationSources::read) realFiles = game::AnimationSources::read;
};
