using static Content.Pictures.Shop;

namespace Content.Household;

/// <summary>A mirror out of which, at a touch, an animal looks back.</summary>
public static class FunnyMirrors
{
    public static void AddFunnyMirror(this Stage room, float x, float y)
    {
        Piece mirror = room.Stand("Mirror", x, y, shadow: 90).Layers(MirrorGlass);
        Piece reflection = mirror.Thing("Reflection", 0, -150), face = reflection.Put(Icons.MonkeyFace).Wide(96);
        mirror.Layers(MirrorFrame).Pressed().Wobbles().Flashes(reflection, seconds: 1.6f)
            .Cycles(face, Icons.MonkeyFace, Icons.PigFace, Icons.CowFace).Puffs(Puff.Sparkles, 0, -200)
            .SoundsInTurn(Sounds.Animal.Pig, Sounds.Animal.Cow, Sounds.Voice.Baby.Giggle);
    }
}
