/*
 * Checks how effect descriptions are read from JSON and what the effects then do with them: scale,
 * delay, drawing order, placement and flight. Read turns the text into the raw data and wraps it
 * in BattleSkillEffectData, where the derived values are worked out. Some of those properties
 * change from one reading to the next, so the tests watch how often and in what order they read
 * them. Placement and flight are tried on empty effects, without any picture.
 */
using System.Linq;
using System.Numerics;
using Engine;
using Xunit;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo.Tests.Battles;

/// <summary>What the texts of master data mean, and where effects go by them.</summary>
public sealed class EffectDescriptionTests : HostTest
{
    static BattleSkillEffectData Read(string json) => new(Json.Read<BattleSkillEffectDataInternal>(json)!);

    [Fact]
    public void TextsAreRead()
    {
        var data = Read("""
            {"name":"EF_x","bone":"hand","spawnPos":2,"moveGravity":9.8,"moveSpeed":5,"boneIfSelfTargeting":"head","delay":0.2,"randomDelay":0.4,
             "flipX":true,"overrideScaleX":2,"color":"#F00","diffPos":[0.1,-0.2],"state":601,"range":5}
            """);
        // A named bone wins over the spawnPos of 2, and the gravity is turned to point downwards.
        Assert.Equal((PositionType.Bone, "hand", -9.8f), (data.spawnPos, data.bone, data.moveGravity));
        Assert.Equal((TweenType.Horizontal, true), (data.tween, data.loop));    // what falls while it flies, flies on until it is there
        // flipX makes the width of 2 negative, and the mirrored clone turns it back to 2.
        Assert.Equal((new Vector3(-2, 1, 1), new Vector3(0.1f, -0.2f, 0)), (data.scale, data.diffPos));
        Assert.Equal(2, data.GetMirrorClone().scale.X);
        // Aiming at oneself swaps the bone only; the gravity must not change its sign a second
        // time.
        data.SetSelfTargetingMode(true);
        Assert.Equal(("head", -9.8f), (data.bone, data.moveGravity));

        // The first copy comes on time, the others are spread; and again after a reset.
        for (var round = 0; round < 2; round++)
        {
            // Reading the delay uses up the punctual first copy: this read gives 0.2, later ones
            // 0.2 plus up to 0.4. Reset makes the next read punctual again and brings back the
            // bone.
            Assert.Equal(0.2f, data.delay);
            var others = Enumerable.Range(0, 50).Select(_ => data.delay).ToList();
            Assert.All(others, delay => Assert.InRange(delay, 0.2f, 0.6f));
            Assert.True(others.Distinct().Count() > 1);
            data.Reset();
            Assert.Equal("hand", data.bone);
        }
    }

    /// <summary>
    /// A sound without a picture still gets an effect name, a fixed one, so that something can
    /// carry it.
    /// </summary>
    [Theory]
    [InlineData("{}", false, false, "")]
    [InlineData("""{"sound":"se_x"}""", true, true, "EF_sound_0001")]
    [InlineData("""{"name":"EF_x"}""", false, false, "EF_x")]
    [InlineData("""{"name":"EF_x","sound":"se_x"}""", true, false, "EF_x")]
    public void SoundsAndPictures(string json, bool hasSound, bool isOnlySound, string name) =>
        Assert.Equal((hasSound, isOnlySound, name), (Read(json).hasSound, Read(json).isOnlySound, Read(json).name));

    /// <summary>
    /// Both ends of the quantity range can be drawn, and 200 draws make it all but certain that 0,
    /// 1 and 2 all turn up. Width and height share one ratio, and the width stays positive here
    /// despite flipX.
    /// </summary>
    [Fact]
    public void QuantitiesAndSizesAreDrawn()
    {
        var data = Read("""{"randomQuantity":[0,2],"randomScaleRatio":[0.5,1],"flipX":true}""");
        Assert.Equal([0, 1, 2], Enumerable.Range(0, 200).Select(_ => data.randomQuantity).Distinct().Order());
        Assert.All(Enumerable.Range(0, 50).Select(_ => data.scale), scale => Assert.True(scale.X == scale.Y && scale.X is >= 0.5f and <= 1));
    }

    /// <summary>
    /// At depth 3.2 the base is (100 - 3.2) * 100 + 50 = 9730. Auto adds 2 on a cell but 1 on a
    /// fighter, NearAbove adds 2 on both, and NearUnder takes 2 from 10050. Ground ignores the
    /// depth.
    /// </summary>
    [Theory]
    [InlineData(LayerType.Auto, 3.2f, 9732, 9731)]
    [InlineData(LayerType.NearAbove, 3.2f, 9732, 9732)]
    [InlineData(LayerType.NearUnder, 0, 10048, 10048)]
    [InlineData(LayerType.Ground, 0, -25000, -25000)]
    public void Orders(LayerType layer, float depth, int onCell, int onFighter)
    {
        Assert.Equal(onCell, layer.ToSortingOrder(depth, depth));
        Assert.Equal(onFighter, layer.ToSortingOrder((int)((100 - depth) * 100 + 50), depth));
    }

    /// <summary>A fighter who looks to the left mirrors what is put on him, but not what has a direction of its own.</summary>
    [Theory]
    [InlineData(false, false, -1, -0.3f)]
    [InlineData(false, true, 1, 0.3f)]
    [InlineData(true, false, 1, 0.3f)]      // mirrored with him
    [InlineData(true, true, -1, 0.3f)]
    public void PlacedOnSomebodyWhoLooksLeft(bool isTracking, bool fixedDirection, float width, float aside)
    {
        var fighter = HalvoAvatarController.Create();
        fighter.Placement.LocalPosition = new Vector3(100, 0, 50);
        fighter.SetDirectionLeft();
        var effect = BattleEmptyEffect.Create("EF_x");
        // The flags are spelled out because C# would write True and False, which JSON does not
        // accept.
        effect.WarmUp(Read($$"""{"name":"EF_x","diffPos":[0.3,0],"spawnPos":2,"isTracking":{{(isTracking ? "true" : "false")}},"fixedDirection":{{(fixedDirection ? "true" : "false")}}}"""), fighter, true);
        Assert.Equal(width, effect.scale.X);
        // A tracking effect is placed relative to the fighter, any other in the same space as he
        // is, so his position is subtracted to make the cases comparable.
        var place = effect.Placement.LocalPosition - (isTracking ? Vector3.Zero : new Vector3(100, 0, 50));
        Assert.Equal(new Vector3(aside, 1.62f, 0), new Vector3(float.Round(place.X, 3), float.Round(place.Y, 3), place.Z));
    }

    /// <summary>
    /// The way is 3 long. At speed 6 it takes 0.5 seconds; at speed 1 with acceleration 4 it takes
    /// 1, since 1 * 1 + 4 * 1 / 2 = 3. A given duration holds whatever the gravity or damping.
    /// </summary>
    [Theory]
    [InlineData("""{"moveSpeed":6}""", 0.5)]
    [InlineData("""{"moveSpeed":1,"moveAcceleration":4}""", 1)]
    [InlineData("""{"moveDuration":0.7,"moveGravity":9}""", 0.7)]
    [InlineData("""{"moveDuration":0.7,"moveGravity":9,"moveDumping":2}""", 0.7)]
    [InlineData("{}", 0)]                  // without any speed it is there at once
    public void FlightsArriveInTime(string json, double seconds)
    {
        var (from, to, data) = (new Vector3(1, 0, 0), new Vector3(4, 0, 0), Read(json));
        var effect = BattleEmptyEffect.Create("EF_x");
        Assert.Equal(seconds, effect.CalculateMoveDuration(from, to, data), 3);
        if (data.isMoveStraight) effect.MoveToByStraight(from, to, data);
        else effect.MoveToByAsymmetricParabola(from, to, data);
        var start = Time.Now;
        // A cleared updatePosition marks the end of the flight. Frames come in steps, so it may
        // end slightly late and a little past the goal.
        Wait(() => effect.updatePosition == null);
        Assert.InRange(Time.Now - start, seconds - 0.001, seconds + 0.07);
        Assert.InRange(effect.Placement.Position.X, 3.9f, 4.3f);
    }
}
