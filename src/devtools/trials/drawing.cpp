/*
 * Small trials that share nothing but the engine: most set up a picture, mesh or path when they
 * start, and some then change it on every frame. Input comes from the finger for the mesh and from
 * developer keys for loading a texture. The last two trials compute or list values and write them
 * to the log.
 */
#include "devtools/trials/drawing.h"

#include "common/codecs.h"
#include "common/logger.h"
#include "engine/scene/clock.h"
#include "engine/touch/input.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"
#include "resources/res_manager.h"

namespace game {

// ---- pictures and looks

void agtest::onStart() {
  const auto player = make<Playerr>();
  player->init("Anim_UI", true, false, true, false, nullptr);
  paintNode = ResManager::getGameObject("allpre", "vpaintnode")->get<PaintNode>();
  paintNode->create(node.get(), player, 0, 0, 1);
  paintNode->setAction(0);
}

// The offset equals the width of a square, so the edges just meet. An overlap would show as a
// strip with an opacity of 0.75 instead of 0.5, and a gap as a line of background.
void alptextest::onStart() {
  constexpr int side = 17;
  for (const Ptr<Picture>& square : {tex1, tex2}) {
    square->setTexture(make<Texture>(Pixels(side, side, {255, 255, 255, 255})));
    square->node->setPosition({square == tex1 ? float(side) : 0, 0});
    square->pixelPerfect();
    square->setAlpha(0.5f);
  }
}

void mengbantest::onStart() {
  const std::string comic = "luares/comic/cauldron_0";
  auto* picture = node->get<Picture>();
  picture->setTexture(ResManager::getTexJPG(comic + ".jpg"));
  picture->pixelPerfect();
  picture->setShader("Unlit/Transparent Masked");
  // JPEG stores no transparency, so the mask comes from a second file, whose name has an "m"
  // before the extension.
  picture->look()->mask = ResManager::getTexJPG(comic + "m.jpg");
}

void shadertest::onStart() {
  yiziguang = addChild(yizi->parent(), yizi.get());
  yiziguang->setPosition(yizi->position());
  yiziguang->setRotation(yizi->rotation());
  yiziguang->get<Widget>()->setShader(blurShader);
  make<fanshetest>()->fanshe();
}

void shadertest1::onCreate() {
  mymat = make<Look>();
  mymat->shader = "Shaders/xinniuqu";
  mymat->numbers["_Angle"] = jiaodu;
  node->get<Picture>()->setLook(mymat);
}

void shadertest1::onFrame() {
  // The step is per frame, not per second: 60 frames add 3. The number changes inside the look
  // that the picture already uses, so the picture is told of it by hand.
  mymat->numbers["_Angle"] = jiaodu += 0.05f;
  node->get<Picture>()->markChanged();
}

void shifangtest::onFrame() {
  const bool loads = Input::devKey('l'), removes = Input::devKey('r');
  if (!loads && !removes) return;
  // R wins if both keys are pressed. The texture is let go in two places, here and in the picture.
  t2d = removes ? nullptr : ResManager::getTex11("layer2d/model/girl0_head_01.png");
  tex->setTexture(t2d);
}

void MeshTest::onStart() {
  auto* view = node->add<MeshView>();
  view->mesh = mesh = make<Mesh>();
  view->looks = {make<Look>()};
  // onFrame appends its triangles to parts[0], so this part must exist before the first touch.
  mesh->parts.resize(1);
}

void MeshTest::onFrame() {
  if (!Input::held()) return;
  list.push_back(node->toLocal(Touch::toWorld(Input::pointer())));
  // A triangle needs three points, so the first two are only collected. The third adds {0, 2, 1}
  // and the fourth {0, 3, 2}: all share point 0 and one edge with their neighbour.
  if (++count <= 2) return;
  mesh->vertices = list;
  mesh->colours.assign(list.size(), {0, 255, 0, 255});
  mesh->parts[0].insert(mesh->parts[0].end(), {0, count - 1, count - 2});
}

Array<byte> lizitest::Compress(const Array<byte>& bytes) { return ZipUtils::GZIPByte(bytes); }
Array<byte> lizitest::DeCompress(const Array<byte>& bytes) { return ZipUtils::UnZipByte(bytes); }

// ---- paths

void beisaiertest::onStart() {
  bb = node->get<BezierBy>();
  bb->startPostion = node->position();
  bb->controlPoint_1 = {0, 800};
  bb->controlPoint_2 = {-300, 450};
  bb->endPosition = {-600, 100};
  bb->_duration = 3;
}

void jumptest::onFrame() {
  _elapsed += Clock::frameTime();
  if (_elapsed < _duration) return step(_elapsed / _duration);
  node->setPosition(_delta);
}

void jumptest::step(float time) {
  // The exponent below 1 makes the start fast and the end slow: after half the time, 0.74 of the
  // way is done.
  const float eased = std::pow(time, 1 / 2.3f);
  const float inJump = std::fmod(eased * float(_jumps), 1.f);
  // The last term is a parabola that is 0 at both ends of a jump and `_height` in its middle. With
  // the initial values, y is 400 * 0.5 - 100 = 100 when eased is 0.5.
  const float y = _delta.y * eased + 4 * _height * inJump * (1 - inJump);
  // The inner exchange runs first, so each height moves on by one place and the oldest drops out.
  y2 = std::exchange(y1, std::exchange(y0, y));
  if (y0 > y1 && y1 < y2) {  // the node has just turned upwards
    y0 = y1 = y2 = 0;
    _height = _heightback * (1 - eased);
  }
  _startPosition = _startPosition + node->position() - _previousPos;  // others may have moved the node
  _previousPos = _startPosition + Vec3(_delta.x * eased, y);
  node->setPosition(_previousPos);
}

// ---- for the log

void guangfanshetest::onStart() {
  const Vec2 ray{45, 45};
  for (const Vec2 normal : {Vec2{-1, 0}, Vec2{1, 0}, Vec2{0, 1}, Vec2{0, -1}}) {
    // Mirrors the ray at a surface whose normal must have length 1. Opposite normals give the same
    // result: (-45, 45) for the first two and (45, -45) for the others.
    const Vec2 thrown = ray - normal * (2 * (ray.x * normal.x + ray.y * normal.y));
    Logger::Log("guangfanshe=(" + general(thrown.x) + ", " + general(thrown.y) + ")");
  }
  Logger::Log(std::to_string(node->get<Panel>()->sortingOrder));
}

void fanshetest::fanshe() const {
  Logger::Log("int z," + std::to_string(z));
  Logger::Log("float f," + general(f));
  Logger::Log("yes");
  Logger::Log("string s," + s);
  Logger::Log("0");  // the number of its properties
}

}  // namespace game
