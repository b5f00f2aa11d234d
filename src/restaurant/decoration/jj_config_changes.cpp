// The change set: pieces are put down and put away. Their records change at once, so that they can be compared with
// those from before and sent. A piece of furniture takes up its cells while it is shown and the player doesn't hold it.
#include "api/teaching.h"
#include "defs/rows/furniture.h"
#include "model/beans/belongings/storage_furniture.h"
#include "restaurant/decoration/jj_config_node.h"
#include "restaurant/scene/actor_lists.h"
#include "text/names/restaurant.h"
#include "ui/core/ui_feedback.h"

namespace game {

static bool isUnpaidRecord(const StorageFurniture& record) { return record.uid < 0; }

static void setSlotRecord(JiaJu& slot, const Ref<StorageFurniture>& record) {
  slot.setjjbean(record);
  slot.noteInRecord();
}

// ---- beginning

void JJConfigNode::backupfloorandwall() {
  jinguoconfig = true;
  for (List<Ptr<JiaJu>>* held : {&jjlist, &floorlist, &walllist, &waimailist}) held->clear();
  for (const Ptr<JiaJu>& slot : maplayer->slots()) slot->backupsk();
  for (const Ptr<JiaJu>& piece : maplayer->jjlist) piece->backuplinkjj();
  gantanhaotest();
  maplayer->arranging.gettheme(true);
}

// ---- finding

List<Ptr<JiaJu>>& JJConfigNode::newSlotPieces(const JiaJu& ofThisKind) {
  if (isWall(ofThisKind)) return walllist;
  return ofThisKind.bigkind == JiaJu::JJK_DIBAN ? floorlist : waimailist;
}

JiaJu* JJConfigNode::getwmbycellxy(int cellx, int celly) const {
  return firstActor(waimailist,
                    [&](const JiaJu& one) { return nowjj != &one && one.cellx == cellx && one.celly == celly; });
}

JiaJu* JJConfigNode::getwallbycellxy(int cellx, int celly) const {
  return firstActor(walllist,
                    [&](const JiaJu& one) { return nowjj != &one && one.cellx == cellx && one.celly == celly; });
}

JiaJu* JJConfigNode::getfloorbycellxy(int cellx, int celly, bool upflag) const {
  return firstActor(floorlist, [&](const JiaJu& one) {
    return nowjj != &one && one.cellx == cellx && one.celly == celly && one.upflag == upflag;
  });
}

JiaJu* JJConfigNode::newPieceOn(const JiaJu& slot) {
  if (isWall(slot)) return getwallbycellxy(slot.cellx, slot.celly);
  if (slot.bigkind == JiaJu::JJK_WAIMAI) return getwmbycellxy(slot.cellx, slot.celly);
  return getfloorbycellxy(slot.cellx, slot.celly, slot.upflag);
}

// Returns the slot of the room under a tile, a wall or a counter, or null. The piece in the player's hand is in the
// same lists, after the slots. A railing takes no wallpaper.
JiaJu* JJConfigNode::slotUnder(const JiaJu& piece) const {
  if (!isSlot(piece)) return nullptr;
  JiaJu* slot = nullptr;
  if (isWall(piece))
    slot = maplayer->getwallbycellxy(piece.cellx, piece.celly, piece.upflag);
  else if (piece.bigkind == JiaJu::JJK_WAIMAI)
    slot = maplayer->getwmbycellxy(piece.cellx, piece.celly / 2 * 2);
  else
    slot = maplayer->getfloorbycellxy(piece.cellx, piece.celly, piece.upflag);
  return slot && slot != &piece && isSlot(*slot) ? slot : nullptr;
}

JiaJu* JJConfigNode::havefromshop(Ptr<JiaJu> piece) const {
  const StorageFurniture& own = *piece->jjbean;
  const auto isTwin = [&](const JiaJu& other) {
    const StorageFurniture& record = *other.jjbean;
    return other.wherecomefrom == JiaJu::fromShop && !other.linkjiaju && &record != &own && record.type == own.type &&
           record.id == own.id && (isSlot(other) || record.useType == own.useType);
  };
  for (const List<Ptr<JiaJu>>& held : {waimailist, floorlist, walllist, jjlist})
    if (JiaJu* twin = firstActor(held, isTwin)) return twin;
  return nullptr;
}

// ---- putting down

bool JJConfigNode::gou(bool hides) {
  setPositionToCellCenter2();
  if (!nowjj || !candrop()) return false;
  leaveWhereItIs(hides);
  return true;
}

void JJConfigNode::leaveWhereItIs(bool hides) {
  if (hides) hide();
  JiaJu& piece = *nowjj;
  if (JiaJu* slot = slotUnder(piece))
    piece.linkjiaju ? swapSlots(piece, *slot) : putIntoSlot(piece, *slot);
  else
    putFurnitureDown(piece);
  nowjj = offeredPiece_ = nullptr;
  checkRoom();
}

bool JJConfigNode::putDownIfPossible() {
  removeOffer();
  return !nowjj || gou(true);
}

void JJConfigNode::putDownOrReturn() {
  if (putDownIfPossible()) return;
  const bool hasStoodNowhere = !nowjj->jjbean->isPutUp();
  hasStoodNowhere ? del() : putBack();
}

void JJConfigNode::putBack() {
  nowjj->setfangxiang(nowjj->backfx);
  nowjj->putOnCell(nowjj->backcellx, nowjj->backcelly);
  turnChairRound();
  leaveWhereItIs(true);
}

void JJConfigNode::putFurnitureDown(JiaJu& piece) {
  piece.standOn(piece.cellx, piece.celly);
  piece.noteInRecord();
  if (piece.wherecomefrom == JiaJu::fromShop) UserBean::own()->furniture.addFurnitures1({piece.jjbean});
}

void JJConfigNode::swapSlots(JiaJu& copy, JiaJu& to) {
  JiaJu& from = *copy.linkjiaju;
  JiaJu *comes = newPieceOn(from), *goes = newPieceOn(to);
  if (comes) comes->putOnCell(to.cellx, to.celly);
  if (goes) goes->putOnCell(from.cellx, from.celly);
  from.setsmallkind(to.smallkind);
  to.setsmallkind(copy.smallkind);
  setSlotRecord(from, Ref<StorageFurniture>(to.jjbean));
  setSlotRecord(to, copy.jjbean);
  destroyPiece(copy);
}

void JJConfigNode::putIntoSlot(JiaJu& piece, JiaJu& slot) {
  const bool isFromShop = piece.wherecomefrom == JiaJu::fromShop;
  // The slot already has this design, so the player needn't pay for it.
  if (isFromShop && piece.smallkind == slot.smallkind) return destroyPiece(piece);
  if (JiaJu* covered = newPieceOn(slot)) destroyPiece(*covered);
  if (slot.jjbean) removeFromRoom(slot);
  slot.setsmallkind(piece.smallkind);
  setSlotRecord(slot, piece.jjbean);
  if (isFromShop) UserBean::own()->furniture.addFurnitures1({piece.jjbean});
  delfrommap(&piece);
  piece.putOnCell(slot.cellx, slot.celly);
  piece.setActive2(false);
}

// ---- putting away

void JJConfigNode::del() {
  if (!nowjj) return;
  setPositionToCellCenter2();
  hide();
  isSlot(*nowjj) ? putSlotPieceAway(*nowjj) : putFurnitureAway(*nowjj);
  nowjj = nullptr;
  checkRoom();
}

void JJConfigNode::del2() {
  const bool cooks = nowjj && nowjj->bigkind == JiaJu::JJK_CHUFANG && nowjj->linkjiaju && nowjj->linkjiaju->nowevent;
  if (!cooks) return del();
  askFirst(textOf(RestaurantText::dishWouldBeLost), [this] { del(); });
}

void JJConfigNode::putFurnitureAway(JiaJu& piece) {
  removeFromRoom(piece);
  piece.linkjiaju ? piece.setActive2(false) : destroyPiece(piece);
}

// If the piece is new and the player holds it for the first time, no slot has its record yet.
void JJConfigNode::putSlotPieceAway(JiaJu& piece) {
  JiaJu* slot = piece.linkjiaju ? piece.linkjiaju.get() : slotUnder(piece);
  const bool isWorn = slot && slot->jjbean == piece.jjbean;
  if (JiaJu* dressedBy = isWorn ? newPieceOn(*slot) : nullptr) destroyPiece(*dressedBy);
  removeFromRoom(piece);
  if (isWorn) emptySlot(*slot);
  destroyPiece(piece);
}

// Returns a counter from the warehouse, if possible a basic one. Without any counter the take-out place would be closed
// for good, so any other is better than none.
static Ref<StorageFurniture> spareCounter(int basic) {
  const UserBean& player = *UserBean::own();
  const auto isSpare = [](auto& set) { return set.getAvailableSum() > 0; };
  Ref<StorageFurnitureSet> set = player.furniture.getFurnitureSet(F_VendingDef::type, basic);
  if (!set || !isSpare(*set)) set = firstRow(player.furniture.vendings, isSpare);
  return set ? set->getAvailableStorageFurnitureBean() : nullptr;
}

void JJConfigNode::emptySlot(JiaJu& slot) {
  constexpr int bare = 0, basicCounter = 1;
  const bool isCounter = slot.bigkind == JiaJu::JJK_WAIMAI;
  setSlotRecord(slot, isCounter ? spareCounter(basicCounter) : nullptr);
  const int emptyDesign = isCounter ? basicCounter : bare;
  slot.setsmallkind(slot.jjbean ? slot.jjbean->id : emptyDesign);
}

// Takes a piece from the room. If an unpaid piece of the same design stands in the room, the player's own piece takes
// its place, so that the player never buys what is already there.
void JJConfigNode::removeFromRoom(JiaJu& piece) {
  if (JiaJu* twin = isUnpaidRecord(*piece.jjbean) ? nullptr : havefromshop(&piece)) {
    std::swap(piece.jjbean, twin->jjbean);
    if (isSlot(piece))
      twin->wherecomefrom = JiaJu::fromWarehouse;
    else
      std::swap(piece.wherecomefrom, twin->wherecomefrom);
    if (JiaJu* slot = slotUnder(*twin))
      setSlotRecord(*slot, twin->jjbean);
    else
      twin->noteInRecord();
    // For the server this stove has only moved, and goes on cooking.
    if (piece.bigkind == JiaJu::JJK_CHUFANG) std::swap(piece.linkjiaju, twin->linkjiaju);
  }
  returnRecord(piece.jjbean);
}

// Returns a piece to the warehouse, or to the shop if it is unpaid.
void JJConfigNode::returnRecord(const Ref<StorageFurniture>& record) {
  record->useType = StorageFurniture::NOT_IN_USE;
  if (isUnpaidRecord(*record)) UserBean::own()->furniture.removeStorageFurniture1(record->uid);
}

void JJConfigNode::delfrommap(Ptr<JiaJu> piece) {
  MapLayer& map = *maplayer;
  for (List<Ptr<JiaJu>>* pieces :
       {&jjlist, &map.floorlist, &map.upfloorlist, &map.walllist, &map.upwalllist, &map.waimailist, &map.jjlist})
    pieces->remove(piece);
  map.rolelist.remove(piece);
}

void JJConfigNode::destroyPiece(JiaJu& piece) {
  delfrommap(&piece);
  if (isSlot(piece)) newSlotPieces(piece).remove(&piece);
  chejiajulist.remove(&piece);
  piece.destroyself();
}

void JJConfigNode::removefromche(int type, int id) {
  const auto isThat = [&](const StorageFurniture& record) {
    return record.type == type && record.id == id && isUnpaidRecord(record);
  };
  putDownOrReturn();
  for (const List<Ptr<JiaJu>>& held : {jjlist, floorlist, walllist, waimailist}) {
    nowjj = firstActor(held, [&](const JiaJu& piece) { return !piece.linkjiaju && isThat(*piece.jjbean); });
    if (!nowjj) continue;
    if (!isSlot(*nowjj)) nowjj->footprint.qingX();
    return del();
  }
  if (weiqiangbeanshop && isThat(*weiqiangbeanshop)) restoreFront();
}

// The capsule machine stays: it has a fixed place before the house.
void JJConfigNode::delall() {
  asBatch([&] {
    putDownOrReturn();
    for (const Ptr<JiaJu>& piece : maplayer->jjlist.copy()) {
      const bool isOwn = piece->jjbean && piece->bigkind != JiaJu::JJK_NIUDAN;
      if (!isOwn || !piece->visible || piece->upflag != maplayer->twocengflag) continue;
      setJJ(piece, /*isNew=*/false, /*movescreenflag=*/false, /*byHand=*/false);
      del();
    }
  });
}

// ---- the front of the house

void JJConfigNode::chooseFront(const Ref<StorageFurniture>& front, int where) {
  forgetChosenFront();
  front->useType = StorageFurniture::USE_IN_CAFE;
  maplayer->arranging.weiqiangbeanindexconfiging = front->id;
  (where == JiaJu::fromWarehouse ? weiqiangbeanstore : weiqiangbeanshop) = front;
  UserBean::own()->furniture.addFurnitures1({front});
}

void JJConfigNode::forgetChosenFront() {
  for (Ref<StorageFurniture>* chosen : {&weiqiangbeanshop, &weiqiangbeanstore})
    if (*chosen) returnRecord(std::exchange(*chosen, nullptr));
}

void JJConfigNode::restoreFront() {
  if (!weiqiangbeanshop && !weiqiangbeanstore) return;
  forgetChosenFront();
  if (maplayer->weiqiangbean) maplayer->weiqiangbean->useType = StorageFurniture::USE_IN_CAFE;
  maplayer->arranging.weiqiangbeanindexconfiging = maplayer->weiqiangbeanindex;
  maplayer->arranging.huanweiqiang(maplayer->weiqiangbeanindex);
}

// ---- after every change

void JJConfigNode::hide() {
  moveflag = autofxflag = false;
  node->setActive(false);
  showWarningsBesideButtons();
}

void JJConfigNode::asBatch(const std::function<void()>& work) {
  const bool wasBatch = std::exchange(isBatch, true);
  guarded("rearranging many pieces", work);
  isBatch = wasBatch;
  checkRoom();
}

void JJConfigNode::checkRoom() {
  partner_ = nullptr;
  if (isBatch) return;
  maplayer->jiajupeidui(true);
  gantanhaotest();
  maplayer->arranging.gettheme(true);
  maplayer->arranging.resetpingnode();
}

// Shows a warning over each piece that guests can't use.
void JJConfigNode::gantanhaotest() {
  for (const Ptr<JiaJu>& piece : maplayer->jjlist)
    if (piece->visible) piece->setgantanhaovisible(!whyUseless(*piece).empty());
}

void JJConfigNode::showWhyUseless(const JiaJu& piece) const {
  const std::string why = Teaching::teachflag ? "" : whyUseless(piece);
  if (!why.empty()) UIHelp::showToast(why);
}

std::string JJConfigNode::whyUseless(const JiaJu& piece) const {
  const bool isChair = piece.bigkind == JiaJu::JJK_YIZI;
  if (isChair && !piece.chairdetable) return whatChairLacks(piece);
  if (piece.bigkind == JiaJu::JJK_ZHUOZI && !piece.tabledechair)
    return maplayer->getyizibyzhuozi(piece) ? "旁边的椅子没有朝着桌子，转一转吧" : "这张桌子还缺一把椅子";
  if (!isChair && piece.bigkind != JiaJu::JJK_HUOJIA) return "";
  return maplayer->havepath(nullptr, piece) ? "" : "去这里的路被挡住了，让出一条吧";
}

std::string JJConfigNode::whatChairLacks(const JiaJu& chair) const {
  if (maplayer->getzhuozibyyizi(chair)) return "椅子没有朝着桌子，转一转吧";
  const bool standsAtTable = firstActor(maplayer->jjlist, [&](const JiaJu& table) {
    return table.bigkind == JiaJu::JJK_ZHUOZI && table.visible && areSideBySide(chair, table);
  });
  return standsAtTable ? "一张桌子只配一把椅子，再摆一张桌子吧" : "椅子旁边还缺一张桌子";
}

}  // namespace game
