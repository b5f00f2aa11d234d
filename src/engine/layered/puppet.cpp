/*
 * Poses a layered character and draws it. Setters change only the parameters and opacities;
 * update() then computes the joints, the visible opacities and the placed points, and draw(),
 * boxOf() and shows() work from those results. So a change is seen only after the next update().
 * The state at rest is a copy that can be brought back at the start of each new pose. Unknown
 * names are harmless: reading gives 0 and setting does nothing.
 */
#include "engine/layered/puppet.h"

#include <algorithm>

#include "engine/draw/batch.h"

namespace game {

static float valueAt(const std::vector<float>& values, int index) { return index < 0 ? 0 : values[size_t(index)]; }

Puppet::Puppet(const Ref<LayeredData>& data) : data_(data) {
  for (const LayeredParam& param : data->params) params_.push_back(param.first);
  for (const LayeredPart& part : data->parts) opacities_.push_back(part.opacity);
  shown_.resize(opacities_.size());
  points_.resize(opacities_.size());
  keepAsRest();
  // Fills joints and points, so that the puppet can be drawn before anyone else calls update().
  update();
}

// ---- parameters

float Puppet::param(std::string_view name) const { return valueAt(params_, data_->findParam(name)); }

void Puppet::setParam(std::string_view name, float value, float weight) {
  const int index = data_->findParam(name);
  if (index < 0 || !std::isfinite(value)) return;
  const LayeredParam& range = data_->params[size_t(index)];
  float& now = params_[size_t(index)];
  // A weight of 1 sets the value, and 0 leaves the old one: from 2 towards 6 with 0.5 gives 4. The
  // range is applied after blending.
  now = std::clamp(std::lerp(now, value, weight), range.least, range.most);
}

// Goes through setParam, so the sum stays within the parameter's range too.
void Puppet::addToParam(std::string_view name, float value, float weight) {
  setParam(name, param(name) + value * weight);
}

float Puppet::partOpacity(std::string_view id) const { return valueAt(opacities_, data_->findPart(id)); }

void Puppet::setPartOpacity(std::string_view id, float opacity, float weight) {
  if (const int index = data_->findPart(id); index >= 0)
    opacities_[size_t(index)] = std::lerp(opacities_[size_t(index)], opacity, weight);
}

// Tells what the last update() found, fades included, unlike partOpacity.
bool Puppet::shows(std::string_view id) const { return valueAt(shown_, data_->findPart(id)) > 0; }

void Puppet::keepAsRest() {
  saved_ = restingParams_ = params_;
  restingOpacities_ = opacities_;
}

void Puppet::returnToRest() {
  params_ = restingParams_;
  opacities_ = restingOpacities_;
}

float Puppet::restingParam(std::string_view name) const { return valueAt(restingParams_, data_->findParam(name)); }
float Puppet::restingOpacity(std::string_view id) const { return valueAt(restingOpacities_, data_->findPart(id)); }

// ---- the picture

Placing Puppet::placingOf(const LayeredJoint& joint) const {
  float turn = 0;
  Vec2 at = joint.at;
  Vec3 scale{joint.mirrored ? -1.f : 1.f, 1, 1};
  for (const ParamKeys& keys : joint.moves) {
    // A parameter beyond its first or last key keeps the row at that end.
    const auto move = keys.at(params_[size_t(keys.param)]);
    turn += move[0];
    at = at + Vec2{move[1], move[2]};
    scale = {scale.x * move[3], scale.y * move[4], 1};
  }
  return Placing::of(at, turn, scale);  // clockwise, because y goes down
}

void Puppet::place(size_t index, const Placing& joint) {
  const LayeredPart& part = data_->parts[index];
  shown_[index] = opacities_[index];
  for (const ParamKeys& keys : part.fades) shown_[index] *= keys.at(params_[size_t(keys.param)])[0];

  std::vector<Vec2>& points = points_[index];
  // Starts from the unbent mesh each time, or the bends would add up from one update to the next.
  points = part.points;
  for (const ParamKeys& keys : part.bends) {
    const auto shift = keys.at(params_[size_t(keys.param)]);
    for (size_t i = 0; i < points.size(); ++i) points[i] = points[i] + Vec2{shift[2 * i], shift[2 * i + 1]};
  }
  // Comes after the bends, whose shifts are measured in the joint's own space and must turn and
  // scale with it.
  for (Vec2& point : points) point = joint(point);
}

void Puppet::update() {
  const Vec2 canvas = data_->canvas;
  const float unit = 2 / std::max(canvas.x, canvas.y);
  // Centres the canvas, makes its longer side reach from -1 to 1 and turns y upwards. With 1000 by
  // 2000 the unit is 0.001, x runs from -0.5 to 0.5, and the top edge lies at y = 1.
  const Placing fitted{unit, 0, 0, -unit, -canvas.x / 2 * unit, canvas.y / 2 * unit};
  const auto joint = [&](int index) { return index < 0 ? fitted : joints_[size_t(index)]; };
  joints_.clear();
  // One pass is enough, because the reader puts every parent before its children.
  for (const LayeredJoint& next : data_->joints) joints_.push_back(joint(next.parent) * placingOf(next));
  for (size_t i = 0; i < points_.size(); ++i) place(i, joint(data_->parts[i].joint));
}

std::optional<Rect> Puppet::boxOf(std::string_view id) const {
  const int index = data_->findPart(id);
  if (index < 0) return {};
  const auto [left, right] = std::ranges::minmax(points_[size_t(index)], {}, &Vec2::x);
  // y goes up after update(), so the least y is the bottom.
  const auto [bottom, top] = std::ranges::minmax(points_[size_t(index)], {}, &Vec2::y);
  return Rect{left.x, bottom.y, right.x - left.x, top.y - bottom.y};
}

void Puppet::draw(Batch& batch, float size, Colour tint, const Look* look) const {
  // Parts are stored back to front, so later ones cover earlier ones.
  for (size_t i = 0; i < points_.size(); ++i) {
    const LayeredPart& part = data_->parts[i];
    Texture* sheet = textures_[size_t(part.sheet)].get();
    // A part without a loaded sheet is skipped. The negated comparison also skips an opacity that
    // is NaN.
    if (!(shown_[i] > 0) || !sheet || !batch.setTexture(sheet, look)) continue;
    // Opacity isn't limited when it is set or faded, so it is cut to 1 here.
    const Pixel ink = batch.ink(tint * tints_[size_t(part.sheet)] * Colour{1, 1, 1, std::min(shown_[i], 1.f)});
    const auto corner = [&](size_t k) {
      const auto point = size_t(part.quads[k]);
      return Vertex{points_[i][point] * size, part.places[point], ink};
    };
    // Steps through whole quads, since the reader accepts only multiples of four. A part without
    // quads draws nothing, but boxOf still finds it.
    for (size_t k = 0; k < part.quads.size(); k += 4) {
      const Vertex corners[] = {corner(k), corner(k + 1), corner(k + 2), corner(k + 3)};
      batch.quad(corners);
    }
  }
}

}  // namespace game
