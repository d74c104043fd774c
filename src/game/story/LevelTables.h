// The campaign's chapters and story, and the levels and enemies of every mode.
#pragma once

#include <array>

#include "framework/tables/Table.h"

namespace vextor {

struct LevelChapterData {
  int id = 0;
  TextId chapterNum = 0;
  TextId chapterName = 0;
  TextId chapterDescribe = 0;
  std::string icon;
  std::string picture;
  int unlockLevel = 0;
  std::string levelwindow;
  int story = 0;
  int unlockStory = 0;
  std::vector<int> noshowbox;
  std::vector<int> dropsuitshow;
  std::vector<int> dropitemshow;
  std::vector<int> boxshowType;
  std::vector<int> boxshowdes1, boxshowdes2;
};

/// A step of the story; the order of the rows is the order of the story.
struct LevelStoryData {
  static constexpr int battleType = 2;     ///< the step that belongs to the battle `levelId`
  static constexpr int epilogueType = 99;  ///< never counts as the end of its chapter

  int id = 0;
  int chapterId = 0;
  int storyType = 0;
  int levelId = 0;
  bool autoEnter = false;
  std::string inscreen;
  std::string outscreen;
  std::string backgroundMusic;
  float volume = 0;
  std::string dynamicComics;
  std::string backgroundPicture;
  std::string rolePicture;
  std::string leveldes;  ///< of a tip or a change of place: the text, or its key
};

struct LevelInfoData {
  void Complete();  ///< lets a script mend the row

  int id = 0;
  int groupId = 0;  ///< the chapter
  int chapter = 0;
  TextId Name = 0;
  std::string icon;
  int whetherBoss = 0;
  int passbox = 0;
  int gameplayType = 0;
  int difficultyType = 0;  ///< from 0
  int wintype = 0;
  int winparameter = 0;
  std::vector<int> battlepassive;  ///< passive skills of the scene
  int lvLimit = 0;
  int Unlock = 0;
  int scenecheckmod = 0;
  int nextlevel = 0;
  int frequency = 0;
  int physical = 0;  ///< stamina
  int raisephysical = 0;
  int consumeProp1 = 0, propNum1 = 0;
  int consumeProp2 = 0, propNum2 = 0;
  int background = 0;
  int nogodbeast = 0;
  int sceneEvents = 0;  ///< the weather, when above 0
  int storyhero = 0;
  int specialposition = 0;
  std::vector<int> positioneffect;
  int storyheroproperty = 0;
  int storyheroposition = 0;
  int expLeader = 0;
  int expHero = 0;
  int expGodBeast = 0;
  int expGodBeastpool = 0;
  std::vector<int> goldDrop;
  int firsDrop = 0;
  int dropId = 0;
  int goldbasedrop = 0;
  std::vector<int> goldspecialdrop;
  int battleGroup = 0;  ///< its waves of enemies
  int failreward = 0;
  std::string battleMusic;
  std::string bossMusic;
  std::string victoryMusic;
  std::string failMusic;
  std::vector<int> resultTips;
  int roomid = 0;
  int whetherstatistics = 0;    ///< above 0: the battle's statistics are collected
  std::vector<int> loadingpic;  ///< groups of LoadingDataSet
  std::vector<int> loadingtips;
  int is7stage = 0;
  int ishasswitch = 0;
  int require1 = 0;  ///< the condition of a star, with its parameters and text key
  std::vector<int> parameter1;
  std::string des1;
  int require2 = 0;
  std::vector<int> parameter2;
  std::string des2;
  int require3 = 0;
  std::vector<int> parameter3;
  std::string des3;
  int threestarexpLeader = 0;
  int threestarexpHero = 0;
  int threestarexpGodBeast = 0;
  int threestarexpGodBeastpool = 0;
  std::vector<int> threestargoldDrop;
  int threestardropId = 0;
  int raiseexpLeader = 0;
  int raiseexpHero = 0;
  int raiseexpGodBeast = 0;
  int raiseexpGodBeastpool = 0;
  std::vector<int> raisegoldDrop;
  int raisedropId = 0;
  int chapterNum = 0;
  std::vector<int> mainhero;
};

struct BattleEnemyInfo {
  int enemyId = 0;     ///< a unit; the slot is empty unless it is above 0
  int propertyId = 0;  ///< its EnemyPropertyData
};

/// A wave of enemies.
struct LevelBattleData {
  void Complete();  ///< lets a script mend the row
  std::array<BattleEnemyInfo, 6> Enemies() const;

  int id = 0;
  int battleGroup = 0;
  int hero_1 = 0, property_1 = 0;
  std::vector<int> postion1;
  int hero_2 = 0, property_2 = 0;
  std::vector<int> postion2;
  int hero_3 = 0, property_3 = 0;
  std::vector<int> postion3;
  int hero_4 = 0, property_4 = 0;
  std::vector<int> postion4;
  int hero_5 = 0, property_5 = 0;
  std::vector<int> postion5;
  int hero_6 = 0, property_6 = 0;
  std::vector<int> postion6;
};

struct EnemyPropertyData {
  int id = 0;
  int level = 0;
  int star = 0;
  int enemyType = 0;
  int bosshpbar = 0;
  int HP = 0;
  int ATK = 0;
  int SPEED = 0;
  int DEF = 0;
  int CRIRATE = 0;
  int CriDamage = 0;
  int ExceptionRate = 0;
  int ExceptionResist = 0;
  int equipsuit_1 = 0, equipsuit_2 = 0, equipsuit_3 = 0;
};

/// The boxes for so many stars in a chapter at one difficulty.
struct ChapterStarData {
  void Complete();

  int id = 0;
  int groupId = 0;  ///< the chapter
  int difficultyType = 0;
  int star1 = 0, reward1 = 0;
  int star2 = 0, reward2 = 0;
  int star3 = 0, reward3 = 0;
  std::vector<int> starList;    ///< the three
  std::vector<int> rewardList;  ///< the three
};

struct LevelDataSet {
  static constexpr TableName table{"LevelData", "levelDataSet"};

  static int ChapterDifficultyToID(int chapter, int difficulty) { return CombinedKey({{chapter, 10}, {difficulty}}); }

  const LevelInfoData* GetLevelInfo(int id) const { return levelInfoList.Find(id); }
  RowSpan<LevelInfoData> GetAllLevelInfoById(int groupId) const { return levelsByChapter.Find(groupId); }
  const LevelBattleData* GetLevelBattleInfo(int id) const { return levelBattleList.Find(id); }
  const EnemyPropertyData* GetEnemyProperty(int id) const { return enemyPropertyList.Find(id); }

  /// The waves, in the order in which they come.
  RowSpan<LevelBattleData> GetBattleGroup(int battleGroup) const;

  const LevelStoryData* GetFirstStory() const { return RowAt(storyList, 0); }
  const LevelStoryData* GetStoryData(int id) const { return storyList.Find(id); }
  const LevelStoryData* GetStoryDataByLevel(int levelId) const { return storyByLevel.Find(levelId); }
  const LevelStoryData* GetPreStoryData(int id) const;

  /// Null at the end of a chapter; steps of chapter 0 run on into whatever follows.
  const LevelStoryData* GetNextStoryData(int id) const;
  const LevelStoryData* GetChapterFirstStory(int chapter) const { return firstStoryByChapter.Find(chapter); }
  const LevelStoryData* GetChapterEndStory(int chapter) const { return endStoryByChapter.Find(chapter); }

  const LevelChapterData* GetChapter(int id) const { return chapterList.Find(id); }
  const LevelChapterData* GetNextChapter(int id) const;
  std::vector<const LevelInfoData*> GetChapterLevelList(int chapter, int difficulty) const;

  /// A list for each difficulty up to the chapter's highest; some may be empty.
  std::vector<std::vector<const LevelInfoData*>> GetChapterLevelList(int chapter) const;

  const ChapterStarData* GetChapterStarData(int chapter, int difficulty) const {
    return starsByChapter.Find(ChapterDifficultyToID(chapter, difficulty));
  }
  const ChapterStarData* GetChapterStarDataById(int id) const { return chapterStarList.Find(id); }

  void OnLoadFinished();

  KeyedRows<LevelChapterData> chapterList;
  KeyedRows<LevelStoryData, &LevelStoryData::id, Duplicates::Reported> storyList;
  KeyedRows<LevelInfoData> levelInfoList;
  KeyedRows<LevelBattleData> levelBattleList;
  KeyedRows<EnemyPropertyData> enemyPropertyList;
  KeyedRows<ChapterStarData> chapterStarList;

  RowIndex<LevelStoryData> storyByLevel, firstStoryByChapter, endStoryByChapter;
  RowGroups<LevelInfoData> levelsByChapter;
  RowGroups<LevelBattleData> wavesByGroup;
  RowIndex<ChapterStarData> starsByChapter;
};

}  // namespace vextor
