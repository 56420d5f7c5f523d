using Content;
using Content.Toys;

namespace Play;

public class SnowmanTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddSnowman(500, 640);
        room.AddClothing(Clothes.Goggles, 900, 730);
        room.AddClothing(Clothes.Crown, 1000, 730);
        room.AddClothing(Clothes.Medal, 1100, 730);
    }

    [Theory, InlineData("goggles", "Face"), InlineData("crown", "Hat"), InlineData("medal", "Neck")]
    public void He_wears_whatever_is_let_go_on_him(string thing, string place)
    {
        Socket socket = Part<Socket>($"Snowman/{place}");
        Carry(Toy(thing), socket);
        Assert.Equal([thing], socket.Elements.Select(worn => worn.Name));
    }
}
