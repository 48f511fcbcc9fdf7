using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Where so many materials stand.</summary>
public sealed class MaterialPosition
{
    [Layout] public List<UiRect> _positions { get; private set; } = [];
}
