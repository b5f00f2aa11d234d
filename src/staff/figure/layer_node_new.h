// The canvas for the girls that a screen shows large. They are drawn by the nearest panel, at depth 0.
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
  static inline Ptr<LayerNodeNew> instance;        // the newest
  static constexpr Vec2 kPlaceInRoom{-262, -172};  // on her carpet

  static Ref<StaffAwakeningBean> shownAwakening(const Ref<StaffBean>& girl);  // none unless she has that look
  static std::string modelPath(const Ref<StaffBean>& girl);
  static void placeInRoom(Node* character, const Ref<StaffBean>& girl);
  static void standAt(Node* character, const StaffDefBean& girl, Vec2 feet, float size);  // 50: as in her room
  static float sizeOnStage(int personId);

  // ---- characters ("ren"). Costumes that she wears and shows are left for the caller to put on.
  LayerModelProxy* addren(const std::string& path, const Ref<StaffBean>& girl);
  // One who is there already is only moved and shown.
  LayerModelProxy* addren(const std::string& path, int personId, Vec3 pos, bool interactive);
  LayerModelProxy* addren(const std::string& path, int personId, Vec3 pos, bool interactive, int clothid, int faceid,
                          int headid, bool showsClothes, bool showsFace, bool showsHead);
  void delren(Node* obj, bool releasesPictures);  // with memory to spare she is only hidden, for her next entrance
  void delallren(bool clearflag);

  // ---- sheets, by a character's place among those of all canvases and the slot ("wz")
  void changecloth(int modelId, int imgid, const std::string& name);
  Ref<Texture> getTex(int modelId, int slot) const;
  std::string getTexFileName(int modelId, int slot) const;
  std::string getJsonTexFileName(int modelId, int slot) const;

  static Node* addotherroot();  // a stage over the main view, still hidden
  void init();
  Node* Create();

  void onCreate() override { instance = this; }
  void onFrame() override;

  List<Ptr<Node>> models;
  float lastX = -1, lastY = -1;  // of the touch, as it was last passed on

 private:
  LayerModelProxy* addEmpty();
  LayerModelProxy* enter(int personId, Vec3 pos, bool interactive, const std::function<void(LayerModelProxy&)>& load);
  void remove(Node* character);

  bool touched_ = false;
};

}  // namespace game
