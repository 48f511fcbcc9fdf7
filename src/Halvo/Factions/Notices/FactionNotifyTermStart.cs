using System.Collections;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A phase begins: the own emblem, and what is fought for.</summary>
public sealed class FactionNotifyTermStart : BaseScript
{
    readonly PictureSlot _emblem = new();

    [Layout] FactionNotifyTermStartTween termStartTween = null!;

    public IEnumerator Play(Season.TermNumber term)
    {
        termStartTween.SetTermNumber(term);
        Sprite? emblem = null;
        _emblem.Load(token => FactionData.LoadFactionEmblemAsync(Object, MyUserData.Instance!.user.factionId, FactionData.FactionEmblemType.Size500x500, token), sprite => emblem = sprite);
        while (_emblem.isLoading) yield return null;
        termStartTween.SetEmblem(emblem);
        yield return NotifyTouchScreen.PlayToEnd(termStartTween);
    }

    protected override void OnDestroy()
    {
        _emblem.Dispose();
        base.OnDestroy();
    }
}

public sealed class FactionNotifyTermStartTween : AfterEffectsAnimation
{
    [Layout] Image emblemImage = null!;
    [Layout] Image emblemEcho = null!;
    [Layout] Image termLabelImage = null!;
    [Layout] Sprite[] termLabelSprites = [];

    public void SetTermNumber(Season.TermNumber term)
    {
        termLabelImage.Sprite = termLabelSprites[term == Season.TermNumber.Recapture ? 1 : 0];
        termLabelImage.SetNativeSize();
    }

    public void SetEmblem(Sprite? sprite)
    {
        foreach (var image in new[] { emblemImage, emblemEcho })
        {
            image.Enabled = sprite != null;
            image.ReplaceSprite(sprite);
        }
    }
}
