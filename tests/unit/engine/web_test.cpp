#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <unistd.h>

#include <future>
#include <thread>

#include "common/codecs.h"
#include "engine/draw/texture.h"
#include "engine/host/files.h"
#include "engine/scene/scene.h"
#include "engine/web/web_request.h"
#include "net/http_sender.h"

namespace game {
namespace {

// A web server that answers one request and keeps it for the test.
class OnePage {
 public:
  OnePage(int status, const std::string& body) {
    sockaddr_in place{.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
    socklen_t size = sizeof place;
    auto* any = reinterpret_cast<sockaddr*>(&place);
    if (bind(listener_, any, size) || listen(listener_, 1) || getsockname(listener_, any, &size)) fail("no port");
    address = "http://127.0.0.1:" + std::to_string(ntohs(place.sin_port)) + "/page";
    request = std::async(std::launch::async,
                         [=, this] { return answer("HTTP/1.0 " + std::to_string(status) + " So\r\n\r\n" + body); });
  }
  ~OnePage() {
    shutdown(listener_, SHUT_RDWR);
    if (request.valid()) request.wait();
    close(listener_);
  }

  std::string address;
  std::future<std::string> request;

 private:
  std::string answer(const std::string& reply) const {
    const int client = accept(listener_, nullptr, nullptr);
    std::string received;
    char letter = 0;
    while (!received.ends_with("\r\n\r\n") && read(client, &letter, 1) == 1) received += letter;
    send(client, reply.data(), reply.size(), MSG_NOSIGNAL);
    shutdown(client, SHUT_WR);
    while (read(client, &letter, 1) == 1) received += letter;
    close(client);
    return received;
  }
  const int listener_ = socket(AF_INET, SOCK_STREAM, 0);
};

bool happens(const std::function<bool()>& condition) {
  for (const double end = Clock::sinceStart() + 10; !condition() && Clock::sinceStart() < end; usleep(1000))
    Loop::frame();
  return condition();
}

TEST(Web, ADownloadedPictureFillsItsTextureAfterTheRequestIsDropped) {
  OnePage page(200, encodePng(Pixels(3, 2)));
  const Ref<Texture> texture = WebRequest::start(page.address)->texture();
  freeUnusedRecords();
  EXPECT_EQ(texture->width(), 8);
  EXPECT_TRUE(happens([&] { return texture->width() == 3; }));
}

TEST(Web, AnHttpErrorEndsTheRequestWithoutBytes) {
  OnePage page(404, "nothing here");
  const auto request = WebRequest::start(page.address);
  ASSERT_TRUE(happens([&] { return request->done(); }));
  EXPECT_EQ(request->status(), 404);
  EXPECT_NE(request->error(), "");
  EXPECT_EQ(request->bytes(), "");
}

TEST(Web, LocalFilesAreReadAtOnceButNotAsDownloads) {
  const std::string file = Files::packaged + "NUI/default.png";
  EXPECT_EQ(WebRequest::start("file://" + file)->bytes(), Files::read(file));
  for (const auto& refused : {WebRequest::start(file + "x"), WebRequest::download("file://" + file)}) {
    EXPECT_TRUE(refused->done());
    EXPECT_TRUE(refused->bytes().empty());
    EXPECT_FALSE(refused->error().empty());
  }
  EXPECT_THROW(WebRequest::start("ftp://127.0.0.1/x"), Failure);
}

TEST(Web, AFormIsPostedInTheGivenOrderAndEncoding) {
  OnePage page(200, "thanks");
  const auto reply =
      HttpSender::CreatePostHttpResponse(page.address, {{"b", "啊"}, {"a", "1"}}, 0, "", "GB2312", "c=3");
  EXPECT_EQ(reply.bytes, "thanks");
  const std::string received = page.request.get();
  EXPECT_TRUE(received.starts_with("POST /page")) << received;
  EXPECT_TRUE(received.ends_with("\r\n\r\nb=\xB0\xA1&a=1")) << received;
  for (const std::string& piece :
       {HttpSender::DefaultUserAgent, std::string("Cookie: c=3"), std::string("form-urlencoded")})
    EXPECT_NE(received.find(piece), received.npos) << piece;
  EXPECT_THROW(HttpSender::CreateGetHttpResponse(OnePage(500, "").address, 0, "", ""), Failure);
}

TEST(Web, ThreadsThatStillRunDontCrashTheEndOfTheGame) {
  GTEST_FLAG_SET(death_test_style, "threadsafe");
  const auto endAtWork = [] {
    // The thread still runs while the libraries are shut down.
    std::atexit([] { std::this_thread::sleep_for(std::chrono::milliseconds(50)); });
    std::thread([] {
      while (true) md5("");
    }).detach();
    std::this_thread::sleep_for(std::chrono::milliseconds(20));
    std::exit(0);
  };
  EXPECT_EXIT(endAtWork(), testing::ExitedWithCode(0), "");
}

}  // namespace
}  // namespace game
