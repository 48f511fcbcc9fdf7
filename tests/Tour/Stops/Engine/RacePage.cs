using System.Numerics;
using Engine;

namespace Tour.Stops.Engine;

/// <summary>Ways to get from here to there in two seconds, as a race; below, other things that change in the same time.</summary>
public sealed class RacePage : Component
{
    const double Seconds = 2;

    static readonly (Ease Ease, string Who)[] runners =
    [
        (Ease.Linear, "ren"), (Ease.InQuad, "gou"), (Ease.OutQuad, "momo"), (Ease.InOutCubic, "shizuku"), (Ease.OutExpo, "kai"), (Ease.OutBack, "mio"), (Ease.OutBounce, "gaku"),
    ];

    [Layout] readonly UiRect lanes = null!;
    [Layout] readonly Template lane = null!;
    [Layout] readonly UiRect card = null!;
    [Layout] readonly Text words = null!;
    [Layout] readonly Image gauge = null!;
    [Layout] readonly Text count = null!;
    [Layout] readonly BundleImage stamp = null!;

    protected override void OnCreate()
    {
        for (var i = 0; i < runners.Length; i++)
        {
            var made = SceneObject.Instantiate(lane, lanes.Object);
            made.Rect.AnchoredPosition = new Vector2(0, -i * 54);
            made.GetBelow<Text>()!.Value = runners[i].Ease.ToString();
            var runner = made.GetBelow<BundleImage>()!;
            runner.Picture = "chara_face_normal/" + runners[i].Who;
            runner.Rect.MoveXTo(990, Seconds).Ease(runners[i].Ease);
            runner.Rect.TurnBy(-12, 0.12).Ease(Ease.InOutSine).Loops(kind: LoopKind.BackAndForth);
        }
        card.ScaleTo(Vector3.One, 0.5).Ease(Ease.OutBack);
        card.LocalScale = new Vector3(0.2f);
        card.TurnBy(-6, 0.5);
        words.TypeTo("位置について、よーい……\n<color=#E71858><size=30>ドン！</size></color>", Seconds * 0.8);
        gauge.FillTo(0.85f, Seconds);
        count.TweenTo(_ => 0, (text, value) => text.Value = value.ToString("N0"), 12345, Seconds);
        stamp.Rect.Shake(Seconds, 8);
    }
}
