using static Content.Pictures.Shop;

namespace Content.Household;

/// <summary>A standing mirror. At a touch, an animal looks out of it for a while.</summary>
public static class FunnyMirrors
{
    /// <summary>Adds the mirror, with its foot at this position.</summary>
    /// <param name="glass">The glass, with a picture of the room in it.</param>
    public static void AddFunnyMirror(this Stage room, Picture glass, float x, float y)
    {
        Piece mirror = room.AddFurniture("Mirror", x, y, shadowRadius: 90).Layers(glass);
        Piece reflection = mirror.AddGroup("Reflection", 0, -150);
        mirror.Layers(MirrorFrame).Pressed().Wobbles().Reflects(reflection, Icons.MonkeyFace, Icons.PigFace, Icons.CowFace)
            .Puffs(Puff.Sparkles, 0, -200).PlaysNextSound(Sounds.Animal.Pig, Sounds.Animal.Cow, Sounds.Voice.Baby.Giggle);
    }

    /// <summary>Makes one of these faces look out of a mirror for a while. Each time, it is the next one.</summary>
    /// <param name="reflection">An empty part, which was added after the mirror's glass and before its frame.</param>
    public static Moment Reflects(this Moment touch, Piece reflection, params Picture[] faces)
    {
        Piece face = reflection.Put(faces[0]).ScaledToWidth(96);
        return touch.ShowsBriefly(reflection, seconds: 1.6f).Cycles(face, faces);
    }
}
