using System;
using System.Collections;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A screen whose balloons pop up a little now and then, so that it never stands quite still.</summary>
public abstract class MyPageSceneBase : SceneRoot
{
    const float PopDuration = 0.2f;

    static readonly WaitSeconds Pause = new(0.3f);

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
            for (var passed = 0f; passed < PopDuration && balloon.Object.ActiveInHierarchy; passed += Time.Delta)
            {
                balloon.Rect.LocalScale = new Vector3(Pop(passed), Pop(passed), 1);
                yield return null;
            }
            balloon.Rect.LocalScale = Vector3.One;
            yield return Pause;
        }
    }

    /// <summary>Swells for a quarter of the time, shrinks below its size for a half, and settles.</summary>
    static float Pop(float passed) => passed switch
    {
        < 0.05f => 1 + 0.2f * passed / 0.05f,
        < 0.15f => 1.2f - 0.3f * (passed - 0.05f) / 0.1f,
        _ => 0.9f + 0.1f * (passed - 0.15f) / 0.05f,
    };
}
