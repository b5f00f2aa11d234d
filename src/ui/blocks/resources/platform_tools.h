// Small operations on the tree that every screen uses, and the look-up of resource files.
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
  static void clearChild(Node* itemParent);  // at the end of the frame
  static void clearChildImmediate(Node* itemParent, bool isClearInActiy);
  static Node* setPresent(Node* parent, Node* go);  // into `parent`, at its origin
  // for scripts; all meshes at and below its node become one, on that node
  static void combineMesh(Component* component);

  // Destroys what a field holds, a component without its node, and empties the field. What lies below a node goes with
  // it anyway: these are for what has been handed elsewhere.
  template <class T>
  static void DestroyMonoRef(Ptr<T>& thing) {
    destroy(std::exchange(thing, nullptr).get());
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
  static int getPanelMaxDeath(const Node* obj);          // the least int if there is no panel
  static void orderPanelDeath(Node* obj, int minDepth);  // minDepth, minDepth + 1, ... in their present order
  // for scripts; its lowest panel joins the highest one of `baseObj`
  static void addObjTopObj(Node* topObj, Node* baseObj);

  // ---- lists: brings a row into view
  static void correctScrollView_Item(Node* showItem);                                             // gliding
  static void correctScrollItem_GridItem(GridAdapter* grid, const Ref<GridItem_Data>& showData);  // at once

  // ---- places
  static Vec3 wordPos_to_uiPos(Vec3 wordPos, Camera* uiCamera);  // for scripts; as the camera's node counts
  static Vec3 copyVector3(Vec3 vector) { return vector; }

  // ---- a part of the screen, in pixels from the bottom left; `callObj` gets the texture
  // With a file name it is also saved as a PNG, and `pathName` hears where.
  static Routine CutScreenCapture(int scrX, int scrY, int width, int height, std::string filename, callbackObj callObj,
                                  callbackText pathName);
  // Always saved, named by the time; the player is told.
  static Routine CutScreenCapture(int scrX, int scrY, int width, int height, callbackObj callObj,
                                  callbackText pathName);

  // ---- asking the player. `left` gets what he had typed if he confirms nothing
  static void showInput(const std::string& title, const std::string& str, int maxLength, callbackText obj,
                        callbackText left = {});
  static std::string openFileDialog() { return ""; }  // phones have none

  // ---- into the log
  static void FindGameObject();                   // for scripts; the names of all topmost nodes
  static void printGameObjects(const Node* obj);  // for scripts
};

}  // namespace game
