using Content;
using Content.Beauty;
using Content.Fairies;
using Framework.Custom;
using Framework.Extensions;
using static Content.Pictures.FairyHouse;

namespace Play;

/// <summary>
/// Tests of a chest out of which a fairy flies when a child opens it. Until she is home again, whatever stands or lies on the floor floats.
/// </summary>
public class FairyChestTests() : PropTest(FurnishRoom)
{
    private const float OPENING_SECONDS = 1.5f;
    private const float FLIGHT_SECONDS = 98 * 0.4f; // the fairy's way has 98 parts, and each takes her 0.4 seconds
    private const float FALL_SECONDS = 1.5f; // after which everything is back on the floor

    private static readonly string[] _onFloor = ["drum", "bell", "Basket", "Mum", "Zuri"];
    private static readonly string[] _notOnFloor = ["Ollie", "candle", "Fairy"]; // in a bath, on a shelf and in the air

    private static CorvelleSecondFairyStore Chest => Part<CorvelleSecondFairyStore>("Fairy chest");

    private static Clickable Shell => Part<Clickable>("Fairy chest/Shell");

    private static bool IsShut =>
        IsShown("Shell/chest-1") && Shell.GetRequiredComponent<BoxCollider2D>().IsEnabled && !IsShown("Chest's fairy");

    private static void FurnishRoom(Stage room)
    {
        room.AddFairyChest(640, 600, left: 100, right: 1200);
        room.AddToy(Icons.Drum, Stuff.Wood, 900, 730, height: 60);
        room.AddToy(Icons.Bell, Stuff.Metal, 1000, 700, height: 60);
        room.AddToy(ThimbleBack, Stuff.Wood, 1080, 730).Named("Basket").Carries(ThimbleFront, bottom: -20)
            .Inside.AddFood(Icons.RedApple, height: 30);
        room.AddPerson(Cast.Mum, 180, 730).Holds(Icons.Rose, Stuff.Plant, height: 40);
        room.AddPerson(Cast.Zuri, 420, 730);
        room.AddTeacupBath(1240, 640).Seat.AddPerson(Cast.Ollie);
        room.AddGroup("Shelf", 860, 200).AddShelf(-120, 120, 0).AddToy(Icons.Candle, Stuff.Wood, -90, height: 50);
        room.AddToy(Pictures.Harbour.Oar, Stuff.Wood, 760, 730).FallsOver();
        room.AddFairy(760, 300);
        room.AddMagicSweets(300, 640);
    }

    [Fact]
    public void All_that_lies_on_the_floor_trembles_floats_and_comes_back_to_where_it_was()
    {
        Carry(Toy("bell"), 1000, 500); // lets the bell fall onto the floor
        Dictionary<string, Vector2> before = FindPositions();
        Open();
        Assert.False(IsShut);
        Assert.False(Person("Mum").GetComponentBelow<Limbs>()!.IsEnabled);

        // What was on the floor floats right above its place, and all else stays.
        WaitSeconds(8);
        foreach ((string name, Vector2 place) in before)
        {
            Vector2 way = Toy(name).Transform.PositionXY - place;
            Assert.Equal(0, way.X, 0.01f);
            if (_onFloor.Contains(name)) Assert.InRange(way.Y, 1.15f, 1.6f);
            else Assert.InRange(way.Y, -0.11f, 0.11f); // the little fairy bobs by so much
        }

        // What somebody holds, and what is in a basket, floats along.
        Assert.Equal("Mum", Toy("rose").GetComponentAbove<CharacterController>()!.Name);
        Assert.Equal("Basket", Toy("red-apple").Transform.Parent!.GetComponentAbove<Draggable>()!.Name);

        // The fairy comes home.
        WaitSeconds(FLIGHT_SECONDS - 12); // 8 seconds of her flight have passed before, and some 4 are left
        Assert.False(IsShut);
        WaitUntil(() => IsShut, maxSeconds: 5);
        WaitSeconds(FALL_SECONDS);
        AssertIsBack(before);
        Assert.True(Person("Mum").GetComponentBelow<Limbs>()!.IsEnabled);
        Assert.DoesNotContain(_onFloor, name => Toy(name).ignoreGravity);

        Open();
        Assert.True(IsShown("Chest's fairy"));
    }

    [Theory]
    [InlineData(500)] // falls onto the floor
    [InlineData(700)] // is set down there
    public void What_lies_on_its_side_comes_back_to_where_it_was_too(float y)
    {
        Draggable oar = Toy("oar"); // falls over when it is let go
        Carry(oar, 760, y);
        Vector2 before = oar.Transform.PositionXY;
        Open();
        WaitUntil(() => IsShut, maxSeconds: FLIGHT_SECONDS + 5);
        WaitSeconds(FALL_SECONDS);
        AssertNear(before, oar.Transform.PositionXY, within: 0.12f);
    }

    [Fact]
    public void Whatever_is_taken_is_free_at_once_and_stays_where_it_is_put()
    {
        int basketDepth = Toy("Basket").sortingGroup.SortingOrder;
        Open();
        WaitSeconds(4);

        // The child takes three of the six things and people that float: one into a hand, one onto the shelf, one onto the floor.
        Carry(Toy("drum"), Part<Socket>("Zuri/Hand Right Socket"));
        Carry(Toy("bell"), 920, 150);
        Carry(Toy("Mum"), 300, 730);
        Assert.True(Person("Mum").GetComponentBelow<Limbs>()!.IsEnabled);
        Assert.Equal(3, Chest.floatingItemList.Count); // the basket, Zuri and the oar
        Assert.Equal(basketDepth, Toy("Basket").sortingGroup.SortingOrder);

        // A prop calls Zuri.
        CallPerson(Cast.Zuri, Here.Place.Point(540, 500));
        Assert.Equal(2, Chest.floatingItemList.Count);
        Assert.Equal(LayerTable.FLOOR, Toy("Zuri").Transform.Parent!.GameObject.Layer);

        WaitUntil(() => IsShut, maxSeconds: FLIGHT_SECONDS);
        WaitSeconds(FALL_SECONDS);
        Assert.Equal("Zuri", Toy("drum").GetComponentAbove<CharacterController>()?.Name);
        Assert.Equal("Shelf", Toy("bell").Transform.Parent!.Name);
    }

    [Fact]
    public void Who_eats_a_magic_sweet_in_the_air_comes_down_when_that_ends()
    {
        float floorY = Person("Zuri").Transform.Y;
        Open();
        WaitSeconds(5);
        Toy("sweet-floating").GetRequiredComponent<SpecialSeeds>().AddEffectToCharacter(Person("Zuri").Transform);
        WaitSeconds(4);
        Assert.InRange(Person("Zuri").Transform.Y, floorY + 3, floorY + 4); // the sweet lifts her by 2 units more than the chest

        WaitSeconds(8);
        Assert.Equal(LayerTable.FLOOR, Person("Zuri").Transform.Parent!.GameObject.Layer);
        Assert.InRange(Person("Zuri").Transform.Y, floorY - 0.1f, floorY + 1.2f); // she may land further back on the floor
        Assert.False(IsShut);
    }

    [Theory]
    [InlineData(0.5f)] // the chest still rattles
    [InlineData(3)] // the fairy has just set off
    [InlineData(20)] // she is in the middle of her flight
    public void Paused_or_left_meanwhile_all_lies_on_the_floor_and_the_chest_can_be_opened_again(float seconds)
    {
        Dictionary<string, Vector2> before = FindPositions();
        foreach (Action interrupt in new Action[] { PauseAndResume, LeaveAndComeBack, Restart })
        {
            Press(Shell).Up();
            WaitSeconds(seconds);
            interrupt();
            Assert.True(IsShut);
            Assert.Equal(0, CountPlaying(Sounds.FairyChest.Spell));
            WaitSeconds(FALL_SECONDS);
            AssertIsBack(before);
            Assert.Empty(Chest.floatingItemList);
        }
    }

    /// <summary>Returns by name where things and people are, on the floor and elsewhere.</summary>
    private static Dictionary<string, Vector2> FindPositions() =>
        _onFloor.Concat(_notOnFloor).ToDictionary(name => name, name => Toy(name).Transform.PositionXY);

    /// <summary>Asserts that things and people are where they were.</summary>
    private static void AssertIsBack(Dictionary<string, Vector2> before)
    {
        foreach ((string name, Vector2 place) in before) AssertNear(place, Toy(name).Transform.PositionXY, within: 0.12f);
    }

    private void Open()
    {
        Press(Shell).Rest(10).Up();
        WaitSeconds(OPENING_SECONDS);
    }
}
