// che, "vehicle": one that is parked behind the house, or drives off with a girl and a take-out order.
// Vehicle and rider are one figure: its actions show the one or the other vehicle, with her or without.
#pragma once
#include "restaurant/actors/role.h"

namespace game {

class Particle2D;
class SPaintNode;

class Che : public Role {
 public:
  static constexpr std::array cheduiying = {3, 0, 1, 2, 4, 0};  // its `smallkind`, by the vehicle's template

  // ---- making and looks
  void create(int id, MapLayer* mapLayer, Node* target) override;
  void iinit(int kind, int subKind, int otherKind);  // otherKind: its parking place
  void setCloth(int layer, int id);
  void setCloth(int layer, const Ref<StaffBean>& girl);
  void addCloth(int layer, int id);
  void setdepth(int depth) override;

  // ---- parking and leaving, as the vehicle of that template
  void gohome(int vehicle, bool flag);
  void gogogo(const Ref<StaffBean>& girl, int vehicle);
  std::string getdhtext() const;  // what she says on the way

  // ---- each tick
  bool exMove() override;
  void logic();
  void setSta(int state) { sta = state; }

  // ---- for scripts. luxiang yong, "for filming": the view follows it to the end of the lane
  void setluxiangyongflag(bool on) { luxiangyongflag = on; }
  void dispear();
  void clearpath();
  void onFrame() override;

  Ptr<SPaintNode> spaintnode;
  int lastAction = 0, nowAction = 0;
  Ptr<Node> yingzi;            // holds its shadow ...
  Ptr<Particle2D> lizi;        // "particles": the stars of the finest vehicles
  Ptr<PaintNode> paintnodeex;  // ... which is this
  bool luxiangyongflag = false;
  bool gogogoflag = false;  // it is on its way

 private:
  void dressRider();
  void speak();
  int wantedAction() const;
  void setAction();
};

}  // namespace game
