using System.Numerics;
using Ardun;
using Ardun.Assets;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Cards that say who is who. They are uncovered from the right and covered again the same way.</summary>
public sealed class StoryAdvIntroductionManager : BaseScript
{
    const double WipeSeconds = 8 * Const.spf, SlideSeconds = 4 * Const.spf;
    const float PageWidth = 1136;

    /// <summary>Clips the card.</summary>
    [Layout] UiRect mask = null!;
    [Layout] UiRect content = null!;

    /// <summary>Bars that run along with its edge.</summary>
    [Layout] UiRect edge = null!;
    [Layout] CanvasGroup next = null!;
    [Layout] SceneObject characterCard = null!;
    [Layout] Image characterGround = null!;
    [Layout] Image characterEmblem = null!;
    [Layout] UiRect characterRoot = null!;
    [Layout] CharacterImage portrait = null!;
    [Layout] CanvasGroup characterWords = null!;
    [Layout] Text characterName = null!;
    [Layout] Text job = null!;
    [Layout] Text voice = null!;
    [Layout] SceneObject factionCard = null!;
    [Layout] Image factionGround = null!;
    [Layout] Image factionEmblem = null!;
    [Layout] Image factionBand = null!;
    [Layout] CanvasGroup factionWords = null!;
    [Layout] Text factionName = null!;

    static readonly Color ink = Color.Parse("#2A1850");

    public Sequence Show(NpcData npc, int? factionId)
    {
        Open(characterCard);
        (characterName.Value, job.Value, voice.Value) = (npc.name, npc.jobTitle ?? "", string.IsNullOrEmpty(npc.cvName) ? "" : $"CV {npc.cvName}");
        job.Object.Parent!.Active = job.Value != "";
        var faction = factionId is { } id ? FactionData.Get(id) : null;
        characterGround.Color = faction?.color ?? ink;
        Load(characterEmblem, faction?.LoadFactionEmblemAsync(characterEmblem.Object, FactionData.FactionEmblemType.Size515x515LineGray));
        portrait.SetupByNpcId(npc.id);
        characterWords.Alpha = 0;
        characterRoot.X = -1000;
        return Uncover().Append(characterRoot.MoveXTo(0, SlideSeconds).Ease(Ease.OutCubic)).Join(characterWords.FadeTo(1, SlideSeconds)).Call(ShowNext);
    }

    public Sequence Show(FactionData faction)
    {
        Open(factionCard);
        factionName.Value = faction.name;
        factionBand.Color = faction.color;
        Load(factionGround, FactionData.LoadHomeBgAsync(factionGround.Object, faction.id));
        Load(factionEmblem, faction.LoadFactionEmblemAsync(factionEmblem.Object, FactionData.FactionEmblemType.Size500x500));
        factionWords.Alpha = 0;
        factionEmblem.Rect.LocalScale = Vector3.Zero;
        return Uncover().Append(factionWords.FadeTo(1, SlideSeconds)).Append(factionEmblem.Rect.ScaleTo(1, 2 * SlideSeconds).Ease(Ease.OutBack)).Call(ShowNext);
    }

    public Sequence Hide()
    {
        next.Object.Active = false;
        return new Sequence().Append(Tweens.To(() => 0f, part => Wipe(1 - part, isFromRight: false), 1, WipeSeconds)).OnComplete(() => Object.Active = false);
    }

    void Open(SceneObject card)
    {
        Object.Active = true;
        next.Object.Active = false;
        characterCard.Active = card == characterCard;
        factionCard.Active = card == factionCard;
        Wipe(0, isFromRight: true);
    }

    Sequence Uncover() => new Sequence().Append(Tweens.To(() => 0f, part => Wipe(part, isFromRight: true), 1, WipeSeconds));

    /// <summary>The card stands still while its window grows or shrinks.</summary>
    void Wipe(float part, bool isFromRight)
    {
        var side = isFromRight ? 1 : 0;
        (mask.AnchorMin, mask.AnchorMax, mask.Pivot) = (new(side, 0), new(side, 1), new(side, 0.5f));
        (content.AnchorMin, content.AnchorMax) = (new(side, 0.5f), new(side, 0.5f));
        mask.AnchoredPosition = Vector2.Zero;
        mask.SizeDelta = new(PageWidth * 1.5f * part, 0);
        var half = ((UiRect)Object.Placement).Width / 2;
        content.X = (isFromRight ? -1 : 1) * half;
        edge.Object.Active = part is > 0 and < 1;
        edge.X = isFromRight ? half - mask.SizeDelta.X : mask.SizeDelta.X - half;
    }

    void ShowNext()
    {
        next.Object.Active = true;
        next.Alpha = 1;
        next.FadeTo(0.1f, 0.5).Loops(-1, LoopKind.BackAndForth);
    }

    static void Load(Image image, Operation<Asset<Sprite>>? load)
    {
        image.Enabled = false;
        load?.OnCompleted((Operation<Asset<Sprite>> done) =>
        {
            if (!done.Success || image.IsGone()) return;
            image.Sprite = done.Result?.AssetObject;
            image.Enabled = image.Sprite != null;
        });
    }
}
