#include "devtools/played/news_watch.h"

#include "anim/paint_node.h"
#include "api/teaching.h"
#include "defs/numbers/item_types.h"
#include "defs/reward_bean.h"
#include "devtools/played/play_script.h"
#include "engine/core/log.h"
#include "engine/scene/tree.h"
#include "engine/tables/class.h"
#include "engine/text/label.h"
#include "engine/touch/touch.h"
#include "model/beans/belongings/items.h"
#include "model/beans/belongings/menu.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/records.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/storage.h"
#include "player/user_bean.h"
#include "requests/client_helper.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"
#include "text/lan.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/dialogs/notify_message.h"
#include "ui/blocks/lists/grid_adapter.h"
#include "ui/core/item_icons.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_help.h"

namespace game {

void NewsWatch::onCreate() {
  ClientHelper* link = ClientHelper::getInstance();
  link->requestMade.add(this, &NewsWatch::noteTap);
  link->replyArrived.add(this, &NewsWatch::countGoods);
  link->replyProcessed.add(this, &NewsWatch::compareGoods);
}

// ---- what the player has

// Returns the type by which furniture in a room is counted. It needs no message, because it can be seen there.
static int inRoom(int type) { return -type; }

NewsWatch::Goods NewsWatch::goods() {
  using namespace Statics;
  Goods all;
  if (UIUntils::isCovering() || !UserBean::own()) return all;
  const GameData& data = *UserBean::own()->gameData;
  const GameDataStorageBlock& stores = *data.storageBlock;
  all[{TYPE_CRYSTALS, 0}] = data.getTotalCrystals();
  for (const auto& girl : data.staffList) ++all[{TYPE_STAFF, girl->id}];
  for (const auto& recipe : data.menuList) all[{TYPE_UNLOCK_DISH, recipe->id}] = recipe->unlocked;
  for (const auto& gift : data.gifts) all[{TYPE_GIFT, gift->id}] = gift->sum;
  for (const auto& one : stores.materialCategory->materials) all[{TYPE_DISH_MATERIAL, one->id}] = one->sum;
  for (const auto& items : {stores.storageItemList, stores.noLengthItemList})
    for (const auto& item : items) all[{item->type, item->id}] = item->sum;
  for (const auto& piece : data.storageFurnitureList)
    ++all[{piece->isPutUp() ? inRoom(piece->type) : piece->type, piece->id}];
  return all;
}

// ---- what the screen shows

void NewsWatch::lookAt(const Node* node, Sights& seen) {
  for (const Component* component : node->components()) {
    if (const auto* label = dynamic_cast<const Label*>(component)) seen.words += Label::plain(label->text()) + "\n";
    if (const auto* icon = dynamic_cast<const PaintNode*>(component); icon && icon->agdata)
      seen.icons.emplace(icon->agdata->ag.get(), icon->actionid, icon->frameid);
    if (const auto* list = dynamic_cast<const GridAdapter*>(component))
      // Also entries without a row, because the player can scroll to them.
      for (const auto& entry : list->getDataList())
        if (const auto* gain = dynamic_cast<const RewardItem_Data*>(entry.get()))
          seen.words += gain->bean->getItemName() + "\n";
  }
  for (const Node* child : node->children())
    if (child->active()) lookAt(child, seen);
}

NewsWatch::Sights NewsWatch::look() {
  Sights seen;
  for (const Node* top : {SceneTree::get().root, SceneTree::get().kept}) lookAt(top, seen);
  return seen;
}

bool NewsWatch::Sights::name(const Thing& thing) const {
  const auto [type, id] = thing;
  if (words.find(RewardBean::getItemName(type, id)) != std::string::npos) return true;
  const UIUntils::PlayerInfo icon = UIUntils::getPlayerInfo(type, id);
  const auto file = make<Playerr>();
  file->init(icon.player);
  return icons.contains({file->ag.get(), icon.actionId, icon.frameId});
}

// ---- what the player gets

void NewsWatch::noteTap(int request, const std::string&) {
  if (Touch::current())
    seen_[request] = look();
  else if (PlayScript::isActing)
    requestsOfScript_.insert(request);
}

void NewsWatch::compareGoods(const Response& reply) {
  const auto seen = seen_.extract(reply.msgId);
  if (requestsOfScript_.erase(reply.msgId) || before_.empty()) return;  // a login brings everything that the player has
  Goods now = goods();
  const auto change = [&](int type, int id) { return now[{type, id}] - before_[{type, id}]; };
  for (const auto& [thing, _] : Goods(now)) {
    const auto [type, id] = thing;
    if (type < 0) continue;
    const int64_t putAway = std::max<int64_t>(-change(inRoom(type), id), 0);  // from a room into the warehouse
    const int64_t gained = change(type, id) - putAway;
    if (gained > 0 && (!seen || !seen.mapped().name(thing))) unannounced_[thing] = {classOf(reply).name, gained};
  }
}

static bool isHomeAndIdle() {
  const MapLayer* home = MapLayer::own();
  if (!home || !home->pmap->node->active()) return false;  // a girl's room hides what guests leave on the floor
  if (home->standsStill() || Teaching::scriptrunflag || !NotifyMessage::datas.empty()) return false;
  for (const auto& dialog : UIHelp::getNotifyArray())
    if (dialog && dialog->node->activeInScene()) return false;
  return true;
}

void NewsWatch::onFrame() {
  // Frames; a girl first plays the animation of her skill, and a guest finishes her meal before she thanks the player.
  constexpr int patience = 600;
  if (unannounced_.empty()) return;
  const Sights seen = look();
  std::erase_if(unannounced_, [&](auto& one) { return seen.name(one.first); });
  if (!isHomeAndIdle()) return;
  for (auto& [thing, news] : unannounced_)
    if (++news.idleFrames == patience)
      Log::write(Log::warning, filled("the player got {0} {1} by a {2}, and no screen has named it", news.count,
                                      RewardBean::getItemName(thing.first, thing.second), news.reply));
}

}  // namespace game
