// An animation group that is drawn as a mesh. Each image has a material, and each module is a region of its image.
#pragma once
#include "anim/groups/group_file.h"
#include "anim/mesh/mesh_group.h"

namespace game {

class DovPlayerr;

struct DovSys {
  static constexpr int FRAME_PER_MM = 50;       // milliseconds in one tick
  static constexpr bool ENABLE_AVATAR = false;  // whether the file has a level for each module
  static constexpr bool DEFAULT_ENABLE_FREE_ROTATE = false;
  static inline const std::string imageSuffix = ".png";
};

struct DovModule : Module {
  void read(int number, JavaReader& in, const GroupFile& data, bool longImageArray = false);
  void setTextureRegion(Ref<TextureRegion> region) { textureRegion = region; }
  void clear() { textureRegion = image = nullptr; }

  byte level = 0;
  Ref<TextureRegion> textureRegion;  // null unless the module is a part of an image
  Ref<TextureRegion> image;          // the whole image
};

struct DovFrame : Frame {
  using Areas = Array<Ref<DovCollisionArea>>;

  static Ref<DovFrame> create(Ref<DovModule>, Vec2) { return make<DovFrame>(); }
  void read(int number, JavaReader& in, const GroupFile& datas);
  void clear() { *this = *make<DovFrame>(); }

  // ---- painting. Each call is one whole pass. A group without free rotation is only drawn with `forceRotate`.
  void paint(Ref<MeshGroup> mesh) const { paintFrame(mesh, false, 1); }
  void paintFrame(Ref<MeshGroup> mesh, bool centerRotate) const { paintFrame(mesh, centerRotate, 1); }
  void paintFrame(Ref<MeshGroup> mesh, float scale) const { paintFrame(mesh, false, scale); }
  void paintFrame(Ref<MeshGroup> mesh, bool centerRotate, float scale) const;
  void paintFrame(Ref<MeshGroup> mesh, float playerRotate, bool centerRotate, float scaleX, float scaleY) const;
  void paintFrame(Ref<MeshGroup> mesh, float playerRotate, bool centerRotate, bool forceRotate, float scaleX,
                  float scaleY) const;

  // ---- areas
  Ref<DovCollisionArea> getRectangle() const { return bounds(); }                      // computed at each call
  Ref<DovCollisionArea> getCollisionArea(int index) const { return collides[index]; }  // for scripts
  Areas getCollisionAreas() const { return collides; }
  Areas getCollisionAreas(int start, int end) const;  // `start` and `end` included
  Areas getCollisionAreas(int type) const;
  Ref<DovCollisionArea> getRandomCollisionArea() const;       // for scripts; null if the frame has none
  Vec2 getCollisionAreaCenter(int index, float angle) const;  // for scripts; turned clockwise about the frame's origin

  // ---- moved copies of the areas
  static Ref<DovCollisionArea> reformCollisionArea(Ref<DovCollisionArea> area, int offx, int offy);
  static Areas reformCollisionAreas(Areas area, int offx, int offy);
  Ref<DovCollisionArea> getReformedCollisionArea(int index, int offx, int offy) const;  // for scripts
  Areas getReformedCollisionAreas() const { return getReformedCollisionAreas(0, 0); }
  Areas getReformedCollisionAreas(int offx, int offy) const { return reformCollisionAreas(collides, offx, offy); }
  Areas getReformedCollisionAreas(Ref<DovCollisionArea> staffContentArea) const;
  Areas getReformedCollisionAreas(int start, int end, int offx, int offy) const;

  Areas collides;

 private:
  Vec2 cornerOf(size_t place, float turn, bool centerRotate, float scale) const;

  bool freelyRotated_ = false;  // the file's `enableFreeRotate`
};

struct DovAction : NAction {
  Ref<DovFrame> getFrame(int frameIndex) const;  // null if the action has no such frame, which is logged
  Ref<DovFrame> getFrameId(int i) const { return frames[i].as<DovFrame>(); }
  Ref<DovFrame> getLastFrame() const { return frames.last().as<DovFrame>(); }  // for scripts
  // for scripts
  Ref<DovFrame> getFrameByTime(int frameDur) const { return frameAfter(frameDur * FRAME_PER_MM).as<DovFrame>(); }
  void paint(Ref<MeshGroup> mesh) const { getFrameId(0)->paint(mesh); }

  int FRAME_PER_MM = DovSys::FRAME_PER_MM;
};

class DovActionGroup : public GroupFile {
 public:
  DovActionGroup() = default;
  // Reads the file from "sprite/", else from "spriteH/". If it is missing or damaged, this is logged, and the group is
  // empty.
  DovActionGroup(const std::string& path, bool enableFreeRotate, bool smooth = false, bool longImageArray = false);
  void clear();  // its images stay loaded for other groups
  std::string toString() const;

  // ---- a list of `DovPlayerr`s, for callers that want to keep one
  void addPlayer(Ref<DovPlayerr> player);  // for scripts
  void removePlayer(Ref<DovPlayerr> player);

  // ---- built-in pictures by name, with counts of users. A cleared group releases those named like its images.
  Ref<Texture> getTextureFromBuffer(const std::string& key);
  static void clearAll();

  Array<Ref<Look>> material;  // one for each image
  bool isSprite = false;      // whether the file comes from "sprite/"
  bool cleared = false;
  int loadedIndex = -1;  // index where the last built-in picture was found; -1 if it had to be loaded

  static inline int PLAYER_BUFF_SIZE = 16;
  Array<Ref<DovPlayerr>> players = Array<Ref<DovPlayerr>>(PLAYER_BUFF_SIZE);
  int playerBuffIndex = 0;

 private:
  void read(JavaReader& in);
  void loadImage(int i);
  void cut(DovModule& module) const;
  void dropTables();
};

}  // namespace game
