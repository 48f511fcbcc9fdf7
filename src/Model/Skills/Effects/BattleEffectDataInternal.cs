/*
 * Receives an effect's raw values, which the BattleEffectData constructor then checks and
 * converts.
 */
namespace Halvo;

/// <summary>The text of an effect as master data writes it. What a text leaves out stays as it is here.</summary>
public class BattleEffectDataInternal
{
    public string name { get; set; } = "";
    public string animName { get; set; } = "";

    /// <summary>Seconds, like all times here.</summary>
    public float delay { get; set; }
    public float lifeTime { get; set; }

    /// <summary>
    /// Taken when it has two or three numbers, of which the first two count; otherwise there is no
    /// offset.
    /// </summary>
    public float[]? diffPos { get; set; } = [0, 0];
    public float scale { get; set; } = 1;
    /// <summary>
    /// Near 0 means scale is used instead: scale 2 with flipX and no override gives -2.
    /// </summary>
    public float overrideScaleX { get; set; }
    public float overrideScaleY { get; set; }
    public float randomRadius { get; set; }
    public float spawnSpeed { get; set; } = 1;
    public string color { get; set; } = "";
    public float rotationX { get; set; }
    public float rotationY { get; set; }
    public float rotationZ { get; set; }
    public float randomRotation { get; set; }
    /// <summary>
    /// When a quantity of 0 is drawn, a second draw from 0 to this weight turns a result above 0
    /// into 1.
    /// </summary>
    public int randQatZeroWeight { get; set; }
    public int[]? randomQuantity { get; set; } = [1, 1];
    public float randomDelay { get; set; }
    /// <summary>
    /// Replaces the X and Y sizes instead of multiplying them; both ends must be above 0 to count.
    /// </summary>
    public float[]? randomScaleRatio { get; set; }
    public float[]? randomScaleXRatio { get; set; }
    public float[]? randomScaleYRatio { get; set; }
    public bool flipX { get; set; }
    public bool flipY { get; set; }
    public bool fixedDirection { get; set; }
    public string sound { get; set; } = "";
    public float soundDelay { get; set; }
    public float soundVolume { get; set; } = 1;
    public bool soundDelayIndependent { get; set; }
    public bool isStopSameSound { get; set; } = true;
}
