#include <gtest/gtest.h>

#include "engine/tables/class.h"
#include "tests/unit/more_sample_classes.h"
#include "tests/unit/sample_classes.h"

namespace game {

const std::array<std::string, 2> Animal::sounds = {"purr", "roar"};

TEST(ClassTables, FindTheFieldsOfAClassBeforeInheritedOnes) {
  auto cat = make<Cat>();
  const Class& type = classOf(*cat);
  EXPECT_STREQ(type.name, "Cat");
  EXPECT_TRUE(type.isA(classOf<Animal>()));
  EXPECT_FALSE(classOf<Animal>().isA(type));

  const Field* age = type.field("age");
  EXPECT_EQ(age->type->kind, Kind::numl);
  EXPECT_EQ(wholeIn(*age->type, age->in(cat.get())), 7);
  const Field* inherited = type.base->field("age");
  setWhole(*inherited->type, inherited->in(cat.get()), 11);
  EXPECT_EQ(static_cast<Animal&>(*cat).age, 11);

  const Field* mood = type.field("mood");
  setWhole(*mood->type, mood->in(cat.get()), mood->type->of->value("hungry")->value);
  EXPECT_EQ(cat->mood, Mood::hungry);
  EXPECT_FALSE(type.field("secrets_"));  // private fields aren't sent in messages
  EXPECT_EQ(wholeIn(*type.anyField("secrets_")->type, type.anyField("secrets_")->in(cat.get())), 9);
}

TEST(ClassTables, CreateObjectsAndFillTheirLists) {
  Ref<Record> made(findClass("Cat")->makeRecord());
  const Field* kittens = classOf(*made).field("kittens");
  kittens->type->handling->resize(kittens->in(made.get()), 2);
  const Type& element = *kittens->type->element;
  Ref<Record> kitten(element.of->makeRecord());
  void* second = static_cast<char*>(kittens->type->handling->items(kittens->in(made.get()))) + element.size;
  element.handling->assign(second, &kitten);
  auto cat = made.as<Cat>();
  EXPECT_FALSE(cat->kittens[0]);
  EXPECT_EQ(cat->kittens[1], kitten.as<Cat>());

  const Field* naps = classOf(*made).field("naps");
  naps->type->handling->resize(naps->in(made.get()), 3);
  EXPECT_EQ(cat->naps.size(), 3);

  std::unique_ptr<Thing> cage(findClass("Cage")->makeThing());
  EXPECT_STREQ(classOf(*cage).name, "Cage");
}

TEST(ClassTables, JoinNamespacesAndReachStaticMembers) {
  const Class* zoo = findClass("Zoo");
  *static_cast<int*>(zoo->anyField("visitors")->address) = 6;
  EXPECT_EQ(Zoo::visitors, 6);
  EXPECT_TRUE(zoo->anyField("title"));
  EXPECT_EQ(*static_cast<int*>(findClass("Cat")->anyField("kLegs")->address), 4);
  EXPECT_TRUE(findClass("Log.Kind"));
  EXPECT_FALSE(findClass("Unicorn"));
}

struct Stray : Cat {};  // a class that isn't in any header, so it has no table

TEST(ClassTables, ReturnTheNearestKnownBaseOfAnUnknownClass) { EXPECT_EQ(&classOf(*make<Stray>()), &classOf<Cat>()); }

}  // namespace game
