using System.IO;
using System.Linq;
using Engine;
using Halvo;
using Halvo.Desktop;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Tour;

/// <summary>What samples with people in them need: the master data and the pictures of the bundles, without a server.</summary>
public static class Stage
{
    public static void Open()
    {
        BaseScene.Start();
        RootService.OnReceiveClientDataJsonResponse(Json.Read<ClientDataJsonResponse>(File.ReadAllBytes(Path.Combine(Folders.Content, "documents/master.json")))!);
        foreach (var file in Directory.GetFiles(Path.Combine(Folders.Content, "bundles"), "*.ab").Order()) Bundle.Open(file);
    }

    /// <summary>A picture of any bundle.</summary>
    public static Sprite? Picture(string name) => Bundle.All.Select(bundle => bundle.Load<Sprite>(name)).FirstOrDefault(found => found != null);
}
