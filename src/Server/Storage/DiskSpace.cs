using System;
using System.IO;
using Microsoft.Data.Sqlite;

namespace Halvo.Server;

/// <summary>Whether something failed since there is no room for it on the disk.</summary>
public static class DiskSpace
{
    const int NoSpaceOnUnix = 28, QuotaOnUnix = 122, FullOnWindows = unchecked((int)0x80070070), HandleFullOnWindows = unchecked((int)0x80070027);

    public static bool IsOut(Exception? error) => error switch
    {
        null => false,
        SqliteException { SqliteErrorCode: SQLitePCL.raw.SQLITE_FULL } => true,
        IOException { HResult: NoSpaceOnUnix or QuotaOnUnix or FullOnWindows or HandleFullOnWindows } => true,
        _ => IsOut(error.InnerException),
    };
}
