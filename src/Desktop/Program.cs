using System;
using System.IO;
using System.Runtime.InteropServices;
using Engine;
using Halvo;
using Halvo.Desktop;

GameOptions options;
try
{
    options = GameOptions.Parse(args);
}
catch (ArgumentException error)
{
    Console.Error.WriteLine(error.Message);
    Console.Error.WriteLine(GameOptions.Help);
    return 2;
}
if (options.WantsHelp)
{
    Console.WriteLine(GameOptions.Help);
    return 0;
}
Game game;
try
{
    game = new Game(options);
}
catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
{
    Console.Error.WriteLine($"The game cannot keep its data in {options.DataFolder}: {error.Message}");
    var text = StartFault.Explain(error, options.DataFolder);
    if (options.Seconds == null) EngineHost.ShowMessage(Const.ProductTitle, text);
    return 1;
}
using (game)
{
    if (game.Problem is { } problem)
    {
        Console.Error.WriteLine(problem);
        if (options.Seconds == null) game.Host.ShowMessage(problem);
        return 1;
    }
    if (options.Seconds != null || options.Shot != null) game.Host.Add(new Curfew(options.Seconds ?? double.PositiveInfinity, options.Shot));
    // Ctrl+C and a closed terminal end the game as its window does, so nothing is lost; a second time ends it at once.
    void End(PosixSignalContext signal) => signal.Cancel = game.Host.WantEnd();
    using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
    using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
    using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End);
    game.Host.Run();
}
return Environment.ExitCode;
