using static Content.Pictures.Home;

namespace Content.Household;

/// <summary>An oval mirror that hangs on a nail. It shows the room, and the person in front of it.</summary>
public static class WallMirrors
{
    private const string GLASS = "Wall mirror/Glass"; // the name by which the glass is found at each visit

    /// <summary>Makes the glass reflect people. The game finds this field by itself.</summary>
    private static readonly Fitting _reflecting = LookingGlasses.Oval(GLASS, halfWidth: 78, halfHeight: 104);

    /// <summary>Hangs the mirror on the wall. The position is that of the nail.</summary>
    public static void AddWallMirror(this Stage room, float x, float y)
    {
        Piece mirror = room.AddGroup("Wall mirror", x, y);
        Piece reflectedRoom = mirror.AddGroup("Reflection").Layers(MirrorReflection).ShowsAtNight(MirrorReflectionNight);
        Piece plain = mirror.Put(MirrorPlain).Hidden();
        MirrorHandler glass = mirror.Add<MirrorHandler>();
        glass.reflection = reflectedRoom.GameObject;
        glass.dummyObject = plain.GameObject;
        mirror.AddGroup("Glass", 0, 150).FindableAs(GLASS);
        mirror.Layers(MirrorFrame).Pressed().Swings(degrees: 6).Sounds(Sounds.Tap.Glass).Puffs(Puff.Sparkles, 0, 150);
    }
}
