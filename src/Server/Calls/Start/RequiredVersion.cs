using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class RequiredVersion() : GetCall("android/required_version", Access.Open)
{
    static readonly int[] On = [1, 2, 3, 6, 7, 8], Off = [4, 5, 9];

    public override object Answer(Request request) => new RequiredVersionResponse
    {
        requiredVersion = request.World.RequiredVersion,
        latestVersion = request.World.LatestVersion,
        cdnBaseUrl = request.World.Address.GetLeftPart(System.UriPartial.Authority),
        clientDataVersion = request.World.Content.ClientDataVersion,
        assetbundleVersion = request.World.Content.BundleVersion,
        featureSwitches = On.Select(type => new FeatureSwitchData { featureType = type, enable = 1 })
            .Concat(Off.Select(type => new FeatureSwitchData { featureType = type })).ToList(),
    };
}
