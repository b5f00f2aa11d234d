#include "engine/web/web_view.h"

#include "engine/core/log.h"
#include "engine/draw/camera.h"
#include "engine/draw/window.h"
#include "engine/text/label.h"
#include "engine/touch/collider.h"
#include "engine/touch/scroll_view.h"

namespace game {

static constexpr float kPageMargin = 14;

static std::string pageNameIn(const std::string& address) {
  const std::string path = address.substr(0, address.find_first_of("?#"));
  const std::string file = path.substr(path.rfind('/') + 1);
  return file.substr(0, file.find('.'));
}

static Rect areaOf(const Collider& box) {
  return {box.centre.x - box.size.x / 2, box.centre.y - box.size.y / 2, box.size.x, box.size.y};
}

void WebView::setFrame(Rect pixels) {
  const auto corner = [&](float x, float y) -> Vec2 {
    return node->toLocal(Camera::worldAt({x, float(Window::pixelHeight()) - y}));
  };
  const Vec2 lower = corner(pixels.x, pixels.y + pixels.height);
  const Vec2 upper = corner(pixels.right(), pixels.y);
  frame_ = Rect{lower.x, lower.y, upper.x - lower.x, upper.y - lower.y};
}

void WebView::load(const std::string& address) {
  destroy();
  const std::string name = pageNameIn(address);
  const auto page = findPage ? findPage(name) : std::nullopt;
  if (!page) return Log::warnMissing("page " + name);
  const Rect area = frame_ ? *frame_ : areaOf(*node->ensure<Collider>());
  window_ = addWindow(area);
  Label* text = addText(window_.get(), area.width - 2 * kPageMargin);
  text->setText(*page);

  // The text needs a collider to be dragged by, at least as high as the window.
  Collider* paper = text->node->add<Collider>();
  paper->size = {area.width, std::max(float(text->height()), area.height)};
  paper->centre = {0, -paper->size.y / 2};
  window_->get<ScrollView>()->reset();
}

void WebView::destroy() {
  if (window_) destroyNow(window_.get());
}

Node* WebView::addWindow(Rect area) {
  const Panel* below = Panel::of(node.get());
  Node* window = addChild(node.get(), "Window");
  window->setPosition(area.centre());
  Panel* panel = window->add<Panel>();
  panel->setDepth(below ? below->depth() + 1 : 0);
  panel->setClipping(true);
  panel->setBaseRegion({0, 0, area.width, area.height});
  panel->setSoftness({0, kPageMargin});
  window->add<ScrollView>()->fixedWhenFits = true;
  return window;
}

Label* WebView::addText(Node* window, float width) {
  Label* text = addChild(window, "Page")->add<Label>();
  text->setFit(LabelFit::growHeight);
  text->setWidth(int(width));
  text->setPivot(Pivot::top);
  text->setAlign(TextAlign::left);
  text->setFontSize(fontSize);
  text->setLineSpacing(fontSize / 4);
  text->setColour(colour);
  return text;
}

}  // namespace game
