using System;

namespace Engine;

/// <summary>A stored picture's texture: goes with the last of its sprites unless somebody asked for it by itself.</summary>
sealed class PictureTexture(AssetSource source, TexturePage page)
    : Texture(source.Name, page, Left(source), Bottom(source, page), source.Picture!.Width, source.Picture.Height)
{
    int sprites;

    public bool Wanted { get; set; }

    public IDisposable Lend()
    {
        sprites++;
        return new Loan(this);
    }

    public void DestroyUnused()
    {
        if (sprites == 0 && !Wanted) Destroy();
    }

    static int Left(AssetSource source) => source.Picture!.Page >= 0 ? source.Picture.PageX : 0;

    static int Bottom(AssetSource source, TexturePage page) =>
        source.Picture!.Page >= 0 ? page.Height - source.Picture.PageY - source.Picture.Height : 0;

    sealed class Loan(PictureTexture texture) : IDisposable
    {
        public void Dispose()
        {
            texture.sprites--;
            texture.DestroyUnused();
        }
    }
}
