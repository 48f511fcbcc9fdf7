using System;
using System.Globalization;
using System.IO;
using System.Threading;

namespace Halvo.Server;

/// <summary>The server on its own, for clients that are started with its address.</summary>
static class Program
{
    const string Help = """
        Halvo.Server --data DIR [--content DIR] [--port N] [--seed N] [--open] [--developer]

          --data DIR      saved game and settings file
          --content DIR   what the content build made
          --port N        port on this machine; the system chooses one if left out
          --seed N        makes draws and computer players repeatable
          --open          new accounts begin after the tutorial, with everything unlocked
          --developer     opens the developer switches
        """;

    static int Main(string[] arguments)
    {
        string? data = null, content = null;
        var port = 0;
        int? seed = null;
        bool open = false, developer = false;
        try
        {
            for (var i = 0; i < arguments.Length; i++)
                switch (arguments[i])
                {
                    case "--data": data = arguments[++i]; break;
                    case "--content": content = arguments[++i]; break;
                    case "--port": port = int.Parse(arguments[++i], CultureInfo.InvariantCulture); break;
                    case "--seed": seed = int.Parse(arguments[++i], CultureInfo.InvariantCulture); break;
                    case "--open": open = true; break;
                    case "--developer": developer = true; break;
                    default: throw new FormatException();
                }
        }
        catch (Exception e) when (e is FormatException or OverflowException or IndexOutOfRangeException)
        {
            data = null;
        }
        if (data == null)
        {
            Console.Error.WriteLine(Help);
            return 2;
        }
        LocalServer server;
        try
        {
            server = LocalServer.Start(new ServerOptions
            {
                DataFolder = data, ContentFolder = content, Port = port, Seed = seed, OpenStart = open, Developer = developer,
            });
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }
        using var running = server;
        Console.WriteLine($"listening on {server.Address}");
        using var end = new ManualResetEventSlim();
        Console.CancelKeyPress += (_, press) =>
        {
            press.Cancel = true;
            end.Set();
        };
        end.Wait();
        return 0;
    }
}
