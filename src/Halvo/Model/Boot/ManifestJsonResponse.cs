/*
 * Wraps the manifest list under one version number of its own.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class ManifestJsonResponse
{
    public int version { get; set; }
    public List<ManifestData> manifests { get; set; }
}
