// Figures as they are loaded: one picture serves many models, one model many figures. A missing or damaged file costs
// one line in the log; its people walk on unseen.
#pragma once
#include "engine/draw/texture.h"
#include "engine/figure/skeleton_data.h"

namespace game {

// A picture with the places of all parts.
struct SkelLoaderBean : Record {
  std::string name;
  Ref<Texture> img;
  Ref<FigureAtlas> attachmentLoader;

  explicit SkelLoaderBean(const std::string& atlas, const std::string& folder = "Expro/");
  void clear() { img = nullptr, attachmentLoader = nullptr; }
};

class SActionGroup : public Record {
 public:
  SActionGroup(const std::string& atlas, const std::string& model);
  SActionGroup(Ref<SkelLoaderBean> picture, const std::string& file);

  // Read at its first use; then kept until someone lets go of it. Who still has it goes on using it: the picture goes
  // with its last user.
  static Ref<SActionGroup> getAGFromBuffer(const std::string& atlas, const std::string& model);
  static void delAGFromBuffer(const std::string& atlas, const std::string& model);
  static void delAGFromBuffer(const std::string& atlas);  // all whose picture's name begins so
  static Ref<SkelLoaderBean> getLoadBeanFromBuffer(const std::string& atlas);
  static void delLoadBeanFromBuffer(const std::string& atlas);

  Ref<SkeletonData> getSkeletonDataAsset() const { return skeletonDataAsset; }
  Ref<Attachment> getdaobyname(const std::string& name) const;  // first weapon with this in its name, or none

  Ref<SkelLoaderBean> loaderbean;
  Ref<SkeletonData> skeletonDataAsset = make<SkeletonData>();
  // Known by their place in the model's text.
  List<Ref<Attachment>> cailist;  // cai: dish
  List<Ref<Attachment>> daolist;  // dao: knife; weapons
  List<Ref<Attachment>> bqlist;   // biaoqing: expression
};

}  // namespace game
