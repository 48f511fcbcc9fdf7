/*
 * Finds the recipes of a folder by name and renders them. Render tells voice, tune and effect
 * apart, has the sound made, and passes it to the shared Levels, which changes its loudness in
 * place before it is wrapped in a Rendered. Levels and speakers are read once, when the library is
 * created, while tunes and effects are read at each call. SourcesOf follows the same choice of
 * kind as Render, so the two must change together.
 */
using Synth.Checks;
using Synth.Effects;
using Synth.Music;
using Synth.Speech;

namespace Synth.Recipes;

/// <summary>A finished sound and what is known of it.</summary>
public sealed record Rendered(string Name, string Group, bool Loop, Sound Sound, Score? Score);

/// <summary>All recipes of a folder.</summary>
public sealed class Library(string folder)
{
    readonly Levels levels = new(Path.Combine(folder, "levels.txt"));
    /// <summary>
    /// A speaker file that cannot be read makes the creation of the library fail, even if no voice
    /// is wanted.
    /// </summary>
    readonly Dictionary<string, Speaker> speakers = Files(folder, "voices").ToDictionary(name => name, name => ReadSpeaker(folder, name));

    /// <summary>Tunes first: they take longest.</summary>
    public string[] Names => [.. Files(folder, "music"), .. Files(folder, "effects"), .. speakers.SelectMany(speaker => speaker.Value.Words.Select(word => $"cv_{speaker.Key}_{word}"))];

    /// <summary>The files that a sound is made of.</summary>
    public IEnumerable<string> SourcesOf(string name)
    {
        // A voice has exactly three parts, as in "cv_anna_yes"; a name with more or fewer
        // underscores is looked up as a tune or effect.
        if (name.Split('_') is ["cv", var speaker, _]) return [Path.Combine(folder, "voices", speaker + ".txt")];
        var tune = Path.Combine(folder, "music", name + ".txt");
        if (!File.Exists(tune)) return [Path.Combine(folder, "effects", name + ".txt")];
        // All shared files are listed, whether or not the tune uses them, because the tune itself
        // is not read here.
        return [tune, .. Directory.EnumerateFiles(Path.Combine(folder, "music/shared")).Order(StringComparer.Ordinal)];
    }

    public double LevelOf(string group) => levels[group];

    public Rendered Render(string name)
    {
        try
        {
            if (name.Split('_') is ["cv", var speaker, var word]) return RenderVoice(name, speakers[speaker], word);
            var tune = Path.Combine(folder, "music", name + ".txt");
            // A tune wins over an effect of the same name.
            return File.Exists(tune) ? RenderTune(name, tune) : RenderEffect(name, Path.Combine(folder, "effects", name + ".txt"));
        }
        catch (Exception error) when (error is RecipeException or IOException or InvalidDataException)
        {
            // The name goes in front, since the inner message may tell only a line, and the cause
            // is kept as inner exception.
            throw new InvalidDataException($"{name}: {error.Message}", error);
        }
    }

    /// <summary>How far each melody of a tune stands out.</summary>
    public IEnumerable<string> Weigh(string name)
    {
        var score = Arranger.Write(TuneReader.Read(Path.Combine(folder, "music", name + ".txt")));
        var balance = new Balance(score);
        // The balance gathers while the band plays, so its report comes afterwards.
        Band.Play(score, balance.Listen);
        return balance.Report();
    }

    Rendered RenderTune(string name, string path)
    {
        var score = Arranger.Write(TuneReader.Read(path));
        var sound = Band.Play(score);
        levels.Apply(sound, score.Tune.Group, 0, score.Tune.Loop);
        return new Rendered(name, score.Tune.Group, score.Tune.Loop, sound, score);
    }

    Rendered RenderEffect(string name, string path)
    {
        var effect = Effect.Read(path);
        var sound = effect.Play();
        // An effect loops as soon as its Loop is set, whatever the value.
        var loop = effect.Loop is not null;
        levels.Apply(sound, effect.Group, effect.Level, loop);
        return new Rendered(name, effect.Group, loop, sound, null);
    }

    Rendered RenderVoice(string name, Speaker speaker, string word)
    {
        var sound = speaker.Say(word);
        levels.Apply(sound, "voices", 0, false);
        return new Rendered(name, "voices", false, sound, null);
    }

    static Speaker ReadSpeaker(string folder, string name)
    {
        var path = Path.Combine(folder, "voices", name + ".txt");
        try
        {
            return Speaker.Read(path);
        }
        catch (RecipeException error)
        {
            throw new InvalidDataException($"{name}: {error.Message}", error);
        }
    }

    /// <summary>
    /// The file system promises no order, so sorting keeps it the same everywhere. Subfolders are
    /// not searched, which keeps music/shared out of the tunes.
    /// </summary>
    static IEnumerable<string> Files(string folder, string kind) =>
        Directory.EnumerateFiles(Path.Combine(folder, kind), "*.txt").Select(path => Path.GetFileNameWithoutExtension(path)).Order(StringComparer.Ordinal);
}
