using System;
using System.IO;
using Microsoft.Data.Sqlite;

namespace Halvo.Server;

/// <summary>Whether something failed since the disk does not take it.</summary>
public static class DiskSpace
{
    const int NoSpaceOnUnix = 28, QuotaOnUnix = 122, FullOnWindows = unchecked((int)0x80070070), HandleFullOnWindows = unchecked((int)0x80070027);

    /// <summary>There is no room left.</summary>
    public static bool IsOut(Exception? error) => error switch
    {
        null => false,
        SqliteException { SqliteErrorCode: SQLitePCL.raw.SQLITE_FULL } => true,
        IOException { HResult: NoSpaceOnUnix or QuotaOnUnix or FullOnWindows or HandleFullOnWindows } => true,
        _ => IsOut(error.InnerException),
    };

    /// <summary>The saved game may no longer be written, or its disk has gone.</summary>
    public static bool IsClosed(Exception? error) => error switch
    {
        null => false,
        SqliteException { SqliteErrorCode: SQLitePCL.raw.SQLITE_READONLY or SQLitePCL.raw.SQLITE_IOERR or SQLitePCL.raw.SQLITE_CANTOPEN } => true,
        _ => IsClosed(error.InnerException),
    };
}
