using Engine;

namespace Halvo;

/// <summary>Tints: whom a skill would hit, what works on him, whom the tutorial means.</summary>
public sealed partial class BattleGamePlayer
{
    const float _defaultAdditionalColorDuration = 0.8f;

    static readonly Color[] targetColors = [new(1, 0.93f, 0, 0), new(1, 0.93f, 0, 0.5f)];
    static readonly Color[] tutorialColors = [new(1, 1, 1, 0), new(1, 1, 1, 0.5f)];
    static readonly Color noBlend = new(0, 0, 0, 0);

    Sequence? _blendColorTween;

    public void OnHighlight()
    {
        _topAvatarStatus?.OnHighlight();
        _avatarShadow?.OnHighlight();
        ResetColor();
    }

    public void OnUnhighlight()
    {
        _topAvatarStatus?.OnUnhighlight();
        _avatarShadow?.OnUnhighlight();
        Darken();
    }

    /// <summary>As he is, with what works on him.</summary>
    public void ResetColor()
    {
        StopBlendColorAnimation();
        _avatarController.SetColor(Color.White);
        _avatarController.SetBlendNormalColor(noBlend);
        _avatarController.SetOverwriteColor(null);
        _avatarController.SetOverwriteBlendNormalColor(null);
        if (!isKnockedOutInView) UpdateAbnormalStatus();
    }

    public void Darken()
    {
        ResetColor();
        _avatarController.SetColor(new Color(0.5f, 0.5f, 0.5f));
    }

    public void SetTargetColorForRangeView() => StartBlendColorAnimation(_defaultAdditionalColorDuration, targetColors);

    public void SetTargetColorForTutorial() => StartBlendColorAnimation(_defaultAdditionalColorDuration, tutorialColors);

    /// <summary>From colour to colour and round again, for ever.</summary>
    /// <param name="duration">Of each step.</param>
    public void StartBlendColorAnimation(float duration, params Color[] colors)
    {
        StopBlendColorAnimation();
        _blendColorTween = new Sequence { Target = _avatarController };
        for (var i = 0; i < colors.Length; i++) _blendColorTween.Append(new ColorStep(_avatarController, colors[i], colors[(i + 1) % colors.Length]).Play(duration));
        _blendColorTween.Ease(Ease.InOutSine).Loops();
    }

    /// <summary>The colour of this moment stays.</summary>
    public void StopBlendColorAnimation()
    {
        _blendColorTween?.Kill();
        _blendColorTween = null;
    }

    /// <summary>The figure has no colour to be read.</summary>
    sealed class ColorStep(HalvoAvatarController figure, Color from, Color to)
    {
        float part;

        public Tween Play(float duration) => this.TweenTo(static step => step.part, static (step, value) => step.Mix(value), 1, duration).Ease(Ease.Linear);

        void Mix(float value)
        {
            part = value;
            if (!figure.IsGone()) figure.SetBlendNormalColor(Color.Lerp(from, to, value));
        }
    }
}
