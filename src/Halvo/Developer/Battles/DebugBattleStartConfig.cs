using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Which battle a developer wants to see. The windows write into it; nothing of it is stored.</summary>
public sealed class DebugBattleStartConfig
{
    public readonly List<GameStoryMasterData> gameStoryMasterData = [];
    public readonly List<CharacterStoryMasterData> characterStoryMasterData = [];
    public readonly List<EventStoryMasterData> eventStoryMasterData = [];
    public readonly List<EventMasterData> eventMasterData = [];

    /// <summary>The characters that can be chosen, in the order of their ids in the other table.</summary>
    public readonly List<string> characterNameTable = [];
    public readonly List<int> characterMasterIdTable = [];

    /// <summary>The player's own and two allies; 0 where none is chosen.</summary>
    public readonly ListProperty<int> myCharacterMasterIds;
    public readonly ListProperty<int> enemyCharacterMasterIds;

    public Property<OrderSequence> orderSequence;

    /// <summary>Seconds in which others can join.</summary>
    public Property<float> joinWait;
    public Property<bool> autoEmoticonEnabled;
    public Property<bool> inInfiniteBattle;
    public Property<int?> storyCharacter;
    public Property<int?> storyEvent;

    /// <summary>0: any.</summary>
    public Property<int> pveEpisodeIndex;
    public Property<int> pveScenarioIndex;
    public Property<StoryType> pveStoryType;
    public Property<MultiUserRole> multiUserRole;

    /// <summary>0: as it comes.</summary>
    public Property<int> level;
    public Property<GearLevel> gearLevel;
    public Property<AutoPlayState> autoPlay;

    public DebugBattleStartConfig()
    {
        myCharacterMasterIds = new ListProperty<int>(OnChange) { 0, 0, 0 };
        enemyCharacterMasterIds = new ListProperty<int>(OnChange) { 0, 0, 0 };
        orderSequence = new(OrderSequence.First, OnChange);
        joinWait = new(0, OnChange);
        autoEmoticonEnabled = new(false, OnChange);
        inInfiniteBattle = new(false, OnChange);
        storyCharacter = new(null, OnChange);
        storyEvent = new(null, OnChange);
        pveEpisodeIndex = new(0, OnChange);
        pveScenarioIndex = new(1, OnChange);
        pveStoryType = new(StoryType.GameStory, OnChange);
        multiUserRole = new(MultiUserRole.A, OnChange);
        level = new(0, OnChange);
        gearLevel = new(GearLevel.Random, OnChange);
        autoPlay = new(AutoPlayState.Default, OnChange);
    }

    public enum OrderSequence { Random = 0, First = 1, Second = 2, Length = 3 }

    public enum StoryType { GameStory = 0, CharacterStory = 1, EventStory = 2 }

    public enum GearLevel { Random = 0, Max = 1 }

    /// <summary>One for each device of a test with six.</summary>
    public enum MultiUserRole { A = 0, B = 1, C = 2, D = 3, E = 4, F = 5 }

    public enum AutoPlayState { Default = 0, ForceFullAuto = 1, ForceManual = 2 }

    public Action? onChange { get; set; }

    void OnChange() => onChange?.Invoke();
}
