// An animation group read for meshes: each image has a material, each module a region of it.
#pragma once
#include "anim/groups/group_file.h"
#include "anim/mesh/mesh_group.h"

namespace game {

class DovPlayerr;

struct DovSys {
  static constexpr int FRAME_PER_MM = 50;       // milliseconds in one tick
  static constexpr bool ENABLE_AVATAR = false;  // modules carry a level
  static constexpr bool DEFAULT_ENABLE_FREE_ROTATE = false;
  static inline const std::string imageSuffix = ".png";
};

struct DovModule : Module {
  void read(int number, JavaReader& in, const GroupFile& data, bool longImageArray = false);
  void setTextureRegion(Ref<TextureRegion> region) { textureRegion = region; }
  void clear() { textureRegion = image = nullptr; }

  byte level = 0;
  Ref<TextureRegion> textureRegion;  // none unless it is a part of an image
  Ref<TextureRegion> image;          // the whole
};

struct DovFrame : Frame {
  using Areas = Array<Ref<DovCollisionArea>>;

  static Ref<DovFrame> create(Ref<DovModule>, Vec2) { return make<DovFrame>(); }
  void read(int number, JavaReader& in, const GroupFile& datas);
  void clear() { *this = *make<DovFrame>(); }

  // ---- painting: one whole pass. Nothing of a group without free rotation shows unless it is forced.
  void paint(Ref<MeshGroup> mesh) const { paintFrame(mesh, false, 1); }
  void paintFrame(Ref<MeshGroup> mesh, bool centerRotate) const { paintFrame(mesh, centerRotate, 1); }
  void paintFrame(Ref<MeshGroup> mesh, float scale) const { paintFrame(mesh, false, scale); }
  void paintFrame(Ref<MeshGroup> mesh, bool centerRotate, float scale) const;
  void paintFrame(Ref<MeshGroup> mesh, float playerRotate, bool centerRotate, float scaleX, float scaleY) const;
  void paintFrame(Ref<MeshGroup> mesh, float playerRotate, bool centerRotate, bool forceRotate, float scaleX,
                  float scaleY) const;

  // ---- areas
  Ref<DovCollisionArea> getRectangle() const { return bounds(); }                      // as it is now
  Ref<DovCollisionArea> getCollisionArea(int index) const { return collides[index]; }  // for scripts
  Areas getCollisionAreas() const { return collides; }
  Areas getCollisionAreas(int start, int end) const;  // both included
  Areas getCollisionAreas(int type) const;
  Ref<DovCollisionArea> getRandomCollisionArea() const;       // for scripts; none if it has none
  Vec2 getCollisionAreaCenter(int index, float angle) const;  // for scripts; turned clockwise about the frame's origin

  // ---- moved copies of them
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

  bool freelyRotated_ = false;  // as its file lies
};

struct DovAction : NAction {
  Ref<DovFrame> getFrame(int frameIndex) const;  // none, and a line in the log, outside the action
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
  // Looks in "sprite/", then in "spriteH/". A missing or damaged file leaves one line in the log and an empty group.
  DovActionGroup(const std::string& path, bool enableFreeRotate, bool smooth = false, bool longImageArray = false);
  void clear();  // its images stay at hand for others
  std::string toString() const;

  // ---- for whoever wants to keep track of its players
  void addPlayer(Ref<DovPlayerr> player);  // for scripts
  void removePlayer(Ref<DovPlayerr> player);

  // ---- built-in pictures by name, counted; a group that is cleared lets go of those named like its images
  Ref<Texture> getTextureFromBuffer(const std::string& key);
  static void clearAll();

  Array<Ref<Look>> material;  // of each image
  bool isSprite = false;      // from "sprite/"
  bool cleared = false;
  int loadedIndex = -1;  // where the last built-in picture was found; -1: it had to be loaded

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
