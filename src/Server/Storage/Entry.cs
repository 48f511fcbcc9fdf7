using System;

namespace Halvo.Server;

/// <param name="DueAt">When something is to happen with it by itself.</param>
/// <param name="ExpiresAt">From then on it is as if it were gone.</param>
sealed record Entry<T>(long Id, long Owner, EntryKind Kind, DateTime? DueAt, DateTime? ExpiresAt, T Value);
