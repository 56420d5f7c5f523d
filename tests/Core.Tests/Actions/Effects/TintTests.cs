using Framework.Actions;
using static Framework.Actions.ActionModuleSpriteTint;

namespace Core.Tests;

/// <summary>
/// An <see cref="ActionSpriteTint"/> fades the sprites of its target to green in a second, and back to white at a revert. Sprites under a
/// light receiver are also darkened at night, and must fade just the same.
/// </summary>
public class TintTests : EffectTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Keeps_the_other_channels_true_at_night(bool isLit)
    {
        ActionSpriteTint lamp = AddLamp(isLit);
        lamp.tint.mode = Mode.AlphaOnly;
        lamp.tint.executeValue = Color.Blue.WithAlpha(0.5f);

        SwapDayAndNight();
        lamp.Execute();
        WaitSeconds(1.2f);
        SwapDayAndNight();
        AssertNear(Peach.WithAlpha(0.5f), Bulb.Color);
    }

    [Theory]
    [InlineData(true, 3)] // under a light receiver, each of the three sprites reports its own end
    [InlineData(false, 1)]
    public void A_blinker_starts_each_run_once(bool isLit, int endsOfEachRun)
    {
        ActionSpriteTint lamp = AddLamp(isLit, LoopOptions.Yoyo);

        lamp.Execute();
        WaitSeconds(3.5f);
        Assert.Equal(["execute", "revert", "execute", "revert"], RaisedEvents.Where(raised => raised is "execute" or "revert"));
        Assert.Equal(3 * endsOfEachRun, RaisedEvents.Count(raised => raised is "executed" or "reverted"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_loop_begins_each_round_from_its_first_colour_also_after_a_load(bool isLit)
    {
        AddLamp(isLit, LoopOptions.Loop).Execute();
        WaitSeconds(0.5f);
        SwapDayAndNight();
        LeaveAndComeBack();
        RecordEvents(Find<ActionSpriteTint>().tint);
        RaisedEvents.Clear();
        WaitUntil(() => RaisedEvents.Contains("execute"));
        AssertNear(Peach, Bulb.GetUnlitColor());
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void A_halt_ends_a_blinker_for_good(bool isLit, bool finish)
    {
        ActionSpriteTint lamp = AddLamp(isLit, LoopOptions.Yoyo);

        lamp.Execute();
        WaitSeconds(0.5f);
        Color expected = finish ? Color.Green : Bulb.Color;
        lamp.Halt(finish);
        WaitSeconds(1.7f);
        AssertNear(expected, Bulb.Color);

        LeaveAndComeBack();
        WaitSeconds(1.7f);
        AssertNear(expected, Bulb.Color);
        Assert.Equal("halted", RaisedEvents[^1]);
    }

    [Fact]
    public void A_blinker_that_a_halt_sets_off_again_finishes_all_its_fades()
    {
        ActionSpriteTint lamp = AddLamp(isLit: true, LoopOptions.Yoyo);

        lamp.Execute();
        WaitSeconds(0.5f);
        lamp.tint.OnExecuteEnd += ExecuteOnce;
        lamp.Halt(finish: true);
        RaisedEvents.Clear();
        WaitUntil(() => RaisedEvents.Contains("revert"));
        Assert.Equal(["executed", "executed", "executed", "revert"], RaisedEvents);

        void ExecuteOnce()
        {
            lamp.tint.OnExecuteEnd -= ExecuteOnce;
            lamp.Execute();
        }
    }

    [Fact]
    public void A_revert_stops_a_fade_that_still_waits()
    {
        ActionSpriteTint lamp = AddLamp(isLit: true);
        lamp.property.inDelay = 2;

        lamp.Execute();
        lamp.Revert();
        WaitSeconds(4);
        AssertNear(Color.White, Bulb.Color);
    }

    [Fact]
    public void A_halt_leaves_the_fade_of_another_tint_alone()
    {
        ActionSpriteTint lamp = AddLamp(isLit: true);
        lamp.SetDuration(3);

        lamp.Execute();
        new ActionModuleSpriteTint(Color.Red, Color.White, recursive: true).Execute(lamp.Transform, duration: 1, inDelay: 0);
        lamp.Halt(finish: false);
        WaitSeconds(4);
        AssertNear(Color.Red, Bulb.Color);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_lamp_that_was_hidden_for_a_while_blinks_on(bool isLit)
    {
        ActionSpriteTint lamp = AddLamp(isLit, LoopOptions.Yoyo);

        lamp.Execute();
        WaitSeconds(0.5f);
        lamp.GameObject.IsActiveSelf = false;
        WaitSeconds(5);
        lamp.GameObject.IsActiveSelf = true;
        WaitSeconds(1.1f); // the fade that began while the lamp was hidden ends
        RaisedEvents.Clear();
        WaitSeconds(2.1f);
        Assert.Equal(["execute", "revert"], RaisedEvents.Where(raised => raised is "execute" or "revert").Order());
    }

    [Fact]
    public void A_lamp_hidden_in_mid_fade_is_found_in_its_new_colour()
    {
        ActionSpriteTint lamp = AddLamp(isLit: true);

        lamp.Execute();
        WaitSeconds(0.5f);
        lamp.GameObject.IsActiveSelf = false;
        WaitSeconds(1);
        lamp.GameObject.IsActiveSelf = true;
        AssertNear(Color.Green, Bulb.Color);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_lamp_left_fading_ends_in_its_colour(bool restart)
    {
        ActionSpriteTint lamp = AddLamp(isLit: true);
        lamp.SetDuration(4);

        lamp.Execute();
        WaitSeconds(2);
        SaveAndReload(restart);
        Assert.InRange(Bulb.GetUnlitColor().R, 0.2f, 0.6f);

        WaitSeconds(4.2f);
        AssertNear(Color.Green, Bulb.GetUnlitColor());
    }

    private static SpriteRenderer Bulb => Find<SpriteRenderer>("Bulb");

    // Adds a lamp of three peach-coloured sprites, with an action that tints them.
    private ActionSpriteTint AddLamp(bool isLit, LoopOptions loop = LoopOptions.None)
    {
        ActionSpriteTint lamp = BuildProp<ActionSpriteTint>(it =>
        {
            foreach (string part in new string[] { "Foot", "Bulb", "Shade" })
                AddPeachSprite(new GameObject(part, it.Transform));
            if (isLit) it.GameObject.AddComponent<FlatLightReceiver>();
            it.tint.recursive = true;
            it.tint.loopOptions = loop;
            it.property = LinearTiming(seconds: 1);
        });
        RecordEvents(lamp.tint);
        return lamp;
    }
}
