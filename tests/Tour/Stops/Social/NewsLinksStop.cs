using System.Linq;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Xml;
using Tour.Stops.Home;

namespace Tour.Stops.Social;

/// <summary>Every link of the news leads to where it says.</summary>
public sealed class NewsLinksStop : Stop
{
    public override string Name => "social-news";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        var fetch = Services.Get<NewsService>().List(null, null, News.CategoryType.All, User.OsType.Android);
        visitor.WaitUntil(() => fetch.IsCompleted, "the news");
        var links = fetch.Result.newsList.SelectMany(news => XMLTransfer.ToRichText(news.body)).OfType<XMLLinkItemParam>()
            .SelectMany(link => link.paramList).SelectMany(row => row.attributes!).Where(span => span.scene != null).ToList();
        if (links.Count == 0) throw new TourException("The news lead nowhere.");
        foreach (var link in links)
        {
            HalvoSceneChanger.Instance.ChangeScene(link.scene!, link.sceneParam);
            visitor.WaitUntil(() => Managers.Get<SceneManager>().currentMainScene?.FullName == link.scene, link.text);
            visitor.WaitForScreen();
        }
        visitor.WaitForLoading();
    }
}
