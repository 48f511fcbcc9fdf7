/*
 * Shows one cost of an enhancement and tells the caller whether the player can pay it. Each
 * overload of CheckAmountAndSetup puts up its picture and name, then leaves the amounts and the
 * answer to CheckAndSetAmount. The card and the thumbnail are created on first need and kept;
 * showing one hides the other, so an item can change from one kind of cost to another.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One of the things that an enhancement takes: copies of the card, coins or souls; how many of them, and how many there are.</summary>
public sealed class SkillCardEnhanceConsumeItem : BaseScript, IUiComponent
{
    [Layout] public SceneObject root { get; private set; } = null!;
    [Layout] Text _name = null!;
    [Layout] Text _requiredAmount = null!;
    [Layout] Text _havingAmount = null!;
    [Layout] SceneObject _skillCardRoot = null!;
    [Layout] HalvoSkillCardBase _skillCardPrefab = null!;
    [Layout] SceneObject _thumbnailRoot = null!;

    HalvoSkillCardBase? _skillCard;
    ItemThumbnail? _itemThumbnail;

    /// <summary>Whether there is enough.</summary>
    public bool CheckAmountAndSetup(SkillCardData skillCard, int havingAmount, int requiredAmount)
    {
        // Hidden rather than destroyed, so it can be reused. GetRenderingSprite also relies on
        // this: an inactive thumbnail gives null, which stands for the card.
        if (_itemThumbnail != null) _itemThumbnail.Object.Active = false;
        _skillCard ??= SceneObject.Instantiate(_skillCardPrefab, _skillCardRoot);
        _skillCard.Object.Active = true;
        _skillCard.UpdateLayout(skillCard.skillMasterData!, rarityStarVisible: true);
        _skillCard.UpdateSkillValue(skillCard.skillValueType, skillCard.GetSkillValueForDisplay(skillCard.equippedCharacterId));
        _name.Value = "スキルカード";
        return CheckAndSetAmount(havingAmount, requiredAmount);
    }

    /// <summary>Coins.</summary>
    public bool CheckAmountAndSetup(int havingAmount, int requiredAmount)
    {
        ShowThumbnail(new ProductDataWithAmount(Product.Type.Coin, requiredAmount, 1, null));
        _name.Value = "コイン";
        return CheckAndSetAmount(havingAmount, requiredAmount);
    }

    public bool CheckAmountAndSetup(RequiredSoulData requiredSoul, int havingAmount, int requiredAmount)
    {
        // The soul must exist in the data, because its product and name are read without a null
        // check.
        var soul = SoulData.Get(requiredSoul.soulId)!;
        ShowThumbnail(soul.productData);
        _name.Value = soul.name;
        return CheckAndSetAmount(havingAmount, requiredAmount);
    }

    /// <summary>
    /// Does nothing as long as no coin or soul has been shown.
    /// </summary>
    public void ResetItemThumbnail() => _itemThumbnail?.Reset();

    /// <summary>The picture that flies into the card; null for the card itself.</summary>
    public Sprite? GetRenderingSprite() => _itemThumbnail is { Object.Active: true } thumbnail ? thumbnail.GetItemSprite() : null;

    void ShowThumbnail(ProductData product)
    {
        if (_skillCard != null) _skillCard.Object.Active = false;
        _itemThumbnail ??= ItemThumbnail.Create(ItemThumbnail.SizeType.Size80x80, _thumbnailRoot);
        _itemThumbnail.Rect.AnchoredPosition = Vector2.Zero;
        _itemThumbnail.Object.Active = true;
        // The same thumbnail serves coins and souls in turn, so it is reset before it takes the
        // next product.
        _itemThumbnail.Reset();
        _itemThumbnail.SetData(product);
    }

    bool CheckAndSetAmount(int havingAmount, int requiredAmount)
    {
        // Equal amounts are enough: having 5 of 5 gives true, while 4 of 5 gives false and puts
        // the required amount in the alert colour.
        var isEnough = havingAmount >= requiredAmount;
        _requiredAmount.Value = string.Format(CultureInfo.InvariantCulture, Const.ThreeDigitCommaFormat, requiredAmount);
        _havingAmount.Value = string.Format(CultureInfo.InvariantCulture, Const.ThreeDigitCommaFormat, havingAmount);
        _requiredAmount.Color = isEnough ? Const.HalvoWhite : Const.HalvoAlert;
        return isEnough;
    }
}
