// An animation group: one file with the images it cuts from, modules, frames and actions. Read once, shared by every
// `Playerr` that plays the file.
#pragma once
#include "anim/groups/group_file.h"
#include "engine/draw/texture.h"

namespace game {

class PaintNode;

struct Format : Record {};  // can be passed when a group is opened, but has no effect

class ActionGroup : public GroupFile {
 public:
  // Reads the file from "spriteH/", else from "sprite/". If it is missing or damaged, this is logged, and the group is
  // empty and draws nothing.
  ActionGroup(const std::string& path, bool enableFreeRotate, bool longImageArray, bool smooth = false,
              Array<Ref<Format>> formats = {});
  void reload();  // if the file is damaged, the group stays as it was

  // sui tu: single pictures. True if the file comes from "sprite/"; the scene puts its images on the shared atlas.
  bool suituflag = false;
  bool newflag = false;  // true until a second `Playerr` uses the group

  // ---- pictures
  // Returns the texture that the node draws the module from. This is the scene's atlas, and the module gets its
  // position there, or else the module's image.
  Ref<Texture> getTex(PaintNode* paintNode, Module& module);
  Ref<Texture> getTex1(PaintNode* paintNode, Module& module);  // the same, but nothing is loaded or packed
  bool drawsFromAtlas(const PaintNode* paintNode) const;
  void removetex();     // releases its images; they are loaded again when next drawn
  void forgetImages();  // the same, but shared images stay loaded for other groups

  // ---- images that several groups share, by path without ".png"
  static Ref<Texture> getTextureFromBuffer(const std::string& key, ActionGroup* actionGroup = nullptr);
  static Ref<Texture> getTextureFromNoBuffer(const std::string& key);  // loads an image that isn't shared
  static void delTextureFromBuffer(const std::string& key);
  static void releaseUnused();  // releases the images that no group uses
  static void cleartexlist();   // for scripts

 private:
  void read(JavaReader& in);
  void load();
};

}  // namespace game
