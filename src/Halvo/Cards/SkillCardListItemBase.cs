/*
 * Shows one entry of a list of the player's cards. When the row gets new data, OnDidDataUpdated
 * stores it as param, creates the card view once, and refreshes face, gauge, character thumbnail
 * and tint; null data leaves an empty row. The thumbnail is taken from a shared pool and goes back
 * when the entry has no character to show or when Format clears the row.
 */
using System.Numerics;
using Ardun.Collections;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A card of the player in a <see cref="ScrollList{T}"/>: its face, its gauge, and whoever holds it.</summary>
public abstract class SkillCardListItemBase : ScrollListItem<SkillCardListItemParam>, IReusable
{
    static readonly Color used = new(0.5f, 0.5f, 0.5f);

    [Layout] SceneObject _skillCardRoot = null!;
    [Layout] HalvoSkillCardBase _skillCardPrefab = null!;
    [Layout] ColorTintGroup _colorTint = null!;
    [Layout] Image _emptyImage = null!;
    [Layout] SceneObject _experienceRoot = null!;
    [Layout] SkillCardEnhanceGaugeBase _enhanceGauge = null!;
    [Layout] SceneObject _equipRoot = null!;
    [Layout] SceneObject _characterThumbnailRoot = null!;
    [Layout] bool _alwaysShowEmptyBackground = false;

    /// <summary>Borrowed from the pool of the screen.</summary>
    CharacterThumbnail? _characterThumbnail;

    HalvoSkillCardBase? _skillCard;

    public SkillCardListItemParam? param { get; private set; }

    /// <summary>
    /// An empty row answers -1.
    /// </summary>
    public int id => param?.skillId ?? -1;

    public SkillCardData? cardData => param?.cardData;

    public SkillData? skillMasterData => param?.skillMasterData;

    /// <summary>
    /// The flag lives in the entry, not in the row, so it stays with the card when rows are reused.
    /// On an empty row, setting it stores nothing and the tint becomes white.
    /// </summary>
    public bool isUse
    {
        get => param is { isUse: true };
        set
        {
            if (param != null) param.isUse = value;
            SetColor(isUse ? used : Color.White);
        }
    }

    public bool isDisable => isUse;

    /// <summary>
    /// Read once, when the row creates its card, so an override should not depend on the entry
    /// shown.
    /// </summary>
    protected virtual bool unuseRendererTexture => false;

    protected HalvoSkillCardBase? SkillCard => _skillCard;

    public virtual void Cleanup() { }

    public virtual void Reset() { }

    public void ChangeTextType(SkillCardEnhanceGaugeBase.TextType textType) => _enhanceGauge.ChangeTextType(textType);

    public void UpdateCharacterThumbnail()
    {
        if (param is not { equippedCharacterId: > 0 } || !IsDisplayCharacterThumbnail())
        {
            ResetCharacterThumbnail();
            return;
        }
        // A thumbnail still held from the previous entry is kept and just given the new character.
        if (_characterThumbnail == null)
        {
            _characterThumbnail = ObjectPool<CharacterThumbnail>.Obtain();
            _characterThumbnail.Object.SetParent(_characterThumbnailRoot);
            (_characterThumbnail.Placement.LocalPosition, _characterThumbnail.Placement.LocalScale) = (Vector3.Zero, Vector3.One);
            _characterThumbnail.Object.Active = true;
        }
        _characterThumbnail.SetData(MyUserData.Instance!.GetCharacterFromId(param.equippedCharacterId));
        _equipRoot.Active = true;
    }

    public void ResetCharacterThumbnail()
    {
        if (_characterThumbnail is { } borrowed)
        {
            // Cleared before the return, so a second call finds nothing and cannot hand the same
            // thumbnail to the pool twice.
            _characterThumbnail = null;
            // A thumbnail that is already gone is dropped and does not go back to the pool.
            if (!borrowed.IsGone())
            {
                // Moves it out of this row if the current entry names a holder; otherwise it stays
                // a child of the row while inactive.
                if (param?.dummyRoot.OrNull() is { } holder) borrowed.Object.SetParent(holder.Object);
                borrowed.Object.Active = false;
                ObjectPool<CharacterThumbnail>.Return(borrowed);
            }
            _colorTint.UpdateGraphics(includeInactive: false);
        }
        _equipRoot.Active = false;
    }

    protected virtual bool IsDisplayCharacterThumbnail() => true;

    protected virtual void SetColor(Color color)
    {
        // The thumbnail comes and goes, so the group's graphics are gathered anew before the tint
        // is set.
        _colorTint.UpdateGraphics(includeInactive: false);
        _colorTint.tintColor = color;
        // The face may lie in the shared texture, outside this row, so its colour is set through
        // the card.
        if (_skillCard != null) _skillCard.color = color;
    }

    protected override void OnDidDataUpdated()
    {
        if (this.IsGone()) return;
        param = data;
        if (_skillCard == null)
        {
            _skillCard = SceneObject.Instantiate(_skillCardPrefab, _skillCardRoot);
            (_skillCard.Placement.LocalPosition, _skillCard.Placement.LocalScale) = (Vector3.Zero, Vector3.One);
            // Must be set before Initialize, which decides where the face is drawn.
            _skillCard.unuseRendererTexture = unuseRendererTexture;
            _skillCard.Initialize();
        }
        _skillCardRoot.Active = param != null;
        _emptyImage.Object.Active = param == null || _alwaysShowEmptyBackground;
        _experienceRoot.Active = skillMasterData is { isCharacterSkill: false };
        if (param != null && skillMasterData is { } skill)
        {
            _skillCard.UpdateLayout(skill, rarityStarVisible: true);
            _skillCard.UpdateSkillValue(param.cardData.skillValueType, param.cardData.skillValueBase);
            UpdateCharacterThumbnail();
            // The 0 makes the gauge count the player's own copies. Character skills have no gauge
            // and are skipped.
            if (_experienceRoot.Active) _enhanceGauge.Setup(param.cardData, SkillCardEnhanceGaugeBase.TextType.Progress, 0);
        }
        else ResetCharacterThumbnail();
        // Comes last, so that a thumbnail just attached is tinted too and a reused row loses the
        // grey of its previous entry.
        SetColor(isUse ? used : Color.White);
    }

    protected override void Format()
    {
        ResetCharacterThumbnail();
        base.Format();
    }
}
