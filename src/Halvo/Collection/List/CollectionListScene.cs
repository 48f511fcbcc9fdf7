/*
 * Lists the open collections with their parts and leads on to the rewards of one. InitAsync loads
 * the background, then the player's collection info, and sets up the list only after that;
 * StartScene redraws it and plays the lesson if it is due. The server's answer is kept for the
 * wish list and for the counts that the exchange scene needs. The static lastCollectionId outlives
 * the scene, so that coming back from the rewards opens the list at the same treasure.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The treasures with their parts: what is there, what is missing, and what can be made of it. At the first visit the guide points at both buttons of the first treasure.</summary>
public sealed class CollectionListScene : SceneRoot, ILinkTarget, IFollowsClock
{
    [Layout] Image _background = null!;
    [Layout] ShowHideTween _showHideTween = null!;
    [Layout] CollectionPartsList _partsList = null!;

    /// <summary>
    /// Null until Info has succeeded, and so is wishList.
    /// </summary>
    UserCollectionInfoResponse? _response;
    Param? _param;

    /// <summary>
    /// A static value survives the scene, so a reset of the engine has to clear it; -1 stands for
    /// no collection.
    /// </summary>
    static CollectionListScene() => EngineHost.Reset += () => lastCollectionId = -1;

    /// <summary>Whose rewards were looked at last: the list opens there again.</summary>
    public static int lastCollectionId { get; set; } = -1;

    /// <summary>Whoever has not seen the collection's explanation begins at its top.</summary>
    public static Type? ComesAfter => MyUserData.LoadFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Collection) ? null : typeof(CollectionTopScene);

    /// <summary>As many as there are parts for, or one.</summary>
    public bool isAssembleMulti { get; set; } = true;

    /// <summary>What the player has asked for. Changes show at once.</summary>
    public List<UserCollectionWishMinimumData>? wishList => _response?.wishList;

    /// <summary>
    /// Turns the number in a link into this scene's param, together with the way back. An unknown
    /// collection and one that is no longer open each throw with a message of their own.
    /// </summary>
    public static object ReadLink(string? text, object? from)
    {
        var collection = CollectionData.GetById(HalvoSceneChanger.ReadNumber(text, "コレクション"))
            ?? throw new HalvoSceneChangeException("指定されたコレクションは存在しません。", "エラー");
        // A link says itself where the list opens.
        lastCollectionId = -1;
        return collection.IsOpen(DateTimeUtil.Now)
            ? new Param(collection.id, HalvoSceneChanger.From, from)
            : throw new HalvoSceneChangeException("対象のコレクションの交換は終了しています。", HalvoSceneChanger.Ended);
    }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        // A param of another type counts as none, and the list then opens without a target of its
        // own.
        _param = sceneParam as Param;
    }

    public override void InitAsync(Action onComplete)
    {
        generalHeader.ShowImmediately();
        Keeper.LoadBackground(_background, () => Services.Get<UserCollectionService>().Info(ct).OnCompleted(call =>
        {
            if (call.Success)
            {
                _response = call.Result;
                // The collection visited last goes before the one in the param: with 7 remembered
                // and 3 in the param, the list opens at 7. With neither, -1 matches no row and the
                // list opens at its top.
                _partsList.Setup(lastCollectionId > 0 ? lastCollectionId : _param?.collectionId ?? -1, OnClickExchange);
                // Whoever comes back from the rewards goes on back the way he came.
                if (lastCollectionId > 0) _param = null;
            }
            else sceneManager.CancelLoading();
            // Runs after a failed call too, so that the cancelled loading is still reported as
            // complete.
            base.InitAsync(onComplete);
        }));
    }

    public override void StartScene()
    {
        base.StartScene();
        SoundData.PlayBgm(GetType());
        _showHideTween.Show();
        UpdateDisplayItems();
        if (MyUserData.IsPlayFirstTimeDescription(MyUserData.FirstTimeDescriptionType.CollectionList)) PlayFirstTimeTutorial();
    }

    /// <summary>A festival's treasure comes and goes with it.</summary>
    public bool FollowClock(DateTime now)
    {
        if (_partsList.IsShowing(now)) return true;
        // The rows are not replaced under an open popup or while scrolling is off, as during the
        // lesson. False says that the list is still out of date.
        if (generalPopupManager.popupCount > 0 || !_partsList.scrollRect.Enabled) return false;
        _partsList.Setup(lastCollectionId, OnClickExchange);
        UpdateDisplayItems();
        return true;
    }

    public void UpdateDisplayItems() => _partsList.UpdateDisplayItems();

    public void OnClickExchange(CollectionData collection)
    {
        // Remembered before the scene changes, as InitAsync reads it on the way back.
        lastCollectionId = collection.id;
        var leaving = new ShieldObject(ShieldObject.Type.Clear);
        _showHideTween.Hide().OnEnd(() =>
        {
            leaving.Dispose();
            // Needs the counts in _response, so InitAsync must have succeeded. If the exchange
            // scene does not open, the hidden controls are shown again.
            Keeper.Leave(sceneManager, this, () => sceneManager.ChangeScene<CollectionExchangeScene>(new CollectionExchangeScene.Param(_response!.exchangeCounts, collection)), () => _showHideTween.Show());
        });
    }

    public void OnClickBackButton()
    {
        // Forgotten here, so that the next visit does not open at an old treasure.
        lastCollectionId = -1;
        // Whoever came with a named scene returns to it with its own param. Others go back through
        // the history, or to CollectionTopScene if there is none. After a return from the rewards
        // _param is null, so the history is used.
        if (_param is { fromScene.Length: > 0 } from) HalvoSceneChanger.Instance.ChangeScene(from.fromScene, from.fromSceneParam, comicTransition);
        else if (!sceneManager.BackScene()) sceneManager.ChangeScene<CollectionTopScene>(isAddHistory: false);
    }

    protected override void Init()
    {
        base.Init();
        isAssembleMulti = true;
        generalHeader.Setup(nameof(CollectionListScene), GeneralHeader.DisplayType.Description);
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
    }

    void PlayFirstTimeTutorial()
    {
        if (_partsList.displayedItems.OfType<CollectionPartsListItem>().FirstOrDefault() is not { } subject) return;
        // The header may not be among the displayed rows, hence the null checks. It is hidden
        // during the lesson and comes back in the last callback.
        var header = _partsList.displayedItems.OfType<CollectionPartsListHeader>().FirstOrDefault();
        header?.HideImmediately();
        _partsList.scrollRect.Enabled = false;
        guide.SpotlightSetAsFirstSibling();
        subject.ShowAsExample();
        // The first button is lit as soon as she is shown, the second only after the first passage
        // has been played.
        guide.character.ShowAndPlay(NpcWordsMasterData.GetDatas("first_time_collection_list_1"), onShown: () => Point(subject.compileButton), onPlayed: () =>
        {
            guide.character.ClearSerif();
            Point(subject.exchangeButton);
            guide.character.Play(NpcWordsMasterData.GetDatas("first_time_collection_list_2"), () => guide.character.Hide(() => guide.SpotlightHide(() =>
            {
                // The passages take time, and the scene may be gone when they end; its list must
                // not be touched then.
                if (this.IsGone()) return;
                _partsList.scrollRect.Enabled = true;
                header?.Show();
                UpdateDisplayItems();
            })));
        });
    }

    void Point(ButtonBase button)
    {
        TutorialUtil.SetTag(TutorialManager.TagName.Tutorial1, button.Object);
        guide.SpotlightShow(TutorialManager.TagName.Tutorial1, button.Rect, guide.EnableRaycasts, shape: new(1, 0.5f));
    }

    public sealed record Param(long collectionId, string fromScene, object? fromSceneParam);
}
