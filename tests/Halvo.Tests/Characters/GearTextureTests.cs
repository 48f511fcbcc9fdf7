/*
 * Makes two thumbnail managers from one layout and checks that the second is removed with an error
 * while the first stays current until it is destroyed itself.
 */
using Engine;
using Halvo.Tests.Widgets;
using Xunit;

namespace Halvo.Tests.Characters;

public sealed class GearTextureTests : WidgetTest
{
    /// <summary>Cells that already hold a square of the first keep it.</summary>
    [Fact]
    public void SecondTextureIsRefused()
    {
        var first = SceneObject.Instantiate<ItemThumbnailRenderTextureManager>(Layouts.Get("Gear/ThumbnailTexture")!, Stage.Parent);
        var second = SceneObject.Instantiate(Layouts.Get("Gear/ThumbnailTexture")!, Stage.Parent);
        // The second manager is only looked for after these frames, when it has been removed.
        Frames(2);

        Assert.Contains("already exists", Assert.Single(Errors));
        Errors.Clear();
        Assert.Null(second.GetBelow<ItemThumbnailRenderTextureManager>());
        Assert.Same(first, ItemThumbnailRenderTextureManager.current);
        second.Destroy();
        // The end of the refused one must not clear current.
        Assert.Same(first, ItemThumbnailRenderTextureManager.current);
        first.Object.Destroy();
        Assert.Null(ItemThumbnailRenderTextureManager.current);
    }
}
