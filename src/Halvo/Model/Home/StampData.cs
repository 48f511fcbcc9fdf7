/*
 * Defines a stamp by its id and the period it covers.
 */
using System;

namespace Halvo.Models.Data;

public partial class StampData : MasterRow<StampData>, Term
{
    public DateTime startAt { get; set; }
    public DateTime endAt { get; set; }
}
