// Small operations on the tree that every screen uses, and the look-up of resource files.
#pragma once
#include "api/callback.h"
#include "engine/scene/node.h"
#include "wire/resource_files.h"

namespace game {

class GridAdapter;
struct GridItem_Data;

struct PlatformTools : ResourceFiles {
  // ---- children
  static void clearChild(Node* itemParent);  // at the end of the frame
  static void clearChildImmediate(Node* itemParent, bool isClearInActiy);
  static Node* setPresent(Node* parent, Node* go);  // into `parent`, at its origin

  // ---- depths of panels; "death" is the game's own spelling
  static int getPanelMaxDeath(const Node* obj);           // the least int if there is no panel
  static void orderPanelDeath(Node* obj, int minDepth);   // minDepth, minDepth + 1, ... in their present order
  static void addObjTopObj(Node* topObj, Node* baseObj);  // its lowest panel joins the highest one of `baseObj`

  // ---- lists: brings a row into view
  static void correctScrollView_Item(Node* showItem);                                             // gliding
  static void correctScrollItem_GridItem(GridAdapter* grid, const Ref<GridItem_Data>& showData);  // at once

  // ---- a part of the screen, in pixels from the bottom left. With a file name it is also saved as a PNG.
  static Routine CutScreenCapture(int scrX, int scrY, int width, int height, std::string filename, callbackObj callObj,
                                  std::function<void(const std::string& path)> pathName);
};

}  // namespace game
