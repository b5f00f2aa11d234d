// A girl who stands large on a card or in a dialog, animated and in the clothes that she shows. Her feet are at the
// position of the node.
#pragma once
#include "engine/scene/routine.h"
#include "staff/figure/layer_model_proxy.h"

namespace game {

class StaffPortrait : public Component {
 public:
  // Returns false if there is no portrait of the girl. She replaces the girl before at once; the first girl appears one
  // frame later.
  bool show(const Ref<StaffBean>& girl);

  float size = 50;  // 50 is the size in her room
  int depth = 0;

 private:
  struct Look {
    std::string path;
    std::array<int, 3> costumes;  // ids; -1 if no costume of this kind is shown
    bool operator==(const Look&) const = default;
  };

  static Look lookOf(const Ref<StaffBean>& girl);
  LayerModelProxy* addFigure(const Ref<StaffBean>& girl);
  Routine showWhenDecoded(Ptr<LayerModelProxy> figure);
  void replaceOthers();  // shows `figure_` alone

  Look look_;
  Ptr<LayerModelProxy> figure_;  // of the last girl; null if she has no portrait
};

}  // namespace game
