// The canvas for girls whom a screen shows large. The nearest panel draws them, at depth 0.
//
//   auto* girl = canvas->addren(LayerNodeNew::modelPath(staff), staff);
//   girl->resetclothbyppbean(staff);
//   girl->GetModel()->StartMotion(LayerModel::kMotions, line->MotionID, MotionQueue::force);
#pragma once
#include "staff/figure/layer_model_proxy.h"

namespace game {

struct StaffAwakeningBean;
struct StaffDefBean;

class LayerNodeNew : public Component {
 public:
  static inline Ptr<LayerNodeNew> instance;        // the canvas that was created last
  static constexpr Vec2 kPlaceInRoom{-262, -172};  // on the carpet of the girl's room

  // Null unless the girl is awakened and shows it.
  static Ref<StaffAwakeningBean> shownAwakening(const Ref<StaffBean>& girl);
  static std::string modelPath(const Ref<StaffBean>& girl);
  static void placeInRoom(Node* character, const Ref<StaffBean>& girl);
  // Places the girl with her feet at `feet`. In her room a girl has a `size` of 50.
  static void standAt(Node* character, const StaffDefBean& girl, Vec2 feet, float size);
  static float sizeOnStage(int personId);

  // ---- characters ("ren"). The caller must put on the costumes that a girl wears and shows.
  LayerModelProxy* addren(const std::string& path, const Ref<StaffBean>& girl);
  // If the girl is on the canvas already, these two only move and show her.
  LayerModelProxy* addren(const std::string& path, int personId, Vec3 pos, bool interactive);
  LayerModelProxy* addren(const std::string& path, int personId, Vec3 pos, bool interactive, int clothid, int faceid,
                          int headid, bool showsClothes, bool showsFace, bool showsHead);
  // With enough memory the character is only hidden, so that she can return quickly.
  void delren(Node* obj, bool releasesPictures);
  void delallren(bool clearflag);

  // ---- sheets. `modelId` is an index among the characters of all canvases, `imgid` and `slot` a `LayerModel::Slot`
  void changecloth(int modelId, int imgid, const std::string& name);
  Ref<Texture> getTex(int modelId, int slot) const;
  std::string getTexFileName(int modelId, int slot) const;
  std::string getJsonTexFileName(int modelId, int slot) const;

  static Node* addotherroot();  // creates a hidden root for a screen that covers the main view
  void init();
  Node* Create();

  void onCreate() override { instance = this; }
  void onFrame() override;

  List<Ptr<Node>> models;
  float lastX = -1, lastY = -1;  // where the touch was when it was last passed on

 private:
  LayerModelProxy* addEmpty();
  LayerModelProxy* enter(int personId, Vec3 pos, bool interactive, const std::function<void(LayerModelProxy&)>& load);
  void remove(Node* character);

  bool touched_ = false;
};

}  // namespace game
