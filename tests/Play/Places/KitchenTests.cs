using Content;
using Framework.Extensions;

namespace Play;

public class KitchenTests() : PlaceTest(Kitchen.Definition)
{
    /// <summary>The mouth of the chute that leads up to the bathroom.</summary>
    private static Vector2 Chute => Board.Point(3580, 380);

    private static Draggable Apple => Toy("red-apple");

    [Fact]
    public void A_drawer_shuts_when_the_one_below_it_opens()
    {
        RemoveEverybody();
        Tap("unit-upper-drawer-closed");
        WaitSeconds(1);
        Assert.False(IsShown("unit-upper-drawer-closed"));

        Tap("unit-lower-drawer-closed");

        Assert.True(IsShown("unit-upper-drawer-closed"));
        Assert.False(IsShown("unit-lower-drawer-closed"));
    }

    [Fact]
    public void A_plate_stands_in_the_nearest_free_slot_of_either_rack_and_hangs_on_no_cup_hook()
    {
        Draggable plate = Toy("Rack shelf/Plate");
        Socket hook = Part<Socket>("Cup hooks/Hook");
        Carry(Toy("Cup hooks/cup-coral"), 1600, 700);
        Carry(plate, hook);
        Assert.Equal(0, hook.Count);

        Carry(plate, 1709, 390);
        Assert.Contains("Worktop/Plate rack", plate.Transform.Path);
        Assert.Equal(["Standing"], plate.Transform.GetChild(0).Children
            .Where(look => look.Name is "Flat" or "Standing" && look.GameObject.IsActiveSelf).Select(look => look.Name));
        Assert.Equal(17.06f, plate.Transform.X, 0.02f); // the slot nearest to where the plate was let go

        Carry(plate, 2019, 80);
        Assert.Contains("Rack shelf/Plate rack", plate.Transform.Path);
    }

    [Fact]
    public void A_cup_hangs_tilted_and_smaller_and_is_itself_again_off_its_hook()
    {
        Draggable cup = Toy("Cup hooks/cup-coral");
        Socket hook = Part<Socket>("Cup hooks/Hook");
        Carry(cup, 1600, 700);
        Assert.Equal(0, MathF.Round(cup.Transform.Angle));
        Assert.Equal(1, cup.Transform.LocalScale.X);

        Carry(cup, hook);
        LeaveAndComeBack();

        cup = Toy("Cup hooks/cup-coral");
        Assert.Equal(64, cup.Transform.Angle, 0.5f);
        Assert.Equal(0.9f, cup.Transform.LocalScale.X, 0.01f);
        Carry(cup, 1600, 700);
        Assert.Equal(0, MathF.Round(cup.Transform.Angle));
        Assert.Equal(1, cup.Transform.LocalScale.X);
    }

    [Fact]
    public void What_is_put_half_into_the_fridge_stands_inside_on_its_shelf()
    {
        Tap("fridge-lower-closed");
        Carry(Toy("Fridge/Milk carton"), 700, 700);

        Carry(Apple, 302, 370); // over the edge of the open fridge, a little above a shelf

        Assert.Contains("Fridge/Cooler", Apple.Transform.Path);
        Assert.True(Apple.GetCollider()!.Bounds.Min.X >= 2.96f); // the inner side of the fridge's wall
        Assert.Equal(Board.Point(0, 390).Y, Apple.Transform.Y, 0.03f); // on the shelf
    }

    [Fact]
    public void The_pile_takes_a_fourth_plate_and_refuses_a_fifth()
    {
        Draggable lowest = Toy("Counter/Plate");
        Assert.Equal(3, CountPlates());

        AddAPlate();
        Assert.Equal(4, CountPlates());

        AddAPlate();
        Assert.Equal(4, CountPlates());

        void AddAPlate() => Carry(Toy("Worktop/Plate"), lowest.Transform.PositionXY + new Vector2(0, 0.4f));
        int CountPlates() => lowest.GetComponentsBelow<Draggable>().Count;
    }

    [Fact]
    public void Both_cups_on_the_tray_tilt_at_the_cooks_mouth()
    {
        Draggable tray = Toy("Tray");
        Carry(tray, 2900, 740);
        Finger finger = Hold(tray, Part<Socket>("Cook/Mouth Socket").Transform.PositionXY).Rest(frames: 20);
        Assert.All(Tilts(), tilt => Assert.Equal(38, tilt, 1f));

        finger.MoveTo(Board.Point(2950, 740)).Rest(frames: 20);
        Assert.All(Tilts(), tilt => Assert.Equal(0, tilt, 1f));

        float[] Tilts() => [TiltOf(PictureOf("Tray/cup-coral")), TiltOf(PictureOf("Tray/cup-green"))];
    }

    [Fact]
    public void The_baguette_stands_up_in_the_bag()
    {
        Carry(Toy("baguette"), Part<Socket>("Grocery bag/Inside").Transform.PositionXY + new Vector2(0, 0.6f));

        Assert.Contains("Grocery bag", Toy("baguette").Transform.Path);
        Assert.Equal(90, MathF.Abs(TiltOf(Toy("baguette"))), 1f);
    }

    [Theory]
    [InlineData("Cup dispenser", "paper-cup")]
    [InlineData("Sweet jar", "sweet-")]
    [InlineData("Tissue box", "tissue")]
    public void A_press_on_a_supply_puts_one_into_the_finger(string supply, string handedOut)
    {
        Finger finger = Press(Part<Clickable>(supply)).Rest(frames: 3);

        finger.MoveTo(Board.Point(2900, 500)).Rest(frames: 3).MoveTo(Board.Point(2900, 700)).Rest(frames: 8).Up();
        WaitSeconds(1);

        Assert.Contains("Ground", Assert.Single(All<Draggable>(), toy => toy.Name.Contains(handedOut)).Transform.Path);
    }

    [Theory]
    [InlineData("Cookie tray/Refill")]
    [InlineData("Order rail/Queue")]
    public void When_one_is_taken_the_next_comes(string path)
    {
        Transform supply = Part<Transform>(path);
        Draggable first = Shown();
        Carry(first, 2900, 720);
        WaitSeconds(4);

        Assert.NotSame(first, Shown());

        // The others of the supply are still shrunk.
        Draggable Shown() => Assert.Single(supply.GetComponentsBelow<Draggable>(), toy => toy.Transform.LocalScale.X > 0.5f);
    }

    [Fact]
    public void The_fruit_comes_along_in_its_bowl()
    {
        Carry(Toy("Fruit bowl"), 1600, 720);
        Restart();

        Assert.Contains("Fruit bowl", Apple.Transform.Path);
        Assert.Equal(16, Apple.Transform.X, 0.3f);
    }

    [Fact]
    public void The_sponge_cleans_the_dirty_plate_and_ketchup_soils_it_again()
    {
        Vector2 abovePlate = Toy("Dirty plate").Transform.PositionXY + new Vector2(0, 0.2f);

        Hold(Toy("Sponge"), abovePlate).MoveTo(Board.Point(900, 740)).Rest(frames: 8).Up();
        Assert.False(IsShown("Dirty plate/plate-dirty"));
        Assert.True(IsShown("Sponge/sponge-soapy"));

        Hold(Toy("sauce-ketchup"), abovePlate).Rest(frames: 30);
        Assert.True(IsShown("Dirty plate/plate-dirty"));
    }

    [Fact]
    public void A_sweet_that_is_eaten_is_in_its_jar_again()
    {
        Socket jar = Part<Socket>("Sweet jar/Inside");
        Finger finger = Press(Part<Clickable>("Sweet jar"));
        Vector2 mouth = Part<Socket>("Cook/Mouth Socket").Transform.PositionXY;
        LookAt(mouth);
        finger.MoveTo(mouth);
        WaitSeconds(2.5f);
        Assert.Equal(5, jar.Count);

        finger.Up();
        WaitUntil(() => jar.Count == 6);
    }

    [Fact]
    public void An_apple_that_is_eaten_in_another_room_is_whole_and_in_its_bowl_again()
    {
        Carry(Apple, Chute);
        Enter(Bathroom.Definition);
        WaitSeconds(2);
        Hold(Apple, All<CharacterController>().First().socketData.mouth!.Transform.PositionXY);
        WaitSeconds(2.2f);
        Assert.False(Apple.GameObject.IsActiveSelf);

        Enter(Kitchen.Definition);
        WaitUntil(() => Apple.GameObject.IsActiveSelf);
        Assert.Contains("Fruit bowl", Apple.Transform.Path);
        Assert.True(Apple.GetRequiredComponent<FoodItem>().IsFull);
    }

    [Fact]
    public void A_bowl_goes_up_the_chute_with_its_fruit()
    {
        Carry(Toy("Fruit bowl"), Chute);
        Enter(Bathroom.Definition);
        WaitSeconds(2);

        Assert.Matches("Parcel basket.*Fruit bowl", Apple.Transform.Path);
        Carry(Apple, 2400, 720);
        Assert.DoesNotContain("Fruit bowl", Apple.Transform.Path);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_goes_up_the_chute_lies_in_the_bathrooms_basket_once(bool restartsAtOnce)
    {
        Hold(Toy("Bone"), Chute).Up();
        Tick(2);
        if (restartsAtOnce) Restart();
        Assert.DoesNotContain(All<Draggable>(), toy => toy.Name == "Bone");

        Enter(Bathroom.Definition);
        WaitSeconds(2);
        Assert.Contains("Parcel basket", Toy("Bone").Transform.Path);

        Restart();
        Assert.Single(All<Draggable>(), toy => toy.Name == "Bone");
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_dog_may_hide_in_the_microwave_and_is_out_before_that_starts(bool isShut)
    {
        Socket dish = Part<MicrowaveOven>("Microwave").socket;
        Tap("Microwave/Door/microwave-door-1");
        Carry(Toy("Dog"), dish);
        if (isShut) Tap("Microwave/Door/microwave-door-3");
        WaitSeconds(1);
        Assert.Equal(1, dish.Count);

        Tap("Microwave/Start");
        WaitSeconds(1);
        Assert.Equal(0, dish.Count);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Dog")));
    }

    [Fact]
    public void A_pot_in_which_the_dog_hides_is_not_baked()
    {
        Socket inside = Part<Oven>("Stove/Oven").ovenSocket;
        Carry(Toy("Dog"), Toy("Drum pot").Transform.PositionXY + new Vector2(0, 0.4f));
        Assert.True(Toy("Dog").IsChildOf(Toy("Drum pot")));
        Carry(Toy("Drum pot"), inside);
        Tap("Stove/Oven/Door/oven-door-3");
        WaitSeconds(1);
        Assert.Equal(0, inside.Count);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("Drum pot")));
    }
}
