using System.Collections.Generic;
using System.Linq;
using Halvo.BattleCore;
using Halvo.Models.Data;
using Xunit;

namespace Halvo.Tests.Battles;

/// <summary>Which results are shown side by side. Everybody stands on the cell (id, 0).</summary>
public sealed class SchedulerTests
{
    readonly BattleActionScheduler scheduler = new(null!);
    readonly BattleTeam team = new("", Battle.OrderSequence.First, 1, new List<BattleCharacterData>(), false);

    /// <summary>Written as "number:who>cells", what begins together stands in one group.</summary>
    [Theory]
    [InlineData("5:1>7 6:2>8", false, "5 6")]
    [InlineData("5:1>7 6:2>7 7:3>8", false, "5 7|6")]
    [InlineData("5:1>7 6:2,1>", false, "5|6")]
    [InlineData("7:1>5 8:2>5", false, "7|8")]
    [InlineData("6:2>8 5:1>7 7:3>9", true, "5|6|7")]
    [InlineData("5:1>1,7 6:2>2,1 7:3>3,2", false, "5|6|7")]
    public void Results_wait_for_earlier_ones_on_the_same_cells(string schedules, bool serial, string expected)
    {
        scheduler.serial = serial;
        foreach (var text in schedules.Split(' ')) scheduler.Add(new Shown(text), "");
        var began = new List<string>();
        while (!scheduler.IsAllCompleted())
        {
            Shown.Begun.Clear();
            Step();
            if (Shown.Begun.Count > 0) began.Add(string.Join(' ', Shown.Begun.Select(play => play.actionNumber)));
            foreach (var play in Shown.Begun) play.Finish();
            Assert.True(began.Count < 10);
        }
        Assert.Equal(expected, string.Join('|', began));
    }

    [Fact]
    public void A_blocked_scheduler_finishes_what_runs_and_begins_nothing()
    {
        Shown.Begun.Clear();
        scheduler.Add(new Shown("1:1>5"), "");
        Step();
        var running = Shown.Begun.Single();
        scheduler.newScheduleBlocked = true;
        scheduler.Add(new Shown("2:2>6"), "");
        Assert.Null(scheduler.Add(new Shown("2:3>7"), " moveOf: 3"));
        running.Finish();
        Step();
        Step();
        Assert.Equal((1, false, false), (Shown.Begun.Count, scheduler.runningExists, scheduler.IsAllCompleted()));
        scheduler.newScheduleBlocked = false;
        Step();
        Assert.Equal(2, Shown.Begun.Count);
    }

    void Step() => scheduler.Update(null!, Enumerable.Range(1, 4).Select(id => new BattleCoreCharacter(
        new BattleCharacterData { id = id, position = new PointData(id, 0), name = "", availableSkills = [], skillEffects = [], passiveEffects = [] }, team, false)));

    /// <summary>Shown until the test says that it is over.</summary>
    sealed class Shown(string text) : BattleActionScheduler.Schedule(null!, null)
    {
        public static readonly List<Shown> Begun = [];

        public override BattleCoreAction coreAction { get; } = new Action(text);

        public void Finish() => state = State.End;

        public override State UpdateState(BattleLogic logic) => state;

        public override void UpdateCharacterToCellMap(Dictionary<long, int> map) { }

        public override void Play()
        {
            state = State.Playing;
            Begun.Add(this);
        }
    }

    sealed class Action(string text) : BattleCoreAction([], null, 1, Battle.OrderSequence.First)
    {
        readonly string[] parts = text.Split(':', '>');

        public override long actionNumber => long.Parse(parts[0]);

        public override IEnumerable<long> EnumerateInvolvedCharacterId() => parts[1].Split(',').Select(long.Parse);

        public override IEnumerable<int> EnumerateInvolvedCell() => parts[2].Length == 0 ? [] : parts[2].Split(',').Select(x => BattleUtil.MakeCellId(int.Parse(x), 0));
    }
}
