using Content;
using Content.Shops;

namespace Play;

public class IceCreamStandTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddIceCreamStand(800, 602);

    [Fact]
    public void Ice_creams_that_are_taken_in_a_hurry_lie_side_by_side()
    {
        for (int i = 0; i < 5; i++)
        {
            Press(Part<Clickable>("Tub")).Up();
            Tick(6);
        }
        WaitSeconds(2);
        float[] places = [.. All<Draggable>().Select(ice => ice.Transform.X).Order()];
        Assert.Equal(5, places.Length);
        Assert.All(places.Zip(places.Skip(1)), pair => Assert.InRange(pair.Second - pair.First, 0.04f, 0.2f));
    }
}
