// The player lifts a girl, carries her, and puts her down at another job (lin, "to lift"). The finger carries a copy of
// her. After the drop the copy stays there until the server has replied, whatever the player touches meanwhile, and the
// girl herself is hidden there.
#pragma once
#include "engine/core/core.h"
#include "engine/core/part.h"
#include "engine/scene/values.h"

namespace game {

class JiaJu;
class LinNode;
class LinTip;
class MapLayer;
class Role;
struct StaffBean;

class MapLifting : public Part {
 public:
  explicit MapLifting(MapLayer& map) : map(map) {}

  // Lifts the girl under this point, given in the world's coordinates and in those of the layer. Returns whether the
  // player holds somebody now.
  bool onPressInOwnLin(Vec3 position1, Vec3 position);
  void linovertest(Vec3 position1);  // puts the girl down here, if there is a job for her close to this point
  void putLiftedBack();

  // Whether the player is carrying the girl, or has put her down and the server hasn't replied yet. Her figure only
  // follows her record afterwards.
  bool isInHand(const StaffBean& girl) const;

  Ptr<LinNode> linnode;  // the copy that the player carries of `selectpp` or `selectmm`; null if nobody is lifted
  bool lintipoverflag = false;  // the player has switched off the warning before a cook is lifted

 private:
  bool lift(Role& girl, Vec3 position);
  void creatlinnode(const Ref<StaffBean>& girl, Vec3 position);
  void showlintip();
  void linluo(int ring, int dx, int dy, int cellX, int cellY, int worktype);  // luo, "to come down"
  JiaJu* getChuFangByXY(int x, int y) const;
  int jobOnCell(int x, int y) const;

  MapLayer& map;
  Ptr<LinTip> lintip;
};

}  // namespace game
