namespace Content;

/// <summary>Sets how large a piece is, how it is turned, and what it is drawn in front of.</summary>
public static class Posing
{
    extension(Piece piece)
    {
        /// <summary>Scales this picture until what it shows is this many pixels high. Empty margins don't count.</summary>
        public Piece ScaledToHeight(float pixels) => piece.Scaled(Board.Units(pixels) / piece.Picture.DrawnArea.Height);

        /// <summary>Scales this picture until what it shows is this many pixels wide. Empty margins don't count.</summary>
        public Piece ScaledToWidth(float pixels) => piece.Scaled(Board.Units(pixels) / piece.Picture.DrawnArea.Width);

        public Piece Scaled(float factor) => piece.Scaled(factor, factor);

        public Piece Scaled(float x, float y)
        {
            piece.Transform.LocalScale *= new Vector3(x, y, 1);
            return piece;
        }

        public Piece Mirrored() => piece.Scaled(-1, 1);

        /// <summary>Turns this piece clockwise about its pivot.</summary>
        public Piece Turned(float degrees)
        {
            piece.Transform.LocalAngle = -degrees;
            return piece;
        }

        /// <summary>Moves this piece to a point that is given in units from its parent's pivot.</summary>
        public Piece MovedTo(Vector2 point)
        {
            piece.Transform.LocalXY = point;
            return piece;
        }

        /// <summary>
        /// Draws this piece among toys and people as if it stood on the floor at this y: whatever stands further down is in front of it.
        /// </summary>
        public Piece DrawnAsIfAtY(float y) => piece.AtSortingOrder(Board.OrderAt(y));

        /// <summary>Draws this piece among toys and people, in front of those with a lower sorting order.</summary>
        public Piece AtSortingOrder(int order)
        {
            SortingGroup group = piece.GetOrAdd<SortingGroup>();
            group.SortingLayerId = SortingLayers.INTERACTIVE;
            group.SortingOrder = order;
            return piece;
        }
    }
}
