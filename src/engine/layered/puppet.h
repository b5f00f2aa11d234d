// The present state of one layered character: its parameters, and the points that follow from them. Names that the
// character doesn't have are ignored, so that one motion fits different characters.
#pragma once
#include <array>

#include "engine/draw/texture.h"
#include "engine/layered/layered_data.h"

namespace game {

class Batch;
struct Look;

class Puppet : public Record {
 public:
  explicit Puppet(const Ref<LayeredData>& data);
  const LayeredData& data() const { return *data_; }

  // ---- parameters, which stay within their ranges
  float param(std::string_view name) const;
  // `weight`: how far to go towards `value`, 0 to 1.
  void setParam(std::string_view name, float value, float weight = 1);
  void addToParam(std::string_view name, float value, float weight = 1);
  void saveParams() { saved_ = params_; }
  void restoreParams() { params_ = saved_; }

  float partOpacity(std::string_view id) const;
  void setPartOpacity(std::string_view id, float opacity, float weight = 1);
  bool shows(std::string_view id) const;  // as of the last update()

  // ---- the state at rest, in which motions begin and end
  void keepAsRest();
  void returnToRest();
  float restingParam(std::string_view name) const;
  float restingOpacity(std::string_view id) const;

  // ---- sheets
  void setTexture(int sheet, const Ref<Texture>& texture) { textures_.at(size_t(sheet)) = texture; }
  void setTextureColor(int sheet, Colour tint) { tints_.at(size_t(sheet)) = tint; }

  // ---- the picture
  // The origin is the middle of the canvas, y is up, and the canvas's longer side reaches from -1 to 1.
  void update();
  std::optional<Rect> boxOf(std::string_view id) const;
  void draw(Batch& batch, float size, Colour tint, const Look* look) const;

 private:
  Placing placingOf(const LayeredJoint& joint) const;
  void place(size_t index, const Placing& joint);

  Ref<LayeredData> data_;
  std::vector<float> params_, saved_, restingParams_;
  std::vector<float> opacities_, restingOpacities_, shown_;
  std::vector<Placing> joints_;
  std::vector<std::vector<Vec2>> points_;
  std::array<Ref<Texture>, LayeredData::kSheets> textures_;
  std::array<Colour, LayeredData::kSheets> tints_;
};

}  // namespace game
