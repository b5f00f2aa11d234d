// Pictures of players, still or moving: the picture itself, the widget that shows it, the cell with a frame round it.
#pragma once
#include "anim/ui_dov_player.h"
#include "engine/draw/picture.h"

namespace game {

struct ImgNodeData : Record {
  static Ref<ImgNodeData> defaultHead();  // of all who have not chosen a picture

  void setImgFromData(const Array<byte>& bytes);  // whichever kind they are
  void setGifBytes(const Array<byte>& bytes, bool autoPlay);
  void setPngBytes(const Array<byte>& bytes);  // or JPEG
  void setPng(const Ref<Texture>& picture);
  void recycle();  // lets go of its textures, but for the default head

  bool isGif = false;
  int width = 0, height = 0;
  Ref<Texture> tex;
  List<Ref<MovingFrame>> gifTexList;
  Texture::Filter filterMode = Texture::point;  // of the frames, as is the next
  Texture::Wrap wrapMode = Texture::clamp;
};

// On a node with a picture widget.
class ImgNode : public Component {
 public:
  enum STATE { NONE, LOADING, READY, PLAYING, PAUSE };

  void setImageNodeData(const Ref<ImgNodeData>& shown);  // none: the picture stays
  void setSize(int newWidth, int newHeight);             // at which frames are shown
  void FinishedGetTextureList(int loop, int w, int h, bool autoPlay);
  void updateTexture();  // shows the first frame

  void onCreate() override;
  void onFrame() override;

  Ptr<Picture> targetRenderer;
  Ref<ImgNodeData> data;
  bool loading = false;
  bool isPlaying = false;
  int loopCount = 0;  // passes to play; 0 = for ever
  int width = 0, height = 0;
  STATE state = NONE;
  bool rotateOnLoading = false;  // it turns while it waits, and stands upright once the frames are known
  int nowLoopCount = 0;
  bool pauseAnimation = false;
  double nextFrameTime = 0;
  int animIndex = 0;

 private:
  bool isMoving() const { return isPlaying && !pauseAnimation && data && !data->gifTexList.empty(); }
  void showFrame(int index);
};

// "Unit/HeadCell" is one.
class HeadIcon : public Component {
 public:
  void setImgNode(const Ref<ImgNodeData>& imgData, int64_t frameId);
  void setRect(int id);  // the frame
  void initWidget();
  void onCreate() override { initWidget(); }

  Ptr<ImgNode> imgNode;
  Ptr<UIDovPlayer> player;  // draws the frame
  int rectId = -1;
};

}  // namespace game
