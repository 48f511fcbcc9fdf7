using Engine;

namespace Halvo;

/// <summary>Pulses while the server answers slowly, also during a pause.</summary>
public sealed class BattleNetAlert : Component, IUiComponent, IPerFrameUpdatableComponent
{
    const float FrameRate = 60;
    const float AverageThreshold = 3, MaximumThreshold = 5;

    static readonly AfterEffectsCurveFloat Alpha = new([0, 23, 46], [0.5f, 1, 0.5f]);

    [Layout] CanvasGroup? label = null;

    float _frame;

    public SceneObject sceneObject => Object;

    public bool IsDisposed => label == null;

    public void UpdatePerFrame(float deltaTime)
    {
        var isSlow = NetworkLatencyWatcher.Current is { } watcher && (watcher.averageApiTime >= AverageThreshold || watcher.maxApiTime >= MaximumThreshold);
        label!.Object.Active = isSlow;
        if (!isSlow) return;
        _frame += FrameRate * Time.UnscaledDelta;
        label.Alpha = Alpha.GetLooped(_frame);
    }

    public void Dispose() => label = null;

    protected override void OnCreate() => label!.Object.Active = false;
}
