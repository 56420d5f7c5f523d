using Content;
using Content.Household;
using Content.Music;
using Content.Shops;
using Framework.Extensions;
using static Content.Pictures.Kitchen;

namespace Play;

/// <summary>What toys and furniture are built to do, as they come back from a room's file.</summary>
public class ToyBuilderTests : PropTest
{
    private const float TOP = 400; // pixels: the y of the bench's top

    private static readonly KeyTag _kind = new() { Name = "Kind" };

    private static ToyKind Bag => new(GroceryBagClosed, Stuff.Paper)
    {
        Name = "Bag",
        SetUp = toy => toy.BecomesBag(GroceryBagOpenBack, GroceryBagOpenFront, bottom: -10),
    };

    [Fact]
    public void A_glove_shows_on_the_other_hand_of_its_wearer_and_on_nobody_else()
    {
        Furnish(room =>
        {
            room.AddPerson(Cast.Dad, 600, 700);
            room.AddPerson(Cast.Mila, 900, 700);
        });
        SocketTag[] hands = [SocketTagValues.CHARACTER_GLOVE_LEFT!, SocketTagValues.CHARACTER_GLOVE_RIGHT!];
        Socket hand = All<Socket>().First(socket => socket.HasTag(hands[0]));
        Gloves glove = Authoring.Build(() => Content.Toy.FromPicture(Spoon, Stuff.Cloth).FitsInto(hands).Root.Add<Gloves>());
        glove.cloneSockets = hands;

        // The glove looks for the other hand below the object that is so many levels above this one. This is the root of the room, so it
        // finds the hands of everybody.
        int levelsToRoot = hand.Transform.Path.Count('/');
        glove.nthSocketParent = levelsToRoot;

        hand.HoldMe(glove.GameObject);

        CharacterBase wearer = hand.GetComponentAbove<CharacterBase>()!;
        Assert.Equal([wearer, wearer], All<Gloves>().Select(each => each.GetComponentAbove<CharacterBase>()));
    }

    [Fact]
    public void A_plate_goes_on_the_pile()
    {
        FurnishBench((_, top) =>
        {
            top.AddPile(3, _ => Content.Toy.FromPicture(PlateClean, Stuff.China).Piles(_kind, 12), 300);
            top.AddToy(PlateClean, Stuff.China, 600).Named("Last").Piles(_kind, 12);
        });
        Carry(Toy("Last"), 300, TOP - 50);
        Assert.Equal(3 + 1, Part<DraggableStackable>("Last").ItemsInStackFromTop().Count);
    }

    /// <param name="footY">The y at which the foot of the bear is let go.</param>
    /// <param name="boardY">The y of the board on which the bear stands afterwards.</param>
    [Theory]
    [InlineData(TOP, TOP)] // set down on the bench
    [InlineData(TOP - 30, TOP - 80)] // held before the upper board
    public void A_bear_that_reaches_up_to_the_next_board_stands_where_it_is_set_down_or_held_before(float footY, float boardY)
    {
        FurnishBench((bench, top) =>
        {
            bench.AddShelf(500, 900, TOP - 80);
            top.AddToy(Icons.TeddyBear, Stuff.Plush, 300, height: 120).Named("Bear");
        });
        Carry(Toy("Bear"), 700, footY);
        Assert.Equal(Board.Point(0, boardY).Y, Toy("Bear").GetLowestPoint, tolerance: 0.02f);
    }

    [Fact]
    public void A_bear_that_is_held_before_a_board_lands_there_too_when_the_game_takes_the_finger_away()
    {
        FurnishBench((bench, top) =>
        {
            bench.AddGroup("Upper").AddShelf(500, 900, TOP - 80);
            top.AddToy(Icons.TeddyBear, Stuff.Plush, 300, height: 120).Named("Bear");
        });
        Hold(Toy("Bear"), Board.Point(700, TOP - 30)); // before the upper board
        ManagerRunner.Find<InputManager>()!.DropInput(Toy("Bear"));
        WaitSeconds(1);
        Assert.EndsWith("Upper/Shelf", Toy("Bear").Transform.Parent!.Path);
    }

    [Fact]
    public void A_bear_held_by_its_head_goes_onto_the_board_that_the_finger_points_at()
    {
        FurnishBench((bench, top) =>
        {
            bench.AddGroup("Upper").AddShelf(500, 900, TOP - 130);
            top.AddToy(Icons.TeddyBear, Stuff.Plush, 300, height: 120).Named("Bear");
        });
        Vector2 head = Board.Point(300, TOP - 100);
        Vector2 upperBoard = Board.Point(700, TOP - 130);
        FingerDown(head).MoveTo(upperBoard, frames: 8).Rest(8).Up();
        WaitSeconds(1);
        Assert.EndsWith("Upper/Shelf", Toy("Bear").Transform.Parent!.Path);
    }

    /// <summary>The box that the bear's foot is in takes it. If its foot is in none, the box that its middle is in does.</summary>
    /// <param name="footY">The y at which the foot of the bear is let go.</param>
    [Theory]
    [InlineData(250, "Upper")]
    [InlineData(280, "Lower")] // the foot is in the lower box, and the middle in the upper one
    [InlineData(360, "Lower")]
    public void A_bear_goes_into_the_box_that_its_foot_is_in_or_else_its_middle(float footY, string box)
    {
        FurnishBench((bench, top) =>
        {
            bench.AddGroup("Upper", 700, 200).AddContainer(0, 0, width: 120);
            bench.AddGroup("Lower", 700, 310).AddContainer(0, 0, width: 120, reachAbove: 50);
            top.AddToy(Icons.TeddyBear, Stuff.Plush, 300, height: 120).Named("Bear");
        });
        Carry(Toy("Bear"), 700, footY);
        Assert.EndsWith($"{box}/Inside", Toy("Bear").Transform.Parent!.Path);
    }

    [Fact]
    public void A_cup_does_not_stay_behind_furniture_that_hides_it()
    {
        Furnish(room =>
        {
            Piece hut = room.AddGroup("Hut", 700, 600);
            hut.AddShelf(-60, 60, -12);
            hut.Put(Pictures.Mountain.StoveBack); // in front of the shelf
            room.AddToy(CupBlue, Stuff.China, 300, 740).Named("Cup");
        });
        Carry(Toy("Cup"), 700, 500);
        Assert.StartsWith("Floor", Toy("Cup").Transform.Parent!.Name);
    }

    /// <param name="heightBehind">The height of the ball that is seen through the hole, in pixels. The ring is 130 high.</param>
    /// <param name="touched">What a finger in the hole gets.</param>
    [Theory, InlineData(300, "Ring"), InlineData(36, "Behind")]
    public void In_the_hole_of_a_ring_a_finger_gets_the_ring_or_what_is_smaller(float heightBehind, string touched)
    {
        Furnish(room =>
        {
            Piece behind = room.AddGroup("Behind", 600, 400);
            behind.Put(Icons.Basketball).ScaledToHeight(heightBehind);
            behind.Pressed().Wobbles();
            room.AddToy(Icons.RingBuoy, Stuff.Plastic, 600, 740, height: 130).Named("Ring");
        });

        // Moves the ball exactly behind the hole.
        Clickable ball = Part<Clickable>("Behind");
        Vector2 hole = Toy("Ring").GetCollider()!.Bounds.Center.XY();
        ball.Transform.PositionXY += hole - ball.GetCollider()!.Bounds.Center.XY();
        Assert.Equal(touched, (ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(hole) as Component)?.Name);
    }

    /// <param name="footY">The y at which the foot of the bear is let go. That of the trolley is at 740.</param>
    [Theory, InlineData(762), InlineData(790)]
    public void A_bear_that_is_taken_out_of_a_trolley_and_set_down_before_it_stays_on_the_floor(float footY)
    {
        Furnish(room => room.AddShoppingTrolley(700, 740).AddToy(Icons.TeddyBear, Stuff.Plush, 0, height: 110).Named("Bear"));
        Draggable bear = Toy("Bear");
        var fromFootToPivot = new Vector2(0, bear.Transform.Y - bear.GetLowestPoint);
        Carry(bear, Board.Point(700, footY) + fromFootToPivot);
        Assert.StartsWith("Floor", bear.Transform.Parent!.Name);
    }

    [Fact]
    public void A_car_rolls_on_over_the_floor()
    {
        FurnishBench((_, top) => top.AddToy(Icons.Automobile, Stuff.Metal, 300, height: 50).Named("Car").Rolls());
        Carry(Toy("Car"), 500, 746);
        Assert.InRange(Toy("Car").Transform.X, 6.5f, 7.2f); // in units: it was let go at 5
    }

    [Fact]
    public void A_pan_tilts_and_steams_over_the_flame_only()
    {
        FurnishBench((bench, top) =>
        {
            bench.AddLure("Flame", 600, 250);
            top.AddToy(PanFront, Stuff.Metal, 300).Named("Pan").TiltsOverLure("Flame", 20, Sounds.Kitchen.Sizzle, Puff.Steam);
        });
        Finger finger = Hold(Toy("Pan"), Board.Point(600, 250)).Rest(10); // over the flame
        AssertPan(tilt: -20, isSteaming: true);
        finger.MoveTo(Board.Point(300, 250)).Rest(30);
        AssertPan(tilt: 0, isSteaming: false);

        static void AssertPan(float tilt, bool isSteaming)
        {
            Assert.Equal(tilt, MathF.Round(TiltOf(PictureOf("Pan"))));
            Assert.Equal(isSteaming, Part<ParticleSystemEntity>("Pan/Stream").IsEmitting);
        }
    }

    [Fact]
    public void A_stamp_touches_and_falls_away()
    {
        FurnishBench((bench, top) =>
        {
            bench.AddSpot(600, 250, Tags.Hook);
            top.AddToy(Spoon, Stuff.Wood, 300).Named("Stamp").Stamps(Tags.Hook).Shows(bench.AddGroup("Print").Hidden());
        });
        Carry(Toy("Stamp"), 600, 230); // to the spot
        Assert.True(IsShown("Print"));
        Assert.Equal("Shelf", Toy("Stamp").Transform.Parent!.Name); // the stamp has fallen onto the bench
    }

    [Fact]
    public void A_bag_carries_what_is_put_in_and_shuts_over_it()
    {
        FurnishBench((_, top) =>
        {
            top.AddToy(Bag, 600);
            top.AddToy(TrayBack, Stuff.Wood, 300).Named("Tray").BecomesTray(TrayFront, -8).Inside.AddToy(CupBlue, Stuff.China).Named("Cup");
        });
        Carry(Toy("Cup"), 600, TOP - 90); // into the bag
        Carry(Toy("Bag"), 800, TOP - 30);
        Assert.InRange(Toy("Cup").Transform.X, 7.5f, 8.5f); // the cup has come along, to about 800 pixels

        Tap(Toy("Bag"));
        Assert.False(IsShown("Cup"));
    }

    [Fact]
    public void What_would_have_grown_back_in_a_shut_bag_is_there_as_soon_as_that_opens()
    {
        FurnishBench((_, top) =>
            top.AddToy(Bag, 600).Inside.AddToy(CupBlue, Stuff.China).Named("Cup").ComesBackAfter(1));
        Toy("Cup").DestroyMe();
        Tap(Toy("Bag"));
        WaitSeconds(1.5f);

        Tap(Toy("Bag"));

        Assert.True(IsShown("Cup"));
    }

    [Fact]
    public void A_bag_that_was_thrown_away_shut_grows_back_open_and_full()
    {
        FurnishBench((_, top) =>
            top.AddToy(Bag, 600).Inside.AddToy(CupBlue, Stuff.China).Named("Cup"));
        Tap(Toy("Bag"));
        foreach (string thrown in new string[] { "Bag", "Cup" }) Toy(thrown).DestroyMe();
        WaitSeconds(Toy("Bag").respawnInterval + 1);
        Assert.True(IsShown("Cup"));
    }

    [Fact]
    public void A_full_crate_is_taken_by_its_front_and_what_is_in_it_by_what_sticks_out()
    {
        FurnishBench((_, top) => top.AddToy(Baskets.Crate, 600).Inside.AddToy(Icons.TeddyBear, Stuff.Plush, 0, height: 80).Named("Bear"));
        Bounds crate = Toy("Crate").GetCollider()!.Bounds;
        Bounds bear = Toy("Bear").GetCollider()!.Bounds;

        InputManager input = ManagerRunner.Find<InputManager>()!;
        var frontOfCrate = new Vector2(bear.Center.X, crate.Min.Y + 0.15f);
        var headOfBear = new Vector2(bear.Center.X, bear.Max.Y - 0.15f);
        Assert.Equal(Toy("Crate"), input.GetObjectAtPosition(frontOfCrate));
        Assert.Equal(Toy("Bear"), input.GetObjectAtPosition(headOfBear));
    }

    [Fact]
    public void A_long_thing_stands_upright_on_the_bottom_of_a_bag()
    {
        FurnishBench((_, top) =>
        {
            top.AddToy(Bag, 600);
            top.AddToy(Pictures.Bathroom.TowelFoldedCoral, Stuff.Cloth, 300).Named("Towel");
        });
        Carry(Toy("Towel"), Part<Socket>("Bag/Picture/Open/Inside"));

        Rect towel = Toy("Towel").CalculateBoundsFromRenderers(); // its x and y are its middle
        Assert.True(towel.Height > towel.Width);
        Assert.Equal(Part<Transform>("Bag/Picture/Open/Inside").Y, towel.Y - towel.Height / 2, tolerance: 0.02f);
    }

    [Fact]
    public void What_comes_back_to_a_shelf_stands_between_its_neighbours_and_no_longer_flashes()
    {
        FurnishBench((_, top) =>
        {
            foreach (int place in new int[] { 1, 2, 3 }) top.AddToy(CupBlue, Stuff.China, 400 + place * 20).Named($"Cup {place}");
            Toy lamp = top.AddToy("Lamp", Stuff.Glass, 300, 0, look => look.Put(CupYellow));
            lamp.Tapped.ShowsBriefly(lamp.Look.Put(CupGreen).Named("Light"), seconds: 3);
        });
        Tap(Toy("Lamp"));
        Assert.True(IsShown("Lamp/Picture/Light"));
        Toy("Lamp").DestroyMe();
        Toy("Cup 2").DestroyMe();
        WaitUntil(() => IsShown("Lamp") && IsShown("Cup 2"));

        Assert.False(IsShown("Lamp/Picture/Light"));
        int[] order = [.. new[] { 1, 2, 3 }.Select(place => Toy($"Cup {place}").sortingGroup.SortingOrder)];
        Assert.Equal(order.Order(), order);
    }

    [Fact]
    public void What_was_used_up_under_a_finger_grows_back_to_its_full_size_at_the_next_visit()
    {
        FurnishBench((_, top) => top.AddToy(CupBlue, Stuff.China, 300).Named("Cup").ComesBackAfter(1));
        Press(Toy("Cup"));
        Toy("Cup").DestroyMe(); // the finger is taken off it: a tap, which wobbles it
        Tick(3);

        LeaveAndComeBack();
        WaitUntil(() => IsShown("Cup"));
        WaitSeconds(2);

        AssertNear(Vector3.One, PictureOf("Cup").LocalScale);
    }

    [Fact]
    public void A_radio_that_was_thrown_away_while_it_played_grows_back_silent()
    {
        FurnishBench((_, top) => top.AddToy(ToyInstruments.Radio, 300).ComesBackAfter(1));
        Tap(Toy("radio"));
        Toy("radio").DestroyMe();
        WaitUntil(() => IsShown("radio"));
        WaitSeconds(1);
        Assert.Equal(0, Sounds.Music.Radio.Sum(CountPlaying));
    }

    [Fact]
    public void A_car_that_was_swept_up_as_it_rolled_grows_back_silent()
    {
        FurnishBench((_, top) => top.AddToy(Icons.Automobile, Stuff.Metal, 300, height: 50).Named("Car").Rolls().ComesBackAfter(1));
        Hold(Toy("Car"), Board.Point(900, 746)).Up();
        WaitUntil(() => CountPlaying(Sounds.Handling.Rolling) == 1);
        Toy("Car").DestroyMe();
        WaitUntil(() => IsShown("Car"));
        WaitSeconds(1);
        Assert.Equal(0, CountPlaying(Sounds.Handling.Rolling));
    }

    [Fact]
    public void A_jar_empties_and_fills_again()
    {
        FurnishBench((bench, _) => bench.AddJar(
            "Jar", 600, TOP, Tags.Hook, 2, _ => Content.Toy.FromPicture(SweetRed, Stuff.Food),
            SweetJarFull, SweetJarHalf, SweetJarEmpty));

        // Hurried touches take nothing out.
        Vector2 lid = Reach.FindTouchableSpot(Part<Clickable>("Jar"))!.Value;
        for (int touch = 0; touch < 4; touch++) FingerDown(lid).MoveTo(lid + new Vector2(0.05f), frames: 2).Rest(1).Up();
        WaitSeconds(1);
        Assert.Same(SweetJarFull.Value, Look());

        // There are two sweets in the jar.
        foreach (float x in new float[] { 300, 400 })
        {
            Press(Part<Clickable>("Jar")).Rest(2).MoveTo(Board.Point(x, 300), frames: 5).Rest(10).Up();
            WaitSeconds(1);
        }
        Assert.Same(SweetJarEmpty.Value, Look());

        Carry(Toy("sweet-red"), Part<Socket>("Jar/Inside"));
        Assert.Same(SweetJarHalf.Value, Look());

        static Sprite? Look() => Part<SpriteRenderer>("Jar/sweet-jar-full").Sprite;
    }

    [Fact]
    public void A_queue_shows_the_next_and_a_rail_slides_on()
    {
        FurnishBench((bench, _) =>
        {
            Holder queue = bench.AddQueue(200, 200, Tags.Hook, seconds: 2);
            foreach (string name in new string[] { "First", "Second" }) queue.AddToy(OrderTicketSoup, Stuff.Paper).Named(name);
            Rail rail = new Rail(bench, 500, 150, inView: 2, spacing: 100)
                .MovedByArrows(bench.Put(Pictures.Bedroom.ArrowLeft, 400, 150), bench.Put(Pictures.Bedroom.ArrowRight, 720, 150));
            foreach (string name in new string[] { "A", "B", "C" }) rail.AddHook().AddToy(Ladle, Stuff.Metal).Named(name);
        });
        Carry(Toy("First"), 300, 300);
        Tap("arrow-right");
        WaitSeconds(1);

        Assert.NotNull(Reach.FindTouchableSpot(Toy("Second")));

        // The rail shows two of its three hooks at a time.
        Assert.False(IsShown("A"));
        Assert.True(IsShown("B"));
        Assert.True(IsShown("C"));
    }

    [Fact]
    public void A_dispenser_and_a_shelf_hand_out_copies()
    {
        Asset<GameObject> cup = Content.Toy.Template("Test cup", () => Content.Toy.FromPicture(CupBlue, Stuff.China).Named("Cup"));
        FurnishBench(comesFromFile: false, furnish: (bench, _) =>
        {
            bench.AddGroup("Box", 300, TOP).Layers(TissueBox).Dispenses(cup);
            bench.AddRefillingSpot(600, TOP, cup);
        });
        Draggable first = All<Draggable>().Single(); // at the refilling spot
        Assert.Equal(Board.Point(0, TOP).Y, first.GetLowestPoint, precision: 2);

        Carry(first, 700, 300);
        Press(Part<Clickable>("Box")).Rest(2).MoveTo(Board.Point(450, 300), frames: 5).Rest(10).Up();
        WaitSeconds(3);

        // In units, rounded to halves: the cup that was pulled out of the box, the new one at the spot, and the first.
        double[] xs = [.. All<Draggable>().Select(copy => Math.Round(copy.Transform.X * 2) / 2).Order()];
        Assert.Equal([4.5, 6, 7], xs);
    }

    /// <summary>Begins a new game in a room with a bench.</summary>
    /// <param name="furnish">Adds what is tested. It gets the bench, for furniture, and the top of the bench, for toys.</param>
    /// <param name="comesFromFile">Whether the room is saved and loaded before the test plays there.</param>
    private void FurnishBench(Action<Piece, Surface> furnish, bool comesFromFile = true)
    {
        Furnish(room =>
        {
            Piece bench = room.AddGroup("Bench").DrawnAsIfAtY(Board.HEIGHT);
            furnish(bench, bench.AddShelf(100, 900, TOP));
        });
        if (comesFromFile) LeaveAndComeBack();
    }
}
