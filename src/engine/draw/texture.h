// A picture that widgets, figures and meshes show.
#pragma once
#include <memory>

#include "engine/core/core.h"
#include "engine/draw/sheet.h"

namespace game {

class Texture : public Record {
 public:
  enum Filter { point, linear };
  enum Wrap { repeat, clamp };  // keep these numbers: scripts use them

  Texture(int width, int height);  // transparent and readable
  explicit Texture(Pixels pixels, bool readable = false, Pages::Group group = Pages::pictures);
  ~Texture();
  // A texture whose pixels are only on the graphics card. setBlock() fills it part by part; reading is slow. It takes
  // memory only up to the rightmost column that was set.
  static Ref<Texture> onCard(int width, int height);
  static Ref<Texture> white();
  static Ref<Texture> black();
  static Ref<Texture> fromFile(const std::string& path, std::string_view bytes, bool readable = false);

  std::string name;
  int width() const { return width_; }
  int height() const { return height_; }
  Filter filter() const { return filter_; }
  Wrap wrap() const { return wrap_; }
  void setFilter(Filter filter);
  void setWrap(Wrap wrap);

  // Loads a PNG or JPEG file and takes its size. Empty or broken bytes give 8 x 8 transparent pixels, which stands for
  // "missing". Unless it is readable, the picture is decoded only when it is first drawn: many pictures of templates
  // never are.
  bool load(std::string_view bytes);
  void prepareForDrawing();  // call it before drawing, so that other threads can decode the picture meanwhile
  // The graphics card gets the picture this many times smaller. For a file that is only shown much smaller than it is,
  // where fine lines would break up. Call it before expect().
  void shrink(int times);

  // ---- pixels, only if `readable` or made by onCard(). Row by row, origin bottom left
  bool readable() const { return readable_; }
  void setReadable(bool readable) { readable_ = readable; }  // only before load()
  Pixels block(int x, int y, int width, int height) const;
  void setBlock(int x, int y, const Pixels& block);
  void upload();                          // makes the changes by setBlock() visible
  void dropUnsent();                      // drops changes that haven't been sent to the graphics card yet
  Colour sample(float u, float v) const;  // interpolated between the nearest four pixels
  std::string png() const { return encodePng(onCard_ ? block(0, 0, width_, height_) : kept()); }
  std::string jpeg(int quality = 75) const { return encodeJpeg(kept(), quality); }

  const Region& region();  // for drawing; puts the picture on a sheet if it isn't on one
  // Shows the texture `id` of the graphics card, which must have this size, instead of the pixels.
  void useCardTexture(unsigned id);

  // ---- for TextureMemory, which decides how long pictures from files stay on the card
  uint32_t lastDrawn() const { return lastDrawn_; }
  size_t bytesOnCard() const;
  void evict();  // frees its memory on the graphics card until it is next drawn

 protected:
  void hasChanged() { region_.hasChanged(); }

 private:
  const Pixels& kept() const;
  void take(Pixels pixels);
  Pixels pixelsToSend();
  void dropPlace();
  void forgetFile();
  void restyle();
  void widenTo(int column);
  void findPlace();

  int width_ = 0, height_ = 0;
  Filter filter_ = linear;
  Wrap wrap_ = clamp;
  bool readable_ = false, onCard_ = false;
  Pages::Group group_ = Pages::pictures;
  std::string encoded_;  // the file, if it is decoded only for drawing
  int shrunk_ = 1;
  Pixels pixels_;        // as loaded; gone after the first drawing unless readable
  ChangedArea changed_;  // since the last upload()
  std::unique_ptr<Sheet> sheet_;
  Pages::Place page_;
  Region region_;
  uint32_t lastDrawn_ = 0;
};

// One picture of an animation, and how long it is shown.
struct MovingFrame : Record {
  Ref<Texture> texture;
  float delay = 0.1f;  // seconds
};
List<Ref<MovingFrame>> loadGif(std::string_view bytes, int* plays = nullptr);  // empty if it isn't a GIF

}  // namespace game
