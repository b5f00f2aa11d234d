#include "ui/blocks/resources/platform_tools.h"

#include <algorithm>
#include <limits>

#include "engine/core/log.h"
#include "engine/draw/drawing.h"
#include "engine/draw/panel.h"
#include "engine/host/files.h"
#include "engine/motion/spring.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

// ---- children

void PlatformTools::clearChild(Node* itemParent) {
  for (Node* child : itemParent->children()) destroy(child);
}

void PlatformTools::clearChildImmediate(Node* itemParent, bool isClearInActiy) {
  for (Node* child : itemParent->children())
    if (isClearInActiy || child->active()) destroyNow(child);
}

Node* PlatformTools::setPresent(Node* parent, Node* go) {
  if (!parent || !go) return go;
  go->setParent(parent);
  go->setPosition({});
  go->setRotation({});
  go->setScale(1);
  go->layer = parent->layer;
  return go;
}

// ---- panels

int PlatformTools::getPanelMaxDeath(const Node* obj) {
  int highest = std::numeric_limits<int>::min();
  for (const Panel* panel : obj->all<Panel>(true)) highest = std::max(highest, panel->depth());
  return highest;
}

void PlatformTools::orderPanelDeath(Node* obj, int minDepth) {
  if (!obj->get<Panel>()) return Log::write(Log::normal, "传入参数非UIPanel");
  auto panels = obj->all<Panel>(true);
  std::stable_sort(panels.begin(), panels.end(), [](Panel* a, Panel* b) { return a->depth() < b->depth(); });
  for (Panel* panel : panels) panel->setDepth(minDepth++);
}

void PlatformTools::addObjTopObj(Node* topObj, Node* baseObj) { orderPanelDeath(topObj, getPanelMaxDeath(baseObj)); }

// ---- lists

// Where the panel must stand so that a line of rows is in view, as far as the ends of the list allow.
static Vec3 placeForLine(const GridAdapter& grid, int line) {
  const Vec2 view = grid.scrollPanel->viewSize();
  const Vec3 start = grid.panelInitPosition, now = grid.scrollPanel->node->position();
  const float lines = float(grid.lines());
  if (grid.isVor) {
    const float end = std::max(start.y + grid.cellHeight * lines - view.y, start.y);
    return {now.x, std::clamp(grid.cellHeight * float(line) - view.y / 2, start.y, end), now.z};
  }
  const float end = std::min(start.x - grid.cellWidth * lines + view.x, start.x);
  return {std::clamp(view.x / 2 - grid.cellWidth * float(line), end, start.x), now.y, now.z};
}

// A slot that wasn't found counts as the first.
static Spring* springTowards(const GridAdapter& grid, int slot) {
  Spring* spring = grid.scrollPanel->node->ensure<Spring>();
  spring->begin(placeForLine(grid, grid.lineOf(std::max(slot, 0))), spring->strength);
  return spring;
}

void PlatformTools::correctScrollView_Item(Node* showItem) {
  const Ptr<GridAdapter> grid = showItem->parent()->get<GridAdapter>();
  springTowards(*grid, grid->getTransList().indexOf(showItem->get<GridItem>()));
}

void PlatformTools::correctScrollItem_GridItem(GridAdapter* grid, const Ref<GridItem_Data>& showData) {
  springTowards(*grid, grid->dataList.indexOf(showData))->advance(true);
  grid->refreshState();
}

// ---- pictures of the screen

Routine PlatformTools::CutScreenCapture(int scrX, int scrY, int width, int height, std::string filename,
                                        callbackObj callObj, std::function<void(const std::string&)> pathName) {
  co_await frameDrawn();
  const Ref<Texture> picture = captureScreen({float(scrX), float(scrY), float(width), float(height)});
  if (!filename.empty()) {
    const std::string target = mainResourcePath() + filename + ".png";
    const bool written = Files::makeFolders(mainResourcePath()) && Files::write(target, picture->png());
    if (!written) Log::write(Log::error, "the picture could not be saved as " + target);
    if (written && pathName) pathName(target);
  }
  if (callObj) callObj(picture);
}

}  // namespace game
