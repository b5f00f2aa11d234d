-- options: --player new --size 2000x900
-- Draws that aren't possible, and draws during which the link breaks.
local steps, draws = require("steps"), require("draws")
steps.keepGuestsAway()
local user = steps.waitForRoom()
steps.onBothSides(function(data) data.userData.coinsPro = 20000 end)
local ONE, TEN = draws.COINS .. "1Times/1Times", draws.COINS .. "10Times/10Times"
local function girls() return #UserBean.own():getStaffList() end

draws.setPrizes("36_0_1")
PoolTypeDef.datas[2].Price = 7000
draws.open()
expect(find("Scroll View/Grid"):childCount() == 2, "only the two usual pages are shown while there is no event")
shot("wide_page.png", "Scroll View")
NetSender.sendRollStaff(4, false, false, nil, nil) -- from a page that was open when its event ended
steps.waitForToast("这期召唤已经结束了，去看看别的吧。")
NetSender.showNewGirls({ user:getStaff(3).bean })
wait(3)
shot("wide_entrance.png", "StaffRecruit")
tapAt(300, 0)
for code, words in pairs({ [101] = "超过规定的日召唤次数", [801100] = "免费召唤次数不足", [801102] = "客户端道具或货币数量与服务器存档不符" }) do
  server.refuseNext(RecruitRequest, code)
  tap(draws.COINS .. "Free/Free")
  steps.waitForToast(words)
end

-- ---- the link breaks during the animation, and instead of the reply
expectError("the link was cut")
local count, coins = girls(), user:getCoins()
tap(draws.COINS .. "Free/Free")
waitFor("RecuritAnimation")
server.cutLink()
draws.waitForLink()
draws.confirm()
expect(girls() == count + 1, "the drawn girl is there once, in spite of the broken link")

server.cutAt(RecruitRequest)
draws.pay(ONE)
draws.waitForLink()
draws.confirm()
agree()
expect(girls() - count - 1 == 1 and coins - user:getCoins() == 1000,
  "the paid draw counts once, in spite of the broken link")

-- ---- the scene changes during the animation: the result is shown elsewhere, and the next draw has its animation
draws.pay(ONE)
waitFor("RecuritAnimation")
UIHelp.removeSceneAllNotification()
wait(0.1)
DialogPool.showRemainDialog()
steps.takeReward()
draws.open()

-- ---- there is no room for more girls
tap(draws.COINS .. "Skip")
for _ = 1, 2 do
  draws.pay(TEN)
  if girls() > 10 then steps.waitForToast("仓库放不下了，抽出的奖品暂时移到邮件中。") end
  draws.waitForButton()
  expect(#draws.results().cardLists == 10, "all ten results are shown")
  if girls() == 20 then shot("some_by_mail.png", "StaffRecruit", "Toast") end
  draws.confirm()
end
expect(girls() == 20, "girls for whom there is no room are sent by mail")
tap(ONE)
steps.waitForToast("店员位置已满，先在店员列表里增加或腾出位置吧")
agree()

-- ---- not enough money
steps.onBothSides(function(data) data.staffExpandSum = 2 end)
tap(TEN)
steps.waitForToast("糟糕，金币不够了，要抓紧赚钱了哦！")
tap("ArriwPanel/ArrowLeft")
waitFor(function() return draws.pageInView() == "CrysttalRecruit" end)
steps.expectCalls({ { draws.CRYSTALS .. "10Times/10Times", UIHelp, "showCrystalLassTip" } })

-- ---- the game shows more crystals than the server has, which the refusal corrects
draws.setPrizes("36_8_1")
user:setRewardCrystals(5000)
draws.pay(draws.CRYSTALS .. "10Times/10Times")
steps.waitForToast("获取新店员失败")
