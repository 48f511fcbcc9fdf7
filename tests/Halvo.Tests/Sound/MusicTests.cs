using System.Linq;
using Xunit;

namespace Halvo.Tests.Sound;

public sealed class MusicTests : SoundTest
{
    public MusicTests() => Load("tune_10_2", "tune_20_2", "tune_40_2", "jingle_100_0.5");

    [Fact]
    public void A_new_track_waits_until_the_old_one_has_faded()
    {
        Sounds.PlayBgm("tune_10_2");
        Assert.Equal(10, Heard(3));
        Sounds.PlayBgm("tune_20_2");
        Assert.InRange(Heard(0.2), 4, 7);
        Assert.InRange(Heard(0.15), 1, 3);
        Assert.Equal(20, Heard(0.3));
        Sounds.PlayBgm("tune_20_2", volume: 0.5f);
        Assert.Equal(20, Heard(0.6));
        Sounds.bgmControllRate = 0.5f;
        Assert.Equal(10, Heard(0.1));
        Sounds.StopAll();
        Assert.Equal(0, Heard(0.7));
        Assert.False(Sounds.isBgmPlaying);
    }

    [Fact]
    public void Tracks_overlap_and_fade_in_to_their_own_volume()
    {
        Sounds.PlayBgm("tune_10_2", volume: 0.5f, fadeInDuration: 1);
        Assert.InRange(Heard(0.5), 2, 3);
        Assert.Equal(5, Heard(1));
        Sounds.PlayBgm("tune_40_2", fadeOutDuration: 1, overlapDuration: 1);
        Assert.InRange(Heard(0.5), 42, 43);
        Assert.Equal(40, Heard(0.7));
    }

    [Fact]
    public void A_track_that_is_replaced_before_it_begins_is_never_heard()
    {
        Sounds.PlayBgm("tune_10_2");
        Assert.Equal(10, Heard(1));
        Sounds.PlayBgm("jingle_100_0.5", loop: false);
        Frames(5);
        Sounds.PlayBgm("tune_20_2");
        Assert.InRange(Loudest(1), 20, 21);
        Assert.Equal(20, Heard());
        Sounds.PlayBgm("jingle_100_0.5", loop: false);
        Sounds.StopBgm();
        Assert.InRange(Loudest(1), 0, 20);
        Assert.Equal(0, Heard());
    }

    [Fact]
    public void A_track_may_be_reserved_before_the_jingle_has_begun()
    {
        Sounds.PlayBgm("tune_10_2");
        Assert.Equal(10, Heard(1));
        Sounds.PlayBgm("jingle_100_0.5", loop: false);
        Sounds.ReserveBgm("tune_20_2");
        Assert.Equal(100, Heard(0.7));
        Assert.Equal(20, Heard(0.7));
    }

    /// <summary>What was reserved and what is done before the jingle has ended; then what is heard at once and what later.</summary>
    [Theory]
    [InlineData("", 100, 20)]
    [InlineData("stop", 0, 0)]
    [InlineData("play", 0, 40)]
    [InlineData("reserve", 100, 40)]
    [InlineData("same", 100, 20)]
    public void A_reserved_track_follows_the_jingle(string change, int during, int after)
    {
        Sounds.PlayBgm("jingle_100_0.5", loop: false);
        Sounds.ReserveBgm("tune_20_2");
        Assert.Equal(100, Heard(0.1));
        if (change == "stop") Sounds.StopAll(immediately: true);
        if (change == "play") Sounds.PlayBgm("tune_40_2", fadeOutDuration: 0.1f);
        if (change == "reserve") Sounds.ReserveBgm("tune_40_2");
        if (change == "same") Sounds.PlayBgm("tune_20_2");
        if (change == "play") Frames(2);
        Assert.Equal(during, change == "play" ? 0 : Heard(0.1));
        Assert.Equal(after, Heard(0.6));
        Assert.Equal(after, Heard(3));
    }

    [Fact]
    public void The_end_of_a_jingle_is_told_also_when_nobody_hears_it()
    {
        Sounds.PlayBgm("jingle_100_0.5", loop: false);
        (Sounds.isMute, Sounds.bgmVolume) = (true, 0);
        Assert.Equal(0, Heard(0.3));
        Assert.True(Sounds.isBgmPlaying);
        Frames(10);
        Assert.False(Sounds.isBgmPlaying);
    }

    int Loudest(double seconds) => Enumerable.Range(0, (int)(seconds * 30)).Max(_ => Heard());
}
