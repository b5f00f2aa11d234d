// Paper dolls, the "A" family of animations. Each part of a doll is a slot with several variants; a frame places
// slots, and a scheme says which variant a doll shows in each. One file holds the whole cast.
#pragma once
#include "engine/draw/texture.h"
#include "wire/java_reader.h"

namespace game {

class AActionGroup;

// A slot, or one of its variants.
struct AModule : Record {
  enum Type { MODULE_BASE, MODULE_EXTEND };
  int id = 0;  // of the slot
  int type = MODULE_BASE;
  int x = 0, y = 0, width = 0, height = 0;  // in the picture, from its top left
  int refX = 0, refY = 0;                   // its joint, from its own top left
  float halfW = 0, halfH = 0;
  int imgIndex = 0, boneParentNodeID = 0;  // stored, no effect
  Array<Ref<AModule>> scheme;              // the variants of a slot

  void read(int number, JavaReader& in, const AActionGroup& data);
};

struct AFrame : Record {
  int id = 0;
  float rotateAngle = 0, transparency = 1, frameScaleX = 1, frameScaleY = 1;  // stored, no effect

  // ---- the placed slots, back to front; one entry of each list for each of them
  Array<Ref<AModule>> modules;
  Array<float> locx, locy;  // of the joint, y down
  Array<int> paintMode;
  Array<float> moduleFreeRotate;    // clockwise
  Array<float> moduleTransparency;  // anything but 1 hides it
  Array<float> moduleScaleX, moduleScaleY;

  void read(int number, JavaReader& in, const AActionGroup& datas);
};

struct AAction : Record {
  int id = 0;
  Array<Ref<AFrame>> frames;
  Array<int> lastTime;  // how long each shows, in steps

  void read(int number, JavaReader& in, const AActionGroup& data);
};

struct AScheme : Record {
  static constexpr int kEmpty = -1;
  std::string name = "新方案";
  Array<int> schemes;  // the variant for each slot

  void read(JavaReader& in, int size);
};

struct ASchemeGroup : Record {
  std::string name;
  Array<Ref<AScheme>> schemes;

  void read(const AActionGroup& data, JavaReader& in);
};

class AActionGroup : public Record {
 public:
  static constexpr int kMarkSlot = 46;  // its frames can't hide it; players do, until a script shows it

  // The cast of "models0.tim", read at the first call. A missing or damaged file costs one line in the log and gives
  // an empty cast, which draws nothing.
  static Ref<AActionGroup> allPeople();

  // Both throw on a damaged file.
  void read1(JavaReader& in);  // whatever its images are called, they are "models0_0"
  void read(JavaReader& in);

  // The variants of a scheme; none if there is no such scheme.
  Array<int> getScheme(int group, int id) const;
  Array<int> getScheme(int id) const;
  Array<int> getScheme(const std::string& name) const { return getScheme(5); }
  Ref<Texture> gettexbyid(int id) const { return tex[id]; }  // for scripts

  Array<std::string> imgPath;
  Array<Ref<Texture>> tex;
  Ref<Texture> aTexture;  // all parts are cut from it: the first image, or the scene's atlas
  Rect texrect;           // where that image lies on the atlas, from the bottom left; empty if it doesn't
  Array<Ref<AModule>> modules;
  Array<Ref<AFrame>> frames;
  Array<Ref<AAction>> actions;
  Array<Ref<AScheme>> schemes;
  Array<Ref<ASchemeGroup>> groups;

 private:
  void readTables(JavaReader& in);
  void checkSchemes() const;
  void packImage();
};

}  // namespace game
