// Bars: a sprite filled from the left by a value from 0 to 1.
#pragma once
#include "engine/draw/picture.h"
#include "engine/text/label.h"

namespace game {

class UIProgressBase : public Component {
 public:
  virtual void setValue(float value);
  float getValue() const { return value; }
  int getProgressPositionX(float progress) const;  // of that part, from the bar's middle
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
  void setPreShow(float preShowValue, float value);

  void onFrame() override;

  Ptr<Label> label_Progress;
  float preShowProgress = -1;  // where it climbs to; -1 = nowhere
  float baseShowValue = -1;
};

// With a glint at the end of the filling, and a second one for a gain that is still to come, even past the end.
class UIProgress : public UIProgressBase {
 public:
  void setValue(float value) override;
  void setValueBuff(float buff);
  float getbuffShowValue() const { return buffShowValue; }  // its whole part counts the bars that were filled

  void onCreate() override;
  void onFrame() override;

  Ptr<Sprite> spr_Star;     // the glint
  float starOffset = 0;     // from the filling's end
  Ptr<Sprite> pre_WeighB;   // the gain inside this bar
  Ptr<Sprite> pre_WeightT;  // and beyond it
  Ptr<Sprite> pre_Star;
  float buffValue = 0;
  float buffShowValue = 0;
  float addA = 0;

 private:
  void showGain(bool shown);
  void placeGlint(Sprite* glint, int filled) const;
};

}  // namespace game
