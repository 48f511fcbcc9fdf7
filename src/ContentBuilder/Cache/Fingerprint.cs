using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Security.Cryptography;
using System.Text;

namespace Halvo.ContentBuilder;

/// <summary>A short text that changes when any of its inputs changes.</summary>
public sealed class Fingerprint
{
    readonly IncrementalHash hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);

    public static string Of(params ReadOnlySpan<string> texts)
    {
        var print = new Fingerprint();
        foreach (var text in texts)
            print.Add(text);
        return print.End();
    }

    public Fingerprint Add(string text)
    {
        hash.AppendData(BitConverter.GetBytes(text.Length));
        hash.AppendData(Encoding.UTF8.GetBytes(text));
        return this;
    }

    public Fingerprint AddFile(string path)
    {
        hash.AppendData(File.ReadAllBytes(path));
        return Add(Path.GetFileName(path));
    }

    public Fingerprint AddFiles(string folder, IEnumerable<string> files)
    {
        foreach (var file in files.Order(StringComparer.Ordinal))
            Add(Path.GetRelativePath(folder, file)).AddFile(file);
        return this;
    }

    public string End() => Convert.ToHexStringLower(hash.GetHashAndReset().AsSpan(0, 16));
}
