/*
 * Runs one of several After Effects animations, picked by animName, and gives itself back when it
 * is through. PlayAfterDelay starts CoPlay, which waits for the delay, calls PlayInternal and then
 * looks at a flag every frame until the completion callback has set it. Show switches all parts
 * off before it starts one, so nothing of an earlier show stays visible.
 */
using System;
using System.Collections;
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>What surrounds somebody whose gear or barrier works, breaks or comes: one of four shows, chosen by name.</summary>
public sealed class BattlePassiveEffect : BattleEffectBase
{
    [Layout] Canvas canvas = null!;
    [Layout] AfterEffectsAnimation effectReflection = null!;
    [Layout] AfterEffectsAnimation effectCircle = null!;
    [Layout] AfterEffectsAnimation effectInvoke = null!;
    [Layout] AfterEffectsAnimation effectBreak = null!;
    [Layout] SceneObject breakImageRoot = null!;

    Graphic[]? graphicList;
    Routine? coPlay;

    public override int sortingOrder
    {
        get => canvas.Order;
        set => canvas.Order = value;
    }

    public override Color color
    {
        get;
        set
        {
            field = value;
            ChangeColor(value.R, value.G, value.B);
        }
    } = Color.White;

    public void ChangeColor(float r, float g, float b)
    {
        // Gathered at the first colouring and kept from then on. What lies below breakImageRoot is
        // left out and keeps its own colours.
        graphicList ??= [.. Object.GetAllBelow<Graphic>().Except(breakImageRoot.GetAllBelow<Graphic>())];
        // Only red, green and blue are taken over; each graphic keeps its own alpha, so the alpha
        // of color has no effect here.
        foreach (var graphic in graphicList) graphic.Color = new Color(r, g, b, graphic.Color.A);
    }

    public override void PlayAfterDelay(float delay)
    {
        base.PlayAfterDelay(delay);
        StartPlay(delay);
    }

    public void StartPlay(float delay)
    {
        coPlay?.Stop();
        coPlay = StartRoutine(CoPlay(delay));
    }

    public override void Stop()
    {
        base.Stop();
        StopPlay();
    }

    /// <summary>
    /// Hides the parts as well as ending the routine, because an animation already started does not
    /// hang on the routine.
    /// </summary>
    public void StopPlay()
    {
        coPlay?.Stop();
        coPlay = null;
        DisableAll();
    }

    public void PlayInternal(Action onComplete)
    {
        switch (animName)
        {
            case "Invoke": Show(effectInvoke, onComplete); break;
            case "Break": Show(effectBreak, onComplete); break;
            case "BreakWithReleaseText":
                Show(effectBreak, null);
                breakImageRoot.Active = true;
                // The animation was started without a callback, so this wait alone decides when
                // the show is over.
                new Sequence().Wait(1).OnComplete(onComplete).Target(this);
                break;
            case "Reflection":
                Show(effectReflection, onComplete);
                // Start and not Show, which would switch the reflection off again. The circle has
                // no callback: the show ends with the reflection.
                Start(effectCircle, null);
                break;
            // An unknown or missing name completes at once; otherwise CoPlay would wait forever
            // and the effect would never be given back.
            default: onComplete(); break;
        }
    }

    public override void Dispose()
    {
        foreach (var one in new[] { effectCircle, effectInvoke, effectBreak }) one.Dispose();
        base.Dispose();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        initialized = true;
        // Hides all parts until a show is chosen.
        Stop();
    }

    void Show(AfterEffectsAnimation chosen, Action? onComplete)
    {
        DisableAll();
        Start(chosen, onComplete);
    }

    static void Start(AfterEffectsAnimation chosen, Action? onComplete)
    {
        chosen.Object.Active = true;
        chosen.Play(onComplete);
    }

    void DisableAll() => effectReflection.Object.Active = effectCircle.Object.Active = effectInvoke.Object.Active = effectBreak.Object.Active = breakImageRoot.Active = false;

    IEnumerator CoPlay(float delay)
    {
        yield return new UserWait(delay);
        var finished = false;
        // The callback may come before PlayInternal returns, as it does for an unknown name; the
        // flag is then already set and no frame is waited.
        PlayInternal(() => finished = true);
        while (!finished) yield return null;
        Return();
    }
}
