/*
 * The window for a battle against computer players and whoever joins in time. Its constructor lays
 * out six character rows, the order of turns, the waiting time and some switches, each writing
 * straight into the shared settings. Initialize must follow, since the rows have no entries before
 * it. The start button does only what onClickStart was given.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo;

/// <summary>A battle between players, three against three.</summary>
public sealed class GvgConfigWindow : DebugBattleWindow
{
    readonly DebugUiToggle[] _orderSequenceButtons;
    readonly DebugUiSlider _joinWaitSlider = new(" ", 0, 64, 200, 50, DebugUiGauge.Mode.Float);
    readonly DebugUiToggle _emoticonToggle, _inInfiniteBattleToggle;
    readonly DebugUiButton _startButton = new("Start", 200, 50, false);

    public GvgConfigWindow(DebugUiManager manager, DebugBattleStartConfig config, float originalWidth, float originalHeight) : base(manager, "GvgConfig", config, originalWidth, originalHeight)
    {
        // The place in each row is the index in the list of ids, so both sides need at least three
        // entries.
        foreach (var (place, label) in new[] { "自キャラ", "味方1", "味方2" }.Index()) AddCharacterRow(label, config.myCharacterMasterIds, place);
        foreach (var (place, label) in new[] { "敵1", "敵2", "敵3" }.Index()) AddCharacterRow(label, config.enemyCharacterMasterIds, place);
        var group = new DebugUiToggleGroup();
        // The labels stand in the order of the enum's values, because the index is cast to it. The
        // third button, index 2, writes Second.
        _orderSequenceButtons = [.. new[] { "ランダム", "先攻", "後攻" }.Select((text, order) =>
            new DebugUiToggle(text, 80, 50, group, false) { onChangeToOn = () => config.orderSequence.value = (DebugBattleStartConfig.OrderSequence)order })];
        AddPanel("先攻・後攻", 12, 200, 14, false, _orderSequenceButtons);
        // Written when the drag ends, so the settings don't change with every small move.
        _joinWaitSlider.onDragEnd = () => config.joinWait.value = _joinWaitSlider.value;
        AddPanel("待ち合わせ時間", 200, _joinWaitSlider);
        AddGearLevel();
        _emoticonToggle = AddSwitch("エモチコン", on => config.autoEmoticonEnabled.value = on);
        _inInfiniteBattleToggle = AddSwitch("無限バトル", on => config.inInfiniteBattle.value = on);
        BreakLine();
        AddChildAuto(_startButton);
    }

    public Action onClickStart
    {
        set => _startButton.onClick = value;
    }

    public void Initialize(List<string> characterNameList, List<int> characterMasterIdList)
    {
        FillRows(characterNameList, characterMasterIdList);
        // Comes after the filling, as a list can select an id only once it holds it.
        OnChangeConfig();
    }

    protected override void Refresh()
    {
        // The reverse of the cast in the constructor. Length, 3, has no button and must not be
        // set.
        _orderSequenceButtons[(int)config.orderSequence.value].SetOn();
        _joinWaitSlider.value = config.joinWait;
        Set(_emoticonToggle, config.autoEmoticonEnabled);
        Set(_inInfiniteBattleToggle, config.inInfiniteBattle);
    }
}
