using Content.Water;
using static Content.Pictures.SeaBed;

namespace Content;

/// <summary>Where the sea people live: a sofa of shells, a lamp that swims, and the booth for a new tail.</summary>
internal static class SeaBedHome
{
    public static void AddMermaidsHome(this Stage room)
    {
        AddSofa(room, 580, 612);
        AddLamp(room, 856, 612);
        room.Person(SeaBedPeople.Tarn, 985, 632); // floats where a child sees it first
        room.AddTailBooth(1236, 606).Person(SeaBedPeople.Melusine);
    }

    private static void AddSofa(Stage room, float x, float y)
    {
        Piece sofa = room.Stand("Coral sofa", x, y, shadow: 210).Layers(CoralSofaBack).Answers(Sounds.Tap.Cushion);
        sofa.Shelf(-140, 140, -80);
        Holder left = sofa.Seat(-84, -80);
        Holder right = sofa.Seat(84, -80);
        sofa.Put(CoralSofaFront);
        left.Person(SeaBedPeople.Undine).Holds(ShellMirror, Stuff.Glass);
        right.Person(SeaBedPeople.Halvar);
    }

    /// <summary>A jellyfish on a string. It lights up when night falls, and at a touch.</summary>
    private static void AddLamp(Stage room, float x, float y)
    {
        const float FLOATS = -196;

        Piece lamp = room.Stand("Jellyfish lamp", x, y, shadow: 34).Layers(JellyLampBase);
        Piece jelly = lamp.Thing("Jellyfish", 0, FLOATS);
        Piece off = jelly.Put(JellyLampOff);
        Piece on = jelly.Thing("Lit").Glowing();
        Piece glow = on.Put(JellyLampOn1).Unmeasured();
        jelly.Always().Flickers(glow, secondsEach: 0.6f, JellyLampOn1, JellyLampOn2);
        Switch shining = jelly.Switch().Hides(off).Shows(on).Shows(lamp.Light(0, FLOATS)).Shows(room.RoomLight(0.55f));
        jelly.TouchArea(0, 0, 100, 140).Pressed().Flips(shining).Wobbles().Sounds(Sounds.Aquarium.Jelly);
        lamp.AtNight().Works(shining);
    }
}
