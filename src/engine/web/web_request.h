// Bytes from an address, and the picture or sound they make.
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
  static constexpr int NOT_REACHABLE = 0, CARRIER_NETWORK = 1, LOCAL_NETWORK = 2;
  static int reachability() { return LOCAL_NETWORK; }

  // "file://" and plain paths are done when this returns. http and https take their time, and are given up once nobody
  // holds the request or its texture. Anything else throws.
  static Ref<WebRequest> start(const std::string& address);
  // For addresses that come from elsewhere: what isn't http or https is done at once, with an error.
  static Ref<WebRequest> download(const std::string& address);
  WebRequest();
  ~WebRequest();
  void dispose();  // gives up, and lets go of the bytes

  bool done() const;
  int status() const;
  const std::string& error() const;  // empty if all went well
  const std::string& bytes() const;  // empty before the end and after an error
  std::string text() const;
  Ref<Texture> texture();       // there at once; 8 x 8 and clear until a picture has come
  Ref<AudioClip> clip() const;  // none without bytes

 private:
  struct Transfer;
  std::shared_ptr<Transfer> transfer_;
};

inline Wait done(const Ref<WebRequest>& request) {
  return until([request] { return request->done(); });
}

}  // namespace game
