// A person on the map: her figure, her job, and what she does while nobody needs her.
#pragma once
#include "anim/skeleton/spaint_node.h"
#include "restaurant/actors/role.h"

namespace game {

class JiaJu;
class Label;
struct StaffBean;

class People : public Role {
 public:
  // ---- kinds (`bigkind`); a girl's is her work type
  static constexpr int PPK_ = 0;              // not yet at work
  static constexpr int PPK_CHUSHI = 1;        // cook
  static constexpr int PPK_FUWUYUAN = 2;      // waitress
  static constexpr int PPK_CHUANDANYUAN = 3;  // hands out leaflets in the street
  static constexpr int PPK_ERLOU = 7;         // rests on the upper floor

  // ---- making: create, setbean, iinit
  void create(int id, MapLayer* mapLayer, Node* target) override;
  void setbean(const Ref<StaffBean>& b);
  void iinit(int k, int sk, int cx, int cy, int mx);  // kind, design, cell, direction
  void gaihang(int nbk);                              // "changes her trade"

  // ---- looks
  void setCloth(int id);          // the skin of her body
  void addCloth(int k, int id);   // over it: 2 clothes, 3 hat, 4 glasses; -1 for none
  void resetcloth();              // all as her record says
  void setEmo(int time, int id);  // an expression for so many ticks; 0: until the next one
  int getNowAction() const;
  void setdepth(int v) override;
  void setAlpha(int v) override;
  void checkrect();  // while the upper floor is shown, it hides her or her name

  // ---- a tick: first everybody thinks, then everybody moves
  void logic();
  bool exMove() override;

  // ---- ways
  void walkto(int cx, int cy);  // on her floor, through its doors; without a way she gets `zhaobudao`
  void shanto1(int sx, int sy) { putOnCell(sx, sy); }  // shan, "flash": she is there at once
  void setDirectByJiaJu(const JiaJu& jjfrom);
  int getneiwai() const;  // nei wai, "inside, outside": `inRestaurant` or `onStreet`

  Ref<StaffBean> ppbean;
  Ptr<SPaintNode> spaintnode;  // her figure
  Ptr<Widget> yingzi;          // shadow
  Ptr<Node> nameroot;
  Ptr<Label> namelabel;
  Ptr<JiaJu> chushidechufang;  // a cook's stove
  int menrdmpoint = 0;         // which of a door's two lanes she takes
  int nowAction = -1;
  int emoTime = 0;

 private:
  enum class Idle { arriving, deciding, standing, settingOut, strolling, pausing };
  void idle();
  void decide();
  void idleAs(Idle next);
  bool isExhausted() const;
  void setAction();

  Idle aista = Idle::arriving;
  int waitDelay = 0;            // ticks in this state
  int rotx = 0, zbvisible = 0;  // her figure is mirrored, seen from behind
};

}  // namespace game
