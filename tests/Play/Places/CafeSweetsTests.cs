using Content;
using Framework.Extensions;

namespace Play;

/// <summary>Tests the café's machines for cotton candy, ice cream, drinks and lollies.</summary>
public class CafeSweetsTests : CafeTest
{
    // The parts of the ice machine. They are new after each visit, so they are found anew each time.
    private static Socket IceFruit => Part<Socket>("Ice machine/Hopper/Inside");

    private static Socket BelowIceMachine => Part<Socket>("Ice machine/Below");

    private static Clickable IceButton => Part<Clickable>("Ice machine/button-red");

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
        Assert.Equal(1, candy.Transform.LocalScale.X, precision: 2); // the candy has its full size

        // If the child left, the candy was done at once. Otherwise, the machine still runs.
        bool isRunning = All<AudioSource>().Any(source => source.IsPlaying && source.Clip == Sounds.Cafe.CandyMotor.Value);
        Assert.Equal(!leaves, isRunning);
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
        Carry(Supply("strawberry"), IceFruit);
        Carry(Supply("banana"), IceFruit);
        Tap(IceButton);
        Assert.Equal(2, IceFruit.Count); // without a cone, the machine doesn't work

        // When the child leaves while the machine works, it stops, and the fruit stays in it.
        Carry(Supply("Cone"), BelowIceMachine);
        Vector2 hopperAtRest = Part<Transform>("Ice machine/Hopper").LocalXY;
        Tap(IceButton);
        LeaveAndComeBack();
        Assert.Equal(hopperAtRest, Part<Transform>("Ice machine/Hopper").LocalXY);
        WaitSeconds(5);
        Assert.Equal(2, IceFruit.Count);

        // An impatient child taps four times, and gets one scoop.
        for (int taps = 0; taps < 4; taps++) Tap(IceButton);
        WaitSeconds(4);
        Assert.Equal(0, IceFruit.Count);
        Draggable cone = Assert.Single(BelowIceMachine.Elements).GetRequiredComponent<Draggable>();
        Draggable ice = Assert.Single(cone.GetComponentsBelow<Draggable>(), item => item != cone);
        Color strawberryRed = Color.Hex(0xf0455a);
        Color bananaYellow = Color.Hex(0xffd94a);
        Assert.True(ice.GetComponentBelow<SpriteRenderer>()!.GetUnlitColor().Compare((strawberryRed + bananaYellow) / 2));
        Assert.Same(cone, Reach.FindHider(ice)); // a finger on the ice carries the cone

        Tap(IceButton);
        Assert.Equal(2, cone.GetComponentsBelow<Draggable>().Count); // without fruit, there is no second scoop

        // First the ice is eaten, and then the cone.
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
        Assert.Single(below.GetComponentsBelow<Draggable>()); // only the stick: without fruit, there is no lolly

        Carry(Supply("blueberries"), Part<Socket>("Lolly machine/Hopper/Inside"));
        Finger finger = Press(Part<Clickable>("Lolly machine/Lever"));
        WaitSeconds(2.5f);
        finger.Up();

        Assert.Equal(2, below.GetComponentsBelow<Draggable>().Count); // the stick and the lolly on it
        Assert.Same(below.Elements[0].GetComponent<Draggable>(), Reach.FindHider(Part<Draggable>("Lolly(Clone)")));
        Assert.Equal(0, Part<Socket>("Lolly machine/Hopper/Inside").Count);
    }
}
