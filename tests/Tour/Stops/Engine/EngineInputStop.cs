namespace Tour.Stops.Engine;

/// <summary>Taps the field, types, and has an input method at work on the last word.</summary>
public sealed class EngineInputStop : SampleStop
{
    public override string Name => "engine-input";

    public override void Run(Visitor visitor)
    {
        var page = visitor.Show("Engine/Input").Get<InputPage>()!;
        visitor.Picture("empty");
        visitor.Tap(page.Field.Object);
        visitor.Type("いま交差点！ あと一分で");
        visitor.Host.Keys.Compose("とうちゃく");
        visitor.Wait(0.1f);
        if (page.Field.Text != "いま交差点！ あと一分で") throw new TourException($"The field holds \"{page.Field.Text}\".");
    }
}
