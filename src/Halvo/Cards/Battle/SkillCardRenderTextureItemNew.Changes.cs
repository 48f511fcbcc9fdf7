using System;
using Engine;

namespace Halvo;

/// <summary>A value rises or falls: the animator tells when, then the new digits hop into place.</summary>
public sealed partial class SkillCardRenderTextureItemNew
{
    const string CLIP_NAME_DEFAULT = "Default";
    const string CLIP_NAME_APPEAR = "Appear";
    const string CLIP_NAME_BUFF = "Buff";
    const string CLIP_NAME_DEBUFF = "Debuff";
    const double Frame = 1 / 30.0;
    const float Hop = 30;

    Sequence? _valueAnimationSeq;
    bool _isPlayingSkillValueAnimation;

    [Layout] public void PlaySkillValueChangeBuff() => PlaySkillValueChange();

    [Layout] public void PlaySkillValueChangeDebuff() => PlaySkillValueChange();

    void PlaySkillValueAnimation(int? value, int? effected)
    {
        var isRaised = effected > value && effected > _skillValue;
        if (!isRaised && !(effected < value && effected < _skillValue))
        {
            SetSkillValue(value, effected);
            return;
        }
        FinishValueChange();
        _isPlayingSkillValueAnimation = true;
        (_valueGroup.Alpha, _calcGroup.Alpha) = (1, 0);
        SetValueColor(Color.White);
        _skillValue = effected!.Value;
        SetStyle(_valueAnimation, GetValueSprites(value, effected));
        _valueAnimation.number = _skillValue;
        EnableDigits(_valueAnimation, false);
        _valueAnimation.Object.Active = false;
        BaseScene.PlaySe(isRaised ? "se_skillcard_power_up" : "se_skillcard_power_down");
        if (!_animator.Play(isRaised ? CLIP_NAME_BUFF : CLIP_NAME_DEBUFF)) PlaySkillValueChange();
    }

    void PlaySkillValueChange()
    {
        if (!_isPlayingSkillValueAnimation) return;
        _valueAnimationSeq?.Kill();
        _valueAnimation.Object.Active = true;
        Layout.Now(_valueAnimation.Rect);
        SetDigitsFree(true);
        var changing = new Sequence();
        var (old, next) = (_valueMain.digitObjects, _valueAnimation.digitObjects);
        var delay = 0.0;
        for (var i = Math.Max(old.Count, next.Count) - 1; i >= 0; i--)
        {
            var start = delay;
            if (next.Count >= 2 && i < next.Count && next[i].Object.Active)
            {
                var (digit, rest) = (next[i].Rect, next[i].Rect.Y);
                var image = next[i].digitImage!;
                changing.Insert(start, digit.MoveYTo(rest + Hop, 4 * Frame).OnBegin(() => image.Enabled = true));
                changing.Insert(start + 4 * Frame, digit.MoveYTo(rest, 3 * Frame).Ease(Ease.OutBack));
                delay += 0.75 * Frame;
            }
            if (i >= old.Count || !old[i].Object.Active) continue;
            var gone = old[i].digitImage!;
            changing.Insert(start, old[i].Rect.ScaleTo(1, 0.1).OnBegin(() => gone.Enabled = false));
        }
        _valueAnimationSeq = changing.Wait(0.5).OnComplete(SettleValue);
    }

    void SettleValue()
    {
        _valueAnimationSeq = null;
        SetDigitsFree(false);
        SetStyle(_valueMain, _valueAnimation.customStyle);
        _valueMain.number = _valueAnimation.number;
        EnableDigits(_valueMain, true);
        _valueAnimation.Object.Active = false;
        _isPlayingSkillValueAnimation = false;
        var color = _cachedColor ?? _lastChangedColor;
        _cachedColor = null;
        SetColor(color);
    }

    /// <summary>Also one whose clip has not called yet.</summary>
    void FinishValueChange()
    {
        if (!_isPlayingSkillValueAnimation) return;
        _valueAnimationSeq?.Kill();
        SettleValue();
    }

    /// <summary>While they move, no row puts the digits in order.</summary>
    void SetDigitsFree(bool isFree) => _valueMain.Get<RowLayout>()!.Enabled = _valueAnimation.Get<RowLayout>()!.Enabled = !isFree;
}
