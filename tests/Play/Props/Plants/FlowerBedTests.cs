using Content;
using Content.Plants;
using static Content.Pictures.Garden;

namespace Play;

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
        Transform bed = Part<Transform>("Flower bed");
        for (int time = 0; time < 3; time++)
        {
            Finger finger = Hold(Toy("watering-can"), bed.PositionXY + new Vector2(0, 1.9f));
            WaitSeconds(1);
            finger.MoveTo(new Vector2(9, 0.6f)).Up();
            WaitSeconds(4);
        }
        Restart();

        Assert.Equal(["plant-flower-pink", "plant-flower-blue", "plant-flower-yellow"],
            Part<Transform>("Flower bed").GetComponentsBelow<SpriteRenderer>()
                .Select(picture => picture.Sprite?.Name).Where(name => name?.StartsWith("plant-") ?? false));
    }
}
