#include "net/tcp_link.h"

#include <arpa/inet.h>
#include <fcntl.h>
#include <netdb.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/eventfd.h>
#include <sys/socket.h>
#include <unistd.h>

#include <atomic>
#include <cerrno>
#include <chrono>
#include <cstring>
#include <mutex>
#include <thread>

#include "engine/core/core.h"
#include "net/frame.h"

namespace game {

size_t mostBytesAtOnce = SIZE_MAX;
int longestSilence = 75'000;

namespace tcp {

constexpr int kConnectTime = 10'000;         // ms after which an attempt to connect fails
constexpr int kPauseBetweenAddresses = 300;  // ms after which the next address of the same server is tried as well
constexpr int kTimeToFinishSending = 500;    // ms for sending what is still queued when the link is closed
constexpr size_t kMostUnread = 256;  // events; when there are more, the other side has to wait until they are fetched

using Moment = std::chrono::steady_clock::time_point;
static const std::string kSilent = "the other side is silent";
static Moment after(int milliseconds) {
  return std::chrono::steady_clock::now() + std::chrono::milliseconds(milliseconds);
}

[[noreturn]] static void failed(const std::string& what) { fail(what + ": " + std::strerror(errno)); }

// Returns the addresses of a server. `host` is an IP address, a name, or a URL with one of them.
static addrinfo* resolve(const std::string& host, int port) {
  addrinfo wanted{};
  wanted.ai_socktype = SOCK_STREAM;
  std::string name = host;
  if (host.starts_with("http")) {
    const size_t from = host.find("://") == std::string::npos ? 0 : host.find("://") + 3;
    name = host.substr(from, host.find_first_of("/:", from) - from);
  }
  addrinfo* found = nullptr;
  const int error = getaddrinfo(name.c_str(), std::to_string(port).c_str(), &wanted, &found);
  if (error) fail(host + ": " + gai_strerror(error));
  return found;
}

// The result of resolving a name, which can take long. The resolving thread uses only this record, so the link can be
// destroyed without waiting for that thread.
struct Resolving {
  explicit Resolving(int wake) : done(dup(wake)) {}
  ~Resolving() {
    if (found) freeaddrinfo(found);
    close(done);
  }
  std::mutex lock;
  addrinfo* found = nullptr;
  std::string error;
  bool ready = false;
  int done;
};

// Sockets that are connecting to the addresses of one server.
struct ConnectionAttempts {
  ~ConnectionAttempts() {
    for (const pollfd& one : sockets) ::close(one.fd);
  }
  bool none() const { return sockets.empty(); }
  void begin(const addrinfo& address) {
    const int socket = ::socket(address.ai_family, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    const bool isUnderWay =
        socket >= 0 && (::connect(socket, address.ai_addr, address.ai_addrlen) == 0 || errno == EINPROGRESS);
    if (!isUnderWay) error = errno;
    if (isUnderWay)
      sockets.push_back({socket, POLLOUT, 0});
    else if (socket >= 0)
      ::close(socket);
  }
  // Returns a socket that is connected, -1 if there is none yet. Removes sockets that were refused.
  int takeAnswered() {
    for (size_t i = sockets.size(); i-- > 0;) {
      if (!sockets[i].revents) continue;
      const int socket = sockets[i].fd;
      sockets.erase(sockets.begin() + ptrdiff_t(i));
      socklen_t size = sizeof error;
      getsockopt(socket, SOL_SOCKET, SO_ERROR, &error, &size);
      if (!error) return socket;
      ::close(socket);
    }
    return -1;
  }

  std::vector<pollfd> sockets;
  int error = 0;  // error code of the last refused connection
};

class TcpLink : public Link {
 public:
  TcpLink(std::string host, int port) : host_(std::move(host)), port_(port) { start(); }
  TcpLink(int socket, size_t longest, std::shared_ptr<ReceiveLimit> limit)
      : longest_(longest), limit_(std::move(limit)), socket_(socket) {
    start();
  }
  ~TcpLink() override {
    closing_ = true;
    wake();
    if (thread_.joinable()) thread_.join();
    takeRoom(-held_);
    if (socket_ >= 0) ::close(socket_);
    ::close(wake_);
  }

  bool isOpen() const override { return open_; }

  void send(std::string message) override {
    unsent_ += message.size();
    {
      const std::lock_guard guard(lock_);
      leaving_.push_back(std::move(message));
    }
    wake();
  }

  std::vector<Event> events() override {
    const std::lock_guard guard(lock_);
    unreadBytes_ = 0;
    takeRoom(-fetchedBytes_);
    fetchedBytes_ = 0;
    for (const Event& event : happened_)
      if (event.kind == Event::frame) fetchedBytes_ += int64_t(event.text.size());
    if (!happened_.empty() || (isKeptWaiting_ && !isLimitReached())) wake();
    return std::exchange(happened_, {});
  }

  size_t unsent() const override { return unsent_; }
  size_t unread() const override { return size_t(held_); }

 private:
  // ---- for both threads
  void wake() { eventfd_write(wake_, 1); }
  // Whether this side has opened the connection, as the game does; the server's side accepts it.
  bool isClientSide() const { return !host_.empty(); }
  int patience() const { return isClientSide() ? longestSilence : 300'000; }
  void addEvent(Event::Kind kind, std::string text = "") {
    const std::lock_guard guard(lock_);
    unreadBytes_ += text.size();
    happened_.push_back({kind, std::move(text)});
  }
  bool isLimitReached() const { return limit_ && limit_->isFull(); }
  void takeRoom(int64_t bytes) {
    if (!limit_) return;
    held_ += bytes;
    limit_->used += bytes;
  }
  bool hasRoom() {
    const std::lock_guard guard(lock_);
    return happened_.size() < kMostUnread && unreadBytes_ < longest_;
  }

  // ---- the link's own thread
  void start() {
    wake_ = eventfd(0, EFD_NONBLOCK | EFD_CLOEXEC);
    if (wake_ < 0) return addEvent(Event::notOpened, std::strerror(errno));
    thread_ = std::thread([this] { live(); });
  }

  void live() {
    try {
      if (socket_ < 0) connect();
    } catch (const std::exception& failure) {
      if (!closing_) addEvent(Event::notOpened, failure.what());
      return;
    }
    if (closing_ && isClientSide()) return;
    const int yes = 1;
    setsockopt(socket_, IPPROTO_TCP, TCP_NODELAY, &yes, sizeof yes);
    fcntl(socket_, F_SETFL, O_NONBLOCK);
    deadline_ = after(patience());
    open_ = true;
    addEvent(Event::opened);
    Event end{Event::closedByOther, "the other side closed the link"};
    try {
      while (exchange()) {
      }
    } catch (const std::exception& failure) {
      end = {Event::lost, failure.what()};
    }
    open_ = false;
    if (!closing_) addEvent(end.kind, end.text);
  }

  void connect() {
    auto resolving = std::make_shared<Resolving>(wake_);
    std::thread([resolving, host = host_, port = port_] {
      addrinfo* found = nullptr;
      std::string error;
      try {
        found = resolve(host, port);
      } catch (const std::exception& failure) {
        error = failure.what();
      }
      const std::lock_guard guard(resolving->lock);
      resolving->found = found;
      resolving->error = error;
      resolving->ready = true;
      eventfd_write(resolving->done, 1);
    }).detach();
    deadline_ = after(kConnectTime);
    while (!closing_) {
      await(-1, 0);
      const std::lock_guard guard(resolving->lock);
      if (!resolving->ready) continue;
      if (!resolving->error.empty()) fail(resolving->error);
      return connect(*resolving->found);
    }
  }

  // Connects to the first address that answers. A name may have several addresses, and some of them may not answer. So
  // each is tried a moment after the one before it.
  void connect(const addrinfo& addresses) {
    ConnectionAttempts attempts;
    const addrinfo* next = &addresses;
    Moment turn;
    while (!closing_) {
      if (next && (attempts.none() || std::chrono::steady_clock::now() >= turn)) {
        attempts.begin(*next);
        next = next->ai_next;
        turn = after(kPauseBetweenAddresses);
      } else if (attempts.none()) {
        fail(std::string("connect: ") + std::strerror(attempts.error));
      } else if (!await(attempts.sockets, next ? turn : deadline_) && !next) {
        fail(kSilent);
      } else {
        socket_ = attempts.takeAnswered();
        if (socket_ >= 0) return;
      }
    }
  }

  // Waits until a socket is ready or the thread is woken up. Returns false at the time `end`.
  bool await(std::vector<pollfd>& sockets, Moment end) {
    sockets.push_back({wake_, POLLIN, 0});
    const auto patience = std::chrono::ceil<std::chrono::milliseconds>(end - std::chrono::steady_clock::now());
    const bool inTime = patience.count() > 0 && poll(sockets.data(), sockets.size(), int(patience.count())) != 0;
    sockets.pop_back();
    eventfd_t ignored;
    eventfd_read(wake_, &ignored);
    return inTime;
  }

  // Waits, and returns what the socket is ready for; 0 if the thread was only woken up. Throws at the deadline.
  short await(int socket, short wanted) {
    std::vector<pollfd> one{{socket, wanted, 0}};
    if (!await(one, deadline_)) fail(kSilent);
    return one[0].revents;
  }

  // Sends and receives what is possible now. Returns false when the link has ended.
  bool exchange() {
    if (closing_ && !isClosing_) {
      isClosing_ = true;
      deadline_ = after(kTimeToFinishSending);
    }
    packWaiting();
    const bool allWritten = written_ == outgoing_.size();
    if (isClosing_ && allWritten) return false;
    if (isClosing_ && !isClientSide()) {
      write();
      return false;
    }
    bool reads = deliverWaiting();
    if (reads) {
      isKeptWaiting_ = isLimitReached();
      reads = !isKeptWaiting_;
    }
    const short wanted = short((reads ? POLLIN : 0) | (allWritten ? 0 : POLLOUT));
    const short ready = await(wanted ? socket_ : -1, wanted);
    constexpr short broken = POLLHUP | POLLERR;
    if (!allWritten && (ready & (POLLOUT | broken))) write();
    return !reads || !(ready & (POLLIN | broken)) || read();
  }

  void packWaiting() {
    std::vector<std::string> messages;
    {
      const std::lock_guard guard(lock_);
      messages = std::exchange(leaving_, {});
    }
    if (messages.empty()) return;
    outgoing_.erase(0, written_);
    written_ = 0;
    for (const std::string& message : messages) {
      const std::string frame = packFrame(message);
      outgoing_ += frame;
      unsent_ += frame.size() - message.size();
    }
  }

  void write() {
    const size_t count = std::min(outgoing_.size() - written_, mostBytesAtOnce);
    const ssize_t done = ::send(socket_, outgoing_.data() + written_, count, MSG_NOSIGNAL);
    if (done < 0 && errno == EAGAIN) return;
    if (done < 0) {
      addEvent(Event::notWritten, std::strerror(errno));
      unsent_ -= outgoing_.size() - written_;
      written_ = outgoing_.size();  // drops the rest, because the other side can't read a frame with a gap
      return;
    }
    written_ += size_t(done);
    unsent_ -= size_t(done);
    if (written_ < outgoing_.size()) return;
    std::string().swap(outgoing_);
    written_ = 0;
    addEvent(Event::written);
  }

  bool read() {
    char piece[65536];
    const ssize_t count = recv(socket_, piece, sizeof piece, 0);
    if (count == 0) return false;
    if (count < 0 && errno == EAGAIN) return true;
    if (count < 0) failed("reading");
    cutter_.add({piece, size_t(count)});
    takeRoom(count);
    if (!isClosing_) deadline_ = after(patience());
    return true;
  }

  // Turns complete frames into events. Returns false while the main thread has too many to fetch.
  bool deliverWaiting() {
    while (hasRoom()) {
      const auto frame = nextFrame();
      if (!frame) return true;
      try {
        if (isClientSide())
          addEvent(Event::message, unpackFrame(*frame));
        else
          addEvent(Event::frame, *frame);
      } catch (const Failure& failure) {
        addEvent(Event::damaged, failure.what());
      }
    }
    return false;
  }

  std::optional<std::string> nextFrame() {
    try {
      return cutter_.next();
    } catch (const Failure& failure) {
      addEvent(Event::damaged, failure.what());
      throw;  // ends the link, because nobody knows where the next frame begins
    }
  }

  const std::string host_;
  const int port_ = 0;
  const size_t longest_ = kLongestMessage;
  std::atomic<size_t> unsent_ = 0;
  const std::shared_ptr<ReceiveLimit> limit_;
  std::atomic<int64_t> held_ = 0;  // bytes that this link uses of `limit_`
  std::atomic<bool> isKeptWaiting_ = false;
  std::atomic<bool> open_ = false;
  std::atomic<bool> closing_ = false;
  int wake_ = -1;
  std::thread thread_;

  std::mutex lock_;  // protects the members up to `fetchedBytes_`
  std::vector<std::string> leaving_;
  std::vector<Event> happened_;
  size_t unreadBytes_ = 0;
  int64_t fetchedBytes_ = 0;  // bytes returned by the last events(); the next call releases them from `limit_`

  // Used only by the link's own thread.
  int socket_ = -1;
  std::string outgoing_;
  size_t written_ = 0;
  FrameCutter cutter_{longest_};
  Moment deadline_;  // end of the current wait; the link fails if nothing has happened by then
  bool isClosing_ = false;
};

}  // namespace tcp

std::unique_ptr<Link> connectTcp(const std::string& host, int port) {
  return std::make_unique<tcp::TcpLink>(host, port);
}
std::unique_ptr<Link> linkOver(int socket, size_t longestMessage, std::shared_ptr<ReceiveLimit> limit) {
  return std::make_unique<tcp::TcpLink>(socket, longestMessage, std::move(limit));
}

TcpListener::TcpListener(int port, const std::string& listenAt)
    : socket_(::socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0)), port_(port) {
  const int yes = 1;
  setsockopt(socket_, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
  sockaddr_in address{};
  address.sin_family = AF_INET;
  address.sin_port = htons(uint16_t(port));
  socklen_t size = sizeof address;
  if (inet_pton(AF_INET, listenAt.c_str(), &address.sin_addr) != 1 ||
      bind(socket_, reinterpret_cast<sockaddr*>(&address), size) < 0 || listen(socket_, SOMAXCONN) < 0) {
    ::close(socket_);
    tcp::failed(listenAt + " port " + std::to_string(port));
  }
  getsockname(socket_, reinterpret_cast<sockaddr*>(&address), &size);
  port_ = ntohs(address.sin_port);
}

TcpListener::~TcpListener() { ::close(socket_); }
int TcpListener::accept() { return accept4(socket_, nullptr, nullptr, SOCK_CLOEXEC); }

}  // namespace game
