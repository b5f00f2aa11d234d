// The screens that cover a scene while it is built. There is one at most; it outlives the change of scene.
#pragma once
#include "engine/draw/picture.h"
#include "engine/text/label.h"

namespace game {

class BaseLoading : public Component {
 public:
  static constexpr int TYPE_LOGIN = 0, TYPE_VISIT = 1, TYPE_Family = 2, TYPE_FamilyVISIT = 3, TYPE_Fight = 4;
  static inline Ptr<BaseLoading> loading;

  // Starts the screen of this kind, unless one of any kind is there already; gives whichever there is then.
  static BaseLoading* getInstance(int type, bool isGoBack);
  static BaseLoading* startLoginLoading();
  static BaseLoading* startVisitLoading();
  static BaseLoading* startFamilyLoading(bool isGoBack);
  static BaseLoading* startFightLoading(bool isGoBack);

  virtual void resetData() { loadProcess = 0; }
  virtual void setDepth(int depth) { panel->setDepth(depth); }

  void onCreate() override;

  int loadProcess = 0;  // of 100
  Ptr<Panel> panel;
  bool isGoBack = false;  // from the family or a fight: it leads home

 private:
  static BaseLoading* startScreen(const std::string& templateName, bool isGoBack = false);
};

// Leads the own restaurant through its build. It shows nothing, and stands in where the screen can't be made.
class BareLoading : public BaseLoading {
 public:
  void onFrame() override;

 protected:
  virtual void showProgress() {}
};

// Introduces one of the girls meanwhile.
class Loading : public BareLoading {
 public:
  void resetData() override;

  void onCreate() override;
  void onStart() override;
  void onDestroy() override;

  Ptr<Label> label_Kind, label_CV, label_Like, label_Desc;
  Ptr<Picture> tex_Name, tex_Role;
  Ptr<Label> loadProcent;
  List<Ptr<Node>> obj_Cookies;  // appear one by one
  std::string bgPath = "bg/bg_loading.jpg";
  std::string namePath, rolePath;

 private:
  void fitScreen();
  void fitGirl();
  void introduceGirl();
  void showProgress() override;
};

}  // namespace game
