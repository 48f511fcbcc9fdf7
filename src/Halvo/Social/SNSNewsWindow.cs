using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Xml;

namespace Halvo;

/// <summary>All news, one after the other, the latest first.</summary>
public sealed class SNSNewsWindow : SceneRoot
{
    [Layout] PopupCommonEffect? popupEffect = null;
    [Layout] Text? headline = null;
    [Layout] XMLPageView? page = null;
    [Layout] ScrollView? scroll = null;
    [Layout] Text? note = null;
    [Layout] ButtonBase? newer = null;
    [Layout] ButtonBase? older = null;

    SNSNewsWindowParam? param;
    List<NewsData> news = [];
    int place;

    /// <summary>How many have come since he looked last.</summary>
    int unread;

    bool isFetched;
    bool isClosing;

    public override void InitWithParam(object sceneParam) => param = sceneParam as SNSNewsWindowParam;

    public override void InitAsync(Action onComplete)
    {
        isClosing = false;
        var fetch = Services.Get<NewsService>().List(null, null, News.CategoryType.All, User.OsType.Android, ct);
        fetch.OnCompleted(_ =>
        {
            isFetched = fetch.Success;
            news = isFetched ? fetch.Result!.newsList : [];
            base.InitAsync(onComplete);
        });
    }

    public override void StartScene()
    {
        base.StartScene();
        if (param is { isSceneLinkEnabled: false })
            HalvoSceneChanger.Instance.SetChangeable(false, param.isWebLinkEnabled, param.changeDisableTitle, param.changeDisableMessage, null, null);
        var read = MyUserData.LoadLastReadNewsDate();
        unread = news.Count(item => item.displayedAt > read);
        Show(0);
        popupEffect?.Open();
        if (isFetched) MyUserData.SaveLastReadNewsDate(news is [var latest, ..] ? latest.displayedAt : default);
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

    protected override void Format()
    {
        if (param is { isSceneLinkEnabled: false }) HalvoSceneChanger.Instance.SetChangeable(true, "", "", null, null);
        base.Format();
    }

    [Layout] void OnClickNewer() => Show(place - 1);

    [Layout] void OnClickOlder() => Show(place + 1);

    void Show(int index)
    {
        place = Math.Clamp(index, 0, Math.Max(0, news.Count - 1));
        var item = place < news.Count ? news[place] : null;
        newer?.SetInteractable(place > 0);
        older?.SetInteractable(place < news.Count - 1);
        if (headline != null) headline.Value = item?.title ?? (isFetched ? "新しいお知らせはありません" : "お知らせを読み込めませんでした");
        if (note != null) note.Value = item == null ? "" : string.Create(CultureInfo.InvariantCulture, $"{item.GetCreatedAtString(DateTimeUtil.Now)}　{Count()}");
        page?.Show(item?.body ?? (isFetched ? "" : "<p><div>いちど閉じて、もう一度ひらいてみてください。</div></p>")).OnCompleted(_ =>
        {
            if (scroll != null) scroll.VerticalPosition = 1;
        });
    }

    /// <summary>What is new is counted by itself, so that nobody misses the second page of it.</summary>
    string Count() => place >= unread ? $"{place + 1}/{news.Count}" : unread == 1 ? "新着" : $"新着 {place + 1}/{unread}";

    void Leave()
    {
        sceneManager.RemoveScene<SNSNewsWindow>();
        param?.onClose?.Invoke();
    }
}
