using System;
using System.Diagnostics;
using System.IO;
using System.Linq;

namespace Halvo.ContentBuilder;

static class Program
{
    const string Help = """
        content-builder build             makes what changed; errors in the content are named
        content-builder build --times     the same, and how long each step took
        content-builder masterdata        writes only what the server serves and knows
        content-builder gallery           the same, and contact sheets of all pictures
        content-builder gallery PATTERN   one sheet of the pictures whose place matches, such as "npc__.*base"
        content-builder sound             tools for writing sounds
        """;

    /// <summary>In this order, those of a line side by side. What adds assets comes before the packs, what checks them after.</summary>
    static readonly IStep[][] Steps =
    [
        [new DrawStep(), new VectorStep(), new FontStep(), new SoundStep(), new FileStep(), new CompositionStep(), new FigureStep()],
        [new FilmStep()],
        [new MasterDataStep()],
        [new NewsStep()],
        [new PackStep()],
        [new BundleStep(), new LayoutStep()],
        [new NameStep()],
    ];

    static int Main(string[] arguments)
    {
        if (arguments is ["sound", ..])
            return SoundTools(arguments[1..]);
        if (arguments is not ([] or ["build"] or ["build", "--times"] or ["masterdata"] or ["gallery"] or ["gallery", _]))
        {
            Console.WriteLine(Help);
            return arguments is ["--help"] ? 0 : 2;
        }
        try
        {
            using var build = new Build(FindRoot());
            var clean = Run(build, arguments is ["masterdata"] ? [[new MasterDataStep { HasPictures = false }]] : Steps, times: arguments.Contains("--times"));
            if (arguments is ["gallery", ..])
                Gallery.Draw(build, arguments.ElementAtOrDefault(1));
            return clean ? 0 : 1;
        }
        catch (BuildException error)
        {
            Console.Error.WriteLine(error.Message);
            return 1;
        }
    }

    static int SoundTools(string[] arguments)
    {
        try
        {
            if (Synth.Commands.Run(Path.Combine(FindRoot(), "content/sound"), arguments) is { } result)
                return result;
            Console.WriteLine(Synth.Commands.Help);
        }
        catch (Exception error) when (SoundStep.FaultsOf(error) is { Count: > 0 } faults)
        {
            Console.Error.WriteLine(string.Join('\n', faults));
        }
        return 2;
    }

    static bool Run(Build build, IStep[][] steps, bool times)
    {
        var whole = Stopwatch.StartNew();
        var isWhole = false;
        try
        {
            foreach (var line in steps)
                if (line is [var only]) RunStep(only, build);
                else build.Run(line, RunStep);
            isWhole = steps == Steps;
        }
        finally
        {
            build.Cache.Save(isWhole);
        }
        if (times)
            Console.WriteLine($"{whole.ElapsedMilliseconds,6} ms  together");
        foreach (var error in build.Errors)
            Console.Error.WriteLine($"error: {error}");
        return !build.Errors.Any();

        void RunStep(IStep step, Build part)
        {
            var clock = Stopwatch.StartNew();
            step.Run(part);
            if (times)
                Console.WriteLine($"{clock.ElapsedMilliseconds,6} ms  {step.Name}");
        }
    }

    static string FindRoot()
    {
        for (var folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
            if (File.Exists(Path.Combine(folder, "Halvo.slnx")))
                return folder;
        throw new BuildException("The content build must lie within the repository.");
    }
}
