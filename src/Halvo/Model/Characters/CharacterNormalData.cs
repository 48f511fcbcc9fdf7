/*
 * Adds current stats and tiredness to the avatar record.
 */
using System;

namespace Halvo.Models.Data;

public partial class CharacterNormalData : CharacterAvatarData
{
    public int hp { get; set; }
    public int power { get; set; }
    public int technique { get; set; }
    public int defense { get; set; }
    public int tirednessPoint { get; set; }
    /// <summary>
    /// Dates tirednessPoint, so replace the two together.
    /// </summary>
    public DateTime tirednessUpdatedAt { get; set; }
}
