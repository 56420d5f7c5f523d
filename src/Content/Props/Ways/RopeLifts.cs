using static Content.Pictures.Harbour;

namespace Content.Ways;

/// <summary>What a child lets down on a rope, and pulls up again: people at a crane, and a basket at a winch.</summary>
public static class RopeLifts
{
    private const float JIB = 250;
    private const float PULLEY = -354;
    private const float ROPE_PIXELS = 100;
    private const float ROPE_SHRINKS = 0.012f; // the crane winds by whole handfuls: this makes a step of it a third of a unit
    // Below the hook: its belt, which goes around the neck, and the hips of a grown-up.
    private const float HARNESS = 230;
    private const float SEAT = 330;
    private const float BASKET_SHRINKS = 0.4f;
    private const float BASKET_BOTTOM = 74;

    private static readonly float[] _leverAngles = [-64, -32, 0, 32, 64]; // from the rope all out to all in

    /// <summary>Adds a crane by its foot; its hook hangs 250 pixels further right.</summary>
    /// <returns>Its harness, which takes one person.</returns>
    public static Holder AddCrane(this Stage room, float x, float y)
    {
        Piece crane = room.Stand("Crane", x, y);
        Piece mast = crane.Put(Crane);
        Piece lever = crane.Thing("Lever", 0, -30).Layers(CraneLever).TouchArea(0, 0, 170, 170).HoldsRoomStill();
        lever.Pressed().CountsAsTap(); // small hands pull at it
        mast.Pressed().Wobbles().Sounds(Sounds.Tap.Metal);

        Piece winch = crane.Joint("Winch", JIB, PULLEY).Scaled(1, ROPE_SHRINKS);
        Piece rope = winch.Put(CraneRope);
        Piece ropeEnd = rope.Joint("End", 0, ROPE_PIXELS);
        Piece hook = crane.Thing("Hook", JIB, PULLEY);

        CraneRopeHandler handler = crane.Add<CraneRopeHandler>();
        handler.leverClickable = lever.Clickable;
        handler.leverRotations = _leverAngles;
        handler.rope = rope.Transform;
        handler.ropePos = ropeEnd.Transform;
        handler.hook = hook.Transform;
        handler.audioClip = Sounds.Harbour.Crane;
        lever.Turned(-_leverAngles[handler.position]);

        // Back to front: who hangs in it is between its two pictures.
        Piece harness = hook.Joint("Harness", 0, HARNESS);
        Piece back = harness.Put(CraneHarnessBack);
        Holder seat = hook.StandingPlace(0, SEAT).Roomy(-110, width: 170);
        Piece front = harness.Put(CraneHarnessFront);
        back.Renderer.SortingOrder = -1;
        front.Renderer.SortingOrder = 50;
        hook.Put(CraneHook).Renderer.SortingOrder = -2;
        hook.Put(CraneRope, 0, 50).Scaled(1, 1.9f).Renderer.SortingOrder = -3; // the smaller they are, the lower hangs their harness
        handler.characterSocket = seat.Socket;
        handler.harnessTransform = harness.Transform;
        handler.harnessDefaultPos = harness.Transform.LocalXY;
        return seat;
    }

    /// <summary>Adds a winch with its beam there: the crank hangs below the beam's foot, the basket at its end.</summary>
    /// <returns>The inside of the basket.</returns>
    public static Holder AddWinch(this Piece tower, float x, float y, float crankX, float crankY)
    {
        // Units below the pulley, in the basket's own measure.
        const float END = -136;
        const float PULLEY = 8;
        const float STARTS_AT = -2.6f;

        tower.Put(WinchBeam, x, y);
        tower.Put(WinchRope, crankX, y - 8).Scaled(1, (crankY - y) / 91);
        Piece drum = tower.Put(WinchDrum, crankX, crankY).Scaled(0.9f);
        Piece crank = tower.Thing("Crank", crankX, crankY).Scaled(0.9f).Layers(WinchCrank).TouchArea(0, -20, 130, 140).HoldsRoomStill();
        crank.Pressed().Wobbles(drum).Sounds(Sounds.Tap.Metal);

        Piece rope = tower.Put(WinchRope, x + END, y + PULLEY);
        Piece shaft = tower.Joint("Shaft", x + END, y + PULLEY).Scaled(BASKET_SHRINKS);
        Piece basket = shaft.Thing("Basket").Scaled(1 / BASKET_SHRINKS).Layers(WinchBasketBack);
        float foot = Board.Pixels(-WinchBasketFront.DrawnArea.Min.Y); // what is let go over the front falls into it, not into the sea
        Holder inside = basket.Container(0, BASKET_BOTTOM, width: 104, below: foot - BASKET_BOTTOM).Capacity(4);
        basket.Put(WinchBasketFront);
        basket.Transform.LocalY = STARTS_AT;
        rope.Scaled(1, 1.1f * -STARTS_AT * BASKET_SHRINKS);

        Talloway1RopeHandler handler = tower.Thing("Winch").Add<Talloway1RopeHandler>();
        handler.clickable = crank.Clickable;
        handler.lever = crank.Transform;
        handler.rope = rope.Transform;
        handler.basket = basket.Transform;
        handler.soundAc = crank.Player(Sounds.Harbour.Winch);
        return inside;
    }
}
