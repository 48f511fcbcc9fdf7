/*
 * Asks the player to confirm a draw before it is requested. Open builds a general popup around the
 * template and hands it the draw; InitWithParam receives that draw, works out its GachaPrice and
 * fills in texts, colours and icons. The caller decides the shortage for title and buttons, while
 * the content takes it from the price. The caller's action waits until the popup has closed.
 */
using System;
using System.Globalization;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The last question before a draw: what it costs and what the player has.</summary>
public sealed class GachaConfirmPopup : PopupCustomContentBase<GeneralPopup>
{
    [Layout] Text _gachaExplanation = null!;
    [Layout] Text _priceText = null!;
    [Layout] Text _priceUnitText = null!;
    [Layout] Text _havingText = null!;
    [Layout] Text _havingUnitText = null!;

    [Layout] Image priceIcon = null!;
    [Layout] Image havingIcon = null!;
    [Layout] ColorTintGroup wares = null!;
    [Layout] SceneObject pack = null!;
    [Layout] SceneObject dart = null!;

    GachaResultData? _param;

    /// <param name="onCloseOk">Runs after the popup has closed, if OK closed it.</param>
    public static void Open(GachaConfirmPopup template, GachaResultData param, bool isShortage, Action onCloseOk)
    {
        var isTicket = param.gachaData.consumeType == Gacha.ConsumeType.Ticket;
        // Set by the OK button and read on closing, so every other way of closing leaves it false
        // and onCloseOk does not run.
        var isOk = false;
        var popup = Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle(!isShortage ? param.gachaData.name : isTicket ? "チケットが足りません" : "ストーンが足りません")
            .SetCustomContent(template, param)
            .SetSize(new(690, 340))
            .SetButtonSetting(isShortage && isTicket ? GeneralPopupButtonSetting.OnlyOk : GeneralPopupButtonSetting.OkAndCancel)
            .OnClickOkButton(() => isOk = true)
            .OnClose(() =>
            {
                if (isOk) onCloseOk();
            });
        // The wares stand at the left.
        popup.cancelButton.Rect.X = -29;
        // A ticket shortage leaves OK as the only button, so it moves to 90; otherwise it makes
        // room for Cancel at 216.
        popup.okButton.Rect.X = isShortage && isTicket ? 90 : 216;
        popup.Open();
    }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _param = (GachaResultData)sceneParam;
        var gacha = _param.gachaData;
        var price = new GachaPrice(gacha, _param.isMultipleLot);
        _priceText.Value = price.amount.ToString(CultureInfo.InvariantCulture);
        _havingText.Value = price.held.ToString(CultureInfo.InvariantCulture);
        if (price.isShort) _havingText.Color = HouseColours.Red;
        if (price.isShort) wares.tintColor = Grey;
        // Gear shows the dart and everything else the pack; the same choice words the question
        // below.
        var isGear = gacha.contentType == Gacha.ContentType.BattleItem;
        (pack.Active, dart.Active) = (!isGear, isGear);
        (_priceUnitText.Value, _havingUnitText.Value) = gacha.consumeType switch
        {
            Gacha.ConsumeType.Stone => ("必要ストーン", "所持ストーン"),
            Gacha.ConsumeType.Ticket => ("必要チケット数", "所持チケット数"),
            _ => (_priceUnitText.Value, _havingUnitText.Value),
        };
        // A shortage is looked at before the kind of wares: holding 3 tickets of 5 gives the
        // second arm, holding 5 asks whether to play or open.
        _gachaExplanation.Value = (price.isShort, gacha.consumeType) switch
        {
            (true, Gacha.ConsumeType.Stone) => "ストーンを購入しますか?",
            (true, _) => "必要なチケットが不足しています",
            (false, Gacha.ConsumeType.Stone or Gacha.ConsumeType.Ticket) => isGear ? "このダーツをプレイしますか？" : "このパックを開封しますか？",
            _ => "",
        };
        if (gacha.consumeType == Gacha.ConsumeType.Ticket) gacha.LoadGachaTicketIconAsync(Object).OnCompleted(load =>
        {
            // The icon may arrive after the popup has gone, so nothing is touched then. If loading
            // fails, the icons of the layout stay.
            if (!load.Success || load.Result is not { } icon || isDestroiedObject) return;
            priceIcon.ReplaceSprite(icon.AssetObject);
            havingIcon.ReplaceSprite(icon.AssetObject);
        });
    }

    static readonly Color Grey = Color.Parse("#7C7C86");
}
