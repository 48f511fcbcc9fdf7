using Synth.Shaping;

namespace Synth.Drums;

/// <summary>Everything that is struck, by the name that recipes use: loudness of a firm stroke, place from left to right, layers.</summary>
public static class Kit
{
    static readonly Dictionary<string, Drum> Drums = new()
    {
        // Drum set
        ["kick"] = new(-10, 0,
            new Skin(50) { Drop = (17, 0.022), Fade = 0.42, Overtones = 0 },
            new Hiss(Pass.Band, 3200) { Fade = 0.02, Level = 0.85 },
            new Hiss(Pass.Low, 260) { Fade = 0.06, Level = 0.6 }),
        ["softkick"] = new(-13, 0,
            new Skin(54) { Drop = (9, 0.02), Fade = 0.32, Overtones = 0 },
            new Hiss(Pass.Low, 500) { Fade = 0.03, Level = 0.4 }),
        ["snare"] = new(-12, 0.05,
            new Skin(188) { Drop = (4, 0.012), Fade = 0.16, Level = 0.6, Overtones = 0.9 },
            new Hiss(Pass.High, 1700) { Fade = 0.27, Level = 0.58 },
            new Hiss(Pass.Band, 4800) { Fade = 0.07, Level = 0.55 }),
        ["rim"] = new(-18, 0.1,
            new Tones((1680, 0.5, 0.05), (2630, 0.3, 0.03), (410, 0.35, 0.05)),
            new Hiss(Pass.Band, 3600) { Fade = 0.012, Level = 0.5 }),
        ["tom1"] = new(-11, -0.4, new Skin(172) { Drop = (4, 0.05), Fade = 0.42 }, new Hiss(Pass.Band, 1900) { Fade = 0.03, Level = 0.8 }),
        ["tom2"] = new(-11, 0, new Skin(128) { Drop = (4, 0.05), Fade = 0.5 }, new Hiss(Pass.Band, 1700) { Fade = 0.03, Level = 0.8 }),
        ["tom3"] = new(-11, 0.45, new Skin(92) { Drop = (4, 0.06), Fade = 0.6 }, new Hiss(Pass.Band, 1500) { Fade = 0.03, Level = 0.8 }),
        ["hat"] = new(-23, 0.35,
            new Shimmer(5200, 12500, 36) { Fade = 0.075, Level = 0.22 },
            new Hiss(Pass.High, 7200) { Fade = 0.055, Level = 0.34 }),
        ["pedal"] = new(-26, 0.35,
            new Shimmer(4200, 10000, 30) { Fade = 0.06, Level = 0.18 },
            new Hiss(Pass.Band, 6000) { Attack = 0.003, Fade = 0.04, Level = 0.3 }),
        ["open"] = new(-20, 0.35,
            new Shimmer(4600, 12500, 48) { Fade = 0.55, Level = 0.24 },
            new Hiss(Pass.High, 7000) { Fade = 0.4, Level = 0.22 }),
        ["ride"] = new(-21, -0.35,
            new Tones((3150, 0.1, 0.5), (4720, 0.08, 0.4)),
            new Shimmer(2600, 11500, 60) { Fade = 1.1, Level = 0.14 },
            new Hiss(Pass.High, 8000) { Fade = 0.03, Level = 0.2 }),
        ["crash"] = new(-14, -0.3,
            new Shimmer(420, 12500, 150) { Fade = 2.4, Level = 0.5, Bloom = 0.004 },
            new Hiss(Pass.High, 5200) { Fade = 1.3, Level = 0.3 }),
        ["swell"] = new(-20, -0.2, new Hiss(Pass.High, 4200) { Attack = 0.7, Fade = 0.12, Level = 0.3 }),
        ["swish"] = new(-24, 0.3, new Hiss(Pass.Band, 4200) { Attack = 0.07, Fade = 0.3, Level = 0.35, Resonance = 0.6 }),
        ["brush"] = new(-17, 0.1,
            new Skin(190) { Fade = 0.08, Level = 0.22 },
            new Hiss(Pass.Band, 3600) { Attack = 0.004, Fade = 0.14, Level = 0.55, Resonance = 0.6 }),

        // Hands
        ["clap"] = new(-14, -0.15,
            new Hiss(Pass.Band, 1350) { Fade = 0.025, Level = 0.8, Resonance = 1.4 },
            new Hiss(Pass.Band, 1500) { Delay = 0.011, Fade = 0.025, Level = 0.8, Resonance = 1.4 },
            new Hiss(Pass.Band, 1250) { Delay = 0.024, Fade = 0.19, Level = 0.9, Resonance = 1.2 }),
        ["snap"] = new(-18, -0.2, new Tones((2150, 0.5, 0.03)), new Hiss(Pass.Band, 2500) { Fade = 0.04, Level = 0.9, Resonance = 2.5 }),
        ["shaker"] = new(-24, -0.45, new Hiss(Pass.High, 6200) { Attack = 0.018, Fade = 0.07, Level = 0.4 }),
        ["tambourine"] = new(-22, 0.5,
            new Shimmer(6500, 12800, 26) { Fade = 0.2, Level = 0.3 },
            new Hiss(Pass.High, 7500) { Fade = 0.06, Level = 0.25 }),
        ["conga"] = new(-15, -0.35, new Skin(215) { Drop = (1.5, 0.02), Fade = 0.24, Overtones = 0.6 }, new Hiss(Pass.Band, 1600) { Fade = 0.015, Level = 0.35 }),
        ["lowconga"] = new(-14, -0.25, new Skin(158) { Drop = (1.5, 0.02), Fade = 0.34, Overtones = 0.6 }, new Hiss(Pass.Band, 1300) { Fade = 0.015, Level = 0.35 }),
        ["slap"] = new(-17, -0.35, new Skin(330) { Fade = 0.07, Level = 0.5 }, new Hiss(Pass.Band, 2300) { Fade = 0.04, Level = 0.8, Resonance = 1.5 }),
        ["surdo"] = new(-11, 0.2, new Skin(68) { Drop = (3, 0.05), Fade = 0.6, Overtones = 0.5 }, new Hiss(Pass.Low, 500) { Fade = 0.03, Level = 0.4 }),

        // Wood and metal
        ["block"] = new(-19, 0.4, new Tones((1040, 0.8, 0.08), (1610, 0.35, 0.05), (2900, 0.2, 0.03)), new Hiss(Pass.Band, 2500) { Fade = 0.008, Level = 0.3 }),
        ["lowblock"] = new(-19, 0.3, new Tones((690, 0.8, 0.1), (1130, 0.35, 0.06), (2100, 0.2, 0.03)), new Hiss(Pass.Band, 1800) { Fade = 0.008, Level = 0.3 }),
        ["cowbell"] = new(-18, 0.4, new Tones((562, 0.55, 0.22), (845, 0.6, 0.26), (1690, 0.25, 0.12), (2540, 0.2, 0.08)), new Hiss(Pass.Band, 3000) { Fade = 0.01, Level = 0.3 }),
        ["triangle"] = new(-24, 0.5, new Tones((3920, 0.3, 1.4), (6110, 0.3, 1.2), (8900, 0.2, 0.8), (10800, 0.12, 0.5))),
        ["gong"] = new(-12, 0.1,
            new Tones((196, 0.7, 2.6), (199.5, 0.5, 2.4), (293, 0.35, 1.9), (431, 0.35, 1.6), (562, 0.25, 1.3)),
            new Shimmer(500, 6500, 70) { Fade = 1.9, Level = 0.4, Slope = 0.4, Bloom = 0.05 },
            new Hiss(Pass.Low, 700) { Fade = 0.05, Level = 0.5 }),

        // Festival
        ["odaiko"] = new(-9, 0,
            new Skin(63) { Drop = (3.5, 0.07), Fade = 1.1, Overtones = 1.5 },
            new Hiss(Pass.Low, 800) { Fade = 0.09, Level = 1.1 },
            new Hiss(Pass.Band, 2200) { Fade = 0.025, Level = 0.75 }),
        ["taiko"] = new(-11, -0.2,
            new Skin(96) { Drop = (3, 0.05), Fade = 0.62, Overtones = 1.4 },
            new Hiss(Pass.Low, 1300) { Fade = 0.07, Level = 0.95 },
            new Hiss(Pass.Band, 2800) { Fade = 0.022, Level = 0.6 }),
        ["shime"] = new(-17, 0.3,
            new Skin(372) { Drop = (1.5, 0.015), Fade = 0.13, Level = 0.8, Overtones = 1.1 },
            new Hiss(Pass.Band, 3900) { Fade = 0.03, Level = 0.6 }),
        ["pon"] = new(-14, -0.3, new Skin(262) { Drop = (-4, 0.05), Fade = 0.34, Overtones = 0.5 }, new Hiss(Pass.Band, 1500) { Fade = 0.012, Level = 0.35 }),
        ["ka"] = new(-18, -0.2,
            new Tones((520, 0.5, 0.07), (905, 0.5, 0.06), (1540, 0.4, 0.04), (2480, 0.25, 0.03)),
            new Hiss(Pass.Band, 3000) { Fade = 0.012, Level = 0.5 }),
        ["chan"] = new(-21, 0.55,
            new Tones((2260, 0.35, 0.7), (2275, 0.25, 0.6), (3480, 0.3, 0.5), (5320, 0.28, 0.35), (7350, 0.18, 0.2)),
            new Hiss(Pass.High, 6000) { Fade = 0.01, Level = 0.3 }),
        ["chi"] = new(-24, 0.55,
            new Tones((2290, 0.35, 0.05), (3520, 0.3, 0.045), (5380, 0.25, 0.035)),
            new Hiss(Pass.High, 6000) { Fade = 0.012, Level = 0.3 }),
        ["clappers"] = new(-16, 0.15,
            new Tones((1180, 0.6, 0.1), (2390, 0.5, 0.08), (3860, 0.3, 0.05), (5200, 0.2, 0.03)),
            new Hiss(Pass.Band, 4500) { Fade = 0.01, Level = 0.5 }),
        ["hey"] = new(-15, 0.2, new Shout("ei", 57, 6)),
        ["ho"] = new(-15, -0.2, new Shout("oo", 55, 6) { Seconds = 0.24 }),
        ["yo"] = new(-15, 0, new Shout("oo", 58, 4) { Seconds = 0.55 }),
        ["ha"] = new(-15, 0.1, new Shout("aa", 58, 6) { Seconds = 0.22 }),
    };

    public static IEnumerable<string> Names => Drums.Keys;

    public static Drum? Find(string name) => Drums.GetValueOrDefault(name);
}
