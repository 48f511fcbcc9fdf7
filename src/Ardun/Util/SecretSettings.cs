using System;
using System.IO;
using System.Security.Cryptography;
using System.Text.Json.Nodes;
using Engine;

namespace Ardun.Util;

/// <summary>
/// The values that client and local server must share and that no build may contain.
/// They are drawn at the first run and stand in one file that only its owner can read.
/// </summary>
public sealed class SecretSettings
{
    public const string FileName = "secrets.json";

    const string Letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    public required byte[] ApiRawPassword { get; init; }
    public required byte[] ApiPasswordSalt { get; init; }
    public required byte[] ApiResponseSalt { get; init; }
    public required byte[] ApiSignatureSalt { get; init; }
    public required string GoogleTransferSalt { get; init; }
    public required string LineTransferSalt { get; init; }

    /// <summary>Masks the length in front of every compressed document.</summary>
    public required int LengthMask { get; init; }
    /// <summary>16 bytes that scramble resume files.</summary>
    public required byte[] ScrambleTable { get; init; }

    /// <summary>Signs the receipts of the stand-in store.</summary>
    public required byte[] StoreKey { get; init; }
    public required string DeveloperToken { get; init; }
    /// <summary>Folder of this game on the content server, one path segment.</summary>
    public required string ContentFolder { get; init; }

    static SecretSettings? current;

    static SecretSettings() => EngineHost.Reset += () => current = null;

    /// <summary>The settings of this program's data folder; a program without one gets values of its own.</summary>
    public static SecretSettings Current
    {
        get => current ??= EngineHost.Current.Options.Data is { Length: > 0 } folder ? LoadOrCreate(folder) : Create();
        set => current = value;
    }

    /// <summary>Reads the file in <paramref name="dataFolder"/>, or makes it when there is none.</summary>
    public static SecretSettings LoadOrCreate(string dataFolder)
    {
        var path = Path.Combine(dataFolder, FileName);
        if (!File.Exists(path))
        {
            Directory.CreateDirectory(dataFolder);
            Write(path, Create());
        }
        return Read(path);
    }

    public static SecretSettings Create() => new()
    {
        ApiRawPassword = Bytes(32),
        ApiPasswordSalt = Bytes(32),
        ApiResponseSalt = Bytes(32),
        ApiSignatureSalt = Bytes(32),
        GoogleTransferSalt = Text(20),
        LineTransferSalt = Text(20),
        LengthMask = BitConverter.ToInt32(Bytes(4)),
        ScrambleTable = Bytes(16),
        StoreKey = Bytes(32),
        DeveloperToken = Text(32),
        ContentFolder = "citadel",
    };

    static byte[] Bytes(int count) => RandomNumberGenerator.GetBytes(count);
    static string Text(int length) => RandomNumberGenerator.GetString(Letters, length);

    static SecretSettings Read(string path)
    {
        try
        {
            var json = JsonNode.Parse(File.ReadAllText(path))!.AsObject();
            string Value(string name) => (string?)json[name] ?? throw new FormatException($"\"{name}\" is missing");
            return new SecretSettings
            {
                ApiRawPassword = Convert.FromBase64String(Value("apiRawPassword")),
                ApiPasswordSalt = Convert.FromBase64String(Value("apiPasswordSalt")),
                ApiResponseSalt = Convert.FromBase64String(Value("apiResponseSalt")),
                ApiSignatureSalt = Convert.FromBase64String(Value("apiSignatureSalt")),
                GoogleTransferSalt = Value("googleTransferSalt"),
                LineTransferSalt = Value("lineTransferSalt"),
                LengthMask = int.Parse(Value("lengthMask")),
                ScrambleTable = Convert.FromBase64String(Value("scrambleTable")),
                StoreKey = Convert.FromBase64String(Value("storeKey")),
                DeveloperToken = Value("developerToken"),
                ContentFolder = Value("contentFolder"),
            };
        }
        // The message of the parser could quote a secret, so only the path is told.
        catch (Exception e) when (e is not IOException and not UnauthorizedAccessException)
        {
            throw new InvalidDataException($"The settings file {path} is damaged. Restore it, or delete it: a new one is made at the next start.");
        }
    }

    static void Write(string path, SecretSettings s)
    {
        var json = new JsonObject
        {
            ["apiRawPassword"] = Convert.ToBase64String(s.ApiRawPassword),
            ["apiPasswordSalt"] = Convert.ToBase64String(s.ApiPasswordSalt),
            ["apiResponseSalt"] = Convert.ToBase64String(s.ApiResponseSalt),
            ["apiSignatureSalt"] = Convert.ToBase64String(s.ApiSignatureSalt),
            ["googleTransferSalt"] = s.GoogleTransferSalt,
            ["lineTransferSalt"] = s.LineTransferSalt,
            ["lengthMask"] = s.LengthMask.ToString(),
            ["scrambleTable"] = Convert.ToBase64String(s.ScrambleTable),
            ["storeKey"] = Convert.ToBase64String(s.StoreKey),
            ["developerToken"] = s.DeveloperToken,
            ["contentFolder"] = s.ContentFolder,
        };
        var temporary = $"{path}.{Environment.ProcessId}.new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var file = new StreamWriter(temporary, options))
            file.Write(json.ToJsonString(new() { WriteIndented = true }));
        try
        {
            File.Move(temporary, path);
        }
        // Another process was first: its values hold.
        catch (IOException) when (File.Exists(path))
        {
            File.Delete(temporary);
        }
    }
}
