/*
 * Numbers the stages of a command so that the values rise towards completion.
 */
namespace Halvo;

public enum StoryAdvCmdStateType
{
    Initialized = 0,
    Running = 1,
    Completed = 2,
}
