using static Content.Pictures.LivingRoom;

namespace Content;

/// <summary>The kitchen's windows, with the herbs and the radio on their sills, and its lamps.</summary>
internal static class KitchenLight
{
    public static void AddKitchenWindows(this Stage room, float overSink, float overTable, float y)
    {
        Surface first = room.AddWindow(overSink, y);
        first.Toy(Icons.PottedPlant, Stuff.Plant, 130, high: 62);
        Toy radio = first.Toy(Icons.Radio, Stuff.Plastic, -100, high: 66).Says(Sounds.Switch.Knob);
        radio.Tapped.Flips(radio.Root.Switch().Loops(Sounds.Music.Radio[1], volume: 0.5f).Streams(Puff.Notes, 0, -60, perSecond: 1.5f));

        Surface second = room.AddWindow(overTable, y);
        second.Toy(Icons.PottedPlant, Stuff.Plant, 110, high: 62);
        second.Toy(Icons.TimerClock, Stuff.Plastic, -110, high: 46).Says(Sounds.Clock.WindUp)
            .Tapped.After(2).Sounds(Sounds.Clock.Alarm).Swings(degrees: 16).Hops();
    }

    /// <summary>Each has a pull of its own, and the switch by the door works them all.</summary>
    public static void AddKitchenLamps(this Stage room)
    {
        float[] across = [560, 2490, 3490];
        Switch[] lamps = [.. across.Select(x => room.Thing("Pendant", x, 0).Lamp(PendantOff, PendantOn, 0, 200, isOn: true))];
        Switch wall = room.Thing("Light switch", 3540, 350).Toggle(SwitchOff, SwitchOn, isOn: true).Shows(room.RoomLight(0.45f));
        foreach (Switch lamp in lamps)
        {
            wall.TurnedOn.TurnsOn(lamp);
            wall.TurnedOff.TurnsOff(lamp);
        }
    }

    private static Surface AddWindow(this Stage room, float x, float y)
    {
        Piece window = room.Thing("Window", x, y).Layers(WindowFrame);
        Piece valance = window.Thing("Valance", 0, -256);
        valance.Put(Pictures.Kitchen.Valance, 0, 256);
        valance.Answers(Sounds.Tap.Rustle);
        return window.Shelf(-168, 168, -2);
    }
}
