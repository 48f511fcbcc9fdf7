using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Lights up the outline of a card: under a finger, or blinking.</summary>
public sealed class BattleSkillCardShineMask : Component, IUiComponent
{
    [Layout] Image maskForDetail = null!;
    [Layout] Image maskForAnim = null!;
    [Layout] CanvasGroup groupForAnim = null!;
    [Layout] Sprite characterSprite = null!;
    [Layout] Sprite characterWithValueSprite = null!;
    [Layout] Sprite normalSprite = null!;
    [Layout] Sprite normalWithValueSprite = null!;

    Tween? _blink;

    public enum ShapeType { Character = 0, CharacterWithValue = 1, Normal = 2, NormalWithValue = 3 }

    public void Setup(BattleCharacterSkillData record) => SetShape((record.skill!.isCharacterSkill, record.skillValue != null) switch
    {
        (true, false) => ShapeType.Character,
        (true, true) => ShapeType.CharacterWithValue,
        (false, false) => ShapeType.Normal,
        _ => ShapeType.NormalWithValue,
    });

    public void SetShape(ShapeType type)
    {
        var sprite = type switch
        {
            ShapeType.Character => characterSprite,
            ShapeType.CharacterWithValue => characterWithValueSprite,
            ShapeType.Normal => normalSprite,
            _ => normalWithValueSprite,
        };
        foreach (var mask in (Image[])[maskForDetail, maskForAnim])
        {
            mask.Sprite = sprite;
            mask.SetNativeSize();
        }
    }

    public void SetBlink(bool isOn)
    {
        if (isOn == _blink is { IsPlaying: true }) return;
        _blink?.Kill();
        _blink = null;
        groupForAnim.Alpha = isOn ? 0.5f : 0;
        if (isOn) _blink = groupForAnim.FadeTo(0, 0.3).Ease(Ease.InCubic).Loops(Tween.Endless, LoopKind.BackAndForth);
    }

    public void SetSkillDetailMaskVisible(bool isVisible) => maskForDetail.Enabled = isVisible;

    protected override void OnCreate()
    {
        SetSkillDetailMaskVisible(false);
        groupForAnim.Alpha = 0;
    }
}
