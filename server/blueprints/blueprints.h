// Layouts that players share. If the author deletes one, it stays for those who have collected it.
#pragma once
#include "model/rules/layouts.h"
#include "server/answers.h"
#include "server/records/blueprint_picture.h"

namespace game::server {

// Both by the blueprint's id.
extern const Shared<PomBlueprint> blueprints;
extern const Shared<BlueprintPicture> blueprintPictures;

PomBlueprint& fileBlueprint(Account& author, const Ref<PomBlueprint>& layout);  // adds it to the author's own
void collectBlueprint(Account& account, PomBlueprint& blueprint);

// Paints the picture of a layout, for the town's characters: they have no game that could take a snapshot.
Array<byte> paintBlueprint(const PomBlueprint& layout);

}  // namespace game::server
