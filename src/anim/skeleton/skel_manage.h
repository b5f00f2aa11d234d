// Figures that a template or a script puts on the screen without a paint node.
#pragma once
#include "anim/skeleton/action_group.h"
#include "engine/figure/skel_view.h"

namespace game {

// Four built-in models, for scripts. They are only available after init().
class SkelManage {
 public:
  enum SkelType { role, effect, Monster, Resource };
  static inline std::string dirName = "Skel/";
  static inline Array<std::string> skelStrs = {"Model_ADV", "Effect", "MonsterModel", "Mos_Resource"};

  static void init();
  static Ref<SActionGroup> getSkelData(SkelType type);       // the next of the model's twenty copies, in turn
  static Ref<SActionGroup> getSkeletionData(SkelType type);  // for scripts; the first of them

  // ---- on any figure
  static void setSkin(SkelView* view, const std::string& skinname);
  static void setAni(SkelView* view, const std::string& aniName, bool isloop);
  static void setAni(SkelView* view, int index, const std::string& aniName, bool isloop);  // on track `index`
  static void addAni(SkelView* view, const std::string& aniName, bool isloop, float delay);
};

// Draws a figure on the node of a panel at the panel's place in the drawing order.
class SkelPanel : public Component {
 public:
  Ptr<SkelView> animation;

  void onCreate() override { animation = node->get<SkelView>(); }
  void onFrame() override;
};

}  // namespace game
