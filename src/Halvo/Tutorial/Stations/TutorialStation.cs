using static Halvo.TutorialUtil;

namespace Halvo;

/// <summary>Where a player goes on in the tutorial.</summary>
/// <param name="scenario">Of the first episode.</param>
/// <param name="next">The step that is reached at its end.</param>
public readonly record struct TutorialStation(TutorialStation.Kind kind, int scenario = 0, int next = 0)
{
    public enum Kind
    {
        /// <summary>The home and what follows from it leads on by itself.</summary>
        Home = 0,
        Introduction = 1,
        Download = 2,
        Lesson = 3,
        Story = 4,
        Battle = 5,

        /// <summary>The step is stored and celebrated.</summary>
        Milestone = 6,

        /// <summary>The player's faction introduces itself.</summary>
        Union = 7,
    }

    public static TutorialStation Of(int progress) => progress switch
    {
        < ShownMovie => new(Kind.Introduction, next: ShownMovie),
        < AssetDownloaded => new(Kind.Download),
        < ShownBattleMovie => new(Kind.Lesson, next: ShownBattleMovie),
        < Read1_1 => new(Kind.Story, 1, Read1_1),
        < CleardBattle1_1 => new(Kind.Battle, 1),
        < Read1_2 => new(Kind.Story, 2, Read1_2),
        < CleardBattle1_2 => new(Kind.Battle, 2),
        < Read1_3 => new(Kind.Story, 3, Read1_3),
        < StoryMoveEnd => new(Kind.Home),
        < Read1_4 => new(Kind.Story, 4, Read1_4),
        < CleardBattle1_4 => new(Kind.Battle, 4),
        < Read1_5 => new(Kind.Story, 5, ArenaStart),
        < ArenaStart => new(Kind.Milestone, next: ArenaStart),
        < ArenaBattleEndWin => new(Kind.Home),
        < MyPageArenaAfter => new(Kind.Milestone, next: MyPageArenaAfter),
        < UnionAdvStart => new(Kind.Home),
        < UnionTalkEnd => new(Kind.Union, next: UnionAdvEnd),
        _ => new(Kind.Home),
    };
}
