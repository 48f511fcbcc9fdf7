using System.Linq;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The pictures that scripts name.</summary>
static class StoryAdvPictures
{
    public const string White = "白画像";
    const string Home = "ユーザー連合本拠地";

    static readonly string[] pages = ["alone", "pair", "raid", "four", "blow", "bands"];

    /// <summary>How the frames of a page are drawn.</summary>
    public static string? PageArt(int frameSetId) => pages.ElementAtOrDefault(frameSetId - 1);

    public static bool Exists(string name) => name is "" or White or Home || AdventureBackgroundMasterData.GetByName(name) != null;

    /// <summary>Null for plain white.</summary>
    public static Operation<Asset<Sprite>>? Load(string name, SceneObject owner) => name switch
    {
        "" or White => null,
        Home => FactionData.LoadHomeBgAsync(owner, MyUserData.Instance!.user.factionId),
        _ => AdventureBackgroundMasterData.GetByName(name)!.LoadAsync(owner),
    };
}
