using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The value and how far it is from the card's own, by turns.</summary>
public sealed partial class SkillCardRenderTextureItemNew
{
    const float FadePart = 0.1f;

    Runner? _runner;
    int _skillValue;

    public void SetRunner(Runner? runner) => _runner = runner;

    public override bool IsShowSkillValue() => _skillValueRoot.Object.Active;

    public void HideSkillValue() => _skillValueRoot.Object.Active = false;

    public override void UpdateSkillValue(BattleCharacterSkillData characterSkill, bool withAnimation)
    {
        var (value, effected) = (characterSkill.skillValue, characterSkill.effectedSkillValue);
        SetCalcValue(value, effected);
        SetValueIcon(characterSkill.skillValueType);
        if (withAnimation) PlaySkillValueAnimation(value, effected);
        else SetSkillValue(value, effected);
    }

    void SetValueIcon(Skill.ValueType valueType)
    {
        _skillValueRoot.Object.Active = valueType != Skill.ValueType.None;
        _withoutValue.Active = valueType == Skill.ValueType.None;
        if (valueType == Skill.ValueType.None) return;
        Show(_skillValueTypeIcon, valueType switch
        {
            Skill.ValueType.Power => _skillValueTypePower,
            Skill.ValueType.Technique => _skillValueTypeTechnique,
            Skill.ValueType.Heal => _skillValueTypeHeal,
            _ => null,
        });
    }

    void SetCalcValue(int? value, int? effected)
    {
        var difference = (effected - value) ?? 0;
        _calcGroup.Object.Active = difference != 0;
        if (difference == 0) return;
        Show(_calcValueSign, difference > 0 ? _calcValueSignPlusSprite : _calcValueSignMinusSprite);
        SetStyle(_calcValue, difference > 0 ? _valueCalcPlusSprites : _valueCalcMinusSprites);
        _calcValue.number = Math.Abs(difference);
    }

    void SetSkillValue(int? value, int? effected)
    {
        if (!IsShowSkillValue()) return;
        // What is still rolling in is out of date.
        FinishValueChange();
        var shown = effected ?? value;
        _valueMain.Object.Active = shown != null;
        _valueAnimation.Object.Active = false;
        if (shown is not { } number) return;
        SetStyle(_valueMain, GetValueSprites(value, effected));
        _valueMain.number = _skillValue = number;
        EnableDigits(_valueMain, true);
        _valueGroup.Alpha = 1;
    }

    Sprite[] GetValueSprites(int? value, int? effected) => effected > value ? _valueBuffSprites : effected < value ? _valueDebuffSprites : _valueNormalSprites;

    protected override void OnUpdate()
    {
        if (_isPlayingSkillValueAnimation || !_calcGroup.Object.Active || _runner is not { } runner) return;
        var (time, fade) = (runner.current, FadePart * runner.duration);
        var alpha = time < fade ? time / fade : time > runner.duration - fade ? (runner.duration - time) / fade : 1;
        (_valueGroup.Alpha, _calcGroup.Alpha) = runner.isCalc ? (0f, alpha) : (alpha, 0f);
    }

    void SetValueColor(Color color)
    {
        _valueMain.color = _valueAnimation.color = color;
        foreach (var graphic in _ignoreValueAnimatonGraphics) graphic.RendererColor = color;
    }

    static void SetStyle(HalvoDigitController digits, IReadOnlyList<Sprite> sprites)
    {
        if (sprites.Count > 0) digits.SetCustomStyle(sprites);
    }

    static void EnableDigits(HalvoDigitController digits, bool isEnabled)
    {
        foreach (var digit in digits.digitObjects)
            if (digit.Object.Active) digit.digitImage!.Enabled = isEnabled;
    }
}
