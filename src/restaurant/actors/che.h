// che, "vehicle": it is parked behind the house, or drives off with a girl and a take-out order. Vehicle and girl are
// drawn as one figure, which has an action for each vehicle, with the girl and without her.
#pragma once
#include "restaurant/actors/role.h"

namespace game {

class Particle2D;
class SPaintNode;

class Che : public Role {
 public:
  // Index: the vehicle's template id. Value: its `smallkind`.
  static constexpr std::array cheduiying = {3, 0, 1, 2, 4, 0};

  // ---- creation and appearance
  void create(int id, MapLayer* mapLayer, Node* target) override;
  void iinit(int kind, int subKind, int otherKind);  // otherKind: index of its parking bay
  void setCloth(int layer, int id);
  void setCloth(int layer, const Ref<StaffBean>& girl);
  void addCloth(int layer, int id);
  void setdepth(int depth) override;

  // ---- parking and leaving. `vehicle` is a template id
  void gohome(int vehicle, bool flag);
  void gogogo(const Ref<StaffBean>& girl, int vehicle);
  std::string getdhtext() const;  // what the girl says on the way

  // ---- each tick
  bool exMove() override;
  void logic();
  void setSta(int state) { sta = state; }

  // ---- for scripts. luxiang yong, "for filming": the view follows the vehicle to the end of the lane
  void setluxiangyongflag(bool on) { luxiangyongflag = on; }
  void dispear();
  void clearpath();
  void onFrame() override;

  Ptr<SPaintNode> spaintnode;
  int lastAction = 0, nowAction = 0;
  Ptr<Node> yingzi;            // the node of the shadow
  Ptr<Particle2D> lizi;        // "particles": the stars of the finest vehicles
  Ptr<PaintNode> paintnodeex;  // the picture of the shadow
  bool luxiangyongflag = false;
  bool gogogoflag = false;  // the vehicle is on its way

 private:
  void dressRider();
  void speak();
  int wantedAction() const;
  void setAction();
};

}  // namespace game
