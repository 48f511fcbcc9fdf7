/*
 * Lets code read when a record was made and last changed.
 */
using System;

namespace Halvo.Models.Data;

public interface DateModifiedAudit
{
    DateTime createdAt { get; }
    DateTime updatedAt { get; }
}
