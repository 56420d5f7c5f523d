using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>A cubicle to change in: whenever its curtain is drawn, a giraffe looks over the top.</summary>
public static class Cubicles
{
    public static Holder AddCubicle(this Stage room, float x, float y)
    {
        Piece cubicle = room.Stand("Cubicle", x, y, shadow: 130);
        Piece giraffe = cubicle.Put(Icons.Giraffe, 20, -220).High(170).IgnoredByFingers();
        cubicle.Layers(Cubicle).Hook(48, -264);
        cubicle.Shelf(-126, 126, -392);
        Holder place = cubicle.Footing(0, -14);

        Piece curtain = cubicle.Thing("Curtain", 0, -346);
        Piece aside = curtain.Thing("Aside").Layers(CubicleCurtainOpen);
        Piece across = curtain.Put(CubicleCurtainClosed);
        Switch drawn = curtain.Switch().PulledBy(across, aside.Edge(-88, 170, 340), aside.Edge(88, 170, 340))
            .Opens(aside, across, DoorSounds.Curtain.Reversed);
        cubicle.Thing("Sign").TouchArea(0, -384, 260, 64).Pressed().Flips(drawn);
        drawn.TurnedOff.Puffs(Puff.Sparkles, 0, 120);

        Switch peeking = cubicle.Switch().Moves(giraffe, 0, -110, seconds: 0.6f);
        drawn.TurnedOn.After(0.8f).TurnsOn(peeking).Sounds(Sounds.Toy.WhistleUp).After(1.8f).TurnsOff(peeking);
        return place;
    }
}
