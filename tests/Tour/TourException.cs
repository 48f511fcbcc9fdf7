using System;

namespace Tour;

/// <summary>The stop did not end as it should.</summary>
public sealed class TourException(string message) : Exception(message);
