/*
 * Checks where the steps of a growth tree are placed and which closed steps are learned together.
 * Rows turns pairs of id and parent into master data, GrowthTreeNodeParam.Build makes the trees,
 * and Lay gives the position of each step by its id.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Halvo.Models.Data;
using Xunit;

namespace Halvo.Tests.Characters;

public sealed class GrowthLayoutTests
{
    /// <summary>The largest family stands straight outside its parent, the others beside it.</summary>
    [Fact]
    public void ChildrenStandOutsideAndBeside()
    {
        // Step 2 has the largest family, itself with 5 and 6, so it goes straight on. Steps 3 and
        // 4 are also 160 from step 1, turned 120 degrees to either side: 160 * sin 60° = 138.6.
        var layout = Lay((1, 0), (2, 1), (3, 1), (4, 1), (5, 2), (6, 2), (7, 3));
        Assert.Equal(new Vector2(0, 160), layout[1], Near);
        Assert.Equal(new Vector2(0, 320), layout[2], Near);
        Assert.Equal(new Vector2(-138.6f, 80), layout[3], Near);
        Assert.Equal(new Vector2(138.6f, 80), layout[4], Near);
    }

    [Theory]
    [InlineData(1, 30)]
    [InlineData(2, 150)]
    [InlineData(3, 150)]
    public void EveryStepHasAPlaceOfItsOwn(int seed, int count)
    {
        var dice = new Random(seed);
        // Steps 1 to 7 are roots; a later one hangs on one of the twelve before it, so no loop can
        // arise. The fixed seed repeats the same tree.
        var layout = Lay([.. Enumerable.Range(1, count).Select(id => (id, id <= 7 ? 0 : dice.Next(Math.Max(1, id - 12), id)))]);
        // Rounded, so that places nearly on top of each other count as one.
        Assert.Equal(count, layout.Values.Select(static place => (MathF.Round(place.X), MathF.Round(place.Y))).Distinct().Count());
    }

    /// <summary>Whatever is still closed before a step is learned with it; loops and strangers lead nowhere.</summary>
    [Fact]
    public void ChainEndsAtTheFirstOpenStep()
    {
        // Step 1 is already open. Steps 8 and 9 are each other's parent, and Single demands that
        // they yield no root.
        var root = GrowthTreeNodeParam.Build(Rows((1, 0), (2, 1), (3, 2), (4, 3), (8, 9), (9, 8)), [1]).Single();
        var last = root.children[0].children[0].children[0];
        // Runs from the step towards the root and leaves out the open step 1.
        Assert.Equal([4, 3, 2], last.LockedChain.Select(static step => step.data.id));
    }

    static bool Near(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 0.1f;

    static Dictionary<int, Vector2> Lay(params (int Id, int Parent)[] steps) =>
        new GrowthTreeLayout(GrowthTreeNodeParam.Build(Rows(steps), [])).Places.ToDictionary(static place => place.Key.data.id, static place => place.Value.Position);

    /// <summary>
    /// A parent of 0 stands for none and becomes null.
    /// </summary>
    static IEnumerable<GrowthTreeMasterData> Rows(params (int Id, int Parent)[] steps) =>
        steps.Select(static step => new GrowthTreeMasterData { id = step.Id, parentId = step.Parent == 0 ? null : step.Parent, requiredSouls = [] });
}
