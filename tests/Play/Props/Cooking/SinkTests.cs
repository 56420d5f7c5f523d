using Content;
using Content.Cooking;
using Framework.Extensions;

namespace Play;

public class SinkTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        (Holder basin, _) = room.AddFurniture("Units", 683, 640).AddSink();
        basin.AddPlate(-50, isDirty: true);
        room.AddToy(Glassware.Glass, 300, 700);
        room.AddToy(Glassware.Jug, 450, 700).Holds(Drinks.BerryJuice, level: 0.5f);
        room.AddCup(Pictures.Kitchen.CupBlue, 1000);
    }

    private static LiquidItem WaterIn(string vessel) => Part<LiquidItem>(vessel);

    [Fact]
    public void The_tap_fills_a_glass_and_then_the_basin_which_drains_when_it_is_off()
    {
        Carry(Toy("Glass cup"), Part<Socket>("Under the tap"));
        Tap("Sink/Tap");
        WaitSeconds(1);
        Assert.InRange(WaterIn("Glass cup").Percent, 0.3f, 0.95f);
        Assert.Equal(0, WaterIn("Sink").Percent);

        WaitSeconds(3);
        Assert.Equal(1, WaterIn("Glass cup").Percent);
        Assert.True(WaterIn("Sink").Percent > 0);

        Tap("Sink/Tap");
        WaitSeconds(6);
        Assert.Equal(0, WaterIn("Sink").Percent);
    }

    [Fact]
    public void Its_water_cleans_the_dishes()
    {
        Assert.True(IsShown("plate-dirty"));
        Tap("Sink/Tap");
        WaitSeconds(0.5f);
        Assert.False(IsShown("plate-dirty"));
    }

    [Fact]
    public void Left_running_into_a_glass_it_runs_on_and_still_has_its_water_when_the_glass_is_taken()
    {
        Carry(Toy("Glass cup"), Part<Socket>("Under the tap"));
        Tap("Sink/Tap");
        WaitSeconds(0.5f);
        LeaveAndComeBack();
        WaitSeconds(3);
        Assert.Equal(1, WaterIn("Glass cup").Percent);

        Carry(Toy("Glass cup"), 300, 700);
        Assert.Same(Part<Sink>("Sink").Transform, Part<Sink>("Sink").psEntity!.Transform.Parent); // the stream belongs to the sink again
        Assert.Equal(1, CountPlaying(Sounds.Water.Running));

        Tap("Sink/Tap");
        LeaveAndComeBack();
        WaitSeconds(5);
        Assert.Equal(0, CountPlaying(Sounds.Water.Running));
        Assert.Equal(0, WaterIn("Sink").Percent);
    }

    [Fact]
    public void While_the_tap_runs_the_basin_stays_full_also_after_a_glass_was_held_over_it()
    {
        Tap("Sink/Tap");
        WaitSeconds(5);
        Hold(Toy("Glass cup"), Part<Socket>("Sink/Mouth").Transform.PositionXY + new Vector2(0, 0.7f))
            .MoveTo(Board.Point(1000, 300), frames: 5).Up();
        WaitSeconds(5);
        Assert.Equal(1, WaterIn("Sink").Percent);
    }

    [Fact]
    public void What_is_poured_into_the_basin_runs_off()
    {
        Finger finger = Hold(Toy("Jug"), Part<Socket>("Sink/Mouth").Transform.PositionXY + new Vector2(0, 0.7f)).Rest(frames: 50);
        Assert.True(WaterIn("Sink").Percent > 0.05f);
        Assert.True(WaterIn("Sink").GetColor().R > 0.8f); // the red of the berry juice

        finger.MoveTo(Board.Point(1000, 300)).Up();
        WaitSeconds(6);
        Assert.Equal(0, WaterIn("Sink").Percent);
    }
}
