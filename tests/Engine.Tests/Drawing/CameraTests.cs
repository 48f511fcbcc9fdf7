/*
 * Compares the camera's conversions between world and screen with each other and with pictures
 * that are really drawn. Tests set up Eye, whose picture is 200 by 100, place a Block where
 * something should show, and read single pixels from what Shoot returns.
 */
using System;
using System.Numerics;
using Xunit;

namespace Engine.Tests.Drawing;

public class CameraTests : DrawingTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void PointsGoToTheScreenAndBack(bool perspective)
    {
        Eye.Perspective = perspective;
        Eye.Placement.LocalPosition = new Vector3(3, -2, -7);
        Eye.Placement.LocalAngles = new Vector3(20, -15, 5);
        var ahead = Eye.Placement.Position + Eye.Placement.Forward * 4;
        // A point straight ahead falls on the middle of the picture, and its third value is the
        // distance along the view, here 4.
        Assert.True((Eye.WorldToScreen(ahead) - new Vector3(100, 50, 4)).Length() < 1e-3f);
        var random = new Random(5);
        for (var i = 0; i < 50; i++)
        {
            var pixel = new Vector3(random.NextSingle() * 200, random.NextSingle() * 100, 1 + random.NextSingle() * 50);
            var world = Eye.ScreenToWorld(pixel);
            Assert.True((Eye.WorldToScreen(world) - pixel).Length() < 0.01f);
            var ray = Eye.ScreenToRay(new Vector2(pixel.X, pixel.Y));
            // With a direction of length 1, the cross product's length is the distance of the
            // point from the ray.
            Assert.True(Vector3.Cross(world - ray.Origin, ray.Direction).Length() < 1e-3f);
            Assert.Equal(1, ray.Direction.Length(), 4);
            Assert.Equal(Eye.Near, Vector3.Dot(ray.Origin - Eye.Placement.Position, Eye.Placement.Forward), 3);
        }
    }

    [Fact]
    public void WhatIsDrawnLiesWhereTheCameraSaysIt()
    {
        Eye.Perspective = true;
        Eye.FieldOfView = 40;
        // So far out, neighbouring floats lie about 0.001 apart, so the drawing has to cope with
        // coarse positions.
        Eye.Placement.LocalPosition = new Vector3(-15000, 4, -6);
        Eye.Placement.LocalAngles = new Vector3(30, 0, 0);
        var block = Block(new Color32(255, 0, 0), 0, 0, 20, 20);
        block.Placement.LocalPosition = new Vector3(-14999.5f, 0.4f, 1);
        var place = Eye.WorldToScreen(block.Placement.Position);
        var picture = Shoot("perspective");
        AssertColor(picture, (int)place.X, (int)place.Y, new Color32(255, 0, 0));
        // Twelve pixels to the side must be empty, which ties the block to its place and size.
        AssertColor(picture, (int)place.X + 12, (int)place.Y, Color32.Black);
    }

    [Fact]
    public void LayersAndSwitchesDecideWhatShows()
    {
        Eye.Layers = ["Stage"];
        var block = Block(new Color32(255, 0, 0), 0, 0, 40, 40);
        AssertColor(Shoot("other layer"), 100, 50, Color32.Black);
        block.Object.Layer = "Stage";
        AssertColor(Shoot("layer"), 100, 50, new Color32(255, 0, 0));
        Eye.Enabled = false;
        AssertColor(Shoot("camera off"), 100, 50, Color32.Black);
        // A camera that is switched off draws nothing but still converts points.
        Assert.Equal(100, Eye.WorldToScreen(Vector3.Zero).X, 2);
    }

    [Fact]
    public void ACopyTakesItsShapeFromItsOwnPicture()
    {
        var copy = SceneObject.Instantiate(Eye);
        copy.Target = new RenderTexture(64, 64);
        // 200 / 100 gives 2 and 64 / 64 gives 1: the copy follows the target set after copying.
        Assert.Equal((2, 1), (Eye.Aspect, copy.Aspect));
    }
}
