-- options: --player rich
-- A girl on each piece in the staff room and a guest on each chair, in all directions. A missing picture fails this
-- test; the rest is for people to look at.
local steps = require("steps")
steps.keepGuestsAway()
function MapLayer:gotowan() end -- no girl goes to rest by herself

function MapLayer:iinityibu(manager, owner, kind)
  local function clearStaffRoom(data)
    for _, piece in ipairs(data.storageFurnitureList) do
      local stands = piece.type == Statics.TYPE_F_SECONDFLOOR or piece.type == Statics.TYPE_DECO
      if stands and piece.useType == StorageFurniture.USE_IN_STAFFROOM then piece.useType = StorageFurniture.NOT_IN_USE end
    end
  end
  clearStaffRoom(owner.gameData)
  server.change(owner:getUserId(), clearStaffRoom)
  MapLayer.original.iinityibu(self, manager, owner, kind)
end
local user = steps.waitForRoom()
local map = MapLayer.getInstance()

local function newSheet() return steps.newSheet({ r = 0.96, g = 0.84, b = 0.67, a = 1 }) end

-- Creates a small floor of its own; furniture is put on its cell 0, 0.
local function newFloor(sheet, x, y)
  local floor, origin = addChild(sheet, "Floor"), PMap.getpos45by90(0, 0)
  floor:setPosition({ x = x - origin.x, y = y - origin.y, z = 0 })
  return floor
end

local function newPiece(floor, kind, design, facing, cellx, celly, width, length, alone)
  local piece = ResManager.getGameObject("allpre", "vzhuotest"):get(JiaJu)
  piece:create(0, not alone and map or nil, floor)
  piece.creatinwhere = JiaJu.fromShop
  piece:iinit(kind, design, cellx, celly, width, length, facing, false)
  return piece
end

local function newPerson(floor, skin)
  local person = ResManager.getGameObject("allpre", "vpeople"):get(People)
  person:create(0, map, floor)
  person:iinit(People.PPK_ERLOU, 0, 0, 0, 0, 0)
  person:setCloth(1, skin)
  person.creatdhdelay = Role.forever
  destroyNow(person.node:get(Panel))
  return person
end

local function play(ticks, actors)
  for _ = 1, ticks do
    for _, actor in ipairs(actors) do actor:exMove() end
  end
end

local function use(piece, girl)
  local rule, facing = piece.gongnengmiankind, piece.fx + 1
  if piece.gongnengjiarenflag then
    local row = piece.gongnnengcellh == 2 and rule or rule == 1 and 4 or 3
    girl:shangji(piece, JiaJu.renzuofx3[row + 1][facing])
    piece:setzuopp(true, girl)
  else
    local cell = piece.standpointarray[facing]
    girl:putOnCell(math.floor(cell.x), math.floor(cell.y))
    girl:setDirect(JiaJu.renzuofx3[rule + 1][facing])
  end
  girl:setwansta(piece)
end

-- ---- upstairs, in the real room, which also shows who is drawn in front of what

local left, back = CellData.uproomnowbeginx, CellData.uproomnowendy

local function putUp(design, facing, place)
  local record = StorageFurniture(design, -place - 1, Statics.TYPE_F_SECONDFLOOR, StorageFurniture.USE_IN_STAFFROOM,
                                  left + 1 + place % 4 * 3, back - 2 - place // 4 * 3, facing)
  return map:addjiaju(record, JiaJu.fromRecord, true, false, false)
end

local function takeAway(actors, list)
  for _, actor in ipairs(actors) do
    list:remove(actor)
    map.rolelist:remove(actor)
    actor:destroyself()
  end
end

map:settwoceng(true, true)
wait(1)
for _, girl in ipairs(map.pplist) do girl:setActive(false) end
local middle, buttons = PMap.getpos45by90(left + 5, back - 5), find("GameUI")
map:movePMapTo(middle.x, middle.y + 60, 1)
waitFor(function() return not map.automoveflag end)
buttons:setActive(false)
local againstWall = { [2] = true, [11] = true, [12] = true, [13] = true, [14] = true } -- these have only two directions
for facing = 0, 3 do
  local pieces, girls = {}, {}
  for design = 0, 14 do
    if facing < 2 or not againstWall[design] then pieces[#pieces + 1] = putUp(design, facing, #pieces) end
  end
  map:yupaixu(true)
  for i, piece in ipairs(pieces) do
    girls[i] = map:addpeople(People.PPK_ERLOU, 0, 0, 0, 0, 0, user:getStaffList()[(4 * i + 3 * facing) % 13 + 1])
    girls[i].upflag = true
    use(piece, girls[i])
  end
  for moment, ticks in ipairs({ 40, 100 }) do -- once at the beginning of their animations, and once later
    play(ticks, girls)
    play(ticks, pieces)
    map:paixu()
    shot(("upstairs_%d_%d.png"):format(facing, moment))
  end
  takeAway(girls, map.pplist)
  takeAway(pieces, map.jjlist)
end
buttons:setActive(true)

-- ---- chairs

local sheet = newSheet()
for place = 0, 23 do
  local facing, design = place % 4, place // 4
  local floor = newFloor(sheet, place % 8 * 194 - 680, 230 - place // 8 * 290)
  local chair = newPiece(floor, JiaJu.JJK_YIZI, design % #F_ChairDef.datas, facing, 0, 0, 1, 1)
  local cell = MapLayer.chairvstable[facing + 1]
  local itsTable = newPiece(floor, JiaJu.JJK_ZHUOZI, design % #F_TableDef.datas, facing, math.floor(cell.x),
                            math.floor(cell.y), 1, 1)
  local guest = newPerson(floor, 300 + place % 9)
  chair:luozuo(guest)
  itsTable:youcai(place % #MenuDef.datas)
  if design == 1 then guest:setSta(People.STA_EAT) end
  if design == 4 then itsTable:shengcai() end
  if design == 5 then chair:setSelect(true) end
  play(12, { guest, chair, itsTable })
  chair:setdepth(200)
  itsTable:setdepth((facing == 0 or facing == 3) and 300 or 100)
end
wait(0.5)
shot("seats.png", "Sheet", "GameUI")
destroy(sheet)

-- A piece outside of a restaurant draws its bubbles itself.
sheet = newSheet()
for place, one in ipairs({
  { JiaJu.JJK_NIUDAN }, { JiaJu.JJK_BOX, 25 }, { JiaJu.JJK_BOX, 26 }, { JiaJu.JJK_TREE, 9 }, { JiaJu.JJK_WISHTREE, 23 },
  { JiaJu.JJK_WAIMAI }, { JiaJu.JJK_WAIMAI },
}) do
  local piece = newPiece(newFloor(sheet, place * 205 - 860, -150), one[1], 0, 0, 0, 0, 1, 1, true)
  if one[2] then piece:setshejiaopao(true, 2, one[2], nil, false) end
  if piece.dagongpaopaintnode then
    piece.dagongpaopaintnode.node:setActive(true)
    piece.renpaintnode.node:setActive(place == 7)
    piece.dagonglabel.node:setActive(place == 7)
    piece.dagongpaopaintnodeqian:setFrameSpr(place == 7 and 2 or 0)
  end
  piece:setdepth(100)
end
wait(0.2)
shot("bubbles.png", "Sheet", "GameUI")
destroy(sheet)
