using System.IO;
using System.Linq;
using System.Threading;

namespace Halvo.ContentBuilder;

/// <summary>The npm packages that pictures and fonts are made from.</summary>
public static class NodePackages
{
    static readonly Lock one = new();

    /// <summary>Brings content/node_modules to the state of the lock file, if it is not there already.</summary>
    public static void Install(Build build)
    {
        // Several steps need them at once.
        using var scope = one.EnterScope();
        var lockFile = Path.Combine(build.Content, "package-lock.json");
        var modules = Path.Combine(build.Content, "node_modules");
        var stamp = Path.Combine(modules, ".installed");
        var wanted = new Fingerprint().AddFile(lockFile).End();
        if (File.Exists(stamp) && File.ReadAllText(stamp) == wanted)
            return;
        try
        {
            _ = Node.Npm(build.Content, "ci", "--ignore-scripts").Count();
        }
        catch (BuildException error)
        {
            throw new BuildException("The drawing material (npm packages of content/package.json) is missing and could not be fetched. "
                + $"Connect to the internet once and start again.\n{error.Message}");
        }
        File.WriteAllText(stamp, wanted);
    }
}
