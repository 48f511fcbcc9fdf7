using System;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Util;

namespace Halvo;

/// <summary>How long something is still there.</summary>
public sealed class HalvoRemainTimeIcon : BaseScript, IUiComponent
{
    const float Pause = 0.5f;

    [Layout] Text remainDate = null!;

    Term? term;
    Action? onEndAt;
    (int, string) shown;
    float sinceLook;
    bool isPlaying;

    /// <summary>There while the term is open.</summary>
    public void Show(Term? term)
    {
        Setup(term, () => Object.Active = false);
        Object.Active = term?.IsOpen() == true;
        Play();
    }

    /// <param name="term">What is counted down.</param>
    /// <param name="onEndAt">Called once when it is over.</param>
    public void Setup(Term? term, Action? onEndAt)
    {
        Stop();
        (this.term, this.onEndAt) = (term, onEndAt);
    }

    /// <summary>Nothing happens if the term is not open now.</summary>
    public void Play()
    {
        isPlaying = term?.IsOpen() == true;
        if (isPlaying) Look();
    }

    public void Stop() => isPlaying = false;

    protected override void OnUpdate()
    {
        if (!isPlaying || (sinceLook += Time.Delta) < Pause) return;
        if (term!.IsOpen())
        {
            Look();
            return;
        }
        Stop();
        onEndAt?.Invoke();
    }

    void Look()
    {
        sinceLook = 0;
        var left = term!.endAt - DateTimeUtil.Now;
        var now = (left.ToValue(), left.ToUnitString());
        if (now == shown) return;
        shown = now;
        remainDate.Value = $"あと {now.Item1}{now.Item2}";
    }
}
