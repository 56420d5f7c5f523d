using Content;
using Content.Animals;
using Content.Household;
using Content.Toys;

namespace Play;

public class DryingLineTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddDryingLine(640, 300);
        room.AddToy(WashingMachines.Cloth, 200, 720);
        room.AddToy(Towels.Spread, 400, 720);
        room.AddClothing(FairyGardenPeople.MintWings, 700, 740);
        room.AddToy(Pets.NewNeckwear(Pictures.Farm.PetScarf), 950, 720);
        room.AddToy(CuddlyToys.TeddyBear, 1080, 740);
        room.AddGroup("Tool board", 1200, 300).AddToolHook(0, 0);
    }

    [Theory, InlineData("wiping-cloth"), InlineData("Towel"), InlineData("fairy-wings-mint"), InlineData("pet-scarf")]
    [InlineData("teddy-bear")]
    public void Whatever_can_be_washed_or_worn_hangs_on_it(string thing)
    {
        Carry(Toy(thing), Part<Socket>("Drying line/Hook"));
        Assert.Equal("Hook", Toy(thing).Transform.Parent!.Name);
    }

    [Fact]
    public void Soft_toys_do_not_hang_among_tools()
    {
        Carry(Toy("teddy-bear"), Part<Socket>("Tool board/Hook"));
        Assert.NotEqual("Hook", Toy("teddy-bear").Transform.Parent!.Name);
    }
}
