// Everything flat that a panel draws: pictures, sprites, labels, figures. The node's position is the pivot point.
#pragma once
#include "engine/draw/look.h"
#include "engine/draw/panel.h"
#include "engine/scene/node.h"

namespace game {

class Batch;
class Texture;

enum class Pivot { topLeft, top, topRight, left, centre, right, bottomLeft, bottom, bottomRight };

// Quads in the widget's own units, four corners each: lower left, upper left, upper right, lower right.
struct Geometry {
  std::vector<Vec2> vertices;
  std::vector<Vec2> places;  // in the texture, origin bottom left
  std::vector<Colour> colours;
  int quads() const { return int(vertices.size()) / 4; }
  void quad(Rect area, Rect place, Colour colour);
  void clear();
};

class Widget : public Component {
 public:
  Widget();

  // ---- size and order. Getters are right at once after a setter.
  virtual int width() const { return width_; }
  virtual int height() const { return height_; }
  virtual void setWidth(int width);
  virtual void setHeight(int height);
  void setSize(int width, int height);
  int depth() const { return depth_; }
  void setDepth(int depth);
  Pivot pivot() const { return pivot_; }
  void setPivot(Pivot pivot);
  Rect area() const;                     // in the widget's own units
  virtual void pixelPerfect() {}         // takes the picture's own size
  bool sized() const { return sized_; }  // somebody has given it a size

  // ---- look
  Colour colour() const { return colour_; }
  void setColour(Colour colour);
  float alpha() const { return colour_.a; }
  void setAlpha(float alpha);
  float finalAlpha() const;  // times that of all widgets and panels above
  Ref<Look> look() const { return look_; }
  virtual void setLook(Ref<Look> look);
  void setShader(const std::string& name);

  // ---- place on the screen
  Panel* panel() const;
  bool onScreen() const;  // inside every clip window, for the present positions, drawn or not
  void markChanged() { changed_ = true; }
  void leavePanel() {}  // whoever hangs elsewhere is drawn there
  int renderQueue() const { return order_; }
  int sortingOrder() const { return order_; }
  bool isTouchContinue() const { return touchContinue_; }  // a touch reaches it, and a tap also what lies beneath
  void setTouchContinue(bool on) { touchContinue_ = on; }

  Handlers<Geometry&> filled;     // after the quads are written
  bool neverHidden = false;       // drawn even outside the clip window
  bool isPellixDrawCall = false;  // has a renderer of its own; set in onInit
  bool wtianqiflag = false;       // weather widget; stored, no effect

  // ---- for the kinds of widgets
  virtual void onInit() {}                 // once, before it is first drawn or asked for its order
  virtual void onFill(Geometry& quads) {}  // writes the quads
  virtual void onSortingChange(int order) {}
  virtual void emit(Batch& batch);  // its turn in the order; widgets with a renderer of their own replace it
  virtual Texture* picture() const { return nullptr; }  // that the places of the quads mean
  const Geometry& quads() const { return quads_; }      // as they were last written

  void copyFrom(const Component& source) override;

 protected:
  void fill();  // writes the quads anew

  int width_ = 100;
  int height_ = 100;
  int depth_ = 0;
  Pivot pivot_ = Pivot::centre;
  Colour colour_;
  Ref<Look> look_;
  bool changed_ = true;
  bool sized_ = false;
  Geometry quads_;

 private:
  friend class DrawList;

  uint32_t creation_ = 0;
  int order_ = 3000;
  bool ready_ = false;  // onInit has run
  bool touchContinue_ = false;
};

// What panels and widgets leave of the alpha of something on this node.
float alphaAbove(const Node* node);

}  // namespace game
