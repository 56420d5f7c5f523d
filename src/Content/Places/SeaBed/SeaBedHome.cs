using Content.Water;
using static Content.Pictures.SeaBed;

namespace Content;

/// <summary>
/// The mermaids' home at the bottom of the sea: a coral sofa, a jellyfish that is a lamp, and a booth in which people get another tail.
/// </summary>
internal static class SeaBedHome
{
    /// <summary>The name by which <see cref="SeaBedGifts"/> finds the sofa, which can change its look.</summary>
    public const string CORAL_SOFA = "Coral sofa";

    public static void AddMermaidsHome(this Stage room)
    {
        AddSofa(room, 580, 612);
        AddLamp(room, 856, 612);
        room.AddPerson(SeaBedPeople.Tarn, 985, 632); // in the first view, so that a child sees at once that people float here
        room.AddTailBooth(1236, 606).AddPerson(SeaBedPeople.Melusine);
    }

    /// <summary>Adds a sofa made of coral, with two people on it.</summary>
    private static void AddSofa(Stage room, float x, float y)
    {
        Piece sofa = room.AddFurniture(CORAL_SOFA, x, y, shadowRadius: 210).Layers(CoralSofaBack).WobblesWhenPressed(Sounds.Tap.Cushion);
        sofa.AddShelf(left: -140, right: 140, y: -80);
        Holder left = sofa.AddSeat(-84, -80);
        Holder right = sofa.AddSeat(84, -80);
        sofa.Put(CoralSofaFront);
        left.AddPerson(SeaBedPeople.Undine).Holds(ShellMirror, Stuff.Glass);
        right.AddPerson(SeaBedPeople.Halvar);
    }

    /// <summary>Adds a jellyfish on a string. It lights up when night falls, and at a touch.</summary>
    private static void AddLamp(Stage room, float x, float y)
    {
        const float JELLYFISH_Y = -196;

        Piece lamp = room.AddFurniture("Jellyfish lamp", x, y, shadowRadius: 34).Layers(JellyLampBase);
        Piece jelly = lamp.AddGroup("Jellyfish", 0, JELLYFISH_Y);
        Piece off = jelly.Put(JellyLampOff);
        Piece on = jelly.AddGroup("Lit").Glowing();
        Piece glow = on.Put(JellyLampOn1).IgnoredByFingers();
        jelly.Always().Animates(glow, secondsEach: 0.6f, JellyLampOn1, JellyLampOn2);
        Switch shining = jelly.AddSwitch().Hides(off).Shows(on).Shows(lamp.AddLight(0, JELLYFISH_Y))
            .Shows(room.AddRoomLight(amount: 0.55f));
        jelly.TouchArea(0, 0, width: 100, height: 140).Pressed().Flips(shining).Wobbles().Sounds(Sounds.Aquarium.Jellyfish);
        lamp.AtNight().AlsoSwitches(shining);
    }
}
