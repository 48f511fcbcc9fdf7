/*
 * Collects developer buttons anew in each frame and shows them as named groups, side by side, on a
 * debug UI root. Init hands over the debug UI and creates the root; from then on OnUpdate resets
 * the groups, calls OnHUD on the active screens and places the groups that were declared. A screen
 * answers through the static calls, which work on the one instance and its current group:
 * BeginGroup finds or takes a group, Button declares into it and EndGroup lets it go. Groups stay
 * in a pool, where a disabled panel marks a free one.
 */
using System.Collections.Generic;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>
/// The buttons that screens declare for developers: every active screen is asked in every frame and answers between <see cref="BeginGroup"/>
/// and <see cref="EndGroup"/>. F1, or a long press on the upper left corner, shows and hides them. Until <see cref="Init"/> nobody is asked.
/// </summary>
public sealed class SceneHUD : Component
{
    const double PressDuration = 0.5;

    static SceneHUD? _instance;

    readonly List<string> _groupNames = new(20);
    readonly List<HudGroup> _hud = new(10);
    SceneManager? _sceneManager;
    DebugUiControl? _root;
    DebugUiManager? _debugUi;
    HudGroup? _currentGroup;
    bool _detectShowHideTrigger;
    double _tapEnd;

    static SceneHUD() => EngineHost.Reset += static () => _instance = null;

    public static SceneHUD instance => _instance.OrNull() ?? (_instance = Create());

    /// <summary>From now on the screens' buttons are there, below all windows.</summary>
    public static void Init(DebugUiManager debugUi)
    {
        var hud = instance;
        (hud._debugUi, hud._root) = (debugUi, new DebugUiControl(""));
        debugUi.Add(hud._root, 0, 0);
        // Does nothing without a parent, so it has to follow Add.
        hud._root.SetAsFirstSibling();
        // The old groups hang on the former root, so the pool starts empty and new groups are made
        // below the new root.
        hud._groupNames.Clear();
        hud._hud.Clear();
        hud._currentGroup = null;
    }

    public static void BeginGroup(string groupName) => instance.Begin(groupName);

    public static void EndGroup() => instance._currentGroup = null;

    /// <returns>True once after the button was tapped.</returns>
    public static bool Button(string label) => Button(label, Color32.Black);

    public static bool Button(string label, Color32 color)
    {
        var group = instance._currentGroup;
        Debug.Assert(group != null, "No group is open.");
        return group != null && group.panel.Button(label, color);
    }

    /// <summary>
    /// A button whose tap is dropped; it still takes a place in the order of the group's buttons.
    /// </summary>
    public static void Label(string label) => Button(label);

    public static void Label(string label, Color32 color) => Button(label, color);

    public static void SetHUDActive(bool isActive)
    {
        // Ends a long press under way, so that one press switches once and not again in the frames
        // that follow.
        instance._detectShowHideTrigger = false;
        if (instance._root is { } root) root.enabled = isActive;
    }

    public static void Show() => SetHUDActive(true);

    public static void Hide() => SetHUDActive(false);

    protected override void OnUpdate()
    {
        if (_root == null || _debugUi.IsGone() || _debugUi.IsDisposed) return;
        CheckShowHide();
        // Must come before the screens are asked: a group still reset afterwards was not declared
        // in this frame and stays hidden.
        foreach (var group in _hud) group.Reset();
        _sceneManager ??= Managers.Get<SceneManager>();
        foreach (var screen in _sceneManager.EnumerateActiveScenes()) screen.OnHUD();
        Place();
    }

    static SceneHUD Create()
    {
        var made = new SceneObject(nameof(SceneHUD)).Add<SceneHUD>();
        World.KeepAlive(made.Object);
        return made;
    }

    void Begin(string groupName)
    {
        if (_currentGroup?.panel.text != groupName) _currentGroup = Find(groupName) ?? Take(groupName);
        // A group opened twice in one frame is no longer reset the second time, so its new buttons
        // follow the earlier ones.
        if (_currentGroup.isReset) _currentGroup.Enable();
    }

    HudGroup? Find(string groupName)
    {
        foreach (var group in _hud)
            if (group.panel.text == groupName) return group;
        return null;
    }

    /// <summary>One that no screen has asked for in this frame, or a new one.</summary>
    HudGroup Take(string groupName)
    {
        if (!_groupNames.Contains(groupName)) _groupNames.Add(groupName);
        var group = _hud.Find(static group => group.isReset);
        if (group == null)
        {
            group = new HudGroup(new DebugUiSceneHUD(_debugUi!, ""));
            _root!.AddChild(group.panel, 0, 0);
            _hud.Add(group);
        }
        else
        {
            // The panel may have been opened under another name, so it starts collapsed.
            group.Enable();
            group.panel.Collapse();
        }
        group.panel.text = groupName;
        return group;
    }

    /// <summary>Side by side, in the order in which their names came up first.</summary>
    void Place()
    {
        var place = 0;
        // With A, B and C known and B not declared, A stands at 0 and C at 110.
        foreach (var name in _groupNames)
            if (Find(name) is { isReset: false } group) group.panel.SetLocalPosition(DebugUiSceneHUD.ItemWidth * place++, 0);
    }

    void CheckShowHide()
    {
        if (Keyboard.IsPressed(Key.F1)) SetHUDActive(!_root!.enabled);
        // Y counts from the bottom. On a screen of 1920 by 1080 the corner is x below 480 and y
        // above 810; the press must begin there and still be there when the time is up.
        var isInCorner = Pointers.Position.X < Screen.Width / 4f && Pointers.Position.Y > Screen.Height * 3 / 4f;
        if (Pointers.IsPressed) (_detectShowHideTrigger, _tapEnd) = (isInCorner, Time.UnscaledNow + PressDuration);
        if (_detectShowHideTrigger && Pointers.IsHeld && isInCorner && Time.UnscaledNow > _tapEnd) SetHUDActive(!_root!.enabled);
    }

    sealed class HudGroup(DebugUiSceneHUD panel)
    {
        public DebugUiSceneHUD panel { get; } = panel;

        public bool isReset => !panel.enabled;

        public void Reset()
        {
            panel.enabled = false;
            panel.Reset();
        }

        public void Enable()
        {
            panel.enabled = true;
            panel.Reuse();
        }
    }
}
