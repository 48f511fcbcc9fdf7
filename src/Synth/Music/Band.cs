using Synth.Drums;
using Synth.Instruments;
using Synth.Shaping;
using Synth.Sources;

namespace Synth.Music;

/// <summary>Plays a score: each part on its own track, the tracks into the mix.</summary>
public sealed class Band
{
    const double Tail = 1.6;
    const double Lead = -22;

    readonly Score score;
    readonly Tune tune;
    readonly int length;

    Band(Score score)
    {
        this.score = score;
        tune = score.Tune;
        length = Sound.Samples(score.Seconds + (tune.Loop ? 0 : Tail));
    }

    public static Sound Play(Score score, Action<Part, Sound>? listen = null) => new Band(score).Mix(listen);

    Sound Mix(Action<Part, Sound>? listen)
    {
        var mix = new Sound(length);
        var room = new Sound(length);
        foreach (var part in tune.Parts.Where(part => score.Notes.Any(note => note.Part == part)))
        {
            var track = PlayPart(part);
            var gain = Sound.FromDecibels(Lead + part.Level - Loudness.Average(track));
            track.Scale(gain);
            listen?.Invoke(part, track);
            if (part.Echo > 0) new Echo(part.EchoBeats * 60 / tune.Tempo, part.Echo / 100).Run(track, tune.Loop);
            mix.Add(track, 1);
            room.Add(track, (float)part.Room / 100);
        }
        Equaliser.LowCut(200).Run(room, tune.Loop);
        new Room(tune.Room).Run(room, tune.Loop);
        mix.Add(room, 1.4f);
        ShapeSections(mix);
        Master.Finish(mix, tune.Loop);
        return tune.Loop ? mix : mix.Trim(0.004f, Tail / 4);
    }

    /// <summary>Softer and louder sections. The change is done when the first beat comes.</summary>
    void ShapeSections(Sound mix)
    {
        int ramp = Sound.Samples(0.03), count = score.Sections.Count;
        for (var s = 0; s < count; s++)
        {
            var start = Sound.Samples(Seconds(score.Sections[s].Beat)) - ramp;
            var end = s + 1 < count ? Sound.Samples(Seconds(score.Sections[s + 1].Beat)) - ramp : tune.Loop ? length - ramp : length;
            var from = Sound.FromDecibels(score.Sections[(s + count - 1) % count].Section.Level);
            var to = Sound.FromDecibels(score.Sections[s].Section.Level);
            for (var i = tune.Loop ? start : Math.Max(0, start); i < end; i++)
            {
                var gain = to + (from - to) * Math.Max(0, 1 - (i - start) / (float)ramp);
                var at = (i + length) % length;
                mix.Left[at] *= gain;
                mix.Right[at] *= gain;
            }
        }
    }

    Sound PlayPart(Part part)
    {
        var track = new Sound(length);
        var instrument = Orchestra.Find(part.Instrument);
        var number = 0;
        foreach (var played in score.Notes.Where(note => note.Part == part))
        {
            number++;
            if (played.Drum is { } name) Strike(track, part, played, Kit.Find(name)!, number);
            else Play(track, part, played, instrument!, number);
        }
        instrument?.Track(track.Seconds).Run(track, tune.Loop);
        return track;
    }

    void Strike(Sound track, Part part, Played played, Drum drum, int number)
    {
        var (start, force) = Loosen(part, played, number);
        Place(track, drum.Play(force, number), start, drum.Place + part.Pan / 100, 1);
    }

    void Play(Sound track, Part part, Played played, Instrument instrument, int number)
    {
        var (start, force) = Loosen(part, played, number);
        double end = Seconds(played.Beat + played.Beats), held = Math.Max(0.03, end - Seconds(played.Beat));
        var note = new Note(played.Pitch, held - Math.Min(0.02, held * 0.1), force, number)
        {
            From = played.From,
            Slides = played.Slides,
            Falls = played.Falls,
            Muted = played.Muted,
        };
        start += played.Order * instrument.Strum - instrument.Onset;
        if (!tune.Loop) start = Math.Max(0, start);
        if (!part.Wide)
        {
            // Higher notes lie a little to the right, as on a keyboard.
            Place(track, instrument.Play(note), start, part.Pan / 100 + (played.Pitch - part.Around) * 0.004, 1);
            return;
        }
        Place(track, instrument.Play(note), start, part.Pan / 100 - 0.8, 0.75);
        Place(track, instrument.Play(note with { Seed = number + 5003 }), start + 0.009, part.Pan / 100 + 0.8, 0.75);
    }

    void Place(Sound track, float[] samples, double start, double place, double gain)
    {
        var angle = (Math.Clamp(place, -1, 1) + 1) * Math.PI / 4;
        track.Add(samples, Sound.Samples(start), (float)(Math.Cos(angle) * gain), (float)(Math.Sin(angle) * gain), tune.Loop);
    }

    /// <summary>No player is a machine: a few milliseconds, a little force. Melodies grow towards their peaks.</summary>
    (double Start, double Force) Loosen(Part part, Played played, int number)
    {
        var dice = new Noise(number * 31 + part.Name.Length);
        var beat = played.Beat % 1 < 0.01 ? 1.04 : 0.97;
        if (played.Written) beat *= 1 + Math.Clamp((played.Pitch - 74) * 0.014, -0.15, 0.15);
        var start = Seconds(played.Beat) + part.Late / 1000 + dice.Next() * 0.0025 + dice.Next() * 0.0025;
        return (start, Math.Clamp(played.Force * beat * (1 + dice.Next() * 0.07), 0.05, 1.15));
    }

    double Seconds(double beats) => tune.Swing.Bend(beats) * 60 / tune.Tempo;
}
