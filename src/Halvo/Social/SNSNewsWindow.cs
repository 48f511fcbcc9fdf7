using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Ardun;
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
    /// <summary>So many more are fetched in advance: nobody waits for the next page.</summary>
    const int Ahead = 20;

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

    /// <summary>When he looked last.</summary>
    DateTime read;

    bool isFetched;
    bool hasOlder;
    bool isFetchingOlder;
    bool isClosing;

    public override void InitWithParam(object sceneParam) => param = sceneParam as SNSNewsWindowParam;

    public override void InitAsync(Action onComplete)
    {
        isClosing = false;
        var fetch = Fetch(null);
        fetch.OnCompleted(_ =>
        {
            isFetched = fetch.Success;
            news = isFetched ? fetch.Result!.newsList : [];
            hasOlder = news.Count > 0;
            base.InitAsync(onComplete);
        });
    }

    public override void StartScene()
    {
        base.StartScene();
        if (param is { isSceneLinkEnabled: false })
            HalvoSceneChanger.Instance.SetChangeable(false, param.isWebLinkEnabled, param.changeDisableTitle, param.changeDisableMessage, null, null);
        read = MyUserData.LoadLastReadNewsDate();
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
        ShowPlace();
        if (headline != null) headline.Value = item?.title ?? (isFetched ? "新しいお知らせはありません" : "お知らせを読み込めませんでした");
        page?.Show(item?.body ?? (isFetched ? "" : "<p><div>いちど閉じて、もう一度ひらいてみてください。</div></p>")).OnCompleted(_ =>
        {
            if (scroll != null) scroll.VerticalPosition = 1;
        });
        FetchOlder();
    }

    void ShowPlace()
    {
        newer?.SetInteractable(place > 0);
        older?.SetInteractable(place < news.Count - 1);
        if (note != null) note.Value = place < news.Count ? string.Create(CultureInfo.InvariantCulture, $"{news[place].GetCreatedAtString(DateTimeUtil.Now)}　{Count()}") : "";
    }

    /// <summary>What is new is counted by itself, so that nobody misses the second page of it. How many there are in all is known only with the oldest.</summary>
    string Count()
    {
        var unread = news.Count(item => item.displayedAt > read);
        if (place < unread) return unread == 1 ? "新着" : $"新着 {place + 1}/{unread}";
        return hasOlder ? $"{place + 1}件目" : $"{place + 1}/{news.Count}";
    }

    Operation<NewsListResponse> Fetch(long? olderThan) => Services.Get<NewsService>().List(olderThan, null, News.CategoryType.All, User.OsType.Android, ct);

    void FetchOlder()
    {
        if (!hasOlder || isFetchingOlder || place < news.Count - Ahead) return;
        isFetchingOlder = true;
        var fetch = Fetch(news[^1].id);
        fetch.OnCompleted(_ =>
        {
            isFetchingOlder = false;
            if (this.IsGone() || !fetch.Success) return;
            hasOlder = fetch.Result.newsList.Count > 0;
            news.AddRange(fetch.Result.newsList);
            ShowPlace();
        });
    }

    void Leave()
    {
        sceneManager.RemoveScene<SNSNewsWindow>();
        param?.onClose?.Invoke();
    }
}
