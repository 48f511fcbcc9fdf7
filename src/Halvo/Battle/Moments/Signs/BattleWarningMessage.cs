using Engine;

namespace Halvo;

/// <summary>A strip of text that comes, stays for a while and goes.</summary>
public sealed class BattleWarningMessage : Component, IUiComponent
{
    const float FadeDuration = 0.2f;

    [Layout] CanvasGroup container = null!;
    [Layout] Text text = null!;

    Sequence? _sequence;

    public void Show(string message, float duration)
    {
        _sequence?.Finish(callbacks: true);
        text.Value = message;
        container.Alpha = 0;
        container.Object.Active = true;
        _sequence = new Sequence().Append(container.FadeTo(1, FadeDuration)).Wait(duration).Append(container.FadeTo(0, FadeDuration)).Call(Deactivate);
    }

    public void Hide()
    {
        if (!container.Object.Active) return;
        _sequence?.Kill();
        _sequence = new Sequence().Append(container.FadeTo(0, FadeDuration)).Call(Deactivate);
    }

    protected override void OnCreate() => Deactivate();

    void Deactivate() => container.Object.Active = false;
}
