/*
 * Checks how SoundManager shares out its channels among effects and voices. Each test sound has a
 * number, and Heard gives the sum of the numbers playing, so one figure tells which sounds are on.
 */
using System.Linq;
using Xunit;

namespace Halvo.Tests.Sound;

public sealed class EffectTests : SoundTest
{
    /// <summary>
    /// Higher numbers have later endings in their names: 3 gives "hit_3_1.3" and 13 gives
    /// "hit_13_2.3".
    /// </summary>
    static string Hit(int number) => $"hit_{number}_{(10 + number) / 10}.{(10 + number) % 10}";

    [Fact]
    public void The_thirteenth_effect_takes_the_place_of_the_one_that_ends_first()
    {
        Load([.. Enumerable.Range(1, 13).Select(Hit)]);
        int[] order = [5, 3, 8, 2, 9, 4, 10, 6, 11, 7, 12, 1];
        Assert.Equal(Enumerable.Range(0, 12), order.Select(number => Sounds.PlaySe(Hit(number))));
        Assert.Equal(78, Heard());
        // Sound 1 ends first and was started last, on channel 11, so 13 goes there: 78 - 1 + 13 =
        // 90.
        Assert.Equal(11, Sounds.PlaySe(Hit(13)));
        Assert.Equal(90, Heard());
        // Once more the same: it begins again on its own channel.
        Assert.Equal(2, Sounds.PlaySe(Hit(8)));
        // 90 - 9 = 81, which also shows that the repeated 8 is not heard twice.
        Sounds.StopSe(Hit(9));
        Assert.Equal(81, Heard());
        Assert.Equal(0, Heard(3));
        for (var i = 0; i < 12; i++) Sounds.PlaySe(Hit(1), loop: true, stopSame: false);
        // Loops fill all twelve channels and do not end, so none is given up.
        Assert.Equal(SoundManager.NoChannel, Sounds.PlaySe(Hit(2)));
        Sounds.StopLoopSe(Hit(1));
        Assert.Equal(0, Heard());
    }

    [Fact]
    public void Each_speaker_has_one_voice()
    {
        Load(Hit(1), Hit(2), Hit(4));
        Sounds.PlayVoice(Hit(1), speakerId: 7);
        Sounds.PlayVoice(Hit(2), speakerId: 8);
        Assert.Equal(3, Heard());
        Sounds.PlayVoice(Hit(4), speakerId: 7, delay: 0.2f);
        // The speaker's old voice stops at once, although the new one waits: first 2 alone, then 2
        // + 4.
        Assert.Equal(2, Heard());
        Assert.Equal(6, Heard(0.3));
        Sounds.isMute = true;
        Assert.Equal((SoundManager.NotPlayed, -1), (Sounds.PlaySe(Hit(1)), Sounds.PlayVoice(Hit(1), 7)));
        // Muting refuses new sounds, but the voices already playing go on.
        Assert.Equal(6, Heard());
        Sounds.StopAllVoice();
        Assert.Equal(0, Heard());
    }

    /// <summary>A sound that was never loaded, or does not exist, is no reason to wait for ever.</summary>
    [Fact]
    public void Sounds_load_when_they_are_first_played()
    {
        Sounds.PlaySe(Hit(3));
        Wait(() => !Sounds.IsClipLoading(Hit(3)));
        Assert.Equal(3, Heard());
        Sounds.PlaySe("missing");
        Wait(() => !Sounds.IsClipLoading("missing"));
        Assert.Equal("missing", Sounds.clipStates.Single(clip => clip.error).name);
        Assert.Equal(3, Heard());
    }
}
