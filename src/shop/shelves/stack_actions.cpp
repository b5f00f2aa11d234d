#include "shop/shelves/stack_actions.h"

#include "api/feedback.h"
#include "api/market.h"
#include "api/shelves.h"
#include "defs/numbers/unlock_levels.h"
#include "device/sound_eventer.h"
#include "model/beans/belongings/shops.h"
#include "model/player/blocks/market.h"
#include "player/user_bean.h"
#include "protocol/storage.h"
#include "shop/shelves/good_shelf.h"
#include "shop/shelves/shelf_requests.h"
#include "shop/shelves/shelf_rows.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/core/item_icons.h"

namespace game {

static constexpr int kFromCabinets = GoodShelfInteface::TYPE_SHELF, kFromStore = GoodShelfInteface::TYPE_STORE;

// ---- opening. Nothing opens for an empty stack.

static bool isLeft(const Ref<PomItem>& stack) { return stack && stack->getSum() > 0; }

template <class Stack, class Def>
static GoodShelf_Handle* openHandle(int type, Node* row, const Ref<Stack>& stack, const Ref<Def>& def) {
  GoodShelf_Handle::closeIfOpen();
  if (!isLeft(stack)) return nullptr;
  auto* handle = UIHelp::open<GoodShelf_Handle>("Shelf/GoodShelf_Handle", false, 0);
  if (!handle) return nullptr;
  handle->node->setWorldPosition(row->worldPosition());
  handle->setJiaju(type, stack, def);
  return handle;
}

template <class Dialog, class Stack, class Def>
static Dialog* openCountDialog(const std::string& name, int type, const Ref<Stack>& stack, const Ref<Def>& def) {
  if (!isLeft(stack)) return nullptr;
  auto* dialog = UIHelp::open<Dialog>(name);
  if (dialog) dialog->setJiaju(type, stack, def);
  return dialog;
}

GoodShelf_Handle* UIHelp::showGoodShelf_Handle(int type, Node* transform, const Ref<StorageMaterial>& stoItem,
                                               const Ref<ItemDefBean>& itemBean) {
  return openHandle(type, transform, stoItem, itemBean);
}

GoodShelf_Handle* UIHelp::showGoodShelf_Handle(int type, Node* transform, const Ref<StorageDish>& stoItem,
                                               const Ref<MenuDefBean>& defBean) {
  return openHandle(type, transform, stoItem, defBean);
}

GoodShelf_SellDialog* UIHelp::showGoodShelf_SellDialog(int formType, const Ref<StorageDish>& stoItem,
                                                       const Ref<MenuDefBean>& def) {
  if (!isLeft(stoItem)) return nullptr;
  if (GoodShelf_SellDialog::canMoveMaxCount(formType) > 0)
    return openCountDialog<GoodShelf_SellDialog>("Shelf/GoodShelf_SellDialog", formType, stoItem, def);
  if (formType == kFromStore) showToast(textOf(ShelfText::cabinetsAreFull));
  if (formType == kFromCabinets) showToast(textOf(ShelfText::storeIsFull));
  return nullptr;
}

GoodShelf_DropDialog* UIHelp::showGoodShelf_DropDialog(int type, const Ref<StorageMaterial>& stoItem,
                                                       const Ref<ItemDefBean>& def) {
  return openCountDialog<GoodShelf_DropDialog>("Shelf/GoodShelf_DropDialog", type, stoItem, def);
}

GoodShelf_DropDialog* UIHelp::showGoodShelf_DropDialog(int type, const Ref<StorageDish>& dishBean,
                                                       const Ref<MenuDefBean>& defBean) {
  return openCountDialog<GoodShelf_DropDialog>("Shelf/GoodShelf_DropDialog", type, dishBean, defBean);
}

// ---- the buttons

void GoodShelf_Handle::onCreate() {
  instance = this;
  isPassing = true;  // the back key closes the whole screen, not only these buttons
  for (const TanButton* button : node->all<TanButton>(true)) SoundEventer::add_But_ClickSound(button->node.get());
}

void GoodShelf_Handle::closeIfOpen() { UIHelp::removeNotification(getInstance()); }

void GoodShelf_Handle::setJiaju(int stackType, const Ref<StorageMaterial>& stack, const Ref<ItemDefBean>& def) {
  type = stackType;
  matBean = stack;
  itemBean = def;
  showButtons("material");
}

void GoodShelf_Handle::setJiaju(int stackType, const Ref<StorageDish>& stack, const Ref<MenuDefBean>& def) {
  type = stackType;
  dishBean = stack;
  defBean = def;
  if (type == kFromCabinets) showButtons("shelfDish");
  if (type == kFromStore) showButtons("storeDish");
}

void GoodShelf_Handle::showButtons(const std::string& group) {
  for (const char* name : {"shelfDish", "storeDish", "material"}) node->child(name)->setActive(name == group);
}

void GoodShelf_Handle::onEvent_but_Move(Node* button) {
  UIHelp::showGoodShelf_SellDialog(type, dishBean, defBean);
  closeDialog(button);
}

void GoodShelf_Handle::onEvent_but_Drop(Node* button) {
  if (matBean)
    UIHelp::showGoodShelf_DropDialog(type, matBean, itemBean);
  else
    UIHelp::showGoodShelf_DropDialog(type, dishBean, defBean);
  closeDialog(button);
}

static void offerAtTheMarket(const Ref<StorageMaterial>& ingredient) {
  constexpr int ingredientsTab = 5;
  const Ref<GameData> data = UserBean::own()->gameData;
  const auto lots = data->getMyMarketGoods();
  int place = 0;  // the first free one; collected lots leave gaps
  while (anyWith(lots, [=](auto& lot) { return lot.marketIndex == place; })) ++place;
  if (place < data->marketBlock->unlockCount()) {
    Market::showGoodList(place, ingredientsTab);
    UIHelp::showMarketSelectDialog(Statics::TYPE_DISH_MATERIAL, ingredient, nullptr, nullptr, place, [place](int code) {
      if (code == Callback::SUCCESS) Market::placeIsFilled(place);
    });
  } else if (anyWith(lots, [](auto& lot) { return lot.isSold; })) {
    Market::showOwnStall(lots);
  } else {
    UIHelp::showToast("无法出售，市场没有空余位置。");
  }
}

void GoodShelf_Handle::onEvent_but_SellMaterial(Node* button) {
  const Ref<StorageMaterial> ingredient = matBean;
  closeDialog(button);
  if (UserBean::own()->getRestaurantLevel() < PellixStatic::LOCK_LV_MARKET)
    return UIHelp::showToast(filled("市场尚未开放，需要餐厅等级达到{0}级", PellixStatic::LOCK_LV_MARKET));
  NetSender::sendMarket_CheckSelfMarket([ingredient](const auto&) { offerAtTheMarket(ingredient); });
}

// ---- choosing how many

void StackCountDialog::onCreate() {
  constexpr int x = 130, y = -228;
  setShowAnim(true);
  label_Name = node->child<Label>("MenuItem/LabelTitle");
  label_Remain = node->child<Label>("MenuItem/Icon/Remain");
  player = node->child<UIDovPlayer>("MenuItem/Icon");
  stepper = node->child<CountStepper>("MenuItem/botBarOper");
  stepper->changed.add(this, [this](int count) { setSelectCount(count); });
  addCancelButton(node.get(), -x, y, [this](Node* button) { closeDialog(button); });
  confirm = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, x, y,
                                    [this](Node* button) { onEvent_but_Confrim(button); });
}

void StackCountDialog::showStack(const Ref<PomItem>& stack, const std::string& name, int rarity) {
  stack_ = stack;
  label_Name->setText(name);
  node->child<Sprite>("MenuItem/Cell")->setSprite(largeCellFor(rarity));
}

void StackCountDialog::setSelectCount(int count) {
  selectCount = count;
  stepper->setValue(count);
}

void StackCountDialog::onLateFrame() {
  stepper->setRange(stepper->least, remaining());
  label_Remain->setText(Lan::remain + ":" + std::to_string(remaining()));
}

// ---- moving

int GoodShelf_SellDialog::canMoveMaxCount(int formType) {
  const Ref<UserBean> user = UserBean::own();
  if (formType == kFromStore)
    return std::max(user->kitchen.getShelfCapacity() - user->kitchen.getStorageDishOnContainerSum(), 0);
  if (formType == kFromCabinets)
    return std::max(user->kitchen.getShelfStoreCapacity() - user->kitchen.getStorageSheflAllCount(), 0);
  return 0;
}

void GoodShelf_SellDialog::setJiaju(int side, const Ref<StorageDish>& stack, const Ref<MenuDefBean>& dish) {
  formType = side;
  dishBean = stack;
  def = dish;
  node->child<Label>("Title/Title")
      ->setText(textOf(formType == kFromStore ? LabelText::intoCabinets : LabelText::intoStore));
  showStack(stack, def->Name, def->Rare);
  showDishOnPlate(player, *def);
  setSelectCount(remaining());
}

void GoodShelf_SellDialog::setSelectCount(int count) {
  StackCountDialog::setSelectCount(std::min(count, canMoveMaxCount(formType)));
}

void GoodShelf_SellDialog::onLateFrame() {
  StackCountDialog::onLateFrame();
  if (remaining() < selectCount) setSelectCount(remaining());
}

void GoodShelf_SellDialog::onEvent_but_Confrim(Node* button) {
  const auto refresh = [](int) { GoodShelfInteface::refreshIfOpen(); };
  const bool fits = selectCount <= canMoveMaxCount(formType);
  if (formType == kFromStore) {
    if (!fits) return UIHelp::showToast("橱柜容量不足");
    NetSender::sendStoreMove_Shelf(dishBean->id, selectCount, refresh);
  } else if (formType == kFromCabinets) {
    if (!fits) return UIHelp::showToast("仓库容量不足");
    NetSender::sendShelfMove_Store(dishBean->id, selectCount, refresh);
  }
  closeDialog(button);
}

// ---- throwing away

void GoodShelf_DropDialog::onCreate() {
  StackCountDialog::onCreate();
  confirm->setColor(BUTTON_COLOR::RED);
}

void GoodShelf_DropDialog::setJiaju(int stackType, const Ref<StorageDish>& stack, const Ref<MenuDefBean>& def) {
  type = stackType;
  dishBean = stack;
  dishDef = def;
  showStack(stack, def->Name, def->Rare);
  showDishOnPlate(player, *def);
  setSelectCount(1);
}

void GoodShelf_DropDialog::setJiaju(int stackType, const Ref<StorageMaterial>& stack, const Ref<ItemDefBean>& def) {
  type = stackType;
  matBean = stack;
  matDef = def;
  showStack(stack, def->Name, def->Quality);
  UIUntils::initPlayerNode(player, Statics::TYPE_DISH_MATERIAL, def->Id);
  setSelectCount(1);
}

void GoodShelf_DropDialog::onLateFrame() {
  StackCountDialog::onLateFrame();
  if (remaining() < selectCount) setSelectCount(1);
}

void GoodShelf_DropDialog::onEvent_but_Confrim(Node* button) {
  if (selectCount > 0) drop();
  closeDialog(button);
}

void GoodShelf_DropDialog::drop() const {
  if (matBean)
    NetSender::sendMenu_RemoveByStore(matBean->id, X10803Request::ITEM_TYPE_MATERIAL, selectCount);
  else if (type == kFromStore)
    NetSender::sendMenu_RemoveByStore(dishBean->id, X10803Request::ITEM_TYPE_DISH, selectCount);
  else
    NetSender::sendDropFormShelf(dishBean->id, selectCount, [](int) { GoodShelfInteface::refreshIfOpen(); });
}

}  // namespace game
