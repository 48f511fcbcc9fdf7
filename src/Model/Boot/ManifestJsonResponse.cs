/*
 * Carries the versioned manifest list and passes it on to the game's data.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class ManifestJsonResponse
{
    public int version { get; set; }
    public List<ManifestData> manifests { get; set; }

    /// <summary>
    /// Needs manifests to be filled first, as it hands over the current list.
    /// </summary>
    public void SetGameDb() => ClientDataJsonResponse.FillPlain(manifests);
}
