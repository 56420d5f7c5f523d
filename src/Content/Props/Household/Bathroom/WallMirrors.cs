using static Content.Pictures.Home;

namespace Content.Household;

/// <summary>An oval mirror that hangs on a nail. It shows a painted reflection of the room, and the person in front of it.</summary>
public static class WallMirrors
{
    private const float GLASS_Y = 150; // pixels from the nail down to the middle of the glass

    private static readonly Fitting _reflecting = LookingGlasses.Oval("Wall mirror/Glass", halfWidth: 78, halfHeight: 104);

    /// <summary>Hangs the mirror on the wall. The position is that of the nail. A room can have only one.</summary>
    public static void AddWallMirror(this Stage room, float x, float y)
    {
        Piece mirror = room.AddGroup("Wall mirror", x, y);
        Piece reflectedRoom = mirror.AddGroup("Reflection").Layers(MirrorReflection).ShowsAtNight(MirrorReflectionNight);
        Piece plain = mirror.Put(MirrorPlain).Hidden(); // takes the place of the reflection on a device with little memory
        MirrorHandler glass = mirror.Add<MirrorHandler>();
        glass.reflection = reflectedRoom.GameObject;
        glass.dummyObject = plain.GameObject;
        mirror.AddGroup("Glass", 0, GLASS_Y).CompletedBy(_reflecting);
        mirror.Layers(MirrorFrame).Pressed().Swings(degrees: 6).Sounds(Sounds.Tap.Glass).Puffs(Puff.Sparkles, 0, GLASS_Y);
    }
}
