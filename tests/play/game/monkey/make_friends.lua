-- Makes the second player a friend of the first.
require("steps").waitForRoom()
require("other_players").befriend()
