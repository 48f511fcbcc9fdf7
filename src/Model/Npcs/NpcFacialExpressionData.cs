/*
 * Eye and mouth coordinates and usable faces of an NPC; NpcData takes the first row whose npcId
 * equals its id.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class NpcFacialExpressionData : MasterRow<NpcFacialExpressionData>
{
    public int npcId { get; set; }
    public int eyeXCoordinate { get; set; }
    public int eyeYCoordinate { get; set; }
    public int mouthXCoordinate { get; set; }
    public int mouthYCoordinate { get; set; }
    public List<Npc.FacialExpressionType> usableExpressionTypes { get; set; }
}
