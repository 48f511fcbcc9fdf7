using System;
using System.Collections;
using Engine;

namespace Ardun;

/// <summary>Starts a routine as an operation on any component.</summary>
public static class RoutineHostExtensions
{
    public static Operation Run(this Component behaviour, IEnumerator routine) => Run(behaviour, routine, CancellationToken.None);

    public static Operation Run(this Component behaviour, IEnumerator routine, CancellationToken cancellationToken) =>
        Operation.StartNew(behaviour, routine, cancellationToken, null);

    public static Operation<TResult> Run<TResult>(this Component behaviour, IEnumerator routine) =>
        Run<TResult>(behaviour, routine, CancellationToken.None);

    public static Operation<TResult> Run<TResult>(this Component behaviour, IEnumerator routine, CancellationToken cancellationToken) =>
        Run<TResult>(behaviour, routine, cancellationToken, static _ => true);

    /// <summary>The first yielded value that <paramref name="returnsWhen"/> accepts becomes the result and ends the routine.</summary>
    public static Operation<TResult> Run<TResult>(
        this Component behaviour, IEnumerator routine, CancellationToken cancellationToken, Func<TResult, bool> returnsWhen) =>
        Operation<TResult>.StartNew(behaviour, routine, cancellationToken, returnsWhen);
}
