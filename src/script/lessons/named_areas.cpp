// The names that scripts use for widgets of the screens, and where these are.
#include <map>

#include "api/friends.h"
#include "api/story.h"
#include "common/logger.h"
#include "defs/rows/staff.h"
#include "engine/draw/window.h"
#include "engine/touch/collider.h"
#include "engine/touch/touch.h"
#include "model/girls/staff_bean.h"
#include "script/lessons/trail.h"
#include "script/script_manager.h"
#include "staff/cards/staff_thumb.h"
#include "text/ctu_tools.h"
#include "ui/blocks/dialogs/reward_dialog.h"
#include "ui/blocks/lists/grid_adapter.h"
#include "ui/core/ui_help.h"

namespace game {

namespace named_areas {

// What releases a click lock on the widget. Tabs react when the finger comes down. `asksFirst`: a tap on the widget
// opens a question, which is a part of the lesson.
enum Release { onTap, onPress, opensDialog, asksFirst };

struct Target {
  std::string trail;
  Release release = onTap;
};

const std::map<std::string, Target>& targets() {
  static const std::string girlsCard = "TutoriaInteface.object_StaffSetting/ContentGroup/Container/ContentBG/";
  static const std::map<std::string, Target> all = {
      // the family's village
      {"家族大厅", {"Family_Inteface.map.mapBuild.0"}},
      {"家族捐献", {"Family_Inteface.map.mapBuild.1"}},
      {"家族仓库", {"Family_Inteface.map.mapBuild.3"}},
      {"家族施工队", {"Family_Inteface.map.mapBuild.6"}},
      {"家族许愿池", {"Family_Inteface.map.mapBuild.5"}},
      {"家族居民区", {"Family_Inteface.map.mapBuild.9"}},
      {"家族建造中", {"Family_Inteface.map.buildSkel"}},
      {"家族升级按钮", {"FamilyBuildDialog.grid.5/Upgrade"}},
      {"家族升级加速", {"FamilyBuildDialog.grid.5/Hurry", asksFirst}},
      {"家族升级确定", {"FamilyBuildUpgradeSuccess/Confirm"}},
      {"家族升级加速确定", {"TutoriaInteface.object_tipDialog.confirmObject"}},
      // the main screen
      {"店员", {"GameUIInteface.objIcon_Normal/staff"}},
      {"外出宣传", {"GameUIInteface.objIcon_Normal/publicity"}},
      {"食材商店", {"GameUIInteface.objIcon_Normal/TempShop"}},
      {"买食材", {"GameUIInteface.objIcon_Normal/TempShop", opensDialog}},
      {"订单", {"GameUIInteface.objIcon_Normal/order", opensDialog}},
      {"市场", {"GameUIInteface.objIcon_Normal/market"}},
      {"经营", {"GameUIInteface.objIcon_Normal/management"}},
      {"好友", {"GameUIInteface.objIcon_Normal/friend"}},
      {"社区", {"GameUIInteface.objIcon_Normal/forum"}},
      {"菜单", {"GameUIInteface.objIcon_Manager/Menu"}},
      {"商店", {"GameUIInteface.objIcon_Manager/Shop"}},
      {"布置", {"GameUIInteface.objIcon_Manager/PutIt"}},
      {"仓库", {"GameUIInteface.objIcon_Manager/Store"}},
      {"召唤店员", {"GameUIInteface.objIcon_Staff/CallStaff"}},
      {"店员房间", {"GameUIInteface.objIcon_Staff/RoomStaff"}},
      {"店员设置", {"GameUIInteface.objIcon_Staff/StaffSetting"}},
      {"送礼物", {"GameUIInteface.objIcon_StaffInfo/Gift"}},
      {"补充体力", {"GameUIInteface.objIcon_StaffInfo/Supply"}},
      {"经营返回", {"GameUIInteface.objIcon_Fixup/back", asksFirst}},
      {"购买模式商店", {"GameUIInteface.objIcon_Fixup/Shop"}},
      {"任务列表", {"GameUIInteface.obj_Task"}},
      {"人气", {"GameUIInteface/TopBar/Proterty/TopSmail/Icon"}},
      {"比赛", {"GameUIInteface.obj_Match"}},
      {"party按钮", {"GameUIInteface.HeadIcon_Tween/PartyPanel/Panel/Part_Weigh"}},
      {"休息室拥挤条", {"GameUIInteface.obj_Comf/likeD/likeD"}},
      {"店员经验值提升速度", {"GameUIInteface.obj_Comf/exp"}},
      {"店员体力恢复速度", {"GameUIInteface.obj_Comf/power"}},
      {"二楼属性区", {"GameUIInteface.obj_Comf/exp"}},
      {"借店员", {"VisitUIInteface.object_Right/staff"}},
      {"拜访回家", {"VisitUIInteface/Bot_Faction/goHome"}},
      // recruiting, and rewards
      {"召唤一次", {"TutoriaInteface.object_Call/Scroll View/Grid/CrysttalRecruit/1Times/1Times", asksFirst}},
      {"召唤店员切换界面", {"TutoriaInteface.object_Call/ArriwPanel/ArrowRight"}},
      {"召唤完毕是", {"StaffRecruitShowInteface/But_Big237(Clone)"}},
      // a girl's room
      {"第一个房间", {"WuLayer.selectrennode.grid.0"}},
      {"养成", {"WuLayer.wumenunode.ycbut"}},
      {"房间装饰", {"WuLayer.wumenunode.zsbut"}},
      {"衣橱", {"WuLayer.wumenunode.ygbut"}},
      {"约会", {"WuLayer.wuyangnode.gjbut"}},
      {"第一件衣服", {"WuLayer.wushopnode.shopGrid.0"}},
      // the girls' screen
      {"第一位店员", {"TutoriaInteface.object_StaffSetting.staffGrid.0"}},
      {"第二位店员", {"TutoriaInteface.object_StaffSetting.staffGrid.1"}},
      {"第三位店员", {"TutoriaInteface.object_StaffSetting.staffGrid.2"}},
      {"属性加点", {girlsCard + "StaffValue/Label_Property/Button"}},
      {"厨师按钮", {girlsCard + "Staff_Job/Job_Cook0"}},
      {"服务生按钮", {girlsCard + "Staff_Job/Job_Server1"}},
      {"职位设置区域", {girlsCard + "Staff_Job/Job_Server1"}},
      {"招待按钮", {girlsCard + "Staff_Job/Job_Promo2"}},
      {"休息按钮", {girlsCard + "Staff_Job/Job_Rest3"}},
      {"派出工作", {girlsCard + "StaffFaction/Call"}},
      {"店员设置补充体力", {girlsCard + "StaffValue/Power/Add"}},
      {"店员设置左上角返回", {"TutoriaInteface.object_StaffSetting.topTitle/TitleBack"}},
      {"送礼按钮", {"StaffInteface.giftBut"}},
      {"培养按钮", {"StaffInteface.trainBut"}},
      {"工作/待机", {"StaffInteface.callBut"}},
      {"第一瓶药", {"TutoriaInteface.object_addPowerDialog.grid.0"}},
      {"关闭药", {"TutoriaInteface.object_addPowerDialog/CloseButton(Clone)"}},
      {"第一个礼物", {"TutoriaInteface.object_giftDialog.uiGrid.0"}},
      // ingredients, take-out, the market
      {"全部购买", {"MaterialShopInteface.buyallbut"}},
      {"第一种食材", {"MaterialShopInteface.gridBase.0"}},
      {"买食材关闭", {"MaterialShopInteface/close"}},
      {"食材商店升级", {"MaterialShopInteface/Bottom/Updata"}},
      {"第一个订单", {"TakeOutInteface.siteItemGrid.0"}},
      {"订单添加员工", {"TakeOutInteface.take_SiteBar.but_seleStaff"}},
      {"交通工具", {"TakeOutInteface.take_SiteBar.but_seleCar"}},
      {"市场升级", {"MarketInteface/Bottom/Updata"}},
      {"我的市场", {"MarketInteface.mymarketbut", opensDialog}},
      {"选择官方市场", {"MarketInteface.grid.0", opensDialog}},
      {"市场上架", {"MyMarketInterface.grid.0.but_PullOn"}},
      {"选择官方店货架上的第一项", {"FriendMarketInterface.grid.0"}},
      // tasks
      {"领取奖励", {"TutoriaInteface.object_TaskDialog/TaskContent/TaskMain/taskReward/doBuy"}},
      // cooking
      {"第一道菜", {"TutoriaInteface.object_Menu.grids.0.0"}},
      {"菜单确定", {"TutoriaInteface.object_Menu.grids.0.0/but_Do"}},
      {"菜单返回", {"TutoriaInteface.object_Menu/TopTitle(Clone)/TitleBack"}},
      {"蛋糕tab", {"TutoriaInteface.object_Menu.topTable/item0"}},
      {"面包tab", {"TutoriaInteface.object_Menu.topTable/item1"}},
      {"点心tab", {"TutoriaInteface.object_Menu.topTable/item2"}},
      {"饮料tab", {"TutoriaInteface.object_Menu.topTable/item3"}},
      {"研发", {"TutoriaInteface.object_Menu/ContentGroup/UpTabGroup/EnterStore"}},
      {"做菜加速", {"TakeTempeDialog.but_AddSpeed", asksFirst}},
      {"完成界面是", {"TakeTempeDialog.but_Contrim"}},
      {"做菜加速是", {"TutoriaInteface.object_tipDialog.confirmObject"}},
      {"熔炼按钮", {"MagicDialogInteface.panelConvert.but_matlting"}},
      {"碎片合成", {"MagicDialogInteface.panelConvert/tap1"}},
      // the warehouse, the wish tree
      {"装饰按钮", {"TutoriaInteface.object_Store.iconTable/item2", onPress}},
      {"功能装饰tab", {"TutoriaInteface.object_Store.topTable/item7", onPress}},
      {"橱柜tab", {"TutoriaInteface.object_Store.topTable.1", onPress}},
      {"第一个橱柜", {"TutoriaInteface.object_Store.grid.0.but_Put"}},
      {"祈愿树摆放按钮", {"TutoriaInteface.object_Store.grid.0.but_Put"}},
      {"空白许愿栏", {"WishTreeInterface.grid.0.addnode"}},
      {"第一个道具许愿按钮", {"WishTreeSelectInterface.goodGrid.0.wishbut"}},
      // the shop
      {"餐厅icon", {"TutoriaInteface.object_Shop.iconTable/item0", onPress}},
      {"咖啡厅icon", {"TutoriaInteface.object_Shop.iconTable/item0", onPress}},
      {"休息室icon", {"TutoriaInteface.object_Shop.iconTable/item1", onPress}},
      {"装饰icon", {"TutoriaInteface.object_Shop.iconTable/item2", onPress}},
      {"贩卖icon", {"TutoriaInteface.object_Shop.iconTable/item3", onPress}},
      {"扩张icon", {"TutoriaInteface.object_Shop.iconTable/item4", onPress}},
      {"商店橱柜tab", {"TutoriaInteface.object_Shop.topTable/item1", onPress}},
      {"桌子tab", {"TutoriaInteface.object_Shop.topTable/item2", onPress}},
      {"墙饰tab", {"TutoriaInteface.object_Shop.topTable/item2", onPress}},
      {"椅子tab", {"TutoriaInteface.object_Shop.topTable/item3", onPress}},
      {"装饰tab", {"TutoriaInteface.object_Shop.topTable/item3", onPress}},
      {"商店第一个橱柜", {"TutoriaInteface.object_Shop.grids.1.1.0/Buy"}},
      {"第一个桌子", {"TutoriaInteface.object_Shop.grids.1.2.0/Buy"}},
      {"第一个椅子", {"TutoriaInteface.object_Shop.grids.1.3.0/Buy"}},
      {"躺椅", {"TutoriaInteface.object_Shop.grids.2.0.0/Buy"}},
      {"第一个墙饰", {"TutoriaInteface.object_Shop.grids.3.2.1/Buy"}},
      {"第一个装饰品", {"TutoriaInteface.object_Shop.grids.3.3.0/Buy"}},
      {"第一个扩张", {"TutoriaInteface.object_Shop.grids.5.0.0/Buy"}},
      {"购物车购买", {"TutoriaInteface.object_ShopCar/botBar/Buy"}},
      // the contest
      {"比赛排行", {"MatchInteface.topTable/item1", onPress}},
      {"比赛排名奖励", {"MatchInteface.topTable/item2", onPress}},
      {"比赛我的成就", {"MatchInteface.topTable/item3", onPress}},
      // training
      {"升级确定", {"LevelUpInteface.button"}},
      {"升级更换角色", {"TrainInstance.switchbut"}},
      {"升级更换角色第一个", {"StaffListGiven.grid.0"}},
      {"经验书第一个空位", {"TrainInstance.train_LevelUp.listItem.0"}},
      {"品质提升tab", {"TrainInstance.topTable/item1", onPress}},
      {"第一个经验书", {"ExpBookSelector.grid_ExpBook.0"}},
      {"添加经验书", {"ExpBookSelector.button"}},
      // exploring
      {"住宅小区", {"PublicityInteface.areaList.0/BG"}},
      {"住宅小区添加店员", {"PublicityReadyInteface.addStaffButList.0"}},
      // friends
      {"好友关注", {"FriendInterface.topTable.0"}},
      {"好友粉丝", {"FriendInterface.topTable.1"}},
      {"好友附近", {"FriendInterface.topTable.4"}},
      {"好友推荐", {"FriendInterface.topTable.3"}},
      {"好友搜索", {"FriendInterface.topTable.5"}},
      {"好友邀请", {"FriendInterface.topTable.6"}},
      {"好友推荐第一个位置", {"FriendInterface.panelCommand.grid.0"}},
      {"好友推荐关注按钮", {"FriendHandleDialog/CancelFans"}},
      {"好友官方店", {"FriendInterface.panelFollow.officFriend"}},
      // fights
      {"通关条件", {"StageEnterInterface.edukuang0"}},
      {"挑战目标", {"StageEnterInterface.edukuang1"}},
      {"副本详情", {"StageEnterInterface.edukuang2"}},
      {"首次奖励", {"StageEnterInterface.edukuang3"}},
      {"出发按钮", {"StageEnterInterface.chufabut"}},
      {"编队添加店员", {"FightTeamInterface.staffThumbs.0"}},
      {"编队快速编队", {"FightTeamInterface.kuaisubianduibutton"}},
      {"编队出发", {"FightTeamInterface.button"}},
  };
  return all;
}

// ---- where a finger can touch a widget

// Returns the area in which a finger can touch the widget, even if it is drawn smaller. A girl's room is on a stage of
// its own beside the main one, so its position has to be converted.
Rect touchedArea(const Node& widget, const Collider& box) {
  const Node* room = nodeAtEndOf("WuLayer.otherroot");
  Rect area = box.worldBounds();
  if (!room || !widget.isUnder(room)) return area;
  area.x -= room->worldPosition().x;
  area.y -= room->worldPosition().y;
  return area;
}

bool isTouchedInItsMiddle(const Node& widget) {
  const Collider* box = widget.get<Collider>();
  if (!box) return false;
  const Vec2 fromCorner = touchedArea(widget, *box).centre() + Window::units() * 0.5f;
  const Node* hit = Touch::at(fromCorner * Window::pixelsPerUnit(), Story::otherroot());
  return hit && hit->isUnder(&widget);
}

// ---- widgets that can't be found by a trail alone

Node* firstGirlIn(std::string_view trail, bool (*fits)(StaffBean&)) {
  const auto* grid = atEndOf<GridAdapter>(trail);
  if (!grid) return nullptr;
  for (const Ptr<GridItem>& row : grid->getTransList()) {
    const auto* cell = dynamic_cast<StaffThumb*>(row.get());
    if (cell && cell->bean && cell->bean->getWorkTypeOnShow() != UserStaff::TYPE_BORROWED && fits(*cell->bean))
      return cell->node.get();
  }
  return nullptr;
}

bool isWorthTraining(StaffBean& girl) {
  return StaffDef::getRare(girl.getId()) != StaffRareDef::STAFF_RARE_N &&
         girl.getWorkType() <= UserStaff::TYPE_PROMOTER;
}

bool hasNoWork(StaffBean& girl) {
  return girl.getWorkTypeOnShow() == UserStaff::TYPE_REST || girl.getWorkTypeOnShow() == UserStaff::TYPE_STAFFROOM;
}
bool isNoCook(StaffBean& girl) { return girl.getWorkType() != UserStaff::TYPE_COOK; }

Node* girlToSendAway() {
  constexpr const char* list = "StaffListGiven.grid";
  Node* free = firstGirlIn(list, hasNoWork);
  return free && isTouchedInItsMiddle(*free) ? free : firstGirlIn(list, isNoCook);
}

Node* buttonOfRewards() {
  const auto dialogs = UIHelp::getUIRoot()->all<UIRewardInteface>();
  return dialogs.empty() ? nullptr : dialogs[0]->node->find("But_Big237(Clone)").get();
}

Node* firstOpenStage() {
  const Class* screen = findClass("SelectStage");
  const Field* index = screen ? screen->anyField("topguanindex") : nullptr;
  return index ? nodeAtEndOf("SelectStage.dianlist." + std::to_string(wholeIn(*index->type, index->address))) : nullptr;
}

void bringIntoView(const std::string& name) {
  if (name == "好友官方店") Friends::setShowItemType(0);
  if (name != "躺椅") return;
  if (auto* lounge = atEndOf<GridAdapter>("TutoriaInteface.object_Shop.grids.2.0")) lounge->toStart();
}

Node* widgetNamed(const std::string& name) {
  if (name == "第一位不是借的店员")
    return firstGirlIn("TutoriaInteface.object_StaffSetting.staffGrid", isWorthTraining);
  if (name == "住宅小区选择店员") return girlToSendAway();
  if (name == "任务奖励确定") return buttonOfRewards();
  if (name == "第一个关卡") return firstOpenStage();
  bringIntoView(name);
  return targets().contains(name) ? nodeAtEndOf(targets().at(name).trail) : nullptr;
}

}  // namespace named_areas

Rect ScriptManager::getArea(const std::string& areaname0) {
  using namespace named_areas;
  const std::string name = CTUTools::tojianti(areaname0);
  Logger::Log("getArea  " + name);
  const Release release = targets().contains(name) ? targets().at(name).release : onTap;
  areaname = release == opensDialog ? name : "";
  areapressstate = release == onPress;
  asksFirst_ = release == asksFirst;

  Node* widget = widgetNamed(name);
  pointedName_ = name;
  pointedAt_ = widget;
  const Collider* box = widget ? widget->get<Collider>() : nullptr;
  if (!box) return kNoArea;
  const Rect touched = touchedArea(*widget, *box);
  const Vec2 corner = node->toLocal({touched.x, touched.y});
  const Vec2 size = node->toLocal({touched.right(), touched.top()}) - corner;
  if (name == "职位设置区域") return {corner.x, corner.y, 337, 78};
  if (name != "二楼属性区") return {corner.x, corner.y, size.x, size.y};
  constexpr Vec2 allValues{263, 188};
  const Vec2 lower = corner + (size - allValues) * 0.5f;  // the widget is the middle one of several values
  return {lower.x, lower.y, allValues.x, allValues.y};
}

bool ScriptManager::isShown(const std::string& areaname0) const {
  const Node* widget = named_areas::widgetNamed(CTUTools::tojianti(areaname0));
  return widget && widget->activeInScene();
}

bool ScriptManager::isWithinReach(const std::string& areaname0) const {
  const Node* widget = named_areas::widgetNamed(CTUTools::tojianti(areaname0));
  return widget && named_areas::isTouchedInItsMiddle(*widget);
}

bool ScriptManager::missesTarget(Vec2 pixel) const {
  const std::vector<Node*> touched = Touch::receivers(pixel);
  if (touched.size() < 2) return false;  // there is nothing below the hole
  const Node* beneath = touched.back();
  const bool isOnMask = beneath->isUnder(otherroot.get());
  const bool isTargetThere = pointedAt_ && pointedAt_->activeInScene();
  return isOnMask || (isTargetThere && !beneath->isUnder(pointedAt_.get()));
}

bool ScriptManager::leadsThroughQuestion() const {
  const Node* tapped = Touch::current();
  return asksFirst_ && pointedAt_ && tapped && tapped->isUnder(pointedAt_.get());
}

Rect ScriptManager::getAreaXYWH(int x, int y, int w, int h) {
  constexpr int halfWidth = 800, halfHeight = 450;
  areaname.clear();
  pointedName_.clear();
  pointedAt_ = nullptr;
  areapressstate = true;
  return {float(x - halfWidth), float(y - halfHeight), float(w), float(h)};
}

}  // namespace game
