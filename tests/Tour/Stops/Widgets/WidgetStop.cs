using Halvo;

namespace Tour.Stops.Widgets;

/// <summary>Widgets on the shared managers of the game, without any of its screens.</summary>
public abstract class WidgetStop : SampleStop
{
    public sealed override void Run(Visitor visitor)
    {
        BaseScene.Start();
        Show(visitor);
    }

    protected abstract void Show(Visitor visitor);
}
