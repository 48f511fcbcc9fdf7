namespace Engine;

/// <summary>No window: tests post their own input.</summary>
sealed class HeadlessPlatform : IPlatform
{
    public string Clipboard { get; set; } = "";

    public void StartTextInput(Area caret)
    {
    }

    public void StopTextInput()
    {
    }

    public void Pump(EngineHost host)
    {
    }

    public void Dispose()
    {
    }
}
