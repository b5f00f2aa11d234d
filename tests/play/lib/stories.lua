-- Steps in stories, and a way to write one for a test.
local stories = {}

function stories.layer() return ScriptManager.current end

-- Writes a script for the test, with the same frame that the build gives to the shipped ones. The frame is the first
-- line, so the script itself begins in the second.
local written = {}
function ResManager.getLuaText(file) return written[file] or ResManager.original.getLuaText(file) end
function stories.write(name, lines)
  written["mylua/" .. name .. ".lua"] = "local script='" .. name .. "' local mission, co2 "
    .. "function start(m) mission=m co2=coroutine.create(start1) return co2 end function start1(m)\n"
    .. table.concat(lines, "\n") .. "\nend\n"
end

function stories.say(words, speaker) return "mission:showDialog('" .. (speaker or "") .. "',-1,-1,-1,-1,'" .. words .. "')" end

function stories.shown() return stories.layer().labeldi:active() and stories.layer().label:text() or "" end

-- Returns how far a player's record has come in this lesson; nil if it was never begun.
function stories.lesson(data, name)
  for _, lesson in ipairs(data.finishedTutor) do
    if lesson.tutor_name == name then return lesson end
  end
end

function stories.forget(data, name)
  local lesson = stories.lesson(data, name)
  if lesson then lesson.step = 0 end
end

local function waitsForTap()
  local layer = stories.layer()
  return layer.dhbut:activeInScene() or layer.mhbut:activeInScene() or layer.cgbut:activeInScene()
end

-- Taps on through the story until `reached` is true.
function stories.readUntil(reached)
  while true do
    waitFor(function() return reached() or waitsForTap() end, 10)
    if reached() then return end
    tapAt(0, 0)
  end
end

function stories.readTo(words)
  stories.readUntil(function() return stories.shown():find(words, 1, true) and stories.layer().daziwanflag end)
  wait(0.6)
end

function stories.isOver() return stories.layer().lua == nil end

function stories.expectAllGone()
  waitFor(stories.isOver, 10)
  local layer = stories.layer()
  expect(not layer.otherroot:active() and not layer.bgtex.node:active() and #layer.npcfacelayer.models == 0,
    "a story that is over leaves no pictures and no girls on the screen")
  expect(not Teaching.scriptrunflag and not Teaching.teachpauseflag and not Teaching.smallteachflag,
    "after a story the game goes on")
end

function stories.readToTheEnd()
  stories.readUntil(stories.isOver)
  stories.expectAllGone()
end

return stories
