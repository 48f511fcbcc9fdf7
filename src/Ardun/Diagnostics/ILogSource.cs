/*
 * Lets LogListener subscribe to different origins of log entries alike.
 */
namespace Ardun.Diagnostics;

public interface ILogSource
{
    event LogMessageReceived? MessageReceived;
}
