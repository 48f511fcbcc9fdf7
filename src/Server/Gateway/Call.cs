namespace Halvo.Server;

/// <summary>One request that the server answers. Derived classes hold the rules, nothing of the transport.</summary>
abstract class Call(string verb, string path, Access access, bool refresh)
{
    public string Verb => verb;
    /// <summary>Without the leading "api/".</summary>
    public string Path => path;
    public Access Access => access;
    /// <summary>The player's state changes: the client reads it anew before its caller goes on.</summary>
    public bool Refresh => refresh;

    /// <summary>Only tells what is: nothing needs to be stored afterwards.</summary>
    public virtual bool IsLook => false;

    /// <returns>The result record; null stands for one without fields.</returns>
    public abstract object? Answer(Request request);
}

/// <param name="marks">Notes in the player's state that this was seen.</param>
abstract class GetCall(string path, Access access = Access.Session, bool refresh = false, bool marks = false) : Call("GET", path, access, refresh)
{
    public override bool IsLook => !marks;
}

abstract class PostCall(string path, Access access = Access.Session, bool refresh = false) : Call("POST", path, access, refresh);
