using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Halvo;
using Tour.Stops.Home;
using World = Engine.World;

namespace Tour.Stops.Social;

/// <summary>What is copied in a profile becomes a way there in the chat. Copied again from there, the button of the notice leads back to the chat.</summary>
public sealed class CopiedCodeStop : Stop
{
    public override string Name => "social-copy";

    /// <summary>The player's posts that lead somewhere.</summary>
    static List<ResizableScrollListItem<SocialRowData>> Own => World.Find<SocialList>()!.displayedItems.FindAll(static row => row.data is { isOwn: true, yes: not null });

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        visitor.Tap("nameButtonBase");
        visitor.Await<GeneralUserProfilePopupScene>();
        Post<GeneralUserProfilePopupScene>(visitor, "CopyCodeButton", 1);
        visitor.Tap("SnsCloseButton");
        visitor.Await<GeneralUserProfilePopupScene>();
        visitor.Tap("ProfileTeamButton");
        visitor.Await<GeneralTeamProfilePopupScene>();
        Post<GeneralTeamProfilePopupScene>(visitor, "CopyTeamButton", 2);
    }

    static void Post<T>(Visitor visitor, string copyButton, int posts) where T : SceneRoot
    {
        visitor.Wait(1);
        visitor.Picture(typeof(T).Name);
        Copy<T>(visitor, copyButton);
        visitor.Await<SNSWindow>();
        visitor.WaitUntil(static () => Visitor.IsReady("ChatField"), "the chat");
        // One post a second, and the tour is quicker than that.
        visitor.Game!.Server!.Developer.MoveClock(TimeSpan.FromSeconds(2));
        World.Find<SNSWindow>()!.Object.GetBelow<HalvoInputField>()!.Text = visitor.Host.Platform.Clipboard;
        visitor.Tap("SendButton");
        visitor.WaitUntil(() => Own.Count == posts, "the way to what was copied");
        visitor.Wait(1);
        visitor.Picture("post of " + typeof(T).Name);
        visitor.Tap(Own[^1].Object.GetAllBelow<GenericButton>().First(static button => button.text == "見る").Object);
        visitor.Await<T>();
        Copy<T>(visitor, copyButton);
        if (!Managers.Get<SceneManager>().IsActive<SNSWindow>()) throw new TourException("The chat has gone.");
    }

    static void Copy<T>(Visitor visitor, string copyButton) where T : SceneRoot
    {
        visitor.Tap(copyButton);
        visitor.Tap("ChatButton");
        visitor.WaitUntil(static () => World.Find<T>() == null, "the profile makes room for the chat");
    }
}
