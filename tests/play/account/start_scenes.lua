-- options: --player new
-- Scenes that only a patch script can open.
local steps = require("steps")
steps.waitForRoom()
local game = SimpleGame.instance
game:changeScene(game.node:child("LoginManager"):get(LoginManager))
waitFor("vloginlayer")
game:changeScene(game.load)
wait(1.2)
expect(not find("vloginlayer"), "changing the scene removes the layer of the last one")
shot("loading_scene.png")
waitFor(function() return game.currScene == game.map end, 3)
waitFor("GameUI/Bottom/Normal", 30)
