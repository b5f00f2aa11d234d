// Layouts that players share. One that its author deletes stays for those who have collected it.
#pragma once
#include "model/rules/layouts.h"
#include "server/answers.h"
#include "server/records/blueprint_picture.h"

namespace game::server {

// Both under the blueprint's id.
extern const Shared<PomBlueprint> blueprints;
extern const Shared<BlueprintPicture> blueprintPictures;

PomBlueprint& fileBlueprint(Account& author, const Ref<PomBlueprint>& layout);  // as a new one of his
void collectBlueprint(Account& account, PomBlueprint& blueprint);

// The town's people have no game that could photograph their rooms.
Array<byte> paintBlueprint(const PomBlueprint& layout);

}  // namespace game::server
