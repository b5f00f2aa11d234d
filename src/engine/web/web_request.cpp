#include "engine/web/web_request.h"

#include "engine/draw/texture.h"
#include "engine/host/files.h"
#include "engine/scene/scene.h"
#include "engine/scene/workers.h"
#include "engine/sound/audio.h"
#include "engine/values/texts.h"

namespace game {

// Shared with the worker thread, which reads only `address` and `cancelled`. The last reference is dropped on the main
// thread, because `texture` is a record.
struct WebRequest::Transfer {
  std::string address;
  std::atomic<bool> cancelled = false;
  bool done = false;
  HttpReply reply;
  Ref<Texture> texture;

  void finish(HttpReply result) {
    if (done) return;
    done = true;
    reply = std::move(result);
    if (texture && !reply.bytes.empty()) texture->load(reply.bytes);
  }
};

static constexpr int kStatusOk = 200, kStatusNotFound = 404;

static bool isOnTheWeb(const std::string& address) {
  return address.starts_with("http://") || address.starts_with("https://");
}

Ref<WebRequest> WebRequest::start(const std::string& address) {
  if (isOnTheWeb(address)) return download(address);
  constexpr std::string_view scheme = "file://";
  const std::string path = address.starts_with(scheme) ? address.substr(scheme.size()) : address;
  if (path.empty() || path.find("://") != path.npos) fail("no address: \"" + address + "\"");
  const auto request = make<WebRequest>();
  request->transfer_->address = path;
  auto bytes = Files::read(path);
  request->transfer_->finish(bytes ? HttpReply{kStatusOk, *std::move(bytes)}
                                   : HttpReply{.status = kStatusNotFound, .error = "no file " + path});
  return request;
}

Ref<WebRequest> WebRequest::download(const std::string& address) {
  const auto request = make<WebRequest>();
  std::shared_ptr<Transfer> transfer = request->transfer_;
  transfer->address = address;
  if (!isOnTheWeb(address)) {
    transfer->finish({.error = "no address on the web"});
  } else if (const auto page = findLocalPage ? findLocalPage(address) : std::nullopt) {
    post([transfer, page] { transfer->finish({kStatusOk, *page}); });
  } else {
    work([transfer]() mutable {
      HttpReply reply = fetch({transfer->address}, &transfer->cancelled);
      post(
          [transfer = std::move(transfer), reply = std::move(reply)]() mutable { transfer->finish(std::move(reply)); });
    });
  }
  return request;
}

WebRequest::WebRequest() : transfer_(std::make_shared<Transfer>()) {}

WebRequest::~WebRequest() {
  const bool isPictureAwaited = transfer_->texture && transfer_->texture->holders() > 1;
  if (!isPictureAwaited) transfer_->cancelled = true;
}

void WebRequest::dispose() {
  transfer_->cancelled = true;
  transfer_->finish({.error = "given up"});
  transfer_->reply.bytes = std::string();
}

bool WebRequest::done() const { return transfer_->done; }
int WebRequest::status() const { return transfer_->reply.status; }
const std::string& WebRequest::error() const { return transfer_->reply.error; }
const std::string& WebRequest::bytes() const { return transfer_->reply.bytes; }
std::string WebRequest::text() const { return repaired(bytes()); }

Ref<Texture> WebRequest::texture() {
  Ref<Texture>& texture = transfer_->texture;
  if (texture) return texture;
  constexpr int missing = 8;
  texture = make<Texture>(missing, missing);
  if (!bytes().empty()) texture->load(bytes());
  return texture;
}

Ref<AudioClip> WebRequest::clip() const {
  return bytes().empty() ? nullptr : AudioClip::fromOgg(bytes(), transfer_->address);
}

}  // namespace game
