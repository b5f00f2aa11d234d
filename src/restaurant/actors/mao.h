// mao, "cat": a girl in the form of a cat. She does no work, and stays on her floor.
#pragma once
#include "restaurant/actors/walker.h"

namespace game {

class APaintNodeSkelT;
struct StaffChatDefBean;

class Mao : public Walker {
 public:
  // Values of `sta`: greets, is patted, takes a potion, is lifted, is put down, does a trick.
  static constexpr int STA_DAZHAOHU = 7, STA_MOUTOU = 8, STA_CHIYAO = 9, STA_LIN = 10, STA_DIAO = 11, STA_RDM = 89;

  // ---- mao.cpp: creation and appearance
  void create(int id, MapLayer* mapLayer, Node* target) override;
  void iinit(int kind, int subKind, int otherKind, const Ref<StaffBean>& girl);
  void setCloth(int skin);
  void xianshen(bool flag) override;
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
  void setSta2(int state) {
    sta = state;
    mmsta = busy;
  }

  // ---- mao.cpp: walking
  void walkto(int cellX, int cellY);
  void runto(int cellX, int cellY);
  bool land() override;  // a cat that appears on cell (0, 0) leaves the map

  // ---- mao.cpp: talking. A cat only talks when a script makes it
  void dhlogic();
  bool setduihuapao(bool shown, int iconAction, int iconFrame, int maxValue);
  Ref<StaffChatDefBean> getdhtext() const;

  int mmsta = free;  // `busy` while the cat does what it has been told to do
  Ptr<APaintNodeSkelT> spaintnode;
  List<Ptr<APaintNodeSkelT>> sguanglist;

 private:
  int wantedAction() const;
  bool isAtEndlessTrick() const;
  void decide();
};

}  // namespace game
