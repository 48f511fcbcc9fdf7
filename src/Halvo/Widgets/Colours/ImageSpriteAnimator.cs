using System.Collections;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Plays pictures one after the other on the image beside it.</summary>
public sealed class ImageSpriteAnimator : Component, IUiComponent
{
    [Layout] List<Sprite> animationSprites = [];
    [Layout] bool isOnlyOnce = true;
    [Layout] float fps = 60;

    /// <summary>Seconds for which the first picture stands before it all begins.</summary>
    [Layout] float delay = 0;

    /// <summary>Switches its object off after a single run.</summary>
    [Layout] bool endDisable = false;

    [Layout] bool isAutoStart = false;
    [Layout] Color color = Color.White;
    [Layout] Image? imageComponent = null;

    Routine? run;
    bool isAnimating;

    /// <summary>Holds a loop at the end of its round.</summary>
    public bool isPaused { get; set; }

    public void RunAnimation()
    {
        if (isAnimating || animationSprites.Count == 0) return;
        imageComponent ??= Get<Image>()!;
        imageComponent.Sprite = animationSprites[0];
        imageComponent.Enabled = true;
        imageComponent.SetNativeSize();
        imageComponent.Color = color;
        isAnimating = true;
        run = StartRoutine(Run());
    }

    protected override void OnEnable() => RunAnimation();

    protected override void OnStart()
    {
        if (isAutoStart) RunAnimation();
    }

    protected override void OnDisable()
    {
        run?.Stop();
        isAnimating = isPaused = false;
    }

    IEnumerator Run()
    {
        var interval = new WaitSeconds(1 / fps);
        yield return new WaitSeconds(delay);
        do
        {
            foreach (var sprite in animationSprites)
            {
                imageComponent!.Sprite = sprite;
                yield return interval;
            }
            while (isPaused) yield return interval;
        }
        while (!isOnlyOnce);
        isAnimating = false;
        if (endDisable) Object.Active = false;
    }
}
