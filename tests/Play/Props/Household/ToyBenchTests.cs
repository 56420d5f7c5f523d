using Content;
using Content.Household;

namespace Play;

/// <summary>
/// Tests two machines for rubbish. On the toy bench, a child lays rubbish on a mat and works on it with two tools, which makes a toy. The
/// recycler makes something new of whatever is thrown into its funnel.
/// </summary>
public class ToyBenchTests() : PropTest(FurnishRoom)
{
    private const float BENCH_X = 800;

    // What comes out of the crate, the bench or the recycler is a copy of a template, as its name tells. The crate is never empty.
    private const string CAN = "rubbish-can(Clone)";
    private const string BOTTLE = "rubbish-bottle(Clone)";
    private const string CARTON = "rubbish-carton(Clone)";
    private const string ROBOT = "toy-can-robot(Clone)";
    private const string BELL = "new-bell(Clone)";
    private const string VASE = "new-vase(Clone)";

    private static Socket Mat => Part<Socket>("Toy bench/Mat");

    private static Socket Funnel => Part<Socket>("Recycler/Funnel");

    private static Socket Tray => Part<Socket>("Recycler/Tray");

    /// <summary>A point in the air, far from both machines.</summary>
    private static Vector2 AwayFromMachines => Here.Place.Point(1200, 400);

    private static void FurnishRoom(Stage room)
    {
        room.AddRecycler(200, 606);
        room.AddRubbishCrate(430, 720);
        room.AddToyBench(BENCH_X, 606);
        room.AddRubbish((560, 740), (600, 700), (640, 740), (680, 700));
        room.AddToy(Icons.Sponge, Stuff.Cloth, 1040, 740, height: 50).FitsInto(Recyclers.Recyclable);
    }

    [Theory]
    [InlineData(CAN, "tool-hammer", "tool-glue", ROBOT)]
    [InlineData(BOTTLE, "tool-brush", "tool-saw", "toy-bottle-boat(Clone)")]
    [InlineData(CARTON, "tool-glue", "tool-brush", "toy-carton-birdhouse(Clone)")]
    public void The_two_tools_on_a_card_make_its_toy(string rubbish, string firstTool, string secondTool, string toy)
    {
        Carry(Toy(rubbish), Mat);
        foreach (string tool in new string[] { "tool-hammer", "tool-glue", "tool-saw", "tool-brush" }) Tap(Toy(tool)); // this is no work
        WorkWith(firstTool);
        WorkWith(secondTool);
        Assert.DoesNotContain(All<Draggable>(), made => made.Name == toy);
        LeaveAndComeBack(); // while the toy is being made

        Assert.Equal(0, Mat.Count);
        Draggable made = Toy(toy);
        Carry(made, 1100, 700);
        AssertNeverComesBack(made);
    }

    [Fact]
    public void Other_tools_buzz_and_it_can_be_tried_anew()
    {
        Carry(Toy(CAN), Mat);
        LeaveAndComeBack();
        WorkWith("tool-hammer");
        Finger finger = Hold(Toy("tool-saw"), Mat.Transform.PositionXY); // no card shows the saw with the hammer
        Assert.Equal(1, CountPlaying(Sounds.Puzzle.Wrong));
        finger.MoveTo(AwayFromMachines).Up();
        WaitSeconds(1);

        Carry(Toy(CAN), 1100, 700); // another one, out of the crate
        WorkWith("tool-hammer");
        WorkWith("tool-glue");
        WaitSeconds(4);
        Assert.NotNull(Toy(ROBOT));
    }

    [Fact]
    public void Rubbish_is_changed_for_other_before_the_work_but_not_meanwhile()
    {
        Draggable can = Toy(CAN);
        Draggable bottle = Toy(BOTTLE);
        Carry(can, Mat);
        WorkWith("tool-saw");
        Carry(bottle, Mat); // takes the place of the can, and the saw is forgotten

        // Hammer and glue make a rocket of a bottle. The mat doesn't take the can meanwhile.
        WorkWith("tool-hammer");
        WorkWith("tool-glue");
        Carry(can, Mat);
        WaitSeconds(4);
        Assert.NotNull(Toy("toy-bottle-rocket(Clone)"));
        Assert.True(bottle == null);
        Assert.True(can != null);
    }

    [Fact]
    public void Left_at_work_the_machine_has_made_one_thing_and_works_on()
    {
        Hold(Toy(CAN), Funnel.Transform.PositionXY).Up();
        LeaveAndComeBack(); // while the recycler makes a bell
        WaitSeconds(1);
        Assert.Equal(0, Funnel.Count);
        Assert.Equal(1, Tray.Count);

        Carry(Toy(BOTTLE), Funnel); // becomes a vase, which pushes the bell out of the tray
        WaitSeconds(3);
        Assert.Equal(0, Funnel.Count);
        Assert.Equal(1, Tray.Count);
        Carry(Toy(VASE), 1100, 700);
        Assert.Single(All<Draggable>(), made => made.Name == BELL);
    }

    [Theory]
    [InlineData(CAN, BELL)]
    [InlineData(BOTTLE, VASE)]
    [InlineData(CARTON, "new-notebook(Clone)")]
    public void The_machine_makes_something_new_of_rubbish_and_of_nothing_else(string rubbish, string product)
    {
        Draggable old = Toy(rubbish);
        Carry(old, Funnel);
        WaitSeconds(2);
        Assert.True(old == null);
        Carry(Toy(product), 1100, 700);
        AssertRecyclerIsEmpty();

        Carry(Toy("sponge"), Funnel); // the funnel takes it, and throws it out again
        AssertRecyclerIsEmpty();
        AssertNeverComesBack(Toy(product));
    }

    [Fact]
    public void What_lay_on_the_floor_becomes_new_as_well_and_there_is_soon_more_of_it()
    {
        Draggable core = Toy("rubbish-core");
        Carry(core, Funnel);
        WaitSeconds(2);

        Assert.Equal("potted-plant(Clone)", Assert.Single(Tray.Elements).Name);
        Assert.False(core.GameObject.IsActiveSelf);
        WaitUntil(() => core.GameObject.IsActiveSelf, maxSeconds: 30);
    }

    /// <param name="x">In pixels from the middle of the bench.</param>
    [Theory]
    [InlineData("sponge", -140)]
    [InlineData("tool-saw", -30)]
    public void Anything_can_be_put_down_on_either_half_of_the_bench(string thing, float x)
    {
        Carry(Toy(thing), BENCH_X + x, 380); // over the bench, onto which it falls

        Assert.Contains("Toy bench", Toy(thing).Transform.Path);
    }

    private static void AssertRecyclerIsEmpty()
    {
        Assert.Equal(0, Funnel.Count);
        Assert.Equal(0, Tray.Count);
    }

    /// <summary>Asserts that a thing is gone for good when it is thrown away. A child can always make another one.</summary>
    private void AssertNeverComesBack(Draggable made)
    {
        made.DestroyMe();
        Tick(2);
        Assert.True(made == null);
    }

    /// <summary>Holds a tool over the mat, and then drops it away from the bench.</summary>
    private void WorkWith(string tool)
    {
        Finger finger = Hold(Toy(tool), Mat.Transform.PositionXY + new Vector2(0, 0.1f));
        finger.MoveTo(AwayFromMachines).Up();
        WaitSeconds(1.2f);
    }
}
