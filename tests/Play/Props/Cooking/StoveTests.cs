using Content;
using Content.Cooking;
using Framework.Extensions;

namespace Play;

public class StoveTests() : PropTest(FurnishRoom)
{
    private const int LEFT = 0; // the indexes of the rings, and of their knobs
    private const int RIGHT = 1;

    private static Socket[] Rings => [.. All<Stove>().Select(ring => ring.stoveSocket!)];

    private static void FurnishRoom(Stage room)
    {
        (_, Holder right, _) = room.AddStove(683, 620);
        right.AddToy(Cookware.Pan).Inside.AddToy(Meats.FriedEgg);
        room.AddToy(Kettles.Kettle, 300, 720).Holds(Drinks.Water);
        room.AddToy(Kettles.Kettle, 460, 720).Named("Empty kettle");
        room.AddToy(Glassware.Mug, 1100, 720);
        room.AddToy(Foods.Carrot, 1200, 720);
    }

    [Fact]
    public void A_pan_tilts_only_while_it_is_held_over_the_flames()
    {
        Transform picture = PictureOf("Pan");
        Vector2 overTheRing = Rings[RIGHT].Transform.PositionXY + new Vector2(0, 0.5f);
        Hold(Toy("Pan"), overTheRing).Rest(frames: 30).Up();
        Assert.Equal(0, TiltOf(picture), tolerance: 0.5f);

        TurnKnob(RIGHT);
        Finger finger = Hold(Toy("Pan"), overTheRing).Rest(frames: 30);
        Assert.Equal(12, TiltOf(picture), tolerance: 0.5f);

        finger.MoveTo(Board.Point(1000, 720)).Rest(frames: 8).Up();
        WaitSeconds(1);
        Assert.Equal(0, TiltOf(picture), tolerance: 0.5f);
    }

    [Fact]
    public void What_is_let_go_above_a_pan_on_the_stove_falls_into_it()
    {
        Carry(Toy("carrot"), Toy("Pan").Transform.PositionXY + new Vector2(0, 1.4f));
        WaitSeconds(1);
        Assert.True(Toy("carrot").IsChildOf(Toy("Pan")));
    }

    [Fact]
    public void An_egg_cooks_while_the_ring_is_lit_and_goes_on_when_the_child_comes_back()
    {
        TurnKnob(RIGHT);
        WaitSeconds(1);
        LeaveAndComeBack();
        Assert.False(Egg().isCooked);
        Assert.Equal(1, CountPlaying(Sounds.Kitchen.Sizzle));
        WaitSeconds(4.5f);
        Assert.True(Egg().isCooked);
        Assert.False(Egg().isBurned);

        TurnKnob(RIGHT); // turns it off
        WaitSeconds(5);
        Assert.False(Egg().isBurned);
        Assert.Equal(0, CountPlaying(Sounds.Kitchen.Sizzle));

        static FoodItem Egg() => Toy("egg-raw").GameObject.GetRequiredComponent<FoodItem>();
    }

    [Theory]
    [InlineData("Kettle", 1)]
    [InlineData("Empty kettle", 0)]
    public void A_kettle_steams_and_if_there_is_water_in_it_whistles_until_it_is_taken_off(string name, int whistles)
    {
        TurnKnob(LEFT);
        Carry(Toy(name), Rings[LEFT]);
        WaitSeconds(1);
        Assert.False(Steams());
        Assert.Equal(0, CountPlaying(Sounds.Appliance.Whistle));
        WaitSeconds(2);
        Assert.True(Steams());
        Assert.Equal(whistles, CountPlaying(Sounds.Appliance.Whistle));

        Carry(Toy(name), 1000, 720);
        Assert.True(Steams());
        LeaveAndComeBack(); // while the kettle cools down
        Assert.False(Steams());
        Assert.Equal(0, CountPlaying(Sounds.Appliance.Whistle));

        bool Steams() => Part<ParticleSystemEntity>($"{name}/Steam").IsEmitting;
    }

    [Fact]
    public void A_kettle_that_moves_to_the_other_ring_whistles_on_until_that_goes_out()
    {
        TurnKnob(LEFT);
        TurnKnob(RIGHT);
        Carry(Toy("Pan"), 1000, 720);
        Carry(Toy("Kettle"), Rings[LEFT]);
        WaitSeconds(3);
        Carry(Toy("Kettle"), Rings[RIGHT]);
        WaitSeconds(6);
        Assert.Equal(1, CountPlaying(Sounds.Appliance.Whistle));

        Restart();
        WaitSeconds(4);
        Assert.Equal(1, CountPlaying(Sounds.Appliance.Whistle));
        TurnKnob(RIGHT); // turns it off
        WaitSeconds(6);
        Assert.Equal(0, CountPlaying(Sounds.Appliance.Whistle));
    }

    [Fact]
    public void A_kettle_let_go_over_a_pan_whistles_in_there_until_it_is_taken_out()
    {
        TurnKnob(RIGHT);
        Carry(Toy("Kettle"), Rings[RIGHT]);
        Assert.Contains("/Pan/", Toy("Kettle").Transform.Path);
        WaitSeconds(3);
        Assert.Equal(1, CountPlaying(Sounds.Appliance.Whistle));
        Carry(Toy("Kettle"), 1000, 720);
        WaitSeconds(5);
        Assert.Equal(0, CountPlaying(Sounds.Appliance.Whistle));
    }

    [Fact]
    public void A_kettle_pours_to_the_side_of_its_spout()
    {
        LiquidItem mug = Toy("Mug cup").GameObject.GetRequiredComponent<LiquidItem>();
        Finger finger = Hold(Toy("Kettle"), mug.Transform.PositionXY + new Vector2(0, 0.9f)).Rest(frames: 25);

        Assert.True(mug.Percent > 0);
        Assert.True(TiltOf(PictureOf("Kettle")) < -60);
        finger.Up();
    }

    private void TurnKnob(int ring) => Tap(All<Clickable>().Where(knob => knob.Name == "knob-off").ElementAt(ring));
}
