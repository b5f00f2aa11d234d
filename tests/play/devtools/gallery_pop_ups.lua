-- options: --show Gallery
-- The gallery's pages of messages to the player: questions, banners, bubbles, rewards, bars.
local steps = require("steps")

local function button(dialog, which) return waitFor(dialog):get(Tip)[which].node end
local function waitUntilGone(path, seconds) waitFor(function() return not find(path) end, seconds) end
local function open(opener, picture)
  tap(opener)
  wait(1.2)
  shot(picture .. ".png")
end

-- ---- questions
tap("Tabs/PopUps")
open("Questions/Ask", "question")
tapAt(-700, -420)
wait(0.5)
expect(find("Tip/textbg"), "a tap beside a question doesn't close it")
tapOn(button("Tip/Tip", "centleObject"))
steps.waitForToast("回答：0")
wait(2)

open("Questions/Box", "question_with_box")
tap("Tip/UserProtocol")
tapOn(button("Tip/Tip", "confirmObject"))
steps.waitForToast("回答：0") -- the state of the box: 0 means ticked
wait(2)
open("Questions/One", "question_to_close")
tap("TipNoTitle/close")
open("Questions/Long", "long_text")
tapOn(button("TipFont/TipFont", "confirmObject"))

tap("Notices/Queue")
for _, words in ipairs { "第一个", "第二个", "第三个" } do
  wait(0.8)
  expect(#UIHelp.getNotifyArray() == 1, "one of the queued dialogs is shown at a time")
  local shown = find("Tip/textbg") and textOf("Tip/textbg") or textOf("Reward/Title")
  expect(shown:find(words), words .. " is the next dialog, but it is " .. shown)
  tap(find("Tip/textbg") and "Tip/But_Big237" or "Reward/But_Big237")
end

open("Notices/Busy", "busy")
steps.waitForToast("通信失败，请重试")
wait(2)

-- ---- banners
for _, kind in ipairs { "Words", "Dish", "Medal", "Story", "Magic", "Server" } do
  open("Banners/" .. kind, "banner_" .. kind:lower())
  waitUntilGone("NotifyMessage", 3.2)
end

-- ---- bubbles
for _, sign in ipairs { "Experience", "Popularity", "Favour" } do
  hold("Signs/" .. sign, 0.8, function() shot("bubble_" .. sign:lower() .. ".png") end)
  waitUntilGone("PlayerPushShow", 8)
end
hold("Signs/Experience", 0.1, function()
  expect(textOf("PlayerPushShow/LabelTitle") == "餐厅经验:240/700",
    "of 640 points of experience, 240 count for the third level")
end)
wait(1.8)
expect(find("PlayerPushShow"), "after a short tap the bubble stays for a while")
waitUntilGone("PlayerPushShow", 3)

-- ---- rewards and levels
open("Celebrations/Few", "rewards_few")
expect(textOf("Reward/GridList/GridList") == "x1500", "equal rewards are added up")
hold("Reward/GridList/GridList/RewardItem/UIDovPlayer", 0.8, function() shot("reward_explained.png") end)
tapAt(-700, -420)
open("Celebrations/Many", "rewards_many")
tap("Reward/But_Big237")
open("Celebrations/Preview", "rewards_preview")
tap("Reward/But_Big237")

for _, level in ipairs { "Level", "HighLevel", "BareLevel" } do
  open("Celebrations/" .. level, level:lower())
  tap("LevelUp/But_Big237")
  wait(0.8)
  if find("ThingUnlockDialog") then tapAt(-700, -420) end
  wait(0.8)
end
expect(#UIHelp.getNotifyArray() == 0, "all dialogs are closed")

-- ---- cells. For any type a missing picture or name would be logged
tap("Tabs/Rewards")
local page = waitFor("Page/Rewards"):get(RewardPage)
tap("Choice/UIDovPlayer")
wait(0.2)
expect(find("Choice/Selected/Flag") and not find("PlayerPushShow"),
  "a tap chooses the cell, and only a resting finger opens its bubble")
for cell, text in pairs { Enough = "[388a3e]12k/[5C6C88]90", Lacking = "[ff0000]4/[5C6C88]5" } do
  expect(find(cell .. "/Label_Count"):get(Label):text() == text,
    "the cell shows the owned and the needed number: " .. text)
end
shot("cells.png")
for part = 1, 7 do
  dragAt(700, 190, -1450, 0, 2)
  wait(0.5)
  shot("types_" .. part .. ".png")
end
for _, row in ipairs(page.everyType:getTransList()) do
  expect(row.paintNode:text() ~= "Null" and #row.paintNode.curFrame.modules > 0,
    "there is a picture for " .. row.bean:getItemName())
end
expect(page.everyType:getTransList()[#page.everyType:getDataList()].bean.type == 84, "the list has all types, up to 84")

-- ---- bars
tap("Tabs/Progress")
local bars = waitFor("Page/Progress"):get(BarPage)
wait(3)
shot("bars.png")
expect(bars.digits.nownum == 20270310 and bars.area.curExp == bars.area.goalExp,
  "the moving bars and numbers have reached their ends")
tap("Small/Again")
wait(1)
expect(bars.gaining:getbuffShowValue() > 1 and find("Gaining/Beyond") and not find("Gaining/Fill"),
  "a gain can go beyond the bar's end")
shot("bars_again.png")
