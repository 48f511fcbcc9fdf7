using System.IO;
using System.Linq;
using Engine;
using Halvo.Desktop;
using Halvo.Models.Data;
using Halvo.Models.World;
using Halvo.Xml;

namespace Tour.Stops.Presentation;

/// <summary>A page of the news with its picture, with ways to other screens, and one of the help.</summary>
public sealed class PageStop : SampleStop
{
    const string Links = "<link><a scene=\"GachaTopScene\" color=\"#FFD21F\">くじ処レナへ</a><a scene=\"StoryTopScene\" color=\"#FFD21F\">物語を読む</a></link></post>";

    public override string Name => "page";

    public override void Run(Visitor visitor)
    {
        using var stage = new Stage();
        visitor.Show("Presentation/Pages");
        var world = Json.Read<WorldDocument>(File.ReadAllBytes(Path.Combine(Folders.Content, "documents/world.json")))!;
        Show(visitor, "news", world.news.Find(page => page.id == 2)!.body.Replace("</post>", Links));
        Show(visitor, "help", MasterData.helps.First(page => page.helpId == 121003).body);
        visitor.Wait(0.3f);
    }

    static void Show(Visitor visitor, string place, string page)
    {
        var loading = Visitor.Find(place)!.Get<XMLPageView>()!.Show(page);
        visitor.WaitUntil(() => loading.IsCompleted, "the page");
    }
}
