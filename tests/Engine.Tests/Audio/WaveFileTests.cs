/*
 * Builds wave files in memory and gives them to Sound.Read, checking the decoded samples, the
 * refusal of other formats and the handling of damage. Wave writes the header and chunks around
 * the data it is given; First and Second hold packed blocks with the samples expected from them.
 */
using System;
using System.IO;
using System.Text;
using Xunit;

namespace Engine.Tests.Audio;

public sealed class WaveFileTests : HostTest
{
    /// <summary>What another decoder makes of the same bytes.</summary>
    static readonly (string Packed, short[] Samples) First =
        ("00002800707797ac9b284423", [0, 42, 616, 1849, 4493, 10163, 7732, 1102, -3355, -9028, -11237, -11906, -8863, -3882, 2145, 7818, 11501]);

    static readonly (string Packed, short[] Samples) Second =
        ("000028007077151088a8bacc", [0, 42, 616, 1849, 4493, 8651, 10311, 10814, 12186, 11771, 11393, 11050, 9489, 8069, 6262, 4150, 1594]);

    /// <summary>
    /// The overall length and the bytes per second are written as 0, so reading must not depend on
    /// them. The "fact" chunk with the number of frames is left out when frames is null.
    /// </summary>
    static byte[] Wave(int kind, int channels, int block, int bits, byte[] data, int? frames = null)
    {
        var stream = new MemoryStream();
        var writer = new BinaryWriter(stream);
        void Name(string name) => writer.Write(Encoding.ASCII.GetBytes(name));
        Name("RIFF");
        writer.Write(0);
        Name("WAVEfmt ");
        writer.Write(16);
        writer.Write((short)kind);
        writer.Write((short)channels);
        writer.Write(32000);
        writer.Write(0);
        writer.Write((short)block);
        writer.Write((short)bits);
        if (frames != null)
        {
            Name("fact");
            writer.Write(4);
            writer.Write(frames.Value);
        }
        Name("data");
        writer.Write(data.Length);
        writer.Write(data);
        return stream.ToArray();
    }

    [Fact]
    public void Packed_sounds_are_read_as_others_read_them()
    {
        byte[] first = Convert.FromHexString(First.Packed), second = Convert.FromHexString(Second.Packed);
        // Each 12-byte block unpacks to 17 samples, 34 in all; the stated 33 must cut the last one
        // off, hence the [..16] below.
        var mono = Sound.Read("mono", Wave(0x11, 1, 12, 4, [.. first, .. second], frames: 33));
        Assert.Equal([.. First.Samples, .. Second.Samples[..16]], mono.Decode());
        Assert.Equal((33, 33 / 32000f), (mono.SampleCount, mono.Length));

        // In stereo the channels take turns every four bytes within one 24-byte block, so the two
        // mono blocks are woven together to give the same samples side by side.
        byte[] both = [.. first[..4], .. second[..4], .. first[4..8], .. second[4..8], .. first[8..], .. second[8..]];
        var stereo = Sound.Read("stereo", Wave(0x11, 2, 24, 4, both)).Decode();
        for (var i = 0; i < 17; i++) Assert.Equal((First.Samples[i], Second.Samples[i]), (stereo[i * 2], stereo[i * 2 + 1]));
    }

    [Theory]
    [InlineData(1, 1, 2, 8)]
    [InlineData(0x11, 1, 4, 4)]
    [InlineData(0x11, 3, 36, 4)]
    [InlineData(0x55, 1, 1, 0)]
    public void Other_formats_are_refused(int kind, int channels, int block, int bits) =>
        Assert.Throws<InvalidDataException>(() => Sound.Read("sound", Wave(kind, channels, block, bits, new byte[64])));

    /// <summary>Downloads may be damaged: whatever is cut off or changed is refused or played, but nothing breaks.</summary>
    [Fact]
    public void Damaged_files_do_no_harm()
    {
        var whole = Wave(0x11, 1, 12, 4, [.. Convert.FromHexString(First.Packed), .. Convert.FromHexString(Second.Packed)], frames: 34);
        // A fixed seed makes a failure repeatable.
        var dice = new Random(1);
        for (var i = 0; i < 2000; i++)
        {
            var file = whole[..dice.Next(whole.Length)];
            // An empty file has no byte to change, and indexing it would throw in the test itself.
            if (file.Length > 0) file[dice.Next(file.Length)] = (byte)dice.Next(256);
            try
            {
                // Decoding belongs inside the try, as damage may only show there. Any exception
                // other than InvalidDataException fails the test.
                Sound.Read("sound", file).Decode();
            }
            catch (InvalidDataException)
            {
            }
        }
    }
}
