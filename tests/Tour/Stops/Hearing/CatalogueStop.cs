using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo;
using Synth.Checks;
using Synth.Recipes;

namespace Tour.Stops.Hearing;

/// <summary>Measures all sounds as they lie in the pack: nothing missing, silent or cut off; music without a seam, equally loud.</summary>
public sealed class CatalogueStop : SampleStop
{
    /// <summary>Effects that go on until they are stopped.</summary>
    static readonly string[] loops = ["se_battle_level_up", "se_battle_level_up_gage", "se_drumroll", "se_dialogue_short", "se_dialogue_long"];

    /// <summary>Decibels between the loudest and the softest track.</summary>
    const double MostApart = 3;

    public override string Name => "sound-catalogue";

    public override bool Short => true;

    public override void Run(Visitor visitor)
    {
        var sounds = AllSounds.Load();
        visitor.Complaints.AddRange(Names().Where(name => !sounds.ContainsKey(name)).Select(name => $"{name} is missing"));
        var checks = sounds.AsParallel().ToDictionary(sound => sound.Key, sound => Measure(sound.Value));
        foreach (var (name, check) in checks)
            visitor.Complaints.AddRange(check.Faults.Select(fault => $"{name} {fault}"));
        var loudness = checks.Where(check => check.Key.StartsWith("bgm_")).OrderBy(check => check.Value.Loudness).ToList();
        if (loudness[^1].Value.Loudness - loudness[0].Value.Loudness > MostApart)
            visitor.Complaints.Add($"{loudness[^1].Key} is {loudness[^1].Value.Loudness - loudness[0].Value.Loudness:0.0} dB louder than {loudness[0].Key}");
        PlayAround(visitor, sounds["bgm_jewelshop"]);
    }

    /// <summary>All that the code names by a value.</summary>
    static IEnumerable<string> Names() => Enum.GetValues<SoundData.Bgm>().Select(SoundData.ToFileName)
        .Concat(Enum.GetValues<SoundData.ButtonSe>().Select(SoundData.ToFileName))
        .Concat(Enum.GetValues<SoundData.CommonSe>().Select(SoundData.ToFileName))
        .Concat(Enum.GetValues<SoundData.GachaSe>().Select(SoundData.ToFileName))
        .Concat(Enum.GetValues<SoundData.SkillGearItemSe>().Select(SoundData.ToFileName))
        .Concat(Enum.GetValues<SoundData.FactionNotifySe>().Select(SoundData.ToFileName))
        .Where(name => name != "");

    static SoundCheck Measure(Sound sound)
    {
        var rendered = new Rendered(sound.Name, "", sound.Name.StartsWith("bgm_") || loops.Contains(sound.Name), ToFloat(sound), null);
        // How loud a group is stands in its recipes; here only music is compared.
        return new SoundCheck(rendered, Levels.Measure(rendered.Sound));
    }

    static Synth.Sound ToFloat(Sound sound)
    {
        var samples = sound.Decode();
        float[] Channel(int channel) => [.. Enumerable.Range(0, sound.SampleCount).Select(i => samples[i * sound.Channels + channel] / 32768f)];
        if (sound.Channels == 1) return new Synth.Sound(Channel(0));
        var both = new Synth.Sound(sound.SampleCount);
        Channel(0).CopyTo(both.Left, 0);
        Channel(1).CopyTo(both.Right, 0);
        return both;
    }

    /// <summary>A track that has come round goes on with its first sample right after its last.</summary>
    static void PlayAround(Visitor visitor, Sound track)
    {
        var source = new SceneObject("Track").Add<AudioSource>();
        (source.Clip, source.Loop) = (track, true);
        source.Play();
        visitor.Host.Step(track.Length - 0.5f);
        using var recording = Audio.Record();
        visitor.Host.Step(1);
        var (heard, samples) = (recording.Samples, track.Decode());
        var start = Enumerable.Range(samples.Length / 2 - recording.Rate, recording.Rate).First(i => Matches(heard, samples, i, 400));
        if (!Matches(heard, samples, start, heard.Length / 2)) visitor.Complaints.Add($"{track.Name} does not come round");
    }

    static bool Matches(float[] heard, short[] samples, int start, int frames) =>
        Enumerable.Range(0, frames).All(i => Math.Abs(heard[i * 2] - samples[(start + i) * 2 % samples.Length] / 32768f) < 1e-4f);
}
