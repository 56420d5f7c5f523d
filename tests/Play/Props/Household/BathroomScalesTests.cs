using Content;
using Content.Household;

namespace Play;

public class BathroomScalesTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddScales(683, 624);
        room.AddPerson(Cast.Kofi, 200, 740);
        room.AddPerson(Cast.Tess, 1100, 740);
    }

    [Theory, InlineData("Kofi"), InlineData("Tess")]
    public void Small_or_tall_one_stands_on_top(string who)
    {
        Carry(Toy(who), 693, 560);
        Restart();

        Assert.Contains("Scales", Toy(who).Transform.Path);
        Assert.Equal(Board.Point(0, 596).Y, Toy(who).supportCollider.Bounds.Min.Y, tolerance: 0.05f);
    }
}
