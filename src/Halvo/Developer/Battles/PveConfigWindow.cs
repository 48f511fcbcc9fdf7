/*
 * The window for a quest, which is picked by kind of story, episode and scenario and played with
 * any party. Game Story, the character list and the event list exclude each other, though they
 * share no toggle group: OnGameStoryOn, OnGameStoryChange and Choose keep that rule by hand. Their
 * changes go into the settings, and Refresh then brings the controls and the title of the chosen
 * scenario in line.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A quest with any party.</summary>
public sealed class PveConfigWindow : DebugBattleWindow
{
    readonly DebugUiText _storyDetailText = new("", 18, 300, 20, false, false);
    readonly DebugUiNumberInput _episodeInput, _scenarioInput, _charaLevelInput;
    readonly DebugUiToggle _gameStoryToggle, _inInfiniteBattleToggle;
    readonly DebugUiDropDownList<int?> _characterStoryList, _eventStoryList;
    readonly DebugUiToggle[] _autoPlayToggles;
    readonly DebugUiButton _startButton = new("Start", 200, 50, false);
    /// <summary>
    /// True while Choose empties the other list, whose own callback then runs inside the first one.
    /// </summary>
    bool _isClearing;

    public PveConfigWindow(DebugUiManager manager, DebugBattleStartConfig config, float width, float height) : base(manager, "PveConfig", config, width, height)
    {
        foreach (var (place, label) in new[] { "自キャラ", "味方1", "味方2" }.Index()) AddCharacterRow(label, config.myCharacterMasterIds, place);
        AddChildAuto(_storyDetailText);
        BreakLine();
        _episodeInput = new DebugUiNumberInput(2, 0, 50) { onUpdate = value => config.pveEpisodeIndex.value = value };
        AddPanel("エピソード", 70, _episodeInput);
        _scenarioInput = new DebugUiNumberInput(3, 0, 50) { onUpdate = value => config.pveScenarioIndex.value = value };
        AddPanel("シナリオ", 100, _scenarioInput);
        // Made without a group, since two of the three choices are lists. OnGameStoryChange does
        // what a group would.
        _gameStoryToggle = new DebugUiToggle("Game Story", 110, 50, null, false) { onChangeToOn = OnGameStoryOn, onChange = OnGameStoryChange };
        _characterStoryList = new DebugUiDropDownList<int?>(manager, "Character Story", 350, 50, 1, "") { selectionPanelHeight = 250, onChange = OnCharacterStory };
        _eventStoryList = new DebugUiDropDownList<int?>(manager, "Event Story", 350, 50, 1, "") { selectionPanelHeight = 250, onChange = OnEventStory };
        AddPanel("ストーリー", 100, _gameStoryToggle, _characterStoryList, _eventStoryList);
        BreakLine();
        _charaLevelInput = new DebugUiNumberInput(2, 1, 50) { onUpdate = value => config.level.value = value };
        AddPanel("レベル", 60, _charaLevelInput);
        AddGearLevel();
        _inInfiniteBattleToggle = AddSwitch("無限バトル", on => config.inInfiniteBattle.value = on);
        var group = new DebugUiToggleGroup();
        // The labels follow the order of AutoPlayState, as the index is cast to it and Refresh
        // uses the value as an index.
        _autoPlayToggles = [.. new[] { "いつも通り", "常にフルオート", "常にマニュアル" }.Select((text, state) =>
            new DebugUiToggle(text, 120, 64, group, false) { onChange = _ => config.autoPlay.value = (DebugBattleStartConfig.AutoPlayState)state })];
        AddPanel("フルオート", 120, _autoPlayToggles);
        BreakLine();
        AddChildAuto(_startButton);
    }

    public Action onClickStart
    {
        set => _startButton.onClick = value;
    }

    /// <summary>Once the tables of the settings are filled.</summary>
    public void Initialize()
    {
        FillRows(config.characterNameTable, config.characterMasterIdTable);
        // Starts at 1 to leave out the entry for id 0, which is no character and so has no story.
        Fill(_characterStoryList, config.characterNameTable, config.characterMasterIdTable, 1);
        _eventStoryList.Clear();
        foreach (var row in config.eventMasterData) _eventStoryList.AddValue(row.name, row.id, select: false);
        // Last, so that the chosen characters and story are found in the filled lists.
        OnChangeConfig();
    }

    public void UpdateStoryDetail()
    {
        var (episode, scenario) = (config.pveEpisodeIndex.value, config.pveScenarioIndex.value);
        // A title needs both numbers; if either is 0, the text says that it is random. Of several
        // rows with the same scenario number the last one gives the title, and with no match the
        // text is empty.
        _storyDetailText.text = episode == 0 || scenario == 0 ? "ランダム" : Find(episode).LastOrDefault(row => row.scenarioNumber == scenario)?.title ?? "";
    }

    protected override void Refresh()
    {
        UpdateStoryDetail();
        (_episodeInput.value, _scenarioInput.value) = (config.pveEpisodeIndex, config.pveScenarioIndex);
        // Only the control of the current kind is set. The callbacks it causes clear the others.
        if (config.pveStoryType.value == DebugBattleStartConfig.StoryType.EventStory) _eventStoryList.SelectByValue(config.storyEvent);
        else if (config.pveStoryType.value == DebugBattleStartConfig.StoryType.CharacterStory) _characterStoryList.SelectByValue(config.storyCharacter);
        else _gameStoryToggle.SetOn();
        _charaLevelInput.value = config.level;
        Set(_inInfiniteBattleToggle, config.inInfiniteBattle);
        _autoPlayToggles[(int)config.autoPlay.value].SetOn();
    }

    /// <summary>
    /// Puts together the same ids that DebugBattleStarter.IsWanted takes apart: event 12 and
    /// episode 3 give 123, character 7 and episode 5 give 705. For events this holds with episodes
    /// up to 9. An event story without a chosen event finds nothing.
    /// </summary>
    IEnumerable<StoryMaster> Find(int episode) => config.pveStoryType.value switch
    {
        DebugBattleStartConfig.StoryType.EventStory when config.storyEvent.value is { } id => config.eventStoryMasterData.Where(row => row.eventStoryEpisodeMasterId == id * 10 + episode),
        DebugBattleStartConfig.StoryType.EventStory => [],
        DebugBattleStartConfig.StoryType.CharacterStory => config.characterStoryMasterData.Where(row => row.characterStoryEpisodeSeriesId == (config.storyCharacter.value ?? 0) * 100 + episode),
        _ => config.gameStoryMasterData.Where(row => row.gameStoryEpisodeMasterId == episode),
    };

    void OnGameStoryOn()
    {
        // The kind is written before the lists are emptied, because each change can refresh the
        // window and Refresh goes by the kind.
        config.pveStoryType.value = DebugBattleStartConfig.StoryType.GameStory;
        _characterStoryList.Select(-1);
        _eventStoryList.Select(-1);
    }

    /// <summary>One kind of story is always chosen.</summary>
    void OnGameStoryChange(bool on)
    {
        // Switching it off with nothing chosen in either list would leave no kind of story, so it
        // is switched on again.
        if (!on && _characterStoryList.value == null && _eventStoryList.value == null) _gameStoryToggle.Toggle();
    }

    void OnCharacterStory(int index, int? character) => Choose(index, _eventStoryList, () =>
    {
        config.storyCharacter.value = character;
        // A null comes when the list is emptied. It clears the character but leaves the kind,
        // which belongs to whatever was chosen instead.
        if (character != null) config.pveStoryType.value = DebugBattleStartConfig.StoryType.CharacterStory;
    });

    void OnEventStory(int index, int? story) => Choose(index, _characterStoryList, () =>
    {
        config.storyEvent.value = story;
        if (story != null) config.pveStoryType.value = DebugBattleStartConfig.StoryType.EventStory;
    });

    /// <summary>The other list loses its choice, and must not take this one with it.</summary>
    void Choose(int index, DebugUiDropDownList<int?> other, Action write) => Write(() =>
    {
        // Only a real choice switches Game Story off; emptying a list, with index -1, must not.
        if (index != -1 && _gameStoryToggle.on) _gameStoryToggle.Toggle();
        if (!_isClearing)
        {
            _isClearing = true;
            other.Select(-1);
            _isClearing = false;
        }
        write();
    });
}
