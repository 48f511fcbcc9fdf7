/*
 * The window for a test in which several devices each play one role in the same battle. It edits
 * the player's three characters, the role and the gear level, and has one start button for each
 * kind of battle. As in the other windows, Initialize fills the rows and then shows the current
 * settings.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo;

/// <summary>One of up to six programs that fight one battle by themselves.</summary>
public sealed class MultiBattleConfigWindow : DebugBattleWindow
{
    readonly DebugUiToggle[] _roleButtons;
    readonly DebugUiButton _startButtonGvg = new("Start GvG", 400, 80, false), _startButtonArena = new("Start Arena", 400, 80, false);

    public MultiBattleConfigWindow(DebugUiManager manager, DebugBattleStartConfig config, float originalWidth, float originalHeight)
        : base(manager, "端末6台でバトル自動テストを実行", config, originalWidth, originalHeight)
    {
        // All three rows are the player's own here, and StartTest sends all three.
        foreach (var (place, label) in new[] { "自キャラ1", "自キャラ2", "自キャラ3" }.Index()) AddCharacterRow(label, config.myCharacterMasterIds, place);
        var group = new DebugUiToggleGroup();
        // GetValues gives the roles in ascending order, A to F as 0 to 5, so a button's index
        // equals its role's value. Refresh relies on that.
        _roleButtons = [.. Enum.GetValues<DebugBattleStartConfig.MultiUserRole>().Select(role =>
            new DebugUiToggle(role.ToString(), 100, 60, group, false) { onChangeToOn = () => config.multiUserRole.value = role })];
        AddPanel("役割 (端末間で重複しないように選択してください)", 21, 600, 23, false, _roleButtons);
        BreakLine();
        AddGearLevel();
        BreakLine();
        AddChildAuto(_startButtonGvg);
        AddChildAuto(_startButtonArena);
    }

    public Action onClickStartGvg
    {
        set => _startButtonGvg.onClick = value;
    }

    public Action onClickStartArena
    {
        set => _startButtonArena.onClick = value;
    }

    public void Initialize(List<string> characterNameList, List<int> characterMasterIdList)
    {
        FillRows(characterNameList, characterMasterIdList);
        // Shows the role and characters already in the settings, which another window may have
        // set.
        OnChangeConfig();
    }

    protected override void Refresh() => _roleButtons[(int)config.multiUserRole.value].SetOn();
}
