using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>A shower for horses, which rinses off all foam. Its knob and its shower heads turn the water on for a while.</summary>
public static class HorseWashes
{
    private const string PLACE = "Horse wash"; // the name by which the horse's place is found at each visit
    private const float WATER_SECONDS = 6;
    private const float SHOWER_HEADS_Y = -336; // pixels from the foot of the wash

    // Adds a component without settings, which lets the suds of a horse fly to the other side while it stands in the wash. Nothing else
    // reads this field: the game finds it by its type, and runs it at each visit of a place with a wash.
    private static readonly Fitting _shampoo = Fitting.AtEachVisit<CorvelleThreeHorseShampoo>(PLACE, (_, _) => { });

    /// <summary>Adds the shower with its foot at this position.</summary>
    /// <returns>The place of the horse.</returns>
    public static Holder AddHorseWash(this Stage room, float x, float y)
    {
        Piece wash = room.AddFurniture(PLACE, x, y, shadowRadius: 205).Layers(WashPlaceBack);
        Holder place = wash.AddHorsePlace(-14, -32).ReceivesWithSound(Sounds.Water.Splash);
        place.FindableAs(PLACE);
        wash.AddShelf(left: -176, right: 176, y: -26).MadeOf(Grounds.Tiles); // for people, who like a shower, too

        Switch running = wash.AddWater();
        Piece knob = wash.AddGroup("Knob", -184, -150).TouchArea(0, 0, width: 90, height: 110);
        Piece showerHeads = wash.AddGroup("Heads", 0, SHOWER_HEADS_Y).TouchArea(0, 0, width: 280, height: 70);
        running.FlippedBy(knob, showerHeads);
        wash.Put(WashPlaceFront).Pressed().Wobbles().Sounds(Sounds.Water.Bubbles).Puffs(Puff.Bubbles, 0, -20);
        return place;
    }

    /// <summary>Adds the water, which washes whatever is below the shower heads.</summary>
    /// <returns>A switch that lets the water run, and turns itself off after a while.</returns>
    private static Switch AddWater(this Piece wash)
    {
        Piece water = wash.AddGroup("Water").IgnoredByFingers();
        Piece falling = water.Put(WashWater1, 0, SHOWER_HEADS_Y);
        TriggerEvents sensor = water.AddGroup("Reach", 0, -150).AddSensor(widthInUnits: 2, heightInUnits: 2, LayerTable.OBJECT_INTERACTIVE);
        sensor.AddVisitors().AreSprayed(by: water);

        Switch running = wash.AddSwitch().Shows(water).Animates(falling, secondsEach: 0.12f, WashWater1, WashWater2)
            .Loops(Sounds.Water.Shower, volume: 0.6f).Streams(Puff.Drops, 0, -60, perSecond: 8);
        running.TurnsOffAfter(WATER_SECONDS).Does(sensor.Clear); // so that whoever is still there gets wet again next time
        return running;
    }
}
