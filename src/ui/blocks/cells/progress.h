// Progress bars: a sprite that is filled from the left by a value from 0 to 1.
#pragma once
#include "engine/draw/picture.h"
#include "engine/text/label.h"

namespace game {

struct CatBoxDefBean;

class UIProgressBase : public Component {
 public:
  virtual void setValue(float newValue);
  float getValue() const { return value; }
  int getProgressPositionX(float progress) const;  // for scripts; x of this part of the bar, from its middle
  int getProgressWidth() const { return initForgWidth; }

  void onCreate() override;

  Ptr<Sprite> spr_Forg;  // the filling
  int initForgWidth = 0;
  float value = 0;

 protected:
  int widthOf(float part) const;  // width of this part, in whole units
};

// The plain bar. It can also rise slowly to a value.
class UIProgressNormal : public UIProgressBase {
 public:
  void showText(const std::string& str);
  void showCount(int64_t count, int64_t whole, const std::string& caption = "");  // fills the bar and writes "12/40"
  void setPreShow(float preShowValue, float newValue);

  void onFrame() override;

  Ptr<Label> label_Progress;
  float preShowProgress = -1;  // the value to which it rises; -1 = none
  float baseShowValue = -1;
};

// Base of the bars with a glint at the end of the filling.
class UIProgressGlinting : public UIProgressBase {
 public:
  Ptr<Sprite> spr_Star;  // the glint
  float starOffset = 0;  // x of the glint from the end of the filling

 protected:
  float glintHeight() const;
  void placeGlint(Sprite* glint, int filled, float height) const;
};

// A bar that also shows a gain in advance, even beyond the end of the bar.
class UIProgress : public UIProgressGlinting {
 public:
  void setValue(float newValue) override;
  void setValueBuff(float buff);
  float getbuffShowValue() const { return buffShowValue; }  // its whole part is the number of bars that were filled

  void onCreate() override;
  void onFrame() override;

  Ptr<Sprite> pre_WeighB;   // the gain within this bar
  Ptr<Sprite> pre_WeightT;  // the gain beyond its end
  Ptr<Sprite> pre_Star;
  float buffValue = 0;
  float buffShowValue = 0;
  float addA = 0;

 private:
  void showGain(bool shown);
  void showGainSoFar();
};

// A bar in a clip window of its own. Its glint is always visible.
class UIProgressPanel : public UIProgressGlinting {
 public:
  void setValue(float newValue) override;
  void onCreate() override;

  Ptr<Panel> panel;
};

// Stripes that move inside the filled part of a `UIProgress`. They need a panel of their own below it.
class ProgressMove : public Component {
 public:
  void onCreate() override;
  void onStart() override;
  void onFrame() override;

  Array<Ptr<Node>> obj;      // two tiles of stripes, each at least as wide as the bar
  float moveStartValue = 0;  // below this value the stripes don't move
  int curPosX = 0;
  int width = 0;  // of a tile
  Ptr<UIProgress> uiProgress;
  Ptr<Panel> panel;
  float panelSizeWidth = 0;

 private:
  void placeTiles();
};

// The bar with the experience of an exploration area. It counts up to what an exploration will bring, through several
// levels if necessary.
class UIProgressBuff : public UIProgressBase {
 public:
  void setMapInfo(int area);
  void setValueBuff(int from, int to);
  void showText(const std::string& text) { label_Show->setText(text); }
  int getExploreBuffLv(int area, int realExp) const;  // the level that the count has reached

  void onFrame() override;

  Ptr<Sprite> pre_WeighB;   // the gain within the present level
  Ptr<Sprite> pre_WeightT;  // the gain in a later level
  Ptr<Label> label_Show;
  int buffType = 0;  // 0: an exploration area; nothing is counted for other values
  int mapId = 0;
  int curExp = 0;  // the experience that is shown now
  int goalExp = 0;

 private:
  void countUp();
  int nextStep() const;
  void showFillings(bool gain, bool laterLevel);
};

// A plain bar with five marks ("dian": dot), at which a feeding box gives more.
class PercentDianGroup : public Component {
 public:
  void setdata(const Ref<CatBoxDefBean>& row, int fishCount);

  Ptr<UIProgressNormal> progress;
  Array<Ptr<Node>> dians;
};

}  // namespace game
