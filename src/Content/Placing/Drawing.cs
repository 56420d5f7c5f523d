namespace Content;

/// <summary>Pictures in rows, in colours, in shadow, in part, and writing.</summary>
public static class Drawing
{
    // As its picture is drawn.
    private const float SHADOW_RADIUS_X = 100;
    private const float SHADOW_RADIUS_Y = 12;

    extension(Piece piece)
    {
        /// <summary>Adds a thing of one picture, so many pixels high or else as it is drawn, to be touched and moved.</summary>
        public Piece Ornament(Picture picture, float x, float y, float high = 0)
        {
            Piece ornament = piece.Thing(picture.Value.Name, x, y);
            Piece put = ornament.Put(picture);
            if (high > 0) put.High(high);
            return ornament;
        }

        /// <summary>Adds writing with its middle there, so many pixels high.</summary>
        public TextMesh Lettering(string text, float x, float y, int size)
        {
            TextMesh writing = piece.Thing("Lettering", x, y).Add<TextMesh>();
            writing.Anchor = TextAnchor.MiddleCenter;
            writing.Alignment = TextAlignment.Center;
            writing.Text = text;
            writing.FontSize = size;
            writing.Color = Palette.Plum;
            return writing;
        }

        /// <summary>Adds digits that shine in the dark, with their middle there: a timer, a score, a price.</summary>
        public TextMesh Digits(string shown, float x, float y, int size)
        {
            TextMesh digits = piece.Lettering(shown, x, y, size);
            digits.Color = Palette.Screen;
            Piece.Of(digits.GameObject).Glowing();
            return digits;
        }

        /// <summary>Repeats a tile edge to edge, from the left until the width is covered. Two strips of it meet.</summary>
        /// <remarks>A tile has no empty margin at its sides: painted small, that would smear into a seam.</remarks>
        public Piece Strip(Picture tile, float y, float width, float left = 0)
        {
            if (tile.DrawnArea.X != 0) throw new ArgumentException($"'{tile.Path}' is no tile. Let its viewBox begin at x = 0.");

            float step = tile.Value.Rect.Width;
            for (float x = MathF.Floor(left / step) * step; x < left + width; x += step) piece.Put(tile, x, y);
            return piece;
        }

        /// <summary>Adds the flat shadow that whatever stands has under it.</summary>
        public Piece Shadow(float radiusX, float radiusY, float x = 0)
        {
            piece.Put(Pictures.Common.Shadow, x).Scaled(radiusX / SHADOW_RADIUS_X, radiusY / SHADOW_RADIUS_Y).Unmeasured();
            return piece;
        }

        /// <summary>Colours its white pictures.</summary>
        public Piece Tinted(Color color)
        {
            var renderers = new List<SpriteRenderer>();
            piece.GameObject.GetComponentsBelow(renderers, includeInactive: true);
            foreach (SpriteRenderer renderer in renderers) renderer.Color = color;
            return piece;
        }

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

        /// <summary>The same of all that is in this thing, and of whatever is put there later.</summary>
        public Piece MasksAll()
        {
            piece.Add<CutToMasks>();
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
