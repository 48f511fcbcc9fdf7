/*
 * Checks the one texture into which the scene's manager draws all card faces: how places are
 * handed out and given back, and in which frames the camera draws. Both tests use the manager of
 * the current scene, and an enabled camera after a frame counts as a drawing.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.Tests.Widgets;
using Xunit;

namespace Halvo.Tests.Assets;

public class CardFaceTests : WidgetTest
{
    static SkillCardRenderTextureManager Faces => BaseScene.instance!.skillCardRenderTextureManager;

    static Camera Eye => Faces.Object.GetBelow<Camera>()!;

    static Face Make() => new SceneObject("Face").Add<Face>();

    sealed class Face : SkillCardRenderTextureItemBase;

    [Fact]
    public void A_hundred_and_ten_faces_have_places_and_the_next_one_takes_the_first_that_is_free()
    {
        var faces = new List<Face>();
        for (var i = 0; i < 110; i++)
        {
            faces.Add(Make());
            Assert.True(Faces.SetItem(faces[i], out _, out var place, out var size));
            Assert.Equal((SkillCardRenderTextureManager.GetPosition(i), new Vector2(180, 200)), (place, size));
        }
        // The two corners fit a grid of 11 by 10 places, 182 by 202 apart: -932 + 10 * 182 = 888
        // and 922 - 9 * 202 = -896. Faces of 180 by 200 thus keep a gap of 2.
        Assert.Equal(new Vector2(-932, 922), SkillCardRenderTextureManager.GetPosition(0));
        Assert.Equal(new Vector2(888, -896), SkillCardRenderTextureManager.GetPosition(109));
        Assert.False(Faces.SetItem(Make(), out var none, out _, out _));
        Assert.Null(none);

        Faces.UnsetItem(faces[7]);
        // Giving a place back twice is an error, not a silent repeat.
        Assert.Throws<InvalidOperationException>(() => Faces.UnsetItem(faces[7]));
        Faces.SetItem(Make(), out _, out var freed, out _);
        Assert.Equal(SkillCardRenderTextureManager.GetPosition(7), freed);
    }

    [Fact]
    public void The_texture_is_drawn_once_for_each_change_and_goes_with_the_last_face()
    {
        var face = Make();
        Faces.SetItem(face, out var texture, out _, out _);
        var drawn = new List<bool>();
        for (var frame = 0; frame < 5; frame++)
        {
            if (frame == 3)
            {
                // Two marks before the same frame still cost one drawing.
                Faces.SetTextureDirty();
                Faces.SetTextureDirty();
            }
            Frames(1);
            drawn.Add(Eye.Enabled);
        }
        Assert.Equal([true, false, false, true, false], drawn);

        Faces.UnsetItem(face);
        Assert.True(texture.IsGone());
        // Without a face there is no texture left, so the mark must not wake the camera.
        Faces.SetTextureDirty();
        Frames(1);
        Assert.False(Eye.Enabled);
    }
}
