using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Rubies on their way from the button into the gauge, and the spark where they arrive.</summary>
public sealed class FlyingRubies : BaseScript
{
    const double BetweenFlights = 0.05, BetweenSounds = 0.2;

    readonly List<Image> _rubies = [];

    [Layout] Image ruby = null!;
    [Layout] Image spark = null!;

    /// <summary>The end of what has been given so far.</summary>
    [Layout] UiRect gaugeEnd = null!;

    double _lastFlight = -1, _lastSound = -1;

    /// <summary>At most one in a while, however fast the player gives. False when none flies.</summary>
    public bool Fly()
    {
        if (Time.Now - _lastFlight < BetweenFlights) return false;
        _lastFlight = Time.Now;
        var flying = Take();
        flying.Rect.LocalPosition = Vector3.Zero;
        flying.Rect.LocalScale = new(0.75f);
        flying.Object.MoveToFront();
        var (from, to) = (flying.Rect.Position, gaugeEnd.Position);
        // A small bow to the side, never the same.
        var middle = (from + to) / 2 + new Vector3(Rng.Range(0.2f, 1.1f), Rng.Range(-0.3f, 0.3f), 0);
        new Sequence()
            .Append(flying.TweenTo(static _ => 0f, (image, part) => image.Rect.Position = Vector3.Lerp(Vector3.Lerp(from, middle, part), Vector3.Lerp(middle, to, part), part), 1, 0.3).Ease(Ease.Linear))
            .Call(Arrive)
            .Append(flying.Rect.ScaleTo(0, 0.12))
            .OnEnd(() => flying.Enabled = false);
        if (Time.Now - _lastSound < BetweenSounds) return true;
        _lastSound = Time.Now;
        BaseScene.PlaySe("se_offering");
        return true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        spark.Color = Color.White.WithAlpha(0);
    }

    void Arrive()
    {
        Tweens.Kill(spark);
        spark.Rect.Position = gaugeEnd.Position;
        spark.Color = Color.White;
        spark.Rect.LocalAngles = new(0, 0, Rng.Range(0f, 30f));
        spark.FadeTo(0, 0.15).Delay(2 * Const.spf);
    }

    Image Take()
    {
        foreach (var image in _rubies)
        {
            if (image.Enabled) continue;
            image.Enabled = true;
            return image;
        }
        var made = SceneObject.Instantiate(ruby, Object);
        _rubies.Add(made);
        return made;
    }
}
