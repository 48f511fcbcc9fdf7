using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <param name="Received">Pieces that the player holds now; the rest is in the gift.</param>
sealed record Given(int Received)
{
    public AcquiredSkillCardData? Card { get; init; }
    public List<Gear> Gear { get; init; } = [];
    public UserGiftData? Gift { get; init; }
    public Product.WarnType Warn { get; init; } = Product.WarnType.None;
}
