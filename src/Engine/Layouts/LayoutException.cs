using System;
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>A layout that does not fit its classes; says where.</summary>
public sealed class LayoutException : Exception
{
    public LayoutException(string file, int line, string message) : base($"{file}:{line}: {message}")
    {
        File = file;
        Line = line;
    }

    internal LayoutException(string file, XObject place, string message) : this(file, ((IXmlLineInfo)place).LineNumber, message)
    {
    }

    public string File { get; }

    public int Line { get; }

    /// <summary>It only follows from another one.</summary>
    internal bool IsEcho { get; init; }
}
