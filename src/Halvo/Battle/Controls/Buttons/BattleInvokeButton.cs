using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Lies over everybody whom the chosen skill can reach. The first tap aims at him, the next one uses it. Red to strike, green to help.</summary>
public sealed class BattleInvokeButton : AfterEffectsStateMachine, IUiComponent, IPointerClick, IOverAvatarUi
{
    [Layout] RaycastTarget2D? raycastTarget = null;

    /// <summary>Where the name and the hit points of the character go while the button covers their own place.</summary>
    [Layout] SceneObject[] nameRoots = [];

    [Layout] SceneObject[] hpGaugeRoots = [];
    [Layout] Text[] actionTexts = [];
    [Layout] Image[] actionGuides = [];
    [Layout] Image[] actionBases = [];
    [Layout] Look attackLook = new();
    [Layout] Look supportLook = new();

    BattleGamePlayer? _player;

    public enum Label { Attack = 0, Support = 1 }

    public object? owner { get; set; }

    public SceneObject sceneObject => Object;

    public bool leftAllowed => true;

    public bool rightAllowed => true;

    public bool xOffsetEnabled => false;

    /// <summary>A closing button is still seen until it has closed.</summary>
    public bool visible => currentName is { } name && (!IsClosing(name) || currentAnimation!.isPlaying);

    /// <summary>The next tap uses the skill on him.</summary>
    public bool isAimedAt => currentName is "selectToAction" or "action" or "actionEnd";

    public void Setup()
    {
        Initialize();
        AddAutoTransition("selectStart", "select");
        AddAutoTransition("selectToAction", "action");
        AddAutoTransition("actionToSelect", "select");
        SetRaycast();
    }

    public void SetPlayer(BattleGamePlayer player) => _player = player;

    /// <param name="forInvoke">One tap uses the skill; else he can be aimed at.</param>
    public void Show(bool forInvoke, Label label)
    {
        var next = (currentName, forInvoke) switch
        {
            ("selectStart" or "actionToSelect", false) or ("select", false) or ("selectToAction" or "action", true) => null,
            ("selectStart" or "actionToSelect", true) => "action",
            ("select", true) => "selectToAction",
            ("selectToAction", false) => "select",
            ("action", false) => "actionToSelect",
            ("actionEnd" or "selectEnd", false) => "select",
            (_, true) => "action",
            _ => "selectStart",
        };
        if (next != null) Move(next);
        Dress(label);
    }

    public void Hide()
    {
        if (currentName is { } name && !IsClosing(name)) Move("selectEnd");
    }

    public void OnPointerClick(Pointer pointer)
    {
        var next = currentName switch
        {
            "selectToAction" or "action" => "actionEnd",
            "actionToSelect" => "action",
            "select" => "selectToAction",
            "selectStart" => "select",
            _ => null,
        };
        if (next == null) return;
        Move(next);
        _player?.OnInvokeButtonClick(pointer.Position);
    }

    public void Move(string name)
    {
        RequestMove(name, waitLoopOrEnd: false);
        SetRaycast();
    }

    public void SetRaycast()
    {
        if (raycastTarget != null) raycastTarget.Enabled = currentName is { } name && !IsClosing(name);
    }

    public bool IsClickable() => raycastTarget is { Enabled: true };

    public Vector3 GetWorldPosition() => MathUtil.GetCenterWorldPosition(raycastTarget!.Rect);

    public SceneObject? GetActiveNameRoot() => FindActive(nameRoots);

    public SceneObject? GetActiveHpGaugeRoot() => FindActive(hpGaugeRoots);

    public void SetDirection(bool isLeft) { }

    static bool IsClosing(string name) => name is "actionEnd" or "selectEnd";

    static SceneObject? FindActive(SceneObject[] roots) => Array.Find(roots, static root => !root.IsGone() && root.ActiveInHierarchy);

    void Dress(Label label)
    {
        var look = label == Label.Attack ? attackLook : supportLook;
        foreach (var guide in actionGuides) guide.ReplaceSprite(look.guide);
        foreach (var plate in actionBases) plate.ReplaceSprite(look.plate);
        foreach (var text in actionTexts)
        {
            text.Value = look.text;
            (text.Color, text.OutlineColor) = (look.textColor, look.outlineColor);
        }
    }

    public sealed class Look
    {
        [Layout] public Sprite? guide = null;
        [Layout] public Sprite? plate = null;
        [Layout] public string text = "";
        [Layout] public Color textColor = Color.White;
        [Layout] public Color outlineColor = Color.Black;
    }
}
