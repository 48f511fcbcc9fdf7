/*
 * Fills a small disk with one file, written in ever smaller blocks until not even a single byte
 * fits, and deletes that file again.
 */
using System.IO;

namespace Tour.Trouble;

/// <summary>Fills the disk of a folder to its last byte.</summary>
static class Ballast
{
    /// <summary>
    /// 2 GiB; only disks smaller than this may be filled.
    /// </summary>
    const long Small = 2L << 30;

    public static bool CanFill(string folder) => new DriveInfo(folder).TotalSize < Small;

    public static void Load(string folder)
    {
        using var file = new FileStream(PathIn(folder), FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);
        // Blocks of 1 MiB, 64 KiB, 4 KiB, 256, 16 and 1 bytes; 1 / 16 gives 0 and ends the loop.
        for (var size = 1 << 20; size > 0; size /= 16)
        {
            try
            {
                var block = new byte[size];
                while (true) file.Write(block);
            }
            catch (IOException)
            {
                // The next ones are smaller.
            }
        }
    }

    public static void Drop(string folder) => File.Delete(PathIn(folder));

    static string PathIn(string folder) => Path.Combine(folder, "ballast");
}
