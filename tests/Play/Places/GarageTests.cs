using Content;

namespace Play;

public class GarageTests() : PlaceTest(Garage.Definition)
{
    [Theory]
    [InlineData("charger-plug", "car-battery/Picture/Spot")]
    [InlineData("pump-nozzle", "tyre/Picture/Spot")]
    public void What_looks_made_for_it_has_it(string toy, string place)
    {
        Socket made = Part<Socket>(place);
        Carry(Toy(toy), made);
        Assert.Equal(made.Transform, Toy(toy).Transform.Parent);
    }
}
