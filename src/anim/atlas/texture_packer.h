// The scene's shared atlas: pictures of furniture, bubbles and other small things of the map lie on one texture, each
// put there when first drawn. The scene empties it when the map is built anew and sends it to the graphics card once
// a frame.
//
// The engine's own pages could carry these pictures as well. This atlas stands beside them because the scene decides
// when it is sent and emptied, and because the modules of a group know their places on it.
#pragma once
#include <map>

#include "anim/groups/module.h"
#include "engine/draw/texture.h"
#include "engine/scene/node.h"

namespace game {

class PaintNode;

class TexturePacker : public Record {
 public:
  // The size is fixed: the parameters have no effect. The first atlas created becomes the scene's, see ofScene().
  TexturePacker(int wishedWidth = 0, int wishedHeight = 0);
  ~TexturePacker();
  static TexturePacker* ofScene();

  Ref<Texture> dTexture;
  int width = 0, height = 0;

  // ---- where pictures lie. An image has one module, and its name is the key.
  // Puts the image on the atlas if it isn't there yet, writes its position into the module and remembers the node for
  // repainting. False if there is no image or it can't fit; the atlas then stays as it was.
  bool getmodtex(PaintNode* paintNode, Module& module, const std::string& name);
  // Packs a texture that is already loaded, even if that name is on the atlas. Returns its rectangle, counted from the
  // bottom left.
  Rect getmodtex(Module& module, const std::string& name, const Texture& texture);
  void getmodtex1(PaintNode* paintNode, Module& module, const std::string& name);         // only looks up the position
  bool gettexkey(const std::string& imgPath) const { return places_.contains(imgPath); }  // for scripts

  // ---- sending and emptying
  void apply();       // sends new pictures, but not while the restaurant is being built or the shop covers it
  void clearCache();  // removes all pictures
  void clearall();    // also forgets the nodes that draw from it
  // How often the atlas was full and had to be emptied. Positions returned before that are no longer valid.
  int timesEmptied() const { return timesEmptied_; }

  void savetofile();  // for scripts; as "texpacker.png" in the data folder
  // Gives transparent pixels the colour of a neighbour, for programs that blend without regard to alpha.
  static void FixTransparency(Texture& texture);

 private:
  struct Node {  // a part of the atlas: free, taken or halved
    Rect rect;
    bool taken = false;
    std::unique_ptr<Node> leftChild, rightChild;
  };
  static Node* insert(Node& node, float width, float height);
  struct Packed {
    Rect place;  // empty if it failed
    VisibleShape outline;
  };
  Packed pack(const Module& module, const Texture& texture);
  void place(Module& module, const Packed& packed) const;
  void addpaintnodetolist(PaintNode* paintNode);
  void repaintpaintnodelist(PaintNode* asking);

  Node root_;
  std::map<std::string, Packed> places_;
  std::vector<Ptr<PaintNode>> paintnodelist_;
  struct Waiting {
    Pixels picture;
    int x, y;
  };
  std::vector<Waiting> waiting_;  // not yet sent to the graphics card
  bool repainting_ = false;
  int timesEmptied_ = 0;
};

// Gives scripts an atlas of their own; the scenes don't use it.
class TexturePackerOBJ : public Component {
 public:
  static inline Ptr<TexturePackerOBJ> instance;
  static inline Ref<TexturePacker> tp;

  void onCreate() override;
};

}  // namespace game
