using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The face of a skill card: picture, name, cost and stars. Derived faces add the rest.</summary>
public abstract class SkillCardRenderTextureItemBase : BaseScript, IUiComponent
{
    readonly PictureSlot icon = new();

    [Layout("apDigit")] HalvoDigitController _apDigitController = null!;
    [Layout] Image _cardIcon = null!;
    [Layout("skillName")] AutoNarrowText _skillNameText = null!;
    [Layout] Image _skillNameBackground = null!;
    [Layout] List<Image> _rarityStars = [];

    /// <summary>For up to three stars, for four, for five.</summary>
    [Layout] Sprite[] _skillNameBackgroundSprites = [];

    /// <summary>The metal of the rarity. A character's own card has its rim in the background.</summary>
    [Layout] Image? _rim = null;

    [Layout] Sprite[] _rimSprites = [];

    /// <summary>What a tint colours.</summary>
    [Layout] Graphic[] _graphics = [];

    SkillCardRenderTextureManager? _skillCardRenderTextureManager;
    Color _color = Color.White;

    public virtual Image? cardBackground => null;

    public Color color
    {
        get => _color;
        set
        {
            _color = value;
            SetColor(value);
            SetTextureDirty();
        }
    }

    /// <param name="manager">Null for a face that is drawn where it stands.</param>
    public virtual void Initialize(SkillCardRenderTextureManager? manager) => _skillCardRenderTextureManager = manager;

    public virtual void UpdateLayout(SkillData skill, bool rarityStarVisible)
    {
        SetAp(skill.consumeAp);
        SetRarity(rarityStarVisible && !skill.isCharacterSkill ? skill.rarity : 0);
        SetSkillName(skill.name);
        SetSkillNameBackgroud(skill.isCharacterSkill ? 0 : skill.rarity);
        if (_rim != null)
        {
            _rim.Object.Active = !skill.isCharacterSkill;
            _rim.ReplaceSprite(_rimSprites[Math.Clamp(skill.rarity, 1, _rimSprites.Length) - 1]);
        }
        SetCardIconAsync(skill);
        SetTextureDirty();
    }

    public virtual void UpdateLayout(BattleCharacterSkillData characterSkill) => UpdateLayout(characterSkill.skill!, rarityStarVisible: false);

    public virtual void SetColor(Color color)
    {
        foreach (var graphic in _graphics) graphic.RendererColor = color;
        _apDigitController.color = color;
    }

    public void SetTextureDirty() => _skillCardRenderTextureManager.OrNull()?.SetTextureDirty();

    public void SetAp(int ap) => _apDigitController.number = ap;

    public void SetRarity(int rarity)
    {
        for (var i = 0; i < _rarityStars.Count; i++) _rarityStars[i].Object.Active = i < rarity;
    }

    public void SetSkillName(string name) => _skillNameText.Value = name;

    public void SetSkillNameBackgroud(int rarity) => _skillNameBackground.ReplaceSprite(_skillNameBackgroundSprites[rarity <= 3 ? 0 : rarity == 4 ? 1 : 2]);

    /// <summary>The last skill asked for wins.</summary>
    public void SetCardIconAsync(SkillData skill)
    {
        _cardIcon.ReplaceSprite(SkillData.GetDefaultSkillIconSprite());
        icon.Load(skill.LoadSkillIconAsync, sprite =>
        {
            if (sprite == null || _cardIcon.IsGone()) return;
            _cardIcon.ReplaceSprite(sprite);
            SetTextureDirty();
        });
    }

    protected override void OnDestroy()
    {
        icon.Dispose();
        base.OnDestroy();
    }

    // What only some faces can do.

    public virtual void UpdateSkillValue(BattleCharacterSkillData characterSkill, bool withAnimation) =>
        Debug.Assert(false, "invalid call. only SkillCardRenderTextureItemNew has valid implementation.");

    public virtual Sequence? UpdateSkillValue(Skill.ValueType valueType, int? oldSkillValue, int? skillValue)
    {
        Debug.Assert(false, "invalid call. only SkillCardRenderTextureItem has valid implementation.");
        return null;
    }

    public virtual void UpdateSkillValue(Skill.ValueType valueType, int? skillValue) { }

    public virtual void PlayEffect(SkillData skill) { }

    public virtual void StopEffect() { }

    public virtual bool IsShowSkillValue() => false;

    public virtual void SetApBaseEffectEnabled(bool enabled) { }

    public virtual void SetInformationActive(bool active) { }

    /// <summary>The four backgrounds of one colour.</summary>
    public sealed class BackgroundColorType
    {
        [Layout] Sprite _character = null!;
        [Layout] Sprite _defaultA = null!;
        [Layout] Sprite _defaultB = null!;
        [Layout] Sprite _defaultC = null!;

        public Sprite GetSprite(Skill.UsableType usableType, int rarity) => usableType == Skill.UsableType.Character ? _character
            : rarity <= 3 ? _defaultA
            : rarity == 4 ? _defaultB
            : _defaultC;
    }
}
