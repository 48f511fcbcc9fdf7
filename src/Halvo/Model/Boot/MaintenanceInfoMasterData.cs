/*
 * Describes a maintenance window from startAt to endAt, with its message, a url and a
 * default-message flag.
 */
using System;

namespace Halvo.Models.Data;

public partial class MaintenanceInfoMasterData
{
    public int id { get; set; }
    public DateTime startAt { get; set; }
    public DateTime endAt { get; set; }
    public string message { get; set; }
    public string url { get; set; }
    public bool isDefaultMessage { get; set; }
}
