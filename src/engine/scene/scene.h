// The running scene, the order of a frame, and work that comes from elsewhere.
#pragma once
#include <functional>
#include <string>

#include "engine/scene/clock.h"
#include "engine/scene/node.h"

namespace game {

// ---- scenes
// The change comes in the last step of the frame: old nodes die, the scene's template is made.
void loadScene(const std::string& path);
std::string sceneName();  // the path behind its last "/"
Node* sceneRoot();        // of the scene that is shown
void keep(Node* node);    // it and its children survive scene changes
void releaseUnused();     // drops textures and figures that nobody holds

// Gives the template of a scene, dialog or part by its path; none if there is none. Set by the template loader.
extern std::function<Node*(const std::string& path)> findTemplate;

// ---- work from other threads and for them
void post(std::function<void()> call);  // runs in the next frame, in order; from any thread
void work(std::function<void()> call);  // on a pool thread; may touch bytes and files only

// ---- the frame: input, posted work, start hooks, frame hooks, motion, routines, late hooks, layout, drawing,
// routines that wait for the picture, presenting, scene change, freeing
class Loop {
 public:
  // Parts of the engine that have their turn in every frame.
  enum Turn { input, beforeHooks, afterHooks, layout, draw, present, last };
  static void at(Turn turn, std::function<void()> call);

  static void frame();
  static void run();   // frames until quit() was called
  static void quit();  // leave after this frame; onQuit runs on all, before anything is taken down
  static bool quitting();
  static void setPaused(bool paused);  // onPause on all
  static void setFocus(bool focus);
  static void end();  // takes the scene down
};

}  // namespace game
