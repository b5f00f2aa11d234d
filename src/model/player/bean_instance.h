// Whose restaurant is on the screen: the player's own or one that is being visited.
#pragma once
#include "engine/core/core.h"

namespace game {

struct UserBean;

struct BeanInstance : Record {
  Ref<UserBean> userBean;   // none until the first login
  Ref<UserBean> visitBean;  // none at home
  bool isVisiting = false;

  static Ref<BeanInstance> getInstance();

  void setUserBean(const Ref<UserBean>& bean) { userBean = bean; }
  void setVisitUserBean(const Ref<UserBean>& bean);
  void visitShop() { isVisiting = true; }
  void backShop() { setVisitUserBean(nullptr); }
};

}  // namespace game
