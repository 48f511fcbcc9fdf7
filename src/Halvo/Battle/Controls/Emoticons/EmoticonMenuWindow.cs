/*
 * Holds one menu on its own canvas and moves it each frame to the screen position of a tracked
 * object. Setup makes the menu and must come before Show, which hands it the words and begins the
 * tracking. UpdatePerFrame places the menu first and then lets it run, the latter while the canvas
 * is enabled. Hide drops the tracked object but keeps the menu for the next Show.
 */
using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Carries the menu of short words above a battle and keeps it at its place among the controls.</summary>
public sealed class EmoticonMenuWindow : SceneRoot, IPerFrameUpdatableComponent
{
    [Layout] Canvas canvas = null!;
    [Layout] UiRect? root = null;
    [Layout] BattleEmoticonMenu menuTemplate = null!;

    Placement? _trackingTransform;
    Camera _camera2d = null!;
    /// <summary>
    /// Kept apart from canvas.Enabled because OnCreate turns the canvas off and StartScene sets it
    /// from this field; so a Show made before the scene starts is not lost.
    /// </summary>
    bool _show;

    /// <summary>Also where the player's own words appear once he is out.</summary>
    public BattleEmoticonMenu? menu { get; private set; }

    public SceneObject sceneObject => Object;

    public bool IsDisposed => root == null;

    public override bool isIgnoredBackButtonTarget => true;

    /// <param name="onClick">Gets the name of what was chosen.</param>
    public void Setup(Camera camera2d, Action<string> onClick)
    {
        _camera2d = camera2d;
        menu = SceneObject.Instantiate(menuTemplate, root!.Object);
        menu.Object.Active = true;
        menu.Setup(onClick, null);
    }

    public void Show(int sortingOrder, Placement trackingTransform, IEnumerable<EmoticonType> types, BattleEmoticonMenu.Style style)
    {
        _show = true;
        canvas.Order = sortingOrder;
        canvas.Enabled = true;
        _trackingTransform = trackingTransform;
        menu!.SetStyle(style, types);
    }

    public void Hide()
    {
        _show = canvas.Enabled = false;
        _trackingTransform = null;
    }

    public void UpdatePerFrame(float deltaTime)
    {
        // The tracked object may be gone before Hide is called; the menu then stays at its last
        // place.
        if (_trackingTransform is { } tracked && !tracked.Object.IsGone())
        {
            var screen = _camera2d.WorldToScreen(tracked.Position);
            if (root!.ScreenToLocal(new(screen.X, screen.Y), _camera2d, out var local)) menu!.rectTransform.AnchoredPosition = local;
        }
        if (canvas.Enabled) PerFrameUpdatable.UpdatePerFrame(menu, deltaTime);
    }

    public override void StartScene()
    {
        base.StartScene();
        canvas.Enabled = _show;
    }

    public void Dispose()
    {
        // Marks the window as disposed, which keeps OnDestroy from doing all this a second time.
        root = null;
        if (menu == null) return;
        menu.Dispose();
        menu.Object.Destroy();
        menu = null;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        canvas.Enabled = false;
    }

    protected override void OnDestroy()
    {
        if (!IsDisposed) Dispose();
        base.OnDestroy();
    }
}
