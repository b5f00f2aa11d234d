// An animation group: one file with the images it cuts from, modules, frames and actions. Read once, shared by all
// players of the file.
#pragma once
#include "anim/groups/group_file.h"
#include "engine/draw/texture.h"

namespace game {

class PaintNode;

struct Format : Record {};  // whoever opens a group may name some; they choose nothing

class ActionGroup : public GroupFile {
 public:
  // Looks in "spriteH/", then in "sprite/". A missing or damaged file leaves one line in the log and an empty group,
  // which draws nothing.
  ActionGroup(const std::string& path, bool enableFreeRotate, bool longImageArray, bool smooth = false,
              Array<Ref<Format>> formats = {});
  void reload();  // a damaged file leaves everything as it was

  bool suituflag = false;  // sui tu: single pictures. From "sprite/"; the scene puts them on its shared atlas
  bool newflag = false;    // the last player to take the group was the first

  // ---- pictures
  // What the node draws the module from: the scene's atlas, where the module then knows its place, or the image.
  Ref<Texture> getTex(PaintNode* paintNode, Module& module);
  Ref<Texture> getTex1(PaintNode* paintNode, Module& module);  // the same, but nothing is loaded or packed
  bool drawsFromAtlas(const PaintNode* paintNode) const;
  void removetex();     // gives up its images; they are loaded anew when next drawn
  void forgetImages();  // the same, but the shared ones stay at hand for others

  // ---- images that several groups share, by path without ".png"
  static Ref<Texture> getTextureFromBuffer(const std::string& key, ActionGroup* actionGroup = nullptr);
  static Ref<Texture> getTextureFromNoBuffer(const std::string& key);  // one that isn't shared
  static void delTextureFromBuffer(const std::string& key);
  static void releaseUnused();  // those that no group shows
  static void cleartexlist();   // for scripts

 private:
  void read(JavaReader& in);
  void load();
};

}  // namespace game
