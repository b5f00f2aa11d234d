-- options: --player settled --zone America/Los_Angeles --now "2027-03-09 18:00"
-- Buying coins for crystals, packages, VIP gifts, and the mystic shop.
local steps = require("steps")
steps.keepGuestsAway()
local user = steps.waitForRoom()

local function spends(crystals, action)
  local before = user:getCrystals()
  action()
  expect(before - user:getCrystals() == crystals,
    "this costs crystals: " .. crystals .. ", but it has cost " .. before - user:getCrystals())
end
local takeReward = steps.takeReward

-- ---- coins
UIHelp.showShopRecharge()
wait(0.6)
shot("coins.png")
local coins = user:getCoins()
spends(50, function()
  tap("Pack2/Buy")
  steps.answer(true)
end)
expect(user:getCoins() == coins + 5200, "the player has the bought coins")

-- ---- packages: the first can be bought three times a day
tap("ShopRecharge/TopTable/item1")
wait(3)
shot("packages.png")
local offers = Panel_Package.instance.grid
local listed, bags = #offers:getDataList(), user:getItemSum(39, 7)
tapOn(offers:getTransList()[2].butPrice.node)
wait(0.6)
shot("package_question.png", "ShopRecharge")
tap("PackageBuyDialog/Buy")
takeReward()
steps.answer(false)
expect(user:getItemSum(39, 7) == bags + 1 and offers:getTransList()[2].label_RemainBuyTimes:text() == "可购买次数:1/2",
  "the bought package isn't opened after the player has declined, and one purchase is left")
tapOn(offers:getTransList()[3].butPrice.node)
wait(0.6)
expect(textOf("PackageBuyDialog/textbg"):find("^礼包可能开出的物品"),
  "the question says that the package has one of several presents")
shot("package_of_chance.png", "ShopRecharge")
tap("PackageBuyDialog/Cancel")
wait(0.6)

local cans = user:getItemSum(40, 8)
tap("Package_Item/Buy")
wait(0.6)
hold("Bar_Count/Add", 0.6, function() end)
expect(textOf("Bar_Price/Label_Count") == "54", "a held button stops at the price of all that are left")
shot("package_count.png", "ShopRecharge")
spends(54, function()
  tap("PackageBuyCrystalDialog/Buy")
  takeReward()
end)
steps.answer(true)
takeReward()
expect(user:getItemSum(40, 8) == cans + 3 and #offers:getDataList() == listed - 1,
  "all three packages are opened, and the offer is gone")
tap("ShopRecharge/CloseButton")
wait(0.5)

-- ---- what is inside
for id, name in pairs({ [8] = "pack_fixed.png", [10] = "pack_chances.png" }) do
  local dialog = UIHelp.showPackShowDialog(P_PackDef.datas[id + 1])
  wait(0.6)
  shot(name)
  if id == 10 then
    expect(textOf("UIGrid/Item/Progress Bar") == "4%", "the rarest content comes first, with its chance")
  end
  tap("PackShowDialog/But_Big237")
  wait(0.5)
end

-- ---- VIP 6
tap("HeadIcon/Vip")
wait(0.6)
expect(textOf("ContentGroup/Tip/Title") == "VIP 6特权", "the window begins with the player's VIP level")
shot("vip.png")
spends(140 - 70, function()
  tap("buyGift/Buy")
  steps.answer(true)
  takeReward()
end)
expect(find("Reward/Finish") and not find("buyGift/Buy"), "the VIP gift can be bought once")
tap("ContentGroup/Tip/Arrow_Next")
tap("ContentGroup/Tip/Arrow_Next")
expect(textOf("PersonalDetails/Vip/Label") == "活跃宝箱里再攒280点，就到VIP 8" and textOf("Vip/ProBg") == "360/490",
  "the text is about the shown level, the bar about the player's next one")
expect(not find("buyGift/Buy") and not find("Reward/Finish"),
  "the gift of a level that the player hasn't reached can't be bought")
for _ = 1, 8 do tap("ContentGroup/Tip/Arrow_Last") end
wait(2)
shot("vip_first.png")
tap("VipDialog/CloseButton")
wait(0.5)

-- ---- the mystic shop
local function goods()
  local ids = {}
  for _, offer in ipairs(LimitShopInteface.itemList) do ids[#ids + 1] = offer.itemId end
  return table.concat(ids, " ")
end
UIHelp.showLimitShop()
tap("Good1/UIDovPlayer")
steps.answer(true)
waitFor("Good1/Card/Finish")
tap("Good1/UIDovPlayer")
steps.waitForToast("已售完")
wait(4)
shot("mystic.png")
local before = goods()
for _, price in ipairs({ 10, 20 }) do
  spends(price, function()
    tap("Time/Reflush")
    steps.answer(true)
  end)
end
expect(goods() ~= before and not find("Good1/Card/Finish"), "the mystic shop has other goods after a paid refresh")
before = goods()
jump(4)
waitFor(function() return goods() ~= before end)
agree()

-- ---- the link breaks: whether or not the purchase was made, both sides must have the same afterwards
expectError("连接断开")
server.cutAt(X11106Request)
tap("Good0/UIDovPlayer")
steps.answer(true)
wait(30)
