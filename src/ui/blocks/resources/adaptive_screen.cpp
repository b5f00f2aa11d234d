#include "ui/blocks/resources/adaptive_screen.h"

#include <algorithm>

#include "device/jni_handler.h"
#include "engine/core/log.h"
#include "engine/draw/widget.h"
#include "engine/draw/window.h"
#include "engine/motion/tween.h"
#include "engine/values/numbers.h"

namespace game {

void AdaptiveScreen::onCreate() {
  caleScreenShadow(Window::pixelWidth(), Window::pixelHeight());
  setFringe(JniHandler::getInstance()->isFringeScreen());
}

void AdaptiveScreen::setFringe(bool fringe) {
  isFringeScreen = fringe;
  frigePixel = fringe ? 88 : 0;
}

void AdaptiveScreen::caleScreenShadow(int width, int height) {
  const float w = float(width), h = float(height), wide = 1.7777778f;
  scaleMark = w / h;
  if (std::abs(scaleMark - wide) < 0.01f) {
    type = TYPE_STAND;
    endScaleX = 1;
  } else if (scaleMark > wide) {
    type = TYPE_FIXHEIGHT;
    endScaleX = h / 900;
  } else if (scaleMark < wide) {
    type = TYPE_FIXWIDTH;
    endScaleX = w / 1600;
  } else {
    type = TYPE_UNKOWN;
    endScaleX = 1;
    Log::write(Log::error, "自适配 屏幕比例出错");
  }
  endScaleY = endScaleX;
  screen_WIDTH = toInt(endScaleX * 1600);
  screen_HEIGHT = toInt(endScaleY * 900);
  halfWidth = screen_WIDTH >> 1;
  halfHeight = screen_HEIGHT >> 1;
  const int unitsWide = isFixHeight() ? toInt(w / h * 900) : 1600;
  const int unitsHigh = isFixWidth() ? toInt(h / w * 1600) : 900;
  AdaptiveUI::enable_Adapter(true, unitsWide, unitsHigh, (unitsWide - 1600) / 2, (unitsHigh - 900) / 2);
}

void AdaptiveUI::enable_Adapter(bool enable, int width, int height, int offsetX, int offsetY) {
  isEnable = enable;
  UIScreenWidth = width;
  UIScreenHeight = height;
  pixel_OffsetX = offsetX;
  pixel_OffsetY = offsetY;
}

static void shift(Node* node, int x, int y, bool withTween = true) {
  const Vec3 way{float(x), float(y)};
  node->setPosition(node->position() + way);
  PositionTween* tween = withTween ? node->get<PositionTween>() : nullptr;
  if (!tween) return;
  tween->from = tween->from + way;
  tween->to = tween->to + way;
}

static Widget* widgetOf(Node* node) {
  Widget* widget = node->get<Widget>();
  if (!widget) fail(node->path() + " has no widget to adapt");
  return widget;
}

static Panel* panelOf(Node* node) {
  Panel* panel = node->get<Panel>();
  if (!panel) fail(node->path() + " has no clip window to adapt");
  return panel;
}

void AdaptiveUI::adjustAdapter(Node* node, AdaptiveType type, Node* childObject, bool isAdaptiveFring) {
  if (!isEnable) return;
  const int x = pixel_OffsetX, y = pixel_OffsetY;
  const int side = x - (isAdaptiveFring ? AdaptiveScreen::frigePixel : 0);  // clear of the notch
  const float growth = std::max(float(UIScreenWidth) / 1600, float(UIScreenHeight) / 900);
  switch (type) {
    case AdaptiveType::TYPE_BG: return widgetOf(node)->setSize(UIScreenWidth, UIScreenHeight);
    case AdaptiveType::TYPE_BG_KEEPRATIO: return node->setScale({growth, growth, 0});
    case AdaptiveType::TYPE_BG_WIDTH: return widgetOf(node)->setWidth(UIScreenWidth);
    case AdaptiveType::TYPE_BG_HEIGHT: return widgetOf(node)->setHeight(UIScreenHeight);
    case AdaptiveType::TYPE_IMG_WIDTH: return widgetOf(node)->setWidth(widgetOf(node)->width() + 2 * x);
    case AdaptiveType::TYPE_IMG_HEIGHT: return widgetOf(node)->setHeight(widgetOf(node)->height() + 2 * y);
    case AdaptiveType::TYPE_PANELCLIP: {
      const Vec2 size = panelOf(node)->viewSize();
      return panelOf(node)->setBaseRegion({0, 0, size.x + float(2 * x), size.y + float(2 * y)});
    }
    case AdaptiveType::TYPE_PANELCLIP_FIXWIDTH_SCALE: {
      const Vec2 size = panelOf(node)->viewSize();
      const float taller = (size.y + float(2 * y)) / size.y;
      panelOf(node)->setBaseRegion({0, 0, size.x, size.y * taller});
      return childObject->setScale({taller, taller, 1});
    }
    case AdaptiveType::TYPE_TOP: return shift(node, 0, y, false);
    case AdaptiveType::TYPE_DOWN: return shift(node, 0, -y);
    case AdaptiveType::TYPE_LEFT: return shift(node, -side, 0);
    case AdaptiveType::TYPE_RIGHT: return shift(node, side, 0);
    case AdaptiveType::TYPE_TL: return shift(node, -side, y);
    case AdaptiveType::TYPE_TR: return shift(node, side, y);
    case AdaptiveType::TYPE_BL: return shift(node, -side, -y);
    case AdaptiveType::TYPE_BR: return shift(node, side, -y);
    case AdaptiveType::TYPE_GameObject_KEEPRATIO: {
      const Vec3 at = node->position(), scale = node->scale();
      node->setPosition({at.x * growth, at.y * growth});
      return node->setScale({scale.x * growth, scale.y * growth, 0});
    }
    case AdaptiveType::TYPE_LEFT_1z4: return shift(node, -(x / 4), 0);
    case AdaptiveType::TYPE_RIGHT_1z4: return shift(node, x / 4, 0);
    case AdaptiveType::TYPE_IMG_WIDTH_1z4:
      shift(node, -(x / 8), 0, false);
      return widgetOf(node)->setWidth(widgetOf(node)->width() + x / 4);
    case AdaptiveType::TYPE_IMG_HEIGHT_1z4: return;
  }
}

void AdaptiveUI::adjustList(Node* window, Node* rows) {
  using enum AdaptiveType;
  adjustAdapter(window, AdaptiveScreen::isFixWidth() ? TYPE_PANELCLIP_FIXWIDTH_SCALE : TYPE_PANELCLIP, rows);
}

}  // namespace game
