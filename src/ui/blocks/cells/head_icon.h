// Pictures of players, still or animated: the picture itself, the widget that shows it, and the cell with a frame round
// it.
#pragma once
#include "anim/ui_dov_player.h"
#include "engine/draw/picture.h"

namespace game {

struct ImgNodeData : Record {
  static Ref<ImgNodeData> defaultHead();  // for all players who haven't chosen a picture

  void setImgFromData(const Array<byte>& bytes);  // for any kind of picture
  void setGifBytes(const Array<byte>& bytes, bool autoPlay);
  void setPngBytes(const Array<byte>& bytes);  // for PNG and JPEG
  void setPng(const Ref<Texture>& picture);
  void recycle();  // releases its textures, except the default picture

  bool isGif = false;
  int width = 0, height = 0;
  Ref<Texture> tex;
  List<Ref<MovingFrame>> gifTexList;
  Texture::Filter filterMode = Texture::point;  // of the animation's frames, like the next one
  Texture::Wrap wrapMode = Texture::clamp;
};

// Shows a picture. There must be a picture widget on the same node.
class ImgNode : public Component {
 public:
  enum STATE { NONE, LOADING, READY, PLAYING, PAUSE };

  void setImageNodeData(const Ref<ImgNodeData>& shown);  // null changes nothing
  void setSize(int newWidth, int newHeight);             // size of the animation's frames
  void FinishedGetTextureList(int loop, int w, int h, bool autoPlay);
  void updateTexture();  // shows the first frame

  void onCreate() override;
  void onFrame() override;

  Ptr<Picture> targetRenderer;
  Ref<ImgNodeData> data;
  bool loading = false;
  bool isPlaying = false;
  int loopCount = 0;  // how often to play it; 0 = endlessly
  int width = 0, height = 0;
  STATE state = NONE;
  // Whether the node turns while the picture is loaded, and has to be upright afterwards.
  bool rotateOnLoading = false;
  int nowLoopCount = 0;
  bool pauseAnimation = false;
  double nextFrameTime = 0;
  int animIndex = 0;

 private:
  bool isMoving() const { return isPlaying && !pauseAnimation && data && !data->gifTexList.empty(); }
  void showFrame(int index);
};

// The cell with a frame, e.g. "Unit/HeadCell".
class HeadIcon : public Component {
 public:
  void setImgNode(const Ref<ImgNodeData>& imgData, int64_t frameId);
  void setRect(int id);  // sets the frame
  void initWidget();
  void onCreate() override { initWidget(); }

  Ptr<ImgNode> imgNode;
  Ptr<UIDovPlayer> player;  // draws the frame
  int rectId = -1;
};

}  // namespace game
