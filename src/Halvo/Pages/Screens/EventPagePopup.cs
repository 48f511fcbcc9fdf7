using System;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo.EventPage;

/// <summary>A delivered page in a popup, which takes size and title from it.</summary>
public sealed class EventPagePopup : PopupCustomContentBase<GeneralPopup>
{
    [Layout] EventPagePopupContainer container = null!;

    EventPagePopupParam param = null!;

    public static GeneralPopup Open(EventPagePopupParam param) => Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
        .SetButtonSetting(GeneralPopupButtonSetting.OnlyTopRightClose)
        .SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<EventPagePopup>(), param).Open();

    public override void InitWithParam(object popupParam)
    {
        param = (EventPagePopupParam)popupParam;
        popup.OnClose(() =>
        {
            if (container.nextScene is { } scene) HalvoSceneChanger.Instance.ChangeScene(scene);
        });
    }

    public override void InitAsync(Action<bool> onComplete)
    {
        container.Setup(param.replacer);
        container.closePopup = popup.Close;
        container.LoadPage(param.pageName, param.assetName, CancellationToken.None).OnCompleted(_ =>
        {
            var isThere = container.page is PopupPage;
            if (container.page is PopupPage page)
            {
                if (page.title == "") popup.HideTitle();
                else popup.SetTitle(param.replacer.Replace(page.title));
                popup.SetSize(new(page.width, page.height)).SetOffset(new(page.offsetX, page.offsetY));
            }
            onComplete(isThere);
            if (!isThere) popup.Close();
        });
    }
}

/// <param name="replacer">The values of the page that opens this one.</param>
public sealed record EventPagePopupParam(string pageName, string assetName, EventPageSourceReplacer replacer);
