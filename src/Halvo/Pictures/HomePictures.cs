using System.IO;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Banners, stamps, tips and the pages of the login bonus.</summary>
public static class HomePictures
{
    extension(BannerData banner)
    {
        public Operation<Asset<Sprite>> LoadAsync(SceneObject? owner, CancellationToken? cancellation = null) =>
            RowPictures.Load(banner.assetbundleName, banner.assetbundleName, owner, cancellation);
    }

    extension(LoginBonusData bonus)
    {
        public Operation<Asset<Sprite>> LoadBackgroundAsync(SceneObject? owner) => bonus.LoadSpriteAsync(owner, bonus.assetBundleName);
        public Operation<Asset<Sprite>> LoadBackgroundFromIdAsync(SceneObject? owner) => bonus.LoadSpriteAsync(owner, $"login_bonus_{bonus.id}_bg");
        public Operation<Asset<Sprite>> LoadTitleAsync(SceneObject? owner) => bonus.LoadSpriteAsync(owner, $"login_bonus_{bonus.id}_title");

        public Operation<Asset<Sprite>> LoadPopupAsync(SceneObject? owner, int characterId) =>
            bonus.LoadSpriteAsync(owner, $"login_bonus_{bonus.id}_popup_{characterId}");

        public Operation<Asset<Sprite>> LoadSpriteAsync(SceneObject? owner, string assetName) => RowPictures.Load(bonus.assetBundleName, assetName, owner);
    }

    extension(StampData)
    {
        public static Operation<Asset<Sprite>> LoadStampAsync(SceneObject? target, int stampId) =>
            RowPictures.Load("stamp", $"stamp_{stampId}", target);
    }

    extension(TipMasterData tip)
    {
        public Operation<Asset<Sprite>> LoadTipImageAsync(SceneObject? target) => RowPictures.Find("tip", tip.path, target)
            ?? Operation<Asset<Sprite>>.Fault(new FileNotFoundException("AssetBundleDatabaseError"));
    }
}
