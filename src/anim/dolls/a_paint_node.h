// Draws a paper doll with a fixed number of parts. Created from the template "Prefabs/vapaintnode". Its owner calls
// logic() for each step.
#pragma once
#include "anim/dolls/a_player.h"
#include "anim/placing.h"
#include "engine/draw/picture.h"

namespace game {

class APaintNode : public Component {
 public:
  static constexpr int kParts = 25;  // further parts of a frame aren't drawn

  // ---- set-up. For an outline, copies with an `outlinePlace` of 1 to 4 are shifted by two pixels; 0 isn't shifted.
  void create1(Node* parent, Ref<APlayer> player, int outlinePlace);
  // Creates its own `APlayer`.
  void create1(Node* parent, int schemeGroup, int scheme, int action, int outlinePlace);

  // ---- drawing
  void logic();  // plays one step of `actionid`
  void setFrameSpr(int currActionId, int currentFrameID);

  // ---- looks
  void setdepth(int depth);
  void setAlpha(int alpha);  // 0 to 255
  void setShader(const std::string& name);
  void reset();  // moves every picture back to its joint
  void refresh();
  std::string gettempstring() const { return logPatchMark(); }  // for scripts

  List<Ptr<Widget>> modlist;   // the joints, back to front
  List<Ptr<Picture>> texlist;  // the picture below each
  Ref<APlayer> agdata;
  Ref<AActionGroup> aag;
  Ref<Texture> frametex;
  int actionid = 0, frameid = 0;
  std::string shader;

 private:
  void addPart();
  Ref<AModule> variantAt(const AFrame& frame, int place) const;
  void cut(Picture& picture, const AModule& module) const;
};

}  // namespace game
