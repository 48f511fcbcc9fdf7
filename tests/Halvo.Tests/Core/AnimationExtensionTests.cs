/*
 * Checks that sampling a clip sets an object's pose at once without starting playback.
 */
using Ardun;
using Engine;
using Xunit;

namespace Halvo.Tests.Core;

public class AnimationExtensionTests : HostTest
{
    [Theory]
    [InlineData(0.5f, 1, 2)]
    [InlineData(0.5f, 0, 1)]
    public void An_object_takes_a_pose_without_playing(float time, float weight, float scale)
    {
        var player = new SceneObject("card").Add<ClipPlayer>();
        player.PlayOnEnable = false;
        player.Clip = Clip.Parse("turn", "length 2\n. scale 0:1 2:3", "turn.clip");
        // Half of length 2 is second 1, midway between scales 1 and 3; weight 0 keeps the object's
        // own 1.
        player.SampleWithNormalizedTime(time, weight);
        Assert.Equal(scale, player.Placement.LocalScale.X, 3);
        Assert.False(player.IsPlaying);
        // An unknown name must not throw.
        player.SampleWithTime("unknown", 1);
    }
}
