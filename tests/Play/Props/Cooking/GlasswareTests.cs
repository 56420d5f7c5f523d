using Content;
using Content.Cooking;
using Content.Household;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests of drinks and what holds them. A vessel that is held over another pours its drink into that. A person to whose mouth a cup is held
/// drinks from it.
/// </summary>
public class GlasswareTests() : PropTest(FurnishRoom)
{
    private const float TABLE_X = 683; // pixels. The positions of all vessels on the table count from here
    private const float BLUE_CUP_X = 430; // pixels from TABLE_X

    /// <summary>Where a bottle is held to pour it into a glass or a cup, in units from the glass.</summary>
    private static readonly Vector2 _overGlass = new(0, 0.8f);

    private static void FurnishRoom(Stage room)
    {
        Surface table = room.AddFurniture("Table", TABLE_X, 640).AddShelf(-600, 600, -100);
        table.AddToy(Glassware.Jug, -380).Holds(Drinks.BerryJuice, level: 1);
        table.AddToy(Glassware.Glass, -200).Holds(Drinks.Milk, level: 0.5f);
        table.AddToy(Glassware.Glass, -120);
        table.AddCup(Pictures.Kitchen.CupGreen, -500);
        table.AddToy(Glassware.Mug, 0).Holds(Drinks.Cocoa);
        table.AddToy(Glassware.Bottle, 120).Holds(Drinks.AppleJuice).NeverRunsOut();
        table.AddToy(Glassware.MilkCarton, 240).Holds(Drinks.Milk).NeverRunsOut();
        table.AddToy(Icons.Teapot, Stuff.China, 350, height: 56).Holds(Drinks.Tea);
        table.AddCup(Pictures.Kitchen.CupBlue, BLUE_CUP_X).Holds(Drinks.Tea);
        table.AddToy(Beverages.HotBeverage, -585);
        table.AddToy(Beverages.CupWithStraw, -270);
        room.AddPerson(Cast.Mum, 1220, 740);
        room.AddToy(Cookware.Pot, 200, 740);
        room.AddToy(Buckets.Bucket, 900, 740);
    }

    private static LiquidItem DrinkIn(string vessel) => Part<LiquidItem>(vessel);

    [Fact]
    public void A_jug_is_poured_into_a_glass_of_milk_until_that_is_full_and_then_into_the_next()
    {
        LiquidItem jug = DrinkIn("Jug");
        List<LiquidItem> glasses = All<LiquidItem>().FindAll(drink => drink.Name == "Glass cup");
        LiquidItem firstGlass = glasses[0]; // is half full of milk
        LiquidItem secondGlass = glasses[1]; // is empty

        // The juice mixes with the milk.
        Finger finger = PourJugIntoFirstGlass();
        Assert.InRange(firstGlass.Percent, 0.55f, 0.95f);
        Assert.InRange(firstGlass.GetColor().G, Drinks.BerryJuice.G + 0.05f, 0.95f);
        Assert.Equal(1, CountPlaying(Sounds.Water.Pouring));

        // The finger rests until the first glass is full, and then carries the jug to the second.
        finger.Rest(frames: 30);
        Vector2 grip = finger.WorldPoint - jug.Transform.PositionXY; // where the finger holds the jug
        finger.MoveTo(secondGlass.Transform.PositionXY + _overGlass + grip).Rest(frames: 60).Up();
        WaitSeconds(1);
        Assert.Equal(1, firstGlass.Percent);
        Assert.Equal(1, secondGlass.Percent);
        Assert.Equal(0.5f, jug.Amount, 0.15f);
        Assert.Equal(0, TiltOf(PictureOf("Jug")));
        Assert.Equal(0, CountPlaying(Sounds.Water.Pouring));
    }

    [Theory, InlineData("Mug cup"), InlineData("cup-blue"), InlineData("hot-beverage")]
    public void A_drink_that_is_served_leaves_room_for_more(string cup)
    {
        float served = DrinkIn(cup).Percent;
        Hold(Toy("Bottle"), DrinkIn(cup).Transform.PositionXY + _overGlass).Rest(frames: 30);
        Assert.InRange(DrinkIn(cup).Percent, served + 0.05f, 1);
    }

    /// <param name="x">Where the bottle is let go, in pixels from the middle of the table.</param>
    /// <param name="level">How full the cup is then, which is served with a level of 0.6.</param>
    [Theory]
    [InlineData(BLUE_CUP_X, 520, 1)] // over the cup
    [InlineData(BLUE_CUP_X + 52, 480, 0.6f)] // beside the cup
    public void All_that_it_holds_runs_from_a_bottle_that_is_let_go_over_a_cup_at_once(float x, float y, float level)
    {
        Drag(Toy("Bottle").draggableCollider.Bounds.Center.XY(), Board.Point(TABLE_X + x, y), frames: 4);
        WaitSeconds(1);
        Assert.Equal(level, DrinkIn("cup-blue").Percent, 0.01f);
    }

    [Theory, InlineData("Pot"), InlineData("Bucket")]
    public void It_runs_into_a_pot_or_a_bucket_too_though_that_takes_the_bottle_in_and_that_grows_back_empty(string pot)
    {
        Vector2 rim = new(Toy(pot).Transform.X, Toy(pot).draggableCollider.Bounds.Max.Y);
        Drag(Toy("Bottle").draggableCollider.Bounds.Center.XY(), rim, frames: 6);
        WaitSeconds(1);
        Assert.Equal(1, DrinkIn($"{pot}/Drink").Percent);

        // The pot is thrown away, and comes back within half a minute.
        Toy("Bottle").DestroyMe();
        Toy(pot).DestroyMe();
        WaitSeconds(32);
        Assert.Equal(0, DrinkIn($"{pot}/Drink").Percent);
    }

    [Fact]
    public void It_runs_into_a_pot_even_if_the_bottle_is_let_go_high_above_that()
    {
        const float X = 1213; // pixels: the free end of the table

        RemoveEverybody();
        Carry(Toy("Pot"), Board.Point(X, 480)); // onto the table
        Carry(Toy("Bottle"), Board.Point(X, 150));
        Assert.Equal(1, DrinkIn("Pot/Drink").Percent);
    }

    [Fact]
    public void An_empty_cup_that_is_let_go_over_a_jug_is_dipped_into_it()
    {
        Drag(Toy("cup-green").draggableCollider.Bounds.Center.XY(), Toy("Jug").draggableCollider.Bounds.Center.XY(), frames: 6);
        WaitSeconds(1);
        Assert.Equal(1, DrinkIn("cup-green").Percent);
        Assert.Equal(0.75f, DrinkIn("Jug").Percent, tolerance: 0.01f);
    }

    [Theory, InlineData("Mug cup", 1), InlineData("teapot", 1), InlineData("cup-with-straw", -1)]
    public void At_a_mouth_each_tilts_to_the_side_of_its_rim_its_spout_or_its_straw(string vessel, int side)
    {
        Finger finger = Hold(Toy(vessel), Part<Socket>("Mum/Mouth Socket").Transform.PositionXY).Rest(frames: 10);
        Assert.Equal(side, MathF.Sign(TiltOf(PictureOf(vessel))));
        finger.Up();
    }

    [Fact]
    public void Somebody_goes_on_drinking_when_their_mug_leaves_a_full_jug()
    {
        Vector2 jugMouth = DrinkIn("Jug").GetComponentBelow<Socket>()!.Transform.PositionXY;
        Vector2 mouth = Part<Socket>("Mum/Mouth Socket").Transform.PositionXY;
        Finger finger = Hold(Toy("Mug cup"), jugMouth).Rest(frames: 5);

        // Mug and jug come to the mouth together, and then the jug is taken away.
        Toy("Jug").Transform.PositionXY += mouth - jugMouth;
        finger.MoveTo(mouth, frames: 1).Rest(frames: 3);
        Toy("Jug").Transform.PositionXY += jugMouth - mouth;
        finger.Rest(frames: 3);
        Assert.True(DrinkIn("Mug cup").isDrinking);
        Assert.Equal(1, CountPlaying(Sounds.Food.Slurp));
        finger.Up();
    }

    [Fact]
    public void A_cup_from_somebodys_hand_comes_to_their_lips_with_its_straw()
    {
        Draggable cup = Toy("cup-with-straw");
        CharacterController mum = Person("Mum");
        Carry(cup, mum.socketData.handLeft!);
        Assert.True(cup.IsChildOf(mum));

        Vector2 mouth = mum.socketData.mouth!.Transform.PositionXY;
        Finger finger = FingerDown(cup.draggableCollider.Bounds.Center.XY()).MoveTo(mouth, frames: 6).Rest(frames: 20);
        Assert.True(PictureOf("cup-with-straw").LocalPosition.XY().Length() > 0.1f, "It is drawn where the finger is.");
        finger.Up();
    }

    [Fact]
    public void Each_pause_in_the_middle_of_a_pour_leaves_an_upright_jug_with_its_own_stream()
    {
        for (int pause = 0; pause < 2; pause++)
        {
            PourJugIntoFirstGlass();
            Game.Pause();
            Transform picture = PictureOf("Jug");
            Assert.Equal(0, TiltOf(picture));
            Assert.Equal(Vector3.Zero, picture.LocalPosition);
            Assert.Same(picture, DrinkIn("Jug").pouringParticleEntity!.Transform.Parent);
            Game.Resume();
            WaitSeconds(1);
        }
        Assert.Equal(0, CountPlaying(Sounds.Water.Pouring));
        LeaveAndComeBack();
        Assert.InRange(DrinkIn("Jug").Percent, 0.1f, 0.95f);
    }

    [Fact]
    public void A_jug_that_is_left_while_it_fills_a_glass_still_shows_the_surface_of_its_drink()
    {
        Vector2 glass = DrinkIn("Glass cup").Transform.PositionXY;
        Drag(Toy("Jug").draggableCollider.Bounds.Center.XY(), glass + _overGlass, frames: 4);
        Tick(2);
        LeaveAndComeBack();
        Assert.Equal(1, DrinkIn("Glass cup").Percent);
        Assert.True(DrinkIn("Jug").liquidModuleTransform!.target!.GetChild(0).GameObject.IsActiveSelf);
    }

    [Fact]
    public void A_mouth_empties_a_mug_and_a_supply_is_full_again_once_it_is_put_down()
    {
        Vector2 mouth = Part<Socket>("Mum/Mouth Socket").Transform.PositionXY;
        Finger finger = Hold(Toy("Mug cup"), mouth).Rest(frames: 45);
        Assert.Equal(0, DrinkIn("Mug cup").Percent);
        finger.MoveTo(Board.Point(1000, 300)).Up();

        // The carton is a supply, which fills up as soon as nobody holds it.
        finger = Hold(Toy("Milk carton"), mouth).Rest(frames: 45);
        Assert.InRange(DrinkIn("Milk carton").Percent, 0.1f, 0.9f);
        finger.MoveTo(Board.Point(900, 300)).Up();
        WaitSeconds(4);
        Assert.Equal(1, DrinkIn("Milk carton").Percent);
    }

    /// <summary>Holds the jug of juice over the first glass for a moment, which doesn't fill the glass yet.</summary>
    private Finger PourJugIntoFirstGlass() =>
        Hold(Toy("Jug"), DrinkIn("Glass cup").Transform.PositionXY + _overGlass).Rest(frames: 18);
}
