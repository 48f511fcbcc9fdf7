using System.Linq;
using Xunit;

namespace Halvo.Tests.Sound;

public sealed class SoundCacheTests : SoundTest
{
    static string Long(int number) => $"long_{number}_60";

    string[] Kept => [.. Sounds.clipStates.Select(clip => clip.name)];

    /// <summary>Each of the long ones counts 3.7 MiB, 16 are allowed: the oldest goes, but never one that is pinned or plays.</summary>
    [Fact]
    public void The_oldest_sounds_make_room()
    {
        for (var i = 0; i < 4; i++) Sounds.Prefetch(Long(i));
        Sounds.LoadManually(Long(0));
        Sounds.PlaySe(Long(1), loop: true);
        Sounds.Prefetch([Long(2), Long(3)]);
        Wait(() => !Sounds.IsAnyClipLoading([Long(0), Long(1), Long(2), Long(3)]));
        Frames(2);
        Assert.Equal(4, Kept.Length);
        Load(Long(4));
        Frames(1);
        Assert.Equal([Long(4), Long(3), Long(1), Long(0)], Kept);
        Assert.True(Sounds.usingClipCacheSize <= Sounds.clipCacheSize);
        Sounds.UnloadUnused();
        Assert.Equal([Long(4), Long(1), Long(0)], Kept);
        Sounds.UnloadManually(Long(0));
        Assert.Equal([Long(4), Long(1)], Kept);
    }
}
