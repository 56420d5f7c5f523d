using Content;
using Content.Plants;
using Framework.Extensions;

namespace Play;

public class PlanterTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddPlanter(683, 700, Crop.Tomatoes);
        room.AddToy(Crop.Pumpkins.NewSeed(), 300, 720);
    }

    [Fact]
    public void Its_button_clears_it_for_the_next_seed()
    {
        SeedPlant plant = Part<SeedPlant>("Planter/Earth");
        Assert.True(plant.grown);
        Tap("Planter/button-red");
        WaitSeconds(1);
        Assert.Equal((false, false), (plant.hasBeenSetup, IsShown("Planter/Earth/tomato-5")));

        Carry(Toy("seed-pumpkin"), Part<Socket>("Planter/Earth"));
        Assert.True(plant.isGrowing);
    }

    [Fact]
    public void Its_button_shakes_a_fruit_out_and_what_grew_there_grows_again()
    {
        Tap("Planter/button-red");
        WaitSeconds(20);
        Assert.True(Part<SeedPlant>("Planter/Earth").grown);
        Assert.Equal(Crop.Tomatoes.FruitPositions.Length + 1, All<Draggable>().Count(toy => toy.Name.StartsWith("fruit-tomato")));
    }
}
