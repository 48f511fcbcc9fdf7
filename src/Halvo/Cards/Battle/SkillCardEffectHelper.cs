using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>An effect around a card. It takes any colour, and pops up whenever it is shown.</summary>
public sealed class SkillCardEffectHelper : Component, IUiComponent
{
    const double Frame = 1 / 30.0;

    /// <summary>Those below it unless set.</summary>
    [Layout] Graphic[] _graphics = [];

    [Layout] UiRect _scaleTarget = null!;
    [Layout] Vector3 _beginScale = Vector3.One;
    [Layout] Vector3 _maxScale = Vector3.One;
    [Layout] Vector3 _baseScale = Vector3.One;

    public void Init() => _graphics = [.. Object.GetAllBelow<Graphic>()];

    /// <summary>Every part keeps its own opacity.</summary>
    public void SetColor(Color color)
    {
        if (_graphics.Length == 0) Init();
        foreach (var graphic in _graphics) graphic.Color = color.WithAlpha(graphic.Color.A);
    }

    protected override void OnEnable()
    {
        Tweens.Kill(_scaleTarget);
        _scaleTarget.LocalScale = _beginScale;
        _scaleTarget.ScaleTo(_maxScale, 3 * Frame).OnComplete(() => _scaleTarget.ScaleTo(_baseScale, 6 * Frame));
    }
}
