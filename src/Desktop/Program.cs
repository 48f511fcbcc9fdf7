using System;
using Engine;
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
game.Host.Run(options.Seconds);
if (options.Shot != null)
{
    game.Host.Capture().SavePng(options.Shot);
    Console.Error.WriteLine($"Saved {options.Shot}");
}
return 0;
