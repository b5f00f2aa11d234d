// The widget that shows one layered character, and dresses her. Its node's scale is her size: the canvas is 20 units.
#pragma once
#include "engine/draw/widget.h"
#include "staff/figure/layer_model.h"

namespace game {

struct DressDefBean;

class LayerModelProxy : public Widget {
 public:
  enum Wear { bodyWear, headWear, faceWear };

  LayerModelProxy() { isPellixDrawCall = true; }

  // ---- loading; nothing for an empty path. The costumes that she wears and shows are the caller's to put on.
  void loadfromasset(const std::string& path, const Ref<StaffBean>& girl);
  void loadfromasset(const std::string& path, int clothid, int faceid, int headid, bool showsClothes, bool showsFace,
                     bool showsHead);
  void load(const std::string& path);  // packaged files only, and her own clothes
  Ref<LayerModel> GetModel() const { return model; }

  // ---- dressing
  static Ref<DressDefBean> costumeRow(int kind, int id);  // none if there is no such one
  void resetclothbyppbean(const Ref<StaffBean>& staffbean);
  void putOn(int kind, const Ref<DressDefBean>& costume);
  void changecloth(int imgid, const std::string& name);
  void ResetTex(const Ref<StaffBean>& girl, bool all);  // false: only where she shows no costume
  void ResetTex();
  void ClearTex();

  void setColor(Colour color);
  void setvisible(bool isVisible) { isvisible = isVisible; }
  bool getvisible() const { return isvisible; }
  void sethudong(bool interactive);
  void ResetAudioSource();  // for scripts

  void onFrame() override;
  void emit(Batch& batch) override;

  std::string path;
  int renid = 0;  // ren: person. The girl's id
  int sceneNo = 0;
  int shrunk = 1;  // as her model's; before loading
  Colour color;
  bool hudongflag = true;
  Ref<LayerModel> model;
  bool isvisible = false;
  bool loadend = false;

 private:
  void loadModel(const std::string& path, const Ref<StaffBean>& girl, std::optional<ShownWear> wear, bool resources);
  bool lives() const { return isvisible && model && loadend; }
};

}  // namespace game
