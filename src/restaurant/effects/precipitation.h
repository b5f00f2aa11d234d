// What falls from the sky. Its field is the screen: `CTGlobal::realWidth` by `realHeight`, from the lower left corner.
// Each kind goes on by one step a frame.
#pragma once
#include <optional>
#include <vector>

#include "anim/paint_node.h"
#include "engine/draw/picture.h"

namespace game {

// The part of the field where the house is seen: its floor, and what its walls rise to.
struct Shelter {
  Placing toPlane;  // from the field to the plane with 60 units a cell
  Rect floor;       // there
  float walls = 0;  // their height on the plane
  bool covers(Vec2 point) const;
};

// Many copies of one small picture, drawn as one.
class Specks : public Picture {
 public:
  static Specks* create(Node* parent, const std::string& picture);

  void clear();
  void add(Vec2 middle, Vec2 across, Vec2 up);  // from the middle to its right edge, and to its top
  int count() const { return int(corners_.size()) / 4; }
  void onFill(Geometry& quads) override;

 private:
  std::vector<Vec2> corners_;
};

// Streaks that are somewhere else in every frame, and rings where some of them land.
class Rainfall {
 public:
  Rainfall(int wind, int level, Node* air, Node* ground);
  void step(const Shelter& house = {});

 private:
  struct Drop {
    Vec2 at;
    float life = 0;  // from 3 down to 0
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
    int speed = 0;  // to the right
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
    Vec2 at, speed, push;  // it is pushed to the right and down
    Ptr<PaintNode> picture;
  };
  void fly(Petal& petal) const;

  std::vector<Petal> petals_;
  int frames_ = 0;
};

// All that a restaurant has of it.
struct Precipitation : Record {
  std::optional<Rainfall> rain;
  std::optional<Snowfall> snow;
  std::optional<PetalFlight> petals;
  Ptr<Node> huimengmeng;  // "grey and dim": the haze of rain
};

// tianqi, "weather": snow over any screen, from its node upwards and to the right. "Effect/Snow" is one.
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
