/*
 * Writes state objects through ResumeCodec into a folder for each type, with the generation number
 * as part of the hashed file name. Save shifts the older generations up by one and writes the new
 * state as number 1; Restore, Exist and Remove walk the same numbers from the given limit down to
 * 1. Callers should pass the same limit throughout, since files above it are neither seen nor
 * deleted.
 */
using System;
using System.IO;
using System.Security.Cryptography;
using System.Text;
using Engine;

namespace Ardun.Data;

/// <summary>
/// State objects that outlive the program: one file for each type and key, in generations, the newest being number 1. A file is
/// found by the full name of its type: renaming the class loses it.
/// </summary>
public static class PersistentData
{
    static string BaseDirectory => Path.Combine(Files.Persistent, "dbq346j92i8mxqpq");

    /// <summary>
    /// The folder follows from T and not from the runtime type of the data, so Restore must name
    /// the same T.
    /// </summary>
    public static void Save<T>(string key, T data, int rotateGeneration) where T : class => Save(typeof(T), key, data, rotateGeneration);

    /// <summary>Keeps at most so many generations.</summary>
    public static void Save(Type type, string key, object data, int rotateGeneration)
    {
        // Encoding comes first: if it throws, the stored generations are still untouched.
        var contents = ResumeCodec.Encode(data);
        Directory.CreateDirectory(GetDirectory(type));
        if (rotateGeneration > 1) File.Delete(GetFilePath(type, key, rotateGeneration));
        // Goes downward so that no file lands on one that has yet to move. With a limit of 3,
        // number 3 is deleted, 2 becomes 3 and 1 becomes 2; with a limit of 1 nothing moves and
        // number 1 is overwritten.
        for (var generation = rotateGeneration - 1; generation >= 1; generation--)
        {
            var file = GetFilePath(type, key, generation);
            if (File.Exists(file)) File.Move(file, GetFilePath(type, key, generation + 1), overwrite: true);
        }
        Files.WriteAtomic(GetFilePath(type, key, 1), contents);
        Debug.Log($"Save resume [{type}] {key}.1");
    }

    /// <summary>The oldest generation up to the given one.</summary>
    public static T Restore<T>(string key, int rotateGeneration) where T : class
    {
        // With a limit of 3 and files 1 and 2 present, number 2 is returned. A file that fails to
        // decode throws; no other generation is tried.
        for (var generation = rotateGeneration; generation >= 1; generation--)
        {
            var file = GetFilePath(typeof(T), key, generation);
            if (!File.Exists(file)) continue;
            Debug.Log($"Restore resume [{typeof(T)}] {key}.{generation}");
            return ResumeCodec.Decode<T>(File.ReadAllBytes(file));
        }
        throw new FileNotFoundException("No resume file found.");
    }

    public static bool Exist<T>(string key, int rotateGeneration) => Exist(typeof(T), key, rotateGeneration);

    public static bool Exist(Type type, string key, int rotateGeneration)
    {
        for (var generation = rotateGeneration; generation >= 1; generation--)
        {
            if (File.Exists(GetFilePath(type, key, generation))) return true;
        }
        return false;
    }

    public static void Remove<T>(string key, int rotateGeneration) => Remove(typeof(T), key, rotateGeneration);

    public static void Remove(Type type, string key, int rotateGeneration)
    {
        // File.Delete ignores a missing file but throws when the folder is missing, which this
        // check rules out.
        if (!Exist(type, key, rotateGeneration)) return;
        for (var generation = rotateGeneration; generation >= 1; generation--) File.Delete(GetFilePath(type, key, generation));
        Debug.Log($"Delete resume [{type}] {key}");
    }

    /// <summary>Forgets everything.</summary>
    public static void Clean()
    {
        if (Directory.Exists(BaseDirectory)) Directory.Delete(BaseDirectory, recursive: true);
    }

    static string GetDirectory(Type type) => Path.Combine(BaseDirectory, CreateHashString(type.FullName!));

    static string GetFilePath(Type type, string key, int generation) => Path.Combine(GetDirectory(type), CreateHashString($"{key}.{generation}"));

    /// <summary>
    /// Hashing gives names of 40 hex digits, so a key may hold characters that a file name may not.
    /// </summary>
    static string CreateHashString(string text) => Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(text)));
}
