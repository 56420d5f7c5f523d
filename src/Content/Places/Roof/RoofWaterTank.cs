using Content.Water;
using static Content.Pictures.Roof;

namespace Content;

/// <summary>The water tank on the roof of the town house.</summary>
/// <remarks>Positions of parts are pixels to the right and down, from the middle of the tank's foot.</remarks>
internal static class RoofWaterTank
{
    /// <summary>Adds a water tank with a tap that sprays people and toys for a while. A frog lives in the tank.</summary>
    public static void AddWaterTank(this Stage room, float x, float y)
    {
        const float SPRAYING_SECONDS = 4;

        Piece tank = room.AddFurniture("Water tank", x, y, shadowRadius: 150);
        Piece frog = tank.Put(Icons.Frog, 60, -280).ScaledToHeight(64).IgnoredByFingers(); // hidden by the next picture
        tank.Put(WaterTank).WobblesWhenTapped(Sounds.Tap.Wood);
        tank.AddSnowOnRoof(left: -139, right: 141, eavesY: -392, ridgeY: -470);
        Piece barrel = tank.AddGroup("Barrel", 0, -300).TouchArea(0, 0, width: 240, height: 130);
        barrel.Pressed().Sounds(Sounds.Tap.Wood).Sounds(Sounds.Animal.Frog).Puffs(Puff.Drops, 110, -20).Peeks(frog, 92, -20);

        Piece handle = tank.Put(TankTap, 0, -195);
        Piece water = tank.AddGroup("Water", -26, -172);
        Piece jet = water.Put(TankWater1);
        Switch running = tank.AddTap(handle, water, Sounds.Water.Running).Animates(jet, secondsEach: 0.1f, TankWater1, TankWater2);

        TriggerEvents underTap = water.AddSprayedArea();
        Moment runsDry = running.TurnsOffAfter(SPRAYING_SECONDS);
        runsDry.Does(underTap.Clear); // so that whoever is still there is sprayed again next time
    }

    /// <summary>Adds the area below the tap. People and toys that are held there while the water runs are sprayed.</summary>
    private static TriggerEvents AddSprayedArea(this Piece water)
    {
        TriggerEvents area = water.AddGroup("Reach", 0, 90).AddSensor(
            widthInUnits: 0.7f, heightInUnits: 1.8f, LayerTable.CHARACTER_INTERACTIVE, LayerTable.OBJECT_INTERACTIVE, Lures.LAYER);
        area.AddVisitors().AreSprayed(by: water);
        return area;
    }
}
