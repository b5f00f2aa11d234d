// Figures as they are loaded: one picture serves many models, one model many figures.
#pragma once
#include "engine/draw/texture.h"
#include "engine/figure/skeleton_data.h"

namespace game {

// A picture with the places of all parts.
struct SkelLoaderBean : Record {
  std::string name;
  Ref<Texture> img;
  Ref<FigureAtlas> atlas;
};

class SActionGroup : public Record {
 public:
  // Read at its first use; then kept until someone lets go of it. Living figures keep what they show all the same.
  static Ref<SActionGroup> getAGFromBuffer(const std::string& attachname, const std::string& modelname);
  static void delAGFromBuffer(const std::string& attachname, const std::string& modelname);
  static void delAGFromBuffer(const std::string& attachname);  // all whose picture's name begins so
  static Ref<SkelLoaderBean> getLoadBeanFromBuffer(const std::string& attachname);
  static void delLoadBeanFromBuffer(const std::string& attachname);

  Ref<Attachment> getdaobyname(const std::string& name) const;  // first weapon with this in its name, or none

  Ref<SkelLoaderBean> loaderbean;
  Ref<SkeletonData> skeletonData;
  // Known by their place in the model's text.
  List<Ref<Attachment>> cailist;  // cai: dish
  List<Ref<Attachment>> daolist;  // dao: knife; weapons
  List<Ref<Attachment>> bqlist;   // biaoqing: expression
};

}  // namespace game
