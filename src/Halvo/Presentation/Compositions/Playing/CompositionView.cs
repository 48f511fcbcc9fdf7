namespace Halvo;

/// <summary>Shows a composition that has no behaviour of its own.</summary>
public sealed class CompositionView : AfterEffectsAnimation
{
    public void Show(Composition composition) => CompositionBuilder.Build(this, composition);
}
