using System.Collections.Generic;
using System.Numerics;
using Xunit;

namespace Engine.Tests.Drawing;

public class MaterialTests : DrawingTest
{
    static readonly Color32 orange = new(200, 100, 0);

    /// <summary>Shader, values, what a half transparent orange becomes over a blue ground of 100.</summary>
    public static TheoryData<string, string, Color32> Looks => new()
    {
        { "UI/Default", "", new(100, 50, 50) },
        { "Sprites/Default", "_Color=#f00", new(100, 0, 50) },
        { "UI/Additive", "", new(100, 50, 100) },
        { "Sprites/Additive", "_TintColor=#00ff00", new(0, 50, 100) },
        { "UI/Whiteout", "_AdditiveColor=#0000ff", new(100, 50, 178) },
        { "UI/WhiteShape", "", new(128, 128, 178) },
        { "UI/Gray", "", new(59, 59, 109) },
        { "UI/Sepia", "", new(64, 56, 94) },
        { "UI/Poster", "", new(128, 128, 178) },
        { "UI/GraySwitch", "", new(100, 50, 50) },
        { "UI/GraySwitch", "GRAY_SCALE_SWITCH", new(59, 59, 109) },
        { "UI/Shine", "_ShineColor=#0000", new(100, 50, 50) },
        { "VevizIrere/UI/Default Soft Clip", "", new(100, 50, 50) },
        { "VevizIrere/Unlit/Transparent Soft Clip", "_ClipRange=#0000", new(100, 50, 50) },
        { "Unlit/AlphaBlend", "_TextureFade=#ff0000", new(128, 128, 178) },
        { "Unlit/AlphaBlend", "_BlendNormalColor=#00f", new(0, 0, 178) },
        { "Ardun.Rendering/DSB_Blit", "", new(100, 50, 0) },
        { "Debug/Text", "", new(100, 50, 50) },
        { "Debug/Textured", "", new(100, 50, 50) },
    };

    [Theory]
    [MemberData(nameof(Looks))]
    public void EveryShaderDrawsAsDescribed(string shader, string value, Color32 expected)
    {
        Eye.ClearColor = new Color32(0, 0, 100);
        var block = Block(orange with { A = 128 }, 0, 0, 50, 50);
        var material = new Material(shader);
        if (value.Split('=') is [var name, var color]) material.SetColor(name, Color.Parse(color));
        else if (value.Length > 0) material.SetKeyword(value, true);
        block.SharedMaterial = material;
        AssertColor(Shoot("shader " + shader.Replace('/', ' ')), 100, 50, expected, 3);
    }

    [Fact]
    public void SharedMaterialsRecolourAllPrivateOnesOnlyTheirOwn()
    {
        var shared = new Material("Sprites/Default");
        var blocks = new List<SpriteRenderer>();
        for (var i = 0; i < 3; i++)
        {
            blocks.Add(Block(Color32.White, -50 + i * 50, 0, 30, 30));
            blocks[i].SharedMaterial = shared;
        }
        Shoot("white");
        blocks[2].Material.Color = new Color(0, 1, 0);
        shared.Color = new Color(1, 0, 0);
        var picture = Shoot("recoloured");
        AssertColor(picture, 50, 50, new Color32(255, 0, 0));
        AssertColor(picture, 100, 50, new Color32(255, 0, 0));
        AssertColor(picture, 150, 50, new Color32(0, 255, 0));
    }

    [Fact]
    public void MaterialsCanBeHadByTheNamesOfTheirShaders()
    {
        var gray = Assets.Load<Material>("UI/GraySwitch");
        Assert.Same(gray, Assets.Load<Material>("UI/GraySwitch"));
        Assert.Null(Assets.Load<Material>("UI/Unknown"));
        gray!.Destroy();
        Assert.False(Assets.Load<Material>("UI/GraySwitch").IsGone());
        Assert.True(gray.Has("_Color"));
        Assert.False(gray.Has("_AdditiveColor"));
    }

    [Fact]
    public void SoftClipFadesByTheWorld()
    {
        // A rectangle 1 unit wide around the middle, soft over half of its half width.
        var block = Block(Color32.White, 0, 0, 200, 20);
        var material = new Material("VevizIrere/UI/Default Soft Clip");
        material.SetVector("_ClipRange", new Vector4(0, 0, 2, 1));
        material.SetVector("_ClipArgs", new Vector4(2, 100, 0, 0));
        block.SharedMaterial = material;
        var picture = Shoot("soft clip");
        AssertColor(picture, 100, 50, Color32.White);
        AssertColor(picture, 60, 50, new Color32(107, 107, 107), 5);
        AssertColor(picture, 45, 50, Color32.Black);
    }

    [Fact]
    public void StencilsOfMaterialsKeepDrawingsApart()
    {
        var first = Block(new Color32(255, 0, 0), -10, 0, 40, 40).Material;
        first.Shader = Shader.Find("Unlit/AlphaBlend")!;
        first.SetFloat("_Stencil", 1);
        first.SetFloat("_StencilOp", 2);
        var second = Block(new Color32(0, 255, 0), 10, 0, 40, 40, order: 1).Material;
        second.Shader = first.Shader;
        second.SetFloat("_Stencil", 1);
        second.SetFloat("_StencilComp", 6);
        var picture = Shoot("stencil");
        AssertColor(picture, 100, 50, new Color32(255, 0, 0));
        AssertColor(picture, 120, 50, new Color32(0, 255, 0));
    }
}
