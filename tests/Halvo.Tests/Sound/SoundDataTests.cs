using System;
using System.Linq;
using Xunit;

namespace Halvo.Tests.Sound;

/// <summary>Which sounds are asked for; none of them exists here.</summary>
public sealed class SoundDataTests : HostTest
{
    public SoundDataTests()
    {
        GameLayouts.Open();
        BaseScene.Start();
    }

    static string[] Kept => [.. BaseScene.instance!.soundManager!.clipStates.Select(clip => clip.name)];

    [Fact]
    public void A_group_stays_until_the_last_screen_has_left()
    {
        var load = SoundData.LoadGachaSe();
        Assert.Same(Ardun.Operation.Completed, SoundData.LoadGachaSe());
        Wait(() => load.IsCompleted);
        Frames(1);
        SoundData.UnloadGachaSe();
        Assert.Equal(22, Kept.Length);
        Assert.True(SoundData.hasGachaSeCache);
        SoundData.UnloadGachaSe();
        Assert.Empty(Kept);
    }

    [Theory]
    [InlineData(typeof(MyPageTopScene), "bgm_mypage")]
    [InlineData(typeof(ArenaMatchingScene), "bgm_arena_top")]
    [InlineData(typeof(BattleMatchingScene), "bgm_matching")]
    public void Each_screen_has_its_music(Type screen, string music)
    {
        SoundData.PlayBgm(screen);
        Assert.Equal([music], Kept);
    }
}
