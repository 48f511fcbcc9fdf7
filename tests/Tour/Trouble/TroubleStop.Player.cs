using System;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.BattleCore;
using Halvo.Models.Data;
using Tour.Hand;
using Tour.Stops.App;
using Tour.Stops.Battle;
using Tour.Stops.Home;
using World = Engine.World;

namespace Tour.Trouble;

/// <summary>What he does on his way: he taps on, reads what comes up, and finds home.</summary>
public sealed partial class TroubleStop
{
    static bool IsInRoom => World.Find<ArenaMatchingScene>() != null || World.Find<BattleMatchingScene>() != null;

    static void LeaveRoom(Visitor visitor)
    {
        for (var i = 0; i < 5 && IsInRoom; i++)
        {
            if (Array.Find(["OkButton", "LeaveButton"], Visitor.IsReady) is { } way) visitor.Tap(way);
            visitor.Wait(1.5f);
        }
    }

    /// <summary>Home, through a fight if there is one.</summary>
    void ComeBack(Visitor visitor)
    {
        visitor.WaitUntil(static () => !Managers.Get<SceneManager>().isChanging && !Managers.Get<SceneManager>().isLoading, "a screen");
        try
        {
            // Ten darts are ten throws.
            for (var i = 0; i < 12 && World.Find<GachaGearAnimationScene>() != null && Visitor.IsReady("SkipButton"); i++) visitor.Tap("SkipButton");
            LeaveRoom(visitor);
            if (BattleScene.instance == null) visitor.ComeHome();
        }
        catch (TourException) when (BattleScene.instance != null || IsInRoom)
        {
            // The title has led him back to where he was.
            LeaveRoom(visitor);
            if (BattleScene.instance == null) visitor.ComeHome();
        }
        if (BattleScene.instance == null) return;
        visitor.WaitUntil(static () => Thumb.Battle != null, "the fight", 90);
        var (thumb, me, server) = (new Thumb(visitor), MyUserData.Instance!.user.id, visitor.Game!.Server!.Developer);
        // The game sees that the fighters have changed, and begins the fight anew.
        if (Thumb.Battle!.logic is BattleLogicPve) server.Steer(me, hp: 1);
        var isShort = false;
        for (var begin = Time.Now; !BattleWays.IsOver;)
        {
            if (deadly != null && calls.Contains(deadly))
            {
                Again(visitor);
                return;
            }
            if (!isShort && Time.Now - begin > 60 && Thumb.Battle is { logic: not BattleLogicPve }) isShort = server.Steer(me, end: Halvo.Models.Data.Battle.ResultType.Win);
            if (Time.Now - begin > 600) throw new TourException("the fight never ends");
            if (Message is { } message) Answer(visitor, message);
            else if (Thumb.Battle is { logic.isSettled: false }) thumb.Act();
            else visitor.PassPage();
            visitor.Wait(0.3f);
        }
        // What steering a fight does to it.
        visitor.Forgive("RestartOnEmergency", "ボスが死んでるのにブチキレが出たよ");
        visitor.ComeHome();
    }

    /// <param name="watched">While this call is on its way he cannot wait.</param>
    /// <returns>Whether he has done all he came for.</returns>
    bool Go(Visitor visitor, string? watched)
    {
        Deed? last = null;
        foreach (var deed in errand.Way)
        {
            var (since, begin) = (Time.Now, Time.Now);
            // What shows itself for a moment may go again behind a curtain.
            for (var seen = 0; seen < 3; seen = deed.IsReady() ? seen + 1 : 0)
            {
                visitor.Wait(0.2f);
                if (deadly != null && calls.Contains(deadly)) return false;
                if (watched != null && calls.Contains(watched))
                {
                    Fidget(visitor);
                    watched = null;
                }
                if (Message is { } message && !known.Contains(Read(message)) && isTrying) Answer(visitor, message);
                if (WayHome.IsGuided) visitor.Tap(600, 90);
                // What was refused, or tapped too early, is tried once more.
                if (Time.Now - since > Patience / 2 && last?.IsReady() == true && Message == null && !deed.IsReady())
                {
                    said.Add($"({last.Name} again)");
                    last.Do(visitor);
                    last = null;
                }
                if (WebRequest.Underway > 0) since = Math.Max(since, Time.Now - Patience / 2);
                if (Time.Now - since > Patience && isTrying || Time.Now - begin > 2 * Stuck)
                {
                    missed = deed.Name;
                    return false;
                }
            }
            if (Message is { } question) said.Add(Read(question));
            deed.Do(visitor);
            last = deed;
            visitor.Wait(0.2f);
        }
        return true;
    }

    static void Fidget(Visitor visitor)
    {
        var chance = new Random(3);
        for (var i = 0; i < 20; i++)
        {
            if (i % 5 == 4) visitor.Host.Keys.Press(Key.Escape);
            else if (i % 5 == 3) visitor.Tap(45, 603);
            else visitor.Tap(chance.Next(20, 1116), chance.Next(20, 620), 0.03f);
            visitor.Wait(0.1f);
        }
    }

    void Answer(Visitor visitor, GeneralPopup message)
    {
        visitor.Wait(0.6f);
        if (Message != message) return;
        if (!said.Contains(Read(message)))
        {
            said.Add(Read(message));
            shots.Add(HandStop.Halve(visitor.Host.Capture()));
        }
        visitor.Tap(message.okButton.Object);
        visitor.Wait(0.6f);
    }

    internal static string Read(GeneralPopup popup) => string.Join(' ', popup.Object.GetAllBelow<Text>(inactive: false).Select(static text => text.Value.Replace("\n", ""))).Trim();

    /// <summary>Reads and answers what comes up, until nothing is on its way and the screen can be touched.</summary>
    bool Settle(Visitor visitor)
    {
        var (since, start, calm) = (Time.Now, DateTime.UtcNow, 0);
        while (calm < 5)
        {
            visitor.Wait(0.3f);
            if (World.Find<PhoneWindow>() is { } window) visitor.Tap(window.Object.GetAllBelow<ButtonBase>().First().Object);
            else if (Message is { } message) Answer(visitor, message);
            else calm = Visitor.IsShieldUp() || WebRequest.Underway > 0 ? 0 : calm + 1;
            if (Time.Now - since > Stuck && (DateTime.UtcNow - start).TotalSeconds > 15) return false;
        }
        return true;
    }

    /// <summary>Twice, since he does not believe it.</summary>
    void AskAtTitle(Visitor visitor)
    {
        visitor.WaitUntil(() =>
        {
            if (World.Find<TitleAnimation>()?.currentCutName == TitleAnimation.Loop) return true;
            visitor.Tap(568, 320);
            return false;
        }, "the title");
        for (var i = 0; i < 2; i++)
        {
            visitor.TapToStart();
            visitor.Await<TopMaintenanceWindow>();
            visitor.Wait(1);
            if (i == 0) shots.Add(HandStop.Halve(visitor.Host.Capture()));
            visitor.Tap("OkButton");
            visitor.WaitUntil(static () => World.Find<TopMaintenanceWindow>() == null, "the notice closes");
            visitor.Wait(1);
        }
    }
}
