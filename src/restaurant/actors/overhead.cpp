#include "restaurant/actors/overhead.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <span>

#include "anim/paint_node.h"
#include "engine/draw/picture.h"
#include "engine/draw/window.h"
#include "engine/template/template.h"
#include "engine/text/label.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/scene/crowd.h"
#include "restaurant/scene/map_layer.h"

namespace game {

namespace {

constexpr float kDrawnWide = 92, kWide = 62;  // width of a round bubble: in its file, and on the screen at zoom 1
constexpr float kDot = 18 / kWide;            // scale of a bubble that has no room and is only shown as a dot
constexpr float kSmallest = 0.6f, kForFaces = 0.7f;
constexpr float kNeighbours = 56;  // bubbles nearer than this would overlap
constexpr float kMostSlide = 28, kMostLean = 60;
constexpr int kHolds = 15;  // frames; with shorter times bubbles would flicker when people walk by

float eased(float from, float to, float nearly) {
  constexpr float kShareOfWay = 0.35f;
  return std::abs(to - from) < nearly ? to : from + (to - from) * kShareOfWay;
}

bool looksLike(const Node& one, const Node& other);

bool looksLike(const Widget& one, const Widget& other) {
  const auto* label = dynamic_cast<const Label*>(&one);
  const auto* otherLabel = dynamic_cast<const Label*>(&other);
  if (label || otherLabel) return label && otherLabel && label->text() == otherLabel->text();
  const auto* picture = dynamic_cast<const Picture*>(&one);
  const auto* otherPicture = dynamic_cast<const Picture*>(&other);
  return picture && otherPicture && picture->texture() == otherPicture->texture() &&
         picture->uv() == otherPicture->uv();
}

// Whether two nodes show the same pictures and texts, including those of all their children.
bool looksLike(const Node& one, const Node& other) {
  const auto shownBelow = [](const Node& node) {
    std::vector<const Node*> shown;
    for (const Node* child : node.children())
      if (child->active()) shown.push_back(child);
    return shown;
  };
  const auto *widget = one.get<Widget>(), *otherWidget = other.get<Widget>();
  if (bool(widget) != bool(otherWidget) || (widget && !looksLike(*widget, *otherWidget))) return false;
  return std::ranges::equal(shownBelow(one), shownBelow(other),
                            [](const Node* a, const Node* b) { return looksLike(*a, *b); });
}

}  // namespace

// Returns how much of an area is hidden behind a button or beyond the edge of the screen.
static float hiddenArea(const Rect& words) {
  const Vec2 units = Window::units();
  float hidden = words.width * words.height - shared(words, {-units.x / 2, -units.y / 2, units.x, units.y});
  for (const Rect& button : buttonsInSight()) hidden = std::max(hidden, shared(words, button));
  return hidden;
}

// ---- arranging the bubbles of one frame

// What one bubble would like, and what it gets: its position, its size and how it leans. All in the screen's units.
struct Overhead::Claim {
  Overhead* who;
  const Hung* hung;
  Rank rank;
  Vec2 tip;       // the tip of its tail, in the units of its node's parent
  Vec2 lower;     // how much lower than `tip` the bubble is drawn
  float zoom;     // factor from those units to the screen's
  Vec2 home;      // `tip` on the screen, after lowering
  float scale;    // scale of the bubble's drawing
  Vec2 target{};  // the point on the screen at which its tail points
  float slide = 0;
  bool isSmall = false;  // drawn smaller, because it would hide somebody's face
  int count = 1;

  float stem() const { return Bubble::tail * scale; }
  float radius() const { return kDrawnWide / 2 * scale; }
  Vec2 middle() const { return target + Vec2{slide, std::sqrt(stem() * stem() - slide * slide)}; }
  bool isNear(const Claim& other, float times) const {
    return (home - other.home).length() < kNeighbours * times * std::max(scale * kDrawnWide / kWide, 1.f);
  }
  bool touches(const Claim& other) const {
    constexpr float kGrazing = 0.85f;
    return (middle() - other.middle()).length() < (radius() + other.radius()) * kGrazing;
  }

  Rect speechArea() const {
    if (hung->drawing->texlist.empty()) return {home.x, home.y, 0, 0};  // the file is damaged: the words have no bubble
    const Picture& sheet = *hung->drawing->texlist[0];
    const Vec2 size = Vec2{float(sheet.width()), float(sheet.height())} * scale;
    const float bottom = home.y + (Bubble::tail + sheet.node->position().y) * scale - size.y / 2;
    return {home.x + who->lean_ - size.x / 2, bottom, size.x, size.y};
  }
};

class Overhead::Arrangement {
 public:
  Arrangement();
  void speak(const MapLayer& scene);
  void takeTurns(const MapLayer& scene);
  void merge();
  void lookForFaces(const MapLayer& scene);
  void spread();
  void draw() {
    for (const Claim& claim : claims_) claim.who->place(claim);
  }

 private:
  struct Face {  // a face, and the icon that could cover it
    Claim* icon;
    Vec2 middle;
    float radius;
    float covered() const { return icon->radius() + radius - (icon->middle() - middle).length(); }
  };

  Claim* leaderOf(const Claim& claim, std::span<Claim* const> before) const;
  void pushApart(const std::vector<Claim*>& icons);

  std::vector<Claim> claims_;
  std::vector<Face> faces_;
  std::vector<Claim*> icons_;  // the icons that will be visible, the most urgent first
};

Overhead::Arrangement::Arrangement() {
  const Vec2 half = Window::units() * 0.5f + Vec2{kWide, kWide};
  for (Overhead* one : inScene_) {
    const Hung* hung = one->shownOne();
    if (!hung) {
      one->reset();
      continue;
    }
    const Node& bubble = *hung->bubble;
    const Placing& parent = one->node->parent()->placing();
    const Vec2 tip = Vec2(bubble.position()) - Vec2{0, Bubble::tail * bubble.scale().y};
    const Vec2 lower{0, hung->rank == speech ? kCloserToHead : one->lower_};
    const int action = hung->drawing ? hung->drawing->actionid : Bubble::plain;
    Rank rank = hung->rank;
    if (action == Bubble::ready) rank = ready;
    if (action == Bubble::settled) rank = mood;
    const float loudness = bubble.scale().y * std::min(parent.d, 1.f);
    const float scale = hung->rank == speech ? (5 + loudness) / 6 : std::max(parent.d, kSmallest) * kWide / kDrawnWide;
    claims_.push_back({one, hung, rank, tip, lower, parent.d, parent(tip - lower), scale});
    claims_.back().isSmall = action == Bubble::settled;
  }
  std::ranges::stable_sort(claims_, {}, &Claim::rank);
  for (Claim& claim : claims_) {
    claim.target = claim.home;
    claim.who->isCovered_ = false;
    const bool isInSight = std::abs(claim.home.x) < half.x && std::abs(claim.home.y) < half.y;
    if (isInSight && claim.rank < speech) icons_.push_back(&claim);
  }
}

// Keeps speech readable: hides the icons that would cover it until it is over, and also any other speech that would
// overlap it.
void Overhead::Arrangement::speak(const MapLayer& scene) {
  constexpr float kRim = 0.08f;  // the share of a speech bubble that may be hidden: the rim round the words
  std::vector<Claim*> speakers;
  for (Claim& claim : claims_)
    if (claim.rank == speech) speakers.push_back(&claim);
  if (speakers.empty()) return;
  std::ranges::stable_partition(speakers, [](const Claim* claim) { return claim->who->spoken_; });
  std::vector<Rect> taken, heads;
  for (const Claim* claim : speakers) {
    if (!claim->who->spoken_ && heads.empty()) heads = headsInSight(scene);
    claim->who->chooseLean(*claim, taken, heads);
    const Rect area = claim->speechArea();
    claim->who->isCovered_ = hiddenArea(area) > kRim * area.width * area.height ||
                             std::ranges::any_of(taken, [&](const Rect& other) { return shared(area, other) > 0; });
    if (!claim->who->isCovered_) taken.push_back(area);
  }
  std::erase_if(icons_, [&](const Claim* icon) {
    const Vec2 middle = icon->middle();
    const float r = icon->radius();
    const Rect area{middle.x - r, middle.y - r, 2 * r, 2 * r};
    icon->who->isCovered_ = std::ranges::any_of(taken, [&](const Rect& words) { return shared(words, area) > 0; });
    return icon->who->isCovered_;
  });
}

// A cook and her stove are too close together for two bubbles. Only the more urgent one is shown; the other one follows
// when the player has tapped it.
void Overhead::Arrangement::takeTurns(const MapLayer& scene) {
  constexpr float kNearStove = 2.5f;
  const auto iconOver = [&](const Role& actor) {
    return std::ranges::find(icons_, actor.agroot1.get(), [](const Claim* icon) { return icon->who->node->parent(); });
  };
  for (const Ptr<JiaJu>& stove : scene.jjlist) {
    if (stove->bigkind != JiaJu::JJK_CHUFANG || !stove->chufangdechushi) continue;
    const auto stoveIcon = iconOver(*stove);
    const auto cookIcon = iconOver(*stove->chufangdechushi);
    if (stoveIcon == icons_.end() || cookIcon == icons_.end() || !(*stoveIcon)->isNear(**cookIcon, kNearStove))
      continue;
    const auto later = (*cookIcon)->rank < (*stoveIcon)->rank ? stoveIcon : cookIcon;
    (*later)->who->isCovered_ = true;
    icons_.erase(later);
  }
}

Overhead::Claim* Overhead::Arrangement::leaderOf(const Claim& claim, std::span<Claim* const> before) const {
  constexpr float kFarApart = 1.3f;
  const Overhead& who = *claim.who;
  // Only the bubble for another helping has no drawing. It isn't merged, because it shows a number and a time of its
  // own.
  if (!claim.hung->drawing) return nullptr;
  const auto sameAs = [&](const Claim* leader) { return looksLike(*claim.hung->bubble, *leader->hung->bubble); };
  const bool hasJustChanged = frame_ - who.changedAt_ < kHolds;
  for (Claim* leader : before) {
    if (leader->who != who.standsForIt_.get() || !sameAs(leader)) continue;
    if (hasJustChanged || claim.isNear(*leader, kFarApart)) return leader;
  }
  for (Claim* leader : before)
    if (claim.isNear(*leader, 1) && sameAs(leader)) return leader;
  return nullptr;
}

void Overhead::Arrangement::merge() {
  std::vector<Claim*> leaders;
  for (Claim* icon : icons_) {
    Claim* leader = leaderOf(*icon, leaders);
    Ptr<Overhead>& known = icon->who->standsForIt_;
    Overhead* now = leader ? leader->who : nullptr;
    if (known.get() != now) icon->who->changedAt_ = frame_;
    known = now;
    if (!leader) {
      leaders.push_back(icon);
      continue;
    }
    leader->target = (leader->target * float(leader->count) + icon->home) * (1 / float(leader->count + 1));
    ++leader->count;
    icon->target = leader->target;
  }
  icons_ = std::move(leaders);
}

void Overhead::Arrangement::lookForFaces(const MapLayer& scene) {
  constexpr float kShareOfHead = 0.4f;
  if (icons_.empty()) return;
  for (const Rect& head : headsInSight(scene, HeadFilter::withoutWalkers)) {
    const Vec2 middle{head.x + head.width / 2, head.y + head.height / 2};
    const float radius = head.width * kShareOfHead;
    for (Claim* icon : icons_) {
      const float reach = radius + icon->radius() + kMostSlide * icon->scale;
      const Vec2 way = icon->middle() - middle;
      if (std::abs(way.x) < reach && std::abs(way.y) < reach) faces_.push_back({icon, middle, radius});
    }
  }
}

// Lets the bubbles lean to the side like pins, away from each other and from faces.
void Overhead::Arrangement::pushApart(const std::vector<Claim*>& icons) {
  constexpr int kRounds = 4;
  const auto push = [](Claim& icon, float way) {
    const float most = kMostSlide * icon.scale * kDrawnWide / kWide;
    icon.slide = std::clamp(icon.slide + way, -most, most);
  };
  for (int round = 0; round < kRounds; ++round) {
    for (const Face& face : faces_)
      if (const float covered = face.covered(); covered > 0)
        push(*face.icon, face.icon->target.x < face.middle.x ? -covered : covered);
    for (size_t i = 0; i < icons.size(); ++i)
      for (size_t j = i + 1; j < icons.size(); ++j) {
        Claim &one = *icons[i], &other = *icons[j];
        const float reach = one.radius() + other.radius();
        if (std::abs(one.home.x - other.home.x) > 2 * reach) continue;
        const float lacking = reach - (one.middle() - other.middle()).length();
        if (lacking <= 0) continue;
        const float way = (one.target.x <= other.target.x ? 1 : -1) * lacking / 2;
        push(one, -way);
        push(other, way);
      }
  }
}

void Overhead::Arrangement::spread() {
  pushApart(icons_);
  std::vector<Claim*> whole;
  for (Claim* icon : icons_) {
    Overhead& who = *icon->who;
    const bool isHeld = who.isDot_ && frame_ - who.changedAt_ < kHolds;
    const bool isDot = isHeld || std::ranges::any_of(whole, [&](const Claim* other) { return icon->touches(*other); });
    if (isDot != who.isDot_) who.changedAt_ = frame_;
    who.isDot_ = isDot;
    icon->slide = 0;
    if (!isDot) whole.push_back(icon);
  }
  pushApart(whole);
  for (const Face& face : faces_)
    if (face.covered() > face.radius) face.icon->isSmall = true;
  for (Claim* icon : whole)
    if (icon->isSmall) icon->scale *= kForFaces;
}

void Overhead::arrange(const MapLayer& scene) {
  ++frame_;
  Arrangement now;
  now.speak(scene);
  now.takeTurns(scene);
  now.merge();
  now.lookForFaces(scene);
  now.spread();
  now.draw();
}

// ---- the bubbles of one actor

Overhead& Overhead::of(Node* root) {
  static const std::string kName = "overhead";
  const Ptr<Node> known = root->find(kName);
  return known ? *known->get<Overhead>() : *addChild(root, kName)->add<Overhead>();
}

void Overhead::hang(Node* bubble, Rank rank) {
  const Vec3 place = bubble->position();
  bubble->setParent(node.get());
  bubble->setPosition(place);
  hung_.push_back({bubble, bubble->get<PaintNode>(), rank});
  std::ranges::stable_sort(hung_, {}, &Hung::rank);
}

const Overhead::Hung* Overhead::shownOne() const {
  const auto isShown = [](const Hung& hung) { return hung.bubble && hung.bubble->active(); };
  const auto isSaid = [&](const Hung& hung) { return hung.rank == speech && isShown(hung); };
  const auto said = std::ranges::find_if(hung_, isSaid);
  const auto shown = said != hung_.end() ? said : std::ranges::find_if(hung_, isShown);
  return shown == hung_.end() ? nullptr : &*shown;
}

void Overhead::reset() {
  if (count_) count_->setActive(false);
  standsForIt_ = nullptr;
  isDot_ = isCovered_ = false;
  spoken_ = nullptr;
  scale_ = slide_ = 0;
  way_ = {};
}

void Overhead::chooseLean(const Claim& claim, const std::vector<Rect>& taken, const std::vector<Rect>& heads) {
  const Node* now = claim.hung->bubble.get();
  if (spoken_ == now) return;
  spoken_ = now;
  float least = std::numeric_limits<float>::max(), best = 0;
  for (const float lean : {0.f, -kMostLean, kMostLean, -kMostLean / 2, kMostLean / 2}) {
    lean_ = lean;
    const Rect area = claim.speechArea();
    float covered = 10 * hiddenArea(area);
    for (const Rect& other : taken) covered += 10 * shared(area, other);
    for (const Rect& head : heads) covered += shared(area, head);
    if (covered >= least) continue;
    least = covered;
    best = lean;
  }
  lean_ = best;
}

// Moves and scales the bubble part of the way towards its claim, in each frame.
void Overhead::approach(const Claim& claim) {
  const float wanted = claim.scale * (isDot_ ? kDot : 1);
  const bool isNew = scale_ == 0;
  scale_ = isNew ? wanted : eased(scale_, wanted, 0.01f);
  slide_ = isNew ? claim.slide : eased(slide_, claim.slide, 0.5f);
  const Vec2 way = claim.target - claim.home;
  way_ = isNew ? way : Vec2{eased(way_.x, way.x, 0.5f), eased(way_.y, way.y, 0.5f)};
  setAlpha(isNew || isCovered_ ? float(isSeen()) : eased(alpha(), float(isSeen()), 0.1f));
}

// Hides the actor's other bubbles by scaling them to 0. Whoever shows one sets its scale again.
void Overhead::hideOthers(const Node& shown) const {
  for (const Hung& other : hung_)
    if (other.rank < burst && other.bubble.get() != &shown && other.bubble && other.bubble->active())
      other.bubble->setScale(0);
}

// Moves a speech bubble to the side, while its tail stays over the speaker's head. Returns the shift.
Vec2 Overhead::lean(const Claim& claim) const {
  const Ptr<Node> tail = claim.hung->drawing->texlist[1]->node;
  tail->setPosition({-lean_ / scale_, tail->position().y});
  return {lean_, 0};
}

// Lets a bubble lean like a pin, while its icon stays upright. Returns the shift.
Vec2 Overhead::turn(const Claim& claim) const {
  const float stem = Bubble::tail * scale_;
  const float slide = std::clamp(slide_, -stem, stem);
  const float angle = -std::asin(slide / stem) * 180 / std::numbers::pi_v<float>;
  if (claim.hung->drawing)
    claim.hung->drawing->setTurn(angle);
  else
    claim.hung->bubble->children().front()->setRotation({0, 0, angle});
  return {slide, std::sqrt(stem * stem - slide * slide) - stem};
}

void Overhead::place(const Claim& claim) {
  const Node& bubble = *claim.hung->bubble;
  const bool isSaid = claim.rank == speech;
  approach(claim);
  hideOthers(bubble);
  if (isSaid && claim.hung->drawing->texlist.size() < 2) return;  // the bubble has no pictures yet
  const Vec2 shift = way_ - claim.lower * claim.zoom + (isSaid ? lean(claim) : turn(claim));
  const float times = scale_ / (claim.zoom * bubble.scale().y);
  node->setScale({times, times, 1});
  node->setPosition(claim.tip * (1 - times) + shift * (1 / claim.zoom));
  middle_ = bubble.worldPosition();
  const float radius = kDrawnWide / 2 * scale_;
  area_ = isSaid ? claim.speechArea() : Rect{middle_.x - radius, middle_.y - radius, 2 * radius, 2 * radius};
  showCount(claim);
}

void Overhead::showCount(const Claim& claim) {
  constexpr Vec2 kOnRim{30, 30}, kBeside{14, 8};  // in the units of the drawing, and in those of the screen
  constexpr int kOverIcon = 6;
  if (count_) count_->setActive(claim.count > 1);
  if (claim.count <= 1) return;
  if (!count_) count_ = addChild(node.get(), templateNode("Prefabs/several"));
  const Node& bubble = *claim.hung->bubble;
  const float size = bubble.scale().y;
  count_->setPosition(Vec2(bubble.position()) + kOnRim * size + kBeside * (size / scale_));
  count_->setScale(size / scale_);  // the digits keep their size on the screen
  Label& number = *count_->child<Label>("Label");
  number.setText("×" + std::to_string(claim.count));
  const int depth = claim.hung->drawing ? claim.hung->drawing->dp + kOverIcon : 0;
  count_->child<Widget>("plate")->setDepth(depth);
  number.setDepth(depth + 1);
}

bool Overhead::isMeant(const Node& bubble, Vec2 finger) {
  const auto* own = bubble.nearest<Overhead>();
  if (!own) return true;
  const float distance = (own->middle_ - finger).length();
  const auto isNearer = [&](const Overhead* other) {
    const Hung* hung = other->shownOne();
    return hung && hung->rank < speech && other->isSeen() && (other->middle_ - finger).length() < distance;
  };
  return own->isSeen() && std::ranges::none_of(inScene_, isNearer);
}

std::vector<Rect> Overhead::inSight() {
  std::vector<Rect> areas;
  for (const Overhead* one : inScene_)
    if (one->scale_ > 0 && one->isSeen()) areas.push_back(one->area_);
  return areas;
}

}  // namespace game
