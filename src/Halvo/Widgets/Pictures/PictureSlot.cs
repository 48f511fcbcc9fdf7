using System;
using System.IO;
using Ardun;
using Ardun.Assets;
using Engine;

namespace Halvo;

/// <summary>
/// The one loaded picture that a place shows or waits for. A new request ends the one before it, whose picture is never shown then,
/// and gives back what was held.
/// </summary>
public sealed class PictureSlot : IDisposable
{
    CancellationToken? token;
    Asset<Sprite>? held;

    public bool isLoading => token != null;

    /// <param name="load">Begins to load; null when there is nothing to be had.</param>
    /// <param name="show">Gets the picture, or null when it is missing.</param>
    public void Load(Func<CancellationToken, Operation<Asset<Sprite>>?> load, Action<Sprite?> show)
    {
        Dispose();
        var own = new CancellationToken();
        Operation<Asset<Sprite>>? loading = null;
        try
        {
            loading = load(own);
        }
        catch (FileNotFoundException missing)
        {
            // A place without its picture is better than a screen that does not open.
            Debug.LogWarning(missing.Message);
        }
        if (loading == null)
        {
            show(null);
            return;
        }
        token = own;
        loading.OnCompleted(done =>
        {
            if (token != own) return;
            token = null;
            held = done.Success ? done.Result : null;
            show(held?.AssetObject);
        });
    }

    /// <summary>Shows nothing until the picture is there: a row that is used again does not keep its old one.</summary>
    public void LoadInto(Image image, Func<CancellationToken, Operation<Asset<Sprite>>?> load)
    {
        image.Enabled = false;
        Load(load, sprite =>
        {
            image.ReplaceSprite(sprite);
            image.Enabled = sprite != null;
        });
    }

    /// <summary>Ends the waiting; what is shown stays.</summary>
    public void Cancel()
    {
        token?.Cancel();
        token = null;
    }

    public void Dispose()
    {
        Cancel();
        held?.Dispose();
        held = null;
    }
}
