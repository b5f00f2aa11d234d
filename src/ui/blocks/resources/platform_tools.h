// Small operations on the node tree that every screen uses, and access to resource files.
#pragma once
#include "api/callback.h"
#include "device/pellix_vexa_input.h"
#include "engine/scene/node.h"
#include "wire/resource_files.h"

namespace game {

class Camera;
class GridAdapter;
struct GridItem_Data;

struct PlatformTools : ResourceFiles {
  // ---- children
  static void clearChild(Node* itemParent);  // destroys them at the end of the frame
  static void clearChildImmediate(Node* itemParent, bool isClearInActiy);
  static Node* setPresent(Node* parent, Node* go);  // moves `go` into `parent`, at its origin
  // For scripts. Joins all meshes at and below the component's node into one mesh on that node.
  static void combineMesh(Component* component);

  // Destroys what a field refers to, and empties the field. If it is a component, its node stays. Only needed for
  // things that were moved elsewhere, because everything below a node is destroyed with it.
  template <class T>
  static void DestroyMonoRef(Ptr<T>& thing) {
    destroy(thing.get());
    thing = nullptr;
  }
  template <class T>
  static void DestroyMonoRef(Ref<T>& thing) {
    thing = nullptr;
  }
  template <class T>
  static void DestroyMonoRef(Sequence_<Ptr<T>>& thing) {
    for (Ptr<T>& one : thing) DestroyMonoRef(one);
    thing = nullptr;
  }

  // ---- depths of panels; "death" is the game's own spelling
  static int getPanelMaxDeath(const Node* obj);  // the smallest int if there is no panel
  // Gives the panels the depths minDepth, minDepth + 1 and so on, in their present order.
  static void orderPanelDeath(Node* obj, int minDepth);
  // For scripts. The lowest panel of `topObj` gets the depth of the highest one of `baseObj`.
  static void addObjTopObj(Node* topObj, Node* baseObj);

  // ---- lists: scrolling to a row
  static void correctScrollView_Item(Node* showItem);                                             // with an animation
  static void correctScrollItem_GridItem(GridAdapter* grid, const Ref<GridItem_Data>& showData);  // at once

  // ---- positions
  static Vec3 wordPos_to_uiPos(Vec3 wordPos, Camera* uiCamera);  // for scripts; in the coordinates of the camera's node
  static Vec3 copyVector3(Vec3 vector) { return vector; }

  // ---- pictures of a part of the screen, in pixels from the bottom left; `callObj` gets the texture
  // With a file name the picture is also saved as a PNG, and `pathName` is called with its path.
  static Routine CutScreenCapture(int scrX, int scrY, int width, int height, std::string filename, callbackObj callObj,
                                  callbackText pathName);
  // Always saves the picture, under a name with the time, and shows a message about it.
  static Routine CutScreenCapture(int scrX, int scrY, int width, int height, callbackObj callObj,
                                  callbackText pathName);

  // ---- text input. If the player cancels it, `left` gets what was typed until then
  static void showInput(const std::string& title, const std::string& str, int maxLength, callbackText obj,
                        callbackText left = {});
  static std::string openFileDialog() { return ""; }  // phones have no such dialog

  // ---- writing to the log
  static void FindGameObject();                   // for scripts; the names of all topmost nodes
  static void printGameObjects(const Node* obj);  // for scripts
};

}  // namespace game
