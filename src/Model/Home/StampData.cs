using System;
using Halvo.Util;

namespace Halvo.Models.Data;

public class StampData : MasterRow<StampData>, Term
{
    public DateTime startAt { get; set; }
    public DateTime endAt { get; set; }

    public bool isOpen(DateTime now) => now.Between(startAt, endAt);
}
