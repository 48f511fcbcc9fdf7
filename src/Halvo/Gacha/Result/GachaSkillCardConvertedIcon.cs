/*
 * Shows what a card was converted into, with an arrow, a thumbnail and a number. Setup stores the
 * amounts and picks the thumbnail but leaves the number at 0. After it, either UpdateAmount writes
 * the number at once or Play brings the parts in one by one and counts up.
 */
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What a card was turned into that the player has enough of: star pieces, or coins.</summary>
public sealed class GachaSkillCardConvertedIcon : Component, IUiComponent
{
    /// <summary>
    /// Only goes into the product for the coin thumbnail; the amount the player got is shown by
    /// amountDigit.
    /// </summary>
    const int CoinNumber = 3000;
    const double PopSeconds = 0.2;

    /// <summary>Of the thumbnail, in the place that is laid out for it.</summary>
    const float ThumbnailScale = 0.5f;

    [Layout] SceneObject root = null!;
    [Layout] Image arrow = null!;
    [Layout] UiRect icon = null!;
    [Layout] HalvoDigitController amountDigit = null!;
    [Layout] bool playOnEnable = false;
    [Layout] float delay = 0;

    int _amount;
    int _coinAmount;
    Sequence? _seq;
    ItemThumbnail? _thumbail;

    /// <summary>
    /// Star pieces win over coins: (2, 500) gives 2 and (0, 500) gives 500. Setup chooses the
    /// thumbnail by the same test, so the two must be changed together.
    /// </summary>
    public int GetSuitableAmount() => _amount >= 1 ? _amount : _coinAmount;

    public void Setup(int amount, int coinAmount)
    {
        amountDigit.number = 0;
        (_amount, _coinAmount) = (amount, coinAmount);
        if (_thumbail == null)
        {
            _thumbail = ItemThumbnail.Create(ItemThumbnail.SizeType.Size180x180, icon.Object);
            _thumbail.Rect.LocalScale = new(ThumbnailScale);
        }
        _thumbail.Reset();
        _thumbail.SetData(amount >= 1 ? new ProductData(Product.Type.Item, MasterData.Constant.STAR_PIECE_ITEM_ID) : new ProductData(Product.Type.Coin, CoinNumber));
    }

    public void UpdateAmount() => amountDigit.number = GetSuitableAmount();

    public void SetEnable(bool isEnable) => root.Active = isEnable;

    public void Prepare() => arrow.Rect.LocalScale = icon.LocalScale = amountDigit.Rect.LocalScale = default;

    public Sequence Play()
    {
        // An earlier run would go on scaling the same parts and writing the same digits.
        _seq?.Kill();
        Prepare();
        // After the delay each part takes 0.2 seconds, and the number counts up while it grows, so
        // the whole run ends 0.6 seconds after the delay.
        return _seq = new Sequence()
            .Wait(delay)
            .Append(arrow.Rect.ScaleTo(1, PopSeconds).Ease(Ease.OutBack))
            .Append(icon.ScaleTo(0.65f, PopSeconds).Ease(Ease.OutBack))
            .Append(amountDigit.Rect.ScaleTo(1, PopSeconds).Ease(Ease.OutBack))
            .Join(Tweens.To(() => 0, value => amountDigit.number = value, GetSuitableAmount(), PopSeconds));
    }

    protected override void OnEnable()
    {
        // With root switched off by SetEnable there is nothing to play.
        if (playOnEnable && root.Active) Play();
    }

    protected override void OnDestroy() => _seq?.Kill();
}
