namespace Content;

/// <summary>How large a piece is, how it is turned, and how near.</summary>
public static class Posing
{
    extension(Piece piece)
    {
        /// <summary>Scales this picture so that what it draws is that many pixels high.</summary>
        public Piece High(float pixels) => piece.Scaled(Board.Units(pixels) / piece.Picture.DrawnArea.Height);

        /// <summary>Scales this picture so that what it draws is that many pixels wide.</summary>
        public Piece Wide(float pixels) => piece.Scaled(Board.Units(pixels) / piece.Picture.DrawnArea.Width);

        public Piece Scaled(float factor) => piece.Scaled(factor, factor);

        public Piece Scaled(float x, float y)
        {
            piece.Transform.LocalScale *= new Vector3(x, y, 1);
            return piece;
        }

        public Piece Mirrored() => piece.Scaled(-1, 1);

        /// <summary>Turns it about its pivot, clockwise as in a drawing program.</summary>
        public Piece Turned(float degrees)
        {
            piece.Transform.LocalAngle = -degrees;
            return piece;
        }

        /// <param name="point">In units from its parent.</param>
        public Piece MovedTo(Vector2 point)
        {
            piece.Transform.LocalXY = point;
            return piece;
        }

        /// <summary>Draws a thing of a place among toys and people as if it stood at that y: lower is nearer.</summary>
        public Piece AtDepth(float y)
        {
            return piece.AtOrder(Board.OrderAt(y));
        }

        /// <summary>The same by its sorting order among them: higher is nearer.</summary>
        public Piece AtOrder(int order)
        {
            SortingGroup group = piece.Own<SortingGroup>();
            group.SortingLayerId = SortingLayers.INTERACTIVE;
            group.SortingOrder = order;
            return piece;
        }
    }
}
