/*
 * Lists the characters of one of four master tables as rows that can be tapped. Setup empties the
 * list, wraps the rows of the chosen table through Enumerate and appends a parameter for each.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Everybody of one table, to be chosen.</summary>
public sealed class DebugCharacterSelectionButtonList : ScrollList<DebugCharacterSelectionButtonParam>
{
    public enum Mode { AvatarMaster = 0, EnemyMaster = 1, CharacterMaster = 2, EnemyVisualMaster = 3 }

    /// <summary>
    /// Remembers what Setup was last given; setting it alone does not refill the list.
    /// </summary>
    public Mode mode { get; set; }

    /// <summary>
    /// Lazy: the wrappers are made while the result is walked through, and anew on each walk. An
    /// unknown mode gives an empty sequence.
    /// </summary>
    public static IEnumerable<DebugCharacterMasterData> Enumerate(Mode mode) => mode switch
    {
        Mode.AvatarMaster => MasterData.avatarmasters.Select(static row => new DebugCharacterMasterData(row)),
        Mode.EnemyMaster => MasterData.enemymasters.Select(static row => new DebugCharacterMasterData(row)),
        Mode.CharacterMaster => MasterData.charactermasters.Select(static row => new DebugCharacterMasterData(row)),
        Mode.EnemyVisualMaster => MasterData.enemyvisualmasters.Select(static row => new DebugCharacterMasterData(row)),
        _ => [],
    };

    public void Setup(Mode mode, Action<DebugCharacterMasterData>? onClickSkillSelectionButton)
    {
        Clear(true);
        this.mode = mode;
        Append(Enumerate(mode).Select(who => new DebugCharacterSelectionButtonParam(who, onClickSkillSelectionButton, DebugCharacterItem.IsServerContainsBattleItem(who.avatarMaster))));
    }
}
