using static Content.Pictures.Harbour;

namespace Content.Ways;

/// <summary>
/// Two lifts that hang on ropes: a crane for people, which is moved by a lever, and a basket on a winch, which is moved by a crank.
/// </summary>
public static class RopeLifts
{
    /// <summary>Adds a crane with its foot at this position. Its hook hangs 250 pixels further right.</summary>
    /// <returns>The harness on the hook, which takes one person.</returns>
    public static Holder AddCrane(this Stage room, float x, float y)
    {
        const float HOOK_X = 250;
        const float PULLEY_Y = -354;
        const float ROPE_PICTURE_LENGTH = 100; // pixels
        const float ROPE_SCALE = 0.012f; // CraneRopeHandler scales the rope by 14 to 139.5, which makes 17 to 167 pixels with this

        Piece crane = room.AddFurniture("Crane", x, y);
        Piece mast = crane.Put(Crane);
        Piece lever = crane.AddGroup("Lever", 0, -30).Layers(CraneLever).TouchArea(0, 0, width: 170, height: 170).KeepsRoomFromSliding();
        lever.Pressed().CountsAsTap(); // small children pull at the lever instead of tapping it
        mast.Pressed().Wobbles().Sounds(Sounds.Tap.Metal);

        Piece winch = crane.AddPivot("Winch", HOOK_X, PULLEY_Y).Scaled(1, ROPE_SCALE);
        Piece rope = winch.Put(CraneRope);
        Piece ropeEnd = rope.AddPivot("End", 0, ROPE_PICTURE_LENGTH);
        Piece hook = crane.AddGroup("Hook", HOOK_X, PULLEY_Y);

        CraneRopeHandler handler = crane.Add<CraneRopeHandler>();
        handler.leverClickable = lever.Clickable;
        handler.leverRotations = [-64, -32, 0, 32, 64];
        handler.rope = rope.Transform;
        handler.ropePos = ropeEnd.Transform;
        handler.hook = hook.Transform;
        handler.audioClip = Sounds.Harbour.Crane;
        lever.Turned(-handler.leverRotations[handler.position]); // Turned counts clockwise, the handler the other way round
        return hook.AddHarness(handler);
    }

    private static Holder AddHarness(this Piece hook, CraneRopeHandler handler)
    {
        // Pixels below the hook.
        const float NECK_Y = 230; // the harness goes around the neck
        const float HIPS_Y = 330; // of a grown-up

        Piece harness = hook.AddPivot("Harness", 0, NECK_Y);
        Piece back = harness.Put(CraneHarnessBack);
        Holder seat = hook.AddStandingPlace(0, HIPS_Y).WithHighZone(middleY: -110, width: 170);
        Piece front = harness.Put(CraneHarnessFront);

        // From front to back: the harness's front, the person, the harness's back, the hook, and the rope down to the harness. That rope is
        // long enough for a baby, on whom the harness hangs lowest.
        front.Renderer.SortingOrder = 50;
        back.Renderer.SortingOrder = -1;
        hook.Put(CraneHook).Renderer.SortingOrder = -2;
        hook.Put(CraneRope, 0, 50).Scaled(1, 1.9f).Renderer.SortingOrder = -3;

        handler.characterSocket = seat.Socket;
        handler.harnessTransform = harness.Transform;
        handler.harnessDefaultPos = harness.Transform.LocalXY;
        return seat;
    }

    /// <summary>Adds a winch to a tower. A basket hangs from the end of a beam, and the crank is below the beam's foot.</summary>
    /// <param name="x">The foot of the beam, from the tower's pivot.</param>
    /// <param name="y">The foot of the beam, from the tower's pivot.</param>
    /// <returns>The inside of the basket.</returns>
    public static Holder AddWinch(this Piece tower, float x, float y, float crankX, float crankY)
    {
        const float PULLEY_X = -136; // from the beam's foot
        const float PULLEY_Y = 8; // from the beam's foot
        const float ROPE_PICTURE_LENGTH = 91; // pixels

        // The distances of Talloway1RopeHandler are for a higher tower. The basket hangs from a shaft of this scale, which makes them
        // shorter.
        const float SHAFT_SCALE = 0.4f;
        const float BASKET_START_Y = -2.6f; // in units of the shaft, below the pulley

        tower.Put(WinchBeam, x, y);
        tower.Put(WinchRope, crankX, y - 8).Scaled(1, (crankY - y) / ROPE_PICTURE_LENGTH);
        Piece drum = tower.Put(WinchDrum, crankX, crankY).Scaled(0.9f);
        Piece crank = tower.AddGroup("Crank", crankX, crankY).Scaled(0.9f).Layers(WinchCrank).TouchArea(0, -20, width: 130, height: 140)
            .KeepsRoomFromSliding();
        crank.Pressed().Wobbles(drum).Sounds(Sounds.Tap.Metal);

        Piece rope = tower.Put(WinchRope, x + PULLEY_X, y + PULLEY_Y);
        Piece shaft = tower.AddPivot("Shaft", x + PULLEY_X, y + PULLEY_Y).Scaled(SHAFT_SCALE);
        Piece basket = shaft.AddGroup("Basket").Scaled(1 / SHAFT_SCALE).Layers(WinchBasketBack);
        Holder inside = basket.AddInsideOfBasket();
        basket.Put(WinchBasketFront);
        basket.Transform.LocalY = BASKET_START_Y;
        rope.Scaled(1, Talloway1RopeHandler.ROPE_SCALE_PER_UNIT * -BASKET_START_Y * SHAFT_SCALE);

        Talloway1RopeHandler handler = tower.AddGroup("Winch").Add<Talloway1RopeHandler>();
        handler.clickable = crank.Clickable;
        handler.lever = crank.Transform;
        handler.rope = rope.Transform;
        handler.basket = basket.Transform;
        handler.soundAc = crank.AddSoundPlayer(Sounds.Harbour.Winch);
        return inside;
    }

    private static Holder AddInsideOfBasket(this Piece basket)
    {
        const float BOTTOM_Y = 74;

        // A thing that is let go on the basket's front falls into the basket, not into the sea.
        float footY = Board.Pixels(-WinchBasketFront.DrawnArea.Min.Y);
        return basket.AddContainer(0, BOTTOM_Y, width: 104, reachBelow: footY - BOTTOM_Y).Capacity(4);
    }
}
