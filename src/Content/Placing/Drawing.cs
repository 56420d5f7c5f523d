namespace Content;

/// <summary>Adds ornaments, texts, strips of tiles and shadows to a piece, and colours or masks its pictures.</summary>
public static class Drawing
{
    // Pixels from the middle to the edge of the shadow's picture.
    private const float SHADOW_RADIUS_X = 100;
    private const float SHADOW_RADIUS_Y = 12;

    extension(Piece piece)
    {
        /// <summary>Adds a picture in a group of its own, so that it can be touched and moved by itself.</summary>
        /// <param name="height">Height in pixels; 0 keeps the size in which the picture is drawn.</param>
        /// <returns>The new group.</returns>
        public Piece AddOrnament(Picture picture, float x, float y, float height = 0)
        {
            Piece ornament = piece.AddGroup(picture.Value.Name, x, y);
            Piece look = ornament.Put(picture);
            if (height > 0) look.ScaledToHeight(height);
            return ornament;
        }

        /// <summary>Adds a text that is the same in all languages, with its middle at this position.</summary>
        /// <param name="size">Height of the letters in pixels.</param>
        public TextMesh AddLettering(string text, float x, float y, int size)
        {
            TextMesh lettering = piece.AddGroup("Lettering", x, y).Add<TextMesh>();
            lettering.Anchor = TextAnchor.MiddleCenter;
            lettering.Alignment = TextAlignment.Center;
            lettering.Text = text;
            lettering.FontSize = size;
            lettering.Color = Palette.Plum;
            return lettering;
        }

        /// <summary>
        /// Adds digits that shine in the dark, such as a timer, a score or a price. The position is their middle.
        /// </summary>
        public TextMesh AddDigits(string shown, float x, float y, int size)
        {
            TextMesh digits = piece.AddLettering(shown, x, y, size);
            digits.Color = Palette.Screen;
            Piece.Wrap(digits.GameObject).Glowing();
            return digits;
        }

        /// <summary>
        /// Covers a strip with copies of one tile, edge to edge. Each copy begins at a multiple of the tile's width, so that two strips
        /// fit together without a seam.
        /// </summary>
        /// <param name="tile">A picture without margins at its sides, which would show as gaps.</param>
        /// <returns>This piece.</returns>
        public Piece AddTileStrip(Picture tile, float y, float width, float left = 0)
        {
            if (tile.DrawnArea.X != 0) throw new ArgumentException($"'{tile.Path}' is no tile. Let its viewBox begin at x = 0.");

            float tileWidth = tile.Value.Rect.Width;
            float firstX = MathF.Floor(left / tileWidth) * tileWidth;
            for (float x = firstX; x < left + width; x += tileWidth) piece.Put(tile, x, y);
            return piece;
        }

        /// <summary>Adds the flat shadow of something that stands on the ground.</summary>
        /// <param name="x">The middle of the shadow, from the pivot.</param>
        /// <returns>This piece.</returns>
        public Piece CastsShadow(float radiusX, float radiusY, float x = 0)
        {
            piece.Put(Pictures.Common.Shadow, x).Scaled(radiusX / SHADOW_RADIUS_X, radiusY / SHADOW_RADIUS_Y).IgnoredByFingers();
            return piece;
        }

        /// <summary>Colours all pictures of this piece, which should be drawn in white.</summary>
        public Piece Tinted(Color color)
        {
            var renderers = new List<SpriteRenderer>();
            piece.GameObject.GetComponentsBelow(renderers, includeInactive: true);
            foreach (SpriteRenderer renderer in renderers) renderer.Color = color;
            return piece;
        }

        /// <summary>Draws this picture behind those that were added before it.</summary>
        public Piece MovedToBack()
        {
            piece.Renderer.SortingOrder = 0;
            return piece;
        }

        /// <summary>Gives this group a mask: its pictures that are <see cref="ClippedToMask"/> are seen only inside this shape.</summary>
        public Piece WithMask(Picture shape)
        {
            piece.Add<SpriteMask>().Sprite = shape;
            return piece;
        }

        /// <summary>Shows everything in this group only inside its masks, including toys and people who come into it later.</summary>
        public Piece ClipsContentsToMasks()
        {
            piece.Add<CutToMasks>();
            return piece;
        }

        /// <summary>Shows this picture only inside the mask that its group was given by <see cref="WithMask"/>.</summary>
        public Piece ClippedToMask()
        {
            piece.Renderer.MaskInteraction = MaskInteraction.Inside;
            return piece;
        }
    }
}
