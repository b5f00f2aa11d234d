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
    if (bind(door_, any, size) || listen(door_, 1) || getsockname(door_, any, &size)) fail("no port");
    address = "http://127.0.0.1:" + std::to_string(ntohs(place.sin_port)) + "/page";
    request = std::async(std::launch::async,
                         [=, this] { return answer("HTTP/1.0 " + std::to_string(status) + " So\r\n\r\n" + body); });
  }
  ~OnePage() {
    shutdown(door_, SHUT_RDWR);
    if (request.valid()) request.wait();
    close(door_);
  }

  std::string address;
  std::future<std::string> request;

 private:
  std::string answer(const std::string& reply) const {
    const int guest = accept(door_, nullptr, nullptr);
    std::string heard;
    char letter = 0;
    while (!heard.ends_with("\r\n\r\n") && read(guest, &letter, 1) == 1) heard += letter;
    send(guest, reply.data(), reply.size(), MSG_NOSIGNAL);
    shutdown(guest, SHUT_WR);
    while (read(guest, &letter, 1) == 1) heard += letter;
    close(guest);
    return heard;
  }
  const int door_ = socket(AF_INET, SOCK_STREAM, 0);
};

bool comes(const std::function<bool()>& condition) {
  for (const double end = Clock::sinceStart() + 10; !condition() && Clock::sinceStart() < end; usleep(1000))
    Loop::frame();
  return condition();
}

TEST(Web, APictureFillsItsTextureEvenWithoutItsRequest) {
  OnePage page(200, encodePng(Pixels(3, 2)));
  const Ref<Texture> texture = WebRequest::start(page.address)->texture();
  freeUnheldRecords();
  EXPECT_EQ(texture->width(), 8);
  EXPECT_TRUE(comes([&] { return texture->width() == 3; }));
}

TEST(Web, ARefusalEndsWithAnErrorAndNoBytes) {
  OnePage page(404, "nothing here");
  const auto request = WebRequest::start(page.address);
  ASSERT_TRUE(comes([&] { return request->done(); }));
  EXPECT_EQ(request->status(), 404);
  EXPECT_NE(request->error(), "");
  EXPECT_EQ(request->bytes(), "");
}

TEST(Web, FilesComeAtOnceButNeverByAForeignAddress) {
  const std::string file = Files::packaged + "NUI/default.png";
  EXPECT_EQ(WebRequest::start("file://" + file)->bytes(), Files::read(file));
  for (const auto& refused : {WebRequest::start(file + "x"), WebRequest::download("file://" + file)})
    EXPECT_TRUE(refused->done() && refused->bytes().empty() && !refused->error().empty());
  EXPECT_THROW(WebRequest::start("ftp://127.0.0.1/x"), Failure);
}

TEST(Web, AFormIsPostedInItsOrderAndEncoding) {
  OnePage page(200, "thanks");
  const auto reply =
      HttpSender::CreatePostHttpResponse(page.address, {{"b", "啊"}, {"a", "1"}}, 0, "", "GB2312", "c=3");
  EXPECT_EQ(reply.bytes, "thanks");
  const std::string heard = page.request.get();
  EXPECT_TRUE(heard.starts_with("POST /page") && heard.ends_with("\r\n\r\nb=\xB0\xA1&a=1")) << heard;
  for (const std::string& piece :
       {HttpSender::DefaultUserAgent, std::string("Cookie: c=3"), std::string("form-urlencoded")})
    EXPECT_NE(heard.find(piece), heard.npos) << piece;
  EXPECT_THROW(HttpSender::CreateGetHttpResponse(OnePage(500, "").address, 0, "", ""), Failure);
}

TEST(Web, WhatThreadsStillDoWhileTheGameEndsDoesNoHarm) {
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
