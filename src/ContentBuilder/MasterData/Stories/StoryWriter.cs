/*
 * Builds the rows of an episode and of the scenes below it. Write picks one of four methods by the
 * kind of story; that method adds the episode's row at once and returns a function, which Write
 * calls for each scene and which remembers the episode's number. All four functions end in Scene,
 * which fills what scenes have in common, then adds the goals and the scene. Quests must be in
 * draft.World before a scene names one, since its goals quote the quest's turns.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.ContentBuilder;

/// <summary>
/// Episodes of the four kinds with their scenes below:
/// "episode main 1 image=1 : 題名", "episode character 1 ren Acquire level=1 : 題名",
/// "episode event 1 Normal event=1 image=1 from=-7 to=+13 : 題名", "episode faction 1".
/// "number=" is an event episode's place in its list, where it differs from the row's own.
/// A scene is "scene quest=11 script=101 : 題名"; "rewards" gives what its goals bring.
/// </summary>
public sealed class StoryWriter(Draft draft)
{
    ClientDataJsonResponse Document => draft.Document;

    /// <summary>
    /// The chosen method has asked for all the episode's options when it returns, so they can be
    /// checked before any scene is read. The options of a scene are asked for only when its
    /// function runs, hence the second check at the end of the loop.
    /// </summary>
    public void Write(SourceLine source)
    {
        var scene = source.Word(1, "the kind of story") switch
        {
            "main" => Main(source),
            "character" => Character(source),
            "event" => Event(source),
            "faction" => Faction(source),
            var kind => throw source.Fault($"there is no kind of story \"{kind}\""),
        };
        source.CheckOptions();
        // Holds for every scene that follows until another "rewards" line replaces it, so scenes
        // with equal rewards need it only once.
        var rewards = new List<string>();
        var number = 0;
        foreach (var line in source.Below.Select(line => line.Read()))
        {
            if (line.Kind == "rewards")
                rewards = [.. line.NeededText.Split('|', StringSplitOptions.TrimEntries)];
            else if (line.Kind == "scene")
                scene(line, ++number, rewards);
            else
                throw line.Fault($"an episode has no \"{line.Kind}\"");
            line.CheckOptions();
        }
        if (number == 0)
            throw source.Fault("an episode needs a scene");
    }

    Action<SourceLine, int, List<string>> Main(SourceLine source)
    {
        var id = source.Int(2, "the number");
        draft.Add(Document.gameStoryEpisodeMasters, new GameStoryEpisodeMasterData
        {
            id = id,
            episodeNumber = id,
            title = source.NeededText,
            imageId = source.IntOption("image") ?? id,
            isTutorial = source.Option("tutorial") == "yes",
        }, source);
        // Scene 3 of episode 2 gets id 203. The new row carries only what is particular to main
        // stories; "opens" is read from the scene's line, not from the episode's.
        return (line, number, rewards) => Scene(line, id * 100 + number, number, rewards, Document.gameStoryMasters, Document.gameStoryChallengeMasters,
            new GameStoryMasterData
            {
                gameStoryEpisodeMasterId = id,
                unlockCharacterStoryMasterId = line.IntOption("opens"),
            });
    }

    /// <summary>
    /// The number serves both as the row's id and as the series by which scenes find their episode.
    /// Without "level=" the episode asks for character level 1.
    /// </summary>
    Action<SourceLine, int, List<string>> Character(SourceLine source)
    {
        var series = source.Int(2, "the number");
        draft.Add(Document.characterStoryEpisodeMasters, new CharacterStoryEpisodeMasterData
        {
            id = series,
            characterStoryEpisodeSeriesId = series,
            characterMasterId = draft.Id(source.Word(3, "the character"), source),
            type = Enum.TryParse(source.Word(4, "the type"), out CharacterStory.EpisodeType type) ? type : throw source.Fault("there is no such type"),
            title = source.NeededText,
            requiredCharacterLevel = source.IntOption("level") ?? 1,
        }, source);
        return (line, number, rewards) => Scene(line, series * 100 + number, number, rewards, Document.characterStoryMasters, Document.characterStoryChallengeMasters,
            new CharacterStoryMasterData { characterStoryEpisodeSeriesId = series });
    }

    Action<SourceLine, int, List<string>> Event(SourceLine source)
    {
        // This number makes the ids of the row and its scenes; "number=" changes only the place
        // shown in episodeNumber. Without "from=" or "to=", the words "ever" and "never" go to
        // SourceDate in place of a date.
        var id = source.Int(2, "the number");
        draft.Add(Document.eventStoryEpisodeMasters, new EventStoryEpisodeMasterData
        {
            id = id,
            episodeNumber = source.IntOption("number") ?? id,
            title = source.NeededText,
            imageId = source.IntOption("image") ?? id,
            eventMasterId = source.IntOption("event") ?? throw source.Fault("\"event=\" is missing"),
            difficultyType = Enum.TryParse(source.Word(3, "the difficulty"), out Models.Data.Story.DifficultyType hard) ? hard : throw source.Fault("there is no such difficulty"),
            startAt = SourceDate.Read(source.Option("from") ?? "ever", source),
            endAt = SourceDate.Read(source.Option("to") ?? "never", source),
        }, source);
        return (line, number, rewards) => Scene(line, id * 100 + number, number, rewards, Document.eventStoryMasters, Document.eventStoryChallengeMasters,
            new EventStoryMasterData
            {
                eventStoryEpisodeMasterId = id,
                isSpecial = line.Option("special") == "yes",
                unlockCharacterStoryMasterId = line.IntOption("opens"),
            });
    }

    /// <summary>
    /// The episode is no more than a number here. Faction, npc and time of publishing belong to
    /// each scene, so one episode can hold scenes of several factions; without "at=" the time is
    /// read from "-7".
    /// </summary>
    Action<SourceLine, int, List<string>> Faction(SourceLine source)
    {
        var id = source.Int(2, "the number");
        draft.Add(Document.factionStoryEpisodeMasters, new FactionStoryEpisodeMasterData { id = id, episodeNumber = id }, source);
        return (line, number, rewards) => Scene(line, id * 100 + number, number, rewards, Document.factionStoryMasters, Document.factionStoryChallengeMasters,
            new FactionStoryMasterData
            {
                factionStoryEpisodeMasterId = id,
                factionId = line.IntOption("faction") ?? throw line.Fault("\"faction=\" is missing"),
                npcId = draft.Id(line.Option("npc") ?? throw line.Fault("\"npc=\" is missing"), line),
                publishAt = SourceDate.Read(line.Option("at") ?? "-7", line),
            });
    }

    /// <summary>
    /// Works for all four kinds through the base types of their rows: the caller passes the lists
    /// to add to and a scene that already holds its link to the episode.
    /// </summary>
    void Scene<TScene, TGoal>(SourceLine line, int id, int number, List<string> rewards, List<TScene> scenes, List<TGoal> goals, TScene scene)
        where TScene : StoryMasterRow<TScene> where TGoal : ChallengeMasterRow<TGoal>, new()
    {
        scene.id = id;
        scene.scenarioNumber = number;
        scene.title = line.NeededText;
        scene.questId = line.IntOption("quest");
        scene.adventureScriptId = line.IntOption("script");
        scene.type = scene.questId is null ? Models.Data.Story.Type.Adv : Models.Data.Story.Type.Pve;
        // "boss=" is asked for only when there is a quest, so on a scene without one CheckOptions
        // reports it as meaningless.
        scene.enemyType = scene.questId is null ? null : line.Option("boss") == "yes" ? Models.Data.Story.EnemyType.Boss : Models.Data.Story.EnemyType.Normal;
        // Asked of every scene, even one without a quest, which uses just the first of the four.
        if (rewards.Count != 4)
            throw line.Fault("\"rewards\" with four rewards must stand before the scenes: three goals and all of them");
        var texts = Goals(scene.questId, line);
        // Goals that do not exist stay null: a scene without a quest has one text and fills only
        // the first place. For scene 203 with a quest, the goals get the ids 2031 to 2034, the
        // last for completing the others.
        int?[] ids = [null, null, null, null];
        for (var i = 0; i < texts.Length; i++)
        {
            var goal = new TGoal { id = id * 10 + i + 1, description = texts[i] };
            Rewards.Put(draft, goal, rewards[i], line);
            ids[i] = draft.Add(goals, goal, line).id;
        }
        (scene.firstChallengeMasterId, scene.secondChallengeMasterId, scene.thirdChallengeMasterId, scene.completeChallengeMasterId) =
            (ids[0], ids[1], ids[2], ids[3]);
        draft.Add(scenes, scene, line);
    }

    /// <summary>
    /// The order must match that of the rewards and of the four ids in Scene, because the three are
    /// joined by index alone.
    /// </summary>
    string[] Goals(int? questId, SourceLine line)
    {
        if (questId is not { } id)
            return ["最後まで読む"];
        var turns = draft.World.quests.Find(quest => quest.id == id)?.turnGoal ?? throw line.Fault($"there is no quest {id}");
        return ["勝利する", "誰も倒されずに勝利する", $"{turns}ターン以内に勝利する", "すべての目標を達成する"];
    }
}
