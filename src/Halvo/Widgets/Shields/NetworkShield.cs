using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Shown while the game waits for the server.</summary>
public sealed class NetworkShield : Shield
{
    const float LoopDuration = 0.6f;

    [Layout] CanvasGroup canvasGroup = null!;
    [Layout] List<Text> ellipsis = [];

    Sequence? loopSequence1;
    Sequence? loopSequence2;

    protected override Sequence ShowInternal()
    {
        if (loopSequence1 == null)
        {
            canvasGroup.Alpha = 1;
            loopSequence1 = ShieldUtil.CanvasGroupSequence(canvasGroup, LoopDuration);
            loopSequence2 = ShieldUtil.EllipsisSequence(ellipsis, LoopDuration);
        }
        return base.ShowInternal();
    }

    protected override Sequence HideInternal()
    {
        loopSequence1?.Finish();
        loopSequence2?.Finish();
        loopSequence1 = loopSequence2 = null;
        return base.HideInternal();
    }
}
