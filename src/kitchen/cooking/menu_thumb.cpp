/*
 * Draws the dish held by a stove or a cabinet, and moves a star to the experience bar. initWidget
 * has to find the widgets first; setDishBean then picks the dish from the piece of furniture, and
 * setStar and setText write what goes with it. After that, an update rewrites just the text. The
 * star grows, flies to its goal and destroys its own node once it has faded.
 */
#include "kitchen/cooking/menu_thumb.h"

#include "defs/server_time.h"
#include "engine/motion/sequence.h"
#include "engine/motion/tween.h"
#include "kitchen/stove.h"
#include "player/storage_dish_bean.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- the thumbnail

void MenuThumb::initWidget() {
  constexpr int iconSize = 95;
  // A second call would add another paint node, so the flag lets the set-up run once.
  if (isInit) return;
  isInit = true;
  label = node->child<Label>("ShowText/Label");
  item_Star = node->child("star");
  item_Star_label = item_Star->child<Label>("starLabel");
  paintNode = PrefabLoader::addUIDovPlayer(node.get(), false);
  paintNode->setShowRectLimit(iconSize);
  UIUntils::initPlayerNode(paintNode, Statics::TYPE_STORAGE_DISH, 0);
}

void MenuThumb::onStart() {
  constexpr int plain = 6, onStar = 27;  // text styles
  UIUntils::setLabelEffect(label.get(), plain, 24);
  UIUntils::setLabelEffect(item_Star_label.get(), onStar, 30);
}

void MenuThumb::setDishBean(Ptr<JiaJu> piece) {
  kitchen = piece;
  if (!kitchen) return;
  // If neither case applies, dishBean keeps its former value, and that dish is drawn again.
  if (cookingOf(kitchen) || researchOf(kitchen))
    dishBean = kitchen->caibean;
  else if (kitchen->bigkind == JiaJu::JJK_CHUGUI_FEIQI && kitchen->storageDishBean)
    dishBean = kitchen->storageDishBean->dishBean;
  if (dishBean) paintNode->setActionFrame(dishBean->getFoodType(), dishBean->getMonitorID());
  paintNode->setDepth(3);
  paintNode->node->setPosition({0, 0, 13});
  setStar();
  setText();
}

void MenuThumb::setStar() {
  item_Star->setActive(bool(dishBean));
  if (dishBean) item_Star_label->setText(std::to_string(dishBean->getStar()));
}

void MenuThumb::setText() {
  if (!kitchen) return;
  if (kitchen->bigkind == JiaJu::JJK_CHUGUI_FEIQI)
    return label->setText("x" + std::to_string(kitchen->storageDishBean ? kitchen->storageDishBean->getSum() : 0));
  if (kitchen->bigkind != JiaJu::JJK_CHUFANG) return label->setText("0");
  // A stove without a task is shown with no time left.
  label->setText(UIUntils::timeText(kitchen->task ? kitchen->task->finishTime - ServerTime::now() : 0));
}

// ---- the star

void MenuExp_Bullet::init() {
  BaseBullet::init();
  sprite = node->get<Sprite>();
  tweenAlpha = node->get<AlphaTween>();
  tweenScale = node->get<ScaleTween>();
}

void MenuExp_Bullet::attackTarget(Node* goal) {
  node->setScale(0.2f);
  Sequence::on(this).scale(node.get(), 1, 0.3f).moveInWorld(node.get(), goal->worldPosition(), 1).call([this] {
    hitedTarget();
  });
}

void MenuExp_Bullet::hitedTarget() {
  BaseBullet::hitedTarget();
  // Set before the fade starts, so that its end can't be missed. The scaling isn't waited for.
  tweenAlpha->finished.set(this, [this] { destroy(node.get()); });
  tweenAlpha->play();
  tweenScale->play();
}

}  // namespace game
