/*
 * Compares the tiles lying on a battle board with pictures made of text. Begin sets up a battle
 * and its range view, the tests ask the view for walking ranges, skill previews and warnings, and
 * Draw writes down the tiles that are shown. Letter gives the mark of a tile and Sides its lines.
 * Since Draw searches the whole world for tiles, it needs no access to the view's own lists.
 */
using System;
using System.Linq;
using Engine;
using Halvo.BattleCore;
using Halvo.Models.Data;
using Tour;
using Xunit;

namespace Halvo.Tests.Battles;

/// <summary>
/// What lies on the board, written down cell by cell as the player sees it: the type of the mark and the sides on which a line runs
/// (left, right, above, below). Lower case: fading out.
/// </summary>
public sealed class RangeTests : SkillTest
{
    /// <summary>
    /// Ids for SkillData. The pictures below depend on the ranges of these two skills.
    /// </summary>
    const int Throw = 2005, Punch = 1001;

    Rehearsal battle = null!;
    BattleRangeViewController view = null!;

    public RangeTests() => BaseScene.Start();

    BattleCoreCharacter Me => battle.logic.myCharacter!;

    void Begin(bool isMirrored)
    {
        battle = new Rehearsal(Host, new RehearsalLogic(isOnline: true, isMirrored: isMirrored));
        view = battle.stageScene.CreateRangeViewController(battle);
        battle.Windows.Add(view);
    }

    /// <summary>
    /// Draws only tiles with the given owner; null picks those that have none. There are five rows
    /// of eight columns, and on an inverted board the column counts from the other end, so column 0
    /// shows the tile with x = 7.
    /// </summary>
    static string Draw(long? owner = null)
    {
        var tiles = World.FindAll<BattleRangeTile>().Where(tile => tile.shown && tile.owner?.id == owner).ToList();
        var rows = Enumerable.Range(0, 5).Select(y => string.Join(' ', Enumerable.Range(0, 8).Select(column =>
        {
            var tile = tiles.Find(one => one.y == y && one.x == (BattleUtil.isXInverted ? 7 - column : column));
            // Padding to three keeps the columns in line. A mark with three sides, such as Halr,
            // takes four characters and pushes the rest of its row one place to the right, as in
            // the expected pictures.
            return (tile == null ? "." : Letter(tile) + Sides(tile)).PadRight(3);
        })).TrimEnd());
        return string.Join('\n', rows);
    }

    static string Letter(BattleRangeTile tile)
    {
        // The two range patterns rely on the order of the enum: whatever lies between the attack
        // and the debuff value is drawn with the same letter.
        var letter = tile.type switch
        {
            BattleRangeTile.Type.Movable => "M",
            BattleRangeTile.Type.Unmovable => "X",
            BattleRangeTile.Type.SkillPreview => "P",
            >= BattleRangeTile.Type.SkillAttackTargetable and <= BattleRangeTile.Type.SkillDebuffTargetable => "T",
            >= BattleRangeTile.Type.SkillAttackEffectReachable and <= BattleRangeTile.Type.SkillDebuffEffectReachable => "H",
            BattleRangeTile.Type.WarningHard => "W",
            BattleRangeTile.Type.WarningSoft => "S",
            _ => "?",
        };
        return tile.isFadingOut ? letter.ToLowerInvariant() : letter;
    }

    /// <summary>
    /// A border more than 0.5 off the middle in x is left or right; for the others the sign of y
    /// decides. Sorting makes the result independent of the order in which borders are found, so a
    /// corner is always "al" and not "la".
    /// </summary>
    static string Sides(BattleRangeTile tile) => string.Concat(tile.Object.GetAllBelow<BattleRangeTileBorder>().Where(border => border.shown).Select(border => border.Placement.LocalPosition).Select(at =>
        MathF.Abs(at.X) > 0.5f ? at.X < 0 ? "l" : "r" : at.Y > 0 ? "a" : "b").Order(StringComparer.Ordinal));

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void MarksLieWhereTheyAreSeen(bool isMirrored)
    {
        Begin(isMirrored);
        view.ShowMove(Me.position, true, WalkingRange.Find(battle.logic, Me, MovingRangeData.Get(1)!), BattleRangeView.ShowType.FadeIn, null);
        Assert.Equal("""
            .   .   .   M   .   .   .   .
            .   .   X   M   M   .   .   .
            .   M   M   .   M   X   .   .
            .   .   M   M   M   .   .   .
            .   .   .   M   .   .   .   .
            """, Draw());
        view.ShowSkillAction(Me, null, SkillData.Get(Throw), battle.logic, null);
        Assert.Equal("""
            .   .   P   P   P   .   .   .
            .   P   P   P   P   Halr .   .
            .   P   P   .   Habl H   Habr .
            .   P   P   P   P   Hblr .   .
            .   .   P   P   P   .   .   .
            """, Draw());
        // This warning belongs to character 4, so Draw() leaves it out, and Hide must not touch
        // it. No frame passes before the next picture, which therefore still has the preview, in
        // lower case and without its lines.
        view.ShowAttackWarning(battle[4].character, SkillData.Get(Punch), isMyOrder: false);
        view.Hide(restoreCamera: false);
        Assert.Equal("""
            .   .   p   p   p   .   .   .
            .   p   p   p   p   h   .   .
            .   p   p   .   h   h   h   .
            .   p   p   p   p   h   .   .
            .   .   p   p   p   .   .   .
            """, Draw());
        const string Threat = """
            .   .   .   .   .   Wal Wab War
            .   .   .   .   .   Wlr .   Wlr
            .   .   .   .   .   Wbl Wab Wbr
            .   .   .   .   .   .   .   .
            .   .   .   .   .   .   .   .
            """;
        Assert.Equal(Threat, Draw(4));
        // Changing the order swaps the hard mark for the soft one and back, while cells and lines
        // stay the same.
        view.UpdateAttackWarning(battle[4].character, isMyOrder: true);
        Assert.Equal(Threat.Replace('W', 'S'), Draw(4));
        view.UpdateAttackWarning(battle[4].character, isMyOrder: false);
        Assert.Equal(Threat, Draw(4));
        // Ten frames are enough for the fade to end; then nothing but dots may remain.
        Frames(10);
        Assert.Equal("", Draw().Replace(".", "").Trim());
    }

    /// <summary>Tiles are used again: there are never more than the largest picture needed.</summary>
    [Fact]
    public void NothingPilesUp()
    {
        Begin(isMirrored: false);
        var range = WalkingRange.Find(battle.logic, Me, MovingRangeData.Get(1)!);
        var most = 0;
        for (var round = 0; round < 20; round++)
        {
            view.ShowMove(Me.position, true, range, BattleRangeView.ShowType.FadeIn, null);
            Frames(2);
            view.ShowSkillAction(Me, null, SkillData.Get(Throw), battle.logic, null);
            // Zero to four frames pass before hiding, so that Hide meets the preview at different
            // moments.
            Frames(round % 5);
            view.Hide(restoreCamera: false);
            Frames(6);
            // After the fifth round each of the five waiting times has occurred once. The count
            // taken here must still hold after twenty rounds.
            if (round == 4) most = World.FindAll<BattleRangeTile>().Count + World.FindAll<BattleRangeTileBorder>().Count;
        }
        Assert.Equal(most, World.FindAll<BattleRangeTile>().Count + World.FindAll<BattleRangeTileBorder>().Count);
        // The last Hide must also leave the avatars without a tint.
        Assert.All(battle.playerController.players, player => Assert.Equal(Color.White, player.avatarController.avatarColor));
    }
}
