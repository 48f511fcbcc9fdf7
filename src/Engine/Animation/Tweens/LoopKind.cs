namespace Engine;

public enum LoopKind
{
    /// <summary>Each pass begins at the start again.</summary>
    Restart,

    /// <summary>Every second pass runs backwards.</summary>
    BackAndForth,
}
