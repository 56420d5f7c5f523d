using Content;
using Content.Cooking;
using Framework.Extensions;
using JuiceTap = Framework.Extensions.CorvelleLiquidPouringMachineHover.JuiceTap;

namespace Play;

public class FruitTapTests() : PropTest(FurnishRoom)
{
    private static JuiceTap[] Taps => All<CorvelleLiquidPouringMachineHover>()[0].juiceTaps;

    private static LiquidItem MugBelow(int tap) => Taps[tap].socket!.GetComponentBelow<LiquidItem>()!;

    private static void FurnishRoom(Stage room) => room.AddJuiceTaps(683, 604);

    [Fact]
    public void A_mug_that_stands_below_is_filled_and_then_the_tap_stops()
    {
        Tap(Taps[1].clickable!);
        WaitSeconds(1);
        Assert.InRange(MugBelow(1).Percent, 0.2f, 0.6f);
        Assert.Equal(1, CountPlaying(Sounds.Water.Pouring));
        WaitSeconds(2);
        Assert.Equal(1, MugBelow(1).Percent);
        Assert.False(Taps[1].isOn);
        Assert.True(Maths.Approximately(Taps[1].color, MugBelow(1).GetColor()));
        Assert.Equal(0, MugBelow(0).Percent);
    }

    [Fact]
    public void A_mug_is_filled_in_the_hand_while_it_is_held_below()
    {
        LiquidItem mug = MugBelow(0);
        ParticleSystemEntity stream = Taps[0].particleSystem!;
        Vector2 home = stream.Transform.PositionXY;
        Vector2 belowTap = Taps[0].socket!.Transform.PositionXY;
        Vector2 awayFromTap = belowTap - new Vector2(0, 2.5f);
        Finger finger = Hold(mug.GetRequiredComponent<Draggable>(), awayFromTap).Rest(frames: 8);
        Tap(Taps[0].clickable!);
        WaitSeconds(1);
        Assert.Equal(0, mug.Percent);
        Assert.Equal(1, CountPlaying(Sounds.Water.Running));

        finger.MoveTo(belowTap + new Vector2(0.1f, 0.2f)).Rest(frames: 15);
        float filled = mug.Percent;
        Assert.True(filled > 0);
        Assert.True(stream.IsChildOf(mug));
        Assert.Equal(home, stream.Transform.PositionXY);

        finger.MoveTo(awayFromTap).Rest(frames: 8);
        filled = mug.Percent;
        finger.Rest(frames: 15).Up();
        Assert.Equal(filled, mug.Percent);
        Assert.False(stream.IsChildOf(mug));
        Assert.Equal(home, stream.Transform.PositionXY);
    }

    [Fact]
    public void A_running_tap_runs_its_whole_time_after_a_load_and_stops_at_the_next_touch()
    {
        Carry(MugBelow(2).GetRequiredComponent<Draggable>(), 300, 720);
        Tap(Taps[2].clickable!);
        WaitSeconds(4);
        LeaveAndComeBack();
        WaitSeconds(4);
        Assert.True(Taps[2].isOn);
        Tap(Taps[2].clickable!);
        Assert.False(Taps[2].isOn);
        AssertStaysSilent(Sounds.Water.Running, 1);
    }
}
