using System.Globalization;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A button that says how much it takes, and what is special about the next draw.</summary>
public sealed class GachaDrawButton : Component, IUiComponent
{
    readonly PictureSlot ticket = new();

    [Layout] Image priceStoneIcon = null!;
    [Layout] Image priceTicketIcon = null!;
    [Layout] Text priceText = null!;
    [Layout] Text? numText = null;
    [Layout] UiRect balloonRoot = null!;
    [Layout] Text balloonText = null!;

    [Layout] public ButtonBase button { get; private set; } = null!;

    /// <param name="isLesson">The very first draw is a present.</param>
    public void Setup(GachaPrice price, bool isLesson = false)
    {
        var gacha = price.gacha;
        var isFree = isLesson && !price.isFirst;
        priceText.Value = isFree ? "初回無料" : price.amount.ToString(CultureInfo.InvariantCulture);
        if (numText != null && price.isMultiple) numText.Value = $"{gacha.multipleDrawNum}回プレイ";
        balloonRoot.Object.Active = price.note != null;
        balloonText.Value = price.note ?? "";
        button.SetInteractable(!price.isLimitReached);
        ShowCurrency(gacha, isFree);
    }

    void ShowCurrency(GachaData gacha, bool isFree)
    {
        var isStone = gacha.consumeType == Gacha.ConsumeType.Stone;
        priceStoneIcon.Enabled = isStone && !isFree;
        priceTicketIcon.Enabled = false;
        ticket.Cancel();
        if (isStone || gacha.ticketItemId == null) return;
        ticket.Load(ct => gacha.LoadGachaTicketIconAsync(Object, ct), sprite =>
        {
            priceTicketIcon.ReplaceSprite(sprite);
            priceTicketIcon.Enabled = sprite != null;
        });
    }

    protected override void OnDestroy() => ticket.Dispose();
}
