// The pictures of blueprints on the device: a file for each, and an index of when they were last shown.
#pragma once
#include "api/callback.h"
#include "engine/draw/texture.h"
#include "wire/java_reader.h"

namespace game {

// One picture. Between two calls of `releaseTex` it tries to load its file once, and asks the server once.
struct BlueImgBean : Record {
  int blueId = 0;
  int64_t useTime = 0;
  Ref<Texture> tex;

  // Calls back with the picture: at once, or when the server has sent it. Never calls back if there is none.
  void getTexture(callbackObj callObj);
  void releaseTex();
  void delRelatedImg() const;

  void writeBean(JavaReader& out) const;
  void readBean(JavaReader& in);

 private:
  void loadFile();
  void takeSentFile(const Array<byte>& file);
  bool isTryLocal = false, isTryNet = false;
  std::vector<callbackObj> waiting_;  // those who have asked before the server has sent the picture
};

struct BlueImgManager {
  static constexpr int MAX_COUNT = 400;
  static std::string imgPath();
  static inline const std::string filename = "manager";

  static void readBlueImgData();
  static void saveBlueImgData();

  static Ref<BlueImgBean> getBluePrintImg(int blueId);
  static Ref<BlueImgBean> addBluePrint(int blueId);  // if the cache is full, only own and collected ones are kept
  static void addMineBluePrint(int blueId, const Array<byte>& datas);
  static void releaseTexs();
  static void clearAll();

  static inline List<Ref<BlueImgBean>> imgBeans;
  static inline bool isReaded = false;
};

Ref<Texture> decodeThumbnail(const Array<byte>& file);  // null if the file is no picture

}  // namespace game
