using Content;
using Content.Household;

namespace Play;

public class ToyBenchTests() : PropTest(FurnishRoom)
{
    private const string CAN = "rubbish-can(Clone)";
    private const string BOTTLE = "rubbish-bottle(Clone)";
    private const string CARTON = "rubbish-carton(Clone)";

    private static Socket Mat => Part<Socket>("Toy bench/Mat");

    private static Socket Tray => Part<Socket>("Recycler/Tray");

    private static void FurnishRoom(Stage room)
    {
        room.AddRecycler(200, 606);
        room.AddRubbishCrate(430, 720);
        room.AddToyBench(800, 606);
        room.AddRubbish((560, 740), (600, 700), (640, 740), (680, 700));
        room.AddToy(Icons.Sponge, Stuff.Cloth, 1040, 740, height: 50).FitsInto(Recyclers.Recyclable);
    }

    [Theory]
    [InlineData(CAN, "tool-hammer", "tool-glue", "toy-can-robot(Clone)")]
    [InlineData(BOTTLE, "tool-brush", "tool-saw", "toy-bottle-boat(Clone)")]
    [InlineData(CARTON, "tool-glue", "tool-brush", "toy-carton-birdhouse(Clone)")]
    public void The_two_tools_on_a_card_make_its_toy(string rubbish, string first, string second, string toy)
    {
        Carry(Toy(rubbish), Mat);
        foreach (string touched in new string[] { "tool-hammer", "tool-glue", "tool-saw", "tool-brush" }) Tap(Toy(touched));
        Work(first);
        Work(second);
        Assert.DoesNotContain(All<Draggable>(), made => made.Name == toy);
        LeaveAndComeBack(); // in the middle of it

        Assert.Equal(0, Mat.Count);
        Draggable made = Toy(toy);
        Carry(made, 1100, 700);
        made.DestroyMe();
        Tick(2);
        Assert.True(made == null);
    }

    [Fact]
    public void Other_tools_buzz_and_it_can_be_tried_anew()
    {
        Carry(Toy(CAN), Mat);
        LeaveAndComeBack();
        Work("tool-hammer");
        Finger finger = Hold(Toy("tool-saw"), Mat.Transform.PositionXY);
        Assert.Equal(1, CountPlaying(Sounds.Puzzle.Wrong));
        finger.MoveTo(Here.Place.Point(1200, 400)).Up();
        WaitSeconds(1);
        Carry(Toy(CAN), 1100, 700); // another one, out of the crate
        Work("tool-hammer");
        Work("tool-glue");
        WaitSeconds(4);
        Assert.NotNull(Toy("toy-can-robot(Clone)"));
    }

    [Fact]
    public void Rubbish_is_changed_for_other_before_the_work_but_not_meanwhile()
    {
        Draggable can = Toy(CAN);
        Draggable bottle = Toy(BOTTLE);
        Carry(can, Mat);
        Work("tool-saw");
        Carry(bottle, Mat);
        Work("tool-hammer");
        Work("tool-glue");
        Carry(can, Mat);
        WaitSeconds(4);
        Assert.NotNull(Toy("toy-bottle-rocket(Clone)"));
        Assert.Equal((true, true), (bottle == null, can != null));
    }

    [Fact]
    public void Left_at_work_the_machine_has_made_one_thing_and_works_on()
    {
        Socket funnel = Part<Socket>("Recycler/Funnel");
        Hold(Toy(CAN), funnel.Transform.PositionXY).Up();
        LeaveAndComeBack();
        WaitSeconds(1);
        Assert.Equal((0, 1), (Part<Socket>("Recycler/Funnel").Count, Tray.Count));

        Carry(Toy(BOTTLE), Part<Socket>("Recycler/Funnel"));
        WaitSeconds(3);
        Assert.Equal((0, 1), (Part<Socket>("Recycler/Funnel").Count, Tray.Count));
        Carry(Toy("new-vase(Clone)"), 1100, 700);
        Assert.Single(All<Draggable>(), made => made.Name == "new-bell(Clone)");
    }

    [Theory]
    [InlineData(CAN, "new-bell(Clone)")]
    [InlineData(BOTTLE, "new-vase(Clone)")]
    [InlineData(CARTON, "new-notebook(Clone)")]
    public void The_machine_makes_something_new_of_rubbish_and_of_nothing_else(string rubbish, string product)
    {
        Socket funnel = Part<Socket>("Recycler/Funnel");
        Draggable old = Toy(rubbish);
        Carry(old, funnel);
        WaitSeconds(2);
        Assert.True(old == null);
        Carry(Toy(product), 1100, 700);
        Assert.Equal((0, 0), (funnel.Count, Tray.Count));

        Carry(Toy("sponge"), funnel);
        Assert.Equal((0, 0), (funnel.Count, Tray.Count));
        Draggable made = Toy(product);
        made.DestroyMe();
        Tick(2);
        Assert.True(made == null); // for good: there is always more of it
    }

    [Fact]
    public void What_lay_on_the_floor_becomes_new_as_well_and_there_is_soon_more_of_it()
    {
        Draggable core = Toy("rubbish-core");
        Carry(core, Part<Socket>("Recycler/Funnel"));
        WaitSeconds(2);

        Assert.Equal("potted-plant(Clone)", Assert.Single(Tray.Elements).Name);
        Assert.False(core.GameObject.IsActiveSelf);
        WaitUntil(() => core.GameObject.IsActiveSelf, maxSeconds: 30);
    }

    [Theory]
    [InlineData("sponge", -140)]
    [InlineData("tool-saw", -30)]
    public void Anything_can_be_put_down_on_either_half_of_the_bench(string thing, float x)
    {
        Carry(Toy(thing), 800 + x, 380);

        Assert.Contains("Toy bench", Toy(thing).Transform.Path);
    }

    private void Work(string tool)
    {
        Finger finger = Hold(Toy(tool), Mat.Transform.PositionXY + new Vector2(0, 0.1f));
        finger.MoveTo(Here.Place.Point(1200, 400)).Up();
        WaitSeconds(1.2f);
    }
}
