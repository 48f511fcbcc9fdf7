using Engine;

namespace Halvo;

/// <summary>What a <see cref="PhoneWindow"/> shows.</summary>
public sealed record PhoneQuestion(string Title, string Headline, string Message)
{
    public Sprite? Icon { get; init; }

    public string Yes { get; init; } = "OK";

    /// <summary>No second button if empty.</summary>
    public string No { get; init; } = "やめる";

    /// <summary>No third button if empty.</summary>
    public string Other { get; init; } = "";

    /// <summary>No text field if empty.</summary>
    public string Placeholder { get; init; } = "";
}
