using Engine;

namespace Halvo;

/// <summary>A picture that can be washed towards a colour.</summary>
public interface IWhiteoutGraphic
{
    /// <summary>What is added to the picture wherever it covers.</summary>
    Color additiveColor { get; set; }

    /// <summary>The same amount in red, green and blue.</summary>
    float additiveColorFloat { get; set; }
}
