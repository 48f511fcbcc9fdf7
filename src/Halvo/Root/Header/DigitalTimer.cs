using Ardun.Util;
using Engine;

namespace Halvo;

/// <summary>A clock with the game's time and a colon that blinks.</summary>
public sealed class DigitalTimer : BaseScript
{
    const float ColonBlinkTime = 0.5f;
    const float RefreshTime = 1;

    [Layout] Text hourText = null!;
    [Layout] SceneObject colonObj = null!;
    [Layout] Text minutesText = null!;

    Routine? blinking;
    Routine? refreshing;

    protected override void Init()
    {
        base.Init();
        UpdateTime();
        blinking = Repeat(ColonBlinkTime, ColonBlinkTime, () => colonObj.Active = !colonObj.Active);
        refreshing = Repeat(RefreshTime, RefreshTime, UpdateTime);
    }

    protected override void Format()
    {
        blinking?.Stop();
        refreshing?.Stop();
        base.Format();
    }

    void UpdateTime()
    {
        var now = DateTimeUtil.Now;
        hourText.Value = TwoDigits(now.Hour);
        minutesText.Value = TwoDigits(now.Minute);
    }

    static string TwoDigits(int number) => number.ToString("00");
}
