using System;
using System.Collections.Generic;
using System.ComponentModel;
using System.Diagnostics;
using System.Threading.Tasks;

namespace Halvo.ContentBuilder;

/// <summary>Runs Node.js scripts and npm.</summary>
public static class Node
{
    /// <summary>What the script writes, line by line. Fails with the script's own message.</summary>
    public static IEnumerable<string> Lines(string folder, params string[] arguments) => Run("node", folder, arguments);

    public static IEnumerable<string> Npm(string folder, params string[] arguments) =>
        OperatingSystem.IsWindows() ? Run("cmd", folder, ["/c", "npm", .. arguments]) : Run("npm", folder, arguments);

    static IEnumerable<string> Run(string program, string folder, string[] arguments)
    {
        using var process = Start(program, folder, arguments);
        var errors = Task.Run(process.StandardError.ReadToEnd);
        while (process.StandardOutput.ReadLine() is { } line)
            yield return line;
        process.WaitForExit();
        if (process.ExitCode != 0)
            throw new BuildException($"{program} {string.Join(' ', arguments)} failed:\n{errors.Result.Trim()}");
    }

    static Process Start(string program, string folder, string[] arguments)
    {
        try
        {
            return Process.Start(new ProcessStartInfo(program, arguments)
            {
                WorkingDirectory = folder,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
        }
        catch (Win32Exception)
        {
            throw new BuildException("The pictures are drawn by Node.js 20 or later, which is not installed (https://nodejs.org).");
        }
    }
}
