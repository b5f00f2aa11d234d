// Finds the widgets of the main screen in its template, and moves them into the corners of the device's screen.
#include "community/chat/chat_inter.h"
#include "device/sound_eventer.h"
#include "engine/core/log.h"
#include "engine/draw/window.h"
#include "engine/scene/clock.h"
#include "player/user_bean.h"
#include "restaurant/hud/game_icon_groups.h"
#include "restaurant/hud/game_ui.h"
#include "staff/cards/staff_thumb.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/small_widgets.h"
#include "ui/core/ui_pellix_drive.h"

namespace game {

void GameUIInteface::onCreate() {
  instance = this;
  Log::write(Log::normal, "UI 初始化 各个部件...    " + std::to_string(Clock::now()));
  bindHead(node->child("HeadIcon"));
  bindCurrencies(node->child("TopBar"));
  bindLeftSide(node->child("LeftTop"));
  bindRightSide(node->child("Right"));
  GameIconGroups::clearGroup();
  bindUsualRow();
  bindMenuRows();
  bindFixupRow();
  bindGirlRow();
  dots.bind(*node);
  objIcon_Container = node->child("Bottom/KitchenInfo");
  objIcon_Container->setActive(false);
  PlatformTools::orderPanelDeath(node.get(), node->get<Panel>()->depth());
  Log::write(Log::normal, "UI 初始化 各个部件...结束 " + std::to_string(Clock::now()));
  if (!AdaptiveScreen::isFringeScreen) return;
  UIPellixDrive::ScreenOrientChange.add(this, &GameUIInteface::onScreen_OriChange);
  onScreen_OriChange(Window::orientation());
}

void GameUIInteface::onDestroy() {
  UIPellixDrive::ScreenOrientChange.remove(this, &GameUIInteface::onScreen_OriChange);
}

// ---- the top of the screen

static void explainWhileHeld(Node* icon, int itemType) {
  PlayerPushShowHandler::addClickShow(make<RewardBean>(itemType, 0, 0), icon);
}

void GameUIInteface::bindHead(Node* head) {
  AdaptiveUI::adjustAdapter(head, AdaptiveType::TYPE_TL);
  HeadIcon_Tween = head->get<PositionTween>();
  label_HeadLv = head->child<Label>("ExpBar/Exp_LvLabel");
  label_HeadFlower = head->child<Label>("Flower/Flower_Label");
  label_HeadVip = head->child<Label>("Vip/VipLabel");
  expProgress = head->child<UIProgressNormal>("ExpBar");
  partProgress = head->child<UIProgress>("PartyPanel");
  panel_Part = head->child<Sprite>("PartyPanel/Panel/Part_Weigh");
  sprite_Part = head->child<Sprite>("Party/PartIcon");
  texture_HeadIcon = head->child<HeadIcon>("HeadPanel");
  explainWhileHeld(head->child("Flower/Icon"), Statics::TYPE_FLOWER);
  explainWhileHeld(expProgress->node.get(), Statics::TYPE_RESTAURANT_EXP);
  for (const char* button : {"Vip", "PartyPanel/Panel/Part_Weigh", "HeadPanel"})
    SoundEventer::add_But_ClickSound(head->child(button));
}

void GameUIInteface::bindCurrencies(Node* bar) {
  constexpr int kCabinetsExplained = 13;  // id of a row of `Type_IconDef`
  AdaptiveUI::adjustAdapter(bar, AdaptiveType::TYPE_TR);
  Currency_Tween = bar->get<PositionTween>();
  const auto counter = [bar](const std::string& path, const std::string& label, int itemType) {
    explainWhileHeld(bar->child(path + "/Icon"), itemType);
    return bar->child<Label>(path + "/" + label);
  };
  label_Coins = counter("Currency/TopIcon", "IconLabel", Statics::TYPE_COINS);
  label_Diamond = counter("Currency/TapDiamond", "DiamondLabel", Statics::TYPE_CRYSTALS);
  label_Smail = counter("Proterty/TopSmail", "SmailLabel", Statics::TYPE_POPULARITY);
  label_Heart = counter("Proterty/TopLove", "LoveLabel", Statics::TYPE_FRIENDSHIP);
  obj_Proterty = bar->child("Proterty");
  obj_capacity = bar->child("capacity");
  progress_Capacity = obj_capacity->child<UIProgressNormal>("TopCapacity");
  PlayerPushShowHandler::addClickShow(kCabinetsExplained, obj_capacity->child("TopCapacity/Icon"), nullptr);
}

// ---- the sides of the screen

Node* GameUIInteface::atEdge(Node* widget, AdaptiveType corner) {
  edgeWidgets_.push_back({widget, widget->position(), corner});
  AdaptiveUI::adjustAdapter(widget, corner, nullptr, true);
  return widget;
}

void GameUIInteface::onScreen_OriChange(int screenOrient) {
  const bool notchIsLeft = screenOrient == Window::landscapeLeft;
  for (const auto& [widget, oldPos, corner] : edgeWidgets_) {
    widget->setPosition(oldPos);
    if (!notchIsLeft && screenOrient != Window::landscapeRight) continue;
    const bool isLeft = corner == AdaptiveType::TYPE_TL || corner == AdaptiveType::TYPE_BL;
    AdaptiveUI::adjustAdapter(widget.get(), corner, nullptr, isLeft == notchIsLeft);
  }
}

void GameUIInteface::bindLeftSide(const Node* side) {
  obj_Task = atEdge(side->child("Task"), AdaptiveType::TYPE_TL);
  obj_TaskTipPoint = atEdge(side->child("TaskPoint"), AdaptiveType::TYPE_TL);
  obj_Match = atEdge(side->child("Match"), AdaptiveType::TYPE_TL);
  obj_Active = atEdge(side->child("Active"), AdaptiveType::TYPE_TL);
  obj_Contract = atEdge(side->child("Contract"), AdaptiveType::TYPE_TL);
  iconInter = atEdge(side->child("IconInter"), AdaptiveType::TYPE_BL)->get<ChatInter>();
  obj_TaskTipPoint->setActive(false);
  contestScore_ = obj_Match->child<laohuji>("Score");
  if (const Ref<UserBean> user = UserBean::own()) contestScore_->setnum(user->getContestScore(), false);
}

void GameUIInteface::bindRightSide(const Node* side) {
  obj_Loft = atEdge(side->child("loft"), AdaptiveType::TYPE_BR);
  SoundEventer::add_But_ClickSound(obj_Loft.get());
  upFloor = obj_Loft->child("upFloor");
  downFloor = obj_Loft->child("downFloor");
  obj_ViewMode = atEdge(side->child("Mode"), AdaptiveType::TYPE_TR);
  for (const char* view : {"ModeAll", "ModeStaff", "ModeKitchan"}) viewButList.add(obj_ViewMode->child(view));
}

// ---- the rows of buttons

// Registers a row of buttons. `names` is the order in which they slide. Each button is anchored to the lower left or
// the lower right corner of the screen.
static void addRow(const Ptr<Node>& root, int groupId, std::initializer_list<const char*> names) {
  // Buttons right of this x are anchored to the right corner. In the usual row, which fills the whole width, that is 0.
  constexpr float kRightCorner = 600;
  List<Ptr<Node>> members;
  for (const char* name : names) {
    Node* member = root->child(name);
    const bool isRight = member->position().x > (groupId == GameIconGroups::ICON_GROUP_NORMAL ? 0 : kRightCorner);
    AdaptiveUI::adjustAdapter(member, isRight ? AdaptiveType::TYPE_BR : AdaptiveType::TYPE_BL);
    members.add(member);
  }
  GameIconGroups::addIconGroup(root.get(), members, groupId);
}

void GameUIInteface::bindUsualRow() {
  const Ptr<Node> row = objIcon_Normal = node->child("Bottom/Normal");
  transMarket = row->child("market");
  transFight = row->child("fight");
  transOrdert = row->child("order");
  tranPublicity = row->child("publicity");
  mertialShop = row->child("TempShop");
  addRow(row, GameIconGroups::ICON_GROUP_NORMAL,
         {"forum", "friend", "mail", "market", "fight", "order", "publicity", "TempShop", "staff", "management"});
}

void GameUIInteface::bindMenuRows() {
  objIcon_Forum = node->child("Bottom/Forum");
  addRow(objIcon_Forum, GameIconGroups::ICON_GROUP_FORUM, {"Match", "Family", "Rank", "TempWord", "BluePrint", "back"});

  objIcon_Manager = node->child("Bottom/Manager");
  obj_mang_Customer = objIcon_Manager->child("Customer");
  obj_mang_Art = objIcon_Manager->child("art");
  addRow(objIcon_Manager, GameIconGroups::ICON_GROUP_MANAGER,
         {"Help", "Menu", "Achieve", "PutIt", "Shop", "Store", "Customer", "art", "back"});

  objIcon_Staff = node->child("Bottom/Staff");
  obj_staff_fight = objIcon_Staff->child("fight");
  addRow(objIcon_Staff, GameIconGroups::ICON_GROUP_STAFF,
         {"StaffSetting", "CallStaff", "RoomStaff", "CG", "StaffWrod", "fight", "back"});
}

void GameUIInteface::bindFixupRow() {
  const Ptr<Node> row = objIcon_Fixup = node->child("Bottom/FixUp");
  obj_Comf = atEdge(row->child("second"), AdaptiveType::TYPE_TR);
  obj_comfProgress = obj_Comf->child("likeD/likeD/Sprite/ProSprite");
  label_comfLabel = obj_comfProgress->child<Label>("Label");
  label_comfExp = obj_Comf->child<Label>("exp/Label");
  label_comfPower = obj_Comf->child<Label>("power/Label");
  fixMode = atEdge(row->child("Mode"), AdaptiveType::TYPE_TR);
  for (const char* mode : {"FloorMode", "FurnMode", "PlaneMode", "FloorCarpet"}) modeButList.add(fixMode->child(mode));
  label_KitchenLimit = atEdge(row->child("Kitchen_Count"), AdaptiveType::TYPE_TL)->get<Label>();
  label_ShelfLimit = atEdge(row->child("Shelf_Count"), AdaptiveType::TYPE_TL)->get<Label>();
  addRow(row, GameIconGroups::ICON_GROUP_FIXUP,
         {"Shop", "Store", "ShopCar", "AllClear", "ReName", "BluePrint", "back"});
}

void GameUIInteface::bindGirlRow() {
  const Ptr<Node> row = objIcon_StaffInfo = node->child("Bottom/StaffInfo");
  staffInfoThumb = PrefabLoader::add<StaffThumb>(row.get(), "Staff/StaffHeadCard", -680, 58);
  staffInfoThumb->node->name = "Card";
  staffInfoThumb->initWidget();
  obj_Tran = row->child("TRAN");
  obj_Tran_Normal = obj_Tran->child("Normal");
  obj_Tran_IconCat = obj_Tran_Normal->child("Icon_Cat");
  obj_Tran_IconPerson = obj_Tran_Normal->child("Icon_Person");
  label_Tran = obj_Tran_Normal->child<Label>("Label");
  obj_Tran_lock = obj_Tran->child("TRAN_Lock");
  obj_xinai = row->child("xinai");
  obj_xinai_Iconshi = obj_xinai->child("Icon");
  obj_xinai_Iconfou = obj_xinai->child("Icon1");
  label_xinai = obj_xinai->child<Label>("Label");
  obj_skill = row->child("skill");
  addRow(row, GameIconGroups::ICON_GROUP_STAFFINFO,
         {"Card", "Change", "Supply", "Train", "Cloth", "Gift", "MT", "TRAN", "xinai", "Move", "skill", "back"});
}

}  // namespace game
