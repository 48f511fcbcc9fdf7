using System;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Runtime.InteropServices;
using System.Text;
using Engine;

namespace Halvo.Tests.Sound;

/// <summary>
/// A sound manager whose sounds are nothing but a steady level, so that what is heard tells at every moment which of them
/// play and how loud.
/// </summary>
public abstract class SoundTest : HostTest
{
    protected static readonly string Content = MakeContent();

    readonly SoundRecording recording;

    protected SoundTest() : base(new HostOptions { Graphics = false, Content = Content })
    {
        var root = new SceneObject("Root").Add<Root>();
        Sounds = root.Sounds = new SoundManager(root.Object, Const.SeVoiceChannelCount) { resourceRoot = "Sound/", bgmVolume = 1, seVolume = 1, voiceVolume = 1 };
        recording = Audio.Record();
    }

    protected SoundManager Sounds { get; }

    /// <summary>Lets time pass and gives what is heard then, in thousandths of full level.</summary>
    protected int Heard(double afterSeconds = 0)
    {
        Frames((int)Math.Round(afterSeconds * 30) + 1);
        return (int)Math.Round(recording.Samples[^1] * 1000);
    }

    protected void Load(params string[] names)
    {
        var load = Sounds.LoadManually(names);
        Wait(() => load.IsCompleted);
        Frames(1);
    }

    /// <summary>"tune_10_2.5" plays at 10 thousandths for two and a half seconds.</summary>
    static string MakeContent()
    {
        var folder = Directory.CreateTempSubdirectory("sounds-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        using var writer = new PackWriter(Path.Combine(folder, "builtin.pack"));
        string[] names = ["tune_10_2", "tune_20_2", "tune_40_2", "jingle_100_0.5", .. Enumerable.Range(1, 13).Select(i => $"hit_{i}_{(10 + i) / 10}.{(10 + i) % 10}"), .. Enumerable.Range(0, 5).Select(i => $"long_{i}_60")];
        foreach (var name in names)
            writer.Add($"Sound/{name}.wav", PackKind.Sound, PackBlob.Compressed(Wave(name)));
        writer.Finish();
        return folder;
    }

    static byte[] Wave(string name)
    {
        var parts = name.Split('_');
        var samples = new short[(int)(double.Parse(parts[2], CultureInfo.InvariantCulture) * 32000)];
        samples.AsSpan().Fill((short)(int.Parse(parts[1], CultureInfo.InvariantCulture) * 32.768));
        var stream = new MemoryStream();
        var file = new BinaryWriter(stream);
        file.Write(Encoding.ASCII.GetBytes("RIFF\0\0\0\0WAVEfmt "));
        foreach (var number in new[] { 16, 1 << 16 | 1, 32000, 64000, 16 << 16 | 2 }) file.Write(number);
        file.Write(Encoding.ASCII.GetBytes("data"));
        file.Write(samples.Length * 2);
        file.Write(MemoryMarshal.AsBytes(samples.AsSpan()));
        return stream.ToArray();
    }

    sealed class Root : Component
    {
        public SoundManager? Sounds { get; set; }

        protected override void OnUpdate() => Sounds?.UpdatePerFrame(Time.Delta);
    }
}
