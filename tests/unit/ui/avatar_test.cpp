#include "ui/blocks/cells/avatar.h"

#include "engine/draw/pixels.h"
#include "protocol/profile.h"
#include "server/records/profile_picture.h"
#include "tests/unit/with_login.h"
#include "tests/unit/with_server.h"

namespace game::NetSender {

static Array<byte> pngOfWidth(int width) {
  const std::string file = encodePng(Pixels(width, 2));
  Array<byte> bytes;
  bytes.raw().assign(file.begin(), file.end());
  return bytes;
}

class ProfilePictures : public RequestsTest {
 protected:
  void SetUp() override {
    RequestsTest::SetUp();
    logIn();
    Avatar::clearAll();
    Avatar::lastClearTime = -1;
  }
  void TearDown() override {
    Avatar::clearAll();
    RequestsTest::TearDown();
  }

  static Ref<Avatar> take(int userId, int64_t changed = 0, int size = Avatar::SIZE_MEDIUM) {
    return Avatar::getAvatar(userId, Avatar::TYPE_USER, changed, 0, size, true);
  }
  static bool showsDefault(const Ref<Avatar>& entry) { return entry->getImage() == ImgNodeData::defaultHead(); }

  // Shows the picture, which sends a request for it, and answers that request.
  Ref<GetAvatarRequest> serve(const Ref<Avatar>& entry, int code, int width = 3) {
    for (int i = 0; i < 2; ++i) EXPECT_TRUE(showsDefault(entry));
    const auto request = next<GetAvatarRequest>();
    const auto reply = make<GetAvatarResponse>();
    reply->avatar = pngOfWidth(width);
    send(reply, request->msgId, code);
    EXPECT_FALSE(next<GetAvatarRequest>());
    return request;
  }
  int widthWithoutAsking(const Ref<Avatar>& entry) {
    entry->getImage();
    EXPECT_FALSE(next<GetAvatarRequest>());
    return entry->getImage()->width;
  }
};

TEST_F(ProfilePictures, AreSharedUntilTheLastHolderReleasesThem) {
  const Ref<Avatar> entry = take(11);
  EXPECT_EQ(take(11), entry);
  serve(entry, Response::SUCCESS);
  const Ref<ImgNodeData> picture = entry->getImage();
  entry->clear();
  EXPECT_TRUE(picture->tex);
  EXPECT_EQ(Avatar::avatars.size(), 1);
  entry->clear();
  EXPECT_FALSE(picture->tex);
  EXPECT_TRUE(Avatar::avatars.empty());

  // An entry that was dropped from the cache still works, and doesn't affect the one that has replaced it.
  const Ref<Avatar> successor = take(11);
  EXPECT_EQ(widthWithoutAsking(entry) + widthWithoutAsking(successor), 6);
  entry->clear();
  EXPECT_TRUE(Avatar::avatars.contains(successor));
  EXPECT_TRUE(successor->getImage()->tex);
}

TEST_F(ProfilePictures, AreCachedSeparatelyForMobileNetworksExceptSmallOnes) {
  user->gameData->loadGifOnMobileNetwork = false;
  std::string keys;
  for (const int network : {2, 1})
    for (const int size : {0, 1, 2}) {
      networkType = network;
      keys += take(1234, 0, size)->avatarId + " ";
    }
  EXPECT_EQ(keys, "1234-0 1234-0m 1234-0s_gif 1234-0_gif 1234-0m_gif 1234-0s_gif ");
  EXPECT_EQ(Avatar::avatars.size(), 5);
}

TEST_F(ProfilePictures, AreStoredOnTheDeviceUntilTheirOwnerChangesThem) {
  const Ref<Avatar> entry = take(11);
  EXPECT_EQ(serve(entry, Response::SUCCESS)->md5, "");
  entry->recycleImage();
  EXPECT_EQ(widthWithoutAsking(entry), 3);

  const auto changes = [&] { take(11, ServerTime::now(), Avatar::SIZE_BIG); };
  changes();
  EXPECT_NE(serve(entry, GetAvatarResponse::NO_NEW_AVATAR, 9)->md5, "");
  EXPECT_EQ(entry->getImage()->width, 3);
  changes();
  serve(entry, Response::SUCCESS, 5);
  take(11, 0);  // as for a screen that doesn't know the change yet
  EXPECT_EQ(widthWithoutAsking(entry), 5);

  changes();
  serve(entry, GetAvatarResponse::NO_AVATAR);
  EXPECT_TRUE(entry->isNoAvatar());
  EXPECT_TRUE(showsDefault(entry));
  EXPECT_FALSE(Files::exists(PellixStatic::mainArchivePath + "11/avatar/0m_gif"));
}

TEST_F(ProfilePictures, ReturnToTheEarlierOneAfterABackupIsRestored) {
  const int64_t before = ServerTime::now() - kHour, change = before + kMinute;
  const auto afterRestart = [](int64_t changed) {  // as after a new start of the game
    Avatar::clearAll();
    return take(11, changed);
  };
  serve(afterRestart(change), Response::SUCCESS, 9);
  EXPECT_EQ(widthWithoutAsking(afterRestart(change)), 9);
  serve(afterRestart(before), Response::SUCCESS, 5);
  EXPECT_EQ(widthWithoutAsking(afterRestart(before)), 5);
}

TEST_F(ProfilePictures, DropThoseNotShownForLongestWhenThereAreTooMany) {
  const auto show = [](int userId) {
    const Ref<Avatar> entry = take(userId);
    entry->setAvatar(Avatar::createImageNodeData());
    return entry;
  };
  for (int id = 1; id <= 500; ++id) show(id);
  const Ref<Avatar> first = Avatar::avatars.first();
  pass(0.1);
  first->getImage();
  show(501);
  EXPECT_EQ(Avatar::avatars.size(), 399);
  EXPECT_EQ(Avatar::avatars[0], first);
  EXPECT_EQ(Avatar::avatars[1]->userId, 104);
  for (int id = 502; id <= 700; ++id) show(id);
  EXPECT_EQ(Avatar::avatars.size(), 598);
  pass(5.1);
  show(701);
  EXPECT_EQ(Avatar::avatars.size(), 399);
}

using PicturesOnTheServer = server::WithServer;

TEST_F(PicturesOnTheServer, AreSentOnlyToGamesThatLackThem) {
  const int viewer = prepared("new");
  server->transact([] { server::profilePictures.findOrAdd({11, 0}).file = {'a', 'b', 'c'}; });
  const struct {
    int slot;
    const char* md5;
    int code;
    // Slot 1 is a private picture.
  } cases[] = {{0, "", 1000}, {0, "other", 1000}, {0, "kAFQmDzST7DWlj99KOF/cg==", 0}, {1, "", 1}};
  for (const auto& one : cases) {
    const auto request = make<GetAvatarRequest>();
    request->friendId = 11;
    request->position = one.slot;
    request->md5 = one.md5;
    const auto reply = ask<GetAvatarResponse>(viewer, request);
    EXPECT_EQ(reply->code, one.code) << one.md5;
    EXPECT_EQ(reply->avatar.size() == 3, one.code == 1000);
  }
}

}  // namespace game::NetSender
