// Screens are designed for 1600 x 900. For other shapes these classes move, stretch and scale single widgets.
#pragma once
#include "engine/scene/node.h"

namespace game {

// Measures the screen. It must exist before the first screen is created.
class AdaptiveScreen : public Component {
 public:
  static constexpr int TYPE_STAND = 0, TYPE_FIXHEIGHT = 1, TYPE_FIXWIDTH = 2, TYPE_UNKOWN = 3;
  static inline int type = TYPE_STAND;               // FIXHEIGHT: wider than 16:9, FIXWIDTH: narrower
  static inline float scaleMark = 0;                 // width / height
  static inline float endScaleX = 1, endScaleY = 1;  // pixels per unit
  static inline int screen_WIDTH = 1600, screen_HEIGHT = 900;
  static inline int halfWidth = 800, halfHeight = 450;
  static inline bool isFringeScreen = false;  // whether the display has a notch ...
  static inline int frigePixel = 0;           // ... and its width

  static bool isFixWidth() { return type == TYPE_FIXWIDTH; }
  static bool isFixHeight() { return type == TYPE_FIXHEIGHT; }
  static void caleScreenShadow(int width, int height);
  static void setFringe(bool fringe);

  void onCreate() override;

 private:
  void followWindow();
};

enum class AdaptiveType {
  TYPE_BG,
  TYPE_BG_KEEPRATIO,
  TYPE_BG_WIDTH,
  TYPE_BG_HEIGHT,
  TYPE_IMG_WIDTH,
  TYPE_IMG_HEIGHT,
  TYPE_PANELCLIP,
  TYPE_PANELCLIP_FIXWIDTH_SCALE,
  TYPE_TOP,
  TYPE_DOWN,
  TYPE_LEFT,
  TYPE_RIGHT,
  TYPE_TL,
  TYPE_TR,
  TYPE_BL,
  TYPE_BR,
  TYPE_GameObject_KEEPRATIO,
  TYPE_LEFT_1z4,
  TYPE_RIGHT_1z4,
  TYPE_IMG_WIDTH_1z4,
  TYPE_IMG_HEIGHT_1z4
};

struct AdaptiveUI {
  static inline bool isEnable = false;
  static inline int UIScreenWidth = 1600, UIScreenHeight = 900;
  static inline int pixel_OffsetX = 0, pixel_OffsetY = 0;  // how much larger than designed, on each side

  static void enable_Adapter(bool enable, int width, int height, int offsetX, int offsetY);
  // Moves a node relative to its position, so two calls move it twice. The node also follows later changes of the
  // window's shape. `childObject` is scaled together with a clip window. With `isAdaptiveFring`, widgets at the left
  // and right edge keep clear of a notch.
  static void adjustAdapter(Node* node, AdaptiveType type, Node* childObject = nullptr, bool isAdaptiveFring = false);
  // For the window of a list: a wide screen shows more of the rows, a tall one shows larger rows.
  static void adjustList(Node* window, Node* rows);
};

}  // namespace game
