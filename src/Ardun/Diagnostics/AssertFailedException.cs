/*
 * Takes the stack as text when the exception is constructed, not when it is thrown, so the trace
 * can begin at the code that broke the expectation and leave out the helpers in between. Each
 * constructor calls Capture directly, because the number of skipped frames counts on exactly that
 * depth.
 */
using System;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;

namespace Ardun.Diagnostics;

/// <summary>Knows from its making on how the program came there.</summary>
public sealed class AssertFailedException : Exception
{
    /// <summary>The constructor and the capture.</summary>
    const int OwnFrames = 2;

    readonly string stackTrace;

    /// <summary>
    /// Inlining would remove a frame from the stack, and Capture would then skip one caller too
    /// many.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    public AssertFailedException() => stackTrace = Capture(0);

    [MethodImpl(MethodImplOptions.NoInlining)]
    public AssertFailedException(string? message, Exception? innerException = null) : base(message, innerException) => stackTrace = Capture(0);

    /// <param name="message">What was expected.</param>
    /// <param name="framesToSkip">How many callers lie between the fault and this.</param>
    /// <param name="innerException">What led to it.</param>
    [MethodImpl(MethodImplOptions.NoInlining)]
    public AssertFailedException(string? message, int framesToSkip, Exception? innerException = null) : base(message, innerException) =>
        stackTrace = Capture(framesToSkip);

    /// <summary>
    /// The runtime's own trace steps in when the capture found no frame to write.
    /// </summary>
    public override string? StackTrace => stackTrace.Length > 0 ? stackTrace : base.StackTrace;

    [MethodImpl(MethodImplOptions.NoInlining)]
    static string Capture(int framesToSkip)
    {
        var text = new StringBuilder(255);
        // A call from Dbg.Assert passes 1, so 3 frames go: Capture, the constructor and Assert
        // itself.
        foreach (var frame in new StackTrace(framesToSkip + OwnFrames, fNeedFileInfo: true).GetFrames())
        {
            if (frame.GetMethod() is { DeclaringType: { } type } method) Append(text, frame, type, method);
        }
        return text.ToString();
    }

    /// <summary>
    /// Writes one line for a frame, such as Ardun.IO.BufferedBitReader:Read(Int32), followed by
    /// file and line number when the file name is known.
    /// </summary>
    static void Append(StringBuilder text, StackFrame frame, Type type, MethodBase method)
    {
        if (!string.IsNullOrEmpty(type.Namespace)) text.Append(type.Namespace).Append('.');
        text.Append(type.Name).Append(':').Append(method.Name)
            .Append('(').AppendJoin(", ", method.GetParameters().Select(parameter => parameter.ParameterType.Name)).Append(')');
        if (frame.GetFileName() is { } file && type != typeof(Engine.Log))
            text.Append(" (at ").Append(Path.GetRelativePath(Environment.CurrentDirectory, file)).Append(':').Append(frame.GetFileLineNumber()).Append(')');
        text.Append('\n');
    }
}
