using System.Collections;
using Engine;

namespace Halvo;

/// <summary>The whole screen as one button: a tap ends what is moving, and the next one goes on.</summary>
public sealed class NotifyTouchScreen : BaseScript
{
    const double LockSeconds = 0.5;

    [Layout] SceneObject prompt = null!;

    double _lockedUntil;
    bool _isTapped;

    /// <summary>Until the movement has ended, by itself or by a tap.</summary>
    public IEnumerator Skip(Tween moving)
    {
        _isTapped = false;
        while (!moving.IsOver)
        {
            if (TakeTap()) moving.Finish();
            yield return null;
        }
    }

    public IEnumerator Skip(AfterEffectsAnimation animation)
    {
        _isTapped = false;
        var playing = PlayToEnd(animation);
        while (playing.MoveNext())
        {
            if (TakeTap()) animation.SetNormalizedTime(1);
            yield return null;
        }
    }

    public static IEnumerator PlayToEnd(AfterEffectsAnimation animation)
    {
        var isOver = false;
        animation.Play(() => isOver = true);
        while (!isOver) yield return null;
    }

    public IEnumerator Wait()
    {
        _isTapped = false;
        prompt.Active = true;
        while (!TakeTap()) yield return null;
        prompt.Active = false;
    }

    [Layout]
    void OnClick()
    {
        if (Time.Now < _lockedUntil) return;
        _lockedUntil = Time.Now + LockSeconds;
        _isTapped = true;
    }

    bool TakeTap()
    {
        var tapped = _isTapped;
        _isTapped = false;
        return tapped;
    }
}
