/*
 * Shows the details of a collection part with a button to ask for it or to take that request back.
 * Show looks for the part in the wish list of the active CollectionListScene and sets the buttons
 * by it. The click handlers call the server and, if it agrees, report the change through the
 * param's callbacks before the popup closes.
 */
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>A part from close, and the one thing to do about it: ask the others.</summary>
public sealed class CollectionItemPopupScene : UsualItemDetailPopupScene
{
    [Layout] PlateButton requestButton = null!;
    [Layout] GenericButton cancelButton = null!;

    /// <summary>
    /// The wish that already exists for this part, or null. Show sets it, and OnClickCancelRequest
    /// relies on it, as its button is only visible when there is one.
    /// </summary>
    UserCollectionWishMinimumData? wish;

    CollectionItemPopupSceneParam Wanted => (CollectionItemPopupSceneParam)param;

    public static void Open(SceneManager sceneManager, CollectionItemPopupSceneParam param) => Open<CollectionItemPopupScene>(sceneManager, param);

    /// <summary>A wish that the server has not taken is none: the popup stays.</summary>
    [Layout]
    public void OnClickRequest()
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        Services.Get<UserCollectionService>().WishRequest(Wanted.collectionItemData.collectionPartsId, 1).OnCompleted(call =>
        {
            wait.Dispose();
            if (!call.Success) return;
            Wanted.addWish(call.Result!.wish);
            Close();
        });
    }

    [Layout]
    public void OnClickCancelRequest()
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        Services.Get<UserCollectionService>().WishCancel(wish!.id).OnCompleted(call =>
        {
            wait.Dispose();
            if (!call.Success) return;
            Wanted.removeWish(wish);
            Close();
        });
    }

    protected override void Show()
    {
        base.Show();
        var part = Wanted.collectionItemData.parts;
        var wishes = sceneManager.GetActiveScene<CollectionListScene>()?.wishList;
        wish = wishes?.Find(other => other.collectionPartsId == part?.id);
        cancelButton.Object.Active = wish != null;
        requestButton.Object.Active = wish == null && part != null;
        if (part == null) return;
        // The first reason that fits wins, so a part that cannot be traded says so even when the
        // limit is reached. Comparisons with null are false here: an unknown collection does not
        // count as untradable, nor a missing wish list as full.
        var (canAsk, label) = CollectionData.GetById(part.collectionId)?.isTradable == false
            ? (false, "募集できない\nパーツです")
            : wishes?.Count >= MasterData.Constant.MAX_COLLECTION_PARTS_TRADE_COUNT ? (false, "募集上限に\n達しています") : (true, "募集する");
        requestButton.text = label;
        // The reasons take two lines.
        requestButton.letters = canAsk ? 40 : 28;
        requestButton.SetInteractable(canAsk);
    }
}
