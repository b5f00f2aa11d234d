// The game's only window, or a picture in memory that takes its place. Opened at most once in a process.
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
  static void ensureOpen();  // opens a picture in memory if there is no window yet
  static void close();
  static bool isOpen();
  static bool isMinimised();

  // ---- sizes. A window that changes its shape shows the whole picture between bars until somebody calls followSize()
  static int pixelWidth();
  static int pixelHeight();
  static Vec2 units();  // size in units of the interface: 900 high, or 1600 wide on narrower screens
  static float pixelsPerUnit();
  // Sets the size of the picture. Call it directly only without a window.
  static void measure(int width, int height);
  // Whether the window has had another size for a moment, so that nobody is dragging its edge any more.
  static bool hasNewSize();
  // Takes over the new size, if there is one, and calls sizeFollowed for all who must lay out something again.
  static void followSize();
  static inline Handlers<> sizeFollowed;
  // Converts a point of the window, origin top left, to a pixel of the picture, origin bottom left.
  static Vec2 toPicture(Vec2 point);
  // Tells the input method where the caret is, so that it shows its suggestions there.
  static void typingAt(Vec2 world, float height);

  // ---- which way up the device is held. A window is never upside down, but developers can pretend that it is
  enum Orientation { landscapeLeft = 3, landscapeRight = 4 };  // keep these numbers: scripts use them
  static int orientation() { return turnedOver ? landscapeRight : landscapeLeft; }
  static inline bool turnedOver = false;

  // ---- a frame
  static Rect drawnArea();  // where the picture lies, in the window's pixels
  static void beginPicture();
  static void present();
  // From the frame that was drawn last and isn't presented yet.
  static Pixels read(int x, int y, int width, int height);

  static SDL_Window* handle();
};

}  // namespace game
