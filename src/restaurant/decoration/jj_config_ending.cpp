// The end of a change set: it is paid for, saved and applied to the room, or else given up.
#include "api/decoration.h"
#include "api/shop.h"
#include "engine/scene/scene.h"
#include "model/beans/belongings/storage_furniture.h"
#include "restaurant/actors/mao.h"
#include "restaurant/decoration/furniture_requests.h"
#include "restaurant/decoration/jj_config_node.h"
#include "restaurant/grid/path_search.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/posts.h"
#include "text/lan.h"
#include "text/names/restaurant.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- saving

void JJConfigNode::testall(bool onTheWayOut, bool byHand, int blueprintId) {
  if (!putDownIfPossible()) return UIHelp::showToast("当前家具无法摆放");
  this->tanonexitflag = onTheWayOut;
  if (!onTheWayOut || !byHand) afterLeaving = {};
  const std::vector<CheItem> lines = fillCart();
  if (!onTheWayOut || !lines.empty()) {
    List<Ref<FurnitureDefBean>> designs;
    Array<int> counts(int(lines.size()));
    for (const CheItem& line : lines) {
      counts[designs.size()] = line.num;
      designs.add(GameData::getFurnitureDefBean(line.type, line.id));
    }
    return Shops::showCart(designs, counts, true);
  }
  const auto leave = [=, self = Ptr(this)](int code) {
    if (code == Callback::SUCCESS && self) self->saveAndEnd(byHand, blueprintId);
  };
  NetSender::sendUpdateFurnitures(leave, blueprintId);
}

// Called when the server has accepted a save. If the player has changed more meanwhile, that is saved first.
void JJConfigNode::saveAndEnd(bool byHand, int blueprintId) {
  if (!NetSender::isArrangementSaved()) return testall(true, byHand, blueprintId);
  maplayer->arranging.setconfig(false, MapArranging::CONFIG_DIBAN);
  maplayer->setshitu(maplayer->shitukind);
  if (byHand) return;
  UIHelp::removeAllNotification(true);
  ToastMessage::showToast(textOf(RestaurantText::furnished));
}

// A front of the house that was paid for before a save failed isn't bought again.
std::vector<JJConfigNode::CheItem> JJConfigNode::fillCart() {
  std::vector<CheItem> lines;
  const auto count = [&](const StorageFurniture& record) {
    const auto line =
        std::ranges::find_if(lines, [&](const CheItem& one) { return one.type == record.type && one.id == record.id; });
    if (line == lines.end())
      lines.push_back({record.type, record.id});
    else
      ++line->num;
  };
  chejiajulist.clear();
  for (const List<Ptr<JiaJu>>& held : {jjlist, waimailist, floorlist, walllist})
    for (const Ptr<JiaJu>& piece : held) {
      if (piece->linkjiaju || piece->wherecomefrom != JiaJu::fromShop) continue;
      count(*piece->jjbean);
      chejiajulist.add(piece);
    }
  if (weiqiangbeanshop && weiqiangbeanshop->uid < 0) count(*weiqiangbeanshop);
  return lines;
}

void JJConfigNode::fanhui() { leaveFor({}); }

void JJConfigNode::leaveFor(std::function<void()> next) {
  constexpr int noBlueprint = -1;
  if (!putDownIfPossible()) return UIHelp::showToast("无法返回：手里的家具放不下，请挪开或收起来");
  afterLeaving = std::move(next);
  if (!NetSender::needUpdateArrangement()) return testall(/*onTheWayOut=*/true, /*byHand=*/true, noBlueprint);
  const auto& words = rowOf(RestaurantText::saveOrNot);
  question = make<TipPoolDat>();
  question->isHaveCloseButton = true;
  question->text = words[0];
  question->confirmText = words[1];
  question->centleText = words[2];
  question->dele = [self = Ptr(this)](int button) {
    if (!self) return;
    if (button == Tip::TIP_CONFIRM) self->testall(/*onTheWayOut=*/true, /*byHand=*/true, noBlueprint);
    if (button == Tip::TIP_CLOSE) self->afterLeaving = {};  // the player goes on rearranging
    if (button == Tip::TIP_CANCEL) self->giveUp();
  };
  UIHelp::showTip_NoTitle(question);
}

void JJConfigNode::askFirst(const std::string& warning, std::function<void()> action) {
  question = UIHelp::showTip(warning, Lan::but_yes, Lan::but_no, ifConfirmed(this, std::move(action)));
}

void JJConfigNode::withdrawQuestion() {
  if (question) DialogPool::removeDialog(std::exchange(question, nullptr));
}

void JJConfigNode::runAfterLeaving() {
  if (const auto next = std::exchange(afterLeaving, {})) post(next);
}

// ---- applying the changes to the room

// Chooses the cabinet that shows the bubble for all of them.
static void chooseCabinetForBubble(const MapLayer& map) {
  if (firstActor(map.jjlist, [](const JiaJu& piece) { return piece.huojichoseoneflag; })) return;
  JiaJu* first = map.getHuoJia();
  JiaJu::choseoneflag = first != nullptr;
  if (first) first->huojichoseoneflag = true;
}

void JJConfigNode::acceptall() {
  putDownOrReturn();
  List<Ptr<People>> cooksWithoutStove;
  for (const Ptr<JiaJu>& piece : jjlist.copy()) {
    if (!piece->linkjiaju) continue;
    if (piece->visible) {
      moveOriginal(*piece);
    } else {
      if (const Ptr<People> cook = piece->linkjiaju->chufangdechushi) cooksWithoutStove.add(cook);
      removeOriginal(*piece->linkjiaju);
    }
    destroyPiece(*piece);
  }
  for (List<Ptr<JiaJu>>* hidden : {&floorlist, &walllist, &waimailist}) {
    for (const Ptr<JiaJu>& piece : *hidden) piece->destroyself();
    hidden->clear();
  }
  jjlist.clear();
  chejiajulist.clear();
  maplayer->jiajupeidui(true);
  chooseCabinetForBubble(*maplayer);
  for (const Ptr<People>& cook : cooksWithoutStove) {
    maplayer->zhuanhang(cook->ppbean, cook->ppbean->getWorkType());
    Posts::askForStove(cook->ppbean);
  }
  maplayer->storeEvent();
  keepChosenFront();
  freeBlockedGirls();
}

void JJConfigNode::moveOriginal(const JiaJu& copy) {
  JiaJu& original = *copy.linkjiaju;
  const bool hasMoved = !original.isAt(cellOfActor(copy)) || original.fx != copy.fx;
  if (hasMoved) maplayer->clearEventByJJ(&original, false);
  original.setfangxiang(copy.fx);
  original.standOn(copy.cellx, copy.celly);
  original.setgantanhaovisible(copy.gantanhaopaintnode && copy.gantanhaopaintnode->node->active());
  const Ptr<People> cook = original.chufangdechushi;
  if (!hasMoved || !cook) return;
  const Vec2 post = original.standpointarray[original.fx];
  cook->setDirect(original.fx * 2);
  cook->shanto(toInt(post.x), toInt(post.y), false);
}

void JJConfigNode::removeOriginal(JiaJu& original) {
  maplayer->clearEventByJJ(&original, true);
  destroyPiece(original);
}

void JJConfigNode::keepChosenFront() {
  const Ref<StorageFurniture> chosen = weiqiangbeanshop ? weiqiangbeanshop : weiqiangbeanstore;
  weiqiangbeanshop = weiqiangbeanstore = nullptr;
  if (!chosen) return;
  maplayer->weiqiangbean = chosen;
  maplayer->weiqiangbeanindex = maplayer->arranging.weiqiangbeanindexconfiging = chosen->id;
  maplayer->arranging.huanweiqiang(chosen->id);
}

static bool isWalledIn(const Role& figure) {
  const auto reaches = [&](Vec2 door, int layer) {
    return PathSearchInfo::AStarTest1(figure.cellx, figure.celly, toInt(door.x), toInt(door.y), layer) > 0;
  };
  if (PMap::haveX(figure, figure.cellx, figure.celly)) return true;
  if (!figure.upflag)
    return !reaches(OnGrid::menpointarray[0], inRestaurant) && !reaches(OnGrid::menpointarray[1], inRestaurant);
  const bool isOutside = PMap::dataArray(figure.cellx, figure.celly).upperLayer() == onBalcony;
  return isOutside ? !reaches(OnGrid::upytmenpointarray[2], onBalcony)
                   : !reaches(OnGrid::upmenpointarray[0], inStaffRoom);
}

static void putOnFreeCell(Walker& figure) {
  figure.clearpath();
  const Vec2 cell = figure.upflag ? PMap::getKongCellUpAll() : PMap::getKongCell();
  figure.shanto1(toInt(cell.x), toInt(cell.y));
}

// Moves girls and cats that are blocked by furniture to free cells. Girls who use a piece upstairs stay on its cells,
// and girls on the stairs are in neither room. A girl who is changing her job is put at her new post at once, where
// something may stand by now. Cats are moved, too, because a cat becomes a girl again where it is.
void JJConfigNode::freeBlockedGirls() {
  for (const Ptr<People>& girl : maplayer->pplist.copy()) {
    if (girl->nextbigkind != -1) maplayer->clearEventByPP(girl, false);
    const bool roams = girl->bigkind == People::PPK_ERLOU || girl->bigkind == People::PPK_FUWUYUAN;
    if (!girl->ppbean || !roams || girl->wanjj || girl->autoflag) continue;
    if (!isWalledIn(*girl)) {
      if (!girl->isBusy() && !girl->upflag) girl->clearpath();
      continue;
    }
    if (girl->isBusy()) maplayer->clearEventByPP(girl, false);
    putOnFreeCell(*girl);
  }
  for (const Ptr<Mao>& cat : maplayer->maolist)
    if ((cat->upflag || cat->getneiwai() == inRestaurant) && isWalledIn(*cat)) putOnFreeCell(*cat);
}

// ---- giving it up

void JJConfigNode::giveUp() {
  if (!maplayer->arranging.configflag) return;
  clearall();
  maplayer->arranging.setconfig(false, MapArranging::CONFIG_JIAJU);
}

// Does nothing outside of a rearranging, because the backups of the slots are out of date then.
void JJConfigNode::clearall() {
  if (!maplayer->arranging.configflag) return;
  asBatch([&] {
    putDownOrReturn();
    restoreFurniture();
    restoreSlots();
    restoreFront();
    NetSender::restoreArrangement();
    for (const Ptr<JiaJu>& piece : maplayer->jjlist) {  // turns back the chairs past which a table was moved
      if (!piece->jjbean || piece->fx == piece->jjbean->direct) continue;
      piece->setfangxiang(piece->jjbean->direct);
      piece->resetstandpoint();
    }
  });
}

void JJConfigNode::restoreFurniture() {
  for (const Ptr<JiaJu>& piece : jjlist) {
    if (piece->visible) piece->footprint.qingX();
    returnRecord(piece->jjbean);
  }
  for (const Ptr<JiaJu>& piece : jjlist.copy()) {
    if (const Ptr<JiaJu> original = piece->linkjiaju) {
      original->standOn(original->cellx, original->celly);
      original->noteInRecord();
    }
    destroyPiece(*piece);
  }
}

void JJConfigNode::restoreSlots() {
  for (const List<Ptr<JiaJu>>& held : {waimailist, floorlist, walllist})
    for (const Ptr<JiaJu>& piece : held.copy()) {
      returnRecord(piece->jjbean);
      destroyPiece(*piece);
    }
  for (const Ptr<JiaJu>& slot : maplayer->slots()) {
    slot->setjjbean(slot->jjbeanbackup);
    if (slot->smallkind != slot->skbackup) slot->setsmallkind(slot->skbackup);
    slot->noteInRecord();
  }
}

}  // namespace game
