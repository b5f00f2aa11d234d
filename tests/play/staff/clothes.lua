-- options: --player settled
-- A girl's clothes: trying on, undoing, buying, refusals, the wardrobe. However the player leaves, she wears what is
-- saved.
local steps, inRoom = require("steps"), require("room")
steps.keepGuestsAway()
local user = steps.waitForRoom()
require("stock").buyIngredient()
local TOFFEE, SAILOR, FESTIVE, KITTEN, TEA_PARTY, STRAWBERRY = 10, 0, 1, 2, 4, 5
local girl = user:getStaff(TOFFEE)
local room = inRoom.enter(girl, 0)

local function outfit() return girl:getClothesId() .. " " .. girl:getHeadwearId() .. " " .. girl:getFacewearId() end
local function largeDress() return room.nowren.model:getTexFileName(1):match("c_dress(%d)") end
local function wears(expected, why)
  expect(outfit() == expected, why .. ": the girl wears " .. outfit())
  local dress = girl:getClothesId()
  expect(largeDress() == (dress >= 0 and tostring(dress + 1) or nil),
    why .. ": the large figure wears something else than the record says")
end

tap("wumenunode/Pages/Clothes")
wait(0.3)
local shop = WuShopNode.getInstance()
local function try(id) inRoom.tapOn(inRoom.cardOf(shop.shopGrid, id).node) end
local function tab(n) tap("wushopnode/Right/Tab" .. n) wait(0.1) end
local function openBasket() tap("wushopnode/Right/Save") wait(0.5) end
shot("shop.png")
waitFor(function() return room.nowdhkind == 0 end, 12)
tapAt(-262, 70)
wait(0.1)
expect(room.nowdhkind == 3, "the girl can be touched in the place where cards are dropped")

-- ---- trying and undoing

try(FESTIVE)
wears("1 -1 -1", "a dress that the girl owns is tried on")
expect(#shop.lanItems == 0, "a dress that the girl owns isn't put into the basket")
tap("wushopnode/Left/Undo")
wait(0.1)
tap("wushopnode/Left/Undo")
wait(0.1)
expect(textOf("Toast") == "她还没有试穿衣服哦", "a second tap says that there is nothing to undo")
expectError("refusal 1001 of X10316")
server.refuseNext(X10316Request, 1001)
tap("wushopnode/Right/Save")
wait(0.5)
wears("0 -1 -1", "a dress that was taken off again isn't saved")
try(FESTIVE)
tap("wushopnode/Right/Save")
wait(1)
wears("0 -1 -1", "a refused dress is taken off")
agree()

try(KITTEN)
tap("wushopnode/Left/Undo")
openBasket()
tap("Basket/Window/Cards/Costume/Rest/Remove")
wait(0.6)
expect(#shop.lanItems == 0 and not find("Basket"), "a piece that was taken off can be removed from the basket")

-- ---- buying

try(KITTEN)
try(STRAWBERRY)
tab(1)
try(4)
shot("hats.png")
tab(2)
try(3)
shot("faces.png")
wears("5 4 3", "a dress, a hat and glasses are tried on")
openBasket()
shot("basket.png", "otherroot")
expect(textOf("Basket/Crystals") == "224" and textOf("Basket/Coins") == "15000",
  "the basket has one piece of each kind, with the discount")

local crystals, coins = user:getCrystals(), user:getCoins()
expectError("refusal 1001 of X11102")
server.refuseNext(X11102Request, 1001)
tap("Basket/Buy")
wait(1)
expect(#shop.lanItems == 3 and user:getCrystals() == crystals and not find("Basket"),
  "a refused purchase costs nothing and keeps the basket")
openBasket()
tap("Basket/Buy")
inRoom.waitForToast("换装成功")
expect(user:getCrystals() == crystals - 224 and user:getCoins() == coins - 15000, "the basket is paid")
wears("5 4 3", "the girl wears what was bought")
wait(0.3)
shot("bought.png", "Toast")
agree()

-- ---- hiding a piece

tap("wushopnode/Left/ShowDress")
wait(0.5)
expect(not largeDress() and not server.dataOf():getStaff(girl:getUid()).showBodyWear, "a hidden dress isn't drawn")
tab(0)
local kitten = inRoom.cardOf(shop.shopGrid, KITTEN).node:worldPosition()
dragAt(kitten.x, kitten.y, -262 - kitten.x, 0)
wait(0.2)
wears("2 4 3", "a dress that is dropped on the girl is tried on and shown")
openBasket()
tap("Basket/Empty")
wait(0.6)
wears("-1 4 3", "emptying the basket takes off what was tried on")

-- ---- every way to leave

local ways = {
  function() tap("wushopnode/TopTitle1/TitleBack") end,
  function() tap("wushopnode/Left/Wardrobe") end,
  function()
    tap("wushopnode/Left/Choose")
    tap("Chooser/TopTitle1/TitleBack")
    expect(#shop.lanItems == 0, "the basket is empty after a look at the list of girls")
  end,
  function() StaffRoom.enterRoomOf(user:getStaff(1)) end,
  function() StaffRoom.clear() end,
}
for i, leave in ipairs(ways) do
  room:setSta(4)
  wait(0.1)
  if girl.bean.showBodyWear then tap("wushopnode/Left/ShowDress") wait(0.2) end
  try(TEA_PARTY)
  leave()
  wait(0.1)
  expect(outfit() == "5 4 3",
    "after leaving the page in way " .. i .. " the girl wears what was saved, and not " .. outfit())
  if i == 4 then
    StaffRoom.enterRoomOf(girl)
    inRoom.waitForGirl()
  end
end
agree()
expect(unlikeFields(user.gameData) == "",
  "a hidden dress that trying on has shown is shown on both sides after leaving")

-- ---- the wardrobe

room = inRoom.enter(girl, 3)
local wardrobe = WuYiNode.getInstance()
shot("wardrobe.png")
expect(#wardrobe.storeGrid.itemList == 2 and not inRoom.cardOf(wardrobe.storeGrid, STRAWBERRY),
  "what the girl wears isn't listed")
inRoom.tapOn(inRoom.cardOf(wardrobe.storeGrid, SAILOR).node)
wait(0.5)
wears("0 4 3", "a tap on a dress puts it on")
expect(inRoom.cardOf(wardrobe.storeGrid, STRAWBERRY), "the replaced dress is listed again")
tap("wuyinode/Right/Undress")
wait(0.5)
wears("-1 -1 -1", "everything is taken off")
agree()

expectError("the link was cut")
server.cutAt(X10316Request)
inRoom.tapOn(inRoom.cardOf(wardrobe.storeGrid, FESTIVE).node)
wait(15)
agree()
StaffRoom.clear()
wait(0.5)
inRoom.enter(UserBean.own():getStaff(2), 3)
shot("wardrobe_empty.png")

-- ---- on a girl's birthday, and in the restaurant

StaffRoom.clear()
wait(0.5)
local cook = UserBean.own():getStaff(3)
cook.def.StaffBirthday = "0310"
inRoom.enter(cook, 4)
shop = WuShopNode.getInstance()
try(KITTEN)
shot("birthday.png")
crystals = UserBean.own():getCrystals()
openBasket()
for _, day in ipairs { "0309", "0310" } do
  cook.def.StaffBirthday = day
  tap("Basket/Buy")
  inRoom.waitForToast("生日优惠变了，请再看一眼价格")
  expect(UserBean.own():getCrystals() == crystals, "the player pays only a price that was shown")
end
tap("Basket/Buy")
inRoom.waitForToast("换装成功")
expect(UserBean.own():getCrystals() == crystals - 208, "on a girl's birthday her clothes cost a fifth less")
StaffRoom.clear()
wait(1)
local small = MapLayer.getInstance():getFuWuYuanByUid(cook:getUid())
expect(small.spaintnode.skinname[2] == "Clo_03", "the girl's figure in the restaurant wears the dress, too")
shot("restaurant.png")

-- ---- over a slow link the player leaves the room early. The girl wears what was bought, or what was chosen since

local function fillBasket(buyer)
  inRoom.enter(buyer, 4)
  shop = WuShopNode.getInstance()
  try(TEA_PARTY)
  openBasket()
end
steps.onBothSides(function(data) data.userData.coinsPro = 1000000 end)
for _, case in ipairs({
  { "the player is at the same basket again", 1, TEA_PARTY, function(buyer)
    fillBasket(buyer)
    waitFor(function() return not find("Basket") end, 10)
  end },
  { "the player has left", 2, TEA_PARTY, function() end },
  { "the player is at the girl's wardrobe", TOFFEE, SAILOR, function(buyer)
    inRoom.enter(buyer, 3)
    inRoom.tapOn(inRoom.cardOf(WuYiNode.getInstance().storeGrid, SAILOR).node)
  end },
}) do
  local what, id, dress, goOn = table.unpack(case)
  local buyer = UserBean.own():getStaff(id)
  fillBasket(buyer)
  server.delay(13)
  tap("Basket/Buy")
  waitFor(function() return not UILoading.getInstance() end, 12)
  StaffRoom.clear()
  wait(0.5)
  goOn(buyer)
  server.delay(0)
  wait(14)
  expect(buyer:getClothesId() == dress, what .. ": the girl wears " .. buyer:getClothesId())
  StaffRoom.clear()
  wait(0.5)
  agree()
end

-- ---- a hat that is tried on while a dress is being paid stays on the girl and in the basket

local HAT, buyer = 4, UserBean.own():getStaff(5)
fillBasket(buyer)
server.delay(13)
tap("Basket/Buy")
waitFor(function() return not UILoading.getInstance() end, 12)
back()
wait(0.8)
tab(1)
try(HAT)
server.delay(0)
wait(14)
expect(buyer:getClothesId() == TEA_PARTY and buyer:getHeadwearId() == HAT and #shop.lanItems == 1,
  "the girl has her new dress, and still tries on the hat that isn't paid yet")
StaffRoom.clear()
