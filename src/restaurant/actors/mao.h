// mao, "cat": a girl in her other form. She does no work, and stays on her floor.
#pragma once
#include "restaurant/actors/role.h"

namespace game {

class APaintNodeSkelT;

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

  // ---- mao.cpp: a tick
  void logic();
  bool exMove() override;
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

  int mmsta = 0;  // 1: she is led; 0: she passes the time
  bool selectflag = false;
  Ptr<APaintNodeSkelT> spaintnode;
  Ptr<Node> yingzi;
};

}  // namespace game
