/*
 * Builds the developers' button row and drives what hangs on it: one renderer draws, one
 * DebugUiManager holds the controls. OnStart makes the renderer first, because the manager and the
 * positions depend on it, then fills three columns and hangs them into the menu. In each frame
 * OnUpdate moves the automatic player and the touch before the controls, and OnLateUpdate hands
 * the collected triangles to the camera. When that camera is gone, OnUpdate destroys the object,
 * and OnDestroy takes the parts down, the renderer last.
 */
using System;
using Engine;

namespace Halvo;

/// <summary>A row of buttons at the lower edge, each for a group of windows or screens. Frame times are always there.</summary>
public sealed class DeveloperOverlay : Component
{
    /// <summary>
    /// 3 * 20000 gives room for 60000 vertices and as many indices, below the renderer's limit of
    /// 65535. At six indices for a rectangle or letter, 10000 of them fit into a frame.
    /// </summary>
    const int TriangleCapacity = 20000;
    const float ItemWidth = 109, ItemHeight = 36, AutoPlayerWidth = 80, Edge = 8;

    static readonly Color32 ground = new(0, 0, 0, 232);

    [Layout] DebugUiManager uiManager = null!;

    readonly DebugUiMenu _menu = new(ItemWidth, ItemHeight, DebugUiMenu.Direction.Right, "Developer");
    DebugPrimitiveRenderer2D _renderer = null!;
    DebugUiButton _errorButton = null!;
    DebugTouch _touch = null!;

    public DebugUiManager manager => uiManager;

    public DebugAutoPlayer? player { get; private set; }

    protected override void OnStart()
    {
        _renderer = new DebugPrimitiveRenderer2D(Shader.Find("Debug/Text")!, Shader.Find("Debug/Textured")!, Font.Main!, Camera.Main!, TriangleCapacity);
        uiManager.Initialize(_renderer);
        SceneHUD.Init(uiManager);
        _errorButton = new DebugUiButton("エラー", ItemWidth, ItemHeight, false) { enabled = false, color = new Color32(160, 30, 20, 220) };
        // It collects from the start.
        var log = AddWindow(new LogStateWindow(uiManager, _errorButton));
        _errorButton.onClick = () => log.enabled = true;
        // On a screen 640 high the row begins at 640 - 36 - 8 = 596.
        var bottom = _renderer.referenceScreenHeight - ItemHeight - Edge;
        var states = Column();
        AddItem("ログ", states, () => Toggle(log));
        AddWindows(states, DeveloperMenu.States);
        _touch = new DebugTouch(uiManager);
        AddItem("キーの指", states, () => _touch.SetEnabled(!_touch.IsEnabled()));
        var battles = Column();
        AddWindows(battles, DeveloperMenu.Battles);
        AddItem("自動操縦", battles, static () => BattleWindows.Starter.isAutomatic ^= true);
        var screens = Column();
        foreach (var (name, open) in DeveloperMenu.Screens) AddItem(name, screens, open);
        foreach (var (name, column) in new[] { ("状態", states), ("バトル", battles), ("画面", screens) })
            if (column.height > 0) _menu.AddMenu(name, column, DebugUiMenu.Direction.Up);
        // Darken reaches only children that exist already, so it has to follow the filling of the
        // columns.
        uiManager.Add(Darken(_menu), Edge, bottom);
        uiManager.Add(_errorButton, _renderer.referenceScreenWidth - ItemWidth - AutoPlayerWidth - Edge, bottom);
        player = new DebugAutoPlayer(uiManager);
        var performance = new PerformanceWindow(null) { backgroundColor = ground };
        uiManager.Add(performance, _renderer.referenceScreenWidth - performance.width - Edge, bottom - performance.height - Edge);
    }

    /// <summary>The interface's camera may go with the root scene.</summary>
    protected override void OnUpdate()
    {
        if (_renderer.camera.IsGone()) Object.Destroy();
        else
        {
            player!.UpdatePerFrame(Time.Delta);
            _touch.UpdatePerFrame(Time.Delta);
            // An open column lies over the windows.
            _menu.SetAsLastSibling();
            uiManager.UpdatePerFrame(Time.Delta);
        }
    }

    protected override void OnLateUpdate()
    {
        // The renderer reads the camera's HalfHeight here, so the camera is checked once more.
        if (!_renderer.camera.IsGone()) _renderer.LateUpdate();
    }

    protected override void OnDestroy()
    {
        // These are still null if OnStart has not run.
        player?.Dispose();
        _touch?.SetEnabled(false);
        _touch?.Dispose();
        uiManager.RemoveAll();
        uiManager.Dispose();
        _renderer?.Dispose();
    }

    static DebugUiMenu Column() => new(ItemWidth, ItemHeight, DebugUiMenu.Direction.Up, "");

    /// <summary>The game must not shine through the labels.</summary>
    static DebugUiControl Darken(DebugUiControl menu)
    {
        foreach (var child in menu.EnumerateChildren())
            if (child is DebugUiButton button) button.color = Color32.Black;
            else Darken(child);
        return menu;
    }

    /// <summary>A choice closes the column.</summary>
    void AddItem(string name, DebugUiMenu column, Action open) => column.AddItem(name, () =>
    {
        _menu.CloseSubMenus();
        open();
    });

    void AddWindows(DebugUiMenu column, (string Name, Func<DebugUiManager, DebugUiWindow?> Make)[] windows)
    {
        foreach (var (name, make) in windows)
        {
            // Each button's closure keeps its own variable: the first click makes the window,
            // later ones only toggle it. If make gives null, nothing is stored and the next click
            // tries again.
            DebugUiWindow? window = null;
            AddItem(name, column, () =>
            {
                if (window == null && make(uiManager) is { } made) window = AddWindow(made);
                // AddWindow leaves a new window disabled, so this toggle opens it on the first
                // click.
                if (window != null) Toggle(window);
            });
        }
    }

    DebugUiWindow AddWindow(DebugUiWindow window)
    {
        (window.enabled, window.backgroundColor) = (false, ground);
        // Centred, but not left of the edge: on a width of 1136, a window 400 wide begins at 368
        // and one 1200 wide at 8.
        uiManager.Add(window, MathF.Max(Edge, (_renderer.referenceScreenWidth - window.width) / 2), Edge);
        return window;
    }

    static void Toggle(DebugUiWindow window)
    {
        window.ToggleEnabled();
        window.SetAsLastSibling();
    }
}
