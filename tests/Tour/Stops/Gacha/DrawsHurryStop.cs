/*
 * Draws a card pack and then gear for real, and replays each show again and again, cutting in at a
 * later frame every time. Run hooks a counter to the manager's onComplete once the first show is
 * over, so only replays are counted. Hurry starts a replay, acts until the counter moves and
 * demands exactly one completion. The handlers capture the same variable that Hurry gets by ref,
 * which is how it sees their increments while it waits.
 */
using System;
using Engine;
using Halvo;

namespace Tour.Stops.Gacha;

/// <summary>Both shows, cut short at every moment: the shelf comes once, and nothing plays on below it.</summary>
public sealed class DrawsHurryStop : Stop
{
    const int AllOfPack = 900, AllOfDarts = 420;

    public override string Name => "draws-hurry";

    public override void Run(Visitor visitor)
    {
        visitor.OpenGacha();
        visitor.Wait(3);
        visitor.Tap("CardButton");
        visitor.WaitUntil(() => Visitor.IsReady("DrawButton"), "the cards");
        visitor.Wait(1);
        visitor.Rig(0.3, 0.01, 0.1, 0.9, 0.6);
        Draw<GachaSkillAnimationScene>(visitor, "DrawButton");
        var pack = World.Find<GachaSkillAnimationManager>()!;
        var number = 0;
        pack.onComplete += () => number++;
        // Steps of 5 up to frame 300, then of 45: 295, 300, 345 and on to 885. Both steps are odd,
        // so the parity test below alternates between the two skips.
        for (var frame = 5; frame < AllOfPack; frame += frame < 300 ? 5 : 45)
        {
            Hurry(visitor, frame, frame % 2 == 0 ? pack.OnClickSkip : pack.OnClickSkipAll, ref number);
            if (World.Find<SkillPreviewController>() is { isPlaying: true }) throw new TourException($"After {frame} frames a skill is still tried out below the shelf.");
        }

        visitor.Tap(45, 603);
        visitor.WaitUntil(() => Visitor.IsReady("DrawButton"), "the cards again");
        visitor.Wait(1);
        visitor.Tap(45, 603);
        visitor.Wait(3);
        visitor.Tap("GearButton");
        visitor.WaitUntil(() => Visitor.IsReady("DrawButton"), "the gear");
        visitor.Wait(1);
        visitor.Rig(0.01);
        Draw<GachaGearAnimationScene>(visitor, "DrawButton");
        var darts = World.Find<GachaGearAnimationManager>()!;
        number = 0;
        darts.onComplete += () => number++;
        for (var frame = 5; frame < AllOfDarts; frame += 5)
        {
            // Frame 5 gives 1 (click, then drag), 10 gives 2 (drag alone), 15 gives 0 (skip). The
            // pointer handlers receive null, so one that begins to read its event breaks this
            // stop.
            Action act = (frame / 5 % 3) switch
            {
                0 => darts.OnClickSkipButton,
                1 => () =>
                {
                    darts.OnPointerClick(null!);
                    darts.OnBeginDrag(null!);
                    darts.OnEndDrag(null!);
                },
                _ => () =>
                {
                    darts.OnBeginDrag(null!);
                    darts.OnEndDrag(null!);
                },
            };
            Hurry(visitor, frame, act, ref number);
        }
    }

    static void Draw<T>(Visitor visitor, string button) where T : class
    {
        visitor.Tap(button);
        visitor.WaitUntil(() => Visitor.IsReady("OkButton"), "the question");
        visitor.Wait(0.5f);
        visitor.Tap("OkButton");
        visitor.Await<T>();
        visitor.Wait(1);
        visitor.Tap(typeof(T) == typeof(GachaSkillAnimationScene) ? "SkipAllButton" : "SkipButton");
        visitor.WaitForShelf();
    }

    /// <summary>Plays the same draw again, begins to act at a frame, and goes on until the shelf is there.</summary>
    static void Hurry(Visitor visitor, int frame, Action act, ref int number)
    {
        var before = number;
        var show = World.Find<GachaAnimationScene>()!;
        show.PlayAgain();
        for (var i = 0; i < frame && number == before; i++) visitor.Wait(Const.spf);
        // Acts every six frames, as one skip need not end the show, and gives up after 401 tries.
        // If the show ended by itself during the loop above, nothing is pressed.
        for (var tries = 0; number == before; tries++)
        {
            if (tries > 400) throw new TourException($"Hurried from frame {frame} on, the show never ends.");
            act();
            visitor.Wait(6 * Const.spf);
        }
        // Gives a second completion time to arrive before the count is checked.
        visitor.Wait(1);
        if (number != before + 1) throw new TourException($"Hurried from frame {frame} on, the show ended {number - before} times.");
    }
}
