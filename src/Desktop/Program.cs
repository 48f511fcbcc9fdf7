using System;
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
using var game = new Game(options);
if (game.Host.GraphicsError is { } problem) Console.Error.WriteLine(problem);
if (options.Seconds != null || options.Shot != null) game.Host.Add(new Curfew(options.Seconds ?? double.PositiveInfinity, options.Shot));
game.Host.Run();
return 0;
