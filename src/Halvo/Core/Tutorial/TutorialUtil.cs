using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// How far the player has come in the tutorial: one number that the server keeps and that only grows. Whoever has reached a step has
/// cleared all steps before it.
/// </summary>
public static class TutorialUtil
{
    public const int TutorialStart = 0;
    public const int ShownMovie = 10;
    public const int AssetDownloaded = 20;
    public const int ShownBattleMovie = 30;
    public const int Read1_1 = 100;
    public const int CleardBattle1_1 = 1000;
    public const int Read1_2 = 1010;
    public const int CleardBattle1_2 = 2000;
    public const int Read1_3 = 2100;
    public const int GachaMoveTalk = 2104;
    public const int GachaMoveStart = 2105;
    public const int GachaMoveEnd = 2110;
    public const int GachaEnd = 3000;
    public const int GachaResult = 3001;
    public const int DeckEditMoveTalk = 3004;
    public const int DeckEditMoveStart = 3005;
    public const int DeckEditMoveEnd = 3010;
    public const int DeckEditEnd = 3100;
    public const int StoryMoveTalk = 3104;
    public const int StoryMoveStart = 3105;
    public const int StoryMoveEnd = 3110;
    public const int Read1_4 = 3120;
    public const int CleardBattle1_4 = 4000;
    public const int Read1_5 = 4100;
    public const int ArenaStart = 7000;
    public const int ArenaMoveTalk = 7004;
    public const int ArenaMoveStart = 7005;
    public const int ArenaTop = 7010;
    public const int ArenaMatching = 7020;
    public const int ArenaBattleEndWin = 7100;
    public const int ArenaBattleEndDraw = 7110;
    public const int ArenaBattleEndLose = 7120;
    public const int ArenaAfterStart = 7204;
    public const int MyPageArenaAfter = 7500;
    public const int MyPageArenaEndTalk = 7504;
    public const int StartupComplete = 7600;
    public const int MapStart = 7704;
    public const int MapEnd = 7705;
    public const int UnionArenaRank = 8000;
    public const int UnionNotificationDisplayed = 8010;
    public const int UnionOutOfPeriod = 8020;
    public const int UnionAdvStart = 8100;
    public const int UnionAdvEnd = 8110;
    public const int UnionTalkEnd = 8120;
    public const int UnionEnd = 8200;
    public const int End = 9000;

    public const string TextUnlockUnion = "ユニオン開放";

    /// <summary>False as long as nobody has logged in.</summary>
    public static bool GetIsCleared(int progress) => MyUserData.Instance?.user is { } user && user.tutorialProgress >= progress;

    public static bool GetIsAllCleared() => GetIsCleared(End);

    public static bool GetIsAllBattleCleared() => GetIsCleared(CleardBattle1_4);

    /// <summary>The step of the last battle that has been won; 0 before the first.</summary>
    public static int GetLastClearedBattle() => GetIsCleared(CleardBattle1_4) ? CleardBattle1_4 : GetIsCleared(CleardBattle1_2) ? CleardBattle1_2 : GetIsCleared(CleardBattle1_1) ? CleardBattle1_1 : 0;

    /// <summary>From here on the player's faction may be shown.</summary>
    public static bool GetIsFactionDecided() => GetIsCleared(Read1_5);

    public static bool IsPlayableEnhanceTutorial() => !MyUserData.LoadFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Growth_V2);

    /// <summary>The lowest rank of all: its first battle is the tutorial's.</summary>
    public static bool CheckIsTutorialArena(UserArenaRankData arenaRank) => arenaRank is { rankCode: User.ArenaRankCode.RankE, rankNo: 5 };
}
