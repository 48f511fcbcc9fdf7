using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The player puts his emblem together: up to three parts on top of each other, each in its colour.</summary>
public sealed class SymbolScene : SceneRoot
{
    public const int PartColour = 7;

    [Layout] SceneObject emblemRoot = null!;
    [Layout] Text partName = null!;
    [Layout] Text partWords = null!;
    [Layout] List<TabButton> layerTabs = [];
    [Layout] SceneObject partRow = null!;
    [Layout] SceneObject colourRow = null!;
    [Layout] CanvasGroup colours = null!;
    [Layout] SymbolCell partCell = null!;
    [Layout] SymbolCell colourCell = null!;
    [Layout] GenericButton saveButton = null!;

    readonly List<(int? Id, SymbolCell Cell)> parts = [];
    readonly List<(int Id, SymbolCell Cell)> shades = [];

    /// <summary>From the front to the back.</summary>
    readonly (int? Part, int? Colour)[] layers = new (int?, int?)[3];

    List<UserSymbolMasterData> owned = [];
    Symbol? emblem;
    int layer;
    bool isSaving;

    public enum Style { User = 0, Team = 1 }

    public enum Mode { List = 0 }

    static UserSymbolSettingData Worn => MyUserData.Instance!.user.userSymbolSettingData;

    /// <summary>Flags of teams are not made here yet.</summary>
    public override void InitWithParam(object sceneParam) { }

    public override void InitAsync(Action onComplete)
    {
        var fetch = Services.Get<UserSymbolService>().List(ct);
        fetch.OnCompleted(_ =>
        {
            if (fetch.Success) owned = fetch.Result.userSymbols.Select(static part => UserSymbolMasterData.Get(part.userSymbolMasterId)).OfType<UserSymbolMasterData>().OrderBy(static part => part.sortOrder).ToList();
            base.InitAsync(onComplete);
            if (!fetch.Success) sceneManager.CancelLoading();
        });
    }

    public override void StartScene()
    {
        base.StartScene();
        CheckChangingDate();
        SoundData.PlayBgm(GetType());
        generalHeader.Setup(nameof(SymbolScene), GeneralHeader.DisplayType.Description).HideHeaderIcon().HideHeaderTitle().ShowImmediately();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBack);
        isSaving = false;
        var worn = Worn;
        (layers[0], layers[1], layers[2]) = ((worn.userSymbolMasterId1, worn.colorId1), (worn.userSymbolMasterId2, worn.colorId2), (worn.userSymbolMasterId3, worn.colorId3));
        emblem ??= Symbol.Create(emblemRoot);
        AddPart(null);
        foreach (var part in owned) AddPart(part);
        foreach (var colour in MasterData.colors)
        {
            var cell = SceneObject.Instantiate(colourCell, colourRow);
            cell.Setup(colour, () => Wear(layers[layer].Part, colour.id));
            shades.Add((colour.id, cell));
        }
        OnClickLayer(0);
    }

    protected override void Format()
    {
        foreach (var (_, cell) in parts) cell.Object.Destroy();
        foreach (var (_, cell) in shades) cell.Object.Destroy();
        parts.Clear();
        shades.Clear();
        base.Format();
    }

    void AddPart(UserSymbolMasterData? part)
    {
        var cell = SceneObject.Instantiate(partCell, partRow);
        cell.Setup(part, () => Wear(part?.id, layers[layer].Colour));
        parts.Add((part?.id, cell));
    }

    [Layout]
    void OnClickLayer(int index)
    {
        layer = index;
        for (var i = 0; i < layerTabs.Count; i++)
        {
            layerTabs[i].SetHighlighted(i == index);
            layerTabs[i].SetInteractable(i != index);
        }
        Refresh();
    }

    void Wear(int? part, int? colour)
    {
        var canChange = part is { } id && UserSymbolMasterData.Get(id) is { canChangeColor: true };
        layers[layer] = (part, canChange ? colour ?? MasterData.colors.First().id : null);
        Refresh();
    }

    void Refresh()
    {
        var (wanted, colour) = layers[layer];
        var part = wanted is { } id ? UserSymbolMasterData.Get(id) : null;
        emblem!.Setup(Draft());
        partName.Value = part?.name ?? "なし";
        partWords.Value = part?.description ?? "";
        foreach (var (known, cell) in parts) cell.SetChosen(known == wanted);
        foreach (var (known, cell) in shades) cell.SetChosen(known == colour);
        var canChange = part is { canChangeColor: true };
        (colours.Alpha, colours.Interactable) = (canChange ? 1 : 0.35f, canChange);
        saveButton.SetInteractable(HasChanged && layers.Any(static worn => worn.Part != null));
    }

    bool HasChanged
    {
        get
        {
            var worn = Worn;
            return !layers.SequenceEqual([(worn.userSymbolMasterId1, worn.colorId1), (worn.userSymbolMasterId2, worn.colorId2), (worn.userSymbolMasterId3, worn.colorId3)]);
        }
    }

    UserSymbolSettingData Draft() => new()
    {
        userSymbolMasterId1 = layers[0].Part, colorId1 = layers[0].Colour,
        userSymbolMasterId2 = layers[1].Part, colorId2 = layers[1].Colour,
        userSymbolMasterId3 = layers[2].Part, colorId3 = layers[2].Colour,
    };

    [Layout]
    void OnClickSave()
    {
        if (isSaving) return;
        isSaving = true;
        var call = Services.Get<UserSymbolService>().Edit(layers[0].Part, layers[0].Colour, layers[1].Part, layers[1].Colour, layers[2].Part, layers[2].Colour, ct);
        call.OnCompleted(_ =>
        {
            isSaving = false;
            if (!call.Success) return;
            Worn.Update(call.Result);
            Refresh();
            PopupUtil.ShowAlert("エンブレム", "新しいエンブレムにしました。");
        });
    }

    void OnClickBack()
    {
        if (!HasChanged) Leave();
        else PopupUtil.ShowConfirm("エンブレム", "変更を保存せずに\nもどりますか？", isOk =>
        {
            if (isOk) Leave();
        });
    }

    void Leave()
    {
        if (!sceneManager.BackScene()) sceneManager.ChangeScene<MyPageScene>();
    }

    public sealed record Param(Style style, Mode mode);
}
