-- options: --player settled
local steps, arranging, blueprints = require("steps"), require("arranging"), require("blueprints")
steps.keepGuestsAway()
local user = steps.waitForRoom()
local map = MapLayer.getInstance()

local function newestSeenByNeighbour()
  local request = X11904Request()
  request.orderType, request.page = BluePrintDialog.SORT_TIME, 1
  return server.answerAs(11, request).blueprintList[1]
end

local function lines(pieces, wanted)
  local words = {}
  for _, piece in ipairs(pieces) do
    local facing = piece.type == Statics.TYPE_FLOOR and 0 or piece.direct
    if wanted(piece) then words[#words + 1] = table.concat({ piece.type, piece.id, piece.tileX, piece.tileY, facing }, ",") end
  end
  table.sort(words)
  return table.concat(words, " ")
end

local function expectStanding(blueprint)
  steps.waitForToast("布置成功！")
  local saved = Layouts.of(server.dataOf(), blueprint.type == PomBlueprint.BLUEPRINT_TYPE_STAFFROOM)
  local inside = function(piece) return piece.type ~= Statics.TYPE_F_OUTWALL end
  expect(lines(saved.furnitures, inside) == lines(blueprint.furnitures, inside),
    "the server has the layout of the blueprint")
  for _, piece in ipairs(server.dataOf().storageFurnitureList) do
    local isTree = piece.type == Statics.TYPE_MONTHCARD or piece.type == Statics.TYPE_FUNCTION
    expect(not isTree or piece.useType ~= StorageFurniture.NOT_IN_USE,
      "the player's trees still stand, though no layout has them")
  end
  expect(not map.configflag and not find("BluePrintDialog"),
    "the restaurant is on the screen, and the rearranging is over")
end

-- ---- the player's own blueprint, a day later

blueprints.open()
blueprints.showTab(2)
steps.waitForToast("该图纸的缩略图不存在")
local mine = blueprints.look(1).bluePrint
expect(newestSeenByNeighbour().id == mine.id and newestSeenByNeighbour().userNickname == "",
  "the player's blueprint is shared without a name")
server.refuseNext(X11902Request, 1010)
for _ = 1, 2 do
  tap("ShareProtocol")
  wait(3)
end
expect(newestSeenByNeighbour().id ~= mine.id, "the player's blueprint isn't shared any more")
shot("own.png")
steps.close("BluePrintDetailsDialog")
blueprints.look(2)
tap("LeftThumb/Delete")
steps.answer(true)
wait(1)
expect(blueprints.page():find("^设计者:熟练的店长 设计者:匿名 空"), "the third blueprint is deleted: " .. blueprints.page())

-- ---- a neighbour's blueprint needs furniture of a theme; for the guide's everything can be bought

blueprints.showTab(0)
blueprints.lookFor(function(one) return one.userId == 18 end)
shot("with_theme.png")
tap("Bottom/button")
steps.waitForToast("该图纸包含未拥有的主题家具，请前往主题店内抽取~")
steps.expectCalls { { "Grid/Item/Buy", NetSender, "sendVisit", 103 } }
steps.close("BluePrintDetailsDialog")
blueprints.showTab(0)
local details = blueprints.lookFor(function(one) return one.userId == 3 and one.area_x == 12 end)
local pattern, coins, price = details.bluePrint, user:getCoins(), tonumber(textOf("Currency/coins"))
wait(3)
shot("missing.png")
expect(price > 0 and textOf("Bottom/button") == "一键购买", "furniture for the blueprint is missing and can be bought")
tap("Grid/Item/Buy")
tap("ShopCart/botBar/Buy")
waitFor(function() return not find("ShopCart") and tonumber(textOf("Currency/coins")) < price end)
expect(textOf("Bottom/button") == "一键购买", "buying one design isn't enough for the blueprint")
tap("Bottom/button")
tap("ShopCart/botBar/Buy")
waitFor(function() return not find("ShopCart") and textOf("Bottom/button") == "一键布置" end)
expect(user:getCoins() == coins - price and textOf("Currency/coins") == "0",
  "the missing furniture has cost the price that was shown")
tap("Bottom/button")
steps.answer(true)  -- dishes that are still cooking are lost
expectStanding(pattern)
wait(3)
shot("applied.png")

-- ---- back to the player's own blueprint, once the room can be saved

local function applyMine()
  UIHelp.showBluePrintDetailsDialog(mine, BluePrintDetailsDialog.TYPE_SEE, nil)
  wait(0.8)
  tap("Bottom/button")
end

server.refuseNext(UpdateFurnituresRequest, 1001)
applyMine()
steps.answer(false)
steps.close("BluePrintDetailsDialog")
arranging.leave(false)
arranging.waitUntilOver()
agree()
applyMine()
expectStanding(mine)

-- ---- a blueprint of a newer version, or a manipulated one

local odd = PomBlueprint()
odd.id, odd.area_x, odd.area_y = pattern.id, 12, 12
for _, case in ipairs { { Statics.TYPE_TABLE, 0, 20 }, { Statics.TYPE_TABLE, 999, 21 }, { 200, 0, 22 }, { Statics.TYPE_TABLE, 0, 5000 } } do
  local line = PomSimpleFurniture()
  line.type, line.id, line.tileX, line.tileY = case[1], case[2], case[3], 30
  odd.furnitures:add(line)
end
UIHelp.showBluePrintDetailsDialog(odd, BluePrintDetailsDialog.TYPE_SEE, nil)
wait(3)
shot("unknown_pieces.png")
tap("Bottom/button")
steps.waitForToast("该图纸中包含尚未解锁的家具，暂时还不能购买~")
