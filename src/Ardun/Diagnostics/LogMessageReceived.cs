/*
 * The signature by which sources hand an entry to their listeners.
 */
namespace Ardun.Diagnostics;

public delegate void LogMessageReceived(string condition, string stackTrace, LogType type);
