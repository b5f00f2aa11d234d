// Bars: a sprite filled from the left by a value from 0 to 1.
#pragma once
#include "engine/draw/picture.h"
#include "engine/text/label.h"

namespace game {

struct CatBoxDefBean;

class UIProgressBase : public Component {
 public:
  virtual void setValue(float newValue);
  float getValue() const { return value; }
  int getProgressPositionX(float progress) const;  // for scripts; of that part, from the bar's middle
  int getProgressWidth() const { return initForgWidth; }

  void onCreate() override;

  Ptr<Sprite> spr_Forg;  // the filling
  int initForgWidth = 0;
  float value = 0;

 protected:
  int widthOf(float part) const;  // in whole units
};

// The plain bar. It can climb to a value step by step.
class UIProgressNormal : public UIProgressBase {
 public:
  void showText(const std::string& str);
  void showCount(int64_t count, int64_t whole, const std::string& caption = "");  // fills, and writes "12/40"
  void setPreShow(float preShowValue, float newValue);

  void onFrame() override;

  Ptr<Label> label_Progress;
  float preShowProgress = -1;  // where it climbs to; -1 = nowhere
  float baseShowValue = -1;
};

// Those with a glint at the end of the filling.
class UIProgressGlinting : public UIProgressBase {
 public:
  Ptr<Sprite> spr_Star;  // the glint
  float starOffset = 0;  // from the filling's end

 protected:
  float glintHeight() const;
  void placeGlint(Sprite* glint, int filled, float height) const;
};

// It also shows a gain that is still to come, even past the end.
class UIProgress : public UIProgressGlinting {
 public:
  void setValue(float newValue) override;
  void setValueBuff(float buff);
  float getbuffShowValue() const { return buffShowValue; }  // its whole part counts the bars that were filled

  void onCreate() override;
  void onFrame() override;

  Ptr<Sprite> pre_WeighB;   // the gain inside this bar
  Ptr<Sprite> pre_WeightT;  // and beyond it
  Ptr<Sprite> pre_Star;
  float buffValue = 0;
  float buffShowValue = 0;
  float addA = 0;

 private:
  void showGain(bool shown);
  void showGainSoFar();
};

// In a clip window of its own, with a glint that never hides.
class UIProgressPanel : public UIProgressGlinting {
 public:
  void setValue(float newValue) override;
  void onCreate() override;

  Ptr<Panel> panel;
};

// Below a `UIProgress`, with a panel of its own: stripes that run inside the filled part.
class ProgressMove : public Component {
 public:
  void onCreate() override;
  void onStart() override;
  void onFrame() override;

  Array<Ptr<Node>> obj;      // two tiles of stripes, each as wide as the bar at least
  float moveStartValue = 0;  // below this they stand still
  int curPosX = 0;
  int width = 0;  // of a tile
  Ptr<UIProgress> uiProgress;
  Ptr<Panel> panel;
  float panelSizeWidth = 0;

 private:
  void placeTiles();
};

// The experience of an exploration area. It counts up to what a run will bring, through the area's levels.
class UIProgressBuff : public UIProgressBase {
 public:
  void setMapInfo(int area);
  void setValueBuff(int from, int to);
  void showText(const std::string& text) { label_Show->setText(text); }
  int getExploreBuffLv(int area, int realExp) const;  // the level that the count has reached

  void onFrame() override;

  Ptr<Sprite> pre_WeighB;   // the gain inside the present level
  Ptr<Sprite> pre_WeightT;  // and in a later one
  Ptr<Label> label_Show;
  int buffType = 0;  // 0: an exploration area; no other counts
  int mapId = 0;
  int curExp = 0;  // as shown
  int goalExp = 0;

 private:
  void countUp();
  int nextStep() const;
  void showFillings(bool gain, bool laterLevel);
};

// A plain bar with the five marks ("dian": dot) at which a feeding box gives more.
class PercentDianGroup : public Component {
 public:
  void setdata(const Ref<CatBoxDefBean>& row, int fishCount);  // "yu": fish

  Ptr<UIProgressNormal> progress;
  Array<Ptr<Node>> dians;
};

}  // namespace game
