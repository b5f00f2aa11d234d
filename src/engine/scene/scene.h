// The running scene, the order of a frame, and calls from and to other threads.
#pragma once
#include <functional>
#include <string>

#include "engine/scene/clock.h"
#include "engine/scene/node.h"

namespace game {

// ---- scenes
// Changes the scene at the end of this frame: destroys the old nodes, and copies the template of the new scene.
void loadScene(const std::string& path);
std::string sceneName();  // the last part of its path
Node* sceneRoot();        // the top node of the present scene
void keep(Node* node);    // moves the node out of the scene, so that it survives scene changes
void releaseUnused();     // frees resources that nobody holds, such as textures and figures

// Finds the template of a scene, dialog or part by its path; null if there is none. Set by the template loader.
extern std::function<Node*(const std::string& path)> findTemplate;

// ---- work from other threads; engine/scene/workers.h has work for them
void post(std::function<void()> call);  // runs the call on the main thread in the next frame, in order; from any thread

// ---- the frame
// Its order: input, posted work, start hooks, frame hooks, motion, routines, late hooks, layout, drawing, routines that
// wait for the picture, presenting, scene change, freeing.
class Loop {
 public:
  // Parts of the engine can register a call for each of these turns of a frame.
  enum Turn { input, beforeHooks, afterHooks, layout, draw, present, last };
  static void at(Turn turn, std::function<void()> call);

  static void frame();
  static void run();   // runs frames until quit() is called
  static void quit();  // ends the game after this frame; onQuit() runs on all components before anything is destroyed
  static bool quitting();
  static void setPaused(bool paused);  // calls onPause() of all components
  static void setFocus(bool focus);
  static void end();  // destroys the scene
};

}  // namespace game
