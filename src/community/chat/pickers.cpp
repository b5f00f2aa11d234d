#include "community/chat/pickers.h"

#include "community/chat/chat_requests.h"
#include "defs/rows/items.h"
#include "defs/rows/sensitive_words.h"
#include "defs/rows/staff.h"
#include "defs/rules/chat.h"
#include "engine/touch/scroll_view.h"
#include "player/user_bean.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/blocks/cells/emoji_label.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- picking an emoji

void UIHelp::showEmojiDialog(std::function<void(const std::string& key)> callObj) {
  if (auto* dialog = open<EmojiDialog>("Chat/EmojiDialog")) dialog->setCallbackEmoji(std::move(callObj));
}

void EmojiDialog::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(345, 237);
  initList();
}

void EmojiDialog::initList() {
  const Ref<UIEmojiWrapper> emoji = UIEmojiWrapper::Instance();
  emoji->Init(atlas->atlas());
  GridAdapter::Entries entries;
  for (const auto& [key, name] : emoji->getEmojis()) {
    const auto entry = make<EmojiDialogItem_Data>();
    entry->key = key;
    entry->value = name;
    if (!emoji->isHaveCurrencyEmoji(entry->key)) entries.add(entry);
  }
  refill(*gridAdapter, entries, obj_Item);
}

void EmojiDialog::event_Select(const std::string& key) {
  closeDialog(nullptr);
  if (callObjEmoji) callObjEmoji(key);
}

void EmojiDialogItem::initItem(const Ref<GridItem_Data>& data) {
  temp = data.as<EmojiDialogItem_Data>();
  sprite->setSprite(temp->value);
}

void EmojiDialogItem::onEvent_clickItem(Node*) { EmojiDialog::instance->event_Select(temp->key); }

// ---- asking for a girl's pieces

void UIHelp::showChatRequestPieceDialog() {
  if (auto* dialog = open<ChatRequestPieceDialog>("Chat/ChatRequestPieceDialog")) dialog->init();
}

void ChatRequestPieceDialog::onCreate() {
  setShowAnim(true);
  addCloseButton(445, 311);
  obj_Item = PrefabLoader::getPrefab("Tip/RewardItem_Count");
  but_AutoPick = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, "发送", 342, -279,
                                         [this](Node* button) { onEvent_Send(button); });
}

void ChatRequestPieceDialog::onStart() {
  using ChatRules::piecesAskedFor;
  using R = StaffRareDef;
  Label_Title->setText(filled(textOf(LabelText::limitsOfPieces), piecesAskedFor(R::STAFF_RARE_R),
                              piecesAskedFor(R::STAFF_RARE_SR), piecesAskedFor(R::STAFF_RARE_SSR),
                              piecesAskedFor(R::STAFF_RARE_UR)));
}

static bool mayAskForPiecesOf(int girl) {
  const Ref<UserBean> player = UserBean::own();
  return (player->girls.getStaff(girl) || player->getItem(Statics::TYPE_STAFF_PIECE, girl)) &&
         StaffDef::getRare(girl) > StaffRareDef::STAFF_RARE_N;
}

void ChatRequestPieceDialog::init() {
  GridAdapter::Entries entries;
  for (int row = P_Chip::datas.size() - 1; row >= 0; --row) {
    const int girl = P_Chip::datas[row]->StaffID;
    if (!mayAskForPiecesOf(girl)) continue;
    const auto entry = make<RewardItem_Count_Data>();
    entry->id = entries.size();
    entry->bean = make<RewardBean>(Statics::TYPE_STAFF_PIECE, girl, 1);
    entry->isShowCount = false;
    entry->callIntObj = [this](int index, const Ref<Record>& piece) { setSelectIndex(index, piece.as<RewardBean>()); };
    entries.add(entry);
  }
  refill(*grid, entries, obj_Item);
  if (entries.empty()) return;
  setSelectIndex(0, entries.first().as<RewardItem_Count_Data>()->bean);
  node->child<ScrollView>("ScrollView")->reset();  // only now, because the frame of the selected entry needs room, too
}

void ChatRequestPieceDialog::setSelectIndex(int index, const Ref<RewardBean>& piece) {
  rewardBean = piece;
  for (int place = 0; const Ptr<GridItem>& row : grid->getTransList()) {
    auto* cell = row->node->get<RewardItem_Count>();
    cell->setOpenSelectMode();
    cell->setSelected(place++ == index);
  }
}

void ChatRequestPieceDialog::onEvent_Send(Node* button) {
  using Line = ChatRecordBean;
  if (!rewardBean) return;
  const std::string& typed = input->text();
  const std::string words =
      SensitiveWords::replaceIllegalWord2Level(typed.substr(typed.starts_with(colorDefulat) ? colorDefulat.size() : 0));
  const auto line = NetSender::newChatLine(Line::TYPE_FAMILY_STAFF_CHIP, words.empty() ? "求助" : "[444444]" + words);
  line->channel = Line::CHANNEL_FAMILY;
  line->subChannel = Line::FAMILY_HELP;
  line->setChipBean(rewardBean->id, ChatRules::piecesAskedFor(StaffDef::getRare(rewardBean->id)), 0);
  NetSender::sendAddChatRec(line, {});
  closeDialog(button);
}

}  // namespace game
