#include "player/bean_instance.h"

namespace game {

Ref<BeanInstance> BeanInstance::instance;

void BeanInstance::setVisitUserBean(const Ref<UserBean>& bean) {
  visitBean = bean;
  isVisiting = bool(bean);
}

}  // namespace game
