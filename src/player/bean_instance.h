// Whose restaurant is on the screen: that of this device's player, or one that is being visited.
#pragma once
#include "engine/core/core.h"

namespace game {

struct UserBean;

struct BeanInstance : Record {
  Ref<UserBean> userBean;   // null until the first login
  Ref<UserBean> visitBean;  // null at home
  bool isVisiting = false;

  BeanInstance() { instance = Ref<BeanInstance>(this); }  // a new instance replaces the old one
  static Ref<BeanInstance> getInstance() { return instance ? instance : make<BeanInstance>(); }

  void setUserBean(const Ref<UserBean>& bean) { userBean = bean; }
  void setVisitUserBean(const Ref<UserBean>& bean);
  void visitShop() { isVisiting = true; }
  void backShop() { setVisitUserBean(nullptr); }

 private:
  static Ref<BeanInstance> instance;
};

inline bool isVisiting() { return BeanInstance::getInstance()->isVisiting; }

}  // namespace game
