using static Content.Pictures.Home;

namespace Content.Household;

/// <summary>A mirror on a nail.</summary>
public static class WallMirrors
{
    private const string GLASS = "Wall mirror/Glass";

    private static readonly Fitting _reflecting = LookingGlasses.Oval(GLASS, 78, 104);

    public static void AddWallMirror(this Stage room, float x, float y)
    {
        Piece mirror = room.Thing("Wall mirror", x, y);
        Piece reflection = mirror.Thing("Reflection").Layers(MirrorReflection).ShowsAtNight(MirrorReflectionNight);
        Piece plain = mirror.Put(MirrorPlain).Hidden();
        MirrorHandler glass = mirror.Add<MirrorHandler>();
        glass.reflection = reflection.GameObject;
        glass.dummyObject = plain.GameObject;
        mirror.Thing("Glass", 0, 150).Marked(GLASS);
        mirror.Layers(MirrorFrame).Pressed().Swings(degrees: 6).Sounds(Sounds.Tap.Glass).Puffs(Puff.Sparkles, 0, 150);
    }
}
