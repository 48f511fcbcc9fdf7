using System;
using System.Linq;
using System.Text.RegularExpressions;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>All news below each other, without their pictures and links.</summary>
public sealed partial class SNSNewsWindow : SceneRoot
{
    [Layout] PopupCommonEffect popupEffect = null!;
    [Layout] Text news = null!;

    SNSNewsWindowParam? param;

    public override void InitWithParam(object sceneParam) => param = sceneParam as SNSNewsWindowParam;

    public override void InitAsync(Action onComplete) => Services.Get<NewsService>().List(null, null, News.CategoryType.All, User.OsType.Android, cancellationToken: ct).OnCompleted(call =>
    {
        news.Value = call.Success ? string.Join("\n\n", call.Result.newsList.Select(item => $"<b>{Markup.Escape(item.title)}</b>\n{Markup.Escape(Tags().Replace(item.body, "").Trim())}")) : "お知らせを読み込めませんでした。";
        base.InitAsync(onComplete);
    });

    public override void StartScene()
    {
        base.StartScene();
        popupEffect.Open();
    }

    public override bool TryClose()
    {
        OnClickCloseButton();
        return true;
    }

    [Layout]
    public void OnClickCloseButton()
    {
        if (!popupEffect.isOpen) return;
        popupEffect.Close().OnComplete(() =>
        {
            sceneManager.RemoveScene<SNSNewsWindow>();
            param?.onClose?.Invoke();
        });
    }

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tags();
}
