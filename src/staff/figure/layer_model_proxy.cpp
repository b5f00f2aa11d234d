#include "staff/figure/layer_model_proxy.h"

#include "defs/rows/costumes.h"
#include "engine/core/log.h"
#include "engine/values/texts.h"
#include "model/girls/staff_bean.h"
#include "staff/figure/layer_manager.h"

namespace game {

// ---- loading

void LayerModelProxy::loadfromasset(const std::string& path, const Ref<StaffBean>& girl) {
  loadModel(path, girl, girl ? std::optional(ShownWear::of(girl)) : std::nullopt, true);
}

void LayerModelProxy::loadfromasset(const std::string& path, int clothid, int faceid, int headid, bool showsClothes,
                                    bool showsFace, bool showsHead) {
  loadModel(path, nullptr,
            ShownWear{clothid != -1 && showsClothes, headid != -1 && showsHead, faceid != -1 && showsFace}, true);
}

void LayerModelProxy::load(const std::string& path) {
  if (path.empty()) return;
  const size_t file = path.rfind('/') + 1;
  Log::write(Log::normal, "Load " + path.substr(0, file) + "  filename:" + path.substr(file));
  loadModel(path, nullptr, std::nullopt, false);
}

void LayerModelProxy::loadModel(const std::string& path, const Ref<StaffBean>& girl, std::optional<ShownWear> wear,
                                bool resources) {
  if (path.empty()) return;
  this->path = path;
  model = make<LayerModel>(this);
  model->ppbean = girl;
  model->loadfromassetflag = resources;
  model->hudongflag = hudongflag;
  model->shrunk = shrunk;
  model->init(path, wear);
  loadend = true;
}

// ---- dressing

Ref<DressDefBean> LayerModelProxy::costumeRow(int kind, int id) {
  if (kind < bodyWear || kind > faceWear) return nullptr;
  const auto& rows = *std::array{&C_DressDef::datas, &C_HeadwearDef::datas, &C_FacewearDef::datas}[size_t(kind)];
  return id >= 0 && id < rows.size() ? rows[id] : nullptr;
}

void LayerModelProxy::resetclothbyppbean(const Ref<StaffBean>& staffbean) {
  const ShownWear shown = ShownWear::of(staffbean);
  const std::tuple<Wear, Ref<StorageCostume>, bool> kinds[] = {{bodyWear, staffbean->clothes, shown.body},
                                                               {headWear, staffbean->headwear, shown.head},
                                                               {faceWear, staffbean->facewear, shown.face}};
  for (const auto& [kind, worn, isShown] : kinds) {
    if (!worn) continue;
    if (const auto row = costumeRow(kind, worn->id); row && isShown)
      putOn(kind, row);
    else
      ResetTex(staffbean, false);
  }
}

void LayerModelProxy::putOn(int kind, const Ref<DressDefBean>& costume) {
  if (!model) return;
  const std::string sheet = "layer2d/clothes/" + costume->Shape;
  if (kind == bodyWear) {
    changecloth(LayerModel::body, sheet + "_01.png");
    changecloth(LayerModel::limbs, sheet + "_02.png");
  } else if (kind == headWear) {
    const std::string from = costume->ChangeHead ? "_01" : "_02";
    const std::string to = costume->ChangeHead ? "_02" : "_01";
    std::string hair = model->getJsonTexFileName(LayerModel::hair);
    for (const char* ending : {".png", "EX.png"}) hair = replaced(hair, from + ending, to + ending);
    changecloth(LayerModel::headWear, sheet + ".png");
    changecloth(LayerModel::hair, hair);
  } else if (kind == faceWear) {
    changecloth(LayerModel::faceWear, sheet + ".png");
  }
}

void LayerModelProxy::changecloth(int imgid, const std::string& name) {
  if (!model || !model->getPuppet()) return;
  model->loadTexture1(imgid, name);
  // If the costume's sheet is missing, use the girl's own: her limbs and head are drawn on these sheets, too.
  if (model->lacksTexture(imgid)) model->resetTex(imgid, nullptr);
}

void LayerModelProxy::ResetTex(const Ref<StaffBean>& girl, bool all) {
  if (!model) return;
  if (all) return model->resetTex(girl);
  const ShownWear shown = ShownWear::of(girl);
  const bool covered[LayerModel::slotCount] = {shown.face, shown.body, shown.head, shown.body, shown.head};
  for (int slot = 0; slot < LayerModel::slotCount; ++slot)
    if (!covered[slot] || model->getTexFileName(slot).empty()) model->resetTex(slot, girl);
}

void LayerModelProxy::ResetTex() { ResetTex(nullptr, true); }

void LayerModelProxy::ClearTex() {
  if (model) model->ClearTex();
}

// ---- showing

void LayerModelProxy::setColor(Colour color) {
  this->color = color;
  if (model) model->setColor(color);
}

void LayerModelProxy::sethudong(bool interactive) {
  this->hudongflag = interactive;
  if (model) model->hudongflag = interactive;
}

void LayerModelProxy::ResetAudioSource() {
  while (auto* source = node->get<AudioSource>()) destroyNow(source);
}

void LayerModelProxy::onFrame() {
  if (lives()) model->update();
}

void LayerModelProxy::emit(Batch& batch) {
  if (!lives()) return;
  model->Draw(batch);
  if (LayerManager::drawHitAreas) model->DrawHitArea(batch);
}

}  // namespace game
