using System;
using System.Linq;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Moment = Halvo.Server.Stage;

namespace Tour.Stops.Factions;

/// <summary>The map of the war: who leads, where it burns; a spot of others, and an own one that takes rubies.</summary>
public sealed class MapTopStop : Stop
{
    public override string Name => "factions-map";

    /// <summary>On some days every own spot is fought for, and none takes rubies.</summary>
    public override DateTime? StartsAt => Noon;

    public override void Run(Visitor visitor)
    {
        visitor.GoToFaction(Moment.War, FactionTopScene.DisplayView.Map);
        visitor.WaitUntil(() => Visitor.IsReady("FlagCountButton"), "the map");
        visitor.Wait(1);
        visitor.Picture("opened");
        visitor.Drag(500, 300, 300, 340);
        visitor.Wait(1);
        visitor.Picture("moved");
        visitor.Tap("MapRankingButton");
        var map = World.Find<FactionMapViewManager>()!;
        map.SetScale(0.452f);
        map.SetScrollPosition(13, -100, -10, withinViewport: false).Finish();
        visitor.Wait(3);
        visitor.Picture("whole");
        map.SetScale(1);
        Open(visitor, other: true);
        visitor.Picture("other");
        visitor.Tap("CloseSpotWindowButton");
        visitor.Wait(1);
        Open(visitor, other: false);
        visitor.Picture("own");
        visitor.Hold("GiveButton", 3);
        visitor.Picture("given");
        var bar = World.Find<GeneralHeader>()!;
        visitor.WaitUntil(() => bar.meritPoint > 0, "the merit for it");
        var merit = bar.meritPoint;
        visitor.Tap("CloseSpotButton");
        visitor.Wait(1);
        visitor.Look("MapScheduleButton", "PrevPhaseButton", "schedule");
        if (bar.meritPoint != merit) throw new TourException($"the bar shows {bar.meritPoint} points instead of {merit}");
    }

    public static void Open(Visitor visitor, bool other, string? sign = null)
    {
        var (map, own) = (World.Find<FactionMapViewManager>()!, MyUserData.Instance!.user.factionId);
        var icon = World.FindAll<FactionMapViewSpotIcon>().First(icon => icon.phaseWarData == null && icon.seasonSpotData.ownerFactionId == own != other && icon.seasonSpotData.spotData!.spotType != Spot.SpotType.Home);
        map.SetScrollPosition(icon.seasonSpotData.spotId, 0, 0, withinViewport: true).Finish();
        visitor.Wait(0.2f);
        visitor.Tap(icon.Object);
        visitor.WaitUntil(() => Visitor.IsReady(sign ?? (other ? "CloseSpotWindowButton" : "CloseSpotButton")), "the spot");
        visitor.Wait(1);
        visitor.WaitForLoading();
    }
}
