using static Content.Pictures.Shop;

namespace Content.Household;

/// <summary>A mirror out of which, at a touch, an animal looks back.</summary>
public static class FunnyMirrors
{
    /// <param name="glass">With the room in it.</param>
    public static void AddFunnyMirror(this Stage room, Picture glass, float x, float y)
    {
        Piece mirror = room.Stand("Mirror", x, y, shadow: 90).Layers(glass);
        Piece reflection = mirror.Thing("Reflection", 0, -150);
        mirror.Layers(MirrorFrame).Pressed().Wobbles().Reflects(reflection, Icons.MonkeyFace, Icons.PigFace, Icons.CowFace)
            .Puffs(Puff.Sparkles, 0, -200).SoundsInTurn(Sounds.Animal.Pig, Sounds.Animal.Cow, Sounds.Voice.Baby.Giggle);
    }

    /// <summary>One of these faces looks out of a mirror for a while, another each time.</summary>
    /// <param name="reflection">An empty part between its glass and its frame.</param>
    public static Moment Reflects(this Moment touch, Piece reflection, params Picture[] faces)
    {
        Piece face = reflection.Put(faces[0]).Wide(96);
        return touch.Flashes(reflection, seconds: 1.6f).Cycles(face, faces);
    }
}
