/*
 * Plays effects built from small layouts and checks when they report their end and what state they
 * are left in. The same effect object is played repeatedly, because whatever one playing leaves
 * behind would spoil the next. Times are taken from the game's clock: start is set just before
 * playing, and the completion callback adds the time passed to ends.
 */
using System.Collections.Generic;
using Engine;
using Xunit;

namespace Halvo.Tests.Battles;

/// <summary>How long effects last, and that they come back ready for the next time.</summary>
public sealed class EffectLifeTests : HostTest
{
    readonly List<double> ends = [];
    double start;

    /// <summary>
    /// The effect types must be registered before the layout is read, as its elements name them.
    /// </summary>
    static BattleEffectBase Make(string layout)
    {
        LayoutTypes.Register(typeof(BattleEffectBase).Assembly);
        return SceneObject.Instantiate(LayoutReader.Read("effect", layout, "effect.xml")).Get<BattleEffectBase>()!;
    }

    /// <summary>A short burst whose particles live for up to 0.6 seconds, and one that would go on for ever.</summary>
    const string Sparks = """
        <BattleParticleEffect>
          <ParticleSystem name="A" rate="0" bursts="0:4" lifetime="0.2..0.6" startColor="#f00"/>
          <ParticleSystem name="B" rate="50" lifetime="0.3" startColor="#0f0"/>
        </BattleParticleEffect>
        """;

    /// <summary>
    /// Without a life time the end comes when the longest-lived particle of the burst may be gone,
    /// after 0.6 seconds, even though B would go on emitting. A life time replaces that figure, and
    /// the delay is added to either: 0.3 + 0.6 = 0.9, and 0.1 + 1.4 = 1.5.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0.6)]
    [InlineData(0.3, 0, 0.9)]
    [InlineData(0, 0.2, 0.2)]      // a life time ends it early,
    [InlineData(0, 1.4, 1.4)]
    [InlineData(0.1, 1.4, 1.5)]    // or keeps it going
    public void ParticlesReturn(float delay, float lifeTime, double seconds)
    {
        var effect = Make(Sparks);
        effect.onCompleted = _ => ends.Add(Time.Now - start);
        for (var round = 1; round <= 2; round++)
        {
            start = Time.Now;
            // The end of a playing leaves the scale at 0, as checked below, so it has to be set
            // again for each round.
            effect.scale = System.Numerics.Vector3.One;
            if (lifeTime > 0) effect.PlayUntilLifeTimeEnd(delay, lifeTime);
            else effect.PlayAfterDelay(delay);
            // Sixty frames have to outlast the longest case of 1.5 seconds, as the count is
            // checked straight afterwards. It must equal the round: one report for each playing.
            Frames(60);
            Assert.Equal(round, ends.Count);
            Assert.InRange(ends[^1], seconds - 0.001, seconds + 0.12);
            Assert.Equal(0, effect.scale.X);
        }
    }

    /// <summary>
    /// Setting one colour overwrites that of both systems, and Return has to give each its own from
    /// the layout again, not one shared value.
    /// </summary>
    [Fact]
    public void ColoursComeBack()
    {
        var effect = Make(Sparks);
        var systems = effect.Object.GetAllBelow<ParticleSystem>();
        effect.color = Color.White;
        Assert.All(systems, system => Assert.Equal(Color.White, system.StartColor.From));
        effect.Return();
        Assert.Equal([Color.Parse("#f00"), Color.Parse("#0f0")], systems.ConvertAll(system => system.StartColor.From));
    }

    [Fact]
    public void ChainGoesOutAndBack()
    {
        var chain = (BattleStretchableEffect)Make("""
            <BattleStretchableEffect lineRenderer="#a" unmovableLineRenderer="#b" headerSpriteRenderer="#c">
              <LineRenderer id="a"/><LineRenderer id="b"/><SpriteRenderer id="c"/>
            </BattleStretchableEffect>
            """);
        var line = chain.Object.GetAllBelow<LineRenderer>()[0];
        var hook = chain.Object.GetAllBelow<SpriteRenderer>()[0];
        // The chain grows to 3.24 within 0.3 seconds. After five frames it is still on its way
        // with the hook showing; after twenty it has its full length and the hook is hidden.
        chain.Play(3.24f, 0.3f);
        Frames(5);
        Assert.InRange(line.Points[1].X, 1, 2.3f);
        Assert.True(hook.Enabled);
        Frames(15);
        Assert.Equal(3.24f, line.Points[1].X, 3);
        Assert.False(hook.Enabled);
        // A length of 0 draws the same chain in again from where it stands.
        chain.Play(0, 0.3f);
        Frames(15);
        Assert.Equal(0, line.Points[1].X);
    }
}
