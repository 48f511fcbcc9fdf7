using System.Globalization;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>She looks after the shelf; beside her, how much one asks for and how one assembles.</summary>
public sealed class CollectionPartsListHeader : ResizableScrollListItem<CollectionPartsListData>
{
    const double LineDelay = 0.6;
    const string Line = "collection_list";

    [Layout] CharacterImage characterImage = null!;
    [Layout] SerifBalloon _balloon = null!;
    [Layout] Text _wishCount = null!;
    [Layout] Text _wishLimit = null!;
    [Layout] GenericButton _assembleMultiButton = null!;
    [Layout] GenericButton _assembleOneButton = null!;

    bool _shouldDisplayMessage = true;
    bool isSilent;

    public override Vector2 OnUpdateSize() => new(1040, 235);

    [Layout]
    public void OnClickAssembleMulti()
    {
        if (sceneManager.GetActiveScene<CollectionListScene>() is not { } screen) return;
        screen.isAssembleMulti = !screen.isAssembleMulti;
        UpdateAssembleMultiButton();
    }

    /// <summary>She lets somebody else talk.</summary>
    public void HideImmediately()
    {
        isSilent = true;
        _balloon.HideImmediately();
    }

    public void Show()
    {
        isSilent = false;
        _balloon.Say(Line, characterImage);
    }

    protected internal override void OnDidUpdateData()
    {
        base.OnDidUpdateData();
        if (_shouldDisplayMessage)
        {
            _shouldDisplayMessage = false;
            characterImage.SetupByNpcId(Keeper.NpcId);
            _balloon.HideImmediately();
            Tweens.Delay(LineDelay, () =>
            {
                if (!this.IsGone() && !isSilent) _balloon.Say(Line, characterImage);
            });
        }
        _wishCount.Value = (sceneManager.GetActiveScene<CollectionListScene>()?.wishList?.Count ?? 0).ToString(CultureInfo.InvariantCulture);
        _wishLimit.Value = $"/ {MasterData.Constant.MAX_COLLECTION_PARTS_TRADE_COUNT}";
        UpdateAssembleMultiButton();
    }

    void UpdateAssembleMultiButton()
    {
        var isMulti = sceneManager.GetActiveScene<CollectionListScene>()?.isAssembleMulti ?? true;
        (_assembleMultiButton.Object.Active, _assembleOneButton.Object.Active) = (isMulti, !isMulti);
    }
}
