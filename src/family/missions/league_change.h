// Shown after a contest: the family rises, stays or falls in the leagues. Duan: league; xing0, xing1: all that shows
// the old one and the new one; guang: glow; zi: a text; jiantou: arrow.
#pragma once
#include "anim/skeleton/apaint_node_skel.h"
#include "family/emblems.h"
#include "family/missions/contest_parts.h"

namespace game {

class FamilyTaskLevelChange : public DialogBehaviour {
 public:
  static inline Ptr<FamilyTaskLevelChange> instance;

  // ---- the events of its animation
  void changlv();
  void aniend();

  void onEvent_Click(Node* tapped);

  void onCreate() override;
  void onStart() override;
  void onFrame() override;
  void onDestroy() override;

  Ref<FamilyAvatar> familyAvatar;
  Ptr<FamilyHeadIcon> imgNode0, imgNode1;
  Ptr<Label> duanzi0, duanzi1;
  Ptr<Node> xing0, xing1, guang, zi, title, jiantou;
  Ptr<APaintNodeSkel> paintnode;
  int changetype = 0;  // 1 = up, 0 = as before, -1 = down

 private:
  void showEmblems();
  void startAnimation();
};

}  // namespace game
