using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Chooses one kind of presents.</summary>
public sealed class PresentBoxFilterButton : EffectedCheckBox
{
    [Layout] public Gift.FilterType category { get; private set; }
}
