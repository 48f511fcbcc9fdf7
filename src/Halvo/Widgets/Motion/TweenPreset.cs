using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Ready-made entrances, exits and loops, to be named in layouts: <c>onEnable="SpringAnimation"</c>.</summary>
public partial class TweenPreset : BaseScript
{
    public const float f30 = 1 / 30f;
    public const float f60 = 1 / 60f;

    protected const float _durationSuperShort = 0.04f;
    protected const float _durationVeryShort = 0.1f;
    protected const float _durationShort = 0.17f;
    protected const float _durationMedium = 0.5f;

    public static readonly Color whiteClear = Color.White.WithAlpha(0);

    Vector2 origin;
    Vector2 size;
    CanvasGroup group = null!;
    Tween? tween;
    Sequence? loop;

    [Layout] public EventHook onEnable { get; set; } = new();

    [Layout]
    public void HideNow()
    {
        KillTween(true);
        group.Alpha = 0;
    }

    [Layout]
    public void ShowNow()
    {
        KillTween(true);
        group.Alpha = 1;
    }

    [Layout]
    public void KillTween(bool complete)
    {
        var (moving, looping) = (tween, loop);
        (tween, loop) = (null, null);
        if (complete) moving?.Finish();
        else moving?.Kill();
        looping?.Finish();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        (origin, size) = (Rect.AnchoredPosition, Rect.Size);
        group = Object.GetOrAdd<CanvasGroup>();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        onEnable.Raise();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        KillTween(true);
    }

    void Start(Tween started, Action? callback)
    {
        tween = started;
        if (callback != null) started.OnComplete(callback);
    }

    void StartLoop(Sequence started, LoopKind kind = LoopKind.Restart) => loop = started.Loops(kind: kind);
}
