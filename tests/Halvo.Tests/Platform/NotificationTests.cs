using System.Collections.Generic;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Xunit;

namespace Halvo.Tests.Platform;

public class NotificationTests : HostTest
{
    readonly HalvoNotificationManager manager;

    public NotificationTests()
    {
        GameLayouts.Open();
        manager = BaseScene.Start().notificationManager;
        Frames(2);
    }

    static string Shown => World.FindObject("toast") is { Active: true } toast ? toast.GetBelow<Text>()!.Value : "";

    [Fact]
    public void MessagesWaitForEachOtherAndATapEndsOne()
    {
        foreach (var text in new[] { "一", "二", "三" }) manager.ShowNotification(text);
        var seen = new List<string>();
        var frames = new List<int>();
        for (var i = 0; i < 400; i++)
        {
            Frames(1);
            if (Shown == "") continue;
            if (seen.Count == 0 || seen[^1] != Shown)
            {
                seen.Add(Shown);
                frames.Add(0);
            }
            if (++frames[^1] == 30 && Shown == "二") Host.Pointer.Tap(World.FindObject("toast")!);
        }
        Assert.Equal(["一", "二", "三"], seen);
        Assert.InRange(frames[0], 90, 120);
        Assert.InRange(frames[1], 30, 60);
    }

    /// <summary>The server's plan in the game's time: one message is past, one comes in two seconds, one much later.</summary>
    [Fact]
    public void PlannedMessagesComeWhileTheGameRuns()
    {
        var plan = new List<LocalPushScheduleLargeData> { At(-60, "past"), At(2.5, "soon"), At(3600, "later") };
        var completed = 0;
        manager.RegisterLocalNotification(plan, () => completed++);
        Wait(() => completed == 1);
        Assert.Equal("10001,10002", Preferences.GetText("ardun_notifications_scheduled_ids"));
        Wait(() => Shown == "soon", 4);
        Assert.Contains(SoundManager.Current!.clipStates, static clip => clip.name == "poyo");

        manager.RegisterLocalNotification([.. plan], () => completed++);
        manager.RegisterLocalNotification([At(1.5, "new")], () => completed++);
        Wait(() => completed == 3);
        Assert.Equal("10003", Preferences.GetText("ardun_notifications_scheduled_ids"));
        Wait(() => Shown == "new");
    }

    static LocalPushScheduleLargeData At(double seconds, string message) => new()
    {
        executeAt = DateTimeUtil.Now.AddSeconds(seconds), message = message, pushNotificationMessageCategory = 20, pushNotificationMessageType = 1,
    };
}
