using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Everything about a skill or a card of the player on one page.</summary>
public sealed class SkillCardDetail : BaseScript, IUiComponent
{
    const float LevelMargin = 20;
    const float WideName = 956;
    const float NarrowName = 662;
    const float RaisedCard = 20;
    const double FadeSeconds = 0.3;

    [Layout] UiRect _skillNameRoot = null!;
    [Layout] AutoNarrowText _skillName = null!;
    [Layout] Text _level = null!;
    [Layout] Image _levelMax = null!;
    [Layout] SceneObject _equippedRoot = null!;
    [Layout] SceneObject _characterThumbnailRoot = null!;
    [Layout] Text _explanation = null!;
    [Layout] Text _usableTypeText = null!;
    [Layout] SceneObject _rarityRoot = null!;
    [Layout] HalvoDigitController _rarityDigit = null!;

    /// <summary>Seen on a character's own card in place of the rarity.</summary>
    [Layout] SceneObject _charaSkillRoot = null!;

    static readonly Color _red = Color.Parse("#e8440c");
    static readonly Color _green = Color.Parse("#1eae01");
    static readonly Color _purple = Color.Parse("#a824bd");
    static readonly Color _other = Color.Parse("#e71858");

    [Layout] Image _headerImage = null!;
    [Layout] Image _baseStatusBackground = null!;

    /// <summary>For green and blue skills, purple ones, red ones.</summary>
    [Layout] Sprite[] _baseStatusBackgroundSprite = [];

    [Layout] Text _rangeType = null!;
    [Layout] SkillCardDetailRangeArea _rangeArea = null!;
    [Layout] public SkillCardDetailEffect[] detailEffects { get; private set; } = [];
    [Layout] HalvoSkillCardBase _skillCardPrefab = null!;
    [Layout] UiRect _skillCardRoot = null!;
    [Layout] ColorTintGroup _contentTint = null!;

    HalvoSkillCardBase? _skillCard;
    CharacterThumbnail? _characterThumbnail;
    CharacterNormalData? _character;

    /// <param name="character">In whose hands the card is.</param>
    /// <param name="cardData">Counts before the skill.</param>
    /// <param name="skillData">A skill as such, with the level and value that follow.</param>
    /// <param name="canLevelUp">Tells what the next level adds.</param>
    /// <param name="level">Null = 1.</param>
    /// <param name="valueType">Of the value on the card.</param>
    /// <param name="value">On the card.</param>
    /// <param name="disableEquip">Does not tell who holds it.</param>
    /// <param name="isLightCard">The card suits its character.</param>
    public void Initialize(CharacterNormalData? character, SkillCardData? cardData, SkillData? skillData, bool canLevelUp, int? level, Skill.ValueType valueType, int? value, bool disableEquip, bool isLightCard)
    {
        _character = character;
        var (skill, shownLevel) = cardData == null ? (skillData, level ?? 1) : (cardData.skillMasterData, cardData.skillLevel);
        if (skill == null) return;
        var effect = SkillEffectMasterData.Find(skill.id, shownLevel);
        ShowHead(cardData, skill, shownLevel, disableEquip);
        _explanation.Value = effect?.explanation ?? "";
        _usableTypeText.Value = skill.GetUsableLabel();
        _charaSkillRoot.Active = skill.isCharacterSkill;
        _rarityRoot.Active = !skill.isCharacterSkill;
        _rarityDigit.number = skill.rarity;
        _rangeType.Value = skill.targetTypeLabel;
        _rangeArea.Initialize(skill);

        if (cardData != null) (valueType, value) = (cardData.skillValueType, isLightCard ? cardData.GetSkillValueForDisplay(character) : cardData.skillValueBase);
        _skillCard ??= SceneObject.Instantiate(_skillCardPrefab, _skillCardRoot.Object);
        _skillCard.UpdateLayout(skill, rarityStarVisible: true);
        _skillCard.UpdateSkillValue(valueType, value);
        _skillCard.SetLight(isLightCard);
        _skillCard.Rect.AnchoredPosition = new Vector2(0, valueType == Skill.ValueType.None ? RaisedCard / _skillCardRoot.LocalScale.Y : 0);
        SetBaseStatusBackground(skill.mainColorType);
        ShowLines(effect, canLevelUp ? SkillEffectMasterData.Find(skill.id, shownLevel + 1) : null);
    }

    /// <summary>The card has changed: the page fades over to it.</summary>
    public void Enhanced(SkillCardData cardData) => new Sequence()
        .Append(Fade(0))
        .Call(() => Initialize(_character, cardData, null, canLevelUp: false, null, Skill.ValueType.None, null, disableEquip: false, isLightCard: false))
        .Append(Fade(1));

    Tween Fade(float alpha) => _contentTint.TweenTo(static tint => tint.alpha, static (tint, a) => tint.alpha = a, alpha, FadeSeconds);

    void ShowHead(SkillCardData? card, SkillData skill, int level, bool disableEquip)
    {
        var holder = card is { equippedCharacterId: > 0 } && !disableEquip ? card.equippedCharacterId : 0;
        _equippedRoot.Active = holder > 0;
        _skillNameRoot.Width = holder > 0 ? NarrowName : WideName;
        if (holder > 0)
        {
            _characterThumbnail ??= CharacterThumbnail.CreateSmallThumbnail(_characterThumbnailRoot);
            _characterThumbnail.SetData(MyUserData.Instance!.GetCharacterFromId(holder));
        }
        _skillName.Value = skill.name;
        var isMax = card != null && !skill.isCharacterSkill && MasterData.GetSkillLevelMasterDatas(skill.rarity, skill.classType)?.Exists(row => row.level == level + 1) != true;
        _level.Value = string.Create(CultureInfo.InvariantCulture, $"Lv.{level}");
        _level.Object.Active = !isMax;
        _levelMax.Object.Active = isMax;
        // Name and level stand in the middle together.
        var width = isMax ? _levelMax.Rect.Width : _level.PreferredWidth;
        _skillName.Rect.X = (width + LevelMargin) * -0.5f;
    }

    void ShowLines(SkillEffectMasterData? effect, SkillEffectMasterData? next)
    {
        var lines = new List<SkillCardDetailEffect.Param>();
        foreach (var entry in effect?.skillEffectForDisplayList ?? [])
            if (entry.labelMaster is { isHidden: false }) lines.Add(new SkillCardDetailEffect.Param(entry, isLearn: false));
        foreach (var entry in next?.skillEffectForDisplayList ?? [])
        {
            if (lines.Find(line => line.id == entry.skillEffectLabelMasterId) is { } raised) raised.SetLevelupString(entry);
            else if (entry.labelMaster is { isHidden: false }) lines.Add(new SkillCardDetailEffect.Param(entry, isLearn: true));
        }
        var sorted = lines.OrderBy(static line => line.sortOrder).ToList();
        for (var i = 0; i < detailEffects.Length; i++)
        {
            detailEffects[i].Object.Active = i < sorted.Count;
            detailEffects[i].isLarge = sorted.Count == 1;
            if (i < sorted.Count) detailEffects[i].Setup(sorted[i]);
        }
    }

    void SetBaseStatusBackground(Skill.MainColorType colorType)
    {
        (_headerImage.Color, var ground) = colorType switch
        {
            Skill.MainColorType.RedTone => (_red, 2),
            Skill.MainColorType.GreenTone or Skill.MainColorType.BlueTone => (_green, 0),
            Skill.MainColorType.PurpleTone => (_purple, 1),
            _ => (_other, 0),
        };
        if (ground < _baseStatusBackgroundSprite.Length) _baseStatusBackground.ReplaceSprite(_baseStatusBackgroundSprite[ground]);
    }
}
