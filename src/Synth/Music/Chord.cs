namespace Synth.Music;

/// <summary>A chord by its name: "Dm7", "Bbmaj7", "A7b9", "C/E".</summary>
public sealed record Chord(string Name, int Root, int Bass, int[] Steps)
{
    static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["5"] = [0, 7], ["dim"] = [0, 3, 6], ["aug"] = [0, 4, 8],
        ["sus4"] = [0, 5, 7], ["sus2"] = [0, 2, 7], ["add9"] = [0, 4, 7, 14], ["madd9"] = [0, 3, 7, 14],
        ["6"] = [0, 4, 7, 9], ["m6"] = [0, 3, 7, 9], ["69"] = [0, 4, 7, 9, 14],
        ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10], ["maj7"] = [0, 4, 7, 11], ["mmaj7"] = [0, 3, 7, 11],
        ["m7b5"] = [0, 3, 6, 10], ["dim7"] = [0, 3, 6, 9], ["7sus4"] = [0, 5, 7, 10], ["9sus4"] = [0, 5, 7, 10, 14],
        ["9"] = [0, 4, 7, 10, 14], ["m9"] = [0, 3, 7, 10, 14], ["maj9"] = [0, 4, 7, 11, 14], ["m11"] = [0, 3, 7, 10, 17],
        ["13"] = [0, 4, 10, 14, 21], ["7b9"] = [0, 4, 7, 10, 13], ["7#9"] = [0, 4, 7, 10, 15], ["7b13"] = [0, 4, 10, 20],
        ["7#11"] = [0, 4, 10, 14, 18], ["maj7#11"] = [0, 4, 7, 11, 18],
    };

    public static Chord? Find(string name)
    {
        var halves = name.Split('/', 2);
        var letters = halves[0].Length > 1 && halves[0][1] is '#' or 'b' ? 2 : 1;
        if (halves[0].Length < letters || Pitch.Class(halves[0][..letters]) is not { } root) return null;
        if (!Kinds.TryGetValue(halves[0][letters..], out var steps)) return null;
        var bass = halves.Length == 2 ? Pitch.Class(halves[1]) : root;
        return bass is null ? null : new Chord(name, root, bass.Value, steps);
    }

    public IEnumerable<int> Notes => Steps.Select(step => Pitch.Modulo(Root + step));

    public bool Contains(int pitch) => Notes.Contains(Pitch.Modulo(pitch)) || Pitch.Modulo(pitch) == Bass;

    public Chord Up(int semitones) => this with { Root = Pitch.Modulo(Root + semitones), Bass = Pitch.Modulo(Bass + semitones) };

    /// <summary>Semitones from the root to the third, fifth, seventh ... of this chord, steps between taken from the key.</summary>
    public int Degree(int degree, Scale key)
    {
        int octaves = (degree - 1) / 7, step = (degree - 1) % 7 + 1;
        var (low, high) = step switch { 1 => (0, 0), 2 => (1, 2), 3 => (3, 5), 4 => (5, 6), 5 => (6, 8), 6 => (8, 9), _ => (10, 11) };
        int[] own = [.. Steps.Select(Pitch.Modulo).Where(note => note >= low && note <= high)];
        if (own.Length > 0 && step is 3 or 5 or 7) return own[0] + 12 * octaves;
        var best = step is 2 or 6 ? high : low;
        for (var note = low; note <= high; note++)
            if (key.Contains(Root + note)) best = note;
        return best + 12 * octaves;
    }
}
