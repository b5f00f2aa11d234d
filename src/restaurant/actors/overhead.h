// The node that holds all bubbles of one person or one piece of furniture. Each bubble has its own position and scale.
// How large it is drawn, and how it makes room for the bubbles of others, is decided here for all of them together.
#pragma once
#include "engine/draw/widget.h"

namespace game {

class MapLayer;
class PaintNode;

class Overhead : public Widget {
 public:
  // How urgent a bubble is, the most urgent first. Of two bubbles that touch, the more urgent one stays. A `burst`
  // takes no room.
  enum Rank { ready, asks, wishes, underWay, mood, speech, burst };

  static Overhead& of(Node* root);             // created by the first call
  static void arrange(const MapLayer& scene);  // called once a frame, when all bubbles are shown

  static std::vector<Rect> inSight();  // the areas that bubbles cover, on the screen

  void hang(Node* bubble, Rank rank);
  void hangLower() { lower_ = kCloserToHead; }  // for the bubbles of people, which hang lower than those of furniture

  // Whether a finger that came down at this point means this bubble: it is visible, and no other one is nearer.
  static bool isMeant(const Node& bubble, Vec2 finger);

  void onShow() override { inScene_.push_back(this); }
  void onHide() override { std::erase(inScene_, this); }
  ~Overhead() { std::erase(inScene_, this); }  // a patch may have replaced onHide()

 private:
  static constexpr float kCloserToHead = 24;  // in the map's units
  struct Hung {
    Ptr<Node> bubble;
    // Null if the bubble is made of sprites. The first of them is its background.
    Ptr<PaintNode> drawing;
    Rank rank;
  };
  struct Claim;
  class Arrangement;

  const Hung* shownOne() const;
  void reset();
  void chooseLean(const Claim& claim, const std::vector<Rect>& taken, const std::vector<Rect>& heads);
  void approach(const Claim& claim);
  void hideOthers(const Node& shown) const;
  Vec2 lean(const Claim& claim) const;  // returns the shift that results from leaning
  Vec2 turn(const Claim& claim) const;
  void place(const Claim& claim);
  void showCount(const Claim& claim);
  bool isSeen() const { return !isCovered_ && !standsForIt_; }

  static inline std::vector<Overhead*> inScene_;
  static inline int frame_ = 0;

  std::vector<Hung> hung_;
  // How much lower the bubbles hang. Speech always hangs `kCloserToHead` lower.
  float lower_ = 0;
  // A neighbour's bubble with the same picture, which is shown instead of this one.
  Ptr<Overhead> standsForIt_;
  bool isDot_ = false;      // only shown as a dot, because there is no room
  int changedAt_ = 0;       // the frame in which `standsForIt_` or `isDot_` last changed
  bool isCovered_ = false;  // hidden, because speech or a more urgent bubble needs the room
  const Node* spoken_ = nullptr;
  float lean_ = 0;  // how far the present speech is moved to the side; fixed when it begins
  Ptr<Node> count_;

  // ---- the values last drawn, in the screen's units
  float scale_ = 0, slide_ = 0;
  // From the tip of this bubble to the common tip of all those that it stands for.
  Vec2 way_;
  Vec2 middle_;
  Rect area_;
};

}  // namespace game
