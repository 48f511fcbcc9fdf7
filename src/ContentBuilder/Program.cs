using System;
using System.Diagnostics;
using System.IO;
using System.Linq;

namespace Halvo.ContentBuilder;

static class Program
{
    static readonly IStep[] Steps =
    [
        new DrawStep(),
        new VectorStep(),
        new FontStep(),
        new FileStep(),
        new LayoutStep(),
        new PackStep(),
        new BundleStep(),
    ];

    static int Main(string[] arguments)
    {
        try
        {
            using var build = new Build(FindRoot());
            int result = Run(build);
            if (arguments is ["gallery", ..])
                Gallery.Draw(build, arguments.ElementAtOrDefault(1));
            return result;
        }
        catch (BuildException error)
        {
            Console.Error.WriteLine(error.Message);
            return 1;
        }
    }

    static int Run(Build build)
    {
        foreach (var step in Steps)
        {
            var clock = Stopwatch.StartNew();
            step.Run(build);
            Console.WriteLine($"{step.Name}: {clock.ElapsedMilliseconds} ms");
        }
        build.Cache.Save();
        foreach (string warning in build.Warnings)
            Console.WriteLine($"warning: {warning}");
        foreach (string error in build.Errors)
            Console.Error.WriteLine($"error: {error}");
        return build.Errors.Any() ? 1 : 0;
    }

    static string FindRoot()
    {
        for (string? folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
            if (File.Exists(Path.Combine(folder, "Halvo.slnx")))
                return folder;
        throw new BuildException("The content build must lie within the repository.");
    }
}
