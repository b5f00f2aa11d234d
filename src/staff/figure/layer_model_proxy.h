// The widget that shows a layered character and dresses her. The scale of its node is her size: the canvas is 20 units
// wide.
#pragma once
#include "engine/draw/widget.h"
#include "staff/figure/layer_model.h"

namespace game {

struct DressDefBean;

class LayerModelProxy : public Widget {
 public:
  enum Wear { bodyWear, headWear, faceWear };

  LayerModelProxy() { isPellixDrawCall = true; }

  // ---- loading; does nothing for an empty path. The caller must put on the costumes that the girl wears and shows.
  void loadfromasset(const std::string& path, const Ref<StaffBean>& girl);
  void loadfromasset(const std::string& path, int clothid, int faceid, int headid, bool showsClothes, bool showsFace,
                     bool showsHead);
  void load(const std::string& path);  // packaged files only, without costumes
  Ref<LayerModel> GetModel() const { return model; }

  // ---- dressing
  static Ref<DressDefBean> costumeRow(int kind, int id);  // null if there is no such row
  void resetclothbyppbean(const Ref<StaffBean>& staffbean);
  void putOn(int kind, const Ref<DressDefBean>& costume);
  void changecloth(int imgid, const std::string& name);
  // Gives the figure the girl's own sheets again. Without `all`, the costumes that she shows stay on.
  void ResetTex(const Ref<StaffBean>& girl, bool all);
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
  int renid = 0;  // ren: person. The id of the girl's row in `StaffDef`
  int sceneNo = 0;
  int shrunk = 1;  // as in `LayerBaseModel`; set it before loading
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
