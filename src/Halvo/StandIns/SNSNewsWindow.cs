using System;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Xml;

namespace Halvo;

/// <summary>Shows the latest piece of news; the list of all is missing.</summary>
public sealed class SNSNewsWindow : SceneRoot
{
    [Layout] PopupCommonEffect? popupEffect = null;
    [Layout] Text? headline = null;
    [Layout] XMLPageView? page = null;
    [Layout] ScrollView? scroll = null;

    Action? onClose;
    NewsData? latest;
    bool isClosing;

    public override void InitWithParam(object sceneParam) => onClose = (sceneParam as SNSNewsWindowParam)?.onClose;

    public override void InitAsync(Action onComplete)
    {
        isClosing = false;
        var fetch = Services.Get<NewsService>().List(null, null, News.CategoryType.All, User.OsType.Android, ct);
        fetch.OnCompleted(_ =>
        {
            latest = fetch.Success && fetch.Result!.newsList is [var first, ..] ? first : null;
            base.InitAsync(onComplete);
        });
    }

    public override void StartScene()
    {
        base.StartScene();
        if (headline != null) headline.Value = latest?.title ?? "新しいお知らせはありません";
        page?.Show(latest?.body ?? "").OnCompleted(_ =>
        {
            if (scroll != null) scroll.VerticalPosition = 1;
        });
        popupEffect?.Open();
        MyUserData.SaveLastReadNewsDate(latest?.displayedAt ?? default);
    }

    public override bool TryClose()
    {
        OnClickCloseButton();
        return true;
    }

    [Layout]
    public void OnClickCloseButton()
    {
        if (isClosing) return;
        isClosing = true;
        if (popupEffect == null) Leave();
        else popupEffect.Close().OnComplete(Leave);
    }

    void Leave()
    {
        sceneManager.RemoveScene<SNSNewsWindow>();
        onClose?.Invoke();
    }
}
