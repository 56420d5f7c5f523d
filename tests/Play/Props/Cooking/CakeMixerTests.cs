using Content;
using Content.Cooking;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests of a machine that makes a cake of four staples (flour, egg, milk and butter) and one speciality, such as a strawberry, which
/// decides what cake it is. A bubble with a wish shows while the speciality is missing.
/// </summary>
public class CakeMixerTests() : PropTest(FurnishRoom)
{
    private const float MIXING_SECONDS = 4;

    private static readonly string[] _staples = ["flour", "egg", "glass-of-milk", "butter"];

    private static void FurnishRoom(Stage room)
    {
        room.AddCakeMixer(640, 640);
        room.AddToy(Icons.Frog, Stuff.Plush, 1240, 740, height: 60);
        foreach ((int i, Toy ingredient) in CakeMixers.NewStaples().Concat(CakeMixers.NewSpecialities()).Index())
            room.AddToy(ingredient, 100 + 120 * i, 740);
    }

    private static CorvelleThreeCakeMixer Mixer => Part<CorvelleThreeCakeMixer>("Door");

    private static List<Draggable> Cakes => All<Draggable>().FindAll(toy => toy.Name.StartsWith("cake", StringComparison.Ordinal));

    private static int LitLampCount => All<Transform>().Count(part => part.Name == "Lamp");

    [Fact]
    public void A_lamp_goes_on_for_each_thing_and_its_button_makes_the_cake_of_the_special_one_again_and_again()
    {
        // A new mixer has a strawberry. Without flour, its button makes no cake.
        Assert.False(IsShown("Cake mixer/Wish"));
        FillIn("egg", "glass-of-milk", "butter");
        Assert.Equal(3, LitLampCount);
        PressButton();
        Assert.Empty(Cakes);

        FillIn("flour");
        PressButton();
        Draggable first = Assert.Single(Cakes);
        Assert.StartsWith("cake-strawberry", first.Name);
        Assert.Equal(0, LitLampCount);
        Assert.Empty(Mixer.UnicIngredientsSocket.Elements);
        Assert.True(IsShown("Cake mixer/Wish"));

        // The strawberry grows back in the mixer, which ends the wish.
        WaitUntilIngredientsHaveGrownBack();
        Assert.False(IsShown("Cake mixer/Wish"));
        LeaveAndComeBack();
        Assert.Single(Mixer.UnicIngredientsSocket.Elements);

        // No other cake is made while the first one stands in the door.
        first = Assert.Single(Cakes);
        FillIn([.. _staples, "carrot"]);
        PressButton();
        Assert.Single(Cakes);
        Carry(first, 1150, 700);
        PressButton();
        Assert.StartsWith("cake-carrot", Assert.Single(Cakes, cake => cake != first).Name);
    }

    [Fact]
    public void What_belongs_in_no_cake_comes_out_of_the_bowl_again()
    {
        Hold(Toy("frog"), Here.Place.Point(640, 360)).Up(); // into the bowl
        WaitSeconds(0.5f);
        Assert.Equal("Refusal", Toy("frog").Transform.Parent!.Name); // the part of the bowl that takes such things, and throws them out
        Restart();
        WaitSeconds(2);
        Assert.StartsWith("Floor", Toy("frog").Transform.Parent!.Name);
    }

    [Fact]
    public void What_lies_below_the_dome_counts_and_not_what_was_carried_past_it()
    {
        Socket dome = Mixer.UnicIngredientsSocket;
        FillIn([.. _staples, "lemon"]);
        Assert.Equal(dome.Transform.X, Toy("lemon").draggableCollider.Bounds.Center.X, 0.05f);

        // The finger carries blueberries past the dome.
        Finger finger = Hold(Toy("blueberries"), dome.Transform.PositionXY);
        finger.MoveTo(Here.Place.Point(1150, 700)).Rest(frames: 4).Up();
        WaitSeconds(1);
        PressButton();
        Assert.StartsWith("cake-lemon", Assert.Single(Cakes).Name);
    }

    [Fact]
    public void While_it_mixes_it_takes_nothing_in_and_keeps_its_door_free_for_the_cake()
    {
        FillIn([.. _staples, "lemon"]);
        PressButton();
        Draggable first = Assert.Single(Cakes);
        Carry(first, 1150, 700);
        WaitUntilIngredientsHaveGrownBack();
        FillIn([.. _staples, "carrot"]);

        // While the second cake is mixed, the child tries to put the first one back into the door, and a strawberry into the bowl.
        PressButton(seconds: 0);
        Hold(first, Mixer.Transform.PositionXY).Up();
        FillIn("strawberry");
        WaitSeconds(MIXING_SECONDS);
        Assert.Equal(2, Cakes.Count);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("strawberry")));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Left_while_it_mixes_or_paused_then_it_has_the_one_cake_ready(bool isLeft)
    {
        FillIn([.. _staples, "chocolate-bar"]);
        PressButton(seconds: 1);
        Assert.Empty(Cakes);
        if (isLeft)
        {
            Restart();
        }
        else
        {
            Game.Pause();
            Game.Resume();
        }
        WaitSeconds(MIXING_SECONDS);
        Draggable cake = Assert.Single(Cakes);
        Assert.Equal(0, CountPlaying(Sounds.CastleKitchen.Mixing));

        // However long the cake stands there, it never disappears by itself.
        Carry(cake, 1150, 700);
        WaitSeconds(200);
        Assert.NotNull(Reach.FindTouchableSpot(cake));
    }

    private void FillIn(params string[] things)
    {
        foreach (string thing in things) Carry(Toy(thing), Here.Place.Point(640, 330)); // above the mixer's bowl
    }

    /// <summary>Waits until the ingredients of the last cake are there again.</summary>
    private void WaitUntilIngredientsHaveGrownBack() => WaitSeconds(Toy("egg").respawnInterval + 2);

    /// <summary>Presses the button that makes a cake, and waits.</summary>
    private void PressButton(float seconds = MIXING_SECONDS)
    {
        Tap("Cake mixer/mixer-button");
        WaitSeconds(seconds);
    }
}
