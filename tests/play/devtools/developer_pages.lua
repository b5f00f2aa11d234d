-- options: --show Trials
-- Each page that developers use to try things out opens and works.

local log = {}
function Logger.Log(line) log[#log + 1] = line end
local function told(wanted) -- checks the lines logged since the last call, in this order
  local all = table.concat(log, "\n")
  log = {}
  expect(all:find(table.concat(wanted, "\n"), 1, true), "the log has the expected lines, but it is:" .. all)
end
local function key(letter, seconds)
  Input.key(Key.letter, true, letter:byte())
  wait(seconds or 0.05)
  Input.key(Key.letter, false, letter:byte())
end
local function near(node, x, y) return math.abs(node:position().x - x) + math.abs(node:position().y - y) < 1 end

tap("Tabs/Layers")
local scene = waitFor("Layers/Scene"):get(InfoManager)
tap("voolayer/Next")
tap("vxxlayer/Next")
local kept = waitFor("vxolayer")
expect(not scene.oo and not scene.xx, "two of the layers are destroyed when they are left")
scene:setSta(7)
expect(not find("vxolayer") and scene.xo, "the third layer is only hidden when it is left")
scene:setSta(2)
expect(find("vxolayer") == kept, "the hidden layer is shown again")
expect(near(find("Sides/Left"), -200, 0), "the parts at the sides begin off the screen")
tap("Top/Slide")
wait(0.6)
expect(near(find("Sides/Left"), 0, 0) and near(find("Sides/Up"), 0, 0),
  "the parts at the sides have moved onto the screen")
shot("layers.png")
tap("Top/Slide")
wait(0.6)
expect(near(find("Sides/Down"), 0, -200), "the parts at the sides have moved off the screen")

tap("Tabs/Scripts")
local stepper = waitFor("Scripts/Steps"):get(luatestx)
wait(0.3)
told({ "小满 0 0 0 0 店长，早上好！" })
find("Calls/Mission"):get(luatest):showDialog("drama", "小满", 1, 2, "你好")
expect(textOf("Calls/Last") == "drama 小满 1 2你好", "the page shows the last call of a script")
shot("scripts.png")
for _ = 1, 4 do key("c") end
told({ "hideDialog", "c", "c", "endScript", "end" })
expect(not stepper.luaEnv, "an ended story has no Lua state any more")
key("r")
expect(stepper.luaEnv and not stepper.endscript, "the key R begins the story again")

tap("Tabs/Interface")
local gif = waitFor("Interface/Gif"):get(giftest)
tap("Gif/Play")
gif.pauseAnimation = true
wait(1)
expect(gif.loopCount == 2 and gif.width == 120 and #gif.gifTexList == 4, "the GIF has four pictures and plays twice")
expect(gif.targetRenderer:texture() ~= gif.gifTexList[4].texture, "a paused GIF doesn't show its last picture")
gif.pauseAnimation = false
wait(3)
expect(gif.targetRenderer:texture() == gif.gifTexList[4].texture, "after two plays the GIF shows its last picture")
expect(math.abs(tonumber(textOf("Frames/Fps")) - 31) <= 1, "the frames per second are about 31")
tap("Through/Beneath")
told({ "OnPointerDown", "OnPress===1  True Beneath", "OnPointerUp", "OnPress===1  False Beneath" })
drag("Through/Above", 40, 0)
told({ "OnPointerUp", "OnEndDrag" })
tap("Order/One")
told({ "otbutpressTrue", "otbutpressFalse", "but1.onClick", "otbutclick" })
tap("Ring/Step")
wait(1)
expect(not near(find("Ring/View"), 0, 10), "the ring has turned")
shot("interface.png")

tap("Tabs/Looks")
wait(0.2)
told({ "guangfanshe=(-45, 45)", "guangfanshe=(45, -45)" })
local picture = find("Release/Picture"):get(Picture)
key("l", 1)
expect(picture:texture():width() > 8, "the key L loads the picture")
local bent = find("Swirl/Picture"):get(Picture):quads()
local at = #bent.places // 2
expect(math.abs(bent.places[at].y - 0.5 - bent.vertices[at].y / 180) > 0.01, "the picture is distorted")
shot("looks.png")
key("r")
expect(not picture:texture(), "the key R releases the picture")

tap("Tabs/Paths")
wait(0.1)
dragAt(-200, -200, 500, 100)
dragAt(300, 100, -300, 100)
wait(3.3)
expect(near(find("Movers/Curve"), 40, -200) and near(find("Jump"), -400, 400), "both moving things have arrived")
expect(find("Paths/Fan"):get(MeshTest).count > 4, "the drag has drawn a line")
shot("paths.png")

tap("Tabs/Particles")
wait(3)
expect(find("Particles/Emitter"):get(lizitest):getParticleCount() > 40, "the emitter has more than 40 particles")
shot("particles.png")

tap("Tabs/Weather")
local sky = waitFor("Window/Sky")
wait(0.5)
sky:get(tianqitest):renderSnow()
expect(sky:childAt(0):get(Specks):count() == 10 and sky:childAt(3):get(Specks):count() == 320,
  "the sky has 10 streaks and 320 flakes")
shot("weather.png")

tap("Tabs/Figures")
local figure = waitFor("Figures/Floor"):childAt(0):get(UISkelNode)
key("t", 0.2)
expect(figure.biaoqing, "the key T shows an expression on the figure's face")
tap("Figures/Fill")
expect(find("Figures/Pieces"):childCount() == 0, "the thousand pieces are removed again")
key("k")
tap("Figures/Girl")
wait(0.5)
shot("figures.png")
key("c")
expect(not figure.biaoqing, "the key C removes the expression")
tap("Figures/Stage")
