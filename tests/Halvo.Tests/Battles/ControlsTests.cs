/*
 * Tests two things the controls work out on the client: the text of skill messages and the cells
 * the player may walk to. Both use a sample battle, built anew for each test after the master data
 * has been put into its global tables. The range tests go through Movable, which turns the grid of
 * statuses into board positions.
 */
using System.Linq;
using Halvo.BattleCore;
using Halvo.Models.Data;
using Server.Tests;
using Tour.Battles;
using Xunit;

namespace Halvo.Tests.Battles;

/// <summary>What the player's controls work out for themselves.</summary>
public sealed class ControlsTests : HostTest
{
    readonly SampleBattle battle;

    public ControlsTests()
    {
        var document = ShippedContent.ReadMaster();
        document.SetGlobalValues();
        document.SetGameDb();
        SkillData.MakeSkillEffectMasterDataTable();
        battle = new SampleBattle(new BattleLogic.Callbacks());
    }

    /// <summary>
    /// Fighters 1 to 3 are allies and 4 to 6 enemies. A complete side gets a collective name in
    /// whatever order its ids come; otherwise the first is named and the rest counted, and that
    /// count is coloured only if all are of one side. Unknown ids and tags vanish, and an opening
    /// bracket without its end is dropped while the text after it stays.
    /// </summary>
    [Theory]
    [InlineData("[id:2]の攻撃力アップ！", "<color=#00fdb3>もも缶</color>の攻撃力アップ！")]
    [InlineData("[id:4]が来た", "<color=#ff6f3e>しずく氏</color>が来た")]
    [InlineData("[ids:1,2,3]が回復", "<color=#00fdb3>味方全員</color>が回復")]
    [InlineData("[ids:6,5,4]が回復", "<color=#ff6f3e>敵全員</color>が回復")]
    [InlineData("[ids:2,3]が回復", "<color=#00fdb3>もも缶</color><color=#00fdb3> 他1</color>が回復")]
    [InlineData("[ids:2,4]が回復", "<color=#00fdb3>もも缶</color> 他1が回復")]
    [InlineData("[ids:99]と[id:99]と[x:2]と[2]", "ととと")]
    [InlineData("とじない[id:2", "とじないid:2")]
    [InlineData("ただの文 ]", "ただの文 ]")]
    public void A_message_names_people_in_the_colour_of_their_side(string message, string line) =>
        Assert.Equal(line, new BattleSkillMessage(battle).Format(message));

    /// <summary>
    /// Names are put into a line that itself uses markup, so a tag inside a name must not reach it
    /// intact.
    /// </summary>
    [Fact]
    public void Names_bring_no_markup_into_the_line()
    {
        battle.FindCharacter(2)!.OverrideName("<size=90>大\n声");
        Assert.DoesNotContain("<size=90>", new BattleSkillMessage(battle).Format("[id:2]"), System.StringComparison.Ordinal);
    }

    [Fact]
    public void The_range_starts_from_where_the_player_will_stand()
    {
        var me = new BattleMyCharacter(battle.myCharacter!);
        var before = Movable(me);
        var goal = before.First(cell => cell.y == me.position.y + 1);
        Assert.DoesNotContain(me.position, before);
        Assert.DoesNotContain(before, battle.CharacterExistsByPosition);

        // Kept before the move, because SetPosition changes what me.position returns. The cell
        // left behind must become free to walk to, and the new one must drop out.
        var left = me.position;
        me.SetPosition(goal);
        var after = Movable(me);
        Assert.Contains(left, after);
        Assert.DoesNotContain(goal, after);

        me.ResetPosition();
        Assert.Equal(before, Movable(me));
    }

    /// <summary>
    /// The grid is centred on the player: with five columns, x = 0 lies two cells to the left and x
    /// = 2 is his own. Cells come out in a fixed order, so two results can be compared as they are.
    /// </summary>
    IntVector2[] Movable(BattleMyCharacter me)
    {
        var range = me.UpdateMovingRangeStatus(battle);
        return (from x in Enumerable.Range(0, range.GetLength(0))
                from y in Enumerable.Range(0, range.GetLength(1))
                where range[x, y] == Battle.MovingRangeStatus.Movable
                select new IntVector2(me.position.x + x - range.GetLength(0) / 2, me.position.y + y - range.GetLength(1) / 2)).ToArray();
    }
}
