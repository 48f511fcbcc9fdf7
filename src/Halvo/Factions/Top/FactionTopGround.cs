using Engine;
using Halvo.Models.Data;
using static Halvo.FactionTopScene;

namespace Halvo;

/// <summary>What lies behind all views. Battles and map stand on the map of the war, everything else in the house.</summary>
public sealed class FactionTopGround : BaseScript
{
    const double FadeSeconds = 0.2;

    readonly PictureSlot picture = new();

    [Layout] Image background = null!;
    [Layout] SceneObject house = null!;
    [Layout] SceneObject battleShade = null!;

    int shownFaction;

    /// <summary>A house that stands already stays: it would be gone for a moment while it is loaded again.</summary>
    public void Load(int factionId)
    {
        if (factionId == shownFaction) return;
        shownFaction = factionId;
        picture.Load(_ => FactionData.LoadHomeBgAsync(background.Object, factionId), sprite =>
        {
            background.ReplaceSprite(sprite);
            background.Enabled = sprite != null;
            if (sprite == null) shownFaction = 0;
        });
    }

    public void Reset()
    {
        house.Active = true;
        battleShade.Active = false;
        background.Color = Color.White;
    }

    /// <summary>Adds to the change of views what the ground does.</summary>
    public void Show(DisplayView view, Sequence change)
    {
        var map = sceneManager.GetActiveScene<FactionMapViewScene>();
        var isOutside = view is DisplayView.BattleList or DisplayView.Map or DisplayView.Vote;
        battleShade.Active = view == DisplayView.BattleList;
        if (isOutside)
        {
            if (view == DisplayView.BattleList) map?.ToStillMap();
            if (house.Active) change.Append(background.FadeTo(0, FadeSeconds)).Call(() => house.Active = false);
            return;
        }
        if (house.Active) return;
        house.Active = true;
        change.Append(background.FadeTo(1, FadeSeconds)).Call(() => map?.ToHidden());
    }

    protected override void OnDestroy()
    {
        picture.Dispose();
        base.OnDestroy();
    }
}
