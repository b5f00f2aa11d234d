// One girl as a layered character: she breathes, blinks, looks after the finger and plays the motions she is told to.
// She starts none by herself; what happens to her is left in flags, and whoever shows her chooses the answer.
#pragma once
#include "engine/sound/audio.h"
#include "staff/figure/layer_base_model.h"
#include "staff/figure/layer_view.h"

namespace game {

class Batch;
class LayerModelProxy;
struct StaffBean;

// The kinds of costume that are worn and shown. Their sheets take the place of her own.
struct ShownWear {
  bool body = false, head = false, face = false;

  static ShownWear of(const Ref<StaffBean>& girl);  // of nobody: nothing
};

class LayerModel : public LayerBaseModel {
 public:
  enum Slot { faceWear, body, hair, limbs, headWear, slotCount };
  static constexpr const char* kMotions = "tap_body";  // the group of all her motions: see content/portraits

  explicit LayerModel(LayerModelProxy* owner);
  // With `wear`, the slots of what she wears stay empty for the caller to fill.
  void init(const std::string& path, std::optional<ShownWear> wear);

  // ---- sheets
  std::string getJsonTexFileName(int i) const;  // her own
  void resetTex(const Ref<StaffBean>& girl);
  void resetTex(int i, const Ref<StaffBean>& girl);
  void ClearTex();
  void setColor(Colour color);

  // ---- acting
  void StartMotion(const std::string& group, int no, int priority);
  void StartRandomMotion(const std::string& name, int priority);
  void SetExpression(const std::string& name);
  void SetExpression(int no);
  void SetRandomExpression();  // for scripts
  void StartVoice(const Ref<AudioClip>& clip);

  // ---- touches: `pos` in window pixels, x and y on the canvas, from -1 to 1
  void TouchesBegan(Vec2 pos);
  void TouchesMoved(Vec2 pos);
  void TouchesEnded(Vec2 pos);
  std::optional<Rect> hitArea(const std::string& name) const;
  bool HitTest(const std::string& id, float x, float y) const;
  bool TapEvent(float x, float y);
  void FlickEvent(float x, float y);
  void ShakeEvent();

  // ---- each frame
  void update();
  void Draw(Batch& batch) const;
  void DrawHitArea(Batch& batch) const;
  Rect GetBounds() const { return bounds; }

  Ptr<LayerModelProxy> parent;
  std::string modelHomeDir;
  Ref<LayeredSettings> modelSetting = make<LayeredSettings>();
  Rect bounds{-10, -10, 20, 20};  // of the canvas, in the units of her node
  Ptr<AudioSource> asVoice;
  Ref<StaffBean> ppbean;

  // Raised by any character that answers touches; whoever answers one lowers it.
  static inline bool motionchangeflag = false;
  static inline bool motionrandomchangeflag = false, actionendflag = false;  // no motion plays
  static inline bool huaeventflag = false;                                   // hua: stroked, over her hair
  static inline bool dianface0eventflag = false;                             // dian: tapped, on her hair
  static inline bool dianface1eventflag = false, dianbodyeventflag = false;
  static inline float limitxy = 10000.5f;  // of the way to the finger that she looks after

 private:
  void loadOwnSheets(std::optional<ShownWear> wear);
  void followAndSway();

  LayerView view_{*this};
  double startTime_ = 0;
};

}  // namespace game
