/*
 * Keeps a fixed table from names to ready-made instruments, with Find as the way in. An entry
 * picks a sound model, such as PluckedString, StruckBar, Flute or Blend, sets the properties that
 * differ from that model's defaults, and gives a Track function that turns a length in seconds
 * into a list of effects. The instruments are built once, when the class is first used, and then
 * shared by all callers, so a Play method has to keep the state of a note in local variables.
 * Track is a function and not a list, so its effects are created anew on each call.
 */
using Synth.Shaping;
using Synth.Sources;
using static Synth.Shaping.Equaliser;

namespace Synth.Instruments;

/// <summary>Everything that plays notes, by the name that recipes use.</summary>
public static class Orchestra
{
    /// <summary>
    /// Pitch, level and length of each partial against the first, in the order StruckBar.Partials
    /// expects. For the marimba at 440 hertz, the second partial sounds near 1751 hertz at 0.32 of
    /// the level, before the force of the stroke is counted in, and rings 0.75 * 0.35, about 0.26
    /// seconds. This field must stay above Instruments: static fields are set in the order they are
    /// written, and the marimba would otherwise be given null for its partials.
    /// </summary>
    static readonly (double, double, double)[] Wooden = [(1, 1, 1), (3.98, 0.32, 0.35), (9.9, 0.1, 0.12)];

    /// <summary>
    /// Names are matched exactly, capitals included, and a name entered twice does not fail: the
    /// later entry replaces the earlier one. A property left out keeps the default of its class,
    /// which can matter as much as those that are set: the marimba has no LetGo and rings out
    /// however short the note, while the vibraphone's 0.35 ends it that many seconds after release.
    /// For the Blend entries, Spread covers the whole width, so the accordion's 0.26 puts its two
    /// outer voices about 0.13 semitones below and above the leading one.
    /// </summary>
    static readonly Dictionary<string, Instrument> Instruments = new()
    {
        // Plucked
        ["shamisen"] = new PluckedString
        {
            Place = 0.09, Tilt = 0.75, Bright = 5200, Ring = 1.5, Dull = 2600, Stiffness = 0.00007, Knock = 0.75, KnockHertz = 900,
            Track = _ => [LowCut(170), Peak(620, 5, 1.4), Peak(1500, 3, 1.2), Peak(3100, 3, 1.5), HighCut(8500)],
        },
        ["koto"] = new PluckedString
        {
            Place = 0.07, Tilt = 0.95, Bright = 5000, Ring = 4.5, Dull = 1900, LetGo = 1.2, Knock = 0.25, KnockHertz = 2600, Strum = 0.03,
            Track = _ => [LowCut(120), Peak(380, 3), Peak(2500, 2)],
        },
        ["bass"] = new PluckedString
        {
            Place = 0.2, Tilt = 1.25, Bright = 1500, Ring = 5, Dull = 420, Stiffness = 0.00008, LetGo = 0.05, Knock = 0.25, KnockHertz = 700,
            Track = _ => [new Compressor(-17, 3, 0.008, 0.12), new Drive(1.6), LowCut(36), Peak(90, 2), Peak(850, 3), HighCut(4200)],
        },
        ["slapbass"] = new PluckedString
        {
            Place = 0.11, Tilt = 1.05, Bright = 3600, Ring = 4.5, Dull = 700, Stiffness = 0.0001, LetGo = 0.04, Knock = 0.8, KnockHertz = 2400,
            Track = _ => [new Compressor(-17, 4, 0.006, 0.1), new Drive(1.5), LowCut(38), Peak(85, 3), Peak(420, -4), Peak(2600, 3), HighCut(7000)],
        },
        ["doublebass"] = new PluckedString
        {
            Place = 0.24, Tilt = 1.3, Bright = 1100, Ring = 2.4, Dull = 330, Stiffness = 0.00006, LetGo = 0.12, Knock = 0.5, KnockHertz = 420,
            Track = _ => [new Compressor(-18, 2, 0.01, 0.15), LowCut(36), Peak(105, 3), Peak(700, 3), HighCut(3600)],
        },
        ["clavinet"] = new PluckedString
        {
            Place = 0.06, Tilt = 0.85, Bright = 4500, Ring = 3, Dull = 1500, LetGo = 0.02, Knock = 0.2, KnockHertz = 1800,
            Track = _ => [LowCut(160), new Wah(480, 2300, 0.55), new Drive(1.6), Peak(1700, 2), HighCut(7500)],
        },
        ["guitar"] = new PluckedString
        {
            Place = 0.13, Tilt = 1.1, Bright = 4200, Ring = 3.6, Dull = 1300, LetGo = 0.25, Knock = 0.3, KnockHertz = 1900, Strum = 0.014,
            Track = _ => [LowCut(75), Peak(108, 3, 3), Peak(215, 2, 2), Peak(3200, 4), HighCut(10000)],
        },
        ["funkguitar"] = new PluckedString
        {
            Place = 0.12, Tilt = 0.95, Bright = 4800, Ring = 2.6, Dull = 1700, LetGo = 0.02, Knock = 0.3, KnockHertz = 2800, Strum = 0.006,
            Track = seconds => [LowCut(280), new Compressor(-22, 3, 0.004, 0.08), Peak(900, -2), Peak(2800, 4), HighCut(7500), new Sway(Stages.Fit(0.7, seconds), 0.0012, 0.3)],
        },
        ["rockguitar"] = new PluckedString
        {
            Place = 0.13, Tilt = 0.95, Bright = 4200, Ring = 6, Dull = 1900, LetGo = 0.03, Knock = 0.2, KnockHertz = 1800, SlideSeconds = 0.09,
            Track = _ => [LowCut(110), Peak(750, 6, 0.8), new Drive(16), new Drive(2), LowCut(85), Peak(420, -3), Peak(2500, 4, 1.2), HighCut(4600), HighCut(5200)],
        },

        // Struck
        ["marimba"] = new StruckBar { Partials = Wooden, Ring = 0.75, Knock = 0.3, KnockHertz = 1200, Track = _ => [LowCut(80)] },
        ["xylophone"] = new StruckBar { Partials = [(1, 1, 1), (3, 0.45, 0.5), (6.1, 0.2, 0.25)], Ring = 0.4, Knock = 0.5, KnockHertz = 3000, Track = _ => [LowCut(200)] },
        ["vibraphone"] = new StruckBar
        {
            Partials = [(1, 1, 1), (4, 0.22, 0.3), (10, 0.05, 0.1)], Ring = 3.2, Knock = 0.05, KnockHertz = 1500, LetGo = 0.35,
            Track = seconds => [LowCut(120), new Sway(Stages.Fit(4.6, seconds), 0.0001, 0.5, 0.2)],
        },
        ["musicbox"] = new StruckBar
        {
            Partials = [(1, 1, 1), (2.001, 0.12, 0.6), (3.01, 0.1, 0.35), (6.27, 0.16, 0.2)], Ring = 2.4, Knock = 0.16, KnockHertz = 4200,
            Track = _ => [LowCut(250)],
        },
        ["glass"] = new StruckBar
        {
            Partials = [(1, 1, 1), (1.002, 0.6, 1.1), (2.32, 0.2, 0.6), (4.25, 0.12, 0.35), (6.63, 0.05, 0.2)], Ring = 2.8, Knock = 0.05, KnockHertz = 5000,
            Track = _ => [LowCut(250)],
        },
        ["bell"] = new StruckBar
        {
            Partials = [(0.5, 0.35, 1.3), (1, 1, 1), (1.19, 0.4, 0.8), (1.5, 0.3, 0.6), (2, 0.55, 0.6), (2.74, 0.25, 0.4), (4.07, 0.2, 0.25)], Ring = 3,
            Track = _ => [LowCut(150)],
        },
        ["piano"] = new Tine
        {
            Track = seconds => [LowCut(90), new Drive(1.3), Peak(350, -2), HighShelf(1800, 5), new Sway(Stages.Fit(3.9, seconds), 0.0002, 0.4, 0.16)],
        },

        // Blown
        ["shinobue"] = new Flute { Track = _ => [LowCut(300), Peak(2600, 2), HighCut(10000)] },
        ["whistle"] = new Flute
        {
            Overtones = [0.05, 0.015], Breath = 0.16, Chiff = 0.15, Scoop = 1.2, Vibrato = new(5.1, 0.2, 0.18), Loudness = new(0.045, 0.3, 0.9, 0.09),
            Track = _ => [LowCut(400)],
        },
        ["ocarina"] = new Flute
        {
            Overtones = [0.16, 0.09, 0.04], Breath = 0.2, Chiff = 0.3, Vibrato = new(4.8, 0.15, 0.28), Loudness = new(0.03, 0.3, 0.9, 0.08),
            Track = _ => [LowCut(200)],
        },
        ["trumpet"] = new Blend
        {
            Voices = 2, Spread = 0.07, Loudness = new(0.02, 0.12, 0.8, 0.06), Opening = new(0.035, 0.16, 0.66, 0.05), Colour = (500, 4600),
            Scoop = 0.7, Swell = 0.3, Vibrato = new(5.3, 0.17, 0.28), Breath = 0.04,
            Track = _ => [LowCut(190), Peak(1250, 3, 1.2), Peak(2500, 2.5, 1.4), new Drive(1.3), HighCut(8500)],
        },
        ["brass"] = new Blend
        {
            Voices = 3, Spread = 0.11, Loudness = new(0.018, 0.18, 0.88, 0.07), Opening = new(0.03, 0.2, 0.7, 0.06), Colour = (420, 3900),
            Scoop = 0.8, Swell = 0.4, Vibrato = new(5.1, 0.1, 0.35), Breath = 0.03,
            Track = _ => [LowCut(120), Peak(900, 2), Peak(2100, 2.5), new Drive(1.5), HighCut(8000)],
        },
        ["trombone"] = new Blend
        {
            Voices = 2, Spread = 0.1, Loudness = new(0.03, 0.18, 0.8, 0.08), Opening = new(0.045, 0.2, 0.6, 0.07), Colour = (260, 2300),
            Scoop = 0.9, Swell = 0.35, Vibrato = new(4.9, 0.12, 0.35), Breath = 0.03,
            Track = _ => [LowCut(80), Peak(550, 3), Peak(1500, 2), new Drive(1.5), HighCut(6000)],
        },
        ["mute"] = new Blend
        {
            Voices = 1, Loudness = new(0.03, 0.2, 0.8, 0.09), Opening = new(0.04, 0.2, 0.7, 0.07), Colour = (700, 4200),
            Scoop = 0.9, Swell = 0.2, Vibrato = new(5, 0.2, 0.25), Breath = 0.08,
            Track = _ => [LowCut(600), Peak(1700, 8, 2.5), Peak(3200, 4, 2), HighCut(6500)],
        },
        ["kokyu"] = new Blend
        {
            Voices = 1, Loudness = new(0.06, 0.4, 0.9, 0.1), Opening = new(0.08, 0.4, 0.8, 0.1), Colour = (600, 4200),
            Scoop = 0.5, Swell = 0.3, Vibrato = new(5.6, 0.22, 0.16), Breath = 0.07,
            Track = _ => [LowCut(230), Peak(650, 4, 1.5), Peak(1700, 4, 1.5), Peak(3100, 3, 2), HighCut(8500)],
        },
        ["clarinet"] = new Blend
        {
            Wave = Wave.Pulse, Voices = 1, Loudness = new(0.035, 0.3, 0.9, 0.07), Opening = new(0.05, 0.3, 0.8, 0.07), Colour = (350, 2100),
            Scoop = 0.4, Swell = 0.2, Vibrato = new(4.9, 0.1, 0.3), Breath = 0.05,
            Track = _ => [LowCut(130), Peak(1500, 3), HighCut(6500)],
        },
        ["accordion"] = new Blend
        {
            Wave = Wave.Pulse, Width = 0.28, Voices = 3, Spread = 0.26, Loudness = new(0.03, 0.2, 0.92, 0.05), Opening = new(0.03, 0.2, 0.9, 0.05),
            Colour = (700, 3200), Vibrato = new(5, 0, 1),
            Track = _ => [LowCut(180), Peak(1100, 2), HighCut(7000)],
        },

        // Keys and machines
        ["organ"] = new Organ
        {
            Bars = [(0.5, 0.8), (1.5, 0.55), (1, 1), (2, 0.5), (3, 0.22), (4, 0.16)], Percussion = 0.35,
            Track = seconds => [LowCut(70), new Drive(2.2), new Sway(Stages.Fit(6.3, seconds), 0.00035, 0.75, 0.14), HighCut(6500)],
        },
        ["pipes"] = new Organ
        {
            Bars = [(0.5, 0.5), (1, 1), (2, 0.75), (3, 0.25), (4, 0.5), (6, 0.18), (8, 0.25)], Click = 0.02, Unrest = 0.0012,
            Loudness = new(0.045, 0.1, 1, 0.16), Track = _ => [LowCut(50), HighCut(8000)],
        },
        ["strings"] = new Blend
        {
            Voices = 5, Spread = 0.24, Loudness = new(0.16, 0.5, 0.9, 0.32), Opening = new(0.2, 0.5, 0.85, 0.3), Colour = (500, 4200), Breath = 0.06, Vibrato = new(5.2, 0.08, 0.2),
            Track = _ => [LowCut(160), Peak(900, -2), HighShelf(3000, 3), HighCut(10000)],
        },
        ["stabstrings"] = new Blend
        {
            Voices = 5, Spread = 0.22, Loudness = new(0.022, 0.3, 0.75, 0.12), Opening = new(0.02, 0.3, 0.75, 0.1), Colour = (600, 3600), Swell = 0.3, Vibrato = new(5.2, 0.08, 0.2),
            Track = _ => [LowCut(160), HighCut(8000)],
        },
        ["pad"] = new Blend
        {
            Voices = 4, Spread = 0.2, Loudness = new(0.3, 0.5, 0.9, 0.5), Opening = new(0.5, 0.8, 0.8, 0.5), Colour = (300, 2600), Vibrato = new(4, 0.04, 0.1),
            Track = seconds => [LowCut(180), new Sway(Stages.Fit(0.35, seconds), 0.003, 0.5)],
        },
        ["synthbass"] = new Blend
        {
            Voices = 2, Spread = 0.06, Loudness = new(0.004, 0.25, 0.75, 0.04), Opening = new(0.003, 0.13, 0.25, 0.04), Colour = (140, 2400), Resonance = 1.6,
            Vibrato = new(5, 0, 1), Track = _ => [new Drive(1.8), LowCut(36), HighCut(6000)],
        },
        ["synthlead"] = new Blend
        {
            Wave = Wave.Pulse, Width = 0.36, Voices = 2, Spread = 0.12, Loudness = new(0.008, 0.3, 0.8, 0.09), Opening = new(0.01, 0.25, 0.6, 0.08),
            Colour = (600, 4200), Resonance = 1.1, Vibrato = new(5.4, 0.16, 0.25), Track = _ => [LowCut(200), HighCut(8500)],
        },
        ["synthpluck"] = new Blend
        {
            Voices = 3, Spread = 0.16, Loudness = new(0.003, 0.16, 0.06, 0.12), Opening = new(0.002, 0.07, 0.08, 0.1), Colour = (300, 4800), Resonance = 1.3,
            Vibrato = new(5, 0, 1), Track = _ => [LowCut(180)],
        },

        // Sung
        ["choir"] = new Choir { Track = _ => [LowCut(150), HighCut(7000)] },
        ["lowchoir"] = new Choir { Vowels = "ou", Size = 0.94, Singers = 5, Track = _ => [LowCut(70), HighCut(5000)] },
    };

    /// <summary>
    /// Gives null for an unknown name instead of throwing, so the caller has to check: "koto" is
    /// found, "Koto" is not. A null name does throw. Repeated calls with one name return the same
    /// object, not a copy.
    /// </summary>
    public static Instrument? Find(string name) => Instruments.GetValueOrDefault(name);
}
