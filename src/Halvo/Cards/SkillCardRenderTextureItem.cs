/*
 * Draws a card face with its background, effect icons and a single value. UpdateLayout sets what
 * depends on the skill, and UpdateSkillValue sets the value and its icon. The overload that takes
 * an old value returns a sequence that counts from old to new: each step goes through
 * skillValueForAnimation, which calls the plain overload and so marks the texture for redrawing.
 */
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The face of cards outside of battles, with one value.</summary>
public sealed class SkillCardRenderTextureItem : SkillCardRenderTextureItemBase
{
    const double CountSeconds = 0.4;
    /// <summary>
    /// Four fades of this length last as long as the count, 4 * 0.1 = 0.4 seconds. Changing one
    /// constant alone makes flash and count end apart.
    /// </summary>
    const double FlashSeconds = 0.1;

    static readonly Vector2 _backgroundSize = new(128, 162);
    static readonly Vector2 _charaSkillBackgroundSize = new(127, 178);

    [Layout("background")] Image _cardBackground = null!;
    [Layout] BackgroundColorType _backgroundRed = new();
    [Layout] BackgroundColorType _backgroundGreenAndBlue = new();
    [Layout] BackgroundColorType _backgroundPurple = new();
    [Layout] SkillCardEffectIcons _effectIcons = null!;
    [Layout] SceneObject? _infoRoot = null;
    [Layout] UiRect? _skillValueRoot = null;

    /// <summary>Stands in the place of the value on cards that have none.</summary>
    [Layout] SceneObject? _withoutValue = null;

    [Layout] Image _skillValueTypeIcon = null!;
    [Layout] Sprite? _skillValueTypePower = null;
    [Layout] Sprite? _skillValueTypeTechnique = null;
    [Layout] Sprite? _skillValueTypeHeal = null;
    [Layout] HalvoDigitController _skillValue = null!;

    /// <summary>Flashes while the value changes.</summary>
    [Layout] Image? _valueLight = null;

    /// <summary>
    /// Set when an animation is prepared, because the tween passes just a number to
    /// skillValueForAnimation and the icon needs the type as well.
    /// </summary>
    Skill.ValueType _valueTypeForAnimation;
    int _skillValueForAnimation;

    public override Image cardBackground => _cardBackground;

    public float skillValueForAnimation
    {
        get => _skillValueForAnimation;
        set
        {
            // The fraction is cut off, so 12.9 shows as 12.
            _skillValueForAnimation = (int)value;
            UpdateSkillValue(_valueTypeForAnimation, _skillValueForAnimation);
        }
    }

    public override void UpdateLayout(SkillData skill, bool rarityStarVisible)
    {
        // Green and blue share one set of backgrounds, and a tone not listed here gets the red
        // one.
        var colours = skill.mainColorType switch
        {
            Skill.MainColorType.GreenTone or Skill.MainColorType.BlueTone => _backgroundGreenAndBlue,
            Skill.MainColorType.PurpleTone => _backgroundPurple,
            _ => _backgroundRed,
        };
        _cardBackground.ReplaceSprite(colours.GetSprite(skill.usableType, skill.rarity));
        _cardBackground.Rect.SizeDelta = skill.isCharacterSkill ? _charaSkillBackgroundSize : _backgroundSize;
        _effectIcons.Show(skill);
        base.UpdateLayout(skill, rarityStarVisible);
        // The light starts hidden; the animated change of the value turns it on.
        if (_valueLight != null) _valueLight.Object.Active = false;
    }

    public override void UpdateSkillValue(Skill.ValueType valueType, int? skillValue)
    {
        SetSkillValueActive(valueType != Skill.ValueType.None);
        // Marked before the early return, since hiding the value changes the picture too.
        SetTextureDirty();
        if (valueType == Skill.ValueType.None) return;
        _skillValueTypeIcon.ReplaceSprite(valueType switch
        {
            Skill.ValueType.Power => _skillValueTypePower,
            Skill.ValueType.Technique => _skillValueTypeTechnique,
            Skill.ValueType.Heal => _skillValueTypeHeal,
            _ => null,
        });
        _skillValueTypeIcon.SetNativeSize();
        // A missing value shows as 0; to hide the value, pass the type None.
        _skillValue.number = skillValue ?? 0;
    }

    public override Sequence UpdateSkillValue(Skill.ValueType valueType, int? oldSkillValue, int? skillValue)
    {
        // Without a light, without either value or without a change there is nothing to animate.
        // The caller still gets a sequence it can chain, but the face keeps the value and icon it
        // had.
        if (_valueLight is not { } light || oldSkillValue is not { } from || skillValue is not { } to || from == to) return new Sequence().Call(static () => { });
        _valueTypeForAnimation = valueType;
        // Shows the old value at once, before the sequence plays, and gives the tween its starting
        // point.
        skillValueForAnimation = from;
        // The light is switched on fully transparent, then the count and two flashes run side by
        // side, and at the end the light is hidden again.
        return new Sequence()
            .Call(() =>
            {
                light.Object.Active = true;
                light.Color = Color.White.WithAlpha(0);
            })
            .Append(this.TweenTo(static face => face.skillValueForAnimation, static (face, value) => face.skillValueForAnimation = value, to, CountSeconds))
            .Join(new Sequence().Append(light.FadeTo(1, FlashSeconds)).Append(light.FadeTo(0, FlashSeconds)).Append(light.FadeTo(1, FlashSeconds)).Append(light.FadeTo(0, FlashSeconds)))
            .Call(() => light.Object.Active = false);
    }

    public override void SetColor(Color color)
    {
        base.SetColor(color);
        _effectIcons.SetColor(color);
        _skillValue.color = color;
    }

    public override void SetInformationActive(bool active)
    {
        // A layout without this root changes nothing and logs an error.
        if (_infoRoot != null) _infoRoot.Active = active;
        else Debug.LogError($"{Object.Name}の_infoRootがnullですよ @ SetInformationActive:{active}");
    }

    public void SetSkillValueActive(bool active)
    {
        // The value and its replacement are switched in opposite ways, so they are not seen
        // together. Either may be missing from the layout.
        if (_skillValueRoot != null) _skillValueRoot.Object.Active = active;
        if (_withoutValue != null) _withoutValue.Active = !active;
    }
}
