/*
 * Turns ids of dishes, materials and articles into small pictures on the map. Each path ends in
 * `still`, which adds the picture and paints it at once; dishes and articles first look up a table
 * row that chooses the action or frame. The blank icon for a missing row takes the same path, so
 * `item` scales it like the others.
 */
#include "restaurant/effects/icons.h"

#include "defs/numbers/item_types.h"
#include "defs/rows/items.h"
#include "defs/rows/kitchen.h"
#include "engine/core/log.h"
#include "restaurant/actors/bubbles.h"

namespace game::EffectIcons {

PaintNode* still(Node* parent, const std::string& file, int action, int frame) {
  PaintNode* icon = Bubble::addPicture(parent, file, action, frame, {0, 0});
  icon->paint();
  return icon;
}

static PaintNode* blankIcon(Node* parent, const std::string& wanted) {
  Log::warnMissing(wanted);
  return still(parent, "Obj_Dish.bin", 0, -1);
}

static PaintNode* dishIn(Node* parent, const std::string& file, int firstAction, int dishId) {
  const Ref<MenuDefBean> row = rowById(MenuDef::datas, dishId);
  if (!row) return blankIcon(parent, "dish " + std::to_string(dishId));
  // FoodType chooses the action and MonitorID the frame: with `firstAction` 15, a dish of FoodType
  // 2 shows action 17.
  return still(parent, file, firstAction + row->FoodType, row->MonitorID);
}

PaintNode* dish(Node* parent, int dishId) { return dishIn(parent, "Obj_Dish.bin", 0, dishId); }

static PaintNode* iconOfItem(Node* parent, int type, int id) {
  constexpr int dishesAsIngredients = 15;
  // The id is itself the frame here, so no row is looked up.
  if (type == Statics::TYPE_DISH_MATERIAL) return still(parent, "Icon_MainMaterial.bin", 1, id);
  if (type == Statics::TYPE_MENU) return dishIn(parent, "Icon_Dish.bin", dishesAsIngredients, id);
  const Ref<P_ArticleBean> row = P_Article::isArticle(type, id);
  if (!row) return blankIcon(parent, "article " + std::to_string(type) + "_" + std::to_string(id));
  return still(parent, "Icon_Article.bin", row->MonitorID, 1);
}

// The icons are drawn for dialogs. On the map they are shown smaller, since they would cover a table.
PaintNode* item(Node* parent, int type, int id) {
  constexpr float onTheMap = 0.6f;
  PaintNode* icon = iconOfItem(parent, type, id);
  icon->node->setScale(onTheMap);
  return icon;
}

}  // namespace game::EffectIcons
