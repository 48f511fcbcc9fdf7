using Engine;

namespace Halvo;

/// <summary>The red band that says why a tap did nothing: it blinks, stays a second and goes.</summary>
public sealed class GearAlert : BaseScript, IUiComponent
{
    const double Blink = 1.0 / 12;
    const float Dim = 0.35f;

    [Layout] Text alertText = null!;
    [Layout] CanvasGroup group = null!;

    Sequence? sequence;

    public void Show(string text)
    {
        alertText.Value = text;
        sequence?.Finish();
        Object.Active = true;
        sequence = new Sequence();
        for (var i = 0; i < 3; i++) sequence.Append(group.FadeTo(Dim, Blink)).Append(group.FadeTo(1, Blink));
        sequence.Wait(1).Append(group.FadeTo(0, 0.5)).OnComplete(End);
    }

    /// <summary>It has become pointless.</summary>
    public void Hide()
    {
        if (!Object.Active) return;
        sequence?.Kill();
        sequence = new Sequence().Append(group.FadeTo(0, 0.1)).Ease(Ease.InCubic).OnComplete(End);
    }

    protected override void Format()
    {
        sequence?.Kill();
        base.Format();
    }

    void End()
    {
        Object.Active = false;
        sequence = null;
    }
}
