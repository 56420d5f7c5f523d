using static Content.Pictures.Garage;

namespace Content.Vehicles;

/// <summary>
/// The pump and the charger of a garage. Each has something that a finger can carry to a car: the nozzle of the pump, and the plug of the
/// charger.
/// </summary>
internal static class CarPlugs
{
    /// <summary>Adds the pump, with a nozzle that can be carried to a flat tyre.</summary>
    public static void AddPump(this Stage room, float x, float y)
    {
        Piece pump = room.AddGroup("Pump", x, y).CastsShadow(radiusX: 70, radiusY: 7);
        Piece piston = pump.Put(PumpPiston, 0, -216);
        pump.Layers(PumpBody);
        Piece needle = pump.Put(PumpNeedle, 0, -104).Turned(-120);
        pump.Put(PumpHose, 80, -56);
        pump.TouchArea(0, -150, width: 130, height: 290).Pressed()
            .Hops(piston, height: -34) // down, and up again
            .Swings(needle, degrees: 90)
            .Sounds(Sounds.Garage.Pump).Puffs(Puff.Steam, 210, -40);
        Holder hoseEnd = new Holder(pump.AddGroup("Hose's end", 214, -4), Board.Box(0, 0, width: 90, height: 90), CarCare.NozzleTag)
            .ReceivesWithSound(Sounds.Handling.Snap);
        hoseEnd.AddToy(Toy.FromPicture(PumpNozzle, Stuff.Metal).SoundsWhenTapped(Sounds.Garage.Pump).FitsInto(CarCare.NozzleTag));
    }

    /// <summary>
    /// Adds the charger, with a plug that can be carried to an engine. Its lights flicker while the plug is away from the charger.
    /// </summary>
    /// <returns>The action that hides the lights when it is executed, and shows them when it is reverted.</returns>
    public static ActionGameObjectActivator AddCharger(this Stage room, float x, float y)
    {
        Piece charger = room.AddGroup("Charger", x, y).CastsShadow(radiusX: 50, radiusY: 6).Layers(Charger)
            .WobblesWhenPressed(Sounds.Tap.Metal);
        Piece levels = charger.AddGroup("Levels", 0, -82);
        Piece level = levels.Put(ChargerLevel1).Glowing();
        levels.Always().Animates(level, secondsEach: 0.4f, ChargerLevel1, ChargerLevel2, ChargerLevel3, ChargerLevel4);
        ActionGameObjectActivator hidingLights = charger.Add<ActionGameObjectActivator>();
        hidingLights.target = levels.Hidden().Transform;
        hidingLights.isOn = true; // the lights are hidden already

        Holder plugPlace = new Holder(charger.AddGroup("Plug's place", 110, -4), Board.Box(0, 0, width: 90, height: 90), CarCare.PlugTag)
            .ReceivesWithSound(Sounds.Handling.Snap);
        plugPlace.AddToy(Toy.FromPicture(ChargerPlug, Stuff.Plastic).SoundsWhenTapped(Sounds.Toy.Robot).FitsInto(CarCare.PlugTag));
        plugPlace.ThingLeft.Does(hidingLights.Revert).Sounds(Sounds.Garage.PlugTaken);
        plugPlace.Received.Does(hidingLights.Execute);
        return hidingLights;
    }
}
