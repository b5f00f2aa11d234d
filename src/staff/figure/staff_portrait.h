// A girl who stands large on a card or in a dialog: alive, and in the clothes that she shows. The node is the place of
// her feet.
#pragma once
#include "engine/scene/routine.h"
#include "staff/figure/layer_model_proxy.h"

namespace game {

class StaffPortrait : public Component {
 public:
  // False if there is no portrait of her. She enters in the next frame, in place of who stood there before.
  bool show(const Ref<StaffBean>& girl);

  float size = 50;  // that in her room
  int depth = 0;

 private:
  struct Look {
    std::string path;
    std::array<int, 3> costumes;  // -1 for one that she doesn't show
    bool operator==(const Look&) const = default;
  };

  static Look lookOf(const Ref<StaffBean>& girl);
  LayerModelProxy* addFigure(const Ref<StaffBean>& girl);
  Routine letEnter(Ptr<LayerModelProxy> figure);
  void sendAwayAllBut(const Node* one);

  Look look_;
  Ptr<LayerModelProxy> figure_;  // of the last girl; until she enters, the one before her stands there
};

}  // namespace game
