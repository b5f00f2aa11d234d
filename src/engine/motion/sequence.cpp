#include "engine/motion/sequence.h"

#include "engine/draw/widget.h"
#include "engine/scene/clock.h"

namespace game {

// ---- a smooth curve through points, travelled at constant speed

namespace {
class SmoothWay {
 public:
  SmoothWay(Vec3 from, const List<Vec3>& through) : points_{from}, gone_{0} {
    std::vector<Vec3> keys{from};
    for (const Vec3& point : through)
      if (point != keys.back()) keys.push_back(point);
    for (size_t i = 0; i + 1 < keys.size(); ++i)
      addBend(keys[i == 0 ? 0 : i - 1], keys[i], keys[i + 1], keys[std::min(i + 2, keys.size() - 1)]);
  }

  Vec3 at(float share) const {
    const float way = share * gone_.back();
    const size_t next = size_t(std::upper_bound(gone_.begin(), gone_.end(), way) - gone_.begin());
    if (next == gone_.size()) return points_.back();
    const float part = (way - gone_[next - 1]) / (gone_[next] - gone_[next - 1]);
    return points_[next - 1] + (points_[next] - points_[next - 1]) * part;
  }

 private:
  // Adds the part from b to c of a Catmull-Rom curve.
  void addBend(Vec3 a, Vec3 b, Vec3 c, Vec3 d) {
    constexpr int kPieces = 10;
    for (int piece = 1; piece < kPieces; ++piece) {
      const float t = float(piece) / kPieces;
      addPoint(b + ((c - a) + (a * 2 - b * 5 + c * 4 - d + (b * 3 - a - c * 3 + d) * t) * t) * (t / 2));
    }
    addPoint(c);
  }
  void addPoint(Vec3 point) {
    gone_.push_back(gone_.back() + Vec2(point - points_.back()).length());
    points_.push_back(point);
  }

  std::vector<Vec3> points_;
  std::vector<float> gone_;  // length of the curve up to each point
};

template <class Value>
Value onTheWay(Value from, Value to, float share) {
  return share >= 1 ? to : from + (to - from) * share;
}
}  // namespace

// ---- steps

Sequence& Sequence::on(const Thing* owner) {
  const auto made = make<Sequence>();
  start(owner, run(made, AnyPtr(owner)));
  return *made;
}

Sequence& Sequence::add(float seconds, std::function<Apply()> begin) {
  steps_.push_back({nextStart_, seconds, std::move(begin)});
  nextStart_ = length_ = std::max(length_, nextStart_ + seconds);
  return *this;
}

Sequence& Sequence::change(Node* target, float seconds, std::function<Apply(Node&)> begin) {
  return add(seconds, [target = Ptr<Node>(target), begin]() -> Apply {
    if (!target) return {};
    return [target, apply = begin(*target)](float share) {
      if (target) apply(share);
    };
  });
}

Sequence& Sequence::together(float delay) {
  nextStart_ = (steps_.empty() ? 0 : steps_.back().start) + delay;
  return *this;
}

Sequence& Sequence::move(Node* target, Vec3 to, float seconds) {
  return change(target, seconds, [to](Node& one) {
    return [&one, from = one.position(), to](float share) { one.setPosition(onTheWay(from, to, share)); };
  });
}

Sequence& Sequence::moveInWorld(Node* target, Vec3 to, float seconds) {
  return change(target, seconds, [to](Node& one) {
    return [&one, from = one.worldPosition(), to](float share) { one.setWorldPosition(onTheWay(from, to, share)); };
  });
}

Sequence& Sequence::along(Node* target, List<Vec3> points, float seconds) {
  return change(target, seconds, [points](Node& one) {
    return [&one, way = SmoothWay(one.position(), points)](float share) { one.setPosition(way.at(share)); };
  });
}

Sequence& Sequence::alongInWorld(Node* target, List<Vec3> points, float seconds) {
  return change(target, seconds, [points](Node& one) {
    return [&one, way = SmoothWay(one.worldPosition(), points)](float share) { one.setWorldPosition(way.at(share)); };
  });
}

Sequence& Sequence::scale(Node* target, float to, float seconds) {
  return change(target, seconds, [to](Node& one) {
    return [&one, from = one.scale(), to](float share) { one.setScale(onTheWay(from, Vec3(to, to, to), share)); };
  });
}

Sequence& Sequence::turn(Node* target, float degrees, float seconds) {
  return change(target, seconds, [to = Vec3(0, 0, degrees)](Node& one) {
    return [&one, from = one.rotation(), to](float share) { one.setRotation(onTheWay(from, to, share)); };
  });
}

Sequence& Sequence::fade(Node* target, float alpha, float seconds) {
  const auto fading = [alpha](auto faded) {
    return [faded, from = faded->alpha(), alpha](float share) { faded->setAlpha(onTheWay(from, alpha, share)); };
  };
  return change(target, seconds, [fading](Node& one) -> Apply {
    if (const Ptr<Panel> panel = one.get<Panel>()) return fading(panel);
    return fading(Ptr<Widget>(one.get<Widget>()));
  });
}

Sequence& Sequence::wait(float seconds) { return add(seconds, {}); }

Sequence& Sequence::call(std::function<void()> call) {
  return add(0, [call] {
    call();
    return Apply();
  });
}

// ---- running

// Takes an index, not a reference: the step's call may add further steps, which moves the others in memory.
void Sequence::advance(size_t index) {
  const float seconds = steps_[index].seconds;
  const float share = time_ >= steps_[index].start + seconds ? 1 : (time_ - steps_[index].start) / seconds;
  steps_[index].done = share >= 1;
  if (steps_[index].begin) {
    const auto begin = std::exchange(steps_[index].begin, {});
    Apply apply = begin();
    steps_[index].apply = std::move(apply);
  }
  if (steps_[index].apply) steps_[index].apply(share * (2 - share));
}

Routine Sequence::run(Ref<Sequence> self, AnyPtr owner) {
  do {
    co_await frames(1);
    self->time_ += Clock::frameTime();
    for (size_t i = 0; i < self->steps_.size() && owner && !self->stopped_; ++i)
      if (!self->steps_[i].done && self->steps_[i].start <= self->time_)
        guarded([&] { return placeOfCall("sequence", owner); }, [&] { self->advance(i); });
  } while (!self->stopped_ && self->time_ < self->length_);
}

}  // namespace game
