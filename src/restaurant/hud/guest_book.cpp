#include "restaurant/hud/guest_book.h"

#include "anim/ui_dov_player.h"
#include "api/main_screen.h"
#include "api/pop_ups.h"
#include "api/restaurant.h"
#include "api/story.h"
#include "api/tasks.h"
#include "api/teaching.h"
#include "common/tool.h"
#include "defs/rows/kitchen.h"
#include "device/sound_eventer.h"
#include "engine/host/resources.h"
#include "engine/text/label.h"
#include "engine/touch/buttons.h"
#include "engine/touch/touch.h"
#include "model/beans/records.h"
#include "model/player/blocks/various.h"
#include "player/user_bean.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/heart_show.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/staff_figure.h"

namespace game {

static Ref<PomCustomer> recordOf(const Staff_CustomerBean& guest) {
  return UserBean::own()->gameData->baseBlock->getpomcustom(guest.ID, false);
}

static float heartsOf(const PomCustomer& guest) {
  return guest.unlock ? UserStaff::getFavorablityProgress(float(guest.favorability)) : 0;
}

static UIDovPlayer* addIcon(Node* parent, const std::string& group, int depth) {
  UIDovPlayer* icon = PrefabLoader::addUIDovPlayer(parent, false);
  icon->setText(group);
  icon->setDepth(depth);
  return icon;
}

static void showFavourite(UIDovPlayer& icon, const Staff_CustomerBean& guest) {
  const MenuDefBean& dish = *MenuDef::datas[guest.LikeSweet];
  icon.setActionFrame(dish.FoodType, dish.MonitorID);
}

static constexpr int kFaceDepth = 8, kOutlineDepth = 9, kIconDepth = 10;

// ---- the book

CustomInterface* UIHelp::showCustomInterface(int guestId) {
  auto* book = open<CustomInterface>("Prefabs/uis/custom/CustomInterface");
  if (book) book->tanrenwuid = guestId;
  return book;
}

// Opens the book for a guest whom the player has just won. Called both at the end of the guest's story and on the
// server's reply; the later of the two calls opens the book.
void UIHelp::showNewFriend() {
  const int guestId = Teaching::taskscriptid;
  const bool isOver = !Teaching::taskscriptflag && !Teaching::scriptrunflag;
  if (!isOver || guestId == -1 || !recordOf(*Staff_CustomerDef::datas[guestId])->unlock) return;
  Teaching::taskscriptid = -1;
  showCustomInterface(guestId);
  MainScreen::refreshLockFation();
}

void CustomInterface::onCreate() {
  instance = this;
  setShowAnim(true);
  PellixButtonClose::addButton(node.get(), 625, 323, [book = instance](Node* button) { book->closeDialog1(button); });
  if (UserBean::own()) refresh();  // there is no player if the template is shown alone
}

Rows<Staff_CustomerBean> CustomInterface::SortOder(const Rows<Staff_CustomerBean>& datas) {
  Rows<Staff_CustomerBean> listed;
  for (const bool won : {true, false})
    listed.addAll(
        rowsWith(datas, [&](auto& guest) { return guest.LikeSweet != -1 && recordOf(guest)->unlock == won; }));
  return listed;
}

void CustomInterface::refresh() {
  grid->clear();
  const auto entries =
      entriesFor<CustomItem_Data>(SortOder(Staff_CustomerDef::datas), [&](auto& entry, const auto& guest) {
        entry.defbean = guest;
        entry.pomcustom = recordOf(*guest);
      });
  grid->setListData(entries, itemObject.get(), GRID_TYPE_NONE, true);
  grid->resetPosition();
  selectkuang->setActive(!entries.empty());
  customshow->node->setActive(!entries.empty());
  if (!entries.empty())
    setselectcustom(entries.first().as<CustomItem_Data>(), grid->getTransList().first()->node.get());
}

void CustomInterface::setselectcustom(const Ref<CustomItem_Data>& bean, Node* obj) {
  selectbean = bean->defbean;
  selectkuang->setPosition(grid->node->position() + obj->position());
  customshow->setDef(bean);
}

void CustomInterface::closeDialog1(Node*) {
  const int guestId = tanrenwuid;
  UIHelp::removeNotification(this);
  if (guestId != -1) UIHelp::showTask([=](TaskInteface* tasks) { Tasks::try_ShowCustomerTask(tasks, guestId); });
}

// ---- a row

void CustomItem::onCreate() {
  touch(node.get()).click.set(this, &CustomItem::onEvent_butDo);
  SoundEventer::add_But_ClickSound(node.get());
}

void CustomItem::addPictures() {
  static constexpr int largestFace = 150;
  static constexpr Vec2 round[] = {{-1, 0}, {1, 0}, {0, -1}, {0, 1}};
  player = addIcon(tounode.get(), "Icon_Customer", kFaceDepth);
  player->setShowRectLimit(largestFace);
  cai = addIcon(cainode.get(), "Obj_Dish", kIconDepth);
  for (int i = 0; i < heicai.size(); ++i) {
    heicai[i] = addIcon(cainode.get(), "Obj_Dish", kOutlineDepth);
    heicai[i]->node->setPosition(round[i]);
  }
}

void CustomItem::setMenuDef(const Ref<CustomItem_Data>& def) {
  enum { faces, stranger };
  itembean = def;
  defbean = def->defbean;
  pomcustom = def->pomcustom;
  if (!player) addPictures();
  if (pomcustom->unlock)
    player->setActionFrame(faces, defbean->ID);
  else
    player->setActionFrame(stranger, 0);
  showFavourite(*cai, *defbean);
  for (const auto& outline : heicai) {
    showFavourite(*outline, *defbean);
    outline->setColor({0, 0, 0, 1});
  }
  cainode->setActive(pomcustom->unlock);
  xin->setShowValue(heartsOf(*pomcustom));
}

void CustomItem::onEvent_butDo(Node*) {
  if (pomcustom->unlock) CustomInterface::instance->setselectcustom(itembean, node.get());
}

// ---- the page of the chosen guest

void CustomShow::onCreate() {
  static constexpr int twinkling = 15, starDepth = 200, phases = 5;
  obj_Star = node->child("Stars");
  for (UIDovPlayer* star : obj_Star->all<UIDovPlayer>(true)) {
    star->setText("Anim_UI");
    star->setAction(twinkling, -1);
    star->setDepth(starDepth);
    star->player->currFrameId = Tool::getRandom(phases);
  }
  touch(but.get()).click.set(this, &CustomShow::onEvent_butDo);
  bgguang->get<Picture>()->setTexture(load<Texture>("tex/gk_list_bbt"));
  bgpan->get<Picture>()->setTexture(load<Texture>("tex/gk_list_guang"));
}

void CustomShow::onDestroy() {
  for (const Ptr<Node>& ground : {bgguang, bgpan})
    if (ground) ground->get<Picture>()->setTexture(nullptr);
  releaseUnusedResources();
}

// Animates the guest's figure. It is a widget, so it fades together with the dialog.
void CustomShow::onFrame() {
  if (paintnode) paintnode->logic();
}

void CustomShow::setDef(const Ref<CustomItem_Data>& entry) {
  itembean = entry;
  bean = entry->defbean;
  showFigure();
  showDish();
  showThemes();
  const bool isWon = entry->pomcustom->unlock;
  namelabel->setText(isWon ? bean->StaffName : "???");
  xin->setShowValue(isWon ? heartsOf(*recordOf(*bean)) : 0);
  for (const Ptr<Node>& part : {paintnode->node, cai->node, grid->node, but}) part->setActive(isWon);
}

void CustomShow::showFigure() {
  static constexpr int figureDepth = 120;
  if (!paintnode) paintnode = UIUntils::initPerson(node.get());
  paintnode->setmodscheme(0, bean->AnimaID);
  paintnode->playAction(0, true);
  paintnode->node->setPosition({0, -127});
  paintnode->setdepth(figureDepth);
}

void CustomShow::showDish() {
  if (!cai) {
    cai = addIcon(cainode.get(), "Obj_Dish", kIconDepth);
    cai->node->ensure<Collider>()->size = {75, 50, 0};
    touch(cai->node.get()).press.set(this, &CustomShow::onEvent_Icon);
  }
  showFavourite(*cai, *bean);
}

void CustomShow::showThemes() {
  static constexpr int besideDescription = 2;
  PlatformTools::clearChildImmediate(grid->node.get(), true);
  for (const int theme : wholeNumbers(bean->LikeTheme))
    addIcon(grid->node.get(), "Icon_theme", kIconDepth)->setActionFrame(theme, besideDescription);
  grid->layout();
}

// Tells the guest's story again. The flag is cleared so that the end of the story doesn't open the book.
void CustomShow::onEvent_butDo(Node*) {
  Story::loadluajq(bean->Taskstage);
  Teaching::taskscriptflag = false;
}

void CustomShow::onEvent_Icon(Node* obj, bool pressed) {
  if (pressed)
    UIHelp::showPlayerPushShow(make<RewardBean>(Statics::TYPE_UNLOCK_DISH, bean->LikeSweet, 0), obj, true);
  else
    PlayerPushShow::closeDialog();
}

}  // namespace game
