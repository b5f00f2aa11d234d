#include "family/hall/profile_editor.h"

#include "defs/numbers/pellix_static.h"
#include "defs/rows/family.h"
#include "defs/rows/sensitive_words.h"
#include "device/jni_handler.h"
#include "engine/core/log.h"
#include "family/emblems.h"
#include "family/family_requests.h"
#include "text/ct_tools.h"
#include "text/lan.h"
#include "ui/blocks/buttons/pellix_button.h"

namespace game {

FamilyHoleReviseInteface* UIHelp::showFamilyHoleRevise() {
  return open<FamilyHoleReviseInteface>("TavrFamily/FamilyHoleRevise");
}

void FamilyHoleReviseInteface::onCreate() {
  setShowAnim(true);
  addCloseButton(424, 262);
  PellixButton::addButton(node.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::NEW, "更换头像", -267, -24,
                          [this](Node* button) { onEvent_changeAvatar(button); });
}

void FamilyHoleReviseInteface::uiUpdate() {
  imgNode->showOwn();
  label_Name->setText(ownFamily().family->name);
  label_Notice->setText(ownFamily().family->intro);
}

void FamilyHoleReviseInteface::onEvent_Revise(Node*) {
  askForIntro([](const std::string& intro) { reviseFamilyIntro(SensitiveWords::replaceIllegalWord2Level(intro)); });
}

void FamilyHoleReviseInteface::onEvent_changeName(Node*) {
  askForFamilyName([](const std::string& name) {
    askYesOrNo(filled("确定要花费{0}钻石将家族名称修改为{1}吗？", PellixStatic::FAMILY_RevisePRICE, name),
               [name] { FamilyNetSender::send_Family_ReviseName(ownFamily().family->id, name, {}); });
  });
}

void FamilyHoleReviseInteface::onEvent_changeAvatar(Node*) {
  JniHandler::getInstance()->selectAvatarImage(false, [](const Array<byte>& file) {
    FamilyNetSender::send_Family_updateAvatar(file, [](auto&) { Log::write(Log::normal, "上传头像over......"); });
  });
}

}  // namespace game
