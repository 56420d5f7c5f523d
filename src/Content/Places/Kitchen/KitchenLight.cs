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
        Switch playing = radio.Root.Switch().Loops(Sounds.Music.Radio[1], volume: 0.5f).Streams(Puff.Notes, 0, -60, 1.5f);
        radio.Tapped.Flips(playing);

        Surface second = room.AddWindow(overTable, y);
        second.Toy(Icons.PottedPlant, Stuff.Plant, 110, high: 62);
        second.Toy(Icons.TimerClock, Stuff.Plastic, -110, high: 46).Says(Sounds.Clock.WindUp)
            .Tapped.After(2).Sounds(Sounds.Clock.Alarm).Swings(degrees: 16).Hops();
    }

    /// <summary>Each answers a touch, and the switch by the garden door works them all. Nightfall presses it.</summary>
    public static void AddKitchenLamps(this Stage room)
    {
        Piece plate = room.Thing("Light switch", 3740, 350);
        Switch wall = plate.Toggle(SwitchOff, SwitchOn).Shows(room.RoomLight(0.55f));
        plate.AtNight().Works(wall);
        foreach (float x in (float[])[560, 2420, 3740])
            wall.Works(room.Thing("Lamp", x, 0).Lamp(Pictures.Kitchen.LampOff, Pictures.Kitchen.LampOn, 0, 160, glow: 0.8f));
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
