// mao, "cat": a girl in the form of a cat. She does no work, and stays on her floor.
#pragma once
#include "restaurant/actors/role.h"

namespace game {

class APaintNodeSkelT;
class Widget;
struct StaffChatDefBean;

class Mao : public Role {
 public:
  // Values of `sta`: greets, is patted, takes a potion, is lifted, is put down, does a trick; vanishes, appears.
  static constexpr int STA_DAZHAOHU = 7, STA_MOUTOU = 8, STA_CHIYAO = 9, STA_LIN = 10, STA_DIAO = 11, STA_RDM = 89;
  static constexpr int STA_SHANMEI = 1000, STA_SHANYOU = 1001;

  // ---- mao.cpp: creation and appearance
  void create(int id, MapLayer* mapLayer, Node* target) override;
  void iinit(int kind, int subKind, int otherKind, const Ref<StaffBean>& girl);
  void setCloth(int skin);
  void xianshen(bool flag);
  void setdepth(int depth) override;
  void setAlpha(int alpha) override;
  void setSelect(bool selected) override;
  void onDestroy() override;
  static APaintNodeSkelT* newFigure(Node* parent);

  // ---- mao.cpp: each tick
  void logic();
  void ai110();  // the cat stands, strolls, and now and then does a trick
  bool exMove() override;
  void setAction();
  void setSta(int state) { sta = state; }
  void setSta2(int state) {
    sta = state;
    mmsta = 1;
  }

  // ---- mao.cpp: walking. The functions of the same names in `People` have explanations
  void walkto(int cellX, int cellY);
  void runto(int cellX, int cellY);
  void clearpath();
  void shanto(int cellX, int cellY, bool upstairs);
  void shanto1(int cellX, int cellY) { putOnCell(cellX, cellY); }
  void shanto2(int cellX, int cellY);
  int getneiwai() const;

  // ---- mao.cpp: talking. A cat only talks when a script makes it
  void dhlogic();
  bool setduihuapao(bool shown, int iconAction, int iconFrame, int maxValue);
  Ref<StaffChatDefBean> getdhtext() const;

  // Values of `aista`: how the cat passes the time.
  enum Idle {
    released = -1,
    deciding = 0,
    willStand = 1,
    willStroll = 2,
    pausing = 6,
    standing = 11,
    settingOut = 21,
    strolling = 22,
    playing = 110
  };

  int mmsta = 0;  // 1: the cat has been told what to do; 0: it passes the time by itself
  int aista = released;
  int waitDelay = 0;          // ticks in the present `aista`, or ticks that are left of a trick
  int randomactiondelay = 0;  // ticks since the last trick
  int rdmindex = 0;           // index of the trick
  int creatdhdelay = 0;
  int nowAction = 0, lastAction = 0;
  bool selectflag = false, runflag = false;
  bool shanmeiflag = false, shanyouflag = false;
  Ptr<APaintNodeSkelT> spaintnode;
  List<Ptr<APaintNodeSkelT>> sguanglist;
  Ptr<Widget> yingzi;

 private:
  int wantedAction() const;
  bool isAtEndlessTrick() const;
  void decide();
  void idleAs(Idle next);
  void flash();
  void stepTeleport();
};

}  // namespace game
