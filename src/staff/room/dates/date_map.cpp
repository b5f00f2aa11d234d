// The page's map of the town, and the card that describes a spot.
#include "api/feedback.h"
#include "api/pop_ups.h"
#include "common/logger.h"
#include "engine/draw/window.h"
#include "engine/values/texts.h"
#include "model/player/blocks/staff.h"
#include "player/user_bean.h"
#include "resources/ct_global.h"
#include "resources/res_manager.h"
#include "staff/room/dates/wu_ju_qing_node.h"
#include "staff/room/room_requests.h"
#include "staff/room/room_widgets.h"
#include "staff/room/wu_layer.h"
#include "text/ctu_tools.h"
#include "text/names/restaurant.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/blocks/lists/entries.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

static constexpr float kMapWidth = 1600, kMapHeight = 900;

static const Staff_ShoppingDefBean& spotRow(int spot) { return *Staff_ShoppingDef::datas[spot]; }
static Ref<Texture> pictureOf(int spot) {
  return ResManager::getTex11("bg/Shopping_" + std::to_string(spot + 1) + ".png");
}

// How much the map is stretched upwards, to fill a tall screen.
static float mapStretch() {
  return AdaptiveScreen::isFixWidth() ? float(CTGlobal::realHeight) / CTGlobal::scrHeight : 1;
}

// Houses would look distorted on a map that is stretched too much. For such screens there is a 4:3 picture that has the
// spots at the same places.
static std::string mapPicture() {
  constexpr float kHalfWayToTall = 1.16f;
  return mapStretch() < kHalfWayToTall ? "bg/Map_Shopping.jpg" : "bg/Map_Shopping_tall.jpg";
}

int WuJuQingNode::guidesHeld() {
  return UserBean::own()->getItemSum(Statics::TYPE_CONSUMABLE, Staff_ShoppingDef::DATE_GUIDE);
}

std::string WuJuQingNode::gettimestringbyint(int64_t seconds) {
  const auto twoDigits = [](int64_t n) { return (n < 10 ? "0" : "") + std::to_string(n); };
  return twoDigits(seconds / 3600) + ":" + twoDigits(seconds % 3600 / 60) + ":" + twoDigits(seconds % 60);
}

// ---- set-up

void WuJuQingNode::onCreate() {
  toptitle = WuLayer::instance->addTopTitle(this, "约会", [](int) { WuLayer::instance->setSta(WuLayer::nurture); });
  PlayerPushShowHandler::addClickShow(make<RewardBean>(Statics::TYPE_CONSUMABLE, Staff_ShoppingDef::DATE_GUIDE, 0),
                                      piaonode.get());
}

void WuJuQingNode::onStart() {
  CTUTools::tofan(node.get());
  styleCaption(gobut, 12);
  drawMap();
  addClickHandler(this, &WuJuQingNode::onEvent_button, {gobut});
  addClickHandler(this, &WuJuQingNode::onEvent_button, {tipclosebut, tipclosebigbut}, nullptr);
  addClickHandler(this, &WuJuQingNode::onEvent_buttonshop, {tipqdbut});
  addClickHandler(this, &WuJuQingNode::onEvent_buttonshop, {tipqkbut}, nullptr);
  wireDialogue();
  if (AdaptiveScreen::isFixWidth()) fitScreen();
  refresh(nowppbean);
}

void WuJuQingNode::drawMap() {
  const auto layerAt = [this](float y) {
    constexpr int kDepth = 100;
    auto* layer = ResManager::getGameObject("allpre", "vpaintnode")->get<PaintNode>();
    layer->create(butroot.get(), "Map_Shopping.bin", 0, 0, 1);
    layer->setdepth(kDepth);
    layer->node->setPosition({-kMapWidth / 2, y});
    layer->node->setScale(1);
    return layer;
  };
  bgtex->setTexture(ResManager::getTexJPG(mapPicture()));
  shuomingtex->setTexture(pictureOf(0));
  pengag = layerAt(-kMapHeight / 2);
  kuangag = layerAt(kMapHeight / 2);
  butroot->setScale(float(CTGlobal::realWidth) / CTGlobal::scrWidth);
  for (const auto& area : pengag->agdata->getFrame(0)->getCollisionAreas()) addSpot(*area);
}

// The y of an area counts down from the top, that of a button up from the bottom.
void WuJuQingNode::addSpot(const CollisionArea& area) {
  constexpr int kPlateBelow = 40;
  const int spot = gjbutgobjarray.size();
  const Vec3 size(float(area.width), float(area.height) * mapStretch());
  const float bottom = (kMapHeight / 2 - float(area.y + area.height)) * mapStretch() + kMapHeight / 2;
  Node* button = addChild(pengag->node.get(), onegjbut.get());
  button->setActive(true);
  button->setPosition(Vec3(float(area.x), bottom) + size * 0.5f);
  button->get<Collider>()->size = size;

  Node* plate = button->child("dhbut");
  // A wide screen cuts off the map's lower edge; keep the name plate above it.
  const float lowest = -Window::units().y / 2 / butroot->scale().y + kPlateBelow;
  const float middle = button->position().y - kMapHeight / 2;
  plate->setPosition({0, std::max(float(-area.height / 2 - kPlateBelow), lowest - middle)});
  captionOf(plate)->setText(spotRow(spot).Name);
  styleCaption(plate, 6, 23);
  for (Node* part : {button, plate}) {
    touch(part).click.add(this, [this, spot](Node*) { tapSpot(spot); });
    SoundEventer::add_But_ClickSound(part);
  }
  gjbutgobjarray.add(button);
}

void WuJuQingNode::fitScreen() {
  kuangag->node->setScale({1, mapStretch(), 1});
  kuangag->node->setPosition({-kMapWidth / 2, kMapHeight / 2 * mapStretch()});
  bgtex->node->setScale({1, mapStretch(), 1});
  pinTo(AdaptiveType::TYPE_DOWN, {labeldi, piaonode});
}

// ---- hearts and locks of the spots

int WuJuQingNode::heartsAt(int spot) const {
  return UserBean::own()->gameData->staffBlock->getshoppingstar(nowppbean->getId(), spot);
}

bool WuJuQingNode::isOpen(int spot) const { return spot == 0 || heartsAt(jiesuoqianti.at(spot)) >= kMostHearts; }

void WuJuQingNode::showHearts(int spot) {
  for (int heart = 0; heart < kMostHearts; ++heart)
    gjbutgobjarray[spot]->child("dhbut/xin" + std::to_string(heart))->setActive(heart < heartsAt(spot));
}

void WuJuQingNode::refresh(const Ref<StaffBean>& staff) {
  nowppbean = staff;
  butroot->setActive(true);
  itemtipnode->setActive(false);
  piaolabel->setText(std::to_string(guidesHeld()));
  WuLayer::instance->sethudong(false);
  if (kuangag) kuangag->setAction(0);
  for (int spot = 0; spot < gjbutgobjarray.size(); ++spot) {
    gjbutgobjarray[spot]->child("dhbut/suo")->setActive(!isOpen(spot));
    showHearts(spot);
  }
}

void WuJuQingNode::refreshbut(const Ref<PomStaffShopping>& shopping, int tempindex) {
  beanarray.at(tempindex) = shopping;
  piaolabel->setText(std::to_string(guidesHeld()));
}

void WuJuQingNode::resetbut(int i, int step) {
  itemtipnode->setActive(false);
  butroot->setActive(false);
  kuangag->setAction(0);
  piaolabel->setText(std::to_string(guidesHeld()));
  UserBean::own()->gameData->staffBlock->setshoppingstar(nowppbean->getId(), i, step);
  showHearts(i);
}

void WuJuQingNode::resetbutjiesuo(int i, int) {
  const int next = jiesuohoubian.at(i);
  Node* lock = gjbutgobjarray[next]->child("dhbut/suo");
  if (heartsAt(i) < kMostHearts || !lock->active()) return;
  lock->setActive(false);
  UIHelp::showTip(spotRow(next).Name + "已解锁", "确定", {}, {});
}

// ---- the card of a spot

void WuJuQingNode::tapSpot(int spot) {
  if (!isOpen(spot))
    return ToastMessage::showToast(
        replaced(textOf(RestaurantText::opensAfterThreeHearts), "{0}", spotRow(jiesuoqianti[spot]).Name));
  showtip(spot);
  kuangag->setAction(spot + 1);
}

void WuJuQingNode::showtip(int index) {
  const Staff_ShoppingDefBean& spot = spotRow(index);
  nowindex = index;
  itemtipnode->setActive(true);
  WuLayer::instance->addtan(itemtipnode.get(), true);
  tipnamelabel->setText(spot.Name);
  UIUntils::setLabelEffect(tipnamelabel.get(), 4, 28);
  shuominglabel->setText(spot.desc);
  qianiconnode->setActive(false);
  zuaniconnode->setActive(false);
  qianiconnode->parent()->setActive(spot.Price != 0);
  juanlabel->setText((guidesHeld() < spot.DailyTimes ? "[D04A57]" : "") + std::to_string(spot.DailyTimes));
  UIUntils::setLabelEffect(juanlabel.get(), 5, 30);
  allowGoing(true);
  shuomingtex->setTexture(pictureOf(index));
  showPrizes(spot);
}

void WuJuQingNode::showPrizes(const Staff_ShoppingDefBean& spot) {
  const std::vector<std::string> rare = split(spot.RareReward, "|");
  for (size_t i = 0; const auto& cell : {tipicon0, tipicon1}) {
    cell->node->setActive(i < rare.size());
    if (i >= rare.size()) continue;
    cell->setReward(RewardBean::decode(rare[i++]), {});
    cell->setShowCount(false);
  }
  const auto wares = entriesFor<RewardItem_Data>(
      staff_DateShop::getlistbyw(spot.Id),
      [&](auto& entry, const auto& ware) { entry.bean = make<RewardBean>(ware->type, ware->ItemID, 0); });
  refill(*gridAdapter, wares, obj_Item);
}

void WuJuQingNode::onEvent_button(Node* button) {
  if (button == gobut.get()) return askToGo();
  kuangag->setAction(0);
  WuLayer::instance->addtan(itemtipnode.get(), false);
}

// ---- starting a date

void WuJuQingNode::allowGoing(bool allowed) { gobut->get<Collider>()->setEnabled(allowed); }

void WuJuQingNode::askToGo() {
  Logger::Log("yyyotbut.onClick" + std::to_string(nowindex));
  if (nowindex == -1) return allowGoing(false);
  const Staff_ShoppingDefBean& spot = spotRow(nowindex);
  if (guidesHeld() < spot.DailyTimes) return ToastMessage::showToast(textOf(RestaurantText::needsGuide));
  allowGoing(false);
  const auto& words = rowOf(RestaurantText::askToGo);
  const std::string question = replaced(replaced(words[0], "{0}", std::to_string(spot.DailyTimes)), "{1}", spot.Name);
  UIHelp::showTip(question, words[1], words[2], [page = Ptr(this)](int answer) {
    if (page) {
      if (answer == Tip::TIP_CONFIRM)
        page->go();
      else
        page->allowGoing(true);
    }
  });
}

// Called if the player has left the page before the reply arrived. The date was booked, so a toast says what it
// brought.
static void showUnseenDate(const StaffBean& girl, const WuJuQingNode::Scenes& scenes) {
  RewardList keepsakes;
  int favour = 0;
  for (const auto& scene : scenes) {
    keepsakes.addAll(scene->rewards);
    favour += scene->favorabilityPoint;
  }
  UIHelp::showToast(filled("{0}自己去逛了一圈，好感+{1}", girl.getName(), favour));
  if (!keepsakes.empty()) UIHelp::showReward(keepsakes, "");
}

void WuJuQingNode::go() {
  const auto answered = [page = Ptr(this)](int) {
    if (page) page->allowGoing(true);
  };
  const auto begin = [page = Ptr(this), girl = nowppbean, spot = nowindex](const Scenes& scenes) {
    if (scenes.isNull()) return;
    const bool isWaiting = page && page->node->activeInScene() && page->nowppbean == girl;
    if (isWaiting)
      page->startjq(scenes, spot);
    else
      showUnseenDate(*girl, scenes);
  };
  NetSender::sendShopping(nowppbean, nowindex, answered, begin);
}

}  // namespace game
