using System.Collections.Generic;

namespace Halvo;

/// <summary>Needs pictures or sounds before it runs; they are asked for once.</summary>
public interface IStoryAdvCmdLoadAsync
{
    bool isCompletedLoadAsync { get; }

    void LoadAsync();
}

/// <summary>Runs alone, when everything before it is complete.</summary>
public interface IStoryAdvCmdWait;

/// <summary>No tap reaches past it.</summary>
public interface IStoryAdvCmdClickStopper;

/// <summary>Goes on elsewhere.</summary>
public interface IStoryAdvJumpCmd
{
    IEnumerable<StoryAdvCmdBase> jumpToCmds { get; }
}
