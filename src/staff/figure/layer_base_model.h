// A layered character and its files: sheets (textures) in numbered slots, motions, expressions. If a file is missing or
// damaged, this is logged and the character is shown without it.
#pragma once
#include "engine/layered/puppeteers.h"

namespace game {

class LayerBaseModel : public Record {
 public:
  // ---- sheets; their slots are numbered
  void loadTexture1(int slot, const std::string& file);  // does nothing if the slot has this file already
  void loadTexture2(int slot, const std::string& file);  // loads it in any case; doesn't change the slot's file name
  void destroyTexture(int slot) { putTexture(slot, nullptr); }
  std::string getTexFileName(int slot) const { return texsfilename.at(size_t(slot)); }
  Ref<Texture> getTex1(int slot) const { return texs.at(size_t(slot)); }
  bool lacksTexture(int slot) const;

  // ---- the other files
  void loadModelData(const std::string& file);
  Ref<LayeredMotion> loadMotion(const std::string& key, const std::string& file);  // read only once for each key
  void loadExpression(const std::string& name, const std::string& file);           // read only once for all characters
  void loadPhysics(const std::string& file);
  void loadPose(const std::string& file);

  Ref<Puppet> getPuppet() const { return puppet_; }  // null without model data
  bool isMoving() const { return !mainMotions_.finished(); }

  std::array<Ref<Texture>, LayeredData::kSheets> texs;
  std::array<std::string, LayeredData::kSheets> texsfilename;
  std::map<std::string, Ref<LayeredMotion>> motions;
  std::vector<std::pair<std::string, Ref<LayeredExpression>>> expressions;
  bool loadfromassetflag = false;  // whether to read downloaded files, too, not only packaged ones
  bool hudongflag = true;          // hu dong: whether the character reacts to touches
  // How many times smaller the sheets are on the graphics card, for characters that are shown small.
  int shrunk = 1;
  bool lipSync = false;
  float lipSyncValue = 0;

 protected:
  std::string bytesOf(const std::string& file) const;
  static void miss(const std::string& file, const std::exception& why);

  Ref<Puppet> puppet_;
  Ref<LayeredPhysics> physics_;
  Ref<LayeredPose> pose_;
  MotionQueue mainMotions_;
  ExpressionQueue expressionQueue_;
  EyeBlink eyeBlink_;

 private:
  template <class T>
  Ref<T> read(const std::string& file) const;
  void putTexture(int slot, const Ref<Texture>& texture);
};

}  // namespace game
