/*
 * Checks the conversion between slider values 0 to 100 and the internal volume: there and back
 * gives the same value, zero is silent, and each step is strictly greater than the one before.
 */
using System.Linq;
using Xunit;

namespace Halvo.Tests.Settings;

public class VolumeTests
{
    [Fact]
    public void SlidersComeBackToWhereTheyWereLeft() =>
        Assert.All(Enumerable.Range(0, 101), value => Assert.Equal(value, SettingSoundScene.FromInternalVolume(SettingSoundScene.ToInternalVolume(value))));

    [Fact]
    public void EveryStepIsLouder()
    {
        var volumes = Enumerable.Range(0, 101).Select(SettingSoundScene.ToInternalVolume).ToList();
        Assert.Equal(0, volumes[0]);
        Assert.All(volumes.Zip(volumes.Skip(1)), pair => Assert.True(pair.First < pair.Second));
    }
}
