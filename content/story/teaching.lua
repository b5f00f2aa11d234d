-- Functions for the tutorial and the lessons. The build appends this file to each of those scripts.
local PATIENCE, MAY_SKIP, TO_WORK, LOOK_EVERY = 90000, 2000, 2000, 100 -- ms
local onStage = false
CHESTNUT, TARO, MINT, CHERRY = 0, 1, 2, 3
TALK, HAPPY, SHY, SURPRISED, SLEEPY, THINK, WAVE, CHEER, PROUD = 0, 1, 3, 4, 7, 9, 12, 14, 15

function bell(words)
  if onStage then clearStage() end
  mission:showDialog('铃铃',1000,-1,-1,-1,words)
end

function girl(id, motion, words)
  if onStage ~= id then
    mission:addNPC(id,onStage or -1)
    onStage = id
  end
  mission:showDialog(StaffDef.datas[id + 1].Name,id,-1,motion,-1,words)
end

function clearStage()
  mission:hideDialog()
  if not onStage then return end
  onStage = false
  mission:removeNPC(-1)
end

-- Whether the connection is broken, or a question lies over the lesson.
local function isInterrupted()
  if NetSender.isReLogining then return true end
  for _, dialog in ipairs(UIHelp.getNotifyArray()) do
    if dialog.node:isUnder(mission.otherroot) then return true end
  end
  return false
end

-- Waits until `hasCome` returns true, but at most `time` ms, without the time of interruptions. Returns whether it came
-- true.
local function comesWithin(time, hasCome)
  local looks = 0
  while looks < time // LOOK_EVERY do
    if hasCome() then return true end
    if not isInterrupted() then looks = looks + 1 end
    mission:sleep(LOOK_EVERY)
  end
  return false
end

-- Waits until `hasCome` returns true. After a while the player gets a button to skip the lesson. Much later the lesson
-- ends with an error, because otherwise a player who doesn't skip it could never go on.
function await(what, hasCome)
  clearStage()
  if comesWithin(MAY_SKIP, hasCome) then return end
  if not Teaching.teachflag then mission.jumpbut:setActive(true) end
  if not comesWithin(PATIENCE, hasCome) then error('waited in vain for ' .. what, 0) end
end

function exists(name) return mission:isShown(name) end

-- Returns the area of the widget with this name once it no longer moves, e.g. because its dialog is still opening.
local function atRest(name, look, isReady)
  local area, sameFor = nil, 0
  await(name, function()
    local now = look(mission, name)
    local rests = area and now.width > 10 and math.abs(now.x - area.x) + math.abs(now.y - area.y) < (isReady and 1 or 8)
    sameFor = rests and (not isReady or isReady(mission, name)) and sameFor + 1 or 0
    area = now
    return sameFor >= 2
  end)
  return area
end

-- Moves the tip, so that it hides neither the hole nor the text above the button of a dialog.
local function moveTipOff(hole)
  local home, halfWidth, halfHeight, gap = mission.tsposbackup, 380, 65, 24
  local below, above = hole.y - gap - halfHeight, hole.y + hole.height + gap + halfHeight
  local isFree = hole.x > home.x + halfWidth or hole.x + hole.width < home.x - halfWidth
    or above <= home.y or below >= home.y
  if isFree then return end
  mission.tslabeldi:setPosition({ x = home.x, y = below - halfHeight > -Window.units().y / 2 and below or above, z = 0 })
end

local function lock(area, tip)
  mission.lockHUDArea(mission, script, area, tip, -1, '') -- written like this, it doesn't stop the script yet
  moveTipOff(area)
  coroutine.yield()
end

-- Points at a place until the player taps it. If `worked` is given, points again until it returns true.
local function pointWith(look, isReady, name, tip, worked)
  for _ = 1, 3 do
    lock(atRest(name, look, isReady), tip)
    if not worked or comesWithin(TO_WORK, worked) then return end
  end
  error(name .. ' does nothing', 0)
end

function point(name, tip, worked) pointWith(mission.getArea, mission.isWithinReach, name, tip, worked) end
function pointInMap(name, tip, worked) pointWith(mission.getAreaInMap, nil, name, tip, worked) end

-- Points at the button of a reward, without darkening the rest of the screen.
function celebrate(name, tip)
  local area, whole = atRest(name, mission.getArea, mission.isWithinReach), math.floor
  mission.lockHUDArea(mission, script, area, tip or '', -1, '')
  moveTipOff(area)
  mission.setClickArea(mission, whole(area.x), whole(area.y), whole(area.width), whole(area.height), 0, true)
  mission.tslabeldi:setActive(tip ~= nil)
  coroutine.yield()
end

-- Lights up a place. The lesson goes on with a tap anywhere.
function show(name, tip, look)
  local area = look and atRest(name, look) or atRest(name, mission.getArea, mission.isShown)
  mission:showTip(script,tip)
  moveTipOff(area)
  mission:lockMsgArea(script,area)
  mission.tslabeldi:setActive(false)
  mission.tslabeldi:setPosition(mission.tsposbackup)
end

function showInMap(name, tip)
  show(name, tip, mission.getAreaInMap)
  Teaching.teachshitubackkind = 0
end

function lookAt(name)
  clearStage()
  local area = mission:getAreaInMap(name)
  mission:centerShop(script,area,1)
end

-- Waits until the player holds a piece of furniture. Then hides the row of buttons, because a tap there would leave the
-- lesson.
function awaitPiece()
  await('the piece', function() return MapLayer.getInstance().jjconfignode.node:active() end)
  GameUIInteface.getInstance():doHideNormal()
  mission:sleep(700)
end

-- The player takes the first tree out of the warehouse and puts it down. The player may also decline.
function plantTree(tip, isPlanted)
  clearStage()
  mission:jumpToUI(66)
  point('祈愿树摆放按钮', tip)
  awaitPiece()
  mission:showTip(script,'拖到一块空地上，再点绿色的勾。')
  mission:lockAction(script,'d-wishtree')
  point('经营返回', isPlanted() and '就种在这里吧。' or '那就改天再种，它在仓库里等着。')
  if MapLayer.getInstance().configflag then point('做菜加速是', '保存现在的布置。') end
  await('the room', function() return not MapLayer.getInstance().configflag end)
end

-- Closes all windows and rows of buttons, because a lesson can begin at any time.
function backToRoom()
  clearStage()
  if MapLayer.getInstance().twocengflag then MapLayer.getInstance():settwoceng(false, true) end
  mission:setState(0)
  MainScreen.doHideFixup()
end

function finish()
  clearStage()
  mission:setstep(script,100)
  mission:endScript(script)
end
