namespace Content;

/// <summary>Ways for a picture to be drawn out of its turn, or only in part.</summary>
public static class Drawing
{
    extension(Piece piece)
    {
        /// <summary>This picture goes behind those that were put before it.</summary>
        public Piece Hindmost()
        {
            piece.Renderer.SortingOrder = 0;
            return piece;
        }

        /// <summary>Of its <c>Masked</c> pictures, only what lies within that shape is seen.</summary>
        public Piece MasksTo(Picture shape)
        {
            piece.Add<SpriteMask>().Sprite = shape;
            return piece;
        }

        /// <summary>This picture is cut to the shape that a thing above it <c>MasksTo</c>.</summary>
        public Piece Masked()
        {
            piece.Renderer.MaskInteraction = MaskInteraction.Inside;
            return piece;
        }
    }
}
