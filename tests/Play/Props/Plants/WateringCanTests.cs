using Content;
using Content.Plants;
using Framework.Actions;
using Framework.Extensions;

namespace Play;

/// <summary>A watering can, which waters the soil that it is held above. Meanwhile, its picture stays right above that soil.</summary>
public class WateringCanTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddVegetableBed(683, 640, grown: [null, null, null]); // three free spots
        room.AddToy(FlowerBeds.NewWateringCan(), 1000, 730);
    }

    [Fact]
    public void One_sweep_of_the_can_waters_a_whole_bed()
    {
        Transform[] bed = [.. All<SeedPlant>().Select(spot => spot.Transform).OrderBy(spot => spot.X)];
        Finger finger = Hold(Toy("watering-can"), bed[0].PositionXY + new Vector2(0, 0.9f));
        Vector2 fromSpotToFinger = finger.WorldPoint - bed[0].PositionXY;
        foreach (Transform spot in bed)
        {
            finger.MoveTo(spot.PositionXY + fromSpotToFinger, frames: 8).Rest(10);
            Assert.True(IsWatered(spot));
            Assert.Equal(spot.X, PictureOf("watering-can").X, 0.1f);
        }
    }

    /// <summary>Returns whether water falls on a spot: that switches on what lies below its lure.</summary>
    private static bool IsWatered(Transform spot) =>
        spot.FindChild(Soils.WATERING_LURE)!.GetComponentBelow<ActionGameObjectActivator>()!.isOn;
}
