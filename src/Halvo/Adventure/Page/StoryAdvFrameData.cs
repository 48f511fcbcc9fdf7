using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What a frame of the page shows.</summary>
/// <param name="art">The drawing of its edge.</param>
/// <param name="characterKey">The name by which the script calls who stands in it; empty for a mere view.</param>
/// <param name="color">Tints the view.</param>
public sealed record StoryAdvFrameData(AdventureFrameMasterData place, string art, string characterKey, int? npcId, string backgroundName, Color color, bool looksLeft)
{
    public bool isShown { get; set; } = true;

    public bool isSilhouette { get; set; }
}
