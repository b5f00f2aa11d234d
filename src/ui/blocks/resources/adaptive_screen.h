// Screens are laid out for 1600 x 900. On other shapes these move, stretch and scale single widgets.
#pragma once
#include "engine/scene/node.h"

namespace game {

// Measures the screen. Must be there before the first screen asks.
class AdaptiveScreen : public Component {
 public:
  static constexpr int TYPE_STAND = 0, TYPE_FIXHEIGHT = 1, TYPE_FIXWIDTH = 2, TYPE_UNKOWN = 3;
  static inline int type = TYPE_STAND;               // FIXHEIGHT: wider than 16:9, FIXWIDTH: narrower
  static inline float scaleMark = 0;                 // width / height
  static inline float endScaleX = 1, endScaleY = 1;  // pixels a unit
  static inline int screen_WIDTH = 1600, screen_HEIGHT = 900;
  static inline int halfWidth = 800, halfHeight = 450;
  static inline bool isFringeScreen = false;  // the display has a notch ...
  static inline int frigePixel = 0;           // ... this wide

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
  static inline int pixel_OffsetX = 0, pixel_OffsetY = 0;  // what each side has more

  static void enable_Adapter(bool enable, int width, int height, int offsetX, int offsetY);
  // Relative: applied twice, it moves twice. What it has placed follows the window into another shape. `childObject` is
  // scaled along with a clip window; widgets at the left and right edge keep clear of a notch with `isAdaptiveFring`.
  static void adjustAdapter(Node* node, AdaptiveType type, Node* childObject = nullptr, bool isAdaptiveFring = false);
  // The window of a list: a wide screen shows more of the rows, a tall one larger ones.
  static void adjustList(Node* window, Node* rows);
};

}  // namespace game
