#include "staff/screen/staff_combine.h"

#include "api/staff.h"
#include "api/training.h"
#include "defs/rows/items.h"
#include "defs/rows/staff.h"
#include "engine/values/texts.h"
#include "player/user_bean.h"
#include "staff/screen/staff_inteface.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "text/names/staff.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

void UIHelp::showStaffCombine(const Ref<StaffThumb_Data>& data, callbackInt callInt) {
  if (auto* dialog = open<StaffCombineInteface>("Staff/StaffCombine")) dialog->setInfo(data, std::move(callInt));
}

void StaffCombineInteface::onCreate() {
  setShowAnim(true);
  addCloseButton(485, 352);
  card_ = PrefabLoader::add<StaffShow>(node->child("BG/Texture"), "Staff/StaffShow", 0, -10);
  need_ = node->child<Label>("Center/Label");
  pieces_ = node->child<Label>("Center/NormalPiece/Label_Count");
  icon_ = PrefabLoader::addUIDovPlayer(node->child("Center/NormalPiece/Icon"), false);
  stepper_ = node->child<CountStepper>("Center/Bar_Price");
  stepper_->changed.add(this, [this](int count) {
    selectCount = count;
    refresh();
  });
  combine_ = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::hecheng, 222, -220,
                                     [this](Node* obj) { onEvent_Combine(obj); });
}

static Ref<StaffBean> girlToBe(int staffId) {
  const auto record = make<UserStaff>();
  record->id = staffId;
  record->quality = 1;
  record->star = StaffRareDef::datas[StaffDef::datas[staffId]->Rare - 1]->InitStar;
  record->exp = StaffLv::datas[0]->Exp;
  const auto girl = make<StaffBean>();
  girl->setUserStaff(record);
  return girl;
}

void StaffCombineInteface::setInfo(const Ref<StaffThumb_Data>& entry, callbackInt combined) {
  data = entry;
  callInt = std::move(combined);
  data->bean = girlToBe(P_Chip::datas[data->pieceBean->id]->StaffID);
  card_->setShowType(STAFFSHOW::None);
  card_->setStaffBean(data->bean, 1);
  needPicec = data->bean->def->ComposePiece;
  need_->setText(replaced(textOf(LabelText::piecesNeeded), "{0}", std::to_string(needPicec)));
  icon_->setShowRectLimit(106);
  UIUntils::initPlayerNode(icon_, Statics::TYPE_STAFF_PIECE, data->pieceBean->id);
  icon_->setDepth(100);
  selectCount = 1;
  maxselecttCount = std::max(needPicec > 0 ? piecesHeld() / needPicec : 0, 1);
  refresh();
}

void StaffCombineInteface::refresh() {
  constexpr int kEnoughStyle = 14, kTooFewStyle = 15;
  const bool enough = piecesHeld() >= needPicec;
  stepper_->setRange(1, maxselecttCount);
  stepper_->setValue(selectCount);
  pieces_->setText(std::to_string(piecesHeld()) + "/" + std::to_string(needPicec * selectCount));
  UIUntils::setLabelEffect(pieces_.get(), enough ? kEnoughStyle : kTooFewStyle, 24);
  ButtonState::of(combine_).lack("icon_staff", piecesHeld(), needPicec);
}

void StaffCombineInteface::onEvent_Combine(Node*) {
  const UserBean& player = *UserBean::own();
  if (piecesHeld() < needPicec)
    return UIHelp::showToast("碎片不足，需要" + std::to_string(needPicec) + "个碎片才能合成。");
  if (player.girls.staffList.size() + selectCount > player.gameData->getMaxStaffSum())
    return UIHelp::showToast(textOf(StaffText::tooManyGirls));
  const auto made = [entry = data, combined = callInt](const Ref<Record>& girl) {
    if (StaffInteface::getInstance()) {
      entry->bean = girl.as<StaffBean>();
      entry->pieceBean = nullptr;
      entry->showType = StaffInteface::showTypeOf(StaffInteface::filterOrder);
    }
    if (combined) combined(Callback::SUCCESS);
  };
  const int staffId = data->pieceBean->id;
  NetSender::sendChipSwitchStaff(staffId, StaffDef::datas[staffId]->ComposePiece, selectCount, made);
  UIHelp::removeNotification(this);
}

// Removes the preview of the girl from the entry if the pieces weren't combined. Otherwise the list would show the girl
// instead of the pieces when it fills that cell again.
void StaffCombineInteface::closeDilaogEvent() {
  if (data && data->pieceBean) data->bean = nullptr;
}

}  // namespace game
