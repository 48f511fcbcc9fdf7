using System.Collections.Generic;

namespace Halvo;

/// <summary>An empty title leaves its button out.</summary>
public sealed class GeneralPopupContentFourChoiceParam(int chosenIndex, IEnumerable<string> titles)
{
    public int chosenIndex { get; } = chosenIndex;

    public string[] titles { get; } = [.. titles];
}
