using System;
using System.IO;

namespace Halvo.Server;

/// <summary>Another running game has the saved game open.</summary>
public sealed class GameInUse(string path, Exception inner) : IOException($"The saved game {path} is in use by another running game.", inner);
