using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>What a player may enter, and what clearing a scenario brings.</summary>
sealed class Stories(World world, Player player, DateTime now)
{
    readonly Master master = world.Master;

    /// <summary>A festival that comes again begins its stories anew.</summary>
    public StoryProgress.Marks? Marks(Scenario scenario) =>
        scenario.Kind == StoryKind.Event && player.Stories.EventTerms.GetValueOrDefault(scenario.Id) != Festival(scenario) ? null : Book(scenario.Kind).GetValueOrDefault(scenario.Id);

    public bool IsCleared(Scenario scenario) => Marks(scenario) is { IsCleared: true };

    public bool IsEpisodeCleared(StoryKind kind, int episode) => master.Scenarios.Episode(kind, episode).TrueForAll(IsCleared);

    /// <summary>The latest scenario of an episode that may be played: the first one not yet cleared, else the last.</summary>
    public Scenario? LastUnlocked(StoryKind kind, int episode)
    {
        var scenarios = master.Scenarios.Episode(kind, episode);
        return scenarios.Find(scenario => !IsCleared(scenario)) ?? scenarios.LastOrDefault();
    }

    public bool IsUnlocked(Scenario scenario)
    {
        var open = scenario.Kind switch
        {
            StoryKind.Game => GameEpisodes().Exists(episode => episode.id == scenario.Episode),
            StoryKind.Character => master.Document.characterStoryEpisodeMasters
                .Exists(episode => episode.characterStoryEpisodeSeriesId == scenario.Episode && IsOpen(episode)),
            StoryKind.Event => EventEpisodes().Exists(episode => episode.id == scenario.Episode),
            _ => ((FactionStoryMasterData)scenario.Row).publishAt <= now,
        };
        return open && (scenario.Kind == StoryKind.Faction || IsCleared(scenario) || LastUnlocked(scenario.Kind, scenario.Episode) == scenario);
    }

    /// <summary>It belongs to an event of another time.</summary>
    public bool IsOver(Scenario scenario) =>
        scenario.Kind == StoryKind.Event && master.Document.eventStoryEpisodeMasters.Exists(episode => episode.id == scenario.Episode && !Term.IsOpen(episode, now));

    /// <summary>Refuses what is closed, and says whether it is still to come or over.</summary>
    public void Require(Scenario scenario)
    {
        if (!IsUnlocked(scenario)) throw Refusal.Rule(IsOver(scenario) ? "お祭りの期間は終わりました。" : "このシナリオはまだ開放されていません。");
    }

    /// <summary>Episodes open one after the other.</summary>
    public List<GameStoryEpisodeMasterData> GameEpisodes()
    {
        var episodes = master.Document.gameStoryEpisodeMasters.OrderBy(episode => episode.episodeNumber).ToList();
        var closed = episodes.FindIndex(episode => !IsEpisodeCleared(StoryKind.Game, episode.id));
        return closed < 0 ? episodes : episodes.GetRange(0, closed + 1);
    }

    /// <summary>A difficulty opens when the one below it is done.</summary>
    public List<EventStoryEpisodeMasterData> EventEpisodes()
    {
        var open = master.Document.eventStoryEpisodeMasters.FindAll(episode => Term.IsOpen(episode, now));
        return open.FindAll(episode => open.TrueForAll(other => other.eventMasterId != episode.eventMasterId || other.episodeNumber != episode.episodeNumber
            || other.difficultyType >= episode.difficultyType || IsEpisodeCleared(StoryKind.Event, other.id)));
    }

    public bool IsOpen(CharacterStoryEpisodeMasterData episode)
    {
        var fighter = player.Characters.Find(fighter => fighter.MasterId == episode.characterMasterId);
        if (fighter == null || fighter.Level < episode.requiredCharacterLevel)
            return master.Scenarios.Episode(StoryKind.Character, episode.characterStoryEpisodeSeriesId)
                .Exists(scenario => player.Stories.Opened.Contains(scenario.Id) || IsCleared(scenario));
        return master.Document.characterStoryEpisodeMasters.TrueForAll(other => other.characterMasterId != episode.characterMasterId
            || other.characterStoryEpisodeSeriesId >= episode.characterStoryEpisodeSeriesId || other.type == CharacterStory.EpisodeType.AcquireCharacter
            || IsEpisodeCleared(StoryKind.Character, other.characterStoryEpisodeSeriesId));
    }

    public void Read(Scenario scenario)
    {
        var marks = Marks(scenario) ?? (Book(scenario.Kind)[scenario.Id] = new());
        if (scenario.Kind == StoryKind.Event) player.Stories.EventTerms[scenario.Id] = Festival(scenario);
        marks.IsRead = true;
    }

    /// <summary>Marks goals that were reached now; each pays once, into the present box.</summary>
    /// <returns>Which of the three goals were reached for the first time.</returns>
    public (bool First, bool Second, bool Third) Clear(Scenario scenario, bool second, bool third)
    {
        Read(scenario);
        var marks = Book(scenario.Kind)[scenario.Id];
        var news = (First: !marks.IsCleared, Second: second && !marks.Second, Third: third && !marks.Third);
        marks.IsCleared = true;
        marks.Second |= second;
        marks.Third |= third;
        if (news.First) Reward(scenario, scenario.Row.firstChallengeMasterId);
        if (news.Second) Reward(scenario, scenario.Row.secondChallengeMasterId);
        if (news.Third) Reward(scenario, scenario.Row.thirdChallengeMasterId);
        var all = (marks.Second || scenario.Row.secondChallengeMasterId == null) && (marks.Third || scenario.Row.thirdChallengeMasterId == null);
        if (all && !marks.IsCompleteRewarded)
        {
            marks.IsCompleteRewarded = true;
            Reward(scenario, scenario.Row.completeChallengeMasterId);
        }
        if (scenario.IsQuest) player.Record.Count(WorldCounter.QuestCleared);
        if (scenario.Kind == StoryKind.Game)
            player.TutorialProgress = Math.Max(player.TutorialProgress, Lessons.After(master.Document.gameStoryEpisodeMasters.Find(row => row.id == scenario.Episode), scenario.Row));
        if (!news.First) return news;
        if (scenario.Opens is { } opened) player.Stories.Opened.Add(opened);
        if (scenario.Kind == StoryKind.Character && IsEpisodeCleared(scenario.Kind, scenario.Episode)) EndCharacterEpisode(scenario.Episode);
        if (!scenario.IsQuest) player.Record.Count(WorldCounter.StoryRead);
        return news;
    }

    /// <summary>For an account that begins after the tutorial.</summary>
    public void ClearFirstEpisode()
    {
        if (GameEpisodes().FirstOrDefault() is { } first)
            foreach (var scenario in master.Scenarios.Episode(StoryKind.Game, first.id)) Clear(scenario, second: true, third: true);
    }

    DateTime Festival(Scenario scenario) => master.Document.eventStoryEpisodeMasters.Find(row => row.id == scenario.Episode) is { } row ? Term.Start(row) : default;

    Dictionary<int, StoryProgress.Marks> Book(StoryKind kind) => kind switch
    {
        StoryKind.Game => player.Stories.Game,
        StoryKind.Character => player.Stories.Character,
        StoryKind.Event => player.Stories.Event,
        _ => player.Stories.Faction,
    };

    void EndCharacterEpisode(int series)
    {
        var episode = master.Document.characterStoryEpisodeMasters.Find(episode => episode.characterStoryEpisodeSeriesId == series)!;
        if (episode.type == CharacterStory.EpisodeType.AcquireCharacter) Recruit.Join(world, player, episode.characterMasterId, now);
        var level = episode.type switch { CharacterStory.EpisodeType.LimitBreakCharacterFirst => 1, CharacterStory.EpisodeType.LimitBreakCharacterSecond => 2, _ => 0 };
        if (player.Characters.Find(fighter => fighter.MasterId == episode.characterMasterId) is { } fighter)
            fighter.UnlockedLimitBreakLevel = Math.Max(fighter.UnlockedLimitBreakLevel, level);
    }

    void Reward(Scenario scenario, int? challengeId)
    {
        if (master.Scenarios.Reward(scenario.Kind, challengeId) is { } reward) Gifts.Add(world, player.Id, reward, $"「{scenario.Row.title}」の達成報酬", now);
    }
}
