/*
 * Maintenance notice with its period, and the choice between its own message and a fixed text. The
 * caller passes the current time, so nothing here reads a clock.
 */
using System;
using Halvo.Util;

namespace Halvo.Models.Data;

public class MaintenanceInfoMasterData
{
    public int id { get; set; }
    public DateTime startAt { get; set; }
    public DateTime endAt { get; set; }
    public string message { get; set; }
    public string url { get; set; }
    public bool isDefaultMessage { get; set; }

    private const string DefaultText = "現在メンテナンス中です。\n大変申し訳ございませんが、\n再開までしばらくお待ちください。";

    public MaintenanceInfoMasterData()
    {
    }

    public MaintenanceInfoMasterData(string message, string link) => (this.message, url) = (message, link);

    public bool IsOpen(DateTime now) => now.Between(startAt, endAt);

    /// <summary>
    /// The row's own message needs both a cleared default flag and a time within the period;
    /// otherwise the fixed text is returned.
    /// </summary>
    public string GetText(DateTime now) => !isDefaultMessage && IsOpen(now) ? message : DefaultText;

    public string GetTitle() => "メンテナンス";
}
