// A figure with a single view: girls in dialogs, visitors, effects. The owner calls logic() to make it move.
#pragma once
#include "anim/dolls/a_player.h"
#include "anim/placing.h"
#include "anim/skeleton/layers.h"
#include "anim/skeleton/ui_skel_node.h"

namespace game {

class APaintNodeSkel : public Component {
 public:
  void create1(Node* parent, const std::string& atlas, const std::string& model);
  void createft(Node* parent, const std::string& atlas, const std::string& model);  // for fights, in half the size
  // A girl in a dialog.
  void create1(Node* parent, int schemeGroup = 0, int scheme = 0, int action = 0, int outlinePlace = 0);
  // The same, with weapons.
  void create2(Node* parent, int schemeGroup = 0, int scheme = 0, int action = 0, int outlinePlace = 0);
  // A girl as large as on the map.
  void create5(Node* parent, int schemeGroup, int scheme, int action, int outlinePlace);
  void create1(Node* parent, Ref<APlayer> player, int outlinePlace) { create5(parent, 0, 0, 0, outlinePlace); }
  void clear();  // removes the model from the cache

  // ---- clothes. The numbers of layers are those of `Layers`.
  void setmodscheme(int layer, int id);  // sets the body, which takes off everything else
  void addmodscheme(int layer, int id);  // puts a layer on; -1 changes nothing
  void setSkin(int skinid, int layer) { setSkin(Layers::skinName(Layers::body, skinid), layer); }
  void setSkin(const std::string& skin, int layer);
  void addSkin(int layer, int skinid);
  void addSkin(const std::string& skin, int layer);
  void addSkin00(const std::string& skin, int layer) { zhengmian->wearCopies(skin, layer, "_zheng"); }  // for scripts
  // for scripts
  bool slotisclothtype(const std::string& name, int layer) const { return Layers::hasSlot(layer, name); }

  // ---- playing
  void playAction(int id, bool loop);  // doesn't restart the action that is already playing
  void playActionForce(int id, bool loop) { force(id, loop, 0); }
  void playActionForce2(int id, bool loop) { force(id, loop, 1000); }  // in front of everything near
  void playAction2(const std::string& idname, bool loop);
  void logic();
  void logic(float delta);
  void addEvent(const Thing* owner, std::function<void(std::string, int, std::string)> handler);
  void Complete(std::string action) { isCurrEnd = isCurrEnd || zhengmian->visible(); }
  bool isCurrEnd = false;  // whether the action has come to its end since it was started

  // ---- looks
  void setdepth(int depth);
  void setAlpha(int alpha);  // 0 to 255
  void setColor(Vec3 colour);
  void setShader(const std::string& name);
  std::string gettempstring() const { return logPatchMark(); }  // for scripts

  Ptr<UISkelNode> zhengmian;
  Ref<AnimationState> zhengstate;
  Ref<SActionGroup> sag;
  std::string attachname, modelname;
  Array<std::string> skinname = Array<std::string>(4);  // body, clothes, hat, glasses
  std::string shader;
  bool isloop = false;  // the `loop` of the last forced or named play
  int nowAction = -1;
  float alphavalue = 255;

 private:
  void build(Node* parent, const Ref<SActionGroup>& group, float scale);
  void start(bool loop);
  void force(int id, bool loop, int depth);
};

}  // namespace game
