using Engine;

namespace Halvo;

/// <summary>A line of speed crosses the stage to the left and takes with it what lies in the mask; what stands behind appears.</summary>
public sealed class NotifyWipe : BaseScript
{
    const double Seconds = 10 * Const.spf;
    const float LineWidth = 520;

    [Layout] UiRect mask = null!;
    [Layout] UiRect content = null!;
    [Layout] UiRect speedLine = null!;

    public void Prepare()
    {
        mask.Width = content.Width = Rect.Area.Width;
        speedLine.Object.Active = false;
    }

    public Sequence Play()
    {
        speedLine.Object.Active = true;
        speedLine.X = Rect.Area.Width;
        return new Sequence().Append(speedLine.MoveXTo(-LineWidth, Seconds)).Join(mask.WidthTo(0, Seconds)).OnComplete(() => speedLine.Object.Active = false);
    }
}
