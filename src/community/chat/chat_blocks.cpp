#include "community/chat/chat_blocks.h"

#include "api/family.h"
#include "api/market.h"
#include "api/staff_cards.h"
#include "api/staff_work.h"
#include "community/chat/chat_requests.h"
#include "community/chat/chat_row.h"
#include "defs/rows/items.h"
#include "defs/rows/staff.h"
#include "defs/server_time.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/player/blocks/family.h"
#include "player/user_bean.h"
#include "restaurant/scene/map_layer/map_visit.h"
#include "restaurant/scene/posts.h"
#include "text/ctu_tools.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "text/names/family.h"
#include "text/names/restaurant.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_feedback.h"

namespace game {

static void showItem(const Ptr<UIDovPlayer>& icon, int type, int id, int size, int depth) {
  icon->setShowRectLimit(size);
  icon->setDepth(depth);
  UIUntils::initPlayerNode(icon, type, id);
}

static void askFirst(const std::string& question, std::function<void()> action) {
  UIHelp::showTip_NoTitle(question, Lan::but_confirm, Lan::but_contle, ifConfirmed(action));
}

// ---- offers of work

void ChatItem_Normal_TWork::setBean(const Ref<ChatRecordBean>& line) {
  constexpr Vec2 firstSlot{-194, -15}, toNext{84, 0};
  bean = line;
  Vec2 place = firstSlot;
  for (const Ref<ChatVenderBean>& counter : bean->getVendingId()) {
    Node* slot = addChild(node.get(), obj_vend.get());
    slot->setPosition(place);
    slot->setScale(0.7f);
    slot->setActive(true);
    slot->get<ChatItem_Normal_Vending>()->setChatVender(bean, counter);
    place = place + toNext;
  }
}

void ChatItem_Normal_TWork::onStart() { CTUTools::tofan(node.get()); }

void ChatItem_Normal_Vending::setChatVender(const Ref<ChatRecordBean>& line, const Ref<ChatVenderBean>& counter) {
  recordBean = line;
  venderBean = counter;
  showItem(paintNode, Statics::TYPE_VENDING, counter->id, 80, 10);
}

static void applyAt(int ownerId, const Ref<ChatVenderBean>& place, const Ref<StaffBean>& girl) {
  const auto counter = make<StorageFurniture>(place->id, place->uid, byte(Statics::TYPE_VENDING),
                                              StorageFurniture::USE_IN_CAFE, 0, place->y, 0);
  NetSender::send_doWork_Request(true, ownerId, counter, girl, [place](int) { place->setExpired(true); });
}

void ChatItem_Normal_Vending::onEvent_Click(Node*) {
  if (venderBean->isExpired || isOwnLine(*recordBean)) return;
  const auto send = [owner = recordBean->from_user_id, place = venderBean](const Ref<Record>& picked) {
    const Ref<StaffBean> girl = picked.as<StaffBean>();
    StaffCards::closePicker();
    const bool isAtWork = UserStaff::isInShopWork(girl->getWorkType());
    Posts::ifStaffMayLeave(
        girl, [=] { applyAt(owner, place, girl); }, isAtWork ? textOf(RestaurantText::interruptsGirl) : "");
  };
  UIHelp::showStaffListGiven(MapVisit::getStaffListNoDaGong(), 0, GIVEN_SOLO, SHOW_TYPE_JOB, send);
}

// ---- offers of goods

void ChatItem_Normal_Menu::setGood(const Ref<PomMarketItem>& good) {
  goodsBean = good;
  showItem(pl, good->type, good->id, 70, 9);
  label_Count->setText("x" + std::to_string(good->getSum()));
}

void ChatItem_Normal_TSell::setBean(const Ref<ChatRecordBean>& line) {
  constexpr float furtherPlaces[] = {-98, -8};
  bean = line;
  const auto goods = bean->getGoods();
  if (bean->isExpired())
    but_Label->setText(textOf(ChatText::offerIsOver));
  else
    but_Label->setText(isOwnLine(*bean) ? Lan::see : textOf(ChatText::buy));
  mainMenu->node->setActive(!goods.empty());
  for (int index = 1; index < goods.size() && index <= int(std::size(furtherPlaces)); ++index) {
    Node* cell = addChild(node.get(), mainMenu->node.get());
    cell->setPosition({furtherPlaces[index - 1], 0});
    cell->get<ChatItem_Normal_Menu>()->setGood(goods[index]);
  }
  if (!goods.empty()) mainMenu->setGood(goods.first());
}

void ChatItem_Normal_TSell::onEvent_Buy(Node*) {
  if (bean->isExpired()) return UIHelp::showToast(textOf(ChatText::offerIsOver));
  if (isOwnLine(*bean)) return UIHelp::showMyMarketInteface({});
  UIHelp::showFriendMarketInteface(bean->from_user_id, bean->from_user_nick, {}, {});
}

// ---- requests for pieces

// Returns why the player can't give pieces for this request; empty if the player can.
static std::string endOfRequest(const ChatRecordBean& request) {
  if (request.isHelpChip(UserBean::own()->getUserId())) return "已捐赠";
  if (ServerTime::now() - request.createTime > ChatRules::lifeOfRequest) return "已过期";
  return request.staffChipGiveCount < request.staffChipWantCount ? "" : "已完成";
}

void ChatItem_Normal_Request::setBean(const Ref<ChatRecordBean>& line) {
  bean = line;
  bean->setUpdate(false);
  const int girl = bean->staffChipId;
  if (girl == -1) return;
  sprite_BG->setSprite(qualityBg[RewardBean::getItemQuality(Statics::TYPE_STAFF_PIECE, girl)]);
  player->setDepth(10);
  UIUntils::initPlayerNode(player, Statics::TYPE_STAFF_PIECE, girl);
  player->node->setScale(0.8f);
  progress->showCount(bean->staffChipGiveCount, bean->staffChipWantCount);
  label_Tip->setText(bean->from_user_nick + "正在向您求助" + P_Chip::getChipName(girl));
  const std::string end = endOfRequest(*bean);
  label_Expred->setText(end);
  obj_Expred->setActive(!end.empty());
  obj_Request->setActive(end.empty() && !isOwnLine(*bean));
}

void ChatItem_Normal_Request::onFrame() {
  if (!bean || !bean->isUpdated()) return;
  bean->parseAttachInfo();
  setBean(bean);
}

void ChatItem_Normal_Request::onEvent_Give(Node*) {
  constexpr int pieces = 1;
  static const Array<std::string> rarities = {"R", "SR", "SSR", "UR"};
  const int girl = bean->staffChipId;
  const int rare = StaffDef::getRare(girl);
  const Ref<PomDailyTimes> today = UserBean::own()->gameData->familyBlock->piecesGiven(rare);
  if (today && today->getTimes() + pieces >= ChatRules::piecesGivenADay(rare))
    return UIHelp::showToast(filled("已达到{0}卡捐献当日上限了哦~", rarities[rare - StaffRareDef::STAFF_RARE_R]));
  const int held = UserBean::own()->getItemSum(Statics::TYPE_STAFF_PIECE, girl);
  if (held < pieces) return UIHelp::showToast("碎片不足，不能捐献~");
  askFirst(
      filled("是否赠送{0}个{1}给{2}(当前拥有{3}个)？", pieces, P_Chip::getChipName(girl), bean->from_user_nick, held),
      [block = Ptr(this), request = bean] {
        FamilyNetSender::send_Family_requestHelp(request, pieces, [=](int) {
          if (block) block->setBean(request);
        });
      });
}

// ---- red packets

void ChatItem_Normal_Hb::setBean(const Ref<ChatRecordBean>& line) {
  bean = recordBean = line;
  label_HB_Label->setText(line->content);
  onFrame();
}

void ChatItem_Normal_Hb::onFrame() {
  obj_HB_Opened->setActive(recordBean && recordBean->isRequested());
  obj_HB_noOpen->setActive(!obj_HB_Opened->active());
}

void ChatItem_Normal_Hb::onEvent_Grab(Node*) {
  NetSender::send_qiangHongBao(recordBean, [packet = recordBean](int) {
    packet->setRequested(true);
    MessageManager::getInstance()->makeHongbaoGeted(packet);
  });
}

// ---- advertisements of families

void ChatItem_Normal_Family::setBean(const Ref<ChatRecordBean>& line) {
  bean = line;
  label_Name->setText(bean->familyAdName);
  label_Intro->setText(bean->familyAdDesc);
  if (but_Request) return;
  but_Request = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::requestJoin, 136, -186,
                                        [this](Node* button) { onEvent_Request(button); });
  but_Request->node->name = "Apply";
  but_Request->node->setScale(0.72f);  // smaller, to fit into the card's corner
}

void ChatItem_Normal_Family::onEvent_Request(Node*) {
  askFirst("确定要申请加入该家族吗？", [button = but_Request, family = bean->familyAdId] {
    FamilyNetSender::send_Family_RequestInto(family, [=](int) {
      if (button) ButtonState::of(button).taken(textOf(MemberText::hasApplied));
    });
  });
}

}  // namespace game
