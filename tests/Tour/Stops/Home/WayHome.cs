using System;
using Ardun.Practices.ServiceLocation;
using Halvo;
using Tour.Stops.Tutorial;
using World = Engine.World;

namespace Tour.Stops.Home;

/// <summary>Home from anywhere, for somebody who has an account.</summary>
public static class WayHome
{
    /// <summary>What closes a window that has come up by itself.</summary>
    public static readonly string[] Exits = ["OkButton", "CloseNewsButton", "OrdealCloseButton", "CloseButton"];

    public static bool IsGuided => Visitor.Guide is var guide && (guide.isSpotlightDisplayed || guide is { isCharacterInstantiated: true, character.tutorialShield.Object.ActiveInHierarchy: true });

    /// <summary>A word about a call lies above the shield that waits for it.</summary>
    static bool IsTold => Managers.Get<GeneralPopupManager>().popupCount > 0 && Visitor.IsSeen("OkButton");

    /// <summary>Back, and back again, past whatever is told on the way.</summary>
    public static void ComeHome(this Visitor visitor)
    {
        // What the home has to tell opens a moment after it.
        var calm = 0;
        for (var i = 0; i < 60; i++)
        {
            visitor.WaitUntil(static () => !Visitor.IsShieldUp() || IsTold, "a screen", 60);
            if (Visitor.IsShieldUp()) visitor.Tap(Visitor.Find("OkButton")!);
            else if (Array.Find(Exits, Visitor.IsReady) is { } exit)
            {
                visitor.Tap(exit);
                // What has been closed may have kept something else waiting.
                calm = 0;
            }
            else if (Pupil.SceneName is nameof(TopScene) or nameof(LoginBonusScene) || World.Find<LoginBonusScene>() != null) visitor.Tap(568, 320);
            // A light on a button of the home leads on from there.
            else if (Pupil.SceneName == nameof(MyPageScene) && (Visitor.Guide.isSpotlightDisplayed || !IsGuided && Visitor.IsReady("MissionButton")))
            {
                if (++calm == 3) return;
            }
            else if (IsGuided) visitor.Tap(600, 90);
            else visitor.Tap(45, 603);
            visitor.Wait(1);
        }
        throw new TourException($"no way home from {Pupil.SceneName}");
    }
}
