-- options: --player settled
-- A member donates at the bank and spends the medals. As an officer the member then sells from the warehouse and
-- builds.
local steps, family, draws = require("steps"), require("family"), require("draws")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local block = user.gameData.familyBlock
family.enter()
local function funds() return family.data().family.gold end
local function open(slot, dialog)
  family.tapBuilding(slot)
  waitFor(dialog)
  wait(0.8)
end
local takeReward = require("steps").takeReward

-- ---- the bank

open(Family_Map.bank, "FamilyBank")
local coins, medals, before = user:getCoins(), block.badge, funds()
tap("Coins/Button/But_Mid178")
wait(0.6)
for _ = 1, 9 do tap("FamilyBankQian/More") end
expect(textOf("FamilyBankQian/Amount") == "10000" and textOf("Funds/Label") == "+50", "ten taps choose 10,000 coins")
shot("money.png", "Window")
tap("FamilyBankQian/Button/But_Mid178")
takeReward()
expect(user:getCoins() == coins - 10000 and block.badge == medals + 40 and funds() == before + 50,
  "the donation costs and brings what the dialog has shown")
expect(find("Coins/Done") and not find("Crystals/Done"), "each kind of donation is possible once a day")

local timber = TavrFamilyData.getInstance():getFamilyStorageItemSum(74, 57)
tap("Plain/Button/But_Mid178")
wait(0.6)
for bundle = 0, 2 do
  expect(not find("Plain/Done"), "a set of three bundles isn't complete yet")
  tap("Bundle" .. bundle .. "/Button/But_Mid178")
  takeReward()
  if bundle == 0 then shot("goods.png", "Window") end
end
steps.close("FamilyBankWu")
expect(find("Plain/Done") and TavrFamilyData.getInstance():getFamilyStorageItemSum(74, 57) == timber + 65,
  "the set is complete, and its 65 pieces are in the warehouse")
expect(textOf("Log/Window/Lines"):find("捐献了金币*10000，家族获得", 1, true), "the log lists the donation")
shot("bank.png", "Window")
steps.close("FamilyBank")

-- ---- the wish pool

open(Family_Map.wishPool, "FamilyHope")
medals = block.badge
for _, price in ipairs({ "20", "30" }) do
  expect(textOf("Wish/Price") == price, "each further wish of the day costs more")
  tap("FamilyHope/Wish")
  takeReward()
end
expect(block.badge == medals - 50, "two wishes cost 50 medals")
steps.onBothSides(function(data) data.familyBlock.wishDailyTimes.times = 0 end)
waitFor(function() return textOf("Wish/Price") == "20" end)  -- as it is at midnight
shot("pool.png", "Window")
tap("FamilyHope/Help")
wait(0.8)
shot("prizes.png", "Window")
steps.close("FamilyHopeHelp")
steps.close("FamilyHope")

-- ---- the shops

open(Family_Map.shop, "FamilyShop")
server.refuseNext(X12121Request, 12121100)
draws.pay("FamilyShop/Cards/Offer/UIDovPlayer")
steps.waitForToast("家族商店刚刚更新了商品，再挑一挑吧")
wait(0.5)
draws.pay("FamilyShop/Cards/Offer/UIDovPlayer")
waitFor("Cards/Offer/Card/Finish")
wait(2)
shot("shop.png")
tap("FamilyShop/Cards/Offer/UIDovPlayer")
steps.waitForToast("已售完")
tap("FamilyShop/But_Big237")
wait(0.8)
local cans = UIHelp.getNofityContainsType(FamilyPShop)
cans.grid.itemList[2].node.name = "Cans"
tap("Cans/Buy")
wait(0.6)
tap("FamilyMutiDuiDialog/Bar_Count/max")
expect(textOf("FamilyMutiDuiDialog/Bar_Count/Label_Count") == "3/3",
  "the most that can be chosen is what the day allows")
shot("count.png", "Scroll View")
medals = block.badge
tap("FamilyMutiDuiDialog/Button/Confirm")
takeReward()
expect(block.badge == medals - 45 and textOf("Cans/RemainBuyTimes") == "可购买次数:0/3",
  "all three are bought for 45 medals")
cans.grid:toEnd()
wait(0.3)
shot("medal_shop.png", "Scroll View")
steps.close("FamilyPShop")
steps.close("FamilyShop")
agree()

-- ---- an ordinary member can neither sell nor build

open(Family_Map.store, "FamilyStore")
expect(not find("Family_StoreItem/Sell"), "an ordinary member can't sell from the warehouse")
steps.close("FamilyStore")
open(Family_Map.builders, "FamilyBuild")
tap("Grid/Item/Upgrade")
steps.waitForToast("您没有权限操作，请联系族长或者副族长创建升级吧~")
steps.close("FamilyBuild")
family.goHome()

local me = TavrFamilyData.getInstance():getMineMemberInfo()
me.roleType, me.auth = 2, "00010000000000000000"
for _ in ipairs({ "the post", "the right" }) do
  steps.requestAs(family.data().family.patriarchUserId, X12111Request, { familyId = me.familyId, memberList = { me } })
end
family.enter()

open(Family_Map.store, "FamilyStore")
shot("store.png", "Scroll View")
before = funds()
tap("Family_StoreItem/Sell")
wait(0.6)
local proceeds = tonumber(textOf("Bar_Price/Label_Count"))
tap("FamilyStoreSellDialog/Confirm")
waitFor(function() return funds() == before + proceeds end)
wait(0.6)
steps.close("FamilyStore")

-- After selling the timber, upgrading the hall costs more funds.
open(Family_Map.builders, "FamilyBuild")
shot("builders.png", "Scroll View")
before = funds()
tap("Grid/Item/Upgrade")
wait(0.6)
shot("question.png", "Scroll View")
draws.pay("FamilyBuildUpgradeSuccess/Confirm", "1500补齐")
waitFor("Grid/Item/Hurry")
expect(funds() == before - 7500, "the upgrade costs its price and that of the missing timber")
jump(10)
wait(1)
shot("at_work.png", "Scroll View")
jump(9.9)
wait(1)
before = funds()
local price = FormulaHandle.get_NeedCrystal_FamilyAddBuild(family.data().building.upgradeOverTime - UserBean.getCurrTimeMM())
draws.pay("Grid/Item/Hurry", "立即完成")
waitFor("FamilyBuildUpgradeSuccess")
wait(0.8)
shot("risen.png", "Scroll View")
expect(family.data().family.level == 6 and funds() >= before - price,
  "the hall has its next level, and finishing it at once is paid once")
