using Content.Water;
using static Content.Pictures.SeaBed;

namespace Content;

/// <summary>
/// The mermaids' home at the bottom of the sea: a coral sofa, a jellyfish that is a lamp, and a booth in which people get another tail.
/// </summary>
/// <remarks>
/// Positions are pixels to the right and down: those of furniture count from the upper left corner of the place, and those on the furniture
/// from its own position. Parts are placed to fit the furniture's pictures, and drawn in the order in which they are added.
/// </remarks>
internal static class SeaBedHome
{
    /// <summary>The name by which <see cref="SeaBedGifts"/> finds the sofa, which can change its look.</summary>
    public const string CORAL_SOFA = "Coral sofa";

    public static void AddMermaidsHome(this Stage room)
    {
        AddSofa(room, 580, 612);
        AddLamp(room, 856, 612);
        room.Person(SeaBedPeople.Tarn, 985, 632); // in the first view, so that a child sees at once that people float here
        room.AddTailBooth(1236, 606).Person(SeaBedPeople.Melusine);
    }

    private static void AddSofa(Stage room, float x, float y)
    {
        Piece sofa = room.Stand(CORAL_SOFA, x, y, shadow: 210).Layers(CoralSofaBack).Answers(Sounds.Tap.Cushion);
        sofa.Shelf(left: -140, right: 140, y: -80);
        Holder left = sofa.Seat(-84, -80);
        Holder right = sofa.Seat(84, -80);
        sofa.Put(CoralSofaFront);
        left.Person(SeaBedPeople.Undine).Holds(ShellMirror, Stuff.Glass);
        right.Person(SeaBedPeople.Halvar);
    }

    /// <summary>Adds a jellyfish on a string. It lights up when night falls, and at a touch.</summary>
    private static void AddLamp(Stage room, float x, float y)
    {
        const float JELLYFISH_Y = -196;

        Piece lamp = room.Stand("Jellyfish lamp", x, y, shadow: 34).Layers(JellyLampBase);
        Piece jelly = lamp.Thing("Jellyfish", 0, JELLYFISH_Y);
        Piece off = jelly.Put(JellyLampOff);
        Piece on = jelly.Thing("Lit").Glowing();
        Piece glow = on.Put(JellyLampOn1).IgnoredByFingers();
        jelly.Always().Flickers(glow, secondsEach: 0.6f, JellyLampOn1, JellyLampOn2);
        Switch shining = jelly.Switch().Hides(off).Shows(on).Shows(lamp.Light(0, JELLYFISH_Y)).Shows(room.RoomLight(0.55f));
        jelly.TouchArea(0, 0, width: 100, height: 140).Pressed().Flips(shining).Wobbles().Sounds(Sounds.Aquarium.Jelly);
        lamp.AtNight().Drives(shining);
    }
}
