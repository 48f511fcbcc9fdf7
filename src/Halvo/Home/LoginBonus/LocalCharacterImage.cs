using System;
using Engine;

namespace Halvo;

/// <summary>Lets a still picture blink: two or three times quickly, then not for a while.</summary>
public sealed class LocalCharacterImage : Component, IUiComponent
{
    /// <summary>The closed eyes over the picture.</summary>
    [Layout] Image eyeImage = null!;

    bool isEyeBlink;
    bool isEyeClose;
    int blinkCount;
    int blintTargetCount;
    float eyeTimer;
    [Layout] float eyeIntervalTime = 0;

    protected override void OnUpdate()
    {
        eyeTimer += Time.Delta;
        if (eyeTimer <= eyeIntervalTime) return;
        eyeTimer = 0;
        if (!isEyeBlink)
        {
            (isEyeBlink, blinkCount, blintTargetCount) = (true, 0, Random.Shared.Next(2, 4));
            eyeIntervalTime = Between(0.1f, 0.25f);
            return;
        }
        if (blinkCount > blintTargetCount)
        {
            isEyeBlink = eyeImage.Enabled = false;
            eyeIntervalTime = Between(2, 7);
        }
        else
        {
            isEyeClose = eyeImage.Enabled = !isEyeClose;
            eyeIntervalTime = isEyeClose ? Between(0.05f, 0.1f) : Between(0.1f, 0.25f);
        }
        blinkCount++;
    }

    static float Between(float least, float most) => least + Random.Shared.NextSingle() * (most - least);
}
