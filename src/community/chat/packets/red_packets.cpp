#include "community/chat/packets/red_packets.h"

#include <charconv>

#include "api/feedback.h"
#include "api/pop_ups.h"
#include "api/visits.h"
#include "community/chat/channel_panels.h"
#include "community/chat/chat_requests.h"
#include "defs/rows/sensitive_words.h"
#include "defs/rules/chat.h"
#include "model/beans/people/user_info.h"
#include "requests/net_sender.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/blocks/buttons/tab_lists.h"
#include "ui/core/request_origin.h"
#include "ui/core/ui_help.h"

namespace game {

namespace packets {

void showSender(HeadIcon& cell, const ChatRecordBean& packet) {
  PlayerHead::in(cell).show(packet.from_user_id, packet.avatar_update_time, Avatar::SIZE_MEDIUM, packet.avatar_frame);
}

float rightOf(const Label& label) { return label.node->position().x + float(label.width()) + 5; }

std::optional<int> numberIn(const TextInput& input) {
  const std::string& text = input.text();
  int number = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  return error == std::errc() && end == text.data() + text.size() ? std::optional(number) : std::nullopt;
}

}  // namespace packets

void UIHelp::showHongBaoDialog() { open<HongBaoDialog>("Chat/HongBaoDialog"); }

void UIHelp::showChat_HongBaoShow(const Ref<ChatRecordBean>& bean, const List<Ref<RewardBean>>& rewardBean) {
  if (auto* dialog = open<HongbaoShowDialog>("Chat/HongbaoShowDialog")) dialog->setInfo(bean, rewardBean);
}

void UIHelp::showChat_HongBaoListDialog(const Ref<ChatRecordBean>& bean,
                                        const Ref<GetHongbaoResultResponse>& response) {
  if (auto* dialog = open<Chat_HongBaoListDialog>("Chat/Chat_HongBaoListDialog")) dialog->initList(bean, response);
}

// ---- requests. The header of the reply brings the crystals that the player got.

void NetSender::send_qiangHongBao(const Ref<ChatRecordBean>& bean, callbackInt callInt) {
  const auto request = make<QiangHongbaoRequest>();
  request->id = bean->getHongbaoId();
  ask(request, visibleAtOnce, [=](QiangHongbaoResponse& reply) {
    const bool hadTakenShare = reply.code == reply.ERROR_ALREADY_GET;
    reply.wasExplained = hadTakenShare;  // no failure: the player sees who got what
    if (!hadTakenShare && !accepted(reply)) return;
    callBack(callInt, Callback::SUCCESS);
    if (hadTakenShare) return send_getHongbaoResult(bean);
    if (ReplyScope::isStale())
      UIHelp::showReward(reply.bean, "");
    else
      UIHelp::showChat_HongBaoShow(bean, reply.bean);
  });
}

void NetSender::send_getHongbaoResult(const Ref<ChatRecordBean>& bean) {
  const auto request = make<GetHongbaoResultRequest>();
  request->hbId = bean->getHongbaoId();
  ask(request, [=](GetHongbaoResultResponse& reply) {
    if (accepted(reply)) UIHelp::showChat_HongBaoListDialog(bean, Ref<GetHongbaoResultResponse>(&reply));
  });
}

// ---- filling a packet

void HongBaoDialog::onCreate() {
  setShowAnim(true);
  PellixButtonClose::addButton(node.get(), 362, 323, [this](Node* button) { closeDialog(button); });
  butPrice = PellixButtonCurrency::addButton(node.get(), BUTTON_TYPE::NORMAL, BUTTON_CURRENCY::CRYSTALS, Lan::toHongBao,
                                             0, -258, [this](Node* button) { onEvent_Send(button); });
  butPrice->node->name = "Send";
  iconItem = TopTabItem::getTopTabPrefab(iconTable.get());
  initTab();
}

void HongBaoDialog::initTab() {
  constexpr int tabWidth = 176;
  iconTable->clear();
  iconTable->setGridItems(
      plainTabs(Lan::hongbao, {.width = tabWidth}), iconItem.get(), [this](int page) { showPage(page); }, equalShares);
  for (const Ptr<IconBaseItem>& tab : iconTable->GetChildList()) {
    Node* title = tab->node->child("TabTitle");  // centres it; the usual position is for a narrower tab
    title->setPosition({tabWidth / 2, title->position().y});
  }
}

void HongBaoDialog::showPage(int page) {
  index = page;
  label_PriceTip->setText(textOf(LabelText::packetCount, page));
  for (const auto& input : {input_Count, input_Price, input_Word}) input->setText("");
  uiUpdate();
}

HongBaoDialog::Typed HongBaoDialog::typed() const {
  const std::optional<int> count = packets::numberIn(*input_Count);
  if (!count) return {};
  const int price = packets::numberIn(*input_Price).value_or(0);
  return {*count, price, index == luckyShares ? price : int64_t(*count) * price};
}

void HongBaoDialog::uiUpdate() {
  const Typed packet = typed();
  const int64_t least = int64_t(ChatRules::smallestShare) * packet.count;
  if (input_Price->text().empty()) {
    label_PriceTitle->setText(textOf(LabelText::crystalsOfAShare, index));
    if (index == equalShares)
      input_Price->setPlaceholder(textOf(LabelText::rangeOfAShare));
    else if (packet.count < 1)
      input_Price->setPlaceholder(textOf(LabelText::rangeWithoutCount));
    else
      input_Price->setPlaceholder(filled(textOf(LabelText::rangeOfAll), least));
  }
  butPrice->setPrice(float(packet.total));
  label_Crystal->setText(std::to_string(UserBean::own()->gameData->getBoughtCrystals()));
}

std::string HongBaoDialog::objectionTo(const Typed& packet) const {
  using namespace ChatRules;
  const bool isLucky = index == luckyShares;
  if (packet.count < fewestShares) return "红包数量过少，无法发送红包。";
  if (packet.count > mostShares) return "红包数量过多，无法发送红包。";
  if (const int least = smallestShare * packet.count; packet.total < least)
    return isLucky ? filled("总钻石数不能少于{0}个", least) : "单个红包钻石不可少于2钻石。";
  if (isLucky && packet.total > mostShares * largestShare) return "总红包钻石数量不可大于10000钻石。";
  if (packet.total > largestShare * packet.count)
    return isLucky ? "平均红包钻石数量不可大于100钻石。" : "单个红包钻石数量不可大于100钻石。";
  return UserBean::own()->gameData->getBoughtCrystals() < packet.total ? "可用钻石不足，红包只能使用送礼钻石哦~" : "";
}

void HongBaoDialog::onEvent_Send(Node*) {
  using Line = ChatRecordBean;
  const Typed packet = typed();
  if (const std::string objection = objectionTo(packet); !objection.empty()) return UIHelp::showToast(objection);
  const std::string greeting = SensitiveWords::replaceIllegalWord2Level(input_Word->text());
  const auto line =
      NetSender::newChatLine(Line::TYPE_USER_HONGBAO, greeting.empty() ? textOf(LabelText::usualGreeting) : greeting);
  line->channel = Chat::selectedChannel();
  line->subChannel = line->channel == Line::CHANNEL_FAMILY ? 0 : Chat_Panel_World::selectSubChannelID;
  line->hbType = index == luckyShares ? Line::PACKAGE_LUCKY : Line::PACKAGE_NORMAL;
  line->hbSum = packet.count;
  line->hbTC = int(packet.total);
  NetSender::sendAddChatRec(line, [line](int code) {
    if (code == Callback::SUCCESS && line->type == Line::TYPE_USER_HONGBAO)
      UserBean::own()->subBoughtCrystals(line->hbTC);
  });
  UIHelp::removeNotification(this);
}

// ---- the player's share

void HongbaoShowDialog::setInfo(const Ref<ChatRecordBean>& packet, const List<Ref<RewardBean>>& rewardBean) {
  int crystals = 0;
  for (const auto& item : rewardBean)
    if (item->type == Statics::TYPE_CRYSTALS) crystals = item->getSum();
  bean = packet;
  label_Name->setText(bean->from_user_nick);
  label_Content->setText("[FFC11E]" + Label::plain(bean->content));
  label_Crystal->setText(std::to_string(crystals));
  placeShare();
  packets::showSender(*headIcon, *bean);
}

// Centres crystal, number and word on the card together, whatever the width of the number.
void HongbaoShowDialog::placeShare() {
  constexpr float crystal = 72, gap = 5;  // `crystal`: width of the icon, which is attached to the left of the number
  const float width = crystal + float(label_Crystal->width()) + gap + float(label_CrystalFlag->width());
  label_Crystal->node->setPosition({crystal - width / 2, label_Crystal->node->position().y});
  label_CrystalFlag->node->setPosition({packets::rightOf(*label_Crystal), label_CrystalFlag->node->position().y});
}

void HongbaoShowDialog::onEvent_ClickDetails(Node* button) {
  closeDialog(button);
  NetSender::send_getHongbaoResult(bean);
}

// ---- the shares of all players

void Chat_HongBaoListDialog::onCreate() {
  setShowAnim(true);
  PellixButtonClose::addButton(node.get(), 377, 352, [this](Node* button) { closeDialog(button); });
}

// The reply begins with the shares that have been taken, in the order of `infos`. The others are still left.
void Chat_HongBaoListDialog::initList(const Ref<ChatRecordBean>& packet,
                                      const Ref<GetHongbaoResultResponse>& response) {
  GridAdapter::Entries entries;
  Ref<Chat_HongBaoListDialogItem_Data> luckiest;
  int total = 0, left = 0;
  for (const auto& share : response->rec) {
    total += share->sum;
    if (entries.size() == response->infos.size()) {
      left += share->sum;
      continue;
    }
    const auto entry = make<Chat_HongBaoListDialogItem_Data>();
    entry->recBean = share;
    entry->userInfo = response->infos[entries.size()];
    entries.add(entry);
    if (!luckiest || share->sum > luckiest->recBean->sum) luckiest = entry;
  }
  bean = packet;
  if (luckiest) luckiest->isLuckKing = response->infos.size() >= bean->hbSum && bean->hbType == bean->PACKAGE_LUCKY;
  label_Name->setText(bean->from_user_nick);
  label_Crystal->setText("共" + std::to_string(total));
  label_Info->setText(filled("{0}{1}{2}{3}", response->rec.size(), textOf(LabelText::sharesAndRest), left,
                             textOf(LabelText::crystals)));
  packets::showSender(*headIcon, *bean);
  grid->setListData(entries, obj_Item.get(), GRID_TYPE_READLOAD, true);
}

void Chat_HongBaoListDialogItem::initItem(const Ref<GridItem_Data>& data) {
  temp = data.as<Chat_HongBaoListDialogItem_Data>();
  const UserInfo& taker = *temp->userInfo;
  const bool isCrowned = temp->isLuckKing && temp->recBean->type == ChatRecordBean::PACKAGE_LUCKY;
  label_Name->setText(taker.nick_name);
  label_Count->setText(std::to_string(temp->recBean->sum));
  node->child("Button")->setActive(taker.userId != UserBean::own()->getUserId());
  obj_BG0->setActive(!isCrowned);
  obj_BG1->setActive(isCrowned);
  obj_LuckFlag->setActive(isCrowned);
  obj_LuckFlag->setPosition({packets::rightOf(*label_Name), label_Name->node->position().y});
  PlayerHead::in(*headIcon).show(taker.userId, taker.last_modify_avatar_time, Avatar::SIZE_MEDIUM, taker.avatar_frame);
}

void Chat_HongBaoListDialogItem::onEvent_ClickVisit(Node*) {
  NetSender::sendVisit(temp->userInfo->userId, NetSender::VISIT_FOLLOW, 0, {}, false);
}

}  // namespace game
