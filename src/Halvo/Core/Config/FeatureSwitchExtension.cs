using Halvo.Models.Data;

namespace Halvo;

public static class FeatureSwitchExtension
{
    /// <summary>Off until the server has said that it is on.</summary>
    public static bool IsEnable(this FeatureSwitch featureSwitch) =>
        MasterData.featureSwitches?.Find(row => row.featureType == (int)featureSwitch) is { enable: 1 };
}
