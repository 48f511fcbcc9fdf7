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
    public static IEnumerable<string> Lines(string folder, string[] arguments, params (string Name, string Value)[] settings) =>
        Run("node", folder, arguments, settings);

    public static IEnumerable<string> Npm(string folder, params string[] arguments) =>
        OperatingSystem.IsWindows() ? Run("cmd", folder, ["/c", "npm", .. arguments]) : Run("npm", folder, arguments);

    static IEnumerable<string> Run(string program, string folder, string[] arguments, params (string Name, string Value)[] settings)
    {
        using var process = Start(program, folder, arguments, settings);
        var errors = Task.Run(process.StandardError.ReadToEnd);
        while (process.StandardOutput.ReadLine() is { } line)
            yield return line;
        process.WaitForExit();
        if (process.ExitCode != 0)
            throw new BuildException($"{program} {string.Join(' ', arguments)} failed:\n{errors.Result.Trim()}");
    }

    static Process Start(string program, string folder, string[] arguments, (string Name, string Value)[] settings)
    {
        var start = new ProcessStartInfo(program, arguments)
        {
            WorkingDirectory = folder,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        foreach (var (name, value) in settings)
            start.Environment[name] = value;
        try
        {
            return Process.Start(start)!;
        }
        catch (Win32Exception)
        {
            throw new BuildException("The pictures are drawn by Node.js 20 or later, which is not installed (https://nodejs.org).");
        }
    }
}
