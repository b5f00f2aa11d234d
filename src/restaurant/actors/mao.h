// mao, "cat": a girl in her other form. She does no work, and stays on her floor.
#pragma once
#include "restaurant/actors/role.h"

namespace game {

class APaintNodeSkelT;
class Widget;
struct StaffChatDefBean;

class Mao : public Role {
 public:
  // Greets, is patted, takes a potion, is lifted, is put down, does a trick; vanishes, appears.
  static constexpr int STA_DAZHAOHU = 7, STA_MOUTOU = 8, STA_CHIYAO = 9, STA_LIN = 10, STA_DIAO = 11, STA_RDM = 89;
  static constexpr int STA_SHANMEI = 1000, STA_SHANYOU = 1001;

  // ---- mao.cpp: making and looks
  void create(int id, MapLayer* mapLayer, Node* target) override;
  void iinit(int k, int sk, int ok, const Ref<StaffBean>& ppbean);
  void setCloth(int k);
  void xianshen(bool flag);
  void setdepth(int v) override;
  void setAlpha(int v) override;
  void setSelect(bool gf) override;
  void onDestroy() override;
  static APaintNodeSkelT* newFigure(Node* parent);

  // ---- mao.cpp: a tick
  void logic();
  void ai110();  // she stands, strolls, and now and then does a trick
  bool exMove() override;
  void setAction();
  void setSta(int s) { sta = s; }
  void setSta2(int s) { sta = s, mmsta = 1; }

  // ---- mao.cpp: ways, as those of `People`
  void walkto(int cx, int cy);
  void runto(int sx, int sy);
  void clearpath();
  void shanto(int sx, int sy, bool toupflag);
  void shanto1(int sx, int sy) { putOnCell(sx, sy); }
  void shanto2(int sx, int sy);
  int getneiwai() const;

  // ---- mao.cpp: she talks only when a script makes her
  void dhlogic();
  bool setduihuapao(bool v, int bqk, int bq, int maxValue);
  Ref<StaffChatDefBean> getdhtext() const;

  // `aista`: how she passes the time.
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

  int mmsta = 0;  // 1: she is led; 0: she passes the time
  int aista = released;
  int waitDelay = 0;          // ticks in that state, or left of a trick
  int randomactiondelay = 0;  // ticks since her last trick
  int rdmindex = 0;           // which one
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
