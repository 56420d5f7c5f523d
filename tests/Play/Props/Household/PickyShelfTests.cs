using Content;
using Content.Household;

namespace Play;

public class PickyShelfTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        Surface three = room.AddShelfForThree(400, 400);
        foreach (int place in new int[] { -90, 0, 90 }) three.AddToy(Icons.Drum, Stuff.Wood, place, height: 50);
        room.AddToy(Icons.Bell, Stuff.Metal, 400, 720, height: 50);
        room.AddNarrowShelf(1000, 400);
        room.AddToy(Icons.Soap, Stuff.Plastic, 900, 720, height: 50);
        room.AddToy(Icons.Sled, Stuff.Wood, 1050, 720, height: 190);
        room.AddTrayRack(700, 640, Color.Red, Color.Green, Color.Blue);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_shelf_for_three_lets_the_fourth_thing_slide_off_until_one_is_taken_away(bool afterLoad)
    {
        if (afterLoad) LeaveAndComeBack();
        Carry(Toy("bell"), 440, 340);
        Assert.True(StandsOnTheFloor("bell"));

        Carry(Toy("drum"), 600, 720);
        Carry(Toy("bell"), 400, 340);
        Assert.False(StandsOnTheFloor("bell"));
    }

    [Fact]
    public void It_counts_also_what_has_grown_back_on_it()
    {
        Draggable drum = Toy("drum");
        Carry(drum, 600, 720);
        drum.DestroyMe();
        WaitSeconds(32);
        Assert.False(StandsOnTheFloor("drum"));

        Carry(Toy("bell"), 440, 340);
        Assert.True(StandsOnTheFloor("bell"));
    }

    [Fact]
    public void A_narrow_shelf_draws_things_in_and_drops_what_is_wider()
    {
        Carry(Toy("soap"), 1060, 340);
        Bounds shelf = Part<BoxCollider2D>("Narrow shelf/Shelf").Bounds;
        Bounds soap = Toy("soap").draggableCollider.Bounds;
        Assert.False(StandsOnTheFloor("soap"));
        Assert.Equal(shelf.Max.X, soap.Max.X, precision: 3);

        Carry(Toy("sled"), 1000, 300);
        Assert.True(StandsOnTheFloor("sled"));
    }

    [Fact]
    public void Only_the_top_tray_of_a_rack_can_be_taken_and_a_light_shows_for_each()
    {
        Draggable[] trays = [.. Part<Socket>("Tray rack/Spot").Elements.Select(tray => tray.GetComponent<Draggable>()!)];
        Assert.Equal([false, false, true], trays.Select(tray => tray.draggableRigidbody2D.IsSimulated));
        Assert.Equal(3, Lights);

        Carry(trays[2], 1200, 720);
        Assert.Equal([false, true], trays[..2].Select(tray => tray.draggableRigidbody2D.IsSimulated));
        Assert.Equal(2, Lights);

        Carry(trays[2], Part<Socket>("Tray rack/Spot"));
        Assert.Equal(3, Lights);
        Assert.Equal(0.19f, trays[2].Transform.LocalY - trays[1].Transform.LocalY, precision: 2);
    }

    private static int Lights => Part<Transform>("Tray rack/Lights").Children.Count(light => light.GameObject.IsActiveSelf);

    private static bool StandsOnTheFloor(string toy) => Toy(toy).Transform.Parent!.IsChildOf(Part<Transform>("Ground"));
}
