/*
 * Turns a skill into tiles of the player's own ranges, those with a null owner. Cells that can be
 * aimed at are laid first as SkillPreview, and those with a valid target then change to the type
 * of the skill's family. The effect is marked by the highlight of a tile, apart from its base, so
 * ClearEffectTiles can take it away and leave the aiming cells. The effect methods therefore clear
 * the old highlights before they set new ones.
 */
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Where a skill can be aimed and what it reaches, in the colour of its family.</summary>
public sealed partial class BattleRangeView
{
    /// <summary>
    /// RedTone and any tone not listed count as attack.
    /// </summary>
    public static BattleRangeTile.Type ConvertToTileTypeOfTargetableRange(Skill.MainColorType colorType) => colorType switch
    {
        Skill.MainColorType.GreenTone => BattleRangeTile.Type.SkillRecoveryTargetable,
        Skill.MainColorType.BlueTone => BattleRangeTile.Type.SkillBuffTargetable,
        Skill.MainColorType.PurpleTone => BattleRangeTile.Type.SkillDebuffTargetable,
        _ => BattleRangeTile.Type.SkillAttackTargetable,
    };

    public static BattleRangeTile.Type ConvertToTileTypeOfReachableRange(Skill.MainColorType colorType) => colorType switch
    {
        Skill.MainColorType.GreenTone => BattleRangeTile.Type.SkillRecoveryEffectReachable,
        Skill.MainColorType.BlueTone => BattleRangeTile.Type.SkillBuffEffectReachable,
        Skill.MainColorType.PurpleTone => BattleRangeTile.Type.SkillDebuffEffectReachable,
        _ => BattleRangeTile.Type.SkillAttackEffectReachable,
    };

    /// <summary>
    /// Unlike the two conversions above, an unlisted tone does not fall back to attack here but
    /// gives white.
    /// </summary>
    public static Color GetFireColor(Skill.MainColorType colorType) => colorType switch
    {
        Skill.MainColorType.RedTone => BattleRangeTile.SkillTileEffectAttackFamilyColor,
        Skill.MainColorType.GreenTone => BattleRangeTile.SkillTileEffectRecoveryFamilyColor,
        Skill.MainColorType.BlueTone => BattleRangeTile.SkillTileEffectBuffFamilyColor,
        Skill.MainColorType.PurpleTone => BattleRangeTile.SkillTileEffectDebuffFamilyColor,
        _ => Color.White,
    };

    /// <summary>Every cell at which the skill can be aimed.</summary>
    public void AddTargetableTiles(IntVector2 performerPosition, SkillData skill)
    {
        foreach (var cell in skill.EnumerateTargetableCells(performerPosition.x, performerPosition.y, _stageSizeProvider.stageSizeX, _stageSizeProvider.stageSizeY))
            AddPreviewTile(cell.x, cell.y, skill);
    }

    public void PreviewSkillTargetable(IntVector2 performerPosition, SkillData skill) => AddTargetableTiles(performerPosition, skill);

    public void ShowSkillTargetable(IntVector2 performerPosition, SkillData skill, IEnumerable<IBattleCharacterState> invokables)
    {
        AddTargetableTiles(performerPosition, skill);
        // The tiles must be there already, since this step changes types and adds nothing. A
        // target on a cell without a tile of the player is passed over.
        foreach (var target in invokables) FindTile(null, target.position.x, target.position.y, allowFadingOut: false)?.ChangeType(ConvertToTileTypeOfTargetableRange(skill.mainColorType));
    }

    /// <summary>What the skill hits when it is used on this target, with a line around it.</summary>
    public void ShowSkillEffect(IntVector2 performerPosition, IBattleCharacterState target, SkillData skill)
    {
        var reach = ConvertToTileTypeOfReachableRange(skill.mainColorType);
        // Must come before the new tiles: the outline below takes each highlighted cell as inside,
        // so highlights left from the last target would open gaps in it.
        ClearEffectTiles(null);
        var added = new List<BattleRangeTile>();
        foreach (var cell in skill.EnumerateEffectCells(performerPosition.x, performerPosition.y, target.position.x, target.position.y, _stageSizeProvider.stageSizeX, _stageSizeProvider.stageSizeY))
            if (AddTile(null, cell.x, cell.y, reach, true, true, ShowType.None) is { } tile) added.Add(tile);
        // Removes the player's old outline, which has the same null owner as the one drawn next.
        ClearBorder(null);
        SetupBorders(null, GetFireColor(skill.mainColorType), added, (x, y) => FindTile(null, x, y, allowFadingOut: false) is { highlightVisible: true }, additive: true);
    }

    /// <summary>For a skill that always starts at its performer, as long as its card is only looked at.</summary>
    public void PreviewSelfTargetingSkillEffect(IntVector2 performerPosition, SkillData skill)
    {
        var (px, py) = (performerPosition.x, performerPosition.y);
        var reach = ConvertToTileTypeOfReachableRange(skill.mainColorType);
        ClearEffectTiles(null);
        // The performer's cell is passed as the target too. The ends are exclusive, as the loops
        // show.
        skill.GetEffectBound(out var xBegin, out var xEnd, out var yBegin, out var yEnd, px, py, px, py, _stageSizeProvider.stageSizeX, _stageSizeProvider.stageSizeY);
        for (var y = yBegin; y < yEnd; y++)
            for (var x = xBegin; x < xEnd; x++)
            {
                // This comes before the highlight because AddTile shows the tile with its
                // highlight off.
                if (skill.IsInEffectRange(x, y, px, py, px, py)) AddPreviewTile(x, y, skill);
                // The whole bounding rectangle is highlighted, but only cells in range get a base.
                // If the range is a plus in a 3 by 3 bound and no tiles lie there yet, five cells
                // get both and the four corners only the highlight. ClearEffectTiles later hides
                // those corners, as they have no base.
                if (FindTile(null, x, y, allowFadingOut: false) is { } tile) tile.SetHighlightVisible(true);
                else AddTile(null, x, y, reach, false, true, ShowType.None);
            }
        ClearBorder(null);
    }

    void AddPreviewTile(int x, int y, SkillData skill)
    {
        // Null means that the cell is off the board. Otherwise the colour is set first, because
        // ChangeType refreshes the base after it.
        if (AddTile(null, x, y, BattleRangeTile.Type.SkillPreview, true, false, ShowType.None) is not { } tile) return;
        tile.previewColor = GetFireColor(skill.mainColorType);
        tile.ChangeType(BattleRangeTile.Type.SkillPreview);
    }
}
