#include "ui/blocks/cells/theme_item.h"

#include "api/feedback.h"
#include "api/restaurant.h"
#include "api/visits.h"
#include "common/installation.h"
#include "engine/touch/touch.h"
#include "model/beans/lists.h"
#include "player/user_bean.h"
#include "text/ctu_tools.h"
#include "text/lan.h"
#include "text/names/trade.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/resources/texture_manager.h"
#include "ui/core/ui_untils.h"

namespace game {

List<Ref<ThemeItem_Data>> ThemeItem_Data::ofShownThemes() {
  Rows<ThemePoolTypeBean> shown;
  for (const auto& theme : ThemePoolTypeDef::datas)
    if (ThemePoolTypeDef::isShow(theme)) shown.add(theme);
  exchangeSort(shown, [](auto& a, auto& b) { return a->Sequence < b->Sequence; });
  List<Ref<ThemeItem_Data>> entries;
  for (const auto& theme : shown) {
    const auto entry = make<ThemeItem_Data>();
    entry->id = entries.size();
    entry->def = theme;
    entries.add(entry);
  }
  return entries;
}

void ThemeItem::initWidget() {
  label_Title = node->child<Label>("Title/Label");
  touch(node.get()).click.set(this, &ThemeItem::onEvent_ClickItem);
  CTUTools::tofan(node.get());
}

void ThemeItem::onStart() { UIUntils::setLabelEffect(node->child<Label>("Title/Label"), 24, 30); }

void ThemeItem::initItem(const Ref<GridItem_Data>& data) {
  temp = data.as<ThemeItem_Data>();
  uiUpdate();
  auto* picture = node->child<Picture>("Texture");
  picture->setTexture(TextureManager::loadImageJpg(PellixStatic::bgRoot + temp->def->bgImg));
  picture->pixelPerfect();
  node->child("Look")->setActive(!temp->isStore);  // in the warehouse a tap shows the player's own pieces instead
  node->child("Flag_New")->setActive(temp->def->Sequence == 0);
}

void ThemeItem::showPrice() {
  const int id = temp->def->Id;
  auto* former = node->child<Label>("Sprite/LabelSourcePrice");
  former->node->setActive(ThemePoolTypeDef::isDiscounted(temp->def));
  former->setText(filled("[s]{0}[/s]", ThemePoolTypeDef::getPrice(id, false)));
  node->child<Label>("Sprite/Label")->setText(std::to_string(ThemePoolTypeDef::getActualPrice(id, false)));
  showCurrencySign(temp->def->currencyType, node->child("Sprite/Coins"), node->child("Sprite/Crystal"),
                   node->child("Sprite/Friend"));
}

void ThemeItem::uiUpdate() {
  const bool isFilled = temp && temp->def;
  node->child("InActivity")->setActive(isFilled && ThemePoolTypeDef::isDiscounted(temp->def));
  if (!isFilled) return;
  showPrice();
  refreshTheme();
}

void ThemeItem::refreshTheme() {
  if (!temp || !temp->def) return;
  const auto pool = ThemePoolTypeDef::getPoolTypeBean(temp->def->Id);
  if (!pool) return label_Title->setText(temp->def->Name);
  const int owned = UserBean::own()->furniture.getThemeModules(pool->Id);
  label_Title->setText(filled("{0} ({1}/{2})", temp->def->Name, owned, pool->ModuleNumbers));
}

void ThemeItem::onEvent_ClickItem(Node*) {
  if (temp->isShop && RestaurantScene::isBeingRearranged())
    return UIHelp::showToast(textOf(StoreText::roomIsRearranged));
  if (const auto choose = temp->callObj; temp->isStore && choose) return choose(this);
  NetSender::sendVisit(temp->def->ShopId, NetSender::VISIT_THEME, 0, {}, false);
}

}  // namespace game
