using Content;

namespace Play;

public class GarageTests() : PlaceTest(Garage.Definition)
{
    [Theory]
    [InlineData("hammer", "Vice/Spot")]
    [InlineData("charger-plug", "car-battery/Picture/Spot")]
    [InlineData("pump-nozzle", "tyre/Picture/Spot")]
    [InlineData("Maisie", "creeper/Picture/Seat")]
    [InlineData("Nadia", "Tyre pile/Inside/Seat")]
    public void What_looks_made_for_it_has_it(string toy, string place)
    {
        Socket socket = Part<Socket>(place);
        Carry(Toy(toy), socket);
        Assert.Equal(socket.Transform, Toy(toy).Transform.Parent);
    }

    [Fact]
    public void A_tool_let_go_on_the_toolbox_is_in_there_though_a_drawer_is_open_below()
    {
        Carry(Toy("hammer"), 632, 460);
        Assert.Equal(Part<Transform>("Toolbox/Picture/Open/Inside"), Toy("hammer").Transform.Parent);
    }
}
