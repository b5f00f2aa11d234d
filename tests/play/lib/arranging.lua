-- Steps for rearranging the room by hand.
local steps, fingers = require("steps"), require("fingers")
local arranging = {}

local function map() return MapLayer.getInstance() end
local payCart  -- with `payAtOnce`: buys what is in the cart; nil if nothing is to be paid

function arranging.inHand() return map().jjconfignode.nowjj end

function arranging.begin()
  MainScreen.doShowNormal()  -- the row of buttons moves away while nobody touches the screen
  wait(0.8)
  tap("Bottom/Normal/management")
  wait(1)
  tap("Manager/PutIt")
  waitFor("Bottom/FixUp")
  wait(0.8)
end

-- Returns the first row of the next size of the restaurant. A second row sells the same for another currency.
function arranging.nextSize()
  local data = UserBean.own().gameData
  for _, size in ipairs(Expand_Restaurant.datas) do
    if size.AreaXTileSum + size.AreaYTileSum > data.restaurantXTileSum + data.restaurantYTileSum then return size end
  end
end

function arranging.switchTo(layer)
  while map().configkind ~= layer do
    tap("FixUp/Mode")
    wait(0.1)
  end
end

function arranging.take(piece, above)
  fingers.tap(piece.node, above or 20)
  waitFor(arranging.inHand, 1)
end

-- Takes a random piece, on either floor; returns nil if there is none. Its kind is chosen first, because most pieces are
-- tiles and wallpapers.
function arranging.takeAny()
  local kind, pieces = math.random(JiaJu.JJK_YIZI, JiaJu.JJK_DITAN), {}
  for _, list in ipairs { map().jjlist, map():slots() } do
    for _, piece in ipairs(list) do
      local isOwn = piece.jjbean and piece.visible and piece.bigkind ~= JiaJu.JJK_NIUDAN
      if isOwn and piece.bigkind == kind then pieces[#pieces + 1] = piece end
    end
  end
  if #pieces == 0 then return end
  local piece = pieces[math.random(#pieces)]
  if piece.upflag ~= map().twocengflag then tap("Right/loft") end
  if not map().configflag then return end  -- a late reply has ended the rearranging
  map().jjconfignode:setJJ(piece, false, true, true)
  return piece
end

-- Drags the piece in the hand by its handle, until its first cell is this one.
function arranging.dragTo(x, y)
  wait(0.5)
  local fromX, fromY = fingers.on(map().jjconfignode.node)
  local toX, toY = fingers.onCell(x, y)
  drag("vjjconfignode/buttons/mov", toX - fromX, toY - fromY)
  wait(0.4)
end

-- Presses a button of the piece in the hand: "gou" puts it down, "del" puts it away, "fx" turns it; also "next" and
-- "all".
function arranging.press(button)
  tap("vjjconfignode/buttons/" .. button)
  wait(0.1)
end

function arranging.leave(saving)
  tap("FixUp/back")
  steps.answer(saving)
  if payCart then payCart() end
  payCart = nil
end

function arranging.waitUntilOver()
  waitFor(function() return not map().configflag end)
  waitFor("Bottom/Normal")
  wait(0.8)
end

-- Replaces the dialog of the cart: `leave` buys all that is in it, and saves the room.
function arranging.payAtOnce()
  function Shops.showCart(designs, counts)
    local numbers = {}
    for place, count in ipairs(counts) do numbers[place] = count end
    arranging.cart = table.concat(numbers, " ")
    function payCart()
      NetSender.sendBuyFurniture(designs, numbers, false, nil, function(pieces)
        if not pieces then return end
        UserBean.own():addFurnitures(pieces, false)
        map():shopcarbeanreset(pieces)
        map().jjconfignode:testall(true, true, -1)
      end)
    end
  end
end

-- Describes every piece in the room as it is seen.
function arranging.describeRoom()
  local words = {}
  for _, pieces in ipairs { map().jjlist, map():slots() } do
    for _, piece in ipairs(pieces) do
      local uid = piece.jjbean and piece.jjbean.uid or 0
      local facing = piece.bigkind == JiaJu.JJK_DIBAN and 0 or piece.fx
      words[#words + 1] = table.concat({ uid, piece.bigkind, piece.smallkind, piece.cellx, piece.celly, facing, tostring(piece.upflag) }, ",")
    end
  end
  table.sort(words)
  return table.concat(words, " ")
end

-- Each piece must be seen where the player's record says, and nowhere else.
function arranging.checkRoom()
  local seen = {}
  for _, pieces in ipairs { map().jjlist, map():slots() } do
    for _, piece in ipairs(pieces) do
      if piece.jjbean then seen[piece.jjbean.uid] = piece end
    end
  end
  for _, one in ipairs(UserBean.own().gameData.storageFurnitureList) do
    local piece, upstairs = seen[one.uid], one.useType == StorageFurniture.USE_IN_STAFFROOM
    local isThere = piece and piece.cellx == one.tileX and piece.celly == one.tileY and piece.upflag == upstairs
      and (piece.fx == one.direct or one.type == Statics.TYPE_FLOOR)
    expect(one.type == Statics.TYPE_F_OUTWALL or (isThere or false) == (one.useType ~= StorageFurniture.NOT_IN_USE),
      ("the piece %d_%d, whose record says %d, %d on floor %d, is %s"):format(one.type, one.id, one.tileX, one.tileY,
        one.useType, piece and "seen at " .. piece.cellx .. ", " .. piece.celly or "not seen"))
    expect(one.uid >= 0, ("the piece %d_%d is the player's without being paid"):format(one.type, one.id))
  end
end

return arranging
