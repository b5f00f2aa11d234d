#include "ui/blocks/resources/platform_tools.h"

#include <algorithm>
#include <limits>

#include "api/feedback.h"
#include "device/jni_handler.h"
#include "engine/core/log.h"
#include "engine/draw/camera.h"
#include "engine/draw/drawing.h"
#include "engine/draw/mesh.h"
#include "engine/draw/panel.h"
#include "engine/host/files.h"
#include "engine/motion/spring.h"
#include "engine/scene/scene.h"
#include "ui/blocks/lists/grid_adapter.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/request_origin.h"
#include "ui/core/ui_help.h"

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

static void appendMesh(MeshView& whole, const MeshView& part, const Placing& toWhole) {
  Mesh& to = *whole.mesh;
  const Mesh& from = *part.mesh;
  const int first = int(to.vertices.size());
  for (size_t i = 0; i < from.vertices.size(); ++i) {
    to.vertices.push_back(toWhole(from.vertices[i]));
    to.places.push_back(i < from.places.size() ? from.places[i] : Vec2{});
    to.colours.push_back(i < from.colours.size() ? from.colours[i] : Pixel{255, 255, 255, 255});
  }
  for (int i = 0; i < int(from.parts.size()); ++i) {
    for (int& index : to.parts.emplace_back(from.parts[size_t(i)])) index += first;
    whole.looks.add(part.looks.empty() ? nullptr : part.looks[std::min(i, part.looks.size() - 1)]);
  }
}

void PlatformTools::combineMesh(Component* component) {
  Node* root = component->node.get();
  const std::vector<MeshView*> parts = root->all<MeshView>();
  auto* whole = root->add<MeshView>();
  whole->mesh = make<Mesh>();
  for (MeshView* part : parts) {
    if (part->mesh) appendMesh(*whole, *part, root->placing().inverse() * part->node->placing());
    if (part->node == root)
      destroyNow(part);
    else
      part->node->setActive(false);
  }
  root->setActive(true);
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

// Returns the position of the panel at which this line of rows is visible, as far as the ends of the list allow.
static Vec3 placeForLine(const GridAdapter& grid, int line) {
  const Vec2 size = grid.scrollPanel->viewSize();
  const Vec3 start = grid.panelInitPosition, now = grid.scrollPanel->node->position();
  const float view = grid.isVor ? size.y : size.x;
  const float step = grid.scale() * (grid.isVor ? grid.cellHeight : grid.cellWidth);
  const float whole = step * float(grid.lines());
  const float way = std::clamp(step * float(line) - view / 2, 0.0f, std::max(whole - view, 0.0f));
  return grid.isVor ? Vec3(now.x, start.y + way, now.z) : Vec3(start.x - way, now.y, now.z);
}

// A slot of -1 (not found) counts as the first.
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

// ---- positions

Vec3 PlatformTools::wordPos_to_uiPos(Vec3 wordPos, Camera* uiCamera) {
  return uiCamera->node->toLocal(uiCamera->toWorld(uiCamera->toScreen(wordPos)));
}

// ---- pictures of the screen

static bool saveCapture(const Texture& picture, const std::string& folder, const std::string& name,
                        const callbackText& pathName) {
  const auto target = insidePath(folder, name);
  if (!target) return false;
  Log::write(Log::normal, "imgPath====" + *target);
  if (!Files::write(*target, picture.png())) {
    Log::write(Log::error, "the picture could not be saved as " + *target);
    return false;
  }
  if (pathName) pathName(*target);
  return true;
}

Routine PlatformTools::CutScreenCapture(int scrX, int scrY, int width, int height, std::string filename,
                                        callbackObj callObj, callbackText pathName) {
  co_await frameDrawn();
  const Ref<Texture> picture = captureScreen({float(scrX), float(scrY), float(width), float(height)});
  if (!filename.empty()) saveCapture(*picture, mainResourcePath(), filename + ".png", pathName);
  if (callObj) callObj(picture);
}

Routine PlatformTools::CutScreenCapture(int scrX, int scrY, int width, int height, callbackObj callObj,
                                        callbackText pathName) {
  const auto save = [callObj, pathName](const Ref<Record>& picture) {
    const std::string name = "screencapture" + std::to_string(Clock::now()) + ".png";
    if (saveCapture(*picture.as<Texture>(), getPersistentPath(), name, pathName))
      UIHelp::showToast("截图保存到 " + getPersistentPath() + name);
    if (callObj) callObj(picture);
  };
  return CutScreenCapture(scrX, scrY, width, height, "", save, {});
}

// ---- text input

// Cancels the input when the screen that needs the text is closed. That is the screen that is open one frame after the
// tap.
static Routine endWithItsScreen(Ref<Keyboard> keyboard) {
  co_await frames(1);
  const DialogBehaviour* window = topWindow();
  const Ptr<Node> screen = window ? window->node : UIHelp::getUIRoot();
  co_await until([=] { return !keyboard->active() || !screen || !screen->activeInScene(); });
  keyboard->cancel();
}

void PlatformTools::showInput(const std::string& title, const std::string& str, int maxLength, callbackText obj,
                              callbackText left) {
  PellixVexaInput& input = *PellixVexaInput::Instance;
  input.showInput(str, maxLength, std::move(obj), title, std::move(left));
  start(&input, endWithItsScreen(input.keyboard));
}

void JniHandler::showInput(const std::string& title, const std::string& content, int maxLength, callbackText obj) {
  PlatformTools::showInput(title, content, maxLength, std::move(obj));
}

void JniHandler::editField(const std::string& content, int maxLength, callbackText obj) {
  showInput("", content, maxLength, std::move(obj));
  PellixVexaInput::Instance->keyboard->keepsTyped = true;
}

// ---- writing to the log

void PlatformTools::FindGameObject() {
  for (const Node* top : sceneRoot()->children()) Log::write(Log::normal, top->name);
  for (const auto& [path, original] : PrefabLoader::dPrefab)
    if (original) Log::write(Log::normal, original->name);
}

static int activeNodesOf(const Node* node) {
  if (!node->active()) return 0;
  int count = 1;
  for (const Node* child : node->children()) count += activeNodesOf(child);
  return count;
}

void PlatformTools::printGameObjects(const Node* obj) {
  Log::write(Log::normal, "当前gameobject下拥有的节点数===================" + std::to_string(activeNodesOf(obj)));
}

}  // namespace game
