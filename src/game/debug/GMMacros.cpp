#include "game/debug/GMMacros.h"

namespace vextor {
namespace {

using GMSteps = std::vector<GMStep>;
using GMNumbers = std::vector<int64_t>;

GMSteps Join(std::initializer_list<GMSteps> series) {
  GMSteps all;
  for (const GMSteps& steps : series) all.insert(all.end(), steps.begin(), steps.end());
  return all;
}

/// The command for each of `firsts`, with the same further arguments.
GMSteps Each(std::string_view command, const GMNumbers& firsts, const GMNumbers& rest = {}, int times = 1) {
  GMSteps steps;
  for (const int64_t first : firsts) {
    GMNumbers args = rest;
    args.insert(args.begin(), first);
    steps.push_back({command, std::move(args), times});
  }
  return steps;
}

GMSteps Pieces(const GMNumbers& bases, const GMNumbers& suffixes) {
  GMSteps steps;
  for (const int64_t suffix : suffixes) {
    for (const int64_t base : bases) steps.push_back({"AddEquip", {base * 1000 + suffix, 1}});
  }
  return steps;
}

GMSteps AwakeningItems() {
  GMSteps steps;
  for (int group = 1; group <= 6; ++group) {
    for (int member = 1; member <= 3; ++member)
      steps.push_back({"AddItem", {42'000'000 + group * 1000 + member, 9999}});
  }
  return steps;
}

const GMNumbers growthItems{46001001, 46001002, 46001003};

/// Materials, currencies and tickets.
GMSteps Supplies(const GMSteps& stamina, int rareTickets) {
  return Join({Each("AddItem", growthItems, {9999}), AwakeningItems(), Each("AddItem", {14000000}, {99'999}),
               Each("AddItem", {15000000}, {9'999'999}), Each("AddItem", {16000000, 17000000}, {99'999}), stamina,
               Each("AddItem", {13000000}, {999'999}), Each("AddItem", {19000000, 21000000, 22000000}, {99'999}),
               Each("AddItem", {23000000, 24000000}, {999'999}), Each("AddItem", {25000000}, {9999}),
               Each("AddItem", {26000000}, {99'999}), Each("AddItem", {20000001, 20000002}, {200}),
               Each("AddItem", {30000001, 30000003, 30000004, 30000005, 30000006, 30000007, 30000009}, {200}),
               Each("AddItem", {30000010}, {500}), Each("AddItem", {30000011}, {200}),
               Each("AddItem", {30000013, 30000014}, {rareTickets})});
}

std::vector<GMMacro> ListMacros() {
  const GMNumbers godHeroes{6011, 6021, 6031, 6041, 6051, 6061, 6071, 6081, 6091, 5011, 5021, 5031, 5041,
                            5051, 5061, 5071, 5081, 5091, 5101, 5111, 5121, 5131, 4011, 4021, 4031, 4041,
                            4051, 4061, 3010, 3020, 3030, 3040, 3050, 3060, 3070, 3080, 3090, 3100};
  const GMNumbers allHeroes{3020, 3040, 3060, 3080, 3100, 3110, 3820, 3830, 3840, 3011, 3031, 3051, 3071, 3091, 4011,
                            4021, 4031, 4041, 4051, 4061, 4071, 4081, 4091, 4101, 4111, 4121, 4131, 4141, 4151, 4161,
                            4171, 4181, 4191, 4201, 4211, 4221, 4231, 4241, 4251, 5011, 5031, 5171, 5181, 5021, 5041,
                            5051, 5061, 5071, 5081, 5091, 5101, 5111, 5121, 5131, 5141, 5151, 5191, 5201, 5211, 5221,
                            6011, 6021, 6031, 6041, 6051, 6061, 6071, 6081, 6091, 6101, 6111, 6121, 6131, 6141};
  const GMNumbers betaHeroes{3020, 3040, 3060, 3080, 3100, 3110, 3011, 3031, 3051, 3071, 3091, 4011, 4021, 4031,
                             4041, 4051, 4061, 4071, 4081, 4091, 4101, 4111, 4121, 4131, 4141, 4151, 4161, 4171,
                             4181, 4191, 4201, 4211, 4221, 4231, 5011, 5031, 5171, 5181, 5021, 5041, 5051, 5061,
                             5071, 5101, 5111, 5131, 5141, 5201, 5211, 6011, 6021, 6031, 6041, 6051, 6071, 6091};
  const GMNumbers atTheirBest{60, 0, 6, -1, -1};
  const GMNumbers everyKind{50110, 50120, 50130, 50140, 50150, 50160, 50211, 50221, 50231, 50241, 50251, 50261,
                            50312, 50322, 50332, 50342, 50352, 50362, 50413, 50423, 50433, 50443, 50453, 50463,
                            50514, 50524, 50534, 50544, 50554, 50564, 50610, 50620, 50630, 50640, 50650, 50660};
  // clang-format off
  return {
    {"InitGod", "成为GOD",
      Join({{{"SuperPassLevel", {507, 1}}, {"AddItem", {60010903, 1}, 15}, {"AddItem", {50764009, 1}, 15},
             {"AddGold", {1'000'000}}, {"AddExp", {111}}},
            Each("AddItem", growthItems, {999}), Each("MyHero", godHeroes, {40, 0, 6, 0, 1})})},
    {"GoSecrect", "快速秘境",
      Join({{{"SuperPassLevel", {404, 1}}, {"PassLevel", {111}}, {"SetCheckPoint", {118}}},
            Each("AddItem", {60000301, 60000302, 60000303, 60000304, 60000306}, {1}, 15),
            {{"AddItem", {60007300, 1}, 10}, {"AddGold", {9'999'999}}, {"AddExp", {5000}}},
            Each("AddItem", growthItems, {999'999}), {GMStep{"AddItem", {30000005, 10}}},
            Each("MyHero", {4010, 4020, 3010}, {15, 1, 2, 1, 1}), {GMStep{"MyHero", {5010, 15, 1, 3, 1, 1}}}})},
    {"alljuexingItem", "获得所有觉醒道具（alljuexingItem）",
      AwakeningItems()},
    {"allXX01Equip", "测试全部星级+品质的装备（allXX01Equip）",
      Join({{GMStep{"AddItem", {52000002, 50}}}, Pieces(everyKind, {10, 20, 30, 40, 50, 60, 70, 80, 90, 100})})},
    {"allXX02Equip", "测试全部星级+品质的装备（allXX02Equip）",
      Join({{GMStep{"AddItem", {52000002, 50}}},
            Pieces(everyKind, {110, 120, 130, 140, 150, 160, 170, 190, 220, 230, 240})})},
    {"allNBEquip", "获得全套6星加15装备（allNBEquip）",
      Pieces({50164, 50264, 50364, 50464, 50564, 50664},
             {19, 29, 39, 49, 59, 69, 79, 89, 99, 109, 119, 129, 139, 149, 159, 169, 179, 199, 229, 239, 249})},
    {"allBigNBhero", "获得已觉醒的满级满星全英雄（allBigNBhero）",
      Each("MyHero", allHeroes, atTheirBest)},
    {"allCBbigNBhero", "获得CB线上放出的英雄，觉醒满星满级，主要Tamsite用（allCBbigNBhero）",
      Each("MyHero", betaHeroes, atTheirBest)},
    {"HappyPlay", "一键巅峰（HappyPlay）",
      Join({Each("SuperAllPassLevel", {1, 2, 3}), {{"SetCheckPoint", {12140}}, {"AllGuide"}, {"AddExp", {999'999}}},
            Supplies({}, 8), Each("AddItem", {61950003, 61950004}, {1}),
            Each("AddHalidom", {2, 3, 4, 5, 6, 7, 8, 9, 10}), Each("SuperPassLevel", {50110, 50210, 50310, 50606}, {2}),
            Each("SuperAllPassLevel", {3}), Each("PassInfiniteTower", {1, 2}, {79})})},
    {"allmenpiao", "获得全部门票货币材料类道具（allmenpiao）",
      Supplies({GMStep{"AddItem", {12000000, 100}}}, 100)},
    {"allchoukaquan", "获得四种抽卡券600张（allchoukaquan）",
      Join({Each("AddItem", {20000001, 20000002, 20000003, 20000004}, {600}),
            {{"AddItem", {15000000, 100'000}}, {"AddItem", {13000000, 1000}}}})},
    {"SkipTheNoviceBattle", "跳过新手战斗(SkipTheNoviceBattle)",
      {{"SuperPassLevel", {104, 1}}, {"SuperPassLevel", {117, 1}}, {"SetCheckPoint", {1190}}}},
    {"CL", "CL(for CL)",
      {{"SuperAllPassLevel", {1}}, {"SetCheckPoint", {12140}}, {"AllGuide"}, {"AddGold", {9'999'999}},
       {"AddItem", {13000000, 9'999'999}}, {"AddExp", {50'000}}}},
  };
  // clang-format on
}

}  // namespace

std::span<const GMMacro> GMMacros() {
  static const std::vector<GMMacro> macros = ListMacros();
  return macros;
}

}  // namespace vextor
