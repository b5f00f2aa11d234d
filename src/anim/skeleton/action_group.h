// The files of animated figures. Many models can share a picture, and many figures a model. If a file is missing or
// damaged, this is logged; its figures go on working, but are invisible.
#pragma once
#include "engine/draw/texture.h"
#include "engine/figure/skeleton_data.h"

namespace game {

// A picture, and where each part lies on it.
struct SkelLoaderBean : Record {
  std::string name;
  Ref<Texture> img;
  Ref<FigureAtlas> attachmentLoader;

  explicit SkelLoaderBean(const std::string& atlas, const std::string& folder = "Expro/");
  void clear() {
    img = nullptr;
    attachmentLoader = nullptr;
  }
};

class SActionGroup : public Record {
 public:
  SActionGroup(const std::string& atlas, const std::string& model);
  SActionGroup(Ref<SkelLoaderBean> picture, const std::string& file);

  // A file is read at its first use and stays cached until it is deleted here. Figures that still have it can go on
  // using it: the picture is released with its last user.
  static Ref<SActionGroup> getAGFromBuffer(const std::string& atlas, const std::string& model);
  static void delAGFromBuffer(const std::string& atlas, const std::string& model);
  static void delAGFromBuffer(const std::string& atlas);  // all whose picture has a name that begins with `atlas`
  static Ref<SkelLoaderBean> getLoadBeanFromBuffer(const std::string& atlas);
  static void delLoadBeanFromBuffer(const std::string& atlas);

  Ref<SkeletonData> getSkeletonDataAsset() const { return skeletonDataAsset; }
  Ref<Attachment> getdaobyname(const std::string& name) const;  // the first weapon whose name contains this, or null

  Ref<SkelLoaderBean> loaderbean;
  Ref<SkeletonData> skeletonDataAsset = make<SkeletonData>();
  // In the order of the model's file: other code refers to them by index.
  List<Ref<Attachment>> cailist;  // cai: dish
  List<Ref<Attachment>> daolist;  // dao: knife; weapons
  List<Ref<Attachment>> bqlist;   // biaoqing: expression
};

}  // namespace game
