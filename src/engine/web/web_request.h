// Loads bytes from an address, and makes a picture or a sound of them.
//   const auto request = WebRequest::start(address);  co_await done(request);  use(request->bytes());
#pragma once
#include <memory>

#include "engine/scene/routine.h"
#include "engine/web/http.h"

namespace game {

class AudioClip;
class Texture;

class WebRequest : public Record {
 public:
  static constexpr int CARRIER_NETWORK = 1, LOCAL_NETWORK = 2;
  static int reachability() { return LOCAL_NETWORK; }

  // "file://" and plain paths are loaded when this returns. http and https load in the background, and are cancelled
  // when nothing refers to the request or its texture any more. Any other address throws.
  static Ref<WebRequest> start(const std::string& address);
  // For addresses from outside (e.g. from the server): one that isn't http or https fails at once with an error.
  static Ref<WebRequest> download(const std::string& address);
  WebRequest();
  ~WebRequest();
  void dispose();  // cancels the request and frees the bytes

  bool done() const;
  int status() const;
  const std::string& error() const;  // empty on success
  const std::string& bytes() const;  // empty until it is done, and after an error
  std::string text() const;
  Ref<Texture> texture();       // returned at once; 8 x 8 and transparent until the picture is loaded
  Ref<AudioClip> clip() const;  // null if there are no bytes

 private:
  struct Transfer;
  std::shared_ptr<Transfer> transfer_;
};

inline Wait done(const Ref<WebRequest>& request) {
  return until([request] { return request->done(); });
}

}  // namespace game
