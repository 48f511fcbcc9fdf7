using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>The face of a card of five stars is white at first; while a light crosses it, it can be seen.</summary>
public sealed class GachaSkillCardOpenShineAnimation : Component, IUiComponent
{
    const double Seconds = 2.5;
    static readonly Vector2 _shineStartPos = new(-84.5f, 64);
    static readonly Vector2 _shineEndPos = new(110, -71);

    [Layout] Image white = null!;
    [Layout] UiRect shineRoot = null!;

    UiRect? _targetRect;
    Sequence? _seq;

    public void Prepare()
    {
        shineRoot.AnchoredPosition = _shineStartPos;
        white.Color = Color.White;
    }

    public void SetTarget(UiRect targetRect) => _targetRect = targetRect;

    public Sequence Play()
    {
        _seq?.Kill();
        shineRoot.AnchoredPosition = _shineStartPos;
        return _seq = new Sequence().Append(shineRoot.MoveTo(_shineEndPos, Seconds)).Join(white.FadeTo(0, Seconds));
    }

    public void Complete()
    {
        shineRoot.AnchoredPosition = _shineEndPos;
        white.Color = white.Color with { A = 0 };
    }

    protected override void OnLateUpdate()
    {
        if (!_targetRect.IsGone()) Rect.Position = _targetRect!.Position;
    }
}
