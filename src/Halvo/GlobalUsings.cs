// The class library has types of the same names; the game means its own library's.
global using Ardun.Scene;
global using AggregateException = Ardun.AggregateException;
global using CancellationToken = Ardun.CancellationToken;
