using System;
using System.Collections.Generic;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.App;
using World = Engine.World;

namespace Tour.Stops.Home;

/// <summary>Somebody who only comes when something ends or begins: he gets home, and every place that lives by the calendar opens.</summary>
public sealed class CalendarStop : Stop
{
    static readonly (string Name, DateTime Time)[] moments =
    [
        ("festival-end", new(2026, 10, 18, 23, 59, 20)),
        ("off-season", new(2026, 10, 19, 0, 30, 0)),
        ("festival-start", new(2026, 10, 23, 16, 59, 30)),
        ("month-end", new(2026, 10, 31, 23, 30, 0)),
        ("year-end", new(2026, 12, 31, 23, 59, 20)),
        ("leap-day", new(2028, 2, 29, 4, 59, 20)),
    ];

    public override string Name => "calendar";

    public override DateTime? StartsAt => moments[0].Time.AddDays(-1);

    public override void Run(Visitor visitor)
    {
        visitor.SignUp();
        visitor.EnterHome();
        foreach (var greeting in Enum.GetValues<MyUserData.FirstTimeDescriptionType>()) MyUserData.SaveFirstTimeDescription(greeting);
        foreach (var (name, time) in moments)
        {
            visitor.Game!.Server!.Developer.SetClock(time);
            visitor.Restart();
            visitor.SkipToTitle();
            visitor.TapToStart();
            visitor.WaitUntil(() =>
            {
                foreach (var button in (string[])["CloseNewsButton", "OrdealCloseButton", "OkButton"])
                    if (Visitor.IsReady(button)) visitor.Tap(Visitor.Find(button)!);
                if (World.Find<LoginBonusScene>() != null) visitor.Tap(568, 320);
                visitor.Wait(0.5f);
                return Visitor.IsReady("MissionButton") && World.Find<SNSNewsWindow>() == null && World.Find<OrdealPopupScene>() == null;
            }, $"{name}: the home", 60);
            var shots = new List<Pixels> { visitor.Host.Capture() };
            Look<MyPageMapScene>();
            Look<ArenaTopScene>();
            Look<ShopTopScene>();
            Look<GachaTopScene>();
            Look<CollectionTopScene>();
            Look<FactionTopScene>(new FactionTopScene.Param(FactionTopScene.DisplayView.Default, null, ""));
            visitor.Sheet(name, 2, shots, static shot => shot);

            void Look<T>(object? param = null) where T : SceneRoot
            {
                visitor.Change<T>(param);
                visitor.WaitForScreen();
                visitor.Wait(1);
                shots.Add(visitor.Host.Capture());
                visitor.WaitUntil(() =>
                {
                    if (World.Find<ArenaNotifyWindow>() == null) return true;
                    visitor.Tap(568, 60);
                    return false;
                }, $"{name}: the arena after its notices", 60);
            }
        }
    }
}
