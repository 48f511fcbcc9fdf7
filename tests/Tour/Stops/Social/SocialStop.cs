using System.Linq;
using Engine;
using Halvo;
using Tour.Stops.Home;

namespace Tour.Stops.Social;

/// <summary>The player talks in the chat and gets an answer, reads his mails, makes a friend and looks at his team.</summary>
public sealed class SocialStop : Stop
{
    public override string Name => "social";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Tap("MailButton");
        visitor.Await<SNSWindow>();
        visitor.WaitUntil(() => Rows > 0, "the mails");
        visitor.Wait(0.5f);
        visitor.Picture("mail");
        visitor.Tap("FactionChatTab");
        visitor.WaitUntil(() => Rows > 0 && Visitor.IsReady("ChatField"), "the chat");
        visitor.Tap("ChatField");
        visitor.Type("今夜もよろしく！");
        visitor.Tap("SendButton");
        visitor.WaitUntil(() => Last is { isOwn: true }, "the own words");
        visitor.WaitUntil(() => Last is { isOwn: false }, "an answer", 40);
        visitor.Picture("chat");
        visitor.Tap("SnsCloseButton");
        visitor.WaitUntil(() => World.Find<SNSWindow>() == null, "the chat closes");

        visitor.Tap("nameButtonBase");
        visitor.Await<GeneralUserProfilePopupScene>();
        visitor.WaitUntil(() => Visitor.IsReady("ProfileFriendButton"), "the own profile");
        visitor.Picture("profile");
        visitor.Tap("ProfileFriendButton");
        visitor.Await<FriendScene>();
        visitor.WaitForScreen();
        visitor.WaitUntil(() => Rows == 5, "the friends");
        visitor.Tap("PeopleTab1");
        visitor.WaitUntil(() => Rows == 2 && Visitor.IsReady("SocialYesButton"), "the requests");
        visitor.Picture("requests");
        visitor.Tap("SocialYesButton");
        visitor.CloseMessage();
        visitor.WaitUntil(() => Rows == 1, "one request less");
        visitor.Tap("PeopleTab0");
        visitor.WaitUntil(() => Rows == 6, "one friend more");

        visitor.Change<MyTeamScene>();
        visitor.WaitUntil(() => Rows > 1, "the team");
        visitor.Wait(0.5f);
        visitor.Picture("team");
        visitor.Change<CafeTopScene>();
        visitor.WaitUntil(() => Rows > 1, "teams with a free place");
        visitor.Wait(0.5f);
    }

    static int Rows => World.Find<SocialList>()?.itemsData.Count ?? 0;

    static SocialRowData? Last => World.Find<SocialList>()?.itemsData.LastOrDefault()?.data;
}
