// che, "vehicle": one that is parked behind the house, or drives off with a girl and a take-out order.
#pragma once
#include "restaurant/actors/role.h"

namespace game {

class SPaintNode;

class Che : public Role {
 public:
  static constexpr std::array cheduiying = {3, 0, 1, 2, 4, 0};  // its `smallkind`, by the vehicle's template

  // ---- che.cpp
  void create(int id, MapLayer* mapLayer, Node* target) override;
  void iinit(int k, int sk, int ok);  // ok: its parking place
  void gohome(int sk, bool flag);
  void gogogo(const Ref<StaffBean>& ppbean, int ok);
  void logic();
  bool exMove() override;
  void setdepth(int v) override;

  Ptr<SPaintNode> spaintnode;
  bool gogogoflag = false;
};

}  // namespace game
