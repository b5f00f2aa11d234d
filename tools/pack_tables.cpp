// pack_tables SOURCES OUT: writes the design tables, e.g. OUT/def/Menu.bin from SOURCES/Menu.tsv.
// content/tables/README.md describes the sources. Every mistake is reported in one line with file, row and column.
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <map>
#include <set>
#include <sstream>

#include "defs/numbers/item_types.h"
#include "defs/reading/resource_check.h"
#include "defs/rows/family.h"
#include "defs/rows/items.h"
#include "defs/rows/shops.h"
#include "defs/tables.h"
#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

using namespace game;

// Reporting a mistake doesn't stop the work, so one run can show many of them. main turns a count
// above 0 into exit code 1.
static int mistakes = 0;
static void complain(const std::string& text) {
  std::fprintf(stderr, "%s\n", text.c_str());
  ++mistakes;
}

// ---- sources

struct Source {
  struct Line {
    // Counted from 1 and including comments and empty lines, so that it matches what an editor
    // shows.
    int number = 0;
    std::vector<std::string> cells;
  };

  // The three lists below and the cells of each row run in parallel: index i means the same column
  // in all of them.
  std::string file;
  std::vector<std::string> names;     // of the columns
  std::vector<std::string> leadsTo;   // the table whose rows a column refers to, the use of its items, or ""
  std::vector<std::string> defaults;  // for empty cells
  std::vector<Line> rows;

  int column(const std::string& name) const {
    const auto found = std::find(names.begin(), names.end(), name);
    return found == names.end() ? -1 : int(found - names.begin());
  }
  // A column past the last name stands for surplus cells. Otherwise the result looks like
  // "Menu.tsv:12: Price".
  std::string place(const Line& line, size_t column) const {
    return file + ":" + std::to_string(line.number) + ": " + (column < names.size() ? names[column] : "too many cells");
  }
};

// The first line that is neither empty nor a comment holds the column names. A line that starts
// with "*" holds defaults; they are looked up only when rows are packed, so they also serve rows
// above that line, and a later "*" line replaces an earlier one entirely.
static Source readSource(const std::filesystem::path& path) {
  Source source{path.string()};
  std::ifstream file(path);
  std::string text;
  for (int number = 1; std::getline(file, text); ++number) {
    if (text.empty() || text[0] == '#') continue;
    auto cells = split(text, "\t");
    if (source.names.empty()) {
      for (auto& cell : cells) {
        // "Prize>reward" gives the name "Prize" and the target "reward".
        const auto parts = split(cell, ">");
        source.names.push_back(parts[0]);
        source.leadsTo.push_back(parts.size() > 1 ? parts[1] : "");
      }
      source.defaults.resize(cells.size());
      continue;
    }
    Source::Line line{number, cells};
    if (cells.size() > source.names.size()) complain(source.place(line, cells.size() - 1));
    // Short lines get empty cells and surplus ones are cut off, so that later code can use any
    // column's index on any row.
    line.cells.resize(source.names.size());
    if (line.cells[0] == "*") {
      source.defaults = line.cells;
      // Otherwise the "*" itself would become the default of the first column.
      source.defaults[0].clear();
    } else {
      source.rows.push_back(line);
    }
  }
  return source;
}

// Replaces a rule by its value for this element of a list: "{10+2}" gives 10, 12, 14 ..., "{10*1.5}" gives 10, 15, 22
// ... All values are whole numbers if the first number is one.
static std::string grown(std::string text, int element) {
  // A text may hold several rules: for element 2, "{1+1}_{5*2}" becomes "3_20". The search goes on
  // after the start of the inserted value, and a text without rules comes back as it was.
  for (size_t open = 0; (open = text.find('{', open)) != std::string::npos; ++open) {
    if (open > 0 && text[open - 1] == '$') continue;  // "${name}" is replaced by the game
    const size_t close = text.find('}', open);
    if (close == std::string::npos) fail("a } is missing");
    const std::string rule = text.substr(open + 1, close - open - 1);
    // Starting at 1 leaves a sign in front of the first number to that number. The step may be
    // negative: "{10+-2}" gives 4 for element 3.
    const size_t sign = rule.find_first_of("+*", 1);
    if (sign == std::string::npos) fail("{" + rule + "} needs a + or a *");
    const std::string first = rule.substr(0, sign);
    const double base = parseFloat(first), step = parseFloat(rule.substr(sign + 1));
    double value = rule[sign] == '+' ? base + step * element : base * std::pow(step, element);
    // The small addend makes up for rounding: a product of 10.9999999999 counts as 11 instead of
    // dropping to 10.
    if (first.find('.') == std::string::npos) value = std::floor(value + 1e-9);
    text.replace(open, close - open + 1, general(value));
  }
  return text;
}

// Converts a cell to the column's type and stores it in the record. Text that can't be stored ends
// in a Failure, which fillRow reports with its place.
static void put(const TableColumn& column, Record& row, const std::string& text) {
  void* at = column.in(row);
  switch (column.type().kind) {
    case Kind::text: *static_cast<std::string*>(at) = replaced(text, "\\n", "\n"); break;
    case Kind::float32: *static_cast<float*>(at) = float(parseFloat(text)); break;
    default: {
      const int64_t value = parseLong(text);
      // Reading the value back shows whether it fitted: 300 can't come back from a column of one
      // byte.
      setWhole(column.type(), at, value);
      if (wholeIn(column.type(), at) != value) fail(text + " is too large");
    }
  }
}

// ---- one table

static void fillRow(const TableColumns& columns, const Source& source, size_t place, Record& row) {
  const Source::Line& line = source.rows[place];
  for (auto& column : columns.all()) {
    if (!column.isRead()) continue;
    // A column for one element, such as "Price[2]", takes precedence over a common column "Price",
    // which serves all elements that have none of their own.
    int from = source.column(column.name + "[" + std::to_string(column.element()) + "]");
    if (from < 0) from = source.column(column.name);
    if (from < 0) {  // a table without this column numbers its rows from 0
      if (column.name == "Id" || column.name == "ID" || column.name == "id") put(column, row, std::to_string(place));
      continue;
    }
    const std::string& own = line.cells[size_t(from)];
    const std::string& cell = own.empty() ? source.defaults[size_t(from)] : own;
    // Without a cell and without a default, the field keeps the value with which the record was
    // made.
    if (cell.empty()) continue;
    try {
      // A cell of two quotation marks means an empty text, which a plain empty cell can't express
      // where there is a default. A rule in a common column counts by element: "{10+2}" puts 14
      // into element 2. Columns with a negative element number count as element 0.
      put(column, row, cell == "\"\"" ? "" : grown(cell, std::max(column.element(), 0)));
    } catch (const Failure& failure) {
      // Caught for each cell, so the rest of the row is still filled and checked.
      complain(source.place(line, size_t(from)) + ": " + failure.what());
    }
  }
}

// A column for the programs that draw pictures, which the game doesn't read.
static constexpr std::string_view kDrawing = "Drawing";

// fillRow looks up the names it needs and would pass over a misspelt column in silence; this finds
// such names.
static void checkNames(const TableColumns& columns, const Source& source) {
  for (auto& name : source.names) {
    if (name == kDrawing) continue;
    // "Price[3]" is compared as "Price".
    const std::string plain = name.substr(0, name.ends_with(']') ? name.rfind('[') : name.size());
    if (std::none_of(columns.all().begin(), columns.all().end(), [&](auto& column) { return column.name == plain; }))
      complain(source.file + ": the table has no column " + name);
  }
}

// The file holds the number of columns, one byte for the stored type of each, the number of rows,
// and then the values row by row in the same order of columns.
static std::string packed(const DesignTable& table, const Source& source) {
  const TableColumns columns = table.readColumns();
  checkNames(columns, source);
  JavaReader file;
  file.initBinaryWrite();
  file.writeInt(columns.size());
  for (auto& column : columns.all()) file.writeByte(byte(column.stored));
  file.writeInt(int(source.rows.size()));
  for (size_t i = 0; i < source.rows.size(); ++i) {
    const Ref<Record> row(table.row().makeRecord());
    fillRow(columns, source, i, *row);
    // This goes through all columns, even those that fillRow skips, because the header has
    // announced them.
    for (auto& column : columns.all()) column.write(file, *row);
  }
  return std::string(file.bw->all());
}

static constexpr std::string_view kPackageList = "ResCheck";

// The list of files with which an update begins.
static Source listOfTables() {
  Source list{.names = {"name", "type"}, .leadsTo = {"", ""}, .defaults = {"", ""}};
  for (auto& table : allTables()) {
    const auto file = ResCheckBean::ofPath(table.path());
    // The list doesn't name itself.
    if (table.file != kPackageList) list.rows.push_back({.cells = {file->name, std::to_string(file->type)}});
  }
  return list;
}

// A file with the same content isn't touched and keeps its time of change. Both sides are binary,
// so that line ends aren't converted and the comparison is exact.
static void writeIfChanged(const std::filesystem::path& path, const std::string& bytes) {
  std::ifstream old(path, std::ios::binary);
  if (old && std::string(std::istreambuf_iterator<char>(old), {}) == bytes) return;
  std::ofstream(path, std::ios::binary) << bytes;
}

// ---- references: whatever a row names must exist

static std::string tableOfItems(int type) {
  static const std::map<int, std::string> tables = {
      {6, "F_Table"},  {7, "F_Chair"},      {8, "F_Kitchen"},    {9, "F_Container"},   {10, "F_Vending"},
      {11, "F_Floor"}, {12, "F_Wall"},      {13, "F_Deco"},      {14, "F_WallDeco"},   {15, "F_SecondFloor"},
      {17, "F_Shelf"}, {18, "F_MonthCard"}, {19, "OrderRide"},   {21, "Menu"},         {32, "Gift"},
      {33, "C_Dress"}, {34, "C_Head"},      {35, "C_Face"},      {36, "Staff"},        {37, "P_Chip"},
      {39, "P_Pack"},  {41, "Menu"},        {42, "M_MainIngre"}, {55, "F_OutDeco"},    {65, "C_Room"},
      {69, "P_Frame"}, {70, "F_Rail"},      {76, "F_Carpet"},    {81, "P_Collection"}, {83, "F_function"}};
  // Types that aren't listed give "", upon which checkItem tries its other checks.
  const auto found = tables.find(type);
  return found == tables.end() ? "" : found->second;
}

static bool isArticleKind(int type) {
  using namespace Statics;
  static const std::set<int> kinds = {TYPE_FLOWER,         TYPE_EXP_BOOK,    TYPE_POTION, TYPE_CONSUMABLE,
                                      TYPE_BUILDMATERIAL,  TYPE_FAMILY_ITEM, TYPE_MIC,    TYPE_FIREWORKS,
                                      TYPE_EXP_BOOK_FIGHT, TYPE_CATBOX};
  return kinds.contains(type);
}

static void checkRow(const std::string& table, int row) {
  for (auto& one : allTables())
    if (table == one.file) {
      // Rows count from 0, so a table of 40 rows ends with row 39. The count comes from the loaded
      // tables, hence loadAllTables must run first.
      if (row >= one.count()) fail("the table " + table + " has no row " + std::to_string(row));
      return;
    }
  fail("there is no table " + table);
}

static void checkItem(const RewardBean& item) {
  if (item.id < 0 || item.type <= 5) return;  // money and similar types have no rows
  const std::string table = tableOfItems(item.type);
  // A type with a table of its own is settled here; the checks below are for the others.
  if (!table.empty()) return checkRow(table, item.id);
  if (item.type >= TypeDef::datas.size()) fail("there is no kind of item " + std::to_string(item.type));
  if (isArticleKind(item.type) && !P_Article::isArticle(item.type, item.id))
    fail("no article is the item " + std::to_string(item.type) + "_" + std::to_string(item.id));
}

using Item = std::pair<int, int>;  // type and id

// What a row costs, and what players can get for that again and again.
struct Offer {
  std::set<Item> costs, rewards;
};

// Returns the row's items.
static Offer checkReferences(const Source& source, const Source::Line& line) {
  // The result takes in the items of "cost" and "reward" columns; the target "once" has its items
  // checked but left out, as a single gift is no lasting supply.
  Offer offer;
  for (size_t i = 0; i < source.names.size(); ++i) {
    const std::string& target = source.leadsTo[i];
    const std::string& cell = line.cells[i].empty() ? source.defaults[i] : line.cells[i];
    if (target.empty() || cell.empty() || cell == "-1" || cell == "null") continue;
    try {
      // Both separators count alike: "3;7|9" checks the rows 3, 7 and 9. Of a rule, the value for
      // element 0 is checked, so "{10+2}" checks 10.
      for (auto& piece : split(replaced(grown(cell, 0), ";", "|"), "|")) {
        if (target != "cost" && target != "reward" && target != "once") {
          checkRow(target, parseInt(piece));
        } else if (const auto item = RewardBean::decode(piece)) {
          checkItem(*item);
          if (target == "cost") offer.costs.emplace(item->type, item->id);
          if (target == "reward") offer.rewards.emplace(item->type, item->id);
        }
      }
    } catch (const Failure& failure) {
      // A failure ends the check of this cell, but the other columns of the row still follow.
      complain(source.place(line, i) + ": " + failure.what());
    }
  }
  return offer;
}

// ---- supply: players can get again and again what something costs

// What players earn simply by playing, without an offer in a table.
static bool isEarned(const Item& item) {
  using namespace Statics;
  static const std::set<int> types = {TYPE_COINS,  TYPE_CRYSTALS,      TYPE_FRIENDSHIP,   TYPE_STORAGE_DISH,
                                      TYPE_FLOWER, TYPE_DISH_MATERIAL, TYPE_FAMILY_MEDAL, TYPE_FAMILY_ITEM};
  static const std::set<Item> items = {{TYPE_MIC, 124}, {TYPE_MIC, 139}};  // dew; points of the contract
  return types.contains(item.first) || items.contains(item);
}

// Takes a copy of the offers because it adds to them. Rows of the two shops join as rewards
// without costs, so their items count as supplied from the first round.
static void checkSupply(std::vector<Offer> offers) {
  for (auto& row : MysticShopDef::datas) offers.push_back({.rewards = {{row->type, row->ItemID}}});
  for (auto& row : Fm_ShopDef::datas) offers.push_back({.rewards = {{row->Type, row->ItemId}}});
  for (auto& row : P_Article::datas)  // the code asks for some articles, e.g. the card for a new name
    if (row->Name != "备用") offers.push_back({.costs = {{row->Type, row->ID}}});
  std::set<Item> supplied;
  const auto isSupplied = [&](const Item& item) { return isEarned(item) || supplied.contains(item); };
  // Repeats until a round adds nothing, since an offer may depend on one further down the list. If
  // the first offer turns X into Y and the second gives X for coins, round one supplies X, round
  // two Y, and round three ends the search. The start value 1 differs from the empty set's size,
  // so that the first round runs.
  for (size_t before = 1; before != supplied.size();) {
    before = supplied.size();
    for (auto& offer : offers)
      if (std::all_of(offer.costs.begin(), offer.costs.end(), isSupplied))
        supplied.insert(offer.rewards.begin(), offer.rewards.end());
  }
  // A set, so an item that several offers cost is reported once.
  std::set<Item> missing;
  for (auto& offer : offers)
    std::copy_if(offer.costs.begin(), offer.costs.end(), std::inserter(missing, missing.end()),
                 std::not_fn(isSupplied));
  for (auto& [type, id] : missing)
    complain("players can't get " + std::to_string(type) + "_" + std::to_string(id) +
             " again and again: " + RewardBean::getItemName(type, id));
}

// Works in two stages: first all tables are packed and written, then they are loaded again and
// their references checked, as a row may refer to any other table. Returns 2 for wrong arguments,
// 1 after mistakes and 0 otherwise.
int main(int count, char** arguments) {
  if (count != 3) {
    std::fputs("pack_tables SOURCES OUT\n", stderr);
    return 2;
  }
  const std::filesystem::path from = arguments[1], out = arguments[2];
  std::filesystem::create_directories(out / "def");

  std::vector<Source> sources;
  for (auto& table : allTables()) {
    const auto path = from / (std::string(table.file) + ".tsv");
    Source source;
    // A table without a source is still written, with its columns and no rows.
    if (std::filesystem::exists(path)) source = readSource(path);
    // This list is made from the tables themselves and replaces whatever a source of that name
    // holds.
    if (table.file == kPackageList) source = listOfTables();
    writeIfChanged(out / table.path(), packed(table, source));
    sources.push_back(source);
  }

  // The game's own loader reports what it can't read. Headlines and lines with times are left out, as they would hide
  // these reports.
  Log::toFile("/dev/null");
  Log::listen([](const std::string& text, const std::string&, Log::Kind kind) {
    if (kind == Log::normal && text.find_first_of("=0123456789") != 0) std::fprintf(stderr, "%s\n", text.c_str());
    // Errors and exceptions that the loader logs count as mistakes, so they change the exit code
    // too.
    if (kind == Log::error || kind == Log::exception) ++mistakes;
  });
  loadAllTables(out.string());
  std::vector<Offer> offers;
  for (auto& source : sources)
    for (auto& line : source.rows) offers.push_back(checkReferences(source, line));
  checkSupply(offers);
  return mistakes == 0 ? 0 : 1;
}
