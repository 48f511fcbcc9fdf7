// The class library has types of the same names; the game means its own library's.
global using Ardun.Scene;
global using AggregateException = Ardun.AggregateException;
global using CancellationToken = Ardun.CancellationToken;
// The server's own tests of its calls run here a second time, sent by the game's services.
global using CheckedPlayer = Halvo.Tests.Calls.ServicePlayer;
global using PlainClient = Halvo.Tests.Calls.ServiceClient;
