using Framework.Custom;
using static Content.Pictures.Home;

namespace Content.Household;

/// <summary>A mirror on a nail.</summary>
public static class WallMirrors
{
    public static void AddWallMirror(this Stage room, float x, float y)
    {
        Piece mirror = room.Thing("Wall mirror", x, y);
        Piece reflection = mirror.Put(MirrorReflection), plain = mirror.Put(MirrorPlain).Hidden();
        MirrorHandler glass = mirror.Add<MirrorHandler>();
        (glass.reflection, glass.dummyObject) = (reflection.GameObject, plain.GameObject);
        mirror.Layers(MirrorFrame).Pressed().Swings(degrees: 6).Sounds(Sounds.Tap.Glass).Puffs(Puff.Sparkles, 0, 150);
    }
}
