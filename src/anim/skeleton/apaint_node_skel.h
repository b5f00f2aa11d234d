// One figure with one view: girls in dialogs, visitors, effects. Its owner lets the time run by logic().
#pragma once
#include "anim/dolls/a_player.h"
#include "anim/placing.h"
#include "anim/skeleton/layers.h"
#include "anim/skeleton/ui_skel_node.h"

namespace game {

class APaintNodeSkel : public Component {
 public:
  void create1(Node* die, const std::string& attachname, const std::string& modelname);
  void createft(Node* die, const std::string& attachname, const std::string& modelname);  // fights: half the size
  void create1(Node* die, int zuid = 0, int sid = 0, int aid = 0, int wzindex = 0);       // a girl in a dialog
  void create2(Node* die, int zuid = 0, int sid = 0, int aid = 0, int wzindex = 0);       // the same, with weapons
  void create5(Node* die, int zuid, int sid, int aid, int wzindex);  // a girl as large as on the map
  void create1(Node* die, Ref<APlayer> agdata, int wzindex) { create5(die, 0, 0, 0, wzindex); }
  void clear();  // nobody else needs the model

  // ---- what she wears, by `Layers`
  void setmodscheme(int zid, int id);  // body
  void addmodscheme(int zid, int id);  // -1: nothing
  void setSkin(int skinid, int k) { setSkin(Layers::skinName(Layers::body, skinid), k); }
  void setSkin(const std::string& skinname0, int k);
  void addSkin(int k, int skinid);
  void addSkin(const std::string& skinname0, int k);
  void addSkin00(const std::string& skinname0, int k) { zhengmian->wearCopies(skinname0, k, "_zheng"); }  // for scripts
  bool slotisclothtype(const std::string& name, int k) const { return Layers::hasSlot(k, name); }         // for scripts

  // ---- playing
  void playAction(int id, bool loop);  // the one that runs already is not begun anew
  void playActionForce(int id, bool loop) { force(id, loop, 0); }
  void playActionForce2(int id, bool loop) { force(id, loop, 1000); }  // in front of everything near
  void playAction2(const std::string& idname, bool loop);
  void logic();
  void logic(float delta);
  void addEvent(const Thing* owner, std::function<void(std::string, int, std::string)> handler);
  void Complete(std::string action) { isCurrEnd = isCurrEnd || zhengmian->visible(); }
  bool isCurrEnd = false;  // a play has come to its end

  // ---- looks
  void setdepth(int v);
  void setAlpha(int v);  // 0 to 255
  void setColor(Vec3 v);
  void setShader(const std::string& shader);
  std::string gettempstring() const { return loggedSignOfLife(); }  // for scripts

  Ptr<UISkelNode> zhengmian;
  Ref<AnimationState> zhengstate;
  Ref<SActionGroup> sag;
  std::string attachname, modelname;
  Array<std::string> skinname = Array<std::string>(4);  // body, clothes, hat, glasses
  std::string shader;
  bool isloop = false;  // as the last forced or named play was asked for
  int nowAction = -1;
  float alphavalue = 255;

 private:
  void build(Node* die, const Ref<SActionGroup>& group, float scale);
  void start(bool loop);
  void force(int id, bool loop, int depth);
};

}  // namespace game
