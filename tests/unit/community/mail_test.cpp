// The records of mail and notices.
#include <gtest/gtest.h>

#include "api/mail.h"
#include "common/codecs.h"
#include "defs/reward_bean.h"
#include "model/beans/messages/mail.h"
#include "model/beans/server.h"
#include "tests/unit/replaced_functions.h"
#include "wire/file_handler.h"

namespace game {

TEST(MailRecord, ExtraInformationIsAddedOnceAndCanBeRemoved) {
  const auto mail = make<Mail>();
  mail->setExtraInfo("a=1;b=2=3;empty=;loose;furniture_y=27");
  EXPECT_EQ(mail->getExtraInfo("b", ""), "2");
  EXPECT_EQ(mail->getExtraInfo("empty", "none"), "none");
  EXPECT_EQ(mail->counterRow(), 27);
  EXPECT_TRUE(mail->appendExtraInfo("sendBack", "true"));
  EXPECT_FALSE(mail->appendExtraInfo("a", "5"));
  mail->removeExtraInfo("furniture_y");
  EXPECT_EQ(mail->getExtraInfo(), "a=1;b=2;empty=;sendBack=true;");
  mail->appendExtraInfo("furniture_y", "north");
  EXPECT_EQ(mail->counterRow(), -1);
}

TEST(MailRecord, AnAttachmentIsDecodedFromCompressedAndPlainText) {
  const auto sent = make<MailAttachment>();
  EXPECT_EQ(viewOf(sent->getData()), std::string_view("\0\1\0\0\0\0\0\0\0\0\0", 11));
  sent->reward.add(make<RewardBean>(2, 0, 30));
  sent->voice = "clip";
  for (const std::string& text : {sent->encode(), DovBase64::encode(sent->getData())}) {
    const auto read = make<MailAttachment>();
    read->decode("");
    read->decode(text);
    ASSERT_EQ(read->reward.size(), 1);
    EXPECT_EQ(read->reward[0]->finalSum, 30);
    EXPECT_EQ(read->voice, "clip");
  }
}

TEST(NoticeRecord, TagsAreParsedIntoTextAndPictureBlocks) {
  ReplacedFunctions functions;
  std::string asked;
  functions.replace(Notices::loadPicture, [&](const Ref<CommonContent>&, const std::string& url) { asked = url; });
  const auto notice = make<NoticeBean>();
  notice->content = "plain <type=txt, txtContent=one\r\ntwo\\nthree,loose> <broken\n>";
  notice->parse(0);
  ASSERT_EQ(notice->getContents().size(), 1);
  EXPECT_EQ(notice->getContents()[0]->content, "one\ntwo\nthree");
  EXPECT_TRUE(notice->isLoaded());
  EXPECT_TRUE(notice->loadFinished());

  notice->content = "<type=img,imgUrl=http://town/a.png,x=1,y=2,w=3.5,h=4,scale=match_parent>";
  notice->parse(0);
  ASSERT_EQ(notice->getContents().size(), 1);
  EXPECT_EQ(notice->getContents()[0]->rect, (Rect{1, 2, 3.5f, 4}));
  EXPECT_EQ(asked, "http://town/a.png");
  EXPECT_FALSE(notice->loadFinished());
}

TEST(FileNames, MayNotContainPathsOrControlCharacters) {
  EXPECT_TRUE(FileHandler::isPlainName("12_ab-C.png"));
  for (const char* name : {"", "..", "../save", "a/b", "a\\b", "a\nb"}) EXPECT_FALSE(FileHandler::isPlainName(name));
}

}  // namespace game
