using System;
using System.Collections;
using System.Numerics;
using Ardun;
using Engine;

namespace Halvo.Xml;

/// <summary>A picture from the news server. One that cannot be fetched takes no room.</summary>
public sealed class XMLImageItem : XMLItemBase<XMLImageItemParam>
{
    [Layout] RawImage image = null!;

    XMLImageItemParam? shown;
    Texture? tex2d;
    float maxWidth;

    public override Operation UpdateItemAnsync(XMLImageItemParam itemParam, float maxWidth)
    {
        (shown, this.maxWidth) = (itemParam, maxWidth);
        base.UpdateItemAnsync(itemParam, maxWidth);
        image.Enabled = false;
        var done = new OperationCompletionSource();
        StartRoutine(LoadImage(itemParam.imageUrl, () => done.TrySetCompleted()));
        return done.Operation;
    }

    public IEnumerator LoadImage(string url, Action complete)
    {
        try
        {
            using var request = new WebRequest(Config.newsImageUri + url);
            while (!request.Done) yield return null;
            if (request.Error == null && Texture.Decode(request.Bytes) is { } texture)
            {
                tex2d?.Destroy();
                OnImageDidLoad(tex2d = texture);
            }
            else
            {
                Debug.LogWarning($"The picture {url} of a page could not be fetched: {request.Error}");
                SetItemMaxHeight(0);
            }
        }
        finally
        {
            // A page that closes must not leave anybody waiting.
            complete();
        }
    }

    public void OnImageDidLoad(Texture texture)
    {
        var width = shown?.width ?? Math.Min(texture.Width, maxWidth);
        var height = width * texture.Height / texture.Width;
        (image.Texture, image.Color, image.Enabled) = (texture, Color.White, true);
        image.Rect.Size = new Vector2(width, height);
        image.Rect.Pivot = new Vector2(0, 1);
        image.Rect.AnchoredPosition = new Vector2(shown?.align switch
        {
            XMLTransfer.Align.Left => 0,
            XMLTransfer.Align.Right => maxWidth - width,
            _ => (maxWidth - width) / 2,
        }, 0);
        SetItemMaxHeight(height);
    }

    protected override void OnDestroy() => tex2d?.Destroy();
}
