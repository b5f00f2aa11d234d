// Two small widgets of the kitchen: the thumbnail of a dish, and a star that flies.
#pragma once
#include "ui/blocks/cells/movers.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

class AlphaTween;
class JiaJu;
class Label;
class ScaleTween;
class Sprite;
class UIDovPlayer;
struct DishBean;

// Shows the dish of a stove with the time left, or that of a cabinet with its count. Its template is "Menu/MenuThumb".
class MenuThumb : public GridItem {
 public:
  void initWidget() override;
  void setDishBean(Ptr<JiaJu> piece);
  void setStar();
  void setText();
  void uiUpdate() override { setText(); }

  void onCreate() override { initWidget(); }
  void onStart() override;

  Ptr<Label> label;
  Ptr<UIDovPlayer> paintNode;
  Ptr<Node> item_Star;
  Ptr<Label> item_Star_label;
  Ptr<JiaJu> kitchen;
  Ref<DishBean> dishBean;
  bool isInit = false;
};

// A star that flies to the experience bar of a dish and fades there.
class MenuExp_Bullet : public BaseBullet {
 public:
  void init() override;
  void attackTarget(Node* goal) override;
  void hitedTarget() override;

  Ptr<Sprite> sprite;
  Ptr<AlphaTween> tweenAlpha;
  Ptr<ScaleTween> tweenScale;
};

}  // namespace game
