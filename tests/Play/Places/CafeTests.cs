using Content;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

public class CafeTests() : PlaceTest(Cafe.Definition)
{
    private const float PIPE_X = 2790; // pixels: the pipe that leads up to the loft

    private static Vector2 ButtonUp => Board.Point(PIPE_X + 112, 100);

    private static Vector2 ButtonDown => Board.Point(PIPE_X, -634); // in the loft, above the room

    [Theory]
    [InlineData(false, "Pancakes", "flour", "egg", "glass-of-milk")]
    [InlineData(true, "Pancakes", "flour", "egg", "glass-of-milk")] // the child leaves before the pot cooks, and again while it cooks
    [InlineData(false, "Salad", "carrot", "leafy-green", "cucumber")]
    [InlineData(false, "Oops", "flour", "tomato", "carrot")]
    public void The_pot_cooks_what_is_put_into_it_again_and_again(bool leaves, string dish, params string[] ingredients)
    {
        RemoveEverybody();
        for (int round = 0; round < 2; round++)
        {
            foreach (string ingredient in ingredients) Carry(Supply(ingredient), Pot);
            if (leaves) LeaveAndComeBack();
            Assert.Equal(ingredients.Length, Pot.Count);
            Assert.Equal(ingredients.Length, LitLamps());

            Tap("Cooking pot/button-green");
            if (leaves) LeaveAndComeBack();
            WaitSeconds(2);
            Assert.Contains(dish, Assert.Single(Pot.Elements).Name);
            Assert.Equal(0, LitLamps());
            Carry(Pot.Elements[0].GetRequiredComponent<Draggable>(), 2800, 720);
            Assert.Equal(0, Pot.Count);
        }

        static int LitLamps() => All<SpriteRenderer>()
            .Count(lamp => lamp.Transform.Path.EndsWith("Cooking pot/lamp-ready-on", StringComparison.Ordinal));
    }

    // The pot recognises food by comparing a corner of its picture, so no two foods may look alike there.
    [Fact]
    public void The_pot_takes_no_food_for_another()
    {
        Recipe recipe = Part<DishMaker>("Cooking pot").recipes[0];
        SpriteCompare comparer = Part<SpriteCompare>("Cooking pot");
        comparer.samplingAmmount = recipe.samplingAmmount;
        comparer.spriteSamplingCorner = recipe.samplingCorner;

        const string BITTEN = "-bitten-1";
        Dictionary<string, Picture> pictures = Engine.Game.Current!.Setup.Assets.OfType<Picture>().ToDictionary(picture => picture.Path);
        string[] foods =
            [.. pictures.Keys.Where(name => name.EndsWith(BITTEN, StringComparison.Ordinal)).Select(name => name[..^BITTEN.Length])];
        Assert.True(foods.Length > 100);
        AssertNone(foods.GroupBy(food => DescribeCorner(pictures[food]))
            .Where(lookalikes => lookalikes.Count() > 1)
            .Select(lookalikes => string.Join(" = ", lookalikes)));

        string DescribeCorner(Sprite picture)
        {
            comparer.CompareDimensions(picture, picture);
            comparer.UpdateSamplingCorner();
            return comparer.spriteDimensions + string.Concat(comparer.GetPixelBlock(picture).Cast<Color>());
        }
    }

    [Fact]
    public void What_is_no_part_of_a_burger_stands_at_the_burger_board()
    {
        Carry(Toy("hot-dog"), Part<Transform>("Burger board").PositionXY + new Vector2(0, 0.3f));
        Assert.Equal("Counter top", Toy("hot-dog").Transform.Parent!.Parent!.Name);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_button_beside_the_pipe_leads_up_to_the_loft_and_another_back_with_whoever_is_let_go_on_it(bool isWithRufus)
    {
        LookAtPipe();

        PressOrBringRufus(ButtonUp);
        Assert.Equal(Board.Point(0, -Board.HEIGHT / 2).Y, Camera.Main!.Transform.Y, 2); // the middle of the loft
        Assert.Equal(isWithRufus, IsRufusSeen());

        PressOrBringRufus(ButtonDown);
        Assert.Equal(Board.Point(0, Board.HEIGHT / 2).Y, Camera.Main.Transform.Y, 2); // the middle of the cafe
        Assert.True(IsRufusSeen());

        void PressOrBringRufus(Vector2 button)
        {
            if (isWithRufus) Press(Toy("Rufus")).MoveTo(button, frames: 15).Rest(frames: 4).Up();
            else FingerDown(button).Rest(frames: 20).Up(); // as slowly as a small child
            WaitSeconds(1.5f);
        }

        static bool IsRufusSeen() => ComponentExtensions.CalculateMainCameraBounds().Contains(Toy("Rufus").Transform.PositionXY);
    }

    [Theory, InlineData(-1), InlineData(1)]
    public void In_a_wide_window_what_is_let_go_at_the_side_of_the_loft_stays_up_there(int side)
    {
        Screen.Resize(1920, 1009); // maximized
        LookAtPipe();
        GoUpToLoft();

        Draggable honey = All<Draggable>().Single(toy => toy.Name == "honey-pot" && IsInLoft(toy));
        Finger finger = FingerDown(honey.draggableCollider.Bounds.Center.XY());
        finger.MoveTo(Board.Point(PIPE_X + side * 710, -100), frames: 20).Rest().Up(); // beyond the loft's own floor
        WaitSeconds(1.2f);
        Assert.True(IsInLoft(honey));

        static bool IsInLoft(Draggable toy) => toy.Transform.Y > Board.Units(Board.HEIGHT);
    }

    [Fact]
    public void After_a_pause_on_the_way_down_from_the_loft_the_way_down_is_shown_again()
    {
        LookAtPipe();
        GoUpToLoft();
        Tap(ButtonDown);
        WaitSeconds(0.4f); // the view is on its way down
        PauseAndResume();
        WaitSeconds(1);

        GoUpToLoft();
        Assert.Equal(1, Part<SpriteRenderer>("button-down/button-down").Color.A);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Sugar_and_a_stick_make_candy_even_if_the_child_leaves_meanwhile(bool leaves)
    {
        RemoveEverybody();
        Vector2 aboveFunnel = Part<Zone>("Candy cart/Funnel").Transform.PositionXY + new Vector2(0, 0.5f);
        Hold(Supply("Sugar bag"), aboveFunnel).Rest(frames: 20).Up();
        Tap("Candy cart/button-green");
        Carry(Supply("Candy stick"), Part<Socket>("Candy cart/Stick"));
        Assert.True(IsShown("Candy cart/sugar-funnel-sugar"));
        if (leaves) LeaveAndComeBack();
        WaitSeconds(2.5f);

        Draggable stick = Part<Socket>("Candy cart/Stick").Elements[0].GetRequiredComponent<Draggable>();
        SpriteRenderer candy = stick.GetComponentsBelow<SpriteRenderer>()[1];
        Assert.Equal(1, candy.Transform.LocalScale.X, 2);
        Assert.Equal(!leaves, All<AudioSource>().Any(source => source.IsPlaying && source.Clip == Sounds.Cafe.CandyMotor.Value));

        if (leaves) Assert.Equal(0, MeasureMovement(() => stick.Transform.X));

        Carry(stick, 2600, 720);
        Assert.False(IsShown("Candy cart/sugar-funnel-sugar"));
        Assert.True(stick.GetRequiredComponent<FoodItem>().IsEnabled);
        Carry(stick, Part<Socket>("Candy cart/Stick"));
        Assert.Equal(0, Part<Socket>("Candy cart/Stick").Count); // this stick has its candy already
    }

    [Fact]
    public void The_ice_machine_fills_a_cone_in_the_mixed_colour_of_its_fruit()
    {
        Socket fruit = Part<Socket>("Ice machine/Hopper/Inside");
        Socket below = Part<Socket>("Ice machine/Below");
        Clickable button = Part<Clickable>("Ice machine/button-red");
        Carry(Supply("strawberry"), fruit);
        Carry(Supply("banana"), fruit);
        Tap(button); // without a cone
        Assert.Equal(2, fruit.Count);
        Carry(Supply("Cone"), below);

        Vector2 hopperAtRest = Part<Transform>("Ice machine/Hopper").LocalXY;
        Tap(button);
        LeaveAndComeBack(); // while the machine works
        Assert.Equal(hopperAtRest, Part<Transform>("Ice machine/Hopper").LocalXY);
        fruit = Part<Socket>("Ice machine/Hopper/Inside");
        below = Part<Socket>("Ice machine/Below");
        button = Part<Clickable>("Ice machine/button-red");
        WaitSeconds(5);
        Assert.Equal(2, fruit.Count);
        for (int taps = 0; taps < 4; taps++) Tap(button);
        WaitSeconds(4);

        Assert.Equal(0, fruit.Count);
        Draggable cone = Assert.Single(below.Elements).GetRequiredComponent<Draggable>();
        Draggable ice = Assert.Single(cone.GetComponentsBelow<Draggable>(), item => item != cone);
        Color orange = (Color.Hex(0xf0455a) + Color.Hex(0xffd94a)) / 2;
        Assert.True(ice.GetComponentBelow<SpriteRenderer>()!.GetUnlitColor().Compare(orange));
        Assert.Same(cone, Reach.FindHider(ice)); // a finger on the ice carries the cone

        Tap(button);
        Assert.Equal(2, cone.GetComponentsBelow<Draggable>().Count);

        Vector2 mouth = Person("Sunny").socketData.mouth!.Transform.PositionXY;
        Hold(cone, mouth).Rest(frames: 90).Up();
        Assert.True(ice == null, "The ice is not eaten first.");
        Assert.True(cone != null, "The cone is eaten together with its ice.");
        Hold(cone!, mouth).Rest(frames: 90).Up();
        Assert.True(cone == null, "The cone is not eaten after its ice.");
    }

    [Fact]
    public void The_drink_machine_fills_a_cup_with_juice()
    {
        RemoveEverybody();
        Socket below = Part<Socket>("Drink machine/Below");
        Carry(Supply("peach"), Part<Socket>("Drink machine/Hopper/Inside"));
        Carry(Supply("Cafe cup"), below);

        Tap("Drink machine/button-red");
        WaitSeconds(3);

        LiquidItem cup = Assert.Single(below.Elements).GetRequiredComponent<LiquidItem>();
        Assert.Equal(1, cup.Percent, 0.05f);
        Assert.True(cup.GetColor().Compare(Color.Hex(0xffb08a)));
        Assert.DoesNotContain(All<LiquidPouringMachine>(), machine => machine.juiceTaps[0].isOn);
    }

    [Fact]
    public void The_lolly_machine_works_only_while_its_lever_is_pulled()
    {
        RemoveEverybody();
        Socket below = Part<Socket>("Lolly machine/Below");
        Carry(Supply("Lolly stick"), below);
        Tap("Lolly machine/Lever");
        Assert.Single(below.GetComponentsBelow<Draggable>()); // without fruit there is no lolly

        Carry(Supply("blueberries"), Part<Socket>("Lolly machine/Hopper/Inside"));
        Finger finger = Press(Part<Clickable>("Lolly machine/Lever"));
        WaitSeconds(2.5f);
        finger.Up();

        Assert.Equal(2, below.GetComponentsBelow<Draggable>().Count);
        Assert.Same(below.Elements[0].GetComponent<Draggable>(), Reach.FindHider(Part<Draggable>("Lolly(Clone)")));
        Assert.Equal(0, Part<Socket>("Lolly machine/Hopper/Inside").Count);
    }

    [Fact]
    public void A_burger_is_ready_with_a_ding_also_after_something_has_burnt_in_the_oven()
    {
        Socket board = Part<BurgerMaking>("Burger board/Spot").GetRequiredComponent<Socket>();
        Carry(Toy("sausage-raw"), Part<Oven>("Pizza oven").ovenSocket);
        Tap("Pizza oven/button-red");
        WaitUntil(() => CountPlaying(Sounds.Appliance.Burnt) > 0, maxSeconds: 12);
        Tap("Pizza oven/button-red");
        WaitSeconds(1);

        foreach (string part in new string[] { "Bun bottom(Clone)", "patty-meat-raw(Clone)" }) Carry(Toy(part), board);
        Assert.Equal(0, CountPlaying(Sounds.Kitchen.Ding));
        Assert.Equal(0, CountPlaying(Sounds.Appliance.Burnt));
        Hold(Toy("bun-top(Clone)"), board.Transform.PositionXY).Up();
        WaitUntil(() => CountPlaying(Sounds.Kitchen.Ding) + CountPlaying(Sounds.Appliance.Burnt) > 0, maxSeconds: 3);
        Assert.Equal(1, CountPlaying(Sounds.Kitchen.Ding));
        Assert.Equal(0, CountPlaying(Sounds.Appliance.Burnt));
    }

    [Fact]
    public void No_half_eaten_pizza_grows_back_in_the_oven()
    {
        Socket oven = Part<Oven>("Pizza oven").ovenSocket;
        Draggable pizza = oven.Elements[0].GetRequiredComponent<Draggable>();
        Tap("Pizza oven/button-red");
        WaitSeconds(5);
        Tap("Pizza oven/Door/pizza-oven-door-1");
        Carry(pizza, oven.Transform.PositionXY + new Vector2(3, -1));
        Tap(pizza); // takes off a slice
        WaitSeconds(1);
        pizza.DestroyMe(); // as a bin does
        WaitSeconds(32);
        Assert.Equal(0, oven.Count);
    }

    private static Socket Pot => Part<Socket>("Cooking pot/Inside");

    /// <summary>The thing of that name that stands where there is always another of its kind.</summary>
    private static Draggable Supply(string name) =>
        All<ConstantSimpleSpawner>().Select(place => place.GetComponentBelow<Draggable>()!)
            .First(item => item?.Name.StartsWith(name) == true);

    private void LookAtPipe()
    {
        Rooms.GameCameraController.MoveCamera(Board.Units(PIPE_X));
        WaitSeconds(1.5f);
    }

    private void GoUpToLoft()
    {
        Tap(ButtonUp);
        WaitSeconds(1.5f);
    }
}
