/*
 * Bundles errors into one exception, hiding the System type of the same name within this
 * namespace. The public constructors end in the private one, which receives a checked copy and
 * passes the first error to the base class as InnerException. Operation takes that one out when it
 * fails, so the order of the errors decides which survives.
 */
using System;
using System.Collections.Generic;
using System.Collections.ObjectModel;
using System.Globalization;
using System.Linq;

namespace Ardun;

/// <summary>Carries several errors; an operation that ends with one takes over its first inner error.</summary>
public sealed class AggregateException : Exception
{
    const string DefaultMessage = "One or more errors occurred.";

    public AggregateException() : this(DefaultMessage, Array.Empty<Exception>()) { }

    public AggregateException(params Exception[] innerExceptions) : this(DefaultMessage, innerExceptions) { }

    public AggregateException(IEnumerable<Exception> innerExceptions) : this(DefaultMessage, innerExceptions) { }

    /// <summary>
    /// The cast picks the copying constructor below; without it the call would choose this one
    /// again.
    /// </summary>
    public AggregateException(string message, params Exception[] innerExceptions)
        : this(message, (IEnumerable<Exception>)innerExceptions) { }

    public AggregateException(string message, IEnumerable<Exception> innerExceptions)
        : this(message, Checked(innerExceptions)) { }

    /// <summary>
    /// An empty collection leaves InnerException null, and Operation then keeps the aggregate
    /// itself as its error.
    /// </summary>
    AggregateException(string message, ReadOnlyCollection<Exception> inner)
        : base(message, inner.Count > 0 ? inner[0] : null) => InnerExceptions = inner;

    public ReadOnlyCollection<Exception> InnerExceptions { get; }

    public override string Message
    {
        get
        {
            if (InnerExceptions.Count == 0) return base.Message;
            var text = StringBuilderCache.Acquire(128).Append(base.Message);
            // With the default message, errors "a" and "b" read "One or more errors occurred. (a)
            // (b)".
            foreach (var inner in InnerExceptions) text.Append(" (").Append(inner.Message).Append(')');
            return StringBuilderCache.GetStringAndRelease(text);
        }
    }

    public override string ToString()
    {
        var text = base.ToString();
        for (var i = 0; i < InnerExceptions.Count; i++)
        {
            text = string.Format(CultureInfo.InvariantCulture, "{0}{1}---> (Inner Exception #{2}) {3}{4}{5}",
                text, Environment.NewLine, i, InnerExceptions[i], "<---", Environment.NewLine);
        }
        return text;
    }

    static ReadOnlyCollection<Exception> Checked(IEnumerable<Exception> innerExceptions)
    {
        ArgumentNullException.ThrowIfNull(innerExceptions);
        // Later changes to the caller's collection do not reach the copy.
        var copy = innerExceptions.ToArray();
        if (copy.Contains(null!)) throw new ArgumentException("An element of innerExceptions was null.");
        return new ReadOnlyCollection<Exception>(copy);
    }
}
