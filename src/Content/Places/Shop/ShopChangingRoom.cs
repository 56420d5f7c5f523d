using static Content.Pictures.Shop;

namespace Content;

/// <summary>The cubicle and the mirror, each with somebody in it who should not be there.</summary>
internal static class ShopChangingRoom
{
    /// <summary>Whenever its curtain is drawn, a giraffe looks over the top.</summary>
    public static void AddCubicle(this Stage room, float x, float y)
    {
        Piece cubicle = room.Stand("Cubicle", x, y, shadow: 130);
        Piece giraffe = cubicle.Put(Icons.Giraffe, 20, -220).High(170).Unmeasured();
        cubicle.Layers(Cubicle).Footing(0, -14).Person(Cast.Rosa);

        Piece curtain = cubicle.Thing("Curtain", 0, -346);
        Piece aside = curtain.Thing("Aside").Layers(CubicleCurtainOpen), across = curtain.Put(CubicleCurtainClosed);
        Switch drawn = curtain.Switch().FlippedBy(across, aside.Edge(-88, 170, 340), aside.Edge(88, 170, 340))
            .Opens(aside, across, DoorSounds.Curtain.Reversed);
        cubicle.Thing("Sign").TouchArea(0, -384, 260, 64).Pressed().Flips(drawn);
        drawn.TurnedOff.Puffs(Puff.Sparkles, 0, 120);

        Switch peeking = cubicle.Switch().Moves(giraffe, 0, -110, seconds: 0.6f);
        drawn.TurnedOn.After(0.8f).TurnsOn(peeking).Sounds(Sounds.Toy.WhistleUp).After(1.8f).TurnsOff(peeking);
    }

    /// <summary>At a touch, an animal looks back.</summary>
    public static void AddFunnyMirror(this Stage room, float x, float y)
    {
        Piece mirror = room.Stand("Mirror", x, y, shadow: 90).Layers(MirrorGlass);
        Piece reflection = mirror.Thing("Reflection", 0, -150), face = reflection.Put(Icons.MonkeyFace).Wide(96);
        mirror.Layers(MirrorFrame).Pressed().Wobbles().Flashes(reflection, seconds: 1.6f)
            .Cycles(face, Icons.MonkeyFace, Icons.PigFace, Icons.CowFace).Puffs(Puff.Sparkles, 0, -200)
            .SoundsInTurn(Sounds.Animal.Pig, Sounds.Animal.Cow, Sounds.Voice.Baby.Giggle);
    }
}
