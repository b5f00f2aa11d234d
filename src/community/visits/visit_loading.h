// The loading screen between two restaurants: doors that close and open.
#pragma once
#include "engine/touch/collider.h"
#include "ui/core/door_loading.h"

namespace game {

struct UserBean;

class VisitLoading : public DoorLoading {
 public:
  static inline Ptr<VisitLoading> instance;
  static void leadTo(const Ref<UserBean>& owner);

  void updateProgress() { DoorLoading::onFrame(); }

  void onCreate() override;
  void onFrame() override { updateProgress(); }

  Ptr<Collider> boxCollider;  // blocks touches until the doors have closed

 private:
  void doorsClosed() override;
  void buildStage(int stage) override;
  void doorsOpening() override;
  void doorsOpened() override;
};

}  // namespace game
