using System.Linq;
using Engine;
using Halvo;

namespace Tour.Stops.Presentation;

/// <summary>All ready movements, then what a few of them together make.</summary>
public sealed class CompositionsStop : SampleStop
{
    public override string Name => "compositions";

    public override (int Width, int Height) Size => (426, 240);

    public override void Run(Visitor visitor)
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        Film(visitor, canvas, "Presentation/Presets", "presets", 0.14f);
        Film(visitor, canvas, "Presentation/Knockout", "", 0.067f);
    }

    static void Film(Visitor visitor, Canvas canvas, string name, string picture, float interval)
    {
        var shown = AfterEffectsAnimation.Create(FilmStop.Read(name), canvas.Object);
        shown.Play();
        visitor.Sheet(picture, 4, Enumerable.Range(0, 16), _ => visitor.Wait(interval));
        shown.Object.Destroy();
    }
}
