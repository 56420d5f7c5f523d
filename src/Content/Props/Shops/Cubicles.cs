using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>A cubicle in which people change their clothes. When its curtain is drawn, a giraffe looks over the top for a moment.</summary>
public static class Cubicles
{
    private const float GIRAFFE_DELAY = 0.8f; // seconds after the curtain was drawn
    private const float GIRAFFE_SECONDS = 1.8f; // until the giraffe hides again

    /// <returns>The place for one person inside.</returns>
    public static Holder AddCubicle(this Stage room, float x, float y)
    {
        Piece cubicle = room.AddFurniture("Cubicle", x, y, shadowRadius: 130);
        Piece giraffe = cubicle.Put(Icons.Giraffe, 20, -220).ScaledToHeight(170).IgnoredByFingers();
        cubicle.Layers(Cubicle).AddHook(48, -264);
        cubicle.AddShelf(left: -126, right: 126, y: -392);
        Holder place = cubicle.AddFoothold(0, -14);

        Switch drawn = cubicle.AddCurtain();
        cubicle.AddGroup("Sign").TouchArea(0, -384, width: 260, height: 64).Pressed().Flips(drawn);
        drawn.TurnedOff.Puffs(Puff.Sparkles, 0, 120);

        Switch peeking = cubicle.AddSwitch().Moves(giraffe, 0, -110, seconds: 0.6f);
        drawn.TurnedOn.After(GIRAFFE_DELAY).TurnsOn(peeking).Sounds(Sounds.Toy.WhistleUp).After(GIRAFFE_SECONDS).TurnsOff(peeking);
        return place;
    }

    /// <returns>The switch that is on while the curtain hides the inside.</returns>
    private static Switch AddCurtain(this Piece cubicle)
    {
        Piece curtain = cubicle.AddGroup("Curtain", 0, -346);
        Piece open = curtain.AddGroup("Aside").Layers(CubicleCurtainOpen);
        Piece closed = curtain.Put(CubicleCurtainClosed);
        return curtain.AddSwitch().PulledBy(closed, open.AddTouchStrip(-88, 170, height: 340), open.AddTouchStrip(88, 170, height: 340))
            .Opens(open, closed, DoorSounds.Curtain.Reversed);
    }
}
