using Content;
using Content.Animals;
using Content.Cooking;
using Content.Household;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Whatever a child lets go, over whatever it is, can be picked up again. What can be moved away hides nothing, and is not there.
/// </summary>
public class LettingGoTests : PlaceTest
{
    private const float A_MINUTE = 60; // seconds
    private const float SETTLES_IN = 0.4f; // seconds

    /// <summary>For what holds things: small ones that sink deep into it, thin ones, and some that sit.</summary>
    private static readonly Func<Toy>[] _kinds =
    [
        () => Content.Toy.FromPicture(Icons.GemStone, Stuff.Glass, height: 24),
        () => Content.Toy.FromPicture(Icons.TeddyBear, Stuff.Plush, height: 56).BehavesLikeDoll(),
        () => Pets.NewPet(Species.Dog),
        Clothes.Sunglasses.Make,
        Clothes.Jeans.Pieces[0].Make,
    ];

    [Theory, MemberData(nameof(EveryPlace))]
    public void Wherever_a_thing_is_let_go_it_can_be_picked_up_again(string place)
    {
        EnterEmptied(place);
        for (float x = 40; x < Here.Place.Width; x += 130)
        {
            if (!Rooms.CurrentRoom!.Shows(Here.Place.Point(x, 350))) continue; // round a corner
            Draggable gem = AddToy(() => Content.Toy.FromPicture(Icons.GemStone, Stuff.Glass, height: 36));
            Tick();
            Carry(gem, x, 350);
            if (Here.Name != place) EnterEmptied(place); // it went down the laundry chute, and the game after it

            // Bags, bins, basins and hungry mouths have their own ways.
            if (gem == null || gem.Transform.LocalScale.X < 1) continue;
            if (gem.Transform.Parent is { } holder && holder.GetComponent<PlacementCollider>() is null) continue;
            WaitUntil(() => gem.draggableRigidbody2D.BodyType == BodyType2D.Kinematic); // a trampoline throws it about
            Assert.True(Reach.FindTouchableSpot(gem) is not null, $"Let go at {x}, it lies hidden: {Reach.NameOf(gem)}.");
            Object.DestroyNow(gem.GameObject);
        }
    }

    [Theory, InlineData("SeaStation", "beach-ball", "crab-2"), InlineData("LivingRoom", "soccer-ball", "guitar")]
    public void What_is_let_go_on_a_toy_lies_before_it(string place, string name, string other)
    {
        Enter(place);
        RemoveEverybody();
        Draggable ball = Toy(name);
        Draggable toy = Toy(other);

        Carry(ball, toy.draggableCollider.Bounds.Center.XY() + ball.Transform.PositionXY - ball.draggableCollider.Bounds.Center.XY());

        Assert.True(ball.GetLowestPoint < toy.GetLowestPoint + 0.02f);
    }

    [Theory]
    [InlineData("ShipDeck", "starfish-sun", 2330)] // a valve is little larger than that
    [InlineData("ShipDeck", "pineapple", 2316)] // and stands where a line of the floor is
    [InlineData("Shop", "price-tag", 4674)] // where the line of a floor ends
    public void A_thing_falls_past_what_would_just_hide_it(string place, string name, float x)
    {
        Enter(place);
        RemoveEverybody();
        Carry(Toy(name), x, 250);
        Assert.True(Reach.FindTouchableSpot(Toy(name)) is not null, $"{Reach.NameOf(Toy(name))} lies behind {Reach.DescribeHider(Toy(name))}.");
    }

    [Theory]
    [InlineData("Ballroom", "glass-slipper", 740, 709)] // behind a heart-shaped box
    [InlineData("FairyGarden", "old-key", 3700, 722)] // behind a piece of cake
    public void Of_a_thing_put_behind_another_one_sees_more_than_its_clear_corners(string place, string name, float x, float y)
    {
        Enter(place);
        Carry(Toy(name), x, y);
        List<SpriteRenderer> pictures = PictureOf(name).GetComponentsBelow<SpriteRenderer>();
        Assert.Contains(Reach.FindTouchableSpots(Toy(name)), spot => pictures.Exists(picture => picture.IsOpaqueAt(spot)));
    }

    [Theory]
    [InlineData("Garden", 4243, 422, -264)] // behind Nia
    [InlineData("Farm", 1162, 422, 264)] // into a shut stall
    public void What_is_thrown_behind_somebody_or_a_door_comes_forward(string place, float x, float y, float way)
    {
        Enter(place);
        Draggable gem = AddToy(() => Content.Toy.FromPicture(Icons.GemStone, Stuff.Glass, height: 36));
        Finger finger = Hold(gem, Here.Place.Point(x, y));

        finger.MoveTo(finger.WorldPoint + Board.Offset(way, -92), frames: 4).Up();
        WaitSeconds(2);

        Assert.NotNull(Reach.FindTouchableSpot(gem));
    }

    [Fact]
    public void What_somebody_does_not_take_falls_before_them_also_if_another_stands_further_back()
    {
        Enter("Harbour");
        FitsNoHand(Toy("lemon"));
        Carry(Toy("lemon"), 416, 610); // onto the child before the fish stall
        Assert.NotNull(Reach.FindTouchableSpot(Toy("lemon")));
    }

    [Fact]
    public void What_is_let_go_over_somebody_lands_before_them_from_whatever_height()
    {
        Enter("ShipGalley");
        Draggable gem = AddToy(() => Content.Toy.FromPicture(Icons.GemStone, Stuff.Glass, height: 36));
        FitsNoHand(gem);
        for (float y = 640; y < 664; y++) // from one line of the floor to the next
        {
            Carry(gem, 880, y);
            Assert.True(Reach.FindTouchableSpot(gem) is not null, $"Let go at {y}, it lies hidden: {Reach.NameOf(gem)}.");
        }
    }

    [Theory, InlineData("Harbour", "Castle builder"), InlineData("FairyGarden", "Basil"), InlineData("WitchKitchen", "Pim")]
    public void A_cap_let_go_over_a_head_is_worn_and_not_taken_by_a_hand_that_reaches_for_it(string place, string name)
    {
        Enter(place);
        Socket head = Person(name).socketData.hat!;
        Draggable cap = AddToy(Clothes.Cap.Make);
        Tick();

        Carry(cap, head.Transform.PositionXY + new Vector2(0, 0.2f));

        Assert.True(head.IsHoldingMe(cap.GameObject));
    }

    [Theory, InlineData("FairyHouse", "Hazel", "Tansy"), InlineData("CastleKitchen", "Gaspard", "Fenna")]
    public void A_cup_that_goes_round_is_not_snatched_from_who_drinks_next(string place, string first, string next)
    {
        Enter(place);
        Draggable cup = AddToy(() => Glassware.Mug.New());
        Tick();

        Hold(cup, Person(first).socketData.mouth!.Transform.PositionXY - new Vector2(0, 0.6f)).Rest(15)
            .MoveTo(Person(next).socketData.mouth!.Transform.PositionXY, frames: 10).Rest(20).Up();
        WaitSeconds(SETTLES_IN);

        Assert.False(cup.IsChildOf(Person(first)));
    }

    [Theory]
    [InlineData("Ballroom", "Cornelius", Side.Right)] // beside the cake
    [InlineData("Ballroom", "Philippa", Side.Left)] // beside a fan
    [InlineData("Club", "Jules", Side.Right)] // beside a curtain
    [InlineData("Club", "Winston", Side.Left)] // beside a dancer
    [InlineData("Fairground", "Trudy", Side.Left)] // beside a balloon
    [InlineData("Fairground", "Trudy", Side.Right)] // beside cotton candy
    [InlineData("FairyHouse", "Hazel", Side.Right)] // between two at a table
    [InlineData("FairyHouse", "Tansy", Side.Right)] // behind a glass
    [InlineData("ShipDeck", "Paco", Side.Right)] // behind a hat
    [InlineData("Station", "Lars", Side.Left)] // beside a girl
    public void A_hand_between_others_shows_most_of_what_it_is_given(string place, string name, Side side)
    {
        Enter(place);
        Draggable gem = AddToy(() => Content.Toy.FromPicture(Icons.GemStone, Stuff.Glass, height: 36));
        Tick();
        CharacterBase.SocketData body = Person(name).socketData;
        (side == Side.Left ? body.handLeft : body.handRight)!.HoldMe(gem.GameObject);
        WaitSeconds(SETTLES_IN);
        Assert.InRange(Reach.FindTouchableSpots(gem).Count(), 13, 25);
    }

    [Theory]
    [InlineData("Kitchen", 2640, "Counter")] // above the tray of somebody before it
    [InlineData("Bedroom", 1236, "Bedside table")] // somebody stands just beside it
    public void What_is_let_go_over_furniture_lies_there_unless_somebody_hides_it(string place, float x, string furniture)
    {
        Enter(place);
        Draggable gem = AddToy(() => Content.Toy.FromPicture(Icons.GemStone, Stuff.Glass, height: 36));
        Carry(gem, x, 380);
        Assert.Equal(furniture, gem.Transform.Parent!.Parent!.Name);
    }

    [Theory]
    [InlineData("Cafe", 0.05f)]
    [InlineData("Kitchen", 0.05f)]
    [InlineData("SkullIsland", -0.15f)] // a rock is hardly higher than the floor before it
    public void What_a_trembling_finger_hardly_moves_on_furniture_lies_there_again(string place, float up)
    {
        Enter(place);
        List<string> lost = [];
        foreach (Draggable thing in All<Draggable>())
        {
            Transform? holder = thing.Transform.Parent;
            if (holder is null || holder.IsChildOf(Part<Transform>("Ground")) || Reach.FindTouchableSpot(thing) is null) continue;
            Vector2 at = thing.Transform.PositionXY;
            Finger finger = Press(thing);
            finger.MoveTo(finger.WorldPoint + new Vector2(0.03f, up)).Rest(3).Up();
            WaitSeconds(SETTLES_IN);
            bool liesThere = thing.Transform.Parent == holder && Vector2.Distance(thing.Transform.PositionXY, at) < 0.1f;
            if (!liesThere) lost.Add(Reach.NameOf(thing));
        }
        AssertNone(lost);
    }

    [Theory]
    [InlineData("ShipCabin", "gem-red", 1440, "Window sill")]
    [InlineData("WitchKitchen", "carrot", 3260, "Window")]
    public void A_window_sill_is_a_shelf(string place, string name, float x, string window)
    {
        Enter(place);
        RemoveEverybody();
        Carry(Toy(name), x, 300);
        Assert.Equal(window, Toy(name).Transform.Parent!.Parent!.Name);
    }

    [Theory]
    [InlineData("Farm", "Barn", 192, -200)]
    [InlineData("Garage", "Tool board", 140, 32)]
    [InlineData("Garden", "Shed", 23, -226)]
    public void An_empty_hook_between_others_holds_a_thing(string place, string furniture, float x, float y)
    {
        Enter(place);
        RemoveEverybody();
        Draggable brush = AddToy(() => Content.Toy.FromPicture(Icons.Toothbrush, Stuff.Plastic, height: 40).HangsOnHooks());
        Tick();
        Carry(brush, Part<Transform>(furniture).PositionXY + Board.Offset(x, y));
        Assert.Equal(x, Board.Pixels(brush.Transform.Parent!.LocalX), 1f);
    }

    [Theory]
    [InlineData("ShipGalley", "Soup pot", 4400, 396, true)]
    [InlineData("ShipGalley", "Soup pot", 4400, 700, false)] // on the floor before it
    [InlineData("Bedroom", "Toy chest", 3780, 559, true)]
    [InlineData("Bedroom", "Toy chest", 3780, 700, false)]
    [InlineData("FairyHouse", "Teacup bath", 3420, 535, true)]
    public void What_is_let_go_on_the_front_of_a_pot_or_a_bath_is_in_it(string place, string furniture, float x, float y, bool isIn)
    {
        Enter(place);
        RemoveEverybody();
        Draggable carrot = AddToy(() => Foods.Carrot.New());
        Tick();
        Carry(carrot, x, y);
        Assert.Equal(isIn, carrot.IsChildOf(Part<Transform>(furniture)));
    }

    [Theory]
    [InlineData("Kitchen", 585, 490)] // a cupboard beside the sink
    [InlineData("Kitchen", 1496, 458)] // a worktop with a toaster
    [InlineData("Mountain", 2829, 470)] // a hill with a sledge
    [InlineData("Mountain", 4095, 490)] // a gondola
    [InlineData("Playground", 1215, 490)] // a slide
    [InlineData("Station", 4455, 490)] // below the top of a scanner
    public void What_is_let_go_on_large_furniture_does_not_fly_to_a_place_beside_or_above(string place, float x, float y)
    {
        Enter(place);
        RemoveEverybody();
        foreach (Func<Toy> make in new Func<Toy>[] { () => Foods.RedApple.New(), _kinds[1] })
        {
            Draggable toy = AddToy(make);
            Tick();
            Carry(toy, x, y);
            Vector2 way = toy.draggableCollider.Bounds.Center.XY() - Here.Place.Point(x, y);
            Assert.True(MathF.Abs(way.X) < 0.8f && way.Y < 0.8f, $"{toy.Name} has gone by {way} to {Reach.NameOf(toy.Transform.Parent!)}.");
            Object.DestroyNow(toy.GameObject);
        }
    }

    [Theory]
    [InlineData("Kitchen", "Fridge/Cooler", 380, 560)]
    [InlineData("Kitchen", "Microwave", 4372, 400)]
    [InlineData("Bathroom", "Washing machine", 1790, 500)]
    [InlineData("Bedroom", "Dressing table", 360, 530)] // a drawer
    public void A_shut_door_opens_for_what_is_let_go_on_it(string place, string furniture, float x, float y)
    {
        Enter(place);
        RemoveEverybody();
        Draggable cloth = AddToy(() => WashingMachines.Cloth.New());
        Tick();
        Carry(cloth, x, y);
        Assert.True(cloth.IsChildOf(Part<Transform>(furniture)), $"It is in {Reach.NameOf(cloth.Transform.Parent!)}.");
    }

    [Theory, MemberData(nameof(EveryPlace))]
    public void Whatever_furniture_takes_in_a_finger_gets_out_again(string place)
    {
        EnterEmptied(place);
        List<string> lost = [];
        foreach ((Socket holder, Func<Toy> make) in All<Socket>().SelectMany(holder => _kinds.Select(make => (holder, make))))
        {
            if (holder is not { IsActiveAndEnabled: true, disableElements: false, zone.zoneCollider.IsActiveAndEnabled: true }) continue;
            Draggable toy = AddToy(make);
            if (holder.CanHold(toy.GameObject)) LetGo(toy, holder.zone.zoneCollider.Bounds.Center.XY());
            if (IsKept(toy)) TapWhatIsAt(holder.Transform.PositionXY); // a bow shoots it, and a door lets it out
            if (IsKept(toy)) WaitSeconds(A_MINUTE); // some machines give it back by themselves
            if (IsKept(toy)) lost.Add($"{toy.Name} in {Reach.NameOf(holder)} lies behind {Reach.DescribeHider(toy)} for good.");
            Object.DestroyNow(toy.OrNone()?.GameObject);
        }
        AssertNone(lost);

        static bool IsKept(Draggable toy) =>
            toy != null && !toy.IsRespawning && toy.Transform.Parent?.GetComponent<Socket>() is not null && Reach.FindTouchableSpot(toy) is null;
    }

    [Theory, MemberData(nameof(EveryPlace))]
    public void The_smallest_thing_shows_over_the_rim_of_whatever_carries_it(string place)
    {
        Enter(place);
        List<string> lost = [];
        foreach (Socket inside in All<Socket>())
        {
            if (!inside.HasTag(SocketTagValues.CONTAINER_BAG) || inside.GetComponentAbove<Draggable>() is not { } carrier) continue;
            if (inside is not { IsActiveAndEnabled: true, zone.zoneCollider.IsActiveAndEnabled: true }) continue;
            Draggable gem = AddToy(_kinds[0]);
            LetGo(gem, inside.zone.zoneCollider.Bounds.Center.XY());
            if (gem.Transform.Parent == inside.Transform && Reach.FindTouchableSpot(gem) is null) lost.Add(Reach.NameOf(carrier));
            Object.DestroyNow(gem.GameObject);
        }
        AssertNone(lost);
    }

    [Theory]
    [InlineData("Club", "DJ stand")]
    [InlineData("LivingRoom", "Glass case/Glass")]
    [InlineData("Playground", "Drinking fountain")]
    [InlineData("Station", "Snack machine")]
    public void What_is_put_on_top_of_furniture_stays_there(string place, string furniture)
    {
        Enter(place);
        RemoveEverybody();
        PlacementCollider top = Part<PlacementCollider>($"{furniture}/Shelf");
        Draggable bear = AddToy(_kinds[1]);
        LetGo(bear, top.EventCollider!.Bounds.Center.XY() + new Vector2(0, 0.2f));
        Assert.Equal(top.Transform, bear.Transform.Parent);
    }

    private static void FitsNoHand(Draggable thing)
    {
        SocketHandlerBase tags = thing.GetRequiredComponent<SocketHandlerBase>();
        tags.SetActiveTagData(SocketTagValues.CHARACTER_HAND_LEFT, active: false);
        tags.SetActiveTagData(SocketTagValues.CHARACTER_HAND_RIGHT, active: false);
    }

    private static Draggable AddToy(Func<Toy> make) => Authoring.Build(() =>
    {
        Toy toy = make();
        toy.Transform.SetParent(Part<Transform>("Ground/Floor"));
        toy.Transform.PositionXY = Here.Place.Point(200, 750);
        return toy.Draggable;
    });

    private void TapWhatIsAt(Vector2 point)
    {
        if (ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(point) is IBlocker front) Tap(front);
    }

    private void EnterEmptied(string place)
    {
        Enter(place);
        All<Draggable>().ForEach(thing => Object.DestroyNow(thing.OrNone()?.GameObject));
    }

    /// <summary>As a finger that has carried it there, but quicker.</summary>
    private void LetGo(Draggable toy, Vector2 at)
    {
        toy.SetNullParent(); // or it would be put back there
        toy.Transform.PositionXY = at;
        toy.PointerDown(at, 0, 0);
        toy.PointerHold(at + new Vector2(0, 0.03f), 0, 0);
        toy.PointerHold(at, 0, 0);
        toy.PointerUp(at, 0, 0, discarded: false);
        WaitSeconds(SETTLES_IN);
    }
}
