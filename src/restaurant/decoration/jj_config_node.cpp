// Taking a piece in hand, and the buttons around it.
#include "restaurant/decoration/jj_config_node.h"

#include "api/decoration.h"
#include "api/teaching.h"
#include "defs/rows/furniture.h"
#include "device/sound_player.h"
#include "engine/draw/panel.h"
#include "engine/scene/clock.h"
#include "engine/touch/buttons.h"
#include "engine/touch/touch.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/rules/room_plan.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/depths.h"
#include "ui/core/ui_feedback.h"

namespace game {

bool JJConfigNode::isWall(const JiaJu& piece) {
  return piece.bigkind == JiaJu::JJK_QIANG || piece.bigkind == JiaJu::JJK_QIANG1;
}

bool JJConfigNode::isSlot(const JiaJu& piece) {
  return isWall(piece) || piece.bigkind == JiaJu::JJK_DIBAN || piece.bigkind == JiaJu::JJK_WAIMAI;
}

void JJConfigNode::playSound(const std::string& name) {
  if (const Ptr<SoundPlayer> sounds = SoundPlayer::getInstance()) sounds->Play(name);
}

// ---- creation

void JJConfigNode::onCreate() {
  constexpr int spareHandle = 7;
  constexpr std::pair<int, void (JJConfigNode::*)(Node*)> clicks[] = {
      {BUT_GOU, &JJConfigNode::onConfirm}, {BUT_CHA, &JJConfigNode::onCross}, {BUT_DEL, &JJConfigNode::onPutAway},
      {BUT_NEXT, &JJConfigNode::onNext},   {BUT_FX, &JJConfigNode::onTurn},   {BUT_ALL, &JJConfigNode::onFill}};
  for (int i = 0; i < butarray.size(); ++i) butposarray[i] = butarray[i]->node->position();
  for (const auto& [button, handler] : clicks) touch(butarray[button]->node.get()).click.add(this, handler);
  for (const int handle : {BUT_MOV, spareHandle}) {
    TouchEvents& events = touch(butarray[handle]->node.get());
    events.press.add(this, &JJConfigNode::onHandlePress);
    events.drag.add(this, &JJConfigNode::onHandleDrag);
  }
  glide = node->ensure<PositionTween>();
  glide->setEnabled(false);
  glide->finished.add(this, &JJConfigNode::onLanded);
}

void JJConfigNode::iinit(MapLayer* mapLayer) {
  shaderred = "myshader/red";
  shaderyellow = "myshader/yellow";
  maplayer = mapLayer;
  node->setParent(mapLayer->pmap->node.get());
  node->setScale(1);
}

void JJConfigNode::onFrame() {
  butrootnode->setScale({1 / PMap::mapscale, 1 / PMap::mapscale, 1});
  if (!nowjj) return;
  follow();
  drop();
  setdepth(pictureDepth);
  ringButtons();
  showWarningsBesideButtons();
}

// ---- taking

void JJConfigNode::setJJ(Ptr<JiaJu> piece, bool isNew, bool movescreenflag, bool byHand) {
  if (piece != offeredPiece_) removeOffer();
  if (!piece->jjbean || (nowjj && !gou(true))) return;
  if (byHand && !isNew) showWhyUseless(*piece);
  this->creatflag = isNew && !Teaching::teachflag;
  if (byHand) showButtons(*piece, isNew);
  if (isNew) {
    takeNew(*piece);
    if (byHand) findPlace(movescreenflag);
  } else if (havelinkjj(piece)) {
    nowjj = piece;
    piece->backupcell();
    piece->footprint.qingX();
    piece->setgantanhaovisible(false);
  } else {
    takeCopyOf(*piece);
  }
  node->setPosition(piece->node->position());
  agroot->setPosition({0, piece->upflag ? PMap::twocengypian : 0});
  if (byHand) {
    creatjjpaintnode(piece);
    setfangxiang(nowjj->fx);
  }
  if (movescreenflag) maplayer->camera.setscreenbyjj(nowjj->node->position());
  setshader(candrop() ? shaderyellow : shaderred);
}

bool JJConfigNode::havelinkjj(Ptr<JiaJu> piece) const {
  return firstActor(jjlist, [&](const JiaJu& held) { return piece == &held || held.linkjiaju == piece; });
}

int JJConfigNode::depthOfWall(int facing) {
  constexpr int inItsLayer = 305;
  return (isAtTheBack(facing) ? 0 : MapDepth::frontWalls) + inItsLayer;
}

// Tiles and walls aren't sorted while the scene runs, so a new one gets its depth here.
static void giveSlotDepth(JiaJu& piece) {
  constexpr int inItsLayer = 10, classOfOrnaments = -3;
  if (piece.bigkind == JiaJu::JJK_DIBAN) piece.setdepth((piece.upflag ? MapDepth::upperTiles : 0) + inItsLayer);
  if (!JJConfigNode::isWall(piece)) return;
  piece.setdepth(JJConfigNode::depthOfWall(piece.fx));
  piece.high = classOfOrnaments;
}

void JJConfigNode::takeNew(JiaJu& piece) {
  nowjj = &piece;
  if (piece.bigkind == JiaJu::JJK_CHUFANG) takeOverPutAwayStove(piece);
  jjlist.add(nowjj);
  if (isSlot(piece)) newSlotPieces(piece).add(nowjj);
  giveSlotDepth(piece);
}

// A stove that comes back from the warehouse counts as moved, and keeps its cook and its dish.
void JJConfigNode::takeOverPutAwayStove(JiaJu& stove) {
  JiaJu* earlier = firstActor(jjlist, [&](const JiaJu& held) { return held.jjbean->uid == stove.jjbean->uid; });
  if (!earlier) return;
  stove.linkjiaju = earlier->linkjiaju;
  destroyPiece(*earlier);
}

void JJConfigNode::takeCopyOf(JiaJu& original) {
  original.backupcell();
  nowjj = maplayer->addjiaju(original.jjbean, JiaJu::fromRecord, original.upflag, /*movescreenflag=*/false,
                             /*byHand=*/false);
  nowjj->linkjiaju = &original;
  giveSlotDepth(*nowjj);
  nowjj->setActive2(false);
  jjlist.add(nowjj);
  if (isSlot(original)) return;
  original.setActive2(false);
  nowjj->tabledechair = original.tabledechair;
  nowjj->chairdetable = original.chairdetable;
  nowjj->footprint.qingX();
  original.footprint.qingX();
}

// ---- buttons

static bool turnsByButton(const JiaJu& piece) {
  const int kind = piece.bigkind;
  if (kind == JiaJu::JJK_GONGNENG) return !(piece.pastime.gongnengjiarenflag && piece.pastime.standsAtWall());
  return kind != JiaJu::JJK_QIANGSHI && kind != JiaJu::JJK_QIANGSHI1 && kind != JiaJu::JJK_WAIMAI;
}

void JJConfigNode::showButtons(const JiaJu& piece, bool isNew) {
  constexpr const char *cross = "2", *plus = "4", *box = "6";
  const bool fills = isWall(piece) || piece.bigkind == JiaJu::JJK_DIBAN;
  node->setActive(true);
  node->get<Panel>()->setDepth(MapDepth::inHand);
  butarray[BUT_CHA]->node->setActive(false);
  butarray[BUT_FX]->node->setActive(!fills);
  butarray[BUT_ALL]->node->setActive(fills);
  butarray[BUT_FX]->setEnabled(turnsByButton(piece));
  butarray[BUT_NEXT]->node->setActive(!isNew);
  butarray[BUT_NEXT]->setEnabled(true);
  butarray[BUT_NEXT]->setSprite(plus);
  butarray[BUT_DEL]->setEnabled(true);
  butarray[BUT_DEL]->setSprite(isNew ? cross : box);
  butarray[BUT_DEL]->setEnabled(isNew || piece.bigkind != JiaJu::JJK_WAIMAI);
}

void JJConfigNode::setteach(bool teaching) {
  constexpr int overTheLessonsShade = 2'110'000;
  for (const int button : {BUT_CHA, BUT_DEL, BUT_NEXT, BUT_FX}) butarray[button]->node->setActive(!teaching);
  node->get<Panel>()->setDepth(teaching ? overTheLessonsShade : MapDepth::inHand);
  if (!teaching && nowjj) showButtons(*nowjj, !nowjj->linkjiaju);  // the buttons that the piece had before the lesson
}

// Whether the player can't get another one of these: no shop has it, and the warehouse has no spare one. This is so
// with trees, trophies and the take-out counter that comes with the restaurant.
bool JJConfigNode::isOneOfAKind() const {
  if (nowjj->bigkind == JiaJu::JJK_TREE || nowjj->bigkind == JiaJu::JJK_WISHTREE) return true;
  const FurnitureDefBean& design = *PlayerFurniture::getFurnitureDefBean(nowjj->jjbean);
  return !design.salesType && design.zhutiid == -1 && !hasSpare();
}

// Returns how many more pieces of the kind in the player's hand are allowed; below 0 if this one is already too many.
int JJConfigNode::roomForMore() const {
  const GameData& data = *UserBean::own()->gameData;
  switch (nowjj->bigkind) {
    case JiaJu::JJK_CHUFANG: return data.getMaxKitchenSum() - maplayer->getJiaJuNum(JiaJu::JJK_CHUFANG);
    case JiaJu::JJK_HUOJIA: return data.getMaxContainerSum() - maplayer->getJiaJuNum(JiaJu::JJK_HUOJIA);
    default: return INT32_MAX;
  }
}

// Whether the warehouse has another piece of this design, besides the one in the player's hand.
bool JJConfigNode::hasSpare() const {
  const Ref<StorageFurnitureSet> owned =
      UserBean::own()->furniture.getFurnitureSet(nowjj->jjbean->type, nowjj->jjbean->id);
  const bool isSpareItself = nowjj->jjbean->uid >= 0 && !nowjj->jjbean->isPutUp();
  return owned && owned->getAvailableSum() > int(isSpareItself);
}

// Whether the player is handed another piece of the same design after putting one up. Most players want a row of them.
// But if the last one came from the warehouse and there are no more, none is offered from the shop.
bool JJConfigNode::offersAnother() const {
  const bool isLastCounter =
      nowjj->bigkind == JiaJu::JJK_WAIMAI && nowjj->celly >= RoomPlan::rowOfCounter(maplayer->waimainum - 1);
  const bool isToBeHad = nowjj->wherecomefrom == JiaJu::fromShop || hasSpare();
  return creatflag && isToBeHad && !isOneOfAKind() && !isLastCounter && roomForMore() != 0;
}

// A double tap must not put up the piece that its first tap has just handed to the player.
bool JJConfigNode::hasJustBeenOffered() const {
  constexpr int64_t doubleTap = 500;
  return Clock::now() - offeredAt_ < doubleTap;
}

void JJConfigNode::offerAnother() {
  addnext();
  offeredAt_ = Clock::now();
}

// Removes a piece that was handed to the player unasked, if the player goes on to something else. It must neither stay
// in the room nor be paid for.
void JJConfigNode::removeOffer() {
  if (const Ptr<JiaJu> offer = std::exchange(offeredPiece_, nullptr); offer && offer == nowjj) del();
}

void JJConfigNode::showObstacle() const {
  if (Teaching::teachflag && Teaching::teachzhishijj) return UIHelp::showToast("先把它放到箭头指着的地方吧");
  if (roomForMore() < 0) return UIHelp::showToast("餐厅里摆不下更多了，先收起一个吧");
  UIHelp::showToast(nowjj->footprint.keepsUsersCell() ? "放不下：红色的格子要空出来，店员得站在那里"
                                                      : "放不下：红色的格子被占住了，换个地方吧");
}

void JJConfigNode::onConfirm(Node*) {
  if (hasJustBeenOffered()) return;
  playSound("unselect");
  setPositionToCellCenter2();
  if (nowjj && !candrop()) return showObstacle();
  const Ptr<JiaJu> placed = nowjj;
  if (nowjj && offersAnother()) {
    offerAnother();
    offeredPiece_ = nowjj;
  } else {
    gou(true);
  }
  if (placed) showWhyUseless(*placed);
}

void JJConfigNode::onPutAway(Node*) {
  playSound("unselect");
  del2();
}

void JJConfigNode::onNext(Node*) {
  if (hasJustBeenOffered()) return;
  playSound("select");
  offerAnother();
}

void JJConfigNode::onTurn(Node*) {
  offeredPiece_ = nullptr;
  playSound("select");
  setPositionToCellCenter2();
  setfangxiang((fx + 1) % 4);
}

void JJConfigNode::onFill(Node*) {
  playSound("select");
  addall();
}

// ---- for the scene, the cart and the tutorial

static JJConfigNode* controllerOfScene() {
  const MapLayer* map = MapLayer::own();
  return map ? map->arranging.jjconfignode.get() : nullptr;
}

Ptr<JJConfigNode> Decoration::addController(MapLayer* map) {
  JJConfigNode* controller = newPrefab<JJConfigNode>("vjjconfignode");
  controller->iinit(map);
  controller->node->setActive(false);
  return controller;
}

JiaJu* Decoration::nowjj() { return controllerOfScene() ? controllerOfScene()->nowjj.get() : nullptr; }
bool Decoration::isMovingPiece() { return controllerOfScene() && controllerOfScene()->moveflag; }
bool Decoration::dragtest() { return controllerOfScene() && controllerOfScene()->dragtest(); }

void Decoration::presstest(bool pressed) {
  if (JJConfigNode* controller = controllerOfScene()) controller->presstest(pressed);
}

void Decoration::showCart() {
  constexpr int noBlueprint = -1;
  if (JJConfigNode* controller = controllerOfScene())
    controller->testall(/*onTheWayOut=*/false, /*byHand=*/true, noBlueprint);
}

bool Decoration::isAllPaid() { return !controllerOfScene() || controllerOfScene()->fillCart().empty(); }

void Decoration::removefromche(int type, int id) {
  if (JJConfigNode* controller = controllerOfScene()) controller->removefromche(type, id);
}

void Decoration::saveAndEnd() {
  constexpr int noBlueprint = -1;
  if (JJConfigNode* controller = controllerOfScene()) controller->saveAndEnd(true, noBlueprint);
}

void Decoration::clearall() {
  if (JJConfigNode* controller = controllerOfScene()) controller->clearall();
}

void Decoration::leaveFor(const std::function<void()>& afterLeaving) {
  if (JJConfigNode* controller = controllerOfScene()) controller->leaveFor(afterLeaving);
}

bool Decoration::handleBackKey() {
  const MapLayer* map = MapLayer::own();
  const bool isRearranging = map && map->arranging.configflag;
  if (isRearranging) map->arranging.jjconfignode->fanhui();
  return isRearranging;
}

// Gives up the changes at once. The tutorial gives the player a larger room, in which every piece stands elsewhere than
// before this rearranging.
void Decoration::endTeaching() {
  JJConfigNode* controller = controllerOfScene();
  if (!controller) return;
  controller->setteach(false);
  if (controller->jinguoconfig) controller->giveUp();
}

}  // namespace game
