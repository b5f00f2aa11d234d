#include "engine/draw/camera.h"

#include <GLES3/gl3.h>

#include <algorithm>

#include "engine/draw/drawing.h"
#include "engine/draw/window.h"

namespace game {

// ---- pictures to draw into

Target::Target(int width, int height) : Texture(width, height) {}

Target::~Target() {
  if (frame_ && Window::isOpen()) glDeleteFramebuffers(1, &frame_);
}

void Target::resume() {
  if (!frame_) {
    unsigned picture = 0;
    glGenTextures(1, &picture);
    glBindTexture(GL_TEXTURE_2D, picture);
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, width(), height());
    glGenFramebuffers(1, &frame_);
    glBindFramebuffer(GL_FRAMEBUFFER, frame_);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, picture, 0);
    useCardTexture(picture);
  }
  hasChanged();
  glBindFramebuffer(GL_FRAMEBUFFER, frame_);
  glViewport(0, 0, width(), height());
}

void Target::begin() {
  resume();
  glClearColor(0, 0, 0, 0);
  glClear(GL_COLOR_BUFFER_BIT);
}

void Target::copyToWindow() const {
  const Rect area = Window::drawnArea();
  const int x = int(area.x), y = int(area.y);
  glBindFramebuffer(GL_READ_FRAMEBUFFER, frame_);
  glBlitFramebuffer(0, 0, width(), height(), x, y, x + width(), y + height(), GL_COLOR_BUFFER_BIT, GL_NEAREST);
  glBindFramebuffer(GL_READ_FRAMEBUFFER, 0);
}

Pixels Target::read(Rect area) const {
  const int width = int(area.width), height = int(area.height);
  return frame_ ? block(int(area.x), int(area.y), width, height) : Pixels(width, height);
}

// ---- cameras

static std::vector<Camera*>& everyCamera() {
  static auto* cameras = new std::vector<Camera*>;
  return *cameras;
}

static Ptr<Camera>& touchedCamera() {
  static auto* camera = new Ptr<Camera>;
  return *camera;
}

Camera::Camera() { everyCamera().push_back(this); }
Camera::~Camera() { std::erase(everyCamera(), this); }

void Camera::copyFrom(const Component& source) { target_ = dynamic_cast<const Camera&>(source).target_; }

std::vector<Camera*> Camera::all() {
  std::vector<Camera*> shown;
  for (Camera* camera : everyCamera())
    if (camera->shown()) shown.push_back(camera);
  std::stable_sort(shown.begin(), shown.end(), [](Camera* a, Camera* b) { return a->depth < b->depth; });
  return shown;
}

Camera* Camera::stageOf(const Node* node) {
  for (; node; node = node->parent())
    for (Camera* camera : everyCamera())
      if (camera->stage && camera->shown() && camera->root() == node) return camera;
  return nullptr;
}

Camera* Camera::current() {
  if (Camera* touched = touchedCamera().get()) return touched;
  for (Camera* camera : all())
    if (!camera->stage) return camera;
  return nullptr;
}

void Camera::setCurrent(Camera* camera) { touchedCamera() = camera; }

Vec2 Camera::worldAt(Vec2 pixel) {
  if (const Camera* camera = current()) return camera->toWorld(pixel);
  const Vec2 half{float(Window::pixelWidth()) / 2, float(Window::pixelHeight()) / 2};
  return (pixel - half) * (1 / Window::pixelsPerUnit());
}

Node* Camera::root() const {
  Node* own = node.get();
  return own && own->parent() ? own->parent() : own;
}

Vec2 Camera::centre() const { return stage ? Vec2(root()->worldPosition()) : Vec2{}; }

Vec2 Camera::viewSize() const {
  if (!stage) return Window::units();
  if (target_) return {viewHeight * float(target_->width()) / float(target_->height()), viewHeight};
  return Window::units() * (viewHeight / kUsualHeight);  // on a squarer screen it shows more, as the main view does
}

Vec2 Camera::toWorld(Vec2 pixel) const {
  const Vec2 size = viewSize(), middle = centre();
  return {middle.x + (pixel.x / float(Window::pixelWidth()) - 0.5f) * size.x,
          middle.y + (pixel.y / float(Window::pixelHeight()) - 0.5f) * size.y};
}

Vec2 Camera::toScreen(Vec2 point) const {
  const Vec2 size = viewSize(), away = point - centre();
  return {(away.x / size.x + 0.5f) * float(Window::pixelWidth()),
          (away.y / size.y + 0.5f) * float(Window::pixelHeight())};
}

void Camera::setTarget(Ref<Target> target) {
  target_ = target;
  targetIsNew_ = bool(target);
}

// ---- stages

std::vector<const Node*> Camera::stageRoots() {
  std::vector<const Node*> roots;
  for (const Camera* camera : everyCamera())
    if (camera->stage && camera->shown()) roots.push_back(camera->root());
  return roots;
}

template <class Call>
static void forStages(Call call) {
  for (Camera* camera : Camera::all())
    if (camera->stage) call(camera);
}

void Camera::layOutStages() {
  forStages([](Camera* camera) {
    if (!camera->list_) camera->list_ = std::make_unique<DrawList>();
    camera->list_->collect(camera->root());
  });
}

void Camera::write() {
  if (!list_) return;
  if (!batch_) batch_ = std::make_unique<Batch>();
  const Vec2 size = viewSize(), middle = centre();
  batch_->clear();
  list_->write(*batch_, ClipWindow::of({middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y}));
  batch_->upload();
}

void Camera::writeStages() {
  forStages([](Camera* camera) {
    if (camera->onScreen()) camera->write();
  });
}

void Camera::drawStages() {
  forStages([](Camera* camera) {
    if (camera->onScreen() && camera->batch_) camera->batch_->draw(camera->centre(), camera->viewSize());
  });
}

void Camera::renderNewTargets() {
  forStages([](Camera* camera) {
    if (camera->targetIsNew_) camera->render();
  });
}

void Camera::render() {
  if (!target_ || !stage) return;
  Window::ensureOpen();
  if (!list_) list_ = std::make_unique<DrawList>();
  list_->collect(root());
  write();
  target_->begin();
  batch_->draw(centre(), viewSize());
  glBindFramebuffer(GL_FRAMEBUFFER, 0);
  targetIsNew_ = false;
}

}  // namespace game
