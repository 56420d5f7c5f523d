using Content;
using Content.Plants;
using static Content.Pictures.Garden;

namespace Play;

/// <summary>Tests the flower bed. Each time that it is watered, all its flowers grow a little, until they are open.</summary>
public class FlowerBedTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddFlowerBed(500, 700, FlowerBedDry, PlantFlowerPink, PlantFlowerBlue, PlantFlowerYellow);
        room.AddToy(FlowerBeds.NewWateringCan(), 900, 720);
    }

    [Fact]
    public void Flowers_open_as_they_are_watered_and_stay_open()
    {
        for (int time = 0; time < 3; time++) WaterFlowers(); // the youngest flower needs it twice, and a third time changes nothing
        Restart();

        Assert.Equal(["plant-flower-pink", "plant-flower-blue", "plant-flower-yellow"], PicturesOfPlants());
    }

    private void WaterFlowers()
    {
        var overBed = new Vector2(0, 1.9f);
        var floorBesideBed = new Vector2(9, 0.6f);

        Finger finger = Hold(Toy("watering-can"), Part<Transform>("Flower bed").PositionXY + overBed);
        WaitSeconds(1);
        finger.MoveTo(floorBesideBed).Up();
        WaitSeconds(4); // the bed has to dry before it can be watered again
    }

    private static IEnumerable<string?> PicturesOfPlants()
    {
        List<SpriteRenderer> pictures = Part<Transform>("Flower bed").GetComponentsBelow<SpriteRenderer>();
        return pictures.Select(picture => picture.Sprite?.Name).Where(name => name?.StartsWith("plant-") ?? false);
    }
}
