/*
 * Runs the cells of a strip: finds their parts in the template, fills them from an entry, reports
 * presses and changes their look when the selection moves. initWidget() has to come first, because
 * the other methods use the parts it finds. initItem() then takes over the entry, including a
 * picture that is moved into the cell. A press leaves the look alone and hands the entry's number
 * to the callback; setItemChange() is what changes the look.
 */
#include "ui/blocks/buttons/top_tab_item.h"

#include "device/sound_eventer.h"
#include "engine/touch/collider.h"
#include "engine/touch/touch.h"
#include "ui/blocks/dialogs/tip.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/blocks/resources/prefab_loader.h"

namespace game {

static constexpr int kTabWidth = 164;  // width of a tab in the template
static constexpr float kLower = -4;    // y of tabs that aren't selected
static constexpr int kOverTab = 101;   // depth of the title and the picture on a tab
static constexpr int kOverIconCell = 105;

// ---- tabs

Node* TopTabItem::getTopTabPrefab(IconTable* table) {
  table->padding = {6, 0};
  return PrefabLoader::getPrefab("Unit/TopTab");
}

void TopTabItem::initWidget() {
  obj_TabSelect = node->child<Sprite>("tab_red");
  obj_UnTabSelect = node->child<Sprite>("tab_blue");
  label = node->child<Label>("TabTitle");
  flowerSprite = node->child<Sprite>("flower");
  tipPoint = node->child<TipPoint>("Tip");
  obj_upgradeTip = node->child("upgradeTip");
  label->setDepth(kOverTab);
  flowerSprite->setDepth(kOverTab);
  touch(node.get()).press.set(this, &TopTabItem::onEvent_Press);
  obj_upgradeTip->setActive(false);
}

void TopTabItem::initItem(const Ref<IconBaseItem_Data>& data) {
  temp = data.as<TopTabItem_Data>();
  setTitle(temp->itemTitle);
  // The order matters: setNoIcon() centres the title in the width set here, and moveIn() needs the
  // offset and the scale of `temp`.
  if (temp->width != -1) setTopTabWidth(node.get(), temp->width);
  setOffsetX(temp->offsetX);
  // The first match wins: no picture at all, then a still picture, then an animated one. If none
  // applies, the flower stays.
  if (temp->isNoIcon)
    setNoIcon();
  else if (temp->icon)
    setIcon(temp->icon.get());
  else if (temp->iconPlayer)
    setPlayerIcon(temp->iconPlayer.get());
  // Comes last, because it also puts the title and the new picture at the height of a tab that
  // isn't selected.
  setItemChange(false);
}

void TopTabItem::onEvent_Press(Node*, bool down) {
  // Acts as soon as the finger goes down; the second call, with `down` false, is ignored.
  if (!down) return;
  SoundEventer::play_Tab();
  excateCallBack(temp->itemId);
}

static void placeX(const Ptr<Node>& node, float x) { node->setPosition({x, node->position().y, node->position().z}); }
static void placeY(const Ptr<Node>& node, float y) { node->setPosition({node->position().x, y, 0}); }

void TopTabItem::setNoIcon() {
  flowerSprite->node->setActive(false);
  placeX(label->node, float(obj_TabSelect->width()) / 2);
}

void TopTabItem::setIcon(Sprite* picture) {
  icon = picture;
  icon->setDepth(kOverTab);
  moveIn(icon->node.get());
}

void TopTabItem::setPlayerIcon(UIDovPlayer* picture) {
  iconPlayer = picture;
  moveIn(iconPlayer->node.get());
  iconPlayer->setDepth(kOverTab);
}

void TopTabItem::moveIn(Node* picture) {
  PlatformTools::setPresent(node.get(), picture);
  picture->setPosition({float(offsetX + icon_InitX), kLower});
  // `temp` is null if a picture is set before initItem(); it is then shown at scale 1.
  picture->setScale(temp ? temp->scale : 1);
  flowerSprite->node->setActive(false);
}

void TopTabItem::setItemChange(bool isSelected) {
  const float y = isSelected ? 0 : kLower;
  obj_TabSelect->node->setActive(isSelected);
  obj_UnTabSelect->node->setActive(!isSelected);
  // With an offset of 10 the picture stands at x = 48, at y = 0 if the tab is selected and at -4
  // if not. The flower isn't moved.
  if (icon || iconPlayer) (icon ? icon->node : iconPlayer->node)->setPosition({float(offsetX + icon_InitX), y});
  placeY(label->node, y);
  label->setColour(isSelected ? chosenColour : otherColour);
  obj_upgradeTip->setPosition({25, isSelected ? 3.0f : 0.0f});
}

void TopTabItem::setWidth(int width) {
  obj_TabSelect->setWidth(width);
  obj_UnTabSelect->setWidth(width);
  Collider* area = node->get<Collider>();
  if (!area) return;
  area->size = {float(width), area->size.y};
  // Half the width as the centre makes the touch area reach from x = 0 to the right edge: 164
  // wide, it is centred at 82.
  area->centre = {float(width / 2), 0};
}

// Calculates from the positions in the template. Otherwise the parts would move further each time the tab is shown.
void TopTabItem::fitWidth(int width) {
  if (!label) initWidget();  // the tab wasn't created by a strip
  // Stored at the first call only, before anything is moved. For a width of 328 the growth is 2,
  // so a title that began at x = 80 goes to 160, however often this is called.
  if (!firstPlaces_) firstPlaces_ = {flowerSprite->node->position().x, label->node->position().x};
  setWidth(width);
  const float growth = float(width) / kTabWidth;
  placeX(flowerSprite->node, firstPlaces_->x * growth);
  placeX(label->node, firstPlaces_->y * growth);
}
Node* TopTabItem::setTopTabWidth(Node* obj, int width) {
  obj->get<TopTabItem>()->fitWidth(width);
  return obj;
}

void TopTabItem::showTip(int num) { tipPoint->setCount(num); }
void TopTabItem::setIconName(const std::string& str) {
  flowerSprite->setSprite(str);
  flowerSprite->pixelPerfect();
}
Node* TopTabItem::getIcon() const { return icon ? icon->node.get() : flowerSprite->node.get(); }

// ---- icons

void TopIconItem::initWidget() {
  tipPoint = node->child<TipPoint>("Tip");
  label_Name = node->child<Label>("Label");
  obj_Selected = node->child("Selected");
  obj_UnSelected = node->child("NoSelected");
  touch(node.get()).press.add(this, &TopIconItem::onEvent_Press);
}

void TopIconItem::initItem(const Ref<IconBaseItem_Data>& data) {
  const auto entry = data.as<TopIconItem_Data>();
  setItemName(entry->itemTitle);
  // The picture and the animation don't exclude each other: an entry with both gets both.
  if (entry->icon) setSpriteIcon(entry->icon.get());
  if (const auto& info = entry->playerInfo) setUIDovPlayer(info->player, info->actionId, info->frameId);
}

void TopIconItem::onEvent_Press(Node*, bool down) {
  if (down) excateCallBack(gridData->itemId);
}

void TopIconItem::setSpriteIcon(Sprite* icon) {
  icon->node->setActive(true);
  PlatformTools::setPresent(node.get(), icon->node.get());
  icon->setDepth(kOverIconCell);
}

void TopIconItem::setUIDovPlayer(const std::string& aniName, int actionId, int frameId) {
  // Created at the first use and kept, so that a cell that is filled again shows the new animation
  // in the same player instead of adding a second one.
  if (!player) player = PrefabLoader::addUIDovPlayer(node.get(), false);
  UIUntils::initPlayerNode(player, aniName, actionId, frameId, false);
  player->setDepth(kOverIconCell);
}

void TopIconItem::setItemChange(bool isSelected) {
  obj_Selected->setActive(isSelected);
  obj_UnSelected->setActive(!isSelected);
}
void TopIconItem::setTipFlag(int count) { tipPoint->setCount(count); }

}  // namespace game
