// A girl as a layered character: she breathes, blinks, looks at the finger and plays the motions that are started. She
// starts no motion herself. What happens to her is stored in flags, and the screen that shows her decides how she
// reacts.
#pragma once
#include "engine/sound/audio.h"
#include "staff/figure/layer_base_model.h"
#include "staff/figure/layer_view.h"

namespace game {

class Batch;
class LayerModelProxy;
struct StaffBean;

// The kinds of costume that a girl wears and shows. Their sheets replace her own.
struct ShownWear {
  bool body = false, head = false, face = false;

  static ShownWear of(const Ref<StaffBean>& girl);  // all false if `girl` is null
};

class LayerModel : public LayerBaseModel {
 public:
  enum Slot { faceWear, body, hair, limbs, headWear, slotCount };
  static constexpr const char* kMotions = "tap_body";  // the group that contains all motions: see content/portraits

  explicit LayerModel(LayerModelProxy* owner);
  // If `wear` is given, the slots of these costumes stay empty, and the caller must fill them.
  void init(const std::string& path, std::optional<ShownWear> wear);

  // ---- sheets
  std::string getJsonTexFileName(int i) const;  // the file in this slot if no costume is worn
  void resetTex(const Ref<StaffBean>& girl);
  void resetTex(int i, const Ref<StaffBean>& girl);
  void ClearTex();
  void setColor(Colour color);

  // ---- motions, expressions, voice
  void StartMotion(const std::string& group, int no, int priority);
  void StartRandomMotion(const std::string& name, int priority);
  void SetExpression(const std::string& name);
  void SetExpression(int no);
  void SetRandomExpression();  // for scripts
  void StartVoice(const Ref<AudioClip>& clip);

  // ---- touches: `pos` is in window pixels; x and y are positions on the canvas, from -1 to 1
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
  Rect bounds{-10, -10, 20, 20};  // of the canvas, in the units of the character's node
  Ptr<AudioSource> asVoice;
  Ref<StaffBean> ppbean;

  // These flags are set when any character is touched. The screen that reacts resets them.
  static inline bool motionchangeflag = false;
  static inline bool motionrandomchangeflag = false, actionendflag = false;  // set while no motion plays
  static inline bool huaeventflag = false;        // hua: the finger has stroked over her hair
  static inline bool dianface0eventflag = false;  // dian: her hair was tapped; below: her face, her body
  static inline bool dianface1eventflag = false, dianbodyeventflag = false;
  // The largest x and y of the direction in which she looks, in halves of the canvas.
  static inline float limitxy = 10000.5f;

 private:
  void loadOwnSheets(std::optional<ShownWear> wear);
  void followAndSway();

  LayerView view_{*this};
  double startTime_ = 0;
};

}  // namespace game
