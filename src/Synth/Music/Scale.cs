namespace Synth.Music;

/// <summary>The seven notes of a key, as semitones above c.</summary>
public sealed class Scale
{
    static readonly Dictionary<string, int[]> Modes = new()
    {
        ["major"] = [0, 2, 4, 5, 7, 9, 11],
        ["minor"] = [0, 2, 3, 5, 7, 8, 10],
        ["dorian"] = [0, 2, 3, 5, 7, 9, 10],
        ["phrygian"] = [0, 1, 3, 5, 7, 8, 10],
        ["mixolydian"] = [0, 2, 4, 5, 7, 9, 10],
    };

    Scale(int[] notes) => Notes = notes;

    public int[] Notes { get; }

    public static Scale? Find(string root, string mode) =>
        Pitch.Class(root) is { } first && Modes.TryGetValue(mode, out var steps)
            ? new Scale([.. steps.Select(step => (first + step) % 12)])
            : null;

    public bool Contains(int pitch) => Notes.Contains(Pitch.Modulo(pitch));

    public Scale Up(int semitones) => new([.. Notes.Select(note => Pitch.Modulo(note + semitones))]);
}
