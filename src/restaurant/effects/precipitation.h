// Rain, snow and petals, which fall over the whole screen. Points go from the lower left corner to
// (`CTGlobal::realWidth`, `CTGlobal::realHeight`). Each class is stepped once a frame.
#pragma once
#include <optional>
#include <vector>

#include "anim/paint_node.h"
#include "engine/draw/picture.h"

namespace game {

// The part of the screen that the house covers, where nothing falls: its floor and the walls above it.
struct Shelter {
  Placing toPlane;  // converts points of the screen to the plane on which a cell measures 60 by 60
  Rect floor;       // on that plane
  float walls = 0;  // the height of the walls on that plane
  bool covers(Vec2 point) const;
};

// Many copies of one small picture, drawn at once.
class Specks : public Picture {
 public:
  static Specks* create(Node* parent, const std::string& picture);

  void clear();
  // `across` goes from the middle to the right edge, `up` to the top edge.
  void add(Vec2 middle, Vec2 across, Vec2 up);
  int count() const { return int(corners_.size()) / 4; }
  void onFill(Geometry& quads) override;

 private:
  std::vector<Vec2> corners_;
};

// Rain: streaks at new random places in every frame, and rings where some of them land.
class Rainfall {
 public:
  Rainfall(int wind, int level, Node* air, Node* ground);
  void step(const Shelter& house = {});

 private:
  struct Drop {
    Vec2 at;
    float life = 0;  // falls from 3 to 0
  };
  void drawLanding(const Drop& drop);

  int slope_, lengths_;
  std::vector<Drop> drops_;
  Ptr<Specks> streaks_, rings_, splashes_;
};

class Snowfall {
 public:
  struct Flake {
    int x = 0, y = 0;
    int speed = 0;  // towards the right
    int speedy = 0;
  };

  Snowfall(int wind, int level, Specks* picture);
  void step(const Shelter& house = {});

  std::vector<Flake> flakes;

 private:
  void blow();
  void draw(const Shelter& house);
  void stir();
  void fall();
  void roll(Flake& flake) const;

  int wind_;
  int cycle_ = 0;
  int gustLeft_ = 0, gustWay_ = 0;
  Ptr<Specks> picture_;
};

// Blossoms or leaves, blown in from the left.
class PetalFlight {
 public:
  PetalFlight(bool areLeaves, Node* air);
  void step(const Shelter& house = {});

 private:
  struct Petal {
    Vec2 at, speed, push;  // `push` is the wind's, to the right and down
    Ptr<PaintNode> picture;
  };
  void fly(Petal& petal) const;

  std::vector<Petal> petals_;
  int frames_ = 0;
};

// The weather of a restaurant. None for each kind that doesn't fall at the moment.
struct Precipitation : Record {
  std::optional<Rainfall> rain;
  std::optional<Snowfall> snow;
  std::optional<PetalFlight> petals;
  Ptr<Node> huimengmeng;  // "grey and dim": the haze of rain
};

// tianqi, "weather": snow over any screen. The node is the lower left corner of the snow. The prefab "Effect/Snow" uses
// it.
class tianqi : public Component {
 public:
  void initResource();
  void setDepth(int rendQueue, int sortingOrder) { groupRender->setDepth(rendQueue + sortingOrder); }
  void initSnow(int wind, int level) { snow_.emplace(wind, level, groupRender.get()); }
  void renderSnow();

  void onStart() override;
  void onFrame() override { renderSnow(); }

  Ptr<Specks> groupRender;

 private:
  std::optional<Snowfall> snow_;
};

}  // namespace game
