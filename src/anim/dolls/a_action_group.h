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
  int id = 0;  // index of the slot
  int type = MODULE_BASE;
  int x = 0, y = 0, width = 0, height = 0;  // in the image, from its top left
  int refX = 0, refY = 0;                   // the joint about which it turns, from the module's own top left
  float halfW = 0, halfH = 0;
  int imgIndex = 0, boneParentNodeID = 0;  // from the file; not used
  Array<Ref<AModule>> scheme;              // the variants of a slot

  void read(int number, JavaReader& in, const AActionGroup& data);
};

struct AFrame : Record {
  int id = 0;
  float rotateAngle = 0, transparency = 1, frameScaleX = 1, frameScaleY = 1;  // from the file; not used

  // ---- the placed slots, back to front. Each list has one entry for each of them.
  Array<Ref<AModule>> modules;
  Array<float> locx, locy;  // position of the joint, y down
  Array<int> paintMode;
  Array<float> moduleFreeRotate;    // clockwise
  Array<float> moduleTransparency;  // anything but 1 hides it
  Array<float> moduleScaleX, moduleScaleY;

  void read(int number, JavaReader& in, const AActionGroup& datas);
};

struct AAction : Record {
  int id = 0;
  Array<Ref<AFrame>> frames;
  Array<int> lastTime;  // how long each frame is shown, in steps

  void read(int number, JavaReader& in, const AActionGroup& data);
};

struct AScheme : Record {
  static constexpr int kEmpty = -1;
  std::string name = "新方案";
  Array<int> schemes;  // the variant for each slot, or kEmpty

  void read(JavaReader& in, int size);
};

struct ASchemeGroup : Record {
  std::string name;
  Array<Ref<AScheme>> schemes;

  void read(const AActionGroup& data, JavaReader& in);
};

class AActionGroup : public Record {
 public:
  static constexpr int kMarkSlot = 46;  // frames can't hide this slot; an `APlayer` does, until a script shows it

  // Returns the cast of "models0.tim", which is read at the first call. If the file is missing or damaged, this is
  // logged, and the cast is empty and draws nothing.
  static Ref<AActionGroup> allPeople();

  // Both throw on a damaged file.
  void read1(JavaReader& in);  // always uses the image "models0_0", whatever names the file has
  void read(JavaReader& in);

  // Returns the variants of a scheme; empty if there is no such scheme.
  Array<int> getScheme(int group, int id) const;
  Array<int> getScheme(int id) const;
  Array<int> getScheme(const std::string& name) const { return getScheme(5); }
  Ref<Texture> gettexbyid(int id) const { return tex[id]; }  // for scripts

  Array<std::string> imgPath;
  Array<Ref<Texture>> tex;
  Ref<Texture> aTexture;  // the texture that all parts are cut from: the first image, or the scene's atlas
  Rect texrect;           // where that image lies on the atlas, from the bottom left; empty if it isn't there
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
