using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>A cubicle in which people change their clothes. When its curtain is drawn, a giraffe looks over the top for a moment.</summary>
public static class Cubicles
{
    private const float GIRAFFE_DELAY = 0.8f; // seconds after the curtain was drawn
    private const float GIRAFFE_SECONDS = 1.8f; // until the giraffe hides again

    /// <summary>Adds a cubicle with an open curtain. The position is the middle of its foot.</summary>
    /// <returns>The place for one person inside.</returns>
    public static Holder AddCubicle(this Stage room, float x, float y)
    {
        Piece cubicle = room.AddFurniture("Cubicle", x, y, shadowRadius: 130);
        Piece giraffe = cubicle.Put(Icons.Giraffe, 20, -220).ScaledToHeight(170).IgnoredByFingers();
        cubicle.Layers(Cubicle).AddHook(48, -264);
        cubicle.AddShelf(left: -126, right: 126, y: -392);
        Holder place = cubicle.AddFoothold(0, -14);

        Switch curtainIsDrawn = cubicle.AddCurtain();
        cubicle.AddGroup("Sign").TouchArea(0, -384, width: 260, height: 64).Pressed().Flips(curtainIsDrawn);
        curtainIsDrawn.TurnedOff.Puffs(Puff.Sparkles, 0, 120);

        Switch giraffeLooksOut = cubicle.AddSwitch().Moves(giraffe, 0, -110, seconds: 0.6f);
        curtainIsDrawn.TurnedOn
            .After(GIRAFFE_DELAY).TurnsOn(giraffeLooksOut).Sounds(Sounds.Toy.WhistleUp)
            .After(GIRAFFE_SECONDS).TurnsOff(giraffeLooksOut);
        return place;
    }

    /// <summary>Adds the curtain, which a finger can pull at either edge while it is open.</summary>
    /// <returns>The switch that is on while the curtain hides the inside.</returns>
    private static Switch AddCurtain(this Piece cubicle)
    {
        Piece curtain = cubicle.AddGroup("Curtain", 0, -346);
        Piece open = curtain.AddGroup("Aside").Layers(CubicleCurtainOpen);
        Piece closed = curtain.Put(CubicleCurtainClosed);
        Switch isDrawn = curtain.AddSwitch();
        Piece leftEdge = open.AddTouchStrip(-88, 170, height: 340);
        Piece rightEdge = open.AddTouchStrip(88, 170, height: 340);

        // The switch of a door is on while it is open, but this one is on while the curtain is closed. So the two parts and the sounds
        // change places.
        return isDrawn.PulledBy(closed, leftEdge, rightEdge).Opens(open, closed, DoorSounds.Curtain.Reversed);
    }
}
