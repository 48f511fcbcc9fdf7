using System.IO;

namespace Halvo.Server;

/// <summary>The saved game belongs to a newer version of the program. It is left as it is.</summary>
public sealed class NewerGame(string path) : IOException($"The saved game {path} comes from a newer version.");
