// The one window, or a picture in memory that takes its place. Opened at most once in a process.
#pragma once
#include <string>

#include "engine/draw/pixels.h"
#include "engine/scene/handlers.h"

struct SDL_Window;

namespace game {

struct WindowSettings {
  std::string title;
  int width = 1600, height = 900;
  bool offscreen = false;  // no window: for tests and screenshots
  bool fullscreen = false;
};

class Window {
 public:
  static void open(const WindowSettings& settings);
  static void ensureOpen();  // a picture in memory if there is no window yet
  static void close();
  static bool isOpen();
  static bool isMinimised();

  // ---- sizes. A window that changes its shape shows the whole picture between bars until somebody calls followSize()
  static int pixelWidth();
  static int pixelHeight();
  static Vec2 units();  // of the interface: 900 high, or 1600 wide on narrower screens
  static float pixelsPerUnit();
  // Without a window the sizes are those of the settings.
  static void measure(int width, int height);
  static bool hasNewSize();  // and keeps it: nobody is dragging its edge any more
  static void followSize();  // if it has one; then all who have laid out something for the old one hear of it
  static inline Handlers<> sizeFollowed;
  // From a point of the window, origin top left, to a pixel of the picture, origin bottom left.
  static Vec2 toPicture(Vec2 point);
  static void typingAt(Vec2 world, float height);  // an input method opens its list of words beside this caret

  // ---- which way up the device is held. A window is never turned over, but a developer can say so
  enum Orientation { landscapeLeft = 3, landscapeRight = 4 };  // the numbers are the game's
  static int orientation() { return turnedOver ? landscapeRight : landscapeLeft; }
  static inline bool turnedOver = false;

  // ---- a frame
  static Rect drawnArea();  // where the picture lies, in the window's pixels
  static void beginPicture();
  static void present();
  static Pixels read(int x, int y, int width, int height);  // of the picture drawn last, not yet presented

  static SDL_Window* handle();
};

}  // namespace game
