// The piece under the finger, and whether it can stand where it is.
#include "api/teaching.h"
#include "engine/touch/buttons.h"
#include "engine/touch/input.h"
#include "engine/touch/touch.h"
#include "restaurant/decoration/jj_config_node.h"
#include "restaurant/scene/actor_lists.h"

namespace game {

// ---- the finger

Vec2 JJConfigNode::fingerOnMap() const { return node->parent()->toLocal(Touch::toWorld(Input::pointer())); }

void JJConfigNode::presstest(bool ispress) {
  // When the piece is put down under the finger, its handle is hidden, which releases it, too. Nothing glides then.
  if (!nowjj || (!ispress && !moveflag)) return;
  moveflag = autofxflag = ispress;
  if (ispress) {
    offeredPiece_ = nullptr;
    setPositionToCellCenter2();
    tempposition = fingerOnMap();
    beginposition = node->position();
    return;
  }
  setPositionToCellCenter(landingCell());
  nowjj->resetstandpoint();
}

// If a second finger comes down, the player wants to zoom, so the piece is dropped.
bool JJConfigNode::dragtest() {
  if (moveflag && Input::fingers().size() > 1) presstest(false);
  if (!moveflag) return false;
  checkborder(PMap::to90pos(beginposition + fingerOnMap() - tempposition));
  drop();
  return true;
}

// ---- position

void JJConfigNode::setPosition2(Vec2 place) {
  node->setPosition(PMap::getpos45by90(0, 0) + JiaJu::xiuzheng(place.x, place.y));
}

// Moves the actor to where its picture is, because only the actor can compute its cell.
void JJConfigNode::follow() {
  nowjj->setPosition2(node->position());
  nowjj->resetcellxy();
}

Vec2 JJConfigNode::landingCell() const {
  Vec2 cell = PMap::to90cellpos(node->position()) * CellData::CELLW;
  checkborderend(cell);
  return cell;
}

Vec2 JJConfigNode::middleOfCellAt(Vec2 place) const {
  const auto nearest = [](float units) { return toInt(std::floor(units / CellData::CELLW + 0.5f)); };
  const int row = nearest(place.y);
  return PMap::getpos45by90(nearest(place.x), nowjj->bigkind == JiaJu::JJK_WAIMAI ? row / 2 * 2 : row);
}

Vec2 JJConfigNode::getcellcenterpos() { return middleOfCellAt(landingCell()) - node->position(); }

void JJConfigNode::setPositionToCellCenter(Vec2 place) {
  constexpr float seconds = 0.2f;
  setpositioningflag = true;
  tween<PositionTween>(node.get(), seconds, Vec3(middleOfCellAt(place)));
}

void JJConfigNode::setPositionToCellCenter2() {
  if (!std::exchange(setpositioningflag, false)) return;
  glide->setEnabled(false);
  node->setPosition(glide->to);
  if (nowjj) follow();
}

// ---- whether it can stand there

bool JJConfigNode::candrop() {
  if (const Ptr<JiaJu> goal = Teaching::teachflag ? Teaching::teachzhishijj : nullptr) {
    if (!nowjj->isAt(cellOfActor(*goal))) return false;
    if (nowjj->fx != goal->fx) setfangxiang(goal->fx);
    return true;
  }
  if (isSlot(*nowjj) && !slotUnder(*nowjj)) return false;
  return roomForMore() >= 0 && !nowjj->footprint.nowposhaveX();
}

// The slot from which the piece came shows what it would get in exchange.
static void previewExchange(const JiaJu& copy, const JiaJu* target) {
  JiaJu& source = *copy.linkjiaju;
  const int look = target && target != &source ? target->smallkind : copy.smallkind;
  if (source.smallkind != look) source.setsmallkind(look);
}

void JJConfigNode::drop() {
  const bool fits = candrop();
  setshader(fits ? shaderyellow : shaderred);
  butarray[BUT_GOU]->setEnabled(fits);
  hidePartnerWarnings(fits);
  touch(butarray[BUT_GOU]->node.get()).ignoresTouches = false;  // a tap on the grey button explains what is in the way
  butarray[BUT_NEXT]->setEnabled(fits && !isOneOfAKind());
  if (nowjj->linkjiaju && isSlot(*nowjj)) previewExchange(*nowjj, slotUnder(*nowjj));
  const Vec2 landing = getcellcenterpos();
  for (const Ptr<PaintNode>& twin : centertexframearray) twin->node->setPosition(landing);
  markTaken(fits ? std::vector<Vec2>() : nowjj->footprint.takenCells(), landing);
}

}  // namespace game
