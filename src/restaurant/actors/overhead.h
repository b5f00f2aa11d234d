// The bubbles of one person or one piece of furniture hang together in this node. Each keeps its own place and scale;
// how large it is drawn, and how it gives way to its neighbours, is worked out here for all at once.
#pragma once
#include "engine/draw/widget.h"

namespace game {

class MapLayer;
class PaintNode;

class Overhead : public Widget {
 public:
  // Of two that touch, the first one here keeps its place. A burst takes none.
  enum Rank { ready, asks, wishes, underWay, mood, speech, burst };

  static Overhead& of(Node* root);             // made at the first call
  static void arrange(const MapLayer& scene);  // once a frame, when all its bubbles are up

  static std::vector<Rect> inSight();  // what they cover, on the screen

  void hang(Node* bubble, Rank rank);
  void standOnHead() { lower_ = kCloserToHead; }  // what it belongs to is a person, not a piece

  // Whether a finger that came down here means this bubble: nothing else stands for it, and no other one is nearer.
  static bool isMeant(const Node& bubble, Vec2 finger);

  void onShow() override { inScene_.push_back(this); }
  void onHide() override { std::erase(inScene_, this); }

 private:
  static constexpr float kCloserToHead = 24;  // in the map's units
  struct Hung {
    Ptr<Node> bubble;
    Ptr<PaintNode> drawing;  // none if it is made of sprites, the first of which is its ground
    Rank rank;
  };
  struct Claim;
  class Arrangement;

  const Hung* shownOne() const;
  void rest();
  void chooseLean(const Claim& claim, const std::vector<Rect>& taken, const std::vector<Rect>& heads);
  void approach(const Claim& claim);
  void hideOthers(const Node& shown) const;
  Vec2 lean(const Claim& claim) const;  // gives the way from its place that comes with it
  Vec2 turn(const Claim& claim) const;
  void place(const Claim& claim);
  void showCount(const Claim& claim);
  bool isSeen() const { return !isCovered_ && !standsForIt_; }

  static inline std::vector<Overhead*> inScene_;
  static inline int frame_ = 0;

  std::vector<Hung> hung_;
  float lower_ = 0;            // hangs all but speech, which always does
  Ptr<Overhead> standsForIt_;  // a neighbour with the same picture
  bool isDot_ = false;         // there is no room for more
  int changedAt_ = 0;          // the frame of the last change of these two
  bool isCovered_ = false;     // by what somebody says
  const Node* spoken_ = nullptr;
  float lean_ = 0;  // of what is spoken, for as long as it is
  Ptr<Node> count_;

  // ---- as last drawn, in the screen's units
  float scale_ = 0, slide_ = 0;
  Vec2 way_;  // from its own tip to the one between all that it stands for
  Vec2 middle_;
  Rect area_;
};

}  // namespace game
