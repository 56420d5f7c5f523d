using Content;
using Content.Beauty;
using Content.Fairies;
using Framework.Custom;
using Framework.Extensions;
using static Content.Pictures.FairyHouse;

namespace Play;

public class FairyChestTests() : PropTest(FurnishRoom)
{
    private const float OPENS_IN = 1.5f; // seconds
    private const float FLIES_FOR = 98 * 0.4f; // seconds

    private static readonly string[] _loose = ["drum", "bell", "Basket", "Mum", "Zuri"];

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
        Carry(Toy("bell"), 1000, 500); // it falls onto the floor, while the drum was set down
        Dictionary<string, Vector2> before = Spots();
        Open();
        Assert.False(IsShut);
        Assert.False(Person("Mum").GetComponentBelow<Limbs>()!.IsEnabled);

        WaitSeconds(8);
        foreach ((string name, Vector2 place) in before)
        {
            Vector2 way = Toy(name).Transform.PositionXY - place;
            Assert.Equal(0, way.X, 0.01f);
            Assert.InRange(way.Y, _loose.Contains(name) ? 1.15f : -0.11f, _loose.Contains(name) ? 1.6f : 0.11f);
        }
        Assert.Equal(
            ("Mum", "Basket"),
            (Toy("rose").GetComponentAbove<CharacterController>()!.Name,
                Toy("red-apple").Transform.Parent!.GetComponentAbove<Draggable>()!.Name));

        WaitSeconds(FLIES_FOR - 12);
        Assert.False(IsShut);
        WaitUntil(() => IsShut, maxSeconds: 5);
        WaitSeconds(1.5f);
        foreach ((string name, Vector2 place) in before) AssertNear(place, Toy(name).Transform.PositionXY, within: 0.12f);
        Assert.True(Person("Mum").GetComponentBelow<Limbs>()!.IsEnabled);
        Assert.DoesNotContain(_loose, name => Toy(name).ignoreGravity);
        Open();
        Assert.True(IsShown("Chest's fairy"));
    }

    [Theory]
    [InlineData(500)] // it falls onto the floor
    [InlineData(700)] // it is set down there
    public void What_lies_on_its_side_comes_back_to_where_it_was_too(float y)
    {
        Draggable oar = Toy("oar");
        Carry(oar, 760, y);
        Vector2 before = oar.Transform.PositionXY;
        Open();
        WaitUntil(() => IsShut, maxSeconds: FLIES_FOR + 5);
        WaitSeconds(1.5f);
        AssertNear(before, oar.Transform.PositionXY, within: 0.12f);
    }

    [Fact]
    public void Whatever_is_taken_is_free_at_once_and_stays_where_it_is_put()
    {
        int depth = Toy("Basket").sortingGroup.SortingOrder;
        Open();
        WaitSeconds(4);
        Carry(Toy("drum"), Part<Socket>("Zuri/Hand Right Socket"));
        Carry(Toy("bell"), 920, 150);
        Carry(Toy("Mum"), 300, 730);
        Assert.True(Person("Mum").GetComponentBelow<Limbs>()!.IsEnabled);
        Assert.Equal((3, depth), (Chest.floatingItemList.Count, Toy("Basket").sortingGroup.SortingOrder));
        CallPerson(Cast.Zuri, Here.Place.Point(540, 500));
        Assert.Equal((2, LayerTable.FLOOR), (Chest.floatingItemList.Count, Toy("Zuri").Transform.Parent!.GameObject.Layer));

        WaitUntil(() => IsShut, maxSeconds: FLIES_FOR);
        WaitSeconds(1.5f);
        Assert.Equal(("Zuri", "Shelf"), (Toy("drum").GetComponentAbove<CharacterController>()?.Name, Toy("bell").Transform.Parent!.Name));
    }

    [Fact]
    public void Who_eats_a_magic_sweet_in_the_air_comes_down_when_that_ends()
    {
        float before = Person("Zuri").Transform.Y;
        Open();
        WaitSeconds(5);
        Toy("sweet-floating").GetRequiredComponent<SpecialSeeds>().AddEffectToCharacter(Person("Zuri").Transform);
        WaitSeconds(4);
        Assert.InRange(Person("Zuri").Transform.Y, before + 3, before + 4);
        WaitSeconds(8);
        Assert.Equal(LayerTable.FLOOR, Person("Zuri").Transform.Parent!.GameObject.Layer);
        Assert.InRange(Person("Zuri").Transform.Y, before - 0.1f, before + 1.2f); // at the far end of the floor
        Assert.False(IsShut);
    }

    [Theory]
    [InlineData(0.5f)] // the chest rattles
    [InlineData(3)]
    [InlineData(20)]
    public void Paused_or_left_meanwhile_all_lies_on_the_floor_and_the_chest_can_be_opened_again(float after)
    {
        Dictionary<string, Vector2> before = Spots();
        foreach (Action interrupt in new Action[] { PauseAndResume, LeaveAndComeBack, Restart })
        {
            Press(Shell).Up();
            WaitSeconds(after);
            interrupt();
            Assert.True(IsShut);
            Assert.Equal(0, CountPlaying(Sounds.FairyChest.Spell));
            WaitSeconds(1.5f);
            foreach ((string name, Vector2 place) in before) AssertNear(place, Toy(name).Transform.PositionXY, within: 0.12f);
            Assert.Empty(Chest.floatingItemList);
        }
    }

    private static Dictionary<string, Vector2> Spots() =>
        ((string[])[.. _loose, "Ollie", "candle", "Fairy"]).ToDictionary(name => name, name => Toy(name).Transform.PositionXY);

    private void Open()
    {
        Press(Shell).Rest(10).Up();
        WaitSeconds(OPENS_IN);
    }
}
