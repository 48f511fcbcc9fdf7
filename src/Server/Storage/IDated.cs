using System;

namespace Halvo.Server;

/// <summary>An entry that others wait for before they write the next one.</summary>
interface IDated
{
    DateTime CreatedAt { get; set; }
}
