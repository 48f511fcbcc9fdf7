using Synth.Music;
using Synth.Shaping;

namespace Synth.Checks;

/// <summary>How far each melody stands out in the range where the ear is keenest.</summary>
public sealed class Balance(Score score)
{
    const double Frame = 0.25;
    readonly Dictionary<Part, double[]> powers = [];

    public void Listen(Part part, Sound track)
    {
        var middle = track.Cut(track.Length);
        Equaliser.LowCut(450).Process(middle.Left, middle.Right, 0);
        Equaliser.HighCut(4500).Process(middle.Left, middle.Right, 0);
        var size = Sound.Samples(Frame);
        var power = new double[track.Length / size];
        for (var i = 0; i < power.Length * size; i++)
            power[i / size] += middle.Left[i] * middle.Left[i] + middle.Right[i] * middle.Right[i];
        powers[part] = power;
    }

    /// <summary>Decibels of each melody against everything else, in the middle of all moments it plays.</summary>
    public IEnumerable<string> Report()
    {
        foreach (var melody in score.Notes.Where(note => note.Written).GroupBy(note => note.Part))
        {
            var differences = new List<double>();
            for (var i = 0; i < powers[melody.Key].Length; i++)
            {
                var beat = (i + 0.5) * Frame * score.Tune.Tempo / 60;
                if (!melody.Any(note => note.Beat <= beat && note.End > beat)) continue;
                var others = powers.Where(pair => pair.Key != melody.Key).Sum(pair => pair.Value[i]);
                differences.Add(10 * Math.Log10((powers[melody.Key][i] + 1e-9) / (others + 1e-9)));
            }
            differences.Sort();
            if (differences.Count > 0) yield return $"{melody.Key.Name} {Math.Round(differences[differences.Count / 2]):+0;-0;0} dB";
        }
    }
}
