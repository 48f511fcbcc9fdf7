using System;
using System.Globalization;
using System.IO;
using Ardun;
using Ardun.Threading;
using Ardun.Util;
using Engine;

namespace Halvo;

/// <summary>
/// A document of the content server with a copy on this device. The copy is taken while its version is the server's; else, or when
/// it is damaged, the document is downloaded and kept for the next start.
/// </summary>
abstract class StoredDocument<T>(string name) where T : class
{
    Operation? load;

    /// <summary>The copy that is being written. Nobody may delete the files before it is done.</summary>
    public Operation Storing { get; private set; } = Operation.Completed;

    string DataFile => TextFileUtil.CachePath() + $"/oc_{name}.dat";

    /// <summary>Written last: a copy that was interrupted has an older version or none.</summary>
    string VersionFile => TextFileUtil.CachePath() + $"/oc_{name}_version.dat";

    /// <summary>Loads the document once; later calls get the same operation until it is forgotten.</summary>
    public Operation Load(int serverVersion)
    {
        if (load != null) return load;
        var storedVersion = ReadVersion();
        Debug.Log($"{Comparison}\nクライアント: {storedVersion}, サーバー: {serverVersion}");
        return load = storedVersion == serverVersion && File.Exists(DataFile) ? LoadFromStorage() : LoadFromServer();
    }

    public void Forget() => load = null;

    protected abstract string Comparison { get; }

    protected abstract int VersionOf(T document);

    protected abstract Operation<T> Download();

    /// <summary>Puts the document where the game reads it.</summary>
    protected abstract void Install(T document, bool isDownloaded);

    protected abstract void TellDamaged();

    protected abstract void TellMissing();

    int ReadVersion()
    {
        try
        {
            if (File.Exists(VersionFile) && int.TryParse(TextFileUtil.ReadTextFromCompressFile(VersionFile), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var version))
                return version;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Debug.Log($"{VersionFile}: {error.Message}");
        }
        return int.MinValue;
    }

    Operation LoadFromStorage()
    {
        var source = new OperationCompletionSource();
        var file = DataFile;
        AsyncHelper.RunAsOperation(() => Json.Read<T>(TextFileUtil.ReadTextFromCompressFile(file))!).OnCompleted(read =>
        {
            if (read.Success && Guard.Run(() => Install(read.Result, isDownloaded: false)))
            {
                source.SetCompleted();
                return;
            }
            TellDamaged();
            LoadFromServer().OnCompleted(download =>
            {
                if (download.Success) source.SetCompleted();
                else source.SetException(download.Exception!);
            });
        });
        return source.Operation;
    }

    Operation LoadFromServer()
    {
        var download = Download();
        download.OnCompleted(_ =>
        {
            if (!download.Success)
            {
                TellMissing();
                return;
            }
            Install(download.Result, isDownloaded: true);
            Store(download.Result);
        });
        return download;
    }

    void Store(T document)
    {
        var (data, version) = (DataFile, VersionFile);
        Storing = AsyncHelper.RunAsOperation(() =>
        {
            TextFileUtil.WriteTextToCompressFile(data, Json.Write(document));
            TextFileUtil.WriteTextToCompressFile(version, VersionOf(document).ToString(CultureInfo.InvariantCulture));
        });
        Storing.OnCompleted(stored =>
        {
            if (!stored.Success) Debug.LogError($"ファイルの書き込みに失敗しました\n{stored.Exception}");
        });
    }
}
