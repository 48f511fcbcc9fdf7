using System;
using Engine;
using Halvo.Models.Data;
using Halvo.Util;

namespace Halvo;

/// <summary>How long something is still there.</summary>
public sealed class HalvoRemainTimeIcon : BaseScript, IUiComponent
{
    [Layout] Text remainDate = null!;

    Term? term;
    Action? onEndAt;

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
        if (term?.IsOpen() == true) Countdown.Run(remainDate, term.endAt, left => remainDate.Value = $"あと {left.ToValue()}{left.ToUnitString()}", onEndAt);
    }

    public void Stop() => Countdown.Stop(remainDate);
}
