#include "restaurant/decoration/blueprints/details.h"

#include "api/blueprints.h"
#include "api/friends.h"
#include "api/shop.h"
#include "model/player/blocks/blueprints.h"
#include "player/user_bean.h"
#include "restaurant/decoration/blueprints/blueprint_manager.h"
#include "restaurant/decoration/blueprints/blueprint_texts.h"
#include "restaurant/decoration/blueprints/browser.h"
#include "restaurant/decoration/blueprints/thumbnails.h"
#include "restaurant/grid/cell_data.h"
#include "restaurant/scene/map_layer.h"
#include "text/names/restaurant.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/dialogs/close_after_success.h"
#include "ui/blocks/lists/entries.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

BluePrintDetailsDialog* UIHelp::showBluePrintDetailsDialog(const Ref<PomBlueprint>& bluePrint, int showType,
                                                           const Array<byte>& imagebytes) {
  if (showType == BluePrintDetailsDialog::TYPE_UPLOAD) {
    if (!hasFreeBlueprintSlot()) {
      showToast(textOf(BlueprintText::slotsAreFull));
      return nullptr;
    }
    bluePrint->setFrom(PomBlueprint::FROM_MYPRINT);
  }
  auto* dialog = open<BluePrintDetailsDialog>("BluePrint/BluePrintDetailsDialog");
  if (dialog) dialog->setBluePrint(bluePrint, showType, imagebytes);
  return dialog;
}

// ---- filling

void BluePrintDetailsDialog::onCreate() {
  setShowAnim(true);
  addCloseButton(629, 351);
  but_Del = PellixButton::addButton(node->child("LeftThumb"), BUTTON_SIZE::SMALL, BUTTON_COLOR::RED, Lan::delect, -524,
                                    -184, [this](Node* obj) { onEvent_Delete(obj); });
  but_Del->node->name = "Delete";
  collectButton->onSelectedChange.add(this, &BluePrintDetailsDialog::on_Switch_Collect);
  toggle_ShareProtocol->change.add(this, [this] {
    if (bluePrint) setFlags(toggle_ShareProtocol->value(), bluePrint->isAnonymity);
  });
  toggle_AnonyProtocol->change.add(this, [this] {
    if (bluePrint) setFlags(bluePrint->isPublic, toggle_AnonyProtocol->value());
  });
}

void BluePrintDetailsDialog::setBluePrint(const Ref<PomBlueprint>& bluePrint, int showType,
                                          const Array<byte>& imagebytes) {
  using namespace BlueprintTexts;
  this->bluePrint = bluePrint;
  this->showType = showType;
  this->imagebytes = imagebytes;
  listFurniture();
  uiUpdate();
  showPicture();
  showControls();
  label_Author->setText("[u]" + Label::plain(designerOf(*bluePrint)) + "[/u]");
  label_Time->setText(dateOf(*bluePrint));
  label_Zone->setText(filled(textOf(BlueprintText::roomSize), bluePrint->area_x, bluePrint->area_y));
}

void BluePrintDetailsDialog::listFurniture() {
  List<Ref<FurnitureKind>> kinds;
  for (const Ref<PomSimpleFurniture>& piece : bluePrint->furnitures) {
    if (const auto seen = firstRow(kinds, [&](const FurnitureKind& kind) { return kind.isThisKind(piece); }))
      seen->addNeedSum();
    else
      kinds.add(make<FurnitureKind>(piece->type, piece->id, bluePrint->type));
  }
  const auto entries = entriesHolding(kinds, &BlueDetailsItem_Data::furniture);
  gridAdapter->clear();
  gridAdapter->setListData(entries, obj_Item.get(), GRID_TYPE_NONE, false);
}

std::vector<BlueDetailsItem*> BluePrintDetailsDialog::rows() const {
  std::vector<BlueDetailsItem*> all;
  for (const Ptr<GridItem>& row : gridAdapter->getTransList()) all.push_back(row->node->get<BlueDetailsItem>());
  return all;
}

void BluePrintDetailsDialog::showPicture() {
  const auto show = [picture = tex_Thumb](const Ref<Record>& texture) {
    if (picture && texture) picture->setTexture(texture.as<Texture>());
  };
  if (showType == TYPE_UPLOAD && !imagebytes.empty())
    show(decodeThumbnail(imagebytes));
  else
    bluePrint->getThumbTexture(show);
}

void BluePrintDetailsDialog::showControls() {
  const bool isNew = isOwn() && showType != TYPE_SEE;
  for (const Ptr<Toggle>& flag : {toggle_ShareProtocol, toggle_AnonyProtocol}) flag->node->setActive(isOwn());
  for (const Ptr<Node>& ofOthers : {collectButton->node, obj_loft}) ofOthers->setActive(!isOwn());
  for (const Ptr<Node>& rating : {obj_Like, obj_Hate}) rating->setActive(!isNew);
  but_Del->node->setActive(isOwn() && !isNew);
  obj_UpFloor->setActive(Layouts::isUpstairs(*bluePrint));
  obj_DownFloor->setActive(!Layouts::isUpstairs(*bluePrint));
  if (isNew) addUploadButtons();
}

void BluePrintDetailsDialog::addUploadButtons() {
  constexpr int x = 150, y = -325;
  addCancelButton(node.get(), -x, y, [this](Node* obj) { onEvent_ClickCenter(obj); })->node->name = "Cancel";
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_upload, x, y, [this](Node* obj) {
    onEvent_ClickUpload(obj);
  })->node->name = "Upload";
  node->child("LeftThumb/UploadHint")->setActive(true);
}

// Returns the size of the player's floor for which the layout is meant.
static std::pair<int, int> ownArea(const PomBlueprint& layout) {
  const GameData& own = *UserBean::own()->gameData;
  return Layouts::isUpstairs(layout) ? std::pair<int, int>(own.staffRoomXTileSum, own.staffRoomYTileSum)
                                     : std::pair<int, int>(own.restaurantXTileSum, own.restaurantYTileSum);
}

bool BluePrintDetailsDialog::fitsRoom() const {
  return ownArea(*bluePrint) == std::pair(bluePrint->area_x, bluePrint->area_y);
}

void BluePrintDetailsDialog::uiUpdate() {
  if (!bluePrint) return;  // null if the template is shown alone
  label_Like->setText(std::to_string(bluePrint->like_sum));
  collectButton->setSelectedState(ownBlueprints().isCollect(bluePrint->id));
  toggle_ShareProtocol->setValue(bluePrint->isPublic);  // shows the old state again if the server has refused a new one
  toggle_AnonyProtocol->setValue(bluePrint->isAnonymity);
  obj_Bottom->setActive(!isOwn() || showType != TYPE_UPLOAD);
  if (!obj_Bottom->active()) return;
  int64_t coins = 0, crystals = 0;
  bool holdsTheme = false;
  for (const BlueDetailsItem* row : rows()) {
    coins += row->remainTotleCoinsPrice();
    crystals += row->remainTotleCrystalPrice();
    holdsTheme = holdsTheme || row->kind().isThemeFurniture;
  }
  label_Coins->setText(std::to_string(coins));
  label_Crystal->setText(std::to_string(crystals));
  label_ThemeTip->node->setActive(holdsTheme);
  const bool hasAll = couldFix();
  label_But->setText(textOf(hasAll ? BlueprintText::furnish : BlueprintText::buyAll));
  ButtonState& finish = ButtonState::of(label_But->node->parent());
  if (!fitsRoom())
    finish.lack("", filled("你的店 {0}x{1}", ownArea(*bluePrint).first, ownArea(*bluePrint).second));
  else if (isHaveLockFurn)
    finish.locked("有家具未解锁");
  else if (!hasAll && lacksThemePiece())
    finish.lack("", "缺主题家具");
  else
    finish.ready();
}

// Nothing else is to be released: the dialog's own picture is destroyed with it, and a thumbnail stays in the cache.
void BluePrintDetailsDialog::closeDialog(Node*) { UIHelp::removeNotification(this); }

// ---- buying and applying

bool BluePrintDetailsDialog::couldFix() {
  bool hasAll = true;
  isHaveLockFurn = false;
  for (const BlueDetailsItem* row : rows()) {
    if (row->isReadyFix()) continue;
    hasAll = false;
    isHaveLockFurn = isHaveLockFurn || !row->kind().isUnlocked;
  }
  return hasAll;
}

void BluePrintDetailsDialog::onEvent_Finish(Node*) {
  if (!fitsRoom()) return UIHelp::showToast(textOf(RestaurantText::wrongSize));
  couldFix() ? MapLayer::own()->arranging.yijianbuzhi(bluePrint) : buyMissing();
}

bool BluePrintDetailsDialog::lacksThemePiece() const {
  return std::ranges::any_of(rows(), [](auto* row) { return row->kind().isThemeFurniture && row->countOwned() < 1; });
}

void BluePrintDetailsDialog::buyMissing() {
  if (isHaveLockFurn) return UIHelp::showToast(textOf(BlueprintText::holdsLockedPieces));
  if (lacksThemePiece()) return UIHelp::showToast(textOf(BlueprintText::holdsThemePieces));
  List<Ref<FurnitureDefBean>> designs;
  Array<int> counts(0);
  for (const BlueDetailsItem* row : rows()) {
    if (row->isReadyFix()) continue;
    designs.add(row->kind().def);
    counts.raw().push_back(row->getNeedCount());
  }
  Shops::showCart(designs, counts, false);
}

// ---- the player's own blueprints

// The blueprint takes its slot with the first reply, even if the upload of its picture fails. Over a slow connection
// the player may have set the switches anew by then.
void BluePrintDetailsDialog::onEvent_ClickUpload(Node*) {
  const auto sendRest = [layout = bluePrint, file = imagebytes, isPublic = bluePrint->isPublic,
                         isAnonymity = bluePrint->isAnonymity] {
    PomBluePrintManager::getInstance()->addMineBluePrint(layout);
    if (layout->isPublic != isPublic || layout->isAnonymity != isAnonymity)
      NetSender::send_BluePrint_Revise(layout, layout->isPublic, layout->isAnonymity, {});
    NetSender::sendUploadBluePrintImg(layout, file, [layout, file](int) {
      BlueImgManager::addMineBluePrint(layout->id, file);
      UIHelp::showToast(textOf(RestaurantText::uploaded));
    });
  };
  NetSender::sendUploadBluePrintFurnitures(bluePrint, closeAfterSuccess(this, sendRest));
}

void BluePrintDetailsDialog::onEvent_ClickCenter(Node*) {
  const std::string& question = textOf(BlueprintText::giveUp);
  UIHelp::showTip(question, Lan::but_confirm, Lan::but_contle, ifConfirmed(this, [this] { closeDialog(nullptr); }));
}

void BluePrintDetailsDialog::setFlags(bool isPublic, bool isAnonymity) {
  if (isPublic == bluePrint->isPublic && isAnonymity == bluePrint->isAnonymity) return;
  if (showType != TYPE_UPLOAD) return NetSender::send_BluePrint_Revise(bluePrint, isPublic, isAnonymity, {});
  bluePrint->isPublic = isPublic;
  bluePrint->isAnonymity = isAnonymity;
}

void BluePrintDetailsDialog::onEvent_Delete(Node*) {
  askToRemoveBlueprint(bluePrint, [self = Ptr(this)] {
    if (self) UIHelp::removeNotification(self.get());
  });
}

// ---- blueprints of other players

void BluePrintDetailsDialog::onEvent_Like(Node*) { NetSender::send_BluePrint_Rate(bluePrint, true, {}); }
void BluePrintDetailsDialog::onEvent_Hate(Node*) { NetSender::send_BluePrint_Rate(bluePrint, false, {}); }

void BluePrintDetailsDialog::on_Switch_Collect(Node*, bool state) {
  if (state) return NetSender::send_BluePrint_AddToCollect(bluePrint, {});
  // After two quick taps the switch can be on although the blueprint isn't collected. If it is the player's own, the
  // request below would delete it.
  if (!ownBlueprints().isCollect(bluePrint->id)) return;
  NetSender::send_BluePrint_Del(bluePrint->id, [layout = bluePrint](int) {
    PomBluePrintManager::getInstance()->delCollectBluePrint(layout);
    BluePrintDialog::refreshCollectBluePrint();
  });
}

void BluePrintDetailsDialog::onEvent_Author(Node*) {
  if (bluePrint->userId != UserBean::own()->getUserId() && !bluePrint->isAnonymity)
    UIHelp::showPlayerInfo(bluePrint->userId);
}

}  // namespace game
