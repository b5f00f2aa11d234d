#include "ui/blocks/resources/adaptive_screen.h"

#include <algorithm>

#include "device/jni_handler.h"
#include "engine/core/log.h"
#include "engine/draw/widget.h"
#include "engine/draw/window.h"
#include "engine/motion/tween.h"
#include "engine/scene/tree.h"
#include "engine/values/numbers.h"
#include "ui/blocks/resources/adapted.h"

namespace game {

void AdaptiveScreen::onCreate() {
  caleScreenShadow(Window::pixelWidth(), Window::pixelHeight());
  setFringe(JniHandler::getInstance()->isFringeScreen());
  Window::sizeFollowed.add(this, &AdaptiveScreen::followWindow);
}

void AdaptiveScreen::followWindow() {
  caleScreenShadow(Window::pixelWidth(), Window::pixelHeight());
  SceneTree::get().forAll([](Component* component) {
    if (auto* widget = dynamic_cast<Adapted*>(component)) guarded("a new shape", [&] { widget->follow(); });
  });
}

void AdaptiveScreen::setFringe(bool fringe) {
  isFringeScreen = fringe;
  frigePixel = fringe ? 88 : 0;
}

void AdaptiveScreen::caleScreenShadow(int width, int height) {
  const float w = float(width);
  const float h = float(height);
  const float wide = 1.7777778f;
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

ScreenShape ScreenShape::now() {
  return {AdaptiveUI::UIScreenWidth, AdaptiveUI::UIScreenHeight, AdaptiveScreen::frigePixel};
}

void Adapted::follow() {
  if (!AdaptiveUI::isEnable) return;
  const ScreenShape now = ScreenShape::now();
  if (laidOutFor_ == now) return;
  const ScreenShape before = laidOutFor_.value_or(ScreenShape());
  laidOutFor_ = now;
  const int x = now.wider() - before.wider(), y = now.higher() - before.higher();
  const int side = x - (isClearOfNotch ? now.notch - before.notch : 0);
  const int quarter = now.wider() / 4 - before.wider() / 4;
  const float growth = now.growth();
  Node* const it = node.get();
  switch (as) {
    case AdaptiveType::TYPE_BG: return widgetOf(it)->setSize(now.width, now.height);
    case AdaptiveType::TYPE_BG_KEEPRATIO: return it->setScale({growth, growth, 0});
    case AdaptiveType::TYPE_BG_WIDTH: return widgetOf(it)->setWidth(now.width);
    case AdaptiveType::TYPE_BG_HEIGHT: return widgetOf(it)->setHeight(now.height);
    case AdaptiveType::TYPE_IMG_WIDTH: return widgetOf(it)->setWidth(widgetOf(it)->width() + 2 * x);
    case AdaptiveType::TYPE_IMG_HEIGHT: return widgetOf(it)->setHeight(widgetOf(it)->height() + 2 * y);
    case AdaptiveType::TYPE_PANELCLIP: {
      const Vec2 size = panelOf(it)->viewSize();
      return panelOf(it)->setBaseRegion({0, 0, size.x + float(2 * x), size.y + float(2 * y)});
    }
    case AdaptiveType::TYPE_PANELCLIP_FIXWIDTH_SCALE: {
      const Vec2 size = panelOf(it)->viewSize();
      const float designed = size.y - float(2 * before.higher());
      const float high = size.y + float(2 * y);
      panelOf(it)->setBaseRegion({0, 0, size.x, high});
      return rows->setScale({high / designed, high / designed, 1});
    }
    case AdaptiveType::TYPE_TOP: return shift(it, 0, y, false);
    case AdaptiveType::TYPE_DOWN: return shift(it, 0, -y);
    case AdaptiveType::TYPE_LEFT: return shift(it, -side, 0);
    case AdaptiveType::TYPE_RIGHT: return shift(it, side, 0);
    case AdaptiveType::TYPE_TL: return shift(it, -side, y);
    case AdaptiveType::TYPE_TR: return shift(it, side, y);
    case AdaptiveType::TYPE_BL: return shift(it, -side, -y);
    case AdaptiveType::TYPE_BR: return shift(it, side, -y);
    case AdaptiveType::TYPE_GameObject_KEEPRATIO: {
      const float more = growth / before.growth();
      const Vec3 at = it->position(), scale = it->scale();
      it->setPosition({at.x * more, at.y * more});
      return it->setScale({scale.x * more, scale.y * more, 0});
    }
    case AdaptiveType::TYPE_LEFT_1z4: return shift(it, -quarter, 0);
    case AdaptiveType::TYPE_RIGHT_1z4: return shift(it, quarter, 0);
    case AdaptiveType::TYPE_IMG_WIDTH_1z4:
      shift(it, -(now.wider() / 8 - before.wider() / 8), 0, false);
      return widgetOf(it)->setWidth(widgetOf(it)->width() + quarter);
    case AdaptiveType::TYPE_IMG_HEIGHT_1z4: return;
  }
}

static Adapted* alreadyAdapted(const Node* node, AdaptiveType as) {
  for (Component* component : node->components())
    if (auto* same = dynamic_cast<Adapted*>(component); same && same->as == as) return same;
  return nullptr;
}

void AdaptiveUI::adjustAdapter(Node* node, AdaptiveType type, Node* childObject, bool isAdaptiveFring) {
  if (!isEnable) return;
  Adapted* way = alreadyAdapted(node, type);  // exists if the caller has reset the node, to place it again
  if (!way) {
    way = new Adapted;
    way->laidOutFor_ = ScreenShape::now();
    node->attach(way);
  }
  way->as = type;
  way->rows = childObject;
  way->isClearOfNotch = isAdaptiveFring;
  way->laidOutFor_.reset();
  way->follow();
}

void AdaptiveUI::adjustList(Node* window, Node* rows) {
  using enum AdaptiveType;
  adjustAdapter(window, AdaptiveScreen::isFixWidth() ? TYPE_PANELCLIP_FIXWIDTH_SCALE : TYPE_PANELCLIP, rows);
}

}  // namespace game
