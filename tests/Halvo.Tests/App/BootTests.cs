using System;
using System.IO;
using System.Linq;
using Ardun.Util;
using Halvo.Tests.Net;
using Xunit;

namespace Halvo.Tests.App;

public sealed class BootTests : OnlineTest
{
    const string Download = "Log: サーバーから新しいマスターデータを取得します";

    public BootTests()
    {
        Root.InitWithParam(new BootManager());
        Run();
    }

    BootManager Boot => Root.bootManager!;

    int Downloads => GameLog.Count(entry => entry == Download);

    /// <summary>What lies on the device, and whether the next start needs the server's copy.</summary>
    [Theory]
    [InlineData("", "", false)]
    [InlineData("oc_master_data.dat", null, true)]
    [InlineData("oc_master_data.dat", "not compressed at all", true)]
    [InlineData("oc_master_data_version.dat", null, true)]
    [InlineData("oc_master_data_version.dat", "not compressed at all", true)]
    public void StoredDataSparesTheDownloadIfItIsWhole(string file, string? contents, bool needsDownload)
    {
        Assert.Equal(1, Downloads);
        Assert.Equal(4, Directory.GetFiles(TextFileUtil.CachePath(), "oc_*").Length);
        var path = Path.Combine(TextFileUtil.CachePath(), file);
        if (contents == null) File.Delete(path);
        else if (contents != "") File.WriteAllText(path, contents);

        Boot.Reset();
        Run();
        Assert.Equal(needsDownload ? 2 : 1, Downloads);
        Assert.True(Boot.masterDataLoadingOperation!.Success);
    }

    [Fact]
    public void NewDataIsFetched()
    {
        Server.Developer.BumpContent();
        Boot.Reset();
        Run();
        Assert.Equal(2, Downloads);
    }

    void Run()
    {
        Wait(() => Boot.IsReached(BootManager.State.Completed) && Boot is { isMasterDataLoaded: true, isAssetBundleLoaded: true, isStoring: false });
    }
}
