/*
 * Checks how a skill card shows its face, either through a texture shared by cards or drawn in
 * place. Each card owns a face in renderTextureItem; normally that face lives below the shared
 * manager and the card shows it with a UIMeshImage, while with unuseRendererTexture it hangs below
 * the card itself. The tests make cards from their layout, lay them out now or later, let frames
 * pass and look at the face, the mesh image or the manager's camera.
 */
using System.Collections.Generic;
using System.Linq;
using Ardun.Data;
using Engine;
using Halvo.Models.Data;
using Halvo.Tests.Widgets;
using Xunit;

namespace Halvo.Tests.Cards;

public sealed class SkillCardTests : WidgetTest
{
    /// <summary>
    /// The method Skill below hides the type of that name in expressions, so enum values are
    /// written as Models.Data.Skill.
    /// </summary>
    readonly SkillData fist = Skill(1, 3, Models.Data.Skill.UsableType.Common);
    readonly SkillData own = Skill(2, 5, Models.Data.Skill.UsableType.Character);

    public SkillCardTests()
    {
        var skills = new List<SkillData> { fist, own };
        skills.CreateTable();
        skills.ConvertAll(skill => new SkillEffectMasterData { id = skill.id, skillId = skill.id, skillLevel = 1, skillEffectForDisplayList = [] }).CreateTable();
        SkillData.MakeSkillEffectMasterDataTable();
    }

    static SkillData Skill(int id, int rarity, Skill.UsableType usable) => new()
    {
        id = id, name = $"技{id}", rarity = rarity, usableType = usable, consumeAp = id + 2, mainColorType = Models.Data.Skill.MainColorType.RedTone,
    };

    static SkillCardRenderTextureManager Faces => BaseScene.instance!.skillCardRenderTextureManager;

    /// <summary>
    /// Counts the faces below the shared manager, so a face drawn in its card is not among them.
    /// </summary>
    static int Held => Faces.Object.GetAllBelow<SkillCardRenderTextureItem>().Count;

    [Fact]
    public void A_card_holds_one_place_in_the_shared_texture_however_often_it_begins()
    {
        var card = Make<HalvoSkillCardBase>("Cards/SkillCard");
        card.Initialize();
        // The second call must reuse the face of the first instead of adding another.
        card.Initialize();
        Assert.Equal(1, Held);
        Assert.True(card.Object.GetBelow<UIMeshImage>()!.Enabled);

        // Drawn here, the card still holds its place.
        card.unuseRendererTexture = true;
        // The flag takes effect with Initialize: the mesh image goes off and the face moves below
        // the card.
        card.Initialize();
        Assert.False(card.Object.GetBelow<UIMeshImage>()!.Enabled);
        Assert.Same(card.Object, card.renderTextureItem!.Object.Parent);

        var face = card.renderTextureItem;
        card.Object.Destroy();
        Assert.True(face.IsGone());
        // The destroyed card's face is gone, so exactly the 110 new ones are counted.
        for (var i = 0; i < 110; i++) Make<HalvoSkillCardBase>("Cards/SkillCard");
        Assert.Equal(110, Held);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_card_that_is_laid_out_later_shows_nothing_until_then(bool isDrawnHere)
    {
        var card = Make<HalvoSkillCardBase>("Cards/SkillCard");
        card.unuseRendererTexture = isDrawnHere;
        card.Initialize();
        // Where to look depends on the way of drawing: the face itself, or the mesh image that
        // shows it from the texture.
        bool Seen() => isDrawnHere ? card.renderTextureItem!.Object.Active : card.Object.GetBelow<UIMeshImage>()!.Enabled;
        string Name() => card.renderTextureItem!.Object.GetBelow<AutoNarrowText>()!.Value;
        // A delay of 0 lays the card out within the call, before a frame has passed.
        card.UpdateLayoutLater(own, 0);
        Assert.Equal((true, "技2"), (Seen(), Name()));
        // With a delay of 3 the card vanishes at once, is still hidden after two frames and
        // appears with the third.
        card.UpdateLayoutLater(fist, 3);
        Assert.False(Seen());
        Frames(2);
        Assert.False(Seen());
        Frames(1);
        Assert.Equal((true, "技1"), (Seen(), Name()));

        card.UpdateLayoutLater(own, 3);
        // A layout made at once overrides the one still waiting. Five frames are more than its
        // delay of 3, so a leftover would have turned the name into "技2".
        card.UpdateLayout(fist, rarityStarVisible: false);
        Frames(5);
        Assert.Equal((true, "技1"), (Seen(), Name()));
    }

    /// <summary>A card in the shared texture is drawn anew only when it asks for it.</summary>
    [Fact]
    public void A_value_that_counts_up_is_seen_to_its_end()
    {
        var card = Make<HalvoSkillCardBase>("Cards/SkillCard");
        card.UpdateLayout(fist, rarityStarVisible: true);
        card.UpdateSkillValue(Models.Data.Skill.ValueType.Power, 10);
        Frames(3);
        var digits = card.renderTextureItem!.Object.GetAllBelow<HalvoDigitController>().First(static digits => digits.Name == "skillValue");
        // drawn holds the number the texture last received: it follows the digits only in frames
        // where the camera is enabled.
        var (drawing, drawn) = (Faces.Object.GetBelow<Camera>()!, digits.number);
        card.UpdateSkillValue(Models.Data.Skill.ValueType.Power, 10, 25);
        for (var i = 0; i < 60; i++)
        {
            Frames(1);
            if (drawing.Enabled) drawn = digits.number;
        }
        // Had the camera stopped too early, the digits would read 25 and drawn something lower.
        Assert.Equal((25, 25), (digits.number, drawn));
        // Once the count is over the camera must rest again.
        Assert.False(drawing.Enabled);
    }

    [Fact]
    public void Stars_tell_the_rarity_but_not_on_a_characters_own_card()
    {
        var card = Make<HalvoSkillCardBase>("Cards/SkillCard");
        // Counts only stars whose object is active, as the face also keeps those it doesn't use.
        int Stars() => card.renderTextureItem!.Object.GetAllBelow<Image>().Count(image => image.Name.StartsWith("star", System.StringComparison.Ordinal) && image.Object.Active);
        card.UpdateLayout(fist, rarityStarVisible: true);
        Assert.Equal(3, Stars());
        card.UpdateLayout(fist, rarityStarVisible: false);
        Assert.Equal(0, Stars());
        // The rarity is 5 and stars are asked for, yet a card of type Character shows none.
        card.UpdateLayout(own, rarityStarVisible: true);
        Assert.Equal(0, Stars());
    }

    [Fact]
    public void A_value_counts_up_to_the_new_one()
    {
        var card = Make<HalvoSkillCardBase>("Cards/SkillCard");
        card.UpdateLayout(fist, rarityStarVisible: true);
        var face = (SkillCardRenderTextureItem)card.renderTextureItem!;
        card.UpdateSkillValue(Models.Data.Skill.ValueType.Power, 10, 25);
        // The count begins at the old value, before the first frame.
        Assert.Equal(10, face.skillValueForAnimation);
        var seen = new List<float>();
        for (var i = 0; i < 16; i++)
        {
            Frames(1);
            seen.Add(face.skillValueForAnimation);
        }
        Assert.Equal(25, seen[^1]);
        // The values never fall on the way up, and the next check rules out a single jump from 10
        // to 25.
        Assert.Equal(seen.Order(), seen);
        Assert.Contains(seen, value => value is > 10 and < 25);
        Frames(2);
        // The light that goes with the count has to be out two frames later.
        Assert.DoesNotContain(face.Object.GetAllBelow<Image>(), image => image.Name == "light" && image.Object.Active);
    }
}
