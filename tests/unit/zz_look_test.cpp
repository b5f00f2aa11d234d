/*
 * Draws a panel full of figures with various skins, actions, sizes and emotions, runs their
 * animation for a few frames and writes the screen to a PNG file. It asserts nothing about the
 * picture, so the result has to be judged by eye.
 */
#include <gtest/gtest.h>
#include "anim/skeleton/spaint_node.h"
#include "engine/template/template.h"
#include "engine/draw/drawing.h"
#include "engine/draw/picture.h"
#include "engine/draw/window.h"
#include "engine/host/files.h"
#include "engine/scene/scene.h"
namespace game {
TEST(Look, Girls) {
  Files::packaged = "build/content/";
  Clock::runWithFrames(1'000'000);
  Drawing::start();
  Node* floor = addChild(nullptr, "floor"); floor->add<Panel>();
  auto* bg = addChild(floor,"bg")->add<Picture>(); bg->setTexture(Texture::white()); bg->setSize(1600,900); bg->setColour({.95f,.87f,.75f,1});
  std::vector<SPaintNode*> girls;
  // Places a figure in a holder of its own, which carries position and scale, and returns it for
  // further changes. The depth follows from the number of figures so far.
  auto girl=[&](Vec2 at, int skin, int action, int zb, float scale=2){ 
    auto* holder=addChild(floor,"holder"); holder->setPosition(at); holder->setScale(scale);
    auto* g=addChild(holder, templateNode("Prefabs/spaintnode"))->get<SPaintNode>(); g->create1(holder); g->setSkin(skin,0); g->playAction(action,true,zb); g->setdepth(10+int(girls.size())); girls.push_back(g); return g;};
  girl({-700,-50},1,0,0); girl({-500,-50},1,1,0); girl({-300,-50},2,1,1); girl({-100,-50},3,4,0)->setcai(3); girl({100,-50},3,4,1)->setcai(3);
  auto* a=girl({300,-50},4,0,0); a->addSkin(2,1); a->addSkin(3,2); a->setEmo(4);
  // These four share the holder of `a` and its depth stays at 9, below the 10 where the helper
  // starts. They count as figures too, so the next girl gets depth 20.
  for(int i=0;i<4;++i){ auto* h=a->node->parent(); auto* g=addChild(h, templateNode("Prefabs/spaintnode"))->get<SPaintNode>(); g->create1(h); g->setGuanData(a,i,{}); g->playActionGuang(0,0); g->setdepth(9); girls.push_back(g);}
  girl({500,-50},5,17,0); girl({700,-50},301,1,0)->setAlpha(120);
  for(int i=0;i<16;++i) girl({-750+i*100.f,-400},1+i,i%2?85:2,i%3==0,1);
  for(int i=0;i<16;++i) {auto*g=girl({-750+i*100.f,200},1+i,0,0,1); g->setEmo(i+1);}
  // The figures advance by 12 x 0.03 = 0.36 seconds.
  for (int f=0; f<12; ++f) { for (auto* g: girls) g->logic(.03f); Loop::frame(); }
  Files::write("/tmp/skel_girls.png", captureScreen()->png());
}
}
