using Content;
using Content.Plants;
using Framework.Actions;
using Framework.Extensions;

namespace Play;

public class WateringCanTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddVegetableBed(683, 640, null, null, null);
        room.AddToy(FlowerBeds.NewWateringCan(), 1000, 730);
    }

    [Fact]
    public void One_sweep_of_the_can_waters_a_whole_bed()
    {
        Transform[] bed = [.. All<SeedPlant>().Select(spot => spot.Transform).OrderBy(spot => spot.X)];
        Finger finger = Hold(Toy("watering-can"), bed[0].PositionXY + new Vector2(0, 0.9f));
        Vector2 grip = finger.WorldPoint - bed[0].PositionXY;
        foreach (Transform spot in bed)
        {
            finger.MoveTo(spot.PositionXY + grip, frames: 8).Rest(10);
            Assert.True(spot.FindChild(Soils.WATERING_LURE)!.GetComponentBelow<ActionGameObjectActivator>()!.isOn);
            Assert.Equal(spot.X, PictureOf("watering-can").X, 0.1f);
        }
    }
}
