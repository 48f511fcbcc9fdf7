using System;
using System.Collections;
using Engine;

namespace Halvo;

/// <summary>A screen whose balloons pop up a little now and then, so that it never stands quite still.</summary>
public abstract class MyPageSceneBase : SceneRoot
{
    static readonly WaitSeconds Pause = new(0.5f);

    [Layout] Image[] randamScaleBalloons = [];

    Routine? randomScaleBalloonRoutine;

    /// <summary>While somebody explains something the balloons keep still.</summary>
    protected bool isStopRandomScale { get; set; }

    protected override void Init()
    {
        base.Init();
        randomScaleBalloonRoutine = StartRoutine(CoRandomScaleRoutine());
    }

    protected override void Format()
    {
        randomScaleBalloonRoutine?.Stop();
        randomScaleBalloonRoutine = null;
        base.Format();
    }

    IEnumerator CoRandomScaleRoutine()
    {
        if (randamScaleBalloons.Length == 0) yield break;
        while (true)
        {
            yield return null;
            if (isStopRandomScale) continue;
            var balloon = randamScaleBalloons[Random.Shared.Next(randamScaleBalloons.Length)];
            if (balloon.Object.ActiveInHierarchy)
                new Sequence().Append(balloon.Rect.ScaleTo(1.2f, 0.05)).Append(balloon.Rect.ScaleTo(0.9f, 0.1)).Append(balloon.Rect.ScaleTo(1, 0.05));
            yield return Pause;
        }
    }
}
