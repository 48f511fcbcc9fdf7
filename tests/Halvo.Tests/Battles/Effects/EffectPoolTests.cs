using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Engine.Tests;
using Xunit;

namespace Halvo.Tests.Battles;

/// <summary>Effects are lent and come back without anything of their last use.</summary>
public sealed class EffectPoolTests : HostTest
{
    readonly BattleEffectController pool;
    readonly SceneObject root = new("Effects");

    public EffectPoolTests()
    {
        GameLayouts.Open();
        HalvoAssetBundleManifest.Instance.RegisterAssetBundleDatabase([]);
        pool = new BattleEffectController(root);
    }

    static BattleSkillEffectData Data(string name, float lifeTime = 0, string sound = "") => new(new() { name = name, lifeTime = lifeTime, sound = sound });

    BattleEffectBase Obtain(BattleSkillEffectData data)
    {
        var obtained = pool.Obtain(data);
        Assert.True(obtained.IsCompleted);
        return obtained.Result!;
    }

    [Fact]
    public void NothingOfTheLastUseIsLeft()
    {
        var data = Data("EF_hit_pa_light");
        var first = Obtain(data);
        var turned = 0;
        first.OnCompletedEveryTime = _ => turned++;
        first.updatePosition = _ => first.Placement.Position = new Vector3(9);
        first.update = () => first.Placement.Position = new Vector3(9);
        first.scale = Vector3.One;
        first.Placement.ScaleTo(0, 1);
        first.Return();
        first.Return();    // by whoever did not notice that it had ended

        var (again, other) = (Obtain(data), Obtain(data));
        Assert.Same(first, again);
        Assert.NotSame(again, other);
        again.scale = Vector3.One;
        again.OnCompletedEveryTime?.Invoke(again);
        Frames(40);
        Assert.Equal((0, Vector3.One, Vector3.Zero), (turned, again.scale, again.Placement.Position));
    }

    /// <summary>Somebody who ends it late ends only his own use.</summary>
    [Fact]
    public void WhatOthersHaveByNowIsNotTaken()
    {
        var data = Data("EF_hit_pa_light");
        var effect = Obtain(data);
        var loan = new BattleEffectLoan(effect);
        effect.Return();
        Assert.True(loan.IsOver);
        Assert.Same(effect, Obtain(data));
        loan.Return();
        Assert.True(effect.Object.Active);
    }

    [Fact]
    public void ThousandEffectsLeaveNothingBehind()
    {
        var names = Layouts.All.Where(path => path.StartsWith("Effects/CompressedTransparent/", System.StringComparison.Ordinal)).Select(path => path.Split('/')[^1]).ToList();
        var ended = 0;
        for (var round = 0; ended < 1000; round++)
        {
            var playing = names.ConvertAll(name => Obtain(Data(name, lifeTime: 0.1f)));
            foreach (var effect in playing)
            {
                effect.scale = Vector3.One;
                effect.Play(Data(effect.effectName!, lifeTime: 0.1f), false);
            }
            // Some end by themselves, the others by whoever has them.
            Frames(5);
            foreach (var effect in playing) effect.Return();
            ended += names.Count;
            Assert.Equal(names.Count, root.Children.Count);
            foreach (var child in root.Children) Assert.False(child.Active, child.Name);
        }
        Assert.False(World.FindAll<ParticleSystem>().Exists(system => system.IsAlive));
        pool.Dispose();
        Assert.Equal(0, root.Children.Count);
        Assert.Null(pool.Obtain(Data("EF_hit_pa_light")).Result);
    }

    [Fact]
    public void WhatDoesNotExistEndsAfterItsDelay()
    {
        var effect = Obtain(Data("", sound: "se_battle_swing"));
        Assert.Equal("EF_sound_0001", effect.effectName);
        Assert.IsType<BattleEmptyEffect>(effect);
        effect.PlayAfterDelay(0.2f);
        Frames(5);
        Assert.True(effect.Object.Active);
        Frames(4);
        Assert.False(effect.Object.Active);
    }

    [Fact]
    public void LightningForgetsHowLongItOnceLasted()
    {
        var effect = Obtain(Data("EF_thunder_ae_bolt"));
        effect.PlayUntilLifeTimeEnd(0, 3);
        effect.Return();
        effect = Obtain(Data("EF_thunder_ae_bolt"));
        effect.PlayAfterDelay(0);
        Frames(40);
        Assert.True(effect.Object.Active);
        Frames(8);
        Assert.False(effect.Object.Active);
    }

    /// <summary>Effects of a moment that come when it is over are given back at once.</summary>
    [Fact]
    public void LateOnesAreGivenBack()
    {
        var group = new BattleEffectGroup();
        group.Take(Obtain(Data("EF_hit_pa_light")));
        group.End();
        var late = Obtain(Data("EF_hit_pa_light"));
        Assert.False(group.Take(late));
        Assert.False(late.Object.Active);
    }

    [Fact]
    public void RunningEffectsAllocateNothing()
    {
        var names = new List<string> { "EF_dot_pa_loop", "EF_burn_pa_loop", "EF_hot_pa_loop", "EF_drug_pa_aura", "EF_charge_pa_wait", "EF_battle_feeling_dying", "EF_status_ae_dome", "EF_status_ae_shackles", "EF_gravity_ae_field", "EF_dot_pa_loop", "EF_burn_pa_loop", "EF_charge_pa_warning" };
        foreach (var effect in names.ConvertAll(name => Obtain(Data(name))))
        {
            effect.scale = Vector3.One;
            effect.update = () => effect.sortingOrder = (int)effect.Placement.Position.Z;
            effect.loop = true;
            effect.PlayAfterDelay(0);
        }
        Frames(120);
        Assert.Equal(0, Steady.Cost(() => Frames(300)));
    }
}
