/*
 * The common base of the windows that edit a DebugBattleStartConfig. Derived constructors add
 * their controls with the helpers here, then their Initialize fills the lists and calls
 * OnChangeConfig to show the current values. From then on a control writes to the settings, the
 * settings call OnChangeConfig, and that brings all controls in line, with Refresh doing those of
 * the derived window. The flag _ignoreCallback breaks this circle.
 */
using System;
using System.Collections.Generic;

namespace Halvo;

/// <summary>Shows a battle's settings and writes every change into them at once. A change from elsewhere moves its controls.</summary>
public abstract class DebugBattleWindow : DebugUiWindow
{
    const float LabelWidth = 250, RowHeight = 50, LabelSize = 40, CaptionSize = 12, CaptionHeight = 14;

    readonly float _width;
    /// <summary>
    /// Each drop-down list with the place in the settings that it stands for, so that it can be
    /// filled and moved later.
    /// </summary>
    readonly List<(DebugUiDropDownList<int?> List, ListProperty<int> Ids, int Place)> _rows = [];
    /// <summary>
    /// Null in a window that never calls AddGearLevel, hence the null checks in OnChangeConfig.
    /// </summary>
    DebugUiToggle? _gearLevelRandom, _gearLevelMax;
    bool _ignoreCallback;

    protected DebugBattleWindow(DebugUiManager manager, string title, DebugBattleStartConfig config, float width, float height) : base(manager, title)
    {
        (this.manager, this.config, _width) = (manager, config, width);
        SetSize(width, height);
    }

    protected DebugUiManager manager { get; }

    protected DebugBattleStartConfig config { get; }

    /// <summary>Brings every control in line with the settings. What they write back meanwhile moves nothing.</summary>
    public void OnChangeConfig()
    {
        // Moving a control can write its value back and so lead here again. Without this return,
        // that would go round without end.
        if (_ignoreCallback) return;
        _ignoreCallback = true;
        foreach (var (list, ids, place) in _rows) list.SelectByValue(ids[place]);
        if (config.gearLevel.value == DebugBattleStartConfig.GearLevel.Max) _gearLevelMax?.SetOn();
        else _gearLevelRandom?.SetOn();
        Refresh();
        _ignoreCallback = false;
    }

    public override void Dispose()
    {
        // The settings live on in the starter and would otherwise keep calling a window that is
        // gone.
        config.onChange -= OnChangeConfig;
        base.Dispose();
    }

    /// <summary>
    /// Called with the callbacks ignored, so it may set controls freely. Call OnChangeConfig
    /// instead of this.
    /// </summary>
    protected abstract void Refresh();

    /// <summary>Several settings change together: the controls follow when all are written.</summary>
    protected void Write(Action work)
    {
        // Calls can be nested. The inner one puts the flag back as it found it, up, so its
        // OnChangeConfig returns at once and only the outermost brings the controls in line.
        var wasIgnored = _ignoreCallback;
        _ignoreCallback = true;
        work();
        _ignoreCallback = wasIgnored;
        OnChangeConfig();
    }

    protected void AddCharacterRow(string label, ListProperty<int> ids, int place)
    {
        AddChildAuto(new DebugUiText(label, LabelSize, LabelWidth, RowHeight, false, false));
        var list = new DebugUiDropDownList<int?>(manager, "now loading...", _width - LabelWidth, RowHeight, 3, "Test");
        list.onChange = (_, id) =>
        {
            // A list without a choice gives null, and then the id from before stays.
            if (id is { } chosen) ids[place] = chosen;
        };
        AddChildAuto(list);
        _rows.Add((list, ids, place));
        BreakLine();
    }

    protected void FillRows(List<string> names, List<int> ids)
    {
        foreach (var (list, _, _) in _rows) Fill(list, names, ids, 0);
    }

    /// <summary>
    /// Starts at the given index: 0 takes every entry, 1 leaves out the one for id 0. Both lists
    /// need the same order. Nothing is selected while filling, so the settings stay as they are.
    /// </summary>
    protected static void Fill(DebugUiDropDownList<int?> list, List<string> names, List<int> ids, int first)
    {
        list.Clear();
        for (var i = first; i < names.Count; i++) list.AddValue(names[i], ids[i], select: false);
    }

    protected void AddPanel(string caption, float captionWidth, params ReadOnlySpan<DebugUiControl> controls) => AddPanel(caption, CaptionSize, captionWidth, CaptionHeight, true, controls);

    protected void AddPanel(string caption, float captionSize, float captionWidth, float captionHeight, bool hasGround, params ReadOnlySpan<DebugUiControl> controls)
    {
        var panel = new DebugUiPanel(DebugUiPanel.Unbounded, DebugUiPanel.Unbounded, true, hasGround, false);
        panel.AddChildAuto(new DebugUiText(caption, captionSize, captionWidth, captionHeight, false, false));
        panel.BreakLine();
        foreach (var control in controls) panel.AddChildAuto(control);
        // The panel is made without bounds and can take its size only when all its controls are
        // in.
        panel.AdjustSize();
        AddChildAuto(panel);
    }

    protected void AddGearLevel()
    {
        var group = new DebugUiToggleGroup();
        _gearLevelRandom = new DebugUiToggle("ランダム", 120, 64, group, false) { onChangeToOn = () => config.gearLevel.value = DebugBattleStartConfig.GearLevel.Random };
        _gearLevelMax = new DebugUiToggle("マックス", 120, 64, group, false) { onChangeToOn = () => config.gearLevel.value = DebugBattleStartConfig.GearLevel.Max };
        AddPanel("ギアレベル", 120, _gearLevelRandom, _gearLevelMax);
    }

    protected DebugUiToggle AddSwitch(string text, Action<bool> write)
    {
        var toggle = new DebugUiToggle(text, 120, 64, null, false) { onChange = write };
        AddChildAuto(toggle);
        return toggle;
    }

    /// <summary>
    /// Toggle only flips, so it is called just when the state differs; otherwise it would leave the
    /// wanted state.
    /// </summary>
    protected static void Set(DebugUiToggle toggle, bool on)
    {
        if (toggle.on != on) toggle.Toggle();
    }
}
