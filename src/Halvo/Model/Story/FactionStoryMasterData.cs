/*
 * Plain faction story row that refers to its episode, faction and NPC by id and carries a
 * publishing time.
 */
using System;

namespace Halvo.Models.Data;

public partial class FactionStoryMasterData : StoryMasterRow<FactionStoryMasterData>
{
    public int factionStoryEpisodeMasterId { get; set; }
    public int factionId { get; set; }
    public int npcId { get; set; }
    public DateTime publishAt { get; set; }
}
