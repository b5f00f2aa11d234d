-- options: --player settled
-- The album, and a girl's page of facts: profile, lines, pictures, and a story from the list to its reward.
local steps, inRoom, stories = require("steps"), require("room"), require("stories")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local TARO, BERRY = 1, 5

tap("Normal/staff")
tap("Staff/CG")
waitFor("Album/Girls")
wait(0.5)
shot("album.png")
local room = WuLayer.getInstance()
local album = room.selectrennode2
local function visit(id)
  for _, card in ipairs(album.grid.itemList) do
    if card.bean and card.bean:getId() == id then inRoom.tapOn(card.node) end
  end
  inRoom.waitForGirl()
end
expect(#album.grid.dataList == 10 and not album.grid1initflag,
  "the album lists ten girls, and loads its pictures only when their tab is opened")
inRoom.tapOn(album.grid.itemList[1].node)
expect(not room.nowppbean, "the card of a girl whom the player doesn't have leads nowhere")

user.gameData.staffBlock.staffStoryRewardedList:add(16)
tap("Album/Tabs/item1")
wait(0.2)
shot("pictures.png")
inRoom.tapOn(album.grid1.itemList[1].node)
waitFor("Tip/textbg")
expect(textOf("Tip/textbg"):find('米苏剧情“三步以外”观看后解锁', 1, true), "a locked picture says which story unlocks it")
wait(0.5)
tap("Tip/But_Big237")
wait(0.5)
for _, card in ipairs(album.grid1.itemList) do
  if card:jiesuo() then inRoom.tapOn(card.node) end
end
tap("PictureViewer")
tap("Album/Tabs/item0")

-- ---- an awakened girl

visit(BERRY)
shot("profile.png")
tap("wuxinxinode/Left/Awakened")
tap("wuxinxinode/Right/Tab2")
expect(room.lihuipath:find("awake") and not find("Her/Canvas"), "the picture of the awakened girl replaces her figure")
shot("awakened.png")
tap("wuxinxinode/Left/Magnify")
tap("GirlViewer")

-- ---- another girl

tap("wuxinxinode/Right/Choose")
wait(0.2)
visit(TARO)
local page = room.wuxinxinode
expect(not find("Left/Awakened") and not page.typecheck22:value() and find("Her/Canvas") and find("Profile"),
  "the next girl's page begins with her profile and her figure")
expect(textOf("Profile/Birthday") == "生 日：02月14日", "the page has the next girl's birthday")
tap("wuxinxinode/Right/Tab1")
wait(0.1)
room.nowvoicelenght = -1
local line = page.grid.itemList[3]
inRoom.tapOn(line.node)
expect(textOf("Speech") == line.bean.Dialogue, "the girl says the tapped line")
shot("lines.png")
tap("wuxinxinode/Right/HideButtons")
wait(8)
expect(not find("Speech") and not find("wuxinxinode/Right"), "hiding the buttons hides the girl's words, too")
tapAt(0, 0)

-- ---- a girl's stories

tap("wuxinxinode/Left/Still")
expect(find("Left/Stories/Dot"), "the button for stories is marked")
tap("wuxinxinode/Left/Stories")
wait(0.5)
shot("stories.png", "otherroot")
local coins = user:getCoins()
tap("Stories/Window/Rows/Story/Watch")
stories.readUntil(function() return stories.shown() ~= "" and stories.layer().daziwanflag end)
wait(0.6)
shot("story.png", "otherroot")
local pageBelow = WuLayer.getInstance().sta
back()
wait(0.5)
expect(WuLayer.getInstance().sta == pageBelow and not find("wumenunode/Pages"),
  "the back key doesn't change the page behind the story")
steps.answer(false) -- the question whether to leave the game
stories.readToTheEnd()
wait(1)
shot("reward.png", "otherroot")
DialogPool.clearAll()
wait(1)
expect(user:getCoins() == coins + 300 and textOf("Rows/Story/Watch") == "重新观看",
  "the story has paid its reward and can be seen again")
shot("story_seen.png", "otherroot")
back()
wait(0.5)
expect(not find("Stories/Close"), "the back key closes the window and not the page behind it")
expect(not find("Left/Stories/Dot") and find("Her/Still") and not find("Her/Canvas"),
  "the page is as it was before the story")

tap("wuxinxinode/TopTitle1/TitleBack")
tap("Album/TopTitle1/TitleBack")
wait(0.5)
expect(not WuLayer.getInstance(), "the album closes back to the restaurant")
