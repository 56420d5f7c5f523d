using static Content.Pictures.Harbour;

namespace Content.Ways;

/// <summary>A basket on a rope. A finger turns the crank of its winch, and the basket goes up or down.</summary>
public static class BasketWinches
{
    private const float ROPE_PICTURE_LENGTH = 91; // pixels; Talloway1RopeHandler.ROPE_SCALE_PER_UNIT belongs to this length

    // Talloway1RopeHandler moves the basket too far for this tower. So the basket hangs in a shaft of this scale, in which all ways are
    // shorter. The basket itself is scaled back to its full size.
    private const float SHAFT_SCALE = 0.4f;
    private const float BASKET_DEPTH = 2.6f; // units of the shaft, from the pulley down to the basket, at first

    /// <summary>Adds a winch to a tower. A basket hangs from the end of a beam, and the crank is below the beam's foot.</summary>
    /// <param name="x">The foot of the beam, in pixels from the tower's pivot.</param>
    /// <param name="crankX">The crank, in pixels from the tower's pivot.</param>
    /// <returns>The inside of the basket.</returns>
    public static Holder AddWinch(this Piece tower, float x, float y, float crankX, float crankY)
    {
        // The end of the beam.
        float pulleyX = x - 136;
        float pulleyY = y + 8;

        tower.Put(WinchBeam, x, y);
        tower.Put(WinchRope, crankX, y - 8).Scaled(1, (crankY - y) / ROPE_PICTURE_LENGTH); // from the beam down to behind the drum
        Piece drum = tower.Put(WinchDrum, crankX, crankY).Scaled(0.9f);
        Piece crank = tower.AddGroup("Crank", crankX, crankY).Scaled(0.9f).Layers(WinchCrank).TouchArea(0, -20, width: 130, height: 140)
            .KeepsRoomFromSliding();
        crank.Pressed().Wobbles(drum).Sounds(Sounds.Tap.Metal);

        const float ROPE_LENGTH = BASKET_DEPTH * SHAFT_SCALE; // units
        Piece rope = tower.Put(WinchRope, pulleyX, pulleyY).Scaled(1, Talloway1RopeHandler.ROPE_SCALE_PER_UNIT * ROPE_LENGTH);
        Piece shaft = tower.AddPivot("Shaft", pulleyX, pulleyY).Scaled(SHAFT_SCALE);
        Piece basket = shaft.AddGroup("Basket").Scaled(1 / SHAFT_SCALE).Layers(WinchBasketBack);
        Holder inside = basket.AddInsideOfBasket();
        basket.Put(WinchBasketFront);
        basket.Transform.LocalY = -BASKET_DEPTH;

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
        const float BOTTOM_Y = 74; // pixels below the point from which the basket hangs

        // A thing that is let go on the basket's front falls into the basket, not into the sea.
        float footY = Board.Pixels(-WinchBasketFront.DrawnArea.Min.Y);
        return basket.AddContainer(0, BOTTOM_Y, width: 104, reachBelow: footY - BOTTOM_Y).Capacity(4);
    }
}
