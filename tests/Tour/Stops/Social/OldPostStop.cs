using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Server;
using Tour.Stops.Home;
using News = Halvo.Models.Data.News;
using World = Engine.World;

namespace Tour.Stops.Social;

/// <summary>However much has come since, the oldest mail and old news can still be read, and then no mark is left at the home.</summary>
public sealed class OldPostStop : Stop
{
    const int Mails = 45, Turns = 25;

    public override string Name => "social-old";

    static SocialList List => World.Find<SocialList>()!;

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        var (server, me) = (visitor.Game!.Server!, MyUserData.Instance!.user.id);
        var all = server.Developer.Run(() =>
        {
            for (var i = 0; i < Mails; i++)
                Halvo.Server.Mails.Add(server.World, me, new MailState { Body = $"{i}", NpcId = 9000, Category = Mail.CategoryType.Navi }, server.World.Clock.Now);
            return Count(server, me);
        });
        visitor.Change<SettingScene>();
        visitor.WaitForScreen();
        visitor.Change<MyPageScene>();
        visitor.WaitUntil(static () => Visitor.IsReady("MailButton"), "the home");
        visitor.Tap("MailButton");
        visitor.Await<SNSWindow>();
        visitor.WaitUntil(static () => List.itemsData.Count > 0, "the mails");
        visitor.Wait(1);
        visitor.WaitUntil(() => World.Find<MyPageTopScene>()!.GetMailBatchText() == "0", "no mark at the home");
        visitor.Picture("newest");
        for (var i = 0; i < 30 && List.displayedItems.All(static row => row.data!.words != "0"); i++) visitor.Drag(600, 120, 600, 530, 0.15f);
        visitor.WaitUntil(() => List.itemsData.Count == all, "the oldest mail");
        visitor.Wait(2);
        visitor.Picture("oldest");
        visitor.Tap(List.displayedItems[2].Object.GetAllBelow<GenericButton>().First(static button => button.text == "削除").Object);
        visitor.Tap("OkButton");
        visitor.WaitUntil(() => List.itemsData.Count == all - 1 && server.Developer.Run(() => Count(server, me)) == all - 1, "one mail less");
        visitor.Wait(1);
        visitor.Picture("deleted");
        visitor.Tap("SnsCloseButton");
        visitor.WaitUntil(static () => World.Find<SNSWindow>() == null, "the mails close");

        visitor.Tap("NewsButton");
        visitor.Await<SNSNewsWindow>();
        for (var i = 0; i < Turns; i++) visitor.Tap("OlderNewsButton");
        visitor.Wait(0.5f);
        visitor.Picture("news");
        var first = Fetch(visitor, null);
        var wanted = Fetch(visitor, first[^1].id)[Turns - first.Count];
        if (!World.Find<SNSNewsWindow>()!.Object.GetAllBelow<Text>().Any(text => text.Value == wanted.title)) throw new TourException($"\"{wanted.title}\" cannot be reached.");
    }

    static int Count(LocalServer server, long me) => server.World.Entries.Count(me, EntryKind.Mail, server.World.Clock.Now);

    static System.Collections.Generic.List<NewsData> Fetch(Visitor visitor, long? olderThan)
    {
        var call = Services.Get<NewsService>().List(olderThan, null, News.CategoryType.All, User.OsType.Android);
        visitor.WaitUntil(() => call.IsCompleted, "the news");
        return call.Result.newsList;
    }
}
