/*
 * Carries the versioned bundle list and passes it on to the game's data.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class AssetbundleJsonResponse
{
    public int version { get; set; }
    public List<AssetbundleData> assetbundles { get; set; }

    /// <summary>
    /// Call it after assetbundles has been filled, since it hands over the list as it stands.
    /// </summary>
    public void SetGameDb() => ClientDataJsonResponse.FillPlain(assetbundles);
}
