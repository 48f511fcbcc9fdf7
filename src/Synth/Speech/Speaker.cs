using Synth.Recipes;
using Synth.Shaping;

namespace Synth.Speech;

/// <summary>Somebody with a voice, and the short words that are heard from them.</summary>
public sealed class Speaker
{
    /// <summary>Samples between two movements of the mouth.</summary>
    const int Step = 16;

    readonly Dictionary<string, Syllable[]> words = [];

    /// <summary>At which the speaker is calm; 60 is the middle c.</summary>
    public double Pitch { get; private set; } = 52;
    /// <summary>Of the mouth: 1 a grown man, 1.2 a girl.</summary>
    public double Size { get; private set; } = 1;
    /// <summary>Percent of air in the voice, and of growl.</summary>
    public double Breath { get; private set; } = 10;
    public double Growl { get; private set; }
    /// <summary>Above 1 for people who talk fast.</summary>
    public double Speed { get; private set; } = 1;

    public IEnumerable<string> Words => words.Keys;

    public static Speaker Read(string path)
    {
        var speaker = new Speaker();
        foreach (var line in Block.Read(File.ReadAllText(path)))
            switch (line.Word)
            {
                case "pitch": speaker.Pitch = Music.Pitch.Parse(line.Rest, 60) ?? throw line.Error($"'{line.Rest}' is no note"); break;
                case "size": speaker.Size = line.Number; break;
                case "breath": speaker.Breath = line.Number; break;
                case "growl": speaker.Growl = line.Number; break;
                case "speed": speaker.Speed = line.Number; break;
                default: speaker.words.Add(line.Word, [.. line.Words.Select(text => Syllable.Read(text, line))]); break;
            }
        return speaker;
    }

    public Sound Say(string word)
    {
        var syllables = words[word];
        var samples = new float[Sound.Samples(syllables.Sum(syllable => syllable.Seconds) / Speed + 0.1)];
        var mouth = new Mouth(this, word.Length + (int)Pitch);
        double end = 0, from = syllables[0].Rise - 3;
        var at = 0;
        void SpeakUntil(double seconds, Phone phone, Func<double, (double Rise, double Force)> melody)
        {
            for (; at < Math.Min(Sound.Samples(seconds), samples.Length); at += Step)
            {
                var (rise, force) = melody((double)at / Sound.Rate);
                mouth.Speak(samples.AsSpan(at, Math.Min(Step, samples.Length - at)), phone, Pitch + rise, force);
            }
        }
        foreach (var syllable in syllables)
        {
            double start = end, length = syllable.Seconds / Speed, before = from;
            foreach (var phone in syllable.Phones)
                SpeakUntil(end += phone.Seconds / Speed, phone, time => Melody(syllable, before, (time - start) / length, syllable == syllables[^1]));
            from = syllable.Rise;
        }
        SpeakUntil(double.MaxValue, Phone.Closed(0), _ => (from - 2, 0.2));
        var sound = new Sound(samples);
        Equaliser.LowCut(110).Process(sound.Left, [], 0);
        Equaliser.HighShelf(3000, 4).Process(sound.Left, [], 0);
        return sound.Trim(0.006f, 0.02);
    }

    /// <summary>The pitch swings to its new place; at the end of a word voice and pitch sink.</summary>
    static (double Rise, double Force) Melody(Syllable syllable, double from, double share, bool last)
    {
        var rise = from + (syllable.Rise - from) * Math.Sin(Math.PI / 2 * Math.Min(1, share * 1.6));
        var sinking = last ? Math.Pow(Math.Clamp((share - 0.4) / 0.6, 0, 1), 1.5) : Math.Clamp(share - 0.6, 0, 1) * 0.6;
        return (rise - sinking * 1.6, syllable.Force * (1 - sinking * 0.8));
    }
}
