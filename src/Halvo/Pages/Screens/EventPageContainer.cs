/*
 * Carries out what the buttons of a screen's page ask for: changing the scene, or opening a popup
 * with an explanation, a skill, a text or another page. The base class loads the page and calls
 * HandleEventByButtonBaseSupporter with the action number and the filled parameter. Parameters of
 * the text and page popups are lists of name=value pieces, taken apart by Read and ReadNumber.
 */
using System;
using System.Globalization;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo.EventPage;

/// <summary>The page of a screen.</summary>
public sealed class EventPageContainer : EventPageContainerBase
{
    const int PopupWidth = 760, PopupHeight = 500;

    [Inject] ComicTransition comicTransition = null!;
    [Inject] GeneralPopupManager popups = null!;

    /// <summary>Handed on to the screen that a button opens, so that it can come back here.</summary>
    public Func<object?>? getOrigin { get; set; }

    /// <summary>What there is to know about the event, if anything.</summary>
    public void ShowExplanation()
    {
        // The text comes from the values given for the page; without that key no popup opens.
        if (replacer.dict.TryGetValue("explanation", out var text)) ShowText("注意事項", text, PopupWidth, PopupHeight);
        else Debug.Log("explanation data not found");
    }

    protected override void HandleEventByButtonBaseSupporter(ButtonBaseSupporter supporter, int actionType, string param)
    {
        // A number without a case here, None included, does nothing.
        switch ((ButtonBaseSupportActionType)actionType)
        {
            case ButtonBaseSupportActionType.ChangeScene:
                // Splits at the first question mark only: "Shop?id=3?x" gives "Shop" and "id=3?x".
                var parts = param.Split('?', 2);
                HalvoSceneChanger.Instance.ComicTransition(comicTransition, parts[0], parts.Length > 1 ? parts[1] : "", getOrigin?.Invoke());
                break;
            case ButtonBaseSupportActionType.PopupExplanation:
                ShowExplanation();
                break;
            case ButtonBaseSupportActionType.PopupSkillDetail:
                // A parameter that is no number, or a skill that cannot be described, opens
                // nothing.
                if (int.TryParse(param, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id) && Describe(id) is { } detail) SkillCardDetailPopupScene.Open(sceneManager, detail);
                break;
            case ButtonBaseSupportActionType.PopupText:
                ShowText(Read(param, "title="), Read(param, "message="), ReadNumber(param, "width=", PopupWidth), ReadNumber(param, "height=", PopupHeight));
                break;
            case ButtonBaseSupportActionType.PopupTemplate:
                // An empty parameter ends quietly, while an incomplete one is logged below.
                if (param == "") break;
                // Both names are needed; the popup also gets this page's replacer, so its
                // placeholders take the same values.
                if (Read(param, "page_name=") is { Length: > 0 } page && Read(param, "asset_name=") is { Length: > 0 } asset)
                    EventPagePopup.Open(new EventPagePopupParam(page, asset, replacer));
                else Debug.Log("パラメータが不足しています。");
                break;
        }
    }

    void ShowText(string title, string message, int width, int height) => popups.Create(GeneralPopupManager.PopupDesign.Circle)
        .SetTitle(title).SetSize(new(width, height)).UseMessageScroll().AddMessage(message, messageParam: Align.Left).SetButtonSetting(GeneralPopupButtonSetting.OnlyOk).Open();

    /// <summary>
    /// From "title=A,message=B" the name "title=" gives "A". A missing name gives an empty text,
    /// and of several the last counts. A blank after the comma would keep the piece from being
    /// found.
    /// </summary>
    string Read(string param, string name)
    {
        var value = "";
        foreach (var piece in param.Split(','))
            if (piece.StartsWith(name, StringComparison.Ordinal)) value = replacer.Replace(piece.Replace(name, ""));
        return value;
    }

    /// <summary>
    /// A missing or unreadable number gives the default: without "width=" a text popup is 760 wide.
    /// </summary>
    int ReadNumber(string param, string name, int otherwise) => int.TryParse(Read(param, name), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : otherwise;
}
