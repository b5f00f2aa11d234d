// What the button "use" opens for each kind of item. The card itself uses nothing up: the opened screens and the
// replies do.
#include "api/chat.h"
#include "api/dispatch.h"
#include "api/feedback.h"
#include "api/fight.h"
#include "api/help.h"
#include "api/recruitment.h"
#include "api/research.h"
#include "api/shelves.h"
#include "api/shop.h"
#include "api/staff.h"
#include "api/staff_room.h"
#include "api/tasks.h"
#include "api/training.h"
#include "api/trees.h"
#include "api/warehouse.h"
#include "defs/numbers/item_types.h"
#include "defs/rows/global.h"
#include "defs/rows/staff.h"
#include "model/girls/staff_bean.h"
#include "model/player/blocks/fight.h"
#include "player/user_bean.h"
#include "restaurant/scene/map_layer.h"
#include "staff/cards/staff_thumb.h"
#include "text/lan.h"
#include "text/names/staff.h"
#include "ui/core/request_origin.h"
#include "ui/core/ui_help.h"
#include "warehouse/props_row.h"
#include "warehouse/store_screen.h"

namespace game {

using namespace Statics;

namespace {

enum TrainingTab { quality = 1, stars, awakening, skills, skillReset };
enum FightTrainingTab { weapon = 1, fightSkills };

using Girl = const Ref<StaffBean>&;

void train(Girl girl, TrainingTab tab) {
  UIHelp::showStaffTrain(girl);
  Training::showTabView(tab);
}

void goToTheRuins(Girl) {
  if (!GlobalDef::getfightisopen() || !UserBean::own()->gameData->fightBlock->fightOpen)
    return UIHelp::showToast("遗迹入口尚未开启");
  UIHelp::showStage();
}

void explainTimeAccelerators(Girl) { HelpJumper::showHelper(HelpJumper::timeAccelerators); }
void explainStones(Girl) { HelpJumper::showHelper(HelpJumper::stonesForAttributes); }
void chooseRoom(Girl) { StaffRoom::startwu(UIHelp::getUIRoot(), StaffRoom::CHOOSE_GIRL, nullptr); }

struct UseOfConsumables {
  int firstId, lastId;
  void (*open)(Girl girl);
};

// By id, which is also the row in the table of articles.
constexpr UseOfConsumables kUses[] = {
    {21, 21, chooseRoom},                                                          // guide for dates
    {22, 22, [](Girl girl) { train(girl, awakening); }},                           // bell
    {23, 23, [](Girl girl) { train(girl, quality); }},                             // ribbon
    {24, 24, [](Girl) { UIHelp::showToast("修改昵称或者店铺名称时使用"); }},       // card for a new name
    {25, 25, [](Girl) { UIHelp::showChatDialog(); }},                              // megaphone
    {26, 27, [](Girl girl) { train(girl, skillReset); }},                          // erasers
    {28, 32, [](Girl girl) { train(girl, skills); }},                              // spoons
    {33, 37, [](Girl girl) { train(girl, awakening); }},                           // feathers
    {44, 44, [](Girl) { Recruitment::showCrystalPool(); }},                        // ticket for a draw
    {45, 45, [](Girl) { UIHelp::showCheckIn(); }},                                 // for a missed check-in
    {46, 46, [](Girl) { UIHelp::showStaff(); }},                                   // spare row of the table
    {47, 47, explainTimeAccelerators},                                             // for the heat of a stove
    {48, 51, explainStones},                                                       // stones for her attributes
    {52, 52, [](Girl) { UIHelp::showStaff(); }},                                   // takes back her free points
    {53, 53, [](Girl) { MonitorJumper::jump_ToID(MonitorJumper::toThemes); }},     // ticket for a theme's draw
    {96, 101, [](Girl girl) { UIHelp::showFightStaffTrain(girl, fightSkills); }},  // headbands
    {102, 103, goToTheRuins},                                                      // charm and pass
    {104, 120, [](Girl girl) { UIHelp::showFightStaffTrain(girl, weapon); }},      // for weapons
    {125, 125, [](Girl) { UIHelp::showToast("投进好友家的投食箱吧"); }},           // dried fish
    {173, 181, [](Girl girl) { train(girl, stars); }},                             // sweets for stars
};

// Returns the first girl for whom the item is of use. If there is none, tells the player and returns null.
Ref<StaffBean> girlFor(int consumable) {
  const bool awakens = consumable >= 33 && consumable <= 37;
  const Ref<StaffBean> girl = firstRow(UserBean::own()->girls.getStaffList(), [awakens](StaffBean& one) {
    const int rare = one.getDef()->Rare;
    return awakens ? rare == StaffRareDef::STAFF_RARE_SSR && !one.bean->isWakeUp() : rare >= StaffRareDef::STAFF_RARE_R;
  });
  if (!girl) UIHelp::showToast(textOf(awakens ? TrainText::nobodyToAwaken : TrainText::nobodyToImprove));
  return girl;
}

void openForConsumable(int id) {
  if (id >= 38 && id <= 40) {
    UIHelp::showMaterialUpgrade();
    return;
  }
  const Ref<StaffBean> girl = girlFor(id);
  for (const UseOfConsumables& use : kUses)
    if (girl && id >= use.firstId && id <= use.lastId) use.open(girl);
}

}  // namespace

void StorePropsItem::onEvent_buttonUse(Node*) {
  switch (bean->type) {
    case TYPE_EXP_BOOK:
    case TYPE_EXP_BOOK_FIGHT:
    case TYPE_POTION:
    case TYPE_DRESS:
    case TYPE_HEADWEAR:
    case TYPE_FACEWEAR:
    case TYPE_STAFF_ROOM_ITEM: return useOnGirl();
    case TYPE_FIREWORKS: return UIHelp::showFireWorksCreate({});
    case TYPE_CATBOX: return useFeedingBox();
    case TYPE_CONSUMABLE: return openForConsumable(bean->id);
    case TYPE_STAFF_PIECE: return useShards();
    case TYPE_GAME_PACKAGE: return usePackage();
    case TYPE_MIC: return UIHelp::showMagicDialog();
    case TYPE_VEHICLE:
      return NetSender::sendTakeOut_BuyVchieve(
          bean->id, /*useItem=*/true, [](int) { UIHelp::showToast("道具使用成功"); }, /*autouse=*/false);
  }
}

void StorePropsItem::useShards() {
  if (bean->id >= StaffDef::datas.size()) return;
  if (const Ref<StaffBean> girl = UserBean::own()->girls.getStaff(bean->id)) return train(girl, stars);
  const int needed = StaffDef::datas[bean->id]->ComposePiece;
  if (bean->getSum() < needed) return UIHelp::showToast(filled(textOf(TrainText::tooFewPiecesToJoin), needed));
  const auto shards = make<StaffThumb_Data>();
  shards->pieceBean = bean;
  UIHelp::showStaffCombine(shards, [row = Ptr(this)](int) {
    if (row) row->setFurnitureDefBean(row->bean);
  });
}

void StorePropsItem::usePackage() {
  const Ref<P_PackDefBean> package = itemData->def.as<P_PackDefBean>();
  if (!package) return;
  const callbackInt opened = [](int) { Warehouse::refreshPackages(); };
  const bool hasSeveral = bean->getSum() > 1;
  const int offered = package->rewards.empty() ? 0 : package->rewards.first()->type;
  if (package->ObtainType != P_PackDefBean::TYPE_SELECT) {
    if (hasSeveral)
      UIHelp::showStoreUserDialog(package, bean, opened);
    else
      NetSender::sendOpenGamePackage(bean->id, 0, opened, 1);
  } else if (offered == TYPE_STAFF || offered == TYPE_STAFF_PIECE) {
    UIHelp::openGiftStaffPiece(bean, opened);
  } else if (hasSeveral) {
    UIHelp::showMutiBaoDialog(bean, opened);
  } else {
    UIHelp::openGift(bean, opened, 1);
  }
}

void StorePropsItem::useFeedingBox() {
  if (!itemData->def) return;
  NetSender::sendUseFishBox(bean->id, [look = itemData->def->EffectNumber](int) {
    if (MapLayer* map = MapLayer::own()) map->scenery.setfishbox(look);
    // Closes the warehouse, so that the player sees the box on the street.
    if (!ReplyScope::isStale()) UIHelp::removeNotification(StoreInteface::getInstance());
    UIHelp::showToast("投食箱摆放成功");
  });
}

}  // namespace game
