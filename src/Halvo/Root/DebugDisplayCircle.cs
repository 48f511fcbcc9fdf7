using Engine;

namespace Halvo;

/// <summary>A mark for developers that pops up where it is placed and goes by itself.</summary>
public sealed class DebugDisplayCircle : Component, IUiComponent
{
    const double PopDuration = 0.4;

    float lifeTime = 0.5f;

    protected override void OnCreate()
    {
        Rect.LocalScale = default;
        new Sequence().Append(Rect.ScaleTo(0.75f, PopDuration).Ease(Ease.OutBack)).Join(Get<Image>()!.FadeTo(0, PopDuration).Ease(Ease.InSine));
    }

    protected override void OnUpdate()
    {
        lifeTime -= Time.Delta;
        if (lifeTime < 0) Object.Destroy();
    }
}
