using System;
using Engine;
using Halvo.BattleCore;
using Halvo.Util;

namespace Halvo;

/// <summary>Tells for three seconds how much stronger the own character is than usual.</summary>
public sealed class BattleHandicapDisplay : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const float Way = 600, Rise = 50;
    const float ShownTime = 0.3f, HideTime = 2.8f, EndTime = 3;

    static readonly Color Raised = ColorUtil.MakeA1(0xE8440C), Usual = ColorUtil.MakeA1(0x221325);

    [Layout] Text? hpText = null;
    [Layout] Text defenseText = null!;
    [Layout] Text powerText = null!;
    [Layout] Text techniqueText = null!;
    [Layout] Text hpUpText = null!;
    [Layout] Text defenseUpText = null!;
    [Layout] Text powerUpText = null!;
    [Layout] Text techniqueUpText = null!;
    [Layout] CharacterImageBase characterImage = null!;
    [Layout] Text flyText = null!;

    float? _flyTextFinalY;
    float _time;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => hpText == null;

    public void Play(BattleCoreCharacter character)
    {
        _flyTextFinalY ??= flyText.Rect.Y;
        var info = character.handicapInfo!;
        SetValue(hpText!, hpUpText, info.hp, info.baseHp);
        SetValue(defenseText, defenseUpText, info.defense, info.baseDefense);
        SetValue(powerText, powerUpText, info.power, info.basePower);
        SetValue(techniqueText, techniqueUpText, info.technique, info.baseTechnique);
        Object.Active = true;
        if (character.npc is { } npc) characterImage.Setup(npc);
        _time = 0;
        UpdatePerFrame(0);
    }

    /// <summary>Before its time is over, if it is still there.</summary>
    public void Close() => _time = Math.Max(_time, HideTime);

    public static void SetValue(Text valueText, Text upValueText, int value, int baseValue)
    {
        valueText.Value = $"{value}";
        valueText.Color = value > baseValue ? Raised : Usual;
        upValueText.Object.Active = value > baseValue;
        upValueText.Value = $"(+{value - baseValue})";
        upValueText.Color = Raised;
    }

    public void UpdatePerFrame(float deltaTime)
    {
        _time += deltaTime;
        Rect.X = _time < ShownTime ? Way * (1 - _time / ShownTime)
            : _time <= HideTime ? 0
            : Way * Math.Min(1, (_time - HideTime) / (EndTime - HideTime));
        if (_time < ShownTime) flyText.Color = flyText.Color.WithAlpha(0);
        else if (_time <= HideTime)
        {
            var rest = MathF.Exp(-8 * (_time - ShownTime));
            flyText.Rect.Y = _flyTextFinalY!.Value - Rise * rest;
            flyText.Color = flyText.Color.WithAlpha(1 - rest);
        }
        if (_time >= EndTime) Object.Active = false;
    }

    public void Dispose() => hpText = null;
}
